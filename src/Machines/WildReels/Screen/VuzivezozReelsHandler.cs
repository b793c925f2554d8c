using System.Collections;

namespace Brightwin.Machines;

/// <summary>Between two paid spins it marks the reels that will be wild in the next.</summary>
public sealed class VuzivezozReelsHandler : WholeWildReelsHandler<TelegraphSlotMachine>
{
    WildReelMarks marks;

    public override void Init()
    {
        base.Init();
        marks = ReelsEffectsManager.Instance!.SetupEffects<WildReelMarks>();
    }

    public override void ClearUIForRespin()
    {
        base.ClearUIForRespin();
        marks.Announce(false);
    }

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        marks.Announce(false);
        yield return null;
    }

    public override IEnumerator OnSpinEndedBeforeWinLine()
    {
        marks.Announce(machine.NextToken() == SpinType.NONE);
        yield return null;
    }
}

/// <summary>Marks a reel that will be wild.</summary>
public sealed class ReelFXTypeWildNextSpin : ReelFXType;

/// <summary>The marks hold for one bet: they go with another, and come back with that one.</summary>
public sealed class WildReelMarks() : FeatureEffectHandler<ReelFXTypeWildNextSpin>("WildNextSpin (ReelFX)")
{
    bool isAnnouncing;

    public void Announce(bool on)
    {
        isAnnouncing = on;
        OnBetSelectionChange();
    }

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
