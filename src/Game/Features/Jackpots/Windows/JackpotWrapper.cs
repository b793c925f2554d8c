namespace Brightwin;

/// <summary>Waits in the window queue for a jackpot that was won, and opens the celebration of its pot.</summary>
[ShowsNothing]
public sealed class JackpotWrapper : Component
{
    /// <summary>The row that has won is seen so long before the celebration covers it.</summary>
    const float SecondsToSeeRow = 2;

    ProgressiveJackpot.Names currentJackpotType;
    int priority = WindowAttributes.DefaultPriorityIndex;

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
        if (ConnectionlessPopupManager.EnableWindow<JackpotWrapper>(rank) is not { } wrapper) return;
        wrapper.Setup(pot);
        wrapper.priority = rank;
    }

    /// <summary>Has the celebration of a pot made and painted while the reels still turn.</summary>
    public static void Prepare(ProgressiveJackpot.Names pot)
    {
        if (CelebrationOf(pot) is not { } window) return;
        foreach (var words in Headline.In(window.Object)) LateAssets.Begin(words);
    }

    public void Setup(ProgressiveJackpot.Names jackpotType) => currentJackpotType = jackpotType;

    protected override void OnEnable() => CallLater(nameof(OpenCelebration), SecondsToSeeRow);

    protected override void OnDisable() => CancelCalls();

    void OpenCelebration()
    {
        if (CelebrationOf(currentJackpotType) is { } window) AbstractWindowsManager.Instance?.AddToQueue(window.Object, priority);
        Object.SetActive(false);
    }

    static JackPotWinEffect? CelebrationOf(ProgressiveJackpot.Names pot) => pot switch
    {
        ProgressiveJackpot.Names.Epic => ConnectionlessPopupManager.GetWindow<JackPotWinEffectEpic>(),
        ProgressiveJackpot.Names.Mega => ConnectionlessPopupManager.GetWindow<JackPotWinEffectMega>(),
        _ => ConnectionlessPopupManager.GetWindow<JackPotWinEffect>(),
    };
}
