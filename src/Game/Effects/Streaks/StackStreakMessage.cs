namespace Brightwin;

/// <summary>A streak's banner that slides in: over the bet controls, or during free spins over their count.</summary>
[StartsInactive]
public sealed class StackStreakMessage : WildStreakMessage
{
    const float SecondsAfterSlide = 0.01f;

    /// <summary>Each slides the banner of its case in.</summary>
    public TweenPosition tweenposition, tweenpositionFreeSpins;

    /// <summary>Lets the banner grow in free spins, and shrink as it leaves.</summary>
    public TweenScale? tweenscale;

    /// <summary>Name of the place that the banner covers in free spins.</summary>
    public string covered = "SpinsLeft";

    SceneObject? spinsRemain;
    bool isFreeSpins;

    TweenPosition Slide => isFreeSpins ? tweenpositionFreeSpins : tweenposition;

    public void ShowRegular() => SlideIn(inFreeSpins: false);

    public void ShowFreeSpins()
    {
        SlideIn(inFreeSpins: true);
        tweenscale?.PlayForward();
        spinsRemain = TransformPositionManager.Instance?.GetPosition(covered);
        spinsRemain?.SetActive(false);
    }

    public override void Hide()
    {
        if (!Object.Active || IsCallWaiting(nameof(Leave))) return;
        Slide.PlayBackward();
        spinsRemain?.SetActive(true);
        CallLater(nameof(Leave), tweenposition.delay + tweenposition.duration + SecondsAfterSlide);
    }

    void SlideIn(bool inFreeSpins)
    {
        // the streak before this one may still be on its way out
        CancelCalls(nameof(Leave));
        isFreeSpins = inFreeSpins;
        tweenposition.Object.SetActive(!inFreeSpins);
        tweenpositionFreeSpins.Object.SetActive(inFreeSpins);
        Show();
        Slide.PlayForward();
    }

    void Leave()
    {
        base.Hide();
        tweenscale?.PlayBackward();
    }
}
