namespace Brightwin;

/// <summary>Hands the player what has waited for a quiet moment: the server's awards, and what is left from the last visit.</summary>
public sealed class AwardController : OnDataReadySubscriber
{
    public const int PictureScale = 4;

    static readonly PerGame<bool> hasStarted = new(false);

    /// <summary>What waits for the game's first screen, or for the win of a spin.</summary>
    static readonly PerGame<List<Action>> waiting = new(() => []);

    /// <summary>What of it isn't in the queue of windows: that is emptied by each change of the scene.</summary>
    static readonly PerGame<List<Action>> unqueued = new(() => []);

    static bool SpinHasTheScreen => !StoreViewUI.IsOpen && (FreeSpinUI.IsRoundPlaying
        || (AbstractWindowsManager.Instance?.GetActiveWindowsCount() == 0 && ReelsManager.Instance is { IsPlayingSpin: true }));

    /// <summary>
    /// Shows something in the store now or, while the game still starts or the scene changes, in its turn on the next screen.
    /// What arrives late and would lie over turning reels has its turn after their win, or after the round of free spins.
    /// </summary>
    public static void ShowInTime(Action show)
    {
        if (hasStarted.Value && !SpinHasTheScreen && !TransitionUI.SceneChanges)
        {
            show();
            return;
        }
        waiting.Value.Add(show);
        unqueued.Value.Add(show);
    }

    static void QueueTurn(Action show) => StoreQueuePlaceHolder.Queue(QConsts.Awards, () =>
    {
        if (waiting.Value.Remove(show)) show();
    });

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
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate()
    {
        if (hasStarted.Value && !TransitionUI.SceneChanges) QueueTurns();
    }

    // the player may leave the machine before the turn comes
    static void OnSceneLoaded(LoadedScene scene) => unqueued.Value = [.. waiting.Value];

    static void QueueTurns()
    {
        unqueued.Value.ForEach(QueueTurn);
        unqueued.Value.Clear();
    }

    void OnLobbyLoadingComplete()
    {
        if (hasStarted.Value) return;

        hasStarted.Value = true;
        QueueTurns();
        if (ScratchCardHandler.Current.Waiting.Count > 0) StoreQueuePlaceHolder.Queue(QConsts.Awards, ShowLeftCards);
        if (VezuruvuvIdolBonusReceipt.ReceiptNeedsDisplaying) StoreQueuePlaceHolder.Queue(QConsts.Awards, VezuruvuvIdolBonusReceipt.ShowIfNeeded);
        TryRetrieveAwards();
    }

    static void ShowLeftCards()
    {
        for (var i = 0; i < ScratchCardHandler.Current.Waiting.Count; i++) StoreViewUI.GetInstance().ShowScratchCard();
    }
}
