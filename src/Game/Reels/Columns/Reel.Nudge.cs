using System.Collections;

namespace Brightwin;

/// <summary>The nudge: a reel that slides on by whole symbols instead of turning.</summary>
public sealed partial class Reel
{
    /// <param name="scrollSteps">Symbols by which the strip moves up; below 0 it moves down.</param>
    /// <param name="nudgeDelay">Seconds before it moves.</param>
    public void Nudge(int scrollSteps, float nudgeDelay)
    {
        if (scrollSteps == 0) Log.Error("scrollSteps is 0. Should be > or < than 0.");
        reel2DSymbolStrip.SetScrollingSymbols(scrollSteps, -scrollSteps);
        currentReelState = ReelState.spinning;
        manager.ReelChangedSpinningState(true);
        CancelCalls();
        reel2DSymbolStrip.SetPeripherierySymbolsVisible(true);
        symbolsRoot.StopTweens();

        inWindup = true;
        var strip = reel2DSymbolStrip.Object;
        var heldAt = strip.LocalPosition.Y;
        strip.MoveLocalYTo(Level.RowDistance * scrollSteps * strip.LocalScale.Y, MathF.Abs(manager.AnimConfig.nudgeTime * scrollSteps))
            .Ease(Ease.BackInOut)
            .Delay(nudgeDelay)
            .EachStep(() => symbolsRoot.LocalPosition = symbolsRoot.LocalPosition with { Y = heldAt })
            .Then(() => StartRoutine(EndNudge()));
    }

    IEnumerator EndNudge()
    {
        SpinStopped();
        yield return null;
        CenterSymbols();
        reel2DSymbolStrip.SetScrollingSymbols(0, 0);
        UpdateNextSymbolStripSprites();
    }
}
