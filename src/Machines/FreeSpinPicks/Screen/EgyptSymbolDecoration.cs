using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Lets a winning wild whirl and swell, under a badge that says that it doubles, and tells of each bonus symbol that adds a free spin.</summary>
public sealed class EgyptSymbolDecoration : SymbolDecoration
{
    const float Seconds = 1, PeakAt = 0.4f, Degrees = 4 * 360, SymbolSwell = 0.5f, BadgeSwell = 2;

    public Label number;

    /// <summary>Holds the label.</summary>
    public SceneObject badge;

    /// <summary>The bonus symbol of this spin has been told of; its box may light up again and again. Whoever was told sets it back, for a dark box hears of no spin.</summary>
    public bool playedBonusEffect { get; set; }

    bool IsInWinBox => reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INWINBOX;

    public override void SetDecoration(string spriteName, int depth)
    {
        this.StopTweens();
        var symbol = reelSymbol.sprite;
        symbol.Object.LocalRotation = Vector3.Zero;

        if (spriteName == SlotMachine.SYMBOL_FREESPIN && IsInWinBox) TellOfBonusSymbol();
        var doubles = spriteName == SlotMachine.SYMBOL_WILD && IsInWinBox && SlotMachine.Current.slotWinningSymbols[reelSymbol.reelPosX, reelSymbol.reelPosY];
        badge.SetActive(doubles);
        if (!doubles) return;

        number.depth = depth + Lead;
        var size = symbol.Size;
        Tweens.Value(0f, 1f, Seconds, part => Whirl(symbol, size, part)).For(this);
    }

    void TellOfBonusSymbol()
    {
        if (SlotMachine.Current.spinType != SpinType.FREESPIN || playedBonusEffect) return;
        playedBonusEffect = true;
        var place = SymbolPositionManager.Instance!.GetPosition(SymbolPositionManager.E_CAMERA_SPACE.GAME, reelSymbol.reelPosX, reelSymbol.reelPosY + 1);
        NotificationCenter.Post("OnGetEgyptBonusSymbol", this, new() { ["pos"] = place });
    }

    void Whirl(Sprite symbol, Vector2 size, float part)
    {
        var swell = part < PeakAt ? part / PeakAt : (1 - part) / (1 - PeakAt);
        symbol.Object.LocalRotation = new(0, 0, Degrees * Ease.QuartInOut.At(part) % 360);
        symbol.Size = size * (1 + SymbolSwell * swell);
        badge.LocalScale = new(1 + BadgeSwell * swell);
    }
}
