namespace Brightwin;

/// <summary>What the bonus wheel keeps about the player. The first free spin is due from his beginning on.</summary>
public sealed class BonusWheelRecord : StoredRecord<BonusWheelRecord>
{
    /// <summary>Spins that were bought or given, beside the free one.</summary>
    [Stored("player_wheel_spins")] public int wheel_spins;

    [Stored("player_last_wheel_spin", IsPast = true)] public DateTime last_wheel_spin = App.Player.created_at.AddSeconds(-Economy.getPeriodicIntervalSeconds());
    [Stored("player_next_wheel_spin")] public DateTime next_wheel_spin;

    /// <summary>Only kept and exchanged with the server: nothing sells a second jackpot wedge.</summary>
    [Stored("second_jackpot")] public int twoJackpotWedges;

    /// <summary>1 while the free spin waits; there is never more than one.</summary>
    [Stored("wheel_free_spin")] public int oneFreeSpin;

    [Stored("bw_saved_version")] public int wheelVersion = 1;

    /// <summary>The prize of a spin that is spent, until it is paid.</summary>
    [Stored("bw_uncollected")] public decimal uncollected;

    [Stored("bw_uncollected_free")] public bool uncollectedIsFree;

    /// <summary>The wheel that it was drawn from. The server may put another in its place before it is paid.</summary>
    [Stored("bw_uncollected_version")] public int uncollectedVersion = 1;

    /// <summary>What the player's VIP level adds to it. The level counts that he had as he spun: a boost may end before he collects.</summary>
    [Stored("bw_uncollected_vip")] public decimal vipBonus;

    /// <summary>Boxes that are ticked in the row of collected bonuses.</summary>
    [Stored("BonusCollect_CurrentBonusLevel")] public int CurrentBonusLevel;

    public BonusWheelRecord() => next_wheel_spin = last_wheel_spin.AddSeconds(Economy.getPeriodicIntervalSeconds());

    public void SaveJackpotWedgePurchase(int wedges) => twoJackpotWedges = wedges;

    internal static void TellServer(PlayerProperties player, Dictionary<string, object?> user) => user["second_jackpot"] = Current.twoJackpotWedges;

    internal static void TakeFromServer(PlayerProperties player, ServerRecord server)
    {
        if (server.TryInt("second_jackpot", out var wedges) && wedges > 0) Current.twoJackpotWedges = wedges;
    }
}

/// <summary>The bonus wheel: a free spin every few hours, spins that were bought, and what they pay.</summary>
public sealed class BonusWheelManager : MonoSingleton<BonusWheelManager>
{
    public const string BonusWheelUpdate = "BonusWheelUpdate";

    const string BW_FIRST_TIME = "bw_ftux", Source = "BonusCollect";
    const float SecondsBetweenLooks = 0.5f, ShortWaitSeconds = 15;

    BonusWheelLayout? layout;

    /// <summary>In the very first run the wheel waits until a machine has been visited.</summary>
    bool firstLogin;

    /// <summary>The player comes to the lobby for the wheel, which then goes before all offers.</summary>
    public bool isAwaited;

    public static bool FreeSpinAvailable => Record.oneFreeSpin > 0;

    /// <summary>The free spin and the bought ones.</summary>
    public static int NumberOfSpins => Record.wheel_spins + Record.oneFreeSpin;

    public static int WheelVersion => GameVariant.Current.wheelVersion > 0 ? GameVariant.Current.wheelVersion : Record.wheelVersion;

    /// <summary>The prize that waits to be paid; 0 = none.</summary>
    public static decimal bonusWheelResultAmount => Record.uncollected;

    /// <summary>What is added to it after a free spin.</summary>
    public static decimal VipBonus => Record.vipBonus;

    /// <summary>The wedges. Another version brings another layout.</summary>
    public BonusWheelLayout Layout => layout?.Version == WheelVersion ? layout : layout = new(WheelVersion);

    static BonusWheelRecord Record => BonusWheelRecord.Current;

    /// <summary>A spin that has come stays, even when the clock is put back.</summary>
    static bool BonusAvailable => FreeSpinAvailable || Record.next_wheel_spin <= DateTimeCheat.UtcNow;

    public static TimeSpan GetTimeUntilNextBonusWheelSpin() => BonusAvailable ? TimeSpan.Zero : Record.next_wheel_spin - DateTimeCheat.UtcNow;

    public static void AddSpins(int spins)
    {
        Record.wheel_spins = Bounds.Sum(Record.wheel_spins, spins);
        SaveData();
        NotificationCenter.Post(BonusWheelUpdate);
    }

    /// <summary>For staff: the free spin is gone, and the next one comes in a few seconds.</summary>
    public static void HackResetTimeToShortTimeRemaining() => SetNextFreeSpin(DateTimeCheat.UtcNow.AddSeconds(ShortWaitSeconds));

    /// <summary>For staff: the free spin waits, and all that was bought for the wheel is gone.</summary>
    public static void HardReset()
    {
        (Record.wheel_spins, Record.twoJackpotWedges) = (0, 0);
        Record.last_wheel_spin = DateTime.UnixEpoch;
        BonusCollect.ResetState();
        SetNextFreeSpin(DateTime.UnixEpoch);
    }

    /// <summary>Brings the wheel before a player who hasn't asked for it. False when it may not come, has no window, or the staff have switched it off.</summary>
    public static bool ShowWindow(int priority) => Unasked.BonusWheel.MayCome() && Instance is not { Object.Active: false }
        && ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>(priority) is not null;

    /// <summary>Spends a spin, the free one first, and draws its wedge. The prize is stored with the spent spin.</summary>
    public int SpendSpin()
    {
        using var write = Prefs.InOneWrite();
        var wedge = Layout.spinBonusWheel();
        Record.uncollected = Layout.bonusWheelValues[wedge];
        (Record.uncollectedIsFree, Record.uncollectedVersion) = (FreeSpinAvailable, WheelVersion);
        Record.vipBonus = FreeSpinAvailable ? Record.uncollected * (decimal)VipHandler.GetLoginBonusPercentByLevel() : 0;

        if (FreeSpinAvailable)
        {
            Record.oneFreeSpin = 0;
            ResetTimer();
        }
        else
        {
            Record.wheel_spins--;
            SaveData();
        }
        return wedge;
    }

    /// <summary>Pays the prize that waits, if any, and answers how much that was.</summary>
    public static decimal Collect(float showIn = 0)
    {
        var (amount, vipBonus) = (Record.uncollected, VipBonus);
        if (amount <= 0) return 0;

        using var write = Prefs.InOneWrite();
        var total = amount + vipBonus;
        var facts = new Dictionary<string, object?>();
        if (Record.uncollectedIsFree)
        {
            facts["Amount from VIP Bonus"] = vipBonus;
            facts["Amount from Source"] = amount;
            App.Player.last_daily_credits = DateTimeCheat.UtcNow;
            App.Player.last_daily_amount = (int)Math.Min(total, int.MaxValue);
        }
        facts["Bonus Collect Wheel Version"] = $"V{Record.uncollectedVersion}";
        Wallet.Pay(total, Source, claim: () => Record.uncollected = 0, showIn, facts);
        if (!Record.uncollectedIsFree) return total;
        ChallengeTracker.Instance.CollectedLoginBonus();
        ClubManager.Instance.contribute(ClubManager.ClubPointsEarned_CollectBonus, ContributionCondition.BONUS_COLLECT);
        return total;
    }

    /// <summary>Pays a prize whose window has gone before it was collected, and says so.</summary>
    public static void CollectLeftover()
    {
        if (Collect() is not (> 0 and var paid)) return;
        if (Record.uncollectedIsFree)
        {
            Record.CurrentBonusLevel++;
            Record.Save();
        }
        ToastNotificationManager.Tell($"{Localization.Localize("bonus_wheel_upper")}: +{paid.InFull()}");
    }

    protected override void InitMonoSingleton()
    {
        firstLogin = !Prefs.HasKey(BW_FIRST_TIME);
        Prefs.SetInt(BW_FIRST_TIME, 1);
        UpdateBonusWheel();
        NotificationCenter.Observe(this, News.OnDataReady, News.OnPurchaseCompleted, News.OnPerkGranted);
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnStart() => CollectLeftover();

    protected override void OnEnable() => CallLater(nameof(UpdateBonusWheel), SecondsBetweenLooks, SecondsBetweenLooks);

    protected override void OnDisable() => CancelCalls();

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    /// <summary>The next wait begins only when the free spin is spent, so free spins don't pile up.</summary>
    void UpdateBonusWheel()
    {
        Record.next_wheel_spin = Moments.Mend(Record.next_wheel_spin, TimeSpan.FromSeconds(Economy.getPeriodicIntervalSeconds()));
        if (FreeSpinAvailable || !BonusAvailable) return;
        Record.oneFreeSpin = 1;
        SaveData();
        NotificationCenter.Post(BonusWheelUpdate, this);
    }

    void OnDataReady()
    {
        var version = App.Knobs?.BonusCollectWheelVersion is >= 1 and <= BonusWheelLayout.Versions and var sent ? sent : 1;
        if (version == Record.wheelVersion) return;
        Record.wheelVersion = version;
        Record.Save();
        NotificationCenter.Post(BonusWheelUpdate, this);
    }

    void OnPurchaseCompleted() => ShortenWait();

    void OnPerkGranted() => ShortenWait();

    // the first lobby is loaded beside the start screen, where the wheel has just been offered
    void OnSceneLoaded(LoadedScene scene)
    {
        var isLobby = GameLevelLoadLogic.GetCurrentLoadedScene(scene.Name) == Game.GameScenes.mainMenu;
        if (!isLobby) firstLogin = false;
        else if (!firstLogin && (isAwaited || BonusAvailable) && MainSceneLoaderWindow.hasLoadedMainMenuOnce) ShowWindow(isAwaited ? QConsts.LoginWelcome : WindowAttributes.DefaultPriorityIndex);
        isAwaited = false;
    }

    static void SetNextFreeSpin(DateTime when)
    {
        Record.next_wheel_spin = when;
        Record.oneFreeSpin = when <= DateTimeCheat.UtcNow ? 1 : 0;
        SaveData();
        NotificationCenter.Post(BonusWheelUpdate);
    }

    static void ShortenWait()
    {
        if (GetTimeUntilNextBonusWheelSpin().TotalSeconds > HourPower.periodicIntervalSeconds) ResetTimer();
    }

    static void ResetTimer()
    {
        var now = DateTimeCheat.UtcNow;
        Record.last_wheel_spin = App.Player.last_daily_credits = now;
        Record.next_wheel_spin = now.AddSeconds(HourPower.periodicIntervalSeconds);
        SaveData();
        BonusCollect.SchedulePushNotifications(Record.next_wheel_spin);
    }

    static void SaveData()
    {
        App.Player.SaveState(true);
        NotificationCenter.Post("OnBonusCollected");
    }
}
