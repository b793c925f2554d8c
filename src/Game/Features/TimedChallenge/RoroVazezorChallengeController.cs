namespace Brightwin;

/// <summary>How far the timed challenge has come.</summary>
public enum RaceState
{
    Waiting,

    /// <summary>The prompt or the window with the goals is up.</summary>
    Offered,

    /// <summary>The bet is locked, and the next spin starts the clock.</summary>
    Starting,

    Running,

    /// <summary>Out of time or through all tiers, and not yet collected or extended.</summary>
    Over,
}

/// <summary>The timed challenge of one visit to a machine: a race against the clock, whose wins fill five tiers.</summary>
public sealed class RoroVazezorChallengeController : MonoSingleton<RoroVazezorChallengeController>
{
    public const string Started = "StartRoroVazezorChallenge", Updated = "OnRoroVazezorChallengeUpdate";

    const string Source = "RoroVazezor";

    /// <summary>A head start reaches at most this far from the first goal to the second.</summary>
    const decimal MAX_PERCENT = 0.5m;

    public int durationInSeconds = 60;

    /// <summary>No further offer comes on this visit.</summary>
    bool ranOnce;

    /// <summary>Paid in the race, but not seen yet.</summary>
    decimal winsToShow;

    DateTime lastTick;

    /// <summary>The bet per line at which the race was begun.</summary>
    decimal ownBet;

    int startingTier;
    bool extraTimePurchased;

    public RaceState State { get; private set; }

    public RoroVazezorOfferRule Rule { get; private set; }

    public List<RoroVazezorChallengeTier> Tiers { get; private set; } = [];

    /// <summary>The tier that is being played for, and so the number of those reached.</summary>
    public int currTier { get; private set; }

    public decimal currentTotalWins { get; private set; }

    public TimeSpan TimeLeft { get; private set; }

    public bool IsBetLocked { get; private set; }

    public bool IsRunning => State == RaceState.Running;

    public bool IsUnderWay => State is RaceState.Starting or RaceState.Running;

    public bool IsComplete => currTier >= Tiers.Count;

    public bool IsOutOfTime => State == RaceState.Over && !IsComplete;

    public RoroVazezorChallengeTier CurrentChallengeTier => Tiers[Math.Min(currTier, Tiers.Count - 1)];

    public StaffTrace DebugTraceRV { get; } = new(most: 999);

    public static bool LocksBet => Instance is { IsBetLocked: true };

    /// <summary>From the offer until its prize is collected.</summary>
    public static bool IsOn() => Instance is { State: not RaceState.Waiting };

    static SlotsEngine Engine => SlotsEngine.Instance;

    static RoroVazezorRecord Record => RoroVazezorRecord.Current;

    /// <summary>
    /// The goals are measured in the player's bet, which the offer lets him change once more. It has no say in the adventure, the
    /// jackpot mode and free time, and a machine may hold it.
    /// </summary>
    static bool CanChooseBet => !Engine.betSelectionLocked && !LevelManager.IsChallengeRunning && !BrightwinJackpotManager.IsPlayed && !SlotsEngine.IsSpinFree;

    /// <summary>After its last free spin a round still tells what it has won; the offer then comes with a later win.</summary>
    static bool IsRoundUntold => FreeSpinUI.Instance is { status: not FreeSpinStatus.Disabled };

    public static decimal CurrentBet => Engine.machine.PlayPriceForBetLevel(SlotsEngine.SelectedBet);

    public decimal GetTotalRewards() => RewardsUpTo(currTier);

    /// <summary>The way from the last goal reached to the next, from 0 to 1.</summary>
    public float GetCurrTierProgressPercent()
    {
        if (IsComplete) return 1;
        var from = currTier == 0 ? 0 : Tiers[currTier - 1].winningsGoal;
        return Math.Min((float)((currentTotalWins - from) / (CurrentChallengeTier.winningsGoal - from)), 1);
    }

    /// <summary>Counts a win towards an offer, and makes that when it is due.</summary>
    public void IncrementCredits(decimal amount)
    {
        if (IsRunning || !Rule.IsAvailable) return;
        Rule.accumulatedTrigger += amount;
        DebugTraceRV.Add($"<color=#cc00ff>+ {amount:#,##0} ToStartRV</color> total: {Rule.accumulatedTrigger:#,##0} needed: {Rule.triggerAmount:#,##0}");
        if (!ranOnce && Rule.Holds) Offer();
    }

    /// <summary>For staff: the offer comes now, due or not, but only where the player can choose his bet.</summary>
    public void DebugRoroVazezorChallenge()
    {
        Record.lastTriggered = DateTime.UnixEpoch;
        if (Rule.IsAvailable && State == RaceState.Waiting && CanChooseBet) MakeOffer();
    }

    /// <summary>For staff: the race reaches its next goal, also before its first spin.</summary>
    public void DebugCompleteCurrentTier()
    {
        if (!IsUnderWay) return;
        UpdateTotalWins(Math.Max(CurrentChallengeTier.winningsGoal + 1 - currentTotalWins, 0));
        NotificationCenter.Post(Updated, this);
    }

    void Offer()
    {
        if (State == RaceState.Waiting && Engine.machine.NextToken() == SpinType.NONE && CanChooseBet && !IsRoundUntold) MakeOffer();
    }

    void MakeOffer()
    {
        PrepareOffer();
        NotificationCenter.Post(Started, this);
    }

    public void PrepareOffer()
    {
        Tiers = RoroVazezorChallengeEconomy.InitRoroVazezorChallengeTiers(CurrentBet);
        (State, currTier, currentTotalWins) = (RaceState.Offered, 0, 0);
    }

    /// <summary>The offer is accepted.</summary>
    public void Initialize()
    {
        var longestHeadStart = Tiers[0].winningsGoal + (Tiers[1].winningsGoal - Tiers[0].winningsGoal) * MAX_PERCENT;
        currentTotalWins = Math.Min(Record.prevWinnings, longestHeadStart);
        Record.prevWinnings = 0;
        UpdateCurrentTier();
    }

    public void Decline()
    {
        if (State != RaceState.Offered) return;
        State = RaceState.Waiting;
        DisableRoroVazezorChallenge();
    }

    public void StartingChallenge()
    {
        if (State != RaceState.Offered) return;
        (startingTier, extraTimePurchased, ownBet) = (currTier, false, SlotsEngine.SelectedBet);
        KeepRewards();
        AwaitFirstSpin();
        TrackingStart();
        TrackingOpportunity(optIn: true);
    }

    /// <summary>Uses bought time, if there is any: the clock is full again, and the next chest holds more.</summary>
    public bool TryExtend()
    {
        if (!IsOutOfTime || Record.timeBought <= 0) return false;
        Record.timeBought--;
        Record.Save();
        CurrentChallengeTier.multiplier++;
        extraTimePurchased = true;
        AwaitFirstSpin();
        return true;
    }

    internal static void GrantTime(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!purchase.ContainsInstruction(PurchaseCommands.RoroVazezorChallenge_More_Time)) return;
        Record.timeBought++;
        Record.Save();
    }

    public void Collect()
    {
        if (State != RaceState.Over) return;
        State = RaceState.Waiting;
        Record.prevWinnings = GetTotalRewards();
        PayUncollected();
        Rule.CalculateTriggerAmount();
        TrackingEnd();
        LockBet(false);
    }

    /// <summary>The spin that was under way when the clock ran out counts in full; tiers and the end wait for its free spins.</summary>
    void UpdateTotalWins(decimal amount)
    {
        currentTotalWins += amount;
        DebugTraceRV.Add($"<color=#ffffaa>+ {amount:#,##0} RVWinnings</color> total: {currentTotalWins:#,##0}");
        if (Engine.machine.HasWonSpins) return;
        UpdateCurrentTier();
        KeepRewards();
        if (IsComplete || TimeLeft <= TimeSpan.Zero) End();
    }

    protected override void InitMonoSingleton()
    {
        Rule = new(App.Knobs?.GetGameplayRules("rvc"));
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);
        World.Current.Closing += ReportUncollected;
    }

    protected override void OnStart()
    {
        if (Record.uncollected <= 0) return;
        ToastNotificationManager.Tell(Localization.Format("race_prize_kept", Record.uncollected.InFull()));
        PayUncollected();
    }

    protected override void OnDestroy()
    {
        World.Current.Closing -= ReportUncollected;
        ReportUncollected();
    }

    /// <summary>Prizes that the next visit pays are reported with the race that has won them.</summary>
    void ReportUncollected()
    {
        if (State == RaceState.Waiting || Record.uncollected <= 0) return;
        State = RaceState.Waiting;
        currentTotalWins += winsToShow;
        UpdateCurrentTier();
        TrackingEnd();
    }

    // the device's own time: the clock runs on while the game is in the background
    protected override void OnUpdate()
    {
        if (IsUnderWay) ReturnToOwnBet();
        if (!IsRunning) return;
        var passed = Time.UtcNow - lastTick;
        lastTick += passed;
        if (Engine.IsHeldBack || Engine.machine.HasWonSpins || Engine.HasState(SlotsEngine.State.RESPIN)) return;

        TimeLeft = new(Math.Clamp((TimeLeft - passed).Ticks, 0, TimeLeft.Ticks));
        // a spin that was begun in time counts in full
        if (TimeLeft > TimeSpan.Zero || Engine.HasState(SlotsEngine.State.SPINNING) || winsToShow > 0) return;
        End();
        NotificationCenter.Post(Updated, this);
    }

    /// <summary>
    /// Want of credits lowers even a held bet, and the goals are then out of reach: who has got new ones plays at his own again, once the
    /// machine has kept what it has promised at the lower one.
    /// </summary>
    void ReturnToOwnBet()
    {
        if (SlotsEngine.SelectedBet >= ownBet || !CanChooseBet || Engine.HasState(SlotsEngine.State.SPINNING)) return;
        if (Engine.machine.NextToken() != SpinType.NONE || Engine.machine.owesNextSpin) return;
        if (Engine.HighestLastingBet() >= ownBet) Engine.SelectForPlayer(ownBet);
    }

    void OnSpinStarted()
    {
        if (State == RaceState.Starting) (State, lastTick) = (RaceState.Running, Time.UtcNow);
    }

    internal static void CountMultipliedWin(WinTelling telling, MultipliedWin multiplied) => Instance?.IncrementCredits(multiplied.Extra);

    /// <summary>With the payout and not with its show: a chest that this reaches is the player's, though the game closes over it.</summary>
    internal static void KeepWin(SlotsEngine engine, SlotMachine machine)
    {
        if (Instance is not { IsRunning: true } race || machine.sampling) return;
        race.winsToShow += machine.finalCreditPayout;
        race.KeepRewards();
    }

    /// <summary>Winnings that the player gives back for a replay open no chest; a race that is over keeps those that it has told of.</summary>
    internal static void TakeBackWin(SlotMachine machine, decimal winnings)
    {
        if (Instance is not { IsRunning: true } race) return;
        race.currentTotalWins -= winnings;
        race.UpdateCurrentTier();
        race.KeepRewards();
        NotificationCenter.Post(Updated, race);
    }

    void OnSpinEnded()
    {
        winsToShow = 0;
        var win = Engine.machine.finalCreditPayout;
        if (!IsRunning)
        {
            IncrementCredits(win);
            return;
        }

        UpdateTotalWins(win);
        NotificationCenter.Post(Updated, this);
    }

    /// <summary>A race, and time that was bought for it, would be lost on a way that the player had asked for before.</summary>
    void AwaitFirstSpin()
    {
        InGameLoadLevel.StayHere();
        (State, TimeLeft) = (RaceState.Starting, TimeSpan.FromSeconds(durationInSeconds));
        NotificationCenter.Post(Started, this);
        LockBet(true);
    }

    void End()
    {
        State = RaceState.Over;
        KeepRewards();
        if (IsComplete) DisableRoroVazezorChallenge();
    }

    /// <summary>Whoever leaves before the end has the chests that he has reached at his next visit.</summary>
    void KeepRewards()
    {
        Record.uncollected = RewardsUpTo(TierAt(currentTotalWins + winsToShow));
        Record.Save();
    }

    void UpdateCurrentTier() => currTier = TierAt(currentTotalWins);

    int TierAt(decimal wins) => Tiers.Count(tier => wins >= tier.winningsGoal);

    decimal RewardsUpTo(int tier) => Tiers.Take(tier).Sum(reached => reached.reward * reached.multiplier);

    static void PayUncollected() => Wallet.Pay(Record.uncollected, Source, claim: () => Record.uncollected = 0);

    void DisableRoroVazezorChallenge()
    {
        ranOnce = true;
        TrackingOpportunity(optIn: false);
    }

    void LockBet(bool locked)
    {
        IsBetLocked = locked;
        NotificationCenter.Post(News.BetLockRefresh, this);
    }

    void TrackingOpportunity(bool optIn) =>
        TrackerManager.Instance.track("Roro Vazezor Opportunity", new() { ["Opt in"] = optIn, ["RV Version"] = Rule.CurrentVersion });

    void TrackingStart() => TrackerManager.Instance.track("Roro Vazezor Start", new()
    {
        ["Starting Tier"] = currTier,
        ["Starting Progress"] = (float)(currentTotalWins / CurrentChallengeTier.winningsGoal),
        ["Next Tier Credit Goal"] = CurrentChallengeTier.winningsGoal,
        ["Final Tier Credit Goal"] = Tiers[^1].winningsGoal,
        ["Bet For Challenge"] = CurrentBet,
    });

    void TrackingEnd() => TrackerManager.Instance.track("Roro Vazezor End", new()
    {
        ["Tier Reached"] = currTier,
        ["Time Purchased"] = extraTimePurchased,
        ["Credits Won"] = GetTotalRewards(),
        ["Tiers Completed"] = currTier - startingTier,
        ["Completed"] = IsComplete,
    });
}
