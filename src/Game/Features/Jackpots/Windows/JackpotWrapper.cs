namespace Brightwin;

/// <summary>Takes the turn of a jackpot that was won: shows its row for a moment, and then leaves the turn to the celebration of its pot.</summary>
[ShowsNothing]
public sealed class JackpotWrapper : WinShow
{
    /// <summary>The row that has won is seen so long before the celebration covers it.</summary>
    const float SecondsToSeeRow = 2;

    ProgressiveJackpot.Names currentJackpotType;

    internal static void PrepareWin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.jackpotHit && ReelsManager.Instance != null) Prepare(machine.selectedJackpot);
    }

    internal static void ShowWin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.jackpotHit && !engine.playsUnseen) Show(machine.selectedJackpot);
    }

    /// <summary>Queues the celebration of a pot. When the same spin gains a level, the jackpot goes first.</summary>
    public static void Show(ProgressiveJackpot.Names pot)
    {
        var rank = App.Player.experience >= Economy.xpNeeded ? QConsts.priority_big_win : WindowAttributes.DefaultPriorityIndex;
        if (WinTelling.Instance is not { } telling || ConnectionlessPopupManager.GetWindow<JackpotWrapper>() is not { } wrapper) return;
        wrapper.Setup(pot);
        wrapper.ShowFor(telling, rank);
    }

    /// <summary>Has the celebration of a pot made and painted while the reels still turn.</summary>
    public static void Prepare(ProgressiveJackpot.Names pot)
    {
        if (CelebrationOf(pot) is not { } window) return;
        foreach (var words in Headline.In(window.Object)) LateAssets.Begin(words);
    }

    public void Setup(ProgressiveJackpot.Names jackpotType) => currentJackpotType = jackpotType;

    protected override void OnEnable() => CallLater(nameof(OpenCelebration), SecondsToSeeRow);

    protected override void OnDisable()
    {
        CancelCalls();
        base.OnDisable();
    }

    void OpenCelebration()
    {
        if (WinTelling.Instance is { } telling) CelebrationOf(currentJackpotType)?.ShowFor(telling);
        Object.SetActive(false);
    }

    static JackPotWinEffect? CelebrationOf(ProgressiveJackpot.Names pot) => pot switch
    {
        ProgressiveJackpot.Names.Epic => ConnectionlessPopupManager.GetWindow<JackPotWinEffectEpic>(),
        ProgressiveJackpot.Names.Mega => ConnectionlessPopupManager.GetWindow<JackPotWinEffectMega>(),
        _ => ConnectionlessPopupManager.GetWindow<JackPotWinEffect>(),
    };
}
