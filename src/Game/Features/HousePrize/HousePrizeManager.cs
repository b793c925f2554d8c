using static Brightwin.HousePrizeRecord;

namespace Brightwin;

/// <summary>
/// The house prize: winnings climb a ladder of goals, and after fifty spins the rewards of the levels completed in them
/// are offered. The last level makes a master, whose ladder stands still until it is reset.
/// </summary>
public sealed class HousePrizeManager : MonoSingleton<HousePrizeManager>
{
    const string Source = "HousePrize";
    const int LEFT_UI_RANK = 3;

    /// <summary>Leaves room for the sum of all rewards, multiplied on the wheel.</summary>
    const decimal LargestDoubled = 1e22m;

    /// <summary>A doubled reward is the base of those after it, for this visit.</summary>
    decimal carriedReward;

    /// <summary>This machine has it: neither the jackpot mode nor a challenge is played, and no bar of a higher rank has taken its place.</summary>
    bool isHousePrizeActive = true;

    SpinHold? hold;

    /// <summary>Tells how full the bar is to run: to 1 for a completed level, to 0 for a new cycle.</summary>
    public event Action<float>? Progressed;

    /// <summary>Whether the player has it at all; on some machines another bar takes its place.</summary>
    public static bool IsUnlocked => !FtuxMissionsManager.IsFeatureAvailable && FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.HOUSE_PRIZE);

    public static bool IsFeatureAvailable => IsUnlocked && Instance is not { isHousePrizeActive: false };

    public static int PlayerLevel => Math.Min(Level, MAX_LEVEL);

    public static bool IsMaxLevel => Level > MAX_LEVEL;

    public static decimal WinningsGoal => GoalOf(Level);

    public static decimal WinningsRequired => WinningsGoal - Record.currLevelWinnings;

    public static float CurrentProgress => IsMaxLevel ? 1 : (float)(Record.currLevelWinnings / WinningsGoal);

    /// <summary>What completing the level adds to the prize, with what the perk makes of it.</summary>
    public decimal CurrentLevelReward
    {
        get
        {
            var reward = RewardOf(Level) + carriedReward;
            return Perks.IsOn(SaleType.TimedSale9_2xHousePrizeWinning) && reward < LargestDoubled ? 2 * reward : reward;
        }
    }

    static HousePrizeRecord Record => HousePrizeRecord.Current;

    static SlotsEngine Engine => SlotsEngine.Instance;

    /// <param name="chargeSpin">The amount ends one of the cycle's spins; otherwise it waits for the one that does.</param>
    public void AddWinnings(decimal amount, bool chargeSpin)
    {
        if (!IsFeatureAvailable || IsMaxLevel) return;
        Record.amountForSpin += amount;
        if (!chargeSpin)
        {
            Record.Save();
            return;
        }
        (var won, Record.amountForSpin) = (Record.amountForSpin, 0);
        Record.spinsLeft = Math.Max(Record.spinsLeft - 1, 0);
        Climb(won);
    }

    /// <summary>Offers what the cycle has gathered, as soon as nothing else shows.</summary>
    public void ShowRewardWindow()
    {
        Record.prizePending = Record.rewardsThisSession > 0;
        Record.Save();
    }

    /// <summary>Counts winnings without a spin of the cycle, as staff do. What lies beyond the level's goal is dropped.</summary>
    /// <param name="progressBarUpdate">The bar runs to where they lead; otherwise it stands there at its next look.</param>
    public void Climb(decimal winnings, bool progressBarUpdate = true)
    {
        if (IsMaxLevel) return;
        Record.currLevelWinnings += winnings;
        var reached = Math.Min(CurrentProgress, 1);
        if (WinningsRequired <= 0) CompleteLevel();

        if (IsMaxLevel) Record.playerMasters++;
        if (IsMaxLevel || Record.spinsLeft == 0) ShowRewardWindow();
        if (Record.spinsLeft == 0 && !Record.prizePending)
        {
            Record.RestartSpinCycle();
            reached = 0;
        }
        Record.Save();
        HoldSpinsForPrize();
        if (progressBarUpdate) Progressed?.Invoke(reached);
    }

    public void ShowMultiplierWheel()
    {
        var wheel = MultiplierWheelManager.Instance;
        if (Record.prizePending && !LevelManager.IsChallengeRunning && wheel.ShowPopup(Record.rewardsThisSession, OnMultiplierWheelClosed)) wheel.TrackShown(true);
    }

    /// <summary>Pays the waiting prize, once.</summary>
    public static void CollectRewards(decimal prize)
    {
        if (!Wallet.PayOnce(prize, Source, ClaimPrize)) return;
        SlotsSoundManager.PlaySound(SlotsSoundManager.wins.collectWinSound, SoundCaps.Win, randomPitch: false);
        Instance?.Progressed?.Invoke(CurrentProgress);
        if (IsMaxLevel) Find.One<HousePrizeBarUI>()?.ShowPopup(true);
    }

    /// <summary>Back to level 1 with the crowns kept, on any screen. A prize that waits is paid first.</summary>
    public static void ResetTheHousePrize()
    {
        Wallet.PayOnce(Record.rewardsThisSession, Source, ClaimPrize);
        Level = 1;
        Record.RestartSpinCycle();
        if (Instance is not { } manager) return;
        manager.carriedReward = 0;
        Find.One<HousePrizeBarUI>()?.ShowAnew();
    }

    internal static void GrantHousePrizeReset(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (IsMaxLevel && purchase.ContainsInstruction(PurchaseCommands.Do_HousePrize_Reset)) ResetTheHousePrize();
    }

    internal static void CountHousePrizeSpin(SlotsEngine engine, SlotMachine machine)
    {
        if (machine.sampling || machine.jackpotHit || machine.countsWithRound || machine.spinType is not (SpinType.NORMAL or SpinType.BONUS or SpinType.RESPIN)) return;
        Instance?.AddWinnings(machine.finalCreditPayout, chargeSpin: machine.NextToken() == SpinType.NONE);
    }

    internal static void CountHousePrizeRound(SlotMachine machine, decimal total) => Instance?.AddWinnings(total, chargeSpin: true);

    protected override void InitMonoSingleton()
    {
        isHousePrizeActive = !BrightwinJackpotManager.IsPlayed && FeatureLocker.IsGameFeatureUnlocked(GameFeatureLocker.GameFeature.HOUSE_PRIZE);
        Record.CheckForUpdate();
        OnDataReady();
        NotificationCenter.Observe(this, News.OnDataReady, News.OnLeftUIUpdate);
    }

    /// <summary>The window comes whenever the prize waits and nothing else shows: also after a restart, and after a wheel that added nothing.</summary>
    protected override void OnUpdate()
    {
        if (!HoldSpinsForPrize() || ReelsManager.Instance is not { IsInitialized: true, spinState: ReelsManager.SpinState.Idle }) return;
        if (AbstractWindowsManager.Instance is not { IsEmpty: true }) return;
        if (MultiplierWheelManager.Instance.Round is not null || Engine.HasOverlay(nameof(ButtonBackToMenu))) return;
        var bar = Find.One<HousePrizeBarUI>();
        if (bar is { IsFilling: true }) return;
        bar?.ShowPopup(false);
        ConnectionlessPopupManager.EnableWindow<HousePrizeRewardPopup>();
    }

    protected override void OnDisable() => hold?.Dispose();

    static bool ClaimPrize()
    {
        if (!Record.prizePending) return false;
        Record.prizePending = false;
        if (!IsMaxLevel) Record.RestartSpinCycle();
        return true;
    }

    static void OnMultiplierWheelClosed(decimal totalReward, decimal totalMult)
    {
        if (totalMult <= 1) return;
        if (Record.prizePending) CollectRewards(totalReward);
        // a reset that came meanwhile has paid the prize itself
        else Wallet.Pay(totalReward - totalReward / totalMult, Source);
    }

    void CompleteLevel()
    {
        var reward = CurrentLevelReward;
        carriedReward = reward - RewardOf(Level);
        Record.rewardsThisSession += reward;
        Record.currLevelWinnings = 0;
        Level++;
        ChallengeTracker.Instance.HousePrizeLeveledUp(Level);
        App.Player.SaveState(true);
    }

    /// <summary>Spins that are won already are played first.</summary>
    bool HoldSpinsForPrize()
    {
        // also when the server has switched the house prize off since: it is won
        var holds = Record.prizePending && isHousePrizeActive && Engine.machine.NextToken() == SpinType.NONE
            && !Engine.HasState(SlotsEngine.State.MINIGAME) && FreeSpinUI.Instance is not { status: not FreeSpinStatus.Disabled };
        if (!holds) hold?.Dispose();
        else Engine.HoldSpin(ref hold, "HousePrizeRewardWindowQueued");
        return holds;
    }

    void OnDataReady()
    {
        if (App.Knobs?.getGameplayKnobs() is { } knobs && knobs.Contains("hp_e"))
            FeatureLocker.Instance?.GetFeatureFromName(FeatureLockerConfig.FeatureNames.HOUSE_PRIZE)?.enabled = knobs.getBool("hp_e");
    }

    void OnLeftUIUpdate(Notification news)
    {
        if (news.Get<int?>("leftUIRank") < LEFT_UI_RANK) isHousePrizeActive = false;
    }
}
