using System.Collections;

namespace Brightwin.Machines;

/// <summary>Between two spins of the main game it marks the reels that will be wild in the next.</summary>
public sealed class VuzivezozReelsHandler : WholeWildReelsHandler<TelegraphSlotMachine>
{
    WildReelMarks marks;

    public override void Init()
    {
        base.Init();
        marks = ReelsEffectsManager.Instance!.SetupEffects<WildReelMarks>();
    }

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        marks.Announce(false);
        yield return null;
    }

    // a win is told first
    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        const float secondsToPin = 0.3f, secondsToRead = 1;

        marks.Announce(machine.isMainSpin && !machine.HasWonSpins);
        if (marks.IsAnyShowing) WinBoxes.Instance?.AwaitArrival(secondsToPin);
        // who spins by hand takes his time
        if (marks.IsAnyShowing && SlotsEngine.Instance.isAutoSpinning) reelsManager.AddExtraWaitTimeAfterResults(secondsToRead);
        yield return null;
    }

    // beside the last free spin they would promise another one
    public override void CloseRound()
    {
        marks.Announce(true);
        base.CloseRound();
    }
}

/// <summary>Marks a reel that will be wild.</summary>
public sealed class ReelFXTypeWildNextSpin : ReelFXType;

/// <summary>The marks hold for one bet: they go with another, and come back with that one.</summary>
public sealed class WildReelMarks() : FeatureEffectHandler<ReelFXTypeWildNextSpin>("WildNextSpin (ReelFX)")
{
    bool isAnnouncing;

    public bool IsAnyShowing => ReelsManager.Instance!.reels.Any(reel => IsShowing(reel.reelNumber));

    public void Announce(bool on)
    {
        isAnnouncing = on;
        OnBetSelectionChange();
    }

    public override void ClearSpin() => Announce(false);

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnBetSelectionChange));

    void OnBetSelectionChange()
    {
        if (!ReelsManager.Instance!.IsInitialized || SlotMachine.Current is not TelegraphSlotMachine machine) return;

        for (var reel = 0; reel < machine.numberOfReels; reel++)
        {
            if (isAnnouncing && machine.IsWildNext(reel)) Play(reel);
            else Hide(reel);
        }
    }
}
