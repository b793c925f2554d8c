using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Lets a winning wild whirl and swell, under a badge that says that it doubles.</summary>
public sealed class EgyptSymbolDecoration : SymbolDecoration
{
    const float Seconds = 1, PeakAt = 0.4f, Degrees = 4 * 360, SymbolSwell = 0.5f, BadgeSwell = 2;

    /// <summary>Puts the badge before the symbols of the neighbouring boxes.</summary>
    const int BadgeLead = 20;

    public Label number;

    /// <summary>Holds the label.</summary>
    public SceneObject badge;

    public override void SetDecoration(string spriteName, int depth)
    {
        this.StopTweens();
        var symbol = reelSymbol.sprite;
        symbol.Object.LocalRotation = Vector3.Zero;

        var doubles = spriteName == SlotMachine.SYMBOL_WILD && reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INWINBOX
            && machine.slotWinningSymbols[reelSymbol.reelPosX, reelSymbol.reelPosY];
        badge.SetActive(doubles);
        if (!doubles) return;

        number.depth = depth + BadgeLead;
        var size = symbol.Size;
        Tweens.Value(0f, 1f, Seconds, part => Whirl(symbol, size, part)).For(this);
    }

    void Whirl(Sprite symbol, Vector2 size, float part)
    {
        var swell = part < PeakAt ? part / PeakAt : (1 - part) / (1 - PeakAt);
        symbol.Object.LocalRotation = new(0, 0, Degrees * Ease.QuartInOut.At(part));
        symbol.Size = size * (1 + SymbolSwell * swell);
        badge.LocalScale = new(1 + BadgeSwell * swell);
    }
}
