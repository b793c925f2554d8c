using System.Collections;

namespace Brightwin;

/// <summary>Puts up boxes: for what may still become a win while the reels stop, and for the wins.</summary>
public sealed partial class WinBoxes
{
    const float ColorSeconds = 0.05f;

    /// <summary>Seconds by which the boxes of a pay line follow each other from reel to reel.</summary>
    public float highlightDelay = 0.05f;

    /// <summary>Lies around the cell that a power-up has hit: the object tagged "PowerUpWinBox".</summary>
    SceneObject? powerUpWinBox;

    /// <summary>The next machine is current already, and may not have the cells of the wins that are still being shown.</summary>
    bool isLeaving;

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, News.OnLevelLoadingSoon);
        powerUpWinBox = Find.Tagged("PowerUpWinBox");
        powerUpWinBox?.SetActive(false);
    }

    void OnLevelLoadingSoon() => isLeaving = true;

    /// <summary>Lights the box of a cell.</summary>
    /// <param name="lineNumber">The pay line to which the win belongs, from 1; 0 for none.</param>
    /// <param name="reelWinPropIndex">Place of the win in the cycler's list; -1 for none.</param>
    /// <param name="cycleWithOthers">False keeps the box lit while other wins have their turn.</param>
    /// <param name="preHighlight">The reels are still stopping.</param>
    public void AddWinBox(int reel, int pos, int lineNumber, Color highlightColor, bool playFullEffect, int reelWinPropIndex, bool cycleWithOthers, bool preHighlight)
    {
        var waits = !preHighlight && lineNumber > 0 && highlightDelay > 0 && ReelsManager.Instance is not { spinCancelled: true };
        if (waits) StartRoutine(AddLater());
        else AddNow();

        IEnumerator AddLater()
        {
            var winner = SlotMachine.Current;
            yield return Wait.Seconds(highlightDelay * reel);
            // the player may be on the way to a machine with another board by now
            if (SlotMachine.Current == winner) AddNow();
        }

        void AddNow()
        {
            if (isLeaving) return;
            if (GetWinBoxHighlighter(reel, pos) is { } box)
            {
                ColorOutline(box, highlightColor);
                if (lineNumber > 0) box.ConnectLineToWinBox(lineNumber);
                if (reelWinPropIndex >= 0) box.ConnectNonLineToWinBox(reelWinPropIndex, cycleWithOthers);
                var symbol = SlotMachine.Current.GetSymbol(reel, pos);
                box.ActivateTopSymbol(symbol, setSprite: true, playStartEffect: playFullEffect, playAnimationEffect: playFullEffect, preHighlight);
                box.ActivateBoxHighlight(symbol, playFullEffect, preHighlight);
            }
            if (!preHighlight) DarkenReels();
        }
    }

    void ColorOutline(WinBoxHighlighter box, Color color)
    {
        if (ReelWinCycler.Instance is null || LinesManager.Instance is not { } lines || lines.IsMechanicalWinType(SlotMachine.Current.spinType)) return;
        box.color = color;
        if (!showWinBoxes) return;
        // a box that comes up would flash in the colour of its last win
        if (!box.showing) box.highlightSprite.color = color;
        TweenColor.Begin(box.highlightSprite.Object, ColorSeconds, color);
    }

    /// <summary>Marks a cell as hit by a power-up.</summary>
    public void AddWinBoxLightning(int reel, int pos)
    {
        if (GetWinBoxHighlighter(reel, pos) is not { } box) return;
        if (powerUpWinBox != null)
        {
            powerUpWinBox.Position = box.Object.Position;
            powerUpWinBox.SetActive(true);
        }
        ActivateTopSymbolPreview(reel, pos, SlotMachine.Current.GetSymbol(reel, pos));
        DarkenReels();
    }

    /// <summary>Puts a symbol on top of a cell, without a box and without darkening the others.</summary>
    public void ActivateTopSymbolPreview(int reel, int pos, string item) =>
        GetWinBoxHighlighter(reel, pos)?.ActivateTopSymbol(item, setSprite: true, playStartEffect: true, playAnimationEffect: false, preHighlight: false);

    /// <summary>Keeps the symbol on top of a cell until the wins of the spin are over.</summary>
    public void SetTopSymbolAlwaysActive(int reel, int row, bool state) => GetWinBoxHighlighter(reel, row)?.SetTopSymbolAlwaysActive(state);
}
