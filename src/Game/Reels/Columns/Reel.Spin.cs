using System.Numerics;

namespace Brightwin;

/// <summary>The way of a spin: wind-up, turning, stop and bounce.</summary>
public sealed partial class Reel
{
    const float BouncePart = 0.0625f;

    int spinDirection = 1;
    float spinSpeedRandomize = 0.2f;
    Vector3 rotationStep;

    int Way => spinDirection < 1 ? -1 : 1;

    /// <summary>1 lets the symbols run down, -1 up.</summary>
    public void SetSpinDirection(int direction)
    {
        spinDirection = direction;
        rotationStep = new(-(animConfig.spinSpeed + spinSpeedRandomize) * direction, 0, 0);
    }

    /// <summary>Draws the reel back, then lets it turn.</summary>
    public void Spin()
    {
        currentReelState = ReelState.spinning;
        manager.ReelChangedSpinningState(true);
        CancelCalls();
        spinSpeedRandomize = Chance.Range(0f, manager.AnimConfig.spinSpeedRandomize);
        drum.RefreshDrum();
        symbolsRoot.StopTweens();

        inWindup = true;
        if (animConfig.windUpTime <= 0)
        {
            CallLater(nameof(WindUpComplete), 0.01f);
            return;
        }
        var from = symbolsRoot.LocalPosition;
        symbolsRoot.MoveLocalTo(new(0, (from.Y + animConfig.windUpAmt) * Way, from.Z), WindUpSeconds())
            .Ease(animConfig.windUpEaseType)
            .Then(WindUpComplete);
    }

    /// <summary>The machine has more to tell of what turns than when the spin began.</summary>
    public void RepaintDrum() => drum.RefreshDrum();

    float WindUpSeconds()
    {
        if (manager.spinStyle == ReelsManager.SpinStyle.Staggered)
            return animConfig.windUpTime + animConfig.staggerTime * (reelNumber - SlotMachine.Current.numberOfReels);
        return SlotMachine.Current.spinType == SpinType.FREESPIN ? 0.6f : animConfig.windUpTime;
    }

    void WindUpComplete()
    {
        inWindup = false;
        ShowSymbolStrip(false);
        if (reelNumber == 0) PlayAnticipationEffects(true);
        manager.OnReelsFinishedWindUp();
    }

    /// <summary>Lets the reel land on its result. A reel that rests, winds up or is nudged can't be stopped.</summary>
    public void Stop()
    {
        // on the way to another machine the result is gone: the reel turns until its scene ends
        if (currentReelState != ReelState.spinning || inWindup || SlotsEngine.Instance.IsEntering) return;

        manager.OnReelsStopping(reelNumber);
        currentReelState = ReelState.stopping;
        SpinStopped();
        onStopped.Raise();
        if (reelNumber < SlotMachine.Current.numberOfReels - 1) EndAnticipationOfLaterReels();
        reel2DSymbolStrip.OnShow();
    }

    /// <summary>Lets a reel that moves go on as it is, and never land.</summary>
    public void LeaveTurning()
    {
        CancelCalls();
        symbolsRoot.StopTweens();
        reel2DSymbolStrip.Object.StopTweens();
        spinTimeRemaining = float.PositiveInfinity;
    }

    /// <summary>Puts the result in place of the drum; also the end of a nudge.</summary>
    void SpinStopped()
    {
        SlotsEngine.Instance.ResultIsSeen();
        manager.CheckExpandingRow(reelNumber);
        if (manager.debugLog) Log.Error($"SpinStopped() {reelNumber}({Object.Name})  (spinning: {manager.GetReelsSpinning()})");
        ShowSymbolStrip(true);
        playingAnticipationEffect = false;
        EndTension();
        symbolsRoot.StopTweens();
        inWindup = false;

        if (manager.GetSpinState() == ReelsManager.SpinState.Nudging) OnReelHasSettled();
        else Land();
        PrehighlightSymbols();
    }

    void Land()
    {
        CenterSymbols();
        if (!manager.spinCancelled)
        {
            Bounce(BouncePart, animConfig.stopBounceTime);
            return;
        }

        if (!ReelsManager.secondaryMotionOnSpinCancel)
        {
            OnReelHasSettled();
            return;
        }

        // the further right a reel stands and the later it stops, the harder it lands
        var place = reelNumber + SlotMachine.Current.numberOfReels - manager.ReelsSpinning + 1;
        Bounce(place * 0.1f * ReelsManager.spinCancelSecondaryMotionStrength, animConfig.stopBounceTime * 0.75f);
    }

    void Bounce(float strength, float seconds)
    {
        var push = new Vector3(0, -animConfig.stopBounceAmt * strength * Way, symbolsRoot.LocalPosition.Z);
        symbolsRoot.PunchPosition(push, seconds, animConfig.stopBounceVibrato, animConfig.stopBounceElasticity)
            .Ease(Ease.QuadOut)
            .EachStep(MoveWinBoxes)
            .Then(OnReelHasSettled);
    }

    void MoveWinBoxes()
    {
        foreach (var box in winBoxes)
            if (box.IsShowing && !box.locked) box.SetBouncePosition(symbolsRoot.LocalPosition.Y);
    }

    void OnReelHasSettled()
    {
        currentReelState = ReelState.idle;
        // the spin's end, which begins with the last reel, waits for what flies from its cells, too
        manager.StartRoutine(ShowFlyingSymbolEffects());
        manager.ReelChangedSpinningState(false);
        foreach (var box in winBoxes)
            if (box.IsShowing) box.SetFinalPosition();
    }

    void TurnDrum()
    {
        const float stepsPerSecond = 60;
        var speed = 1f;
        var slowing = animConfig.decelerationTime;
        if (spinTimeRemaining < slowing) speed = manager.AnimConfig.decelerationCurve.At((slowing - spinTimeRemaining) / slowing);

        var turn = motionBlurRoot.LocalRotation + rotationStep * (Time.Delta * stepsPerSecond * speed);
        motionBlurRoot.LocalRotation = turn with { X = turn.X % 360 };
    }
}
