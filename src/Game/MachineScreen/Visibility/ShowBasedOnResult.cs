namespace Brightwin;

/// <summary>Shows an object after the start of a spin whose result deserves it, and takes it away after the end.</summary>
public abstract class ShowBasedOnResult : Component
{
    public SceneObject root;
    public VisiblityConditions spinStart = VisiblityConditions.Show;
    public VisiblityConditions spinEnd = VisiblityConditions.Hide;

    /// <summary>Plays the tweens of the object anew at these moments.</summary>
    public bool tweenOnSpinStart = true;
    public bool tweenOnSpinEnd = true;

    public float hideDelay = 2.5f;
    public float showDelay;
    public float tweenDelay;

    OnDisableResetTween? tweens;

    public enum VisiblityConditions { DoNothing, Show, Hide }

    protected static SlotMachine Machine => SlotsEngine.Instance.machine;

    protected abstract bool IsDeserved { get; }

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded");
        root.SetActive(false);
        tweens = root.GetOrAdd<OnDisableResetTween>();
    }

    protected override void OnEnable()
    {
        CancelCalls();
        Show();
    }

    public virtual void Show()
    {
        CancelCalls(nameof(Hide));
        root.SetActive(IsDeserved);
    }

    public void Hide()
    {
        CancelCalls(nameof(Show));
        root.SetActive(false);
    }

    public void ResetTweens()
    {
        if (root.Active) tweens?.ResetAndPlay();
    }

    protected virtual void OnSpinStarted()
    {
        if (spinStart == VisiblityConditions.DoNothing) return;
        CancelCalls(nameof(Show));
        CancelCalls(nameof(Hide));
        Schedule(spinStart);
    }

    void OnSpinEnded()
    {
        if (spinEnd != VisiblityConditions.DoNothing)
        {
            CancelCalls();
            Schedule(spinEnd);
        }
        if (tweenOnSpinEnd) CallLater(nameof(ResetTweens), tweenDelay);
    }

    void Schedule(VisiblityConditions what)
    {
        if (what == VisiblityConditions.Show) CallLater(nameof(Show), showDelay);
        else CallLater(nameof(Hide), hideDelay);
    }
}

/// <summary>Shows an object when the machine multiplies a win.</summary>
public sealed class ShowBasedOnCreditsMult : ShowBasedOnResult
{
    /// <summary>The multiplier must be greater.</summary>
    public int minimumMutlipler = 1;

    /// <summary>The win must be at least this.</summary>
    public float minimumWin;

    public bool tweenOnShow;

    protected override bool IsDeserved => Machine.creditWinningsMult > minimumMutlipler && Machine.finalCreditPayout >= (decimal)minimumWin;

    public override void Show()
    {
        base.Show();
        if (tweenOnShow) ResetTweens();
    }

    protected override void OnSpinStarted()
    {
        base.OnSpinStarted();
        if (tweenOnSpinStart) ResetTweens();
    }
}

/// <summary>Shows an object when a free spin wins more of them.</summary>
public sealed class ShowOnGainedSpins : ShowBasedOnResult
{
    public int minimumGained = 1;
    public int maximumGained = 10000;

    protected override bool IsDeserved =>
        Machine.spinType == SpinType.FREESPIN && Machine.freespinsGained >= minimumGained && Machine.freespinsGained <= maximumGained;

    public override void Show()
    {
        base.Show();
        if (tweenOnSpinStart) ResetTweens();
    }
}
