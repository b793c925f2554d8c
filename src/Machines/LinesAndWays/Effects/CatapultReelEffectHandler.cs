namespace Brightwin.Machines;

/// <summary>Carries the cover of one reel.</summary>
public sealed class ReelFXTypeCatapultReel : ReelFXType
{
    public CatapultReelEffect catapultReelEffect;
}

/// <summary>Turns the stage of the free spins into what lies over each reel.</summary>
public sealed class CatapultReelEffectHandler() : FeatureEffectHandler("CatapultReelEffect (ReelFX)")
{
    const int OpenReels = 3;

    int prevState = -1;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnReelsInitialized);

    void OnReelsInitialized() => SetState(0);

    public void SetState(int state)
    {
        if (state == prevState) return;
        prevState = state;

        for (var reel = 0; reel < SlotMachine.Current.numberOfReels; reel++)
        {
            // the root reports a missing cover; the others go on working
            if (Effects.GetReelFX<ReelFXTypeCatapultReel>(reel)?.catapultReelEffect is not { } cover) continue;
            Effects.Play<ReelFXTypeCatapultReel>(reel);
            cover.SetUp(isLastReel: reel == SlotMachine.Current.numberOfReels - 1);
            if (reel < OpenReels) Open(cover);
            else ApplyState(cover, state, opensAt: reel - 1);
        }

        // the lines that the spin also wins are told there first
        if (state == 1 && SlotMachine.Current.lineCreditValues.Total == 0) GameControlUI.Instance?.HideStatusBar(ToggleStatusBarBase.ControlsType.BottomStatusBar, setAsLocked: false);
        if (state > 1) SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
    }

    /// <summary>No bonus symbol opens a reel any more: the closed gates stop asking for them, until a stage is set anew.</summary>
    public void EndCollecting()
    {
        prevState = -1;
        for (var reel = OpenReels; reel < SlotMachine.Current.numberOfReels; reel++)
            Effects.GetReelFX<ReelFXTypeCatapultReel>(reel)?.catapultReelEffect.HideMarks();
    }

    public void FinishReveal(int reel) => Effects.GetReelFX<ReelFXTypeCatapultReel>(reel)?.catapultReelEffect.FinishReveal();

    static void Open(CatapultReelEffect cover)
    {
        cover.AnimatedReveal();
        cover.PlayBrushFoliage(forward: true);
        cover.HideLock();
    }

    static void ApplyState(CatapultReelEffect cover, int state, int opensAt)
    {
        cover.PlayBrushFoliage(forward: state > 0);
        cover.SetCheckMarks(Math.Max(state - 1, 0));

        if (state >= opensAt)
        {
            cover.AnimatedReveal();
            return;
        }

        cover.ShowFullSymbol();
        cover.ShowLock(collects: state > 0);
    }
}
