namespace Brightwin;

/// <summary>What a sign does at the start or at the end of a spin.</summary>
public enum VisiblityConditions { DoNothing, Show, Hide }

/// <summary>A sign that shows while the spin's result fits it. The result is known as soon as the reels turn.</summary>
public abstract class ShowByResult : Component
{
    /// <summary>The sign; its tweens play anew.</summary>
    public SceneObject root;

    public VisiblityConditions spinStart = VisiblityConditions.Show, spinEnd = VisiblityConditions.Hide;
    public bool tweenOnSpinStart = true, tweenOnSpinEnd = true;
    public float hideDelay = 2.5f, showDelay, tweenDelay;

    protected abstract bool Fits { get; }

    /// <summary>Whether the tweens play whenever the sign is looked after.</summary>
    protected abstract bool TweensOnShow { get; }

    public void Show()
    {
        CancelCalls(nameof(Hide));
        root.SetActive(Fits);
        if (TweensOnShow) ResetTweens();
    }

    public void Hide()
    {
        CancelCalls(nameof(Show));
        root.SetActive(false);
    }

    public void ResetTweens()
    {
        if (root.Active) root.Get<OnDisableResetTween>()!.ResetAndPlay();
    }

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);
        root.SetActive(false);
        root.GetOrAdd<OnDisableResetTween>();
    }

    protected override void OnEnable()
    {
        CancelCalls();
        Show();
    }

    protected virtual void OnSpinStarted() => Follow(spinStart);

    void OnSpinEnded()
    {
        if (spinEnd != VisiblityConditions.DoNothing) CancelCalls();
        Follow(spinEnd);
        if (tweenOnSpinEnd) CallLater(nameof(ResetTweens), tweenDelay);
    }

    void Follow(VisiblityConditions condition)
    {
        if (condition == VisiblityConditions.DoNothing) return;
        CancelCalls(nameof(Show));
        CancelCalls(nameof(Hide));
        if (condition == VisiblityConditions.Show) CallLater(nameof(Show), showDelay);
        else CallLater(nameof(Hide), hideDelay);
    }
}

/// <summary>Shows a sign when the spin multiplies its wins.</summary>
public sealed class ShowBasedOnCreditsMult : ShowByResult
{
    /// <summary>The multiplier must be greater.</summary>
    public int minimumMutlipler = 1;
    public float minimumWin;
    public bool tweenOnShow;

    protected override bool Fits => SlotMachine.Current.creditWinningsMult > minimumMutlipler && SlotMachine.Current.finalCreditPayout >= (decimal)minimumWin;

    protected override bool TweensOnShow => tweenOnShow;

    protected override void OnSpinStarted()
    {
        base.OnSpinStarted();
        if (tweenOnSpinStart) ResetTweens();
    }
}

/// <summary>Shows a sign when a free spin brings further ones.</summary>
public sealed class ShowOnGainedSpins : ShowByResult
{
    public int minimumGained = 1, maximumGained = 10000;

    protected override bool Fits =>
        SlotMachine.Current is { spinType: SpinType.FREESPIN, freespinsGained: var gained } && gained >= minimumGained && gained <= maximumGained;

    protected override bool TweensOnShow => tweenOnSpinStart;
}
