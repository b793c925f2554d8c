using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The sticker on a symbol, and the glowing ground of a wild that the volcano has thrown.</summary>
public sealed class VolcanoSymbolDecoration : SymbolDecoration
{
    const float SecondsBeforePop = 0.02f, SecondsToPop = 0.5f, Overshoot = 5, SecondsOfFlow = 2;

    /// <summary>How far the ground lies behind its symbol.</summary>
    const int GroundLag = 2;

    public SceneObject stickerObj, scrollingObj;

    /// <summary>Runs down the ground. Its picture holds the pattern twice, and half of it shows.</summary>
    public Texture flow;

    public Waveform? stickerAppear;

    Sprite sticker;
    List<Widget> ground = [];

    /// <summary>The decorations of a cell: that on the strip, then that on top of its box. One that is missing is left out.</summary>
    public static IEnumerable<VolcanoSymbolDecoration> Of(SymbolCoordinates cell) => new[]
    {
        ReelsManager.Instance?.GetSymbolObject(cell.column, cell.row).symbolDecoration,
        WinBoxes.Instance?.GetWinBoxHighlighter(cell.column, cell.row)?.GetTopReelSymbol().symbolDecoration,
    }.OfType<VolcanoSymbolDecoration>();

    protected override void Init()
    {
        sticker = stickerObj.GetBelow<Sprite>(withInactive: true)!;
        ground = scrollingObj.GetAllBelow<Widget>(withInactive: true);
        ToggleScrolling(false);
        ToggleSticker(false);
    }

    protected override void OnUpdate() => flow.uvRect = new(0, Time.Now / SecondsOfFlow % 1 / 2, 1, 0.5f);

    public override void SetDecoration(string spriteName, int depth)
    {
        sticker.depth = depth + Lead;
        foreach (var layer in ground) layer.depth = depth - GroundLag;
        if (spriteName != SlotMachine.SYMBOL_WILD) ToggleScrolling(false);

        var cell = new SymbolCoordinates(reelSymbol.reelPosX, reelSymbol.reelPosY);
        if (reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INWINBOX) FollowStrip(cell);
        else ToggleSticker(ReelsManager.Instance is { ReelsSpinning: > 0 } && HasSticker(cell));
    }

    static bool HasSticker(SymbolCoordinates cell) =>
        SlotMachine.Current is VolcanoSlotMachine volcano && cell.row >= 0 && cell.row < volcano.numberOfRows && volcano.symbolStickers[cell.column, cell.row];

    // the copy on top of a box hides the symbol that wears the sticker
    void FollowStrip(SymbolCoordinates cell)
    {
        ToggleSticker(Of(cell).Any(other => other != this && other.stickerObj.ActiveSelf));
        stickerObj.LocalScale = Vector3.One;
    }

    public override void OnReelColunmStop()
    {
        if (!stickerObj.ActiveSelf) return;
        stickerObj.ScaleTo(1, SecondsToPop).Delay(SecondsBeforePop).Ease(Ease.BackOut, Overshoot);
        ReelsManager.Instance!.Sound.PlayLanding(stickerAppear, SoundCaps.Feature);
    }

    /// <summary>A sticker that is switched on has no size until its reel stops.</summary>
    public void ToggleSticker(bool active)
    {
        stickerObj.StopTweens();
        stickerObj.LocalScale = Vector3.Zero;
        stickerObj.SetActive(active);
    }

    public void ToggleScrolling(bool active) => scrollingObj.SetActive(active);
}
