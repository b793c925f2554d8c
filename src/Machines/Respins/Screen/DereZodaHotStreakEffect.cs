namespace Brightwin.Machines;

/// <summary>Shows that the bet is locked, and then the hot streak with its fire, its music and its total.</summary>
public sealed class DereZodaHotStreakEffect : Component
{
    public enum HotStreakState { Off, Warming, HotStreak }

    const float SecondsToSound = 0.3f, SecondsToTotal = 0.35f, PauseForWarming = 0.8f, PauseForStreak = 3, SecondsToFlare = 2.5f, SecondsToDie = 0.7f;

    public SceneObject warmingRoot, hotStreakRoot, fireSpinsRoot;

    /// <summary>Ornaments of the displays; a machine that burns with magic shows the second kind.</summary>
    public SceneObject[] fires = [], magics = [];

    public SceneObject fireBG;
    public CountUpLabel winningsLabel;
    public Template<FireBackground> fireBackgroundPrefab;

    FireBackground? fireBackground;

    public HotStreakState state { get; private set; }

    static LevelDefinition Level => LevelManager.CurrentLevel;

    StripLogo? Logo => field ??= Find.One<StripLogo>();

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, nameof(OnPlayerWin), nameof(FreeSpinContinueClick));
        Show(HotStreakState.Off);
        foreach (var fire in fires) fire.SetActive(!Level.burnsWithMagic);
        foreach (var magic in magics) magic.SetActive(Level.burnsWithMagic);
        fireBG.SetActive(Level.useBGffects);
    }

    protected override void OnStart()
    {
        if (Level.useBackgroundEffects) fireBackground = FireBackground.Create(fireBackgroundPrefab);
        // a spin that has come back after the program was killed finds the bet held
        if (SlotMachine.Current.owesNextSpin) Show(HotStreakState.Warming);
    }

    public void StartWarming()
    {
        if (state != HotStreakState.Off) return;
        Show(HotStreakState.Warming);
        SlotsSoundManager.PlaySFX(SlotsSoundManager.controls.betLockedWarm, delay: SecondsToSound);
        ReelsManager.Instance!.AddExtraWaitTimeAfterResults(PauseForWarming);
    }

    /// <summary>A replayed streak has no warming before it.</summary>
    public void StartHotStreak()
    {
        if (state == HotStreakState.HotStreak) return;
        Show(HotStreakState.HotStreak);
        winningsLabel.SetText(0, 0);
        SlotsSoundManager.PlaySFX(SlotsSoundManager.controls.betLockedFire, delay: SecondsToSound);
        FreeSpinUI.Instance!.PlayFreeSpinMusic();
        ReelsManager.Instance!.AddExtraWaitTimeAfterResults(PauseForStreak);
        ShowFireBackground();
    }

    /// <summary>The total stays until the player has closed the results, which follow the payout as after any round.</summary>
    public void StopHotStreak()
    {
        if (state == HotStreakState.Off) return;

        if (state == HotStreakState.Warming) Show(HotStreakState.Off);
        state = HotStreakState.Off;
        SlotsSoundManager.PlaySFX(SlotsSoundManager.controls.betUnlocked, delay: SecondsToSound);
        FreeSpinUI.PlayMachineMusic();
        HideFireBackground();
    }

    public void ShowFireBackground() => fireBackground?.FadeFire(burns: true, SecondsToFlare);

    public void HideFireBackground() => fireBackground?.FadeFire(burns: false, SecondsToDie);

    void Show(HotStreakState to)
    {
        state = to;
        warmingRoot.SetActive(to == HotStreakState.Warming);
        Logo?.GiveWay(toSign: to == HotStreakState.Warming);
        hotStreakRoot.SetActive(to == HotStreakState.HotStreak);
        fireSpinsRoot.SetActive(to == HotStreakState.HotStreak);
    }

    void FreeSpinContinueClick() => Show(state);

    void OnPlayerWin()
    {
        CancelCalls();
        CallLater(nameof(SetTotalWin), SecondsToTotal);
    }

    void SetTotalWin()
    {
        if (hotStreakRoot.ActiveSelf) winningsLabel.SetText(SlotMachine.Current.totalFreespinPayout);
    }
}
