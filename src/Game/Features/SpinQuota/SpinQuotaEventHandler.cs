namespace Brightwin;

/// <summary>How far the player has come in one Spin Quota.</summary>
public sealed record SpinQuotaProgress
{
    public int id = -1, spins;
    public bool eventCollected;

    /// <summary>The reward of a quota that is met, until it is paid.</summary>
    public decimal uncollected;

    /// <summary>The event has been explained.</summary>
    public bool ftux;
}

/// <summary>Keeps the progress of the latest Spin Quota.</summary>
public sealed class SpinQuotaRecord : StoredRecord<SpinQuotaRecord>
{
    const int MostLeft = 5;

    [Stored("spinQuotaEvent")] public SpinQuotaProgress progress = new();

    /// <summary>Those before it: a clock that was ahead leads back to one of them.</summary>
    [Stored("spinQuotaEventsLeft")] List<SpinQuotaProgress> left = [];

    public void TurnTo(int id)
    {
        left = [.. left.Where(one => one.id != progress.id).Append(progress).TakeLast(MostLeft)];
        progress = left.Find(one => one.id == id) ?? new() { id = id };
        Save();
    }
}

/// <summary>The event that pays for so many spins, on any machines, before its end.</summary>
public sealed class SpinQuotaEventHandler : MonoSingleton<SpinQuotaEventHandler>, IFeature
{
    const string SPIN_QUOTA_TYPE_ID = "SpinQuota";

    /// <summary>Special tiles stand in the order of their names.</summary>
    const string PlaceInLobby = "2_";

    public Template<SpinQuotaMachineButton> eventMachineButton;

    SpinQuotaMachineButton? placedButton;

    /// <summary>What the server promises now; it may come to another promise while the event runs.</summary>
    decimal promised;

    /// <summary>Whether the latest spin has counted. A respin goes on with the one that has won it.</summary>
    bool isSpinCounted;

    public GameEventV2? spinQuotaEvent { get; private set; }

    public int spinReq { get; private set; }

    /// <summary>Once the quota is met, the promise of that moment.</summary>
    public decimal reward => Progress.uncollected > 0 ? Progress.uncollected : promised;

    public int spinProgress
    {
        get => Progress.spins;
        set => Progress.spins = value;
    }

    public bool rewarded => Progress.eventCollected;

    public bool IsAvailable => spinQuotaEvent is not null && ServerHandler.serverTime <= spinQuotaEvent.timeEnd;

    /// <summary>It runs, and the reward is still to be had.</summary>
    public bool IsOpen => IsAvailable && !rewarded;

    public bool ReadyToCollect => IsOpen && Progress.uncollected > 0;

    public string ProgressText => $"{Math.Min(spinProgress, spinReq)} / {spinReq}";

    public float ProgressShare => Math.Min((float)spinProgress / spinReq, 1);

    public string TimeLeftText => TimeTool.FormatClock(IsAvailable ? spinQuotaEvent!.timeEnd - ServerHandler.serverTime : TimeSpan.Zero);

    static SpinQuotaProgress Progress => SpinQuotaRecord.Current.progress;

    /// <summary>Takes an event if its data has a quota for this player; with a new id the count begins anew.</summary>
    public void Initialize(GameEventV2 record)
    {
        var quota = record.Data.getJsonDictionary("economy")?.getJsonDictionary("android")?.getJsonDictionary(App.Player.playerBucket.ToUpperInvariant());
        if (quota is null || quota.getInt("req_spins") <= 0 || quota.getDecimal("rew") <= 0) return;

        spinQuotaEvent = record;
        spinReq = quota.getInt("req_spins");
        promised = Math.Round(CreditPacks.First * quota.getDecimal("rew"), MidpointRounding.ToEven);
        if (Progress.id != record.id)
        {
            PayLeftover();
            SpinQuotaRecord.Current.TurnTo(record.id);
        }
        KeepReward();
    }

    /// <summary>Pays a quota that is met, also when the event has ended while its window showed.</summary>
    public static void CollectReward(float showIn = Wallet.ShownByCaller)
    {
        if (Progress.uncollected <= 0) return;
        Wallet.Pay(Progress.uncollected, SPIN_QUOTA_TYPE_ID, claim: () => (Progress.uncollected, Progress.eventCollected) = (0, true), showIn);
    }

    public static void ShowWindow() => ConnectionlessPopupManager.EnableWindow<SpinQuotaPopup>();

    protected override void InitMonoSingleton()
    {
        FD.RegisterManager(this);
        NotificationCenter.Observe(this, GameEventsManager.DataReceived, News.OnMachinesCreated, News.OnSpinEnded, News.OnCloseFreeSpinResults, News.OnGameSceneVisible);
    }

    // spins count on before the server tells of the event again, or without the server
    protected override void OnStart()
    {
        if (GameEventsManager.RunningEvent(SPIN_QUOTA_TYPE_ID) is { } begun && begun.id == Progress.id) Initialize(begun);
    }

    /// <summary>Pays a quota that was met and has ended uncollected.</summary>
    static void PayLeftover()
    {
        if (Progress.uncollected <= 0) return;
        ToastNotificationManager.Tell(Localization.Format("spin_quota_prize_kept", Progress.uncollected.InFull()));
        CollectReward(showIn: 0);
    }

    void OnGameEventDataReceived()
    {
        if (GameEventsManager.Instance?.getEvent(SPIN_QUOTA_TYPE_ID) is { } record) Initialize(record);
        OnMachinesCreated();
    }

    void OnMachinesCreated()
    {
        if (!IsOpen || placedButton != null || MachineButtonSliderController.Instance is not { } slider) return;
        placedButton = eventMachineButton.Copy(slider.gridObject.Object);
        placedButton.Object.Name = PlaceInLobby + "SpinQuotaButton";
        slider.gridObject.Reposition();
    }

    void OnGameSceneVisible()
    {
        if (!IsAvailable) PayLeftover();
        if (IsOpen && !Progress.ftux) ShowWindow();
    }

    /// <summary>Whoever has seen the window, also by its tile in the lobby, needs no machine to explain the event again.</summary>
    internal static void NoteSeen()
    {
        if (Progress.ftux) return;
        Progress.ftux = true;
        SpinQuotaRecord.Current.Save();
    }

    internal static void AddFacts(Player player, Dictionary<string, object?> facts)
    {
        if (Instance is { } quota) facts["EA Spin Quota"] = quota.IsOpen;
    }

    /// <summary>With the payout and not with its show, so that a spin which is played out unseen counts too.</summary>
    internal static void CountSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (Instance is not { IsOpen: true } quota || machine.spinType == SpinType.RESPIN) return;
        quota.isSpinCounted = !SlotsEngine.IsSpinFree && machine.spinType is not (SpinType.BONUS or SpinType.FREESPIN);
        if (!quota.isSpinCounted) return;
        quota.spinProgress++;
        quota.KeepReward();
        SpinQuotaRecord.Current.Save();
    }

    void KeepReward()
    {
        if (IsOpen && spinProgress >= spinReq) Progress.uncollected = reward;
    }

    void OnSpinEnded()
    {
        // free spins and respins come first
        if (isSpinCounted && GameLevelLoadLogic.InGame && !SlotMachine.Current.HasWonSpins) OfferReward();
    }

    void OnCloseFreeSpinResults() => OfferReward();

    /// <summary>False if the quota isn't met, or is paid.</summary>
    internal static bool OfferReward()
    {
        if (Instance is not { ReadyToCollect: true }) return false;
        ShowWindow();
        return true;
    }
}
