using System.Collections;

namespace Brightwin;

/// <summary>Hands the player what has waited for a quiet moment: the server's awards, and what is left from the last visit.</summary>
public sealed class AwardController : OnDataReadySubscriber
{
    public const int PictureScale = 4;

    static readonly PerGame<bool> hasStarted = new(false);

    /// <summary>What waits for the game's first screen, or for its turn among the windows.</summary>
    static readonly PerGame<List<Action>> waiting = new(() => []);

    /// <summary>The windows of a celebration belong to its spin. Others may be what the player has just bought from, such as the wheel after a big win.</summary>
    static bool SpinHasTheScreen => WinTelling.Instance is { IsCelebrating: true, awaitsWheel: false }
        || (AbstractWindowsManager.Instance?.GetActiveWindowsCount() == 0 && (FreeSpinUI.IsRoundPlaying || ReelsManager.Instance is { IsPlayingSpin: true }));

    /// <summary>
    /// Shows something now or in its turn: after the win of a spin or the results of a round that goes on, and what comes by
    /// itself after the windows before it, or on the first screen while the game still starts. An open store shows all that waits.
    /// </summary>
    /// <param name="isAwaited">The player has just asked for it, perhaps in a window that stays open.</param>
    public static void ShowInTime(Action show, bool isAwaited)
    {
        if (isAwaited && !StoreViewUI.IsOpen && !SpinHasTheScreen)
        {
            show();
            return;
        }
        waiting.Value.Add(show);
        if (!StoreViewUI.IsOpen) QueueTurn();
    }

    /// <summary>Shows the next that waits; false when there is none, or when it has to wait for another progress.</summary>
    internal static bool ShowNext()
    {
        if (!hasStarted.Value || ServerHandler.IsImporting || waiting.Value is not [var next, ..]) return false;
        waiting.Value.RemoveAt(0);
        next();
        return true;
    }

    /// <summary>
    /// The player leaves the scene or the store, a button empties the windows' queue, or another progress is being restored, which
    /// would take the place of all that was told meanwhile: whatever waits asks for its turn again.
    /// </summary>
    internal static void RenewTurn() => NotificationCenter.DefaultCenter?.StartRoutine(AskForTurn());

    static IEnumerator AskForTurn()
    {
        do yield return null;
        while (ServerHandler.IsImporting);
        QueueTurn();
        TryRetrieveAwards();
    }

    static void QueueTurn()
    {
        if (hasStarted.Value && waiting.Value.Count > 0) StoreQueuePlaceHolder.Queue(QConsts.Awards, OpenStore);

        // which then shows the others; some of them are windows outside it
        static void OpenStore()
        {
            if (ServerHandler.IsImporting) RenewTurn();
            else while (!StoreViewUI.IsOpen && ShowNext()) { }
        }
    }

    /// <summary>Has the waiting awards shown and cashed in their turn among the windows, once the game has started.</summary>
    public static void TryRetrieveAwards()
    {
        if (hasStarted.Value) StoreReceiptTrigger.QueueStoreAwardReceipts(ServerHandler.Awards, receiptPriority: 0, showStoreAfter: false, QConsts.Awards);
    }

    /// <summary>The receipt of an award; null when it gives nothing that a receipt could show.</summary>
    public static ConsumableAmountPair? GeneratePairFromAward(Award award)
    {
        var name = award.kind.Contains("ticket") ? nameof(Consumable.special_ticket_01) : award.kind;
        if (award.amount <= 0 || !ServerHandler.Grants(award.kind) || !Enum.IsDefined(typeof(Consumable), name)) return null;
        return new(EnumUtil.ParseEnum<Consumable>(name), award.amount, PictureScale, ReceiptType.AWARD);
    }

    /// <summary>The award that a receipt line stands for.</summary>
    public static Award GenerateAwardFromPair(ConsumableAmountPair line) => new(ServerHandler.NewAwardId(), line.Key.ToString(), line.Value);

    /// <summary>Grants what receipt lines list: it waits with the server's awards, and is shown and cashed like them.</summary>
    public static void AddAward(IEnumerable<ConsumableAmountPair> lines)
    {
        foreach (var line in lines) ServerHandler.AddAward(GenerateAwardFromPair(line));
        TryRetrieveAwards();
    }

    protected override void DoOnDataReady() => TryRetrieveAwards();

    protected override void DoAwake()
    {
        NotificationCenter.Observe(this, News.OnLobbyLoadingComplete);
        StoreController.TellOfLastVisit();
    }

    void OnLobbyLoadingComplete()
    {
        if (hasStarted.Value) return;

        hasStarted.Value = true;
        if (ScratchCardHandler.Current.Waiting.Count > 0) waiting.Value.Add(ShowLeftCards);
        if (VezuruvuvIdolBonusReceipt.ReceiptNeedsDisplaying) waiting.Value.Add(VezuruvuvIdolBonusReceipt.ShowIfNeeded);
        QueueTurn();
        TryRetrieveAwards();
        TellWinsOfLastVisit();
    }

    static void TellWinsOfLastVisit()
    {
        var won = UnseenWins.Current.credits;
        if (won <= 0) return;
        ToastNotificationManager.Tell(Localization.Format("wins_unseen", won.InFull()));
        UnseenWins.Current.credits = 0;
        UnseenWins.Current.Save();
    }

    static void ShowLeftCards()
    {
        for (var i = 0; i < ScratchCardHandler.Current.Waiting.Count; i++) StoreViewUI.GetInstance().ShowScratchCard();
    }
}
