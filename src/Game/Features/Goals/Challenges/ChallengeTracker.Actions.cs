/*
 * Maps each reported event to the task kinds it concerns and picks how it counts: added up,
 * counted when it reaches the task's param, matched against the machines in extra, or set as an
 * absolute value. All of these go through Walk, which stores a change and posts a completion
 * before the report returns. Records and the login streak are kept even when no task needs them,
 * so that setInitialChallengeStatus can bring a task registered later up to date.
 */
using static Brightwin.ChallengeType;

namespace Brightwin;

/// <summary>What the features report, each with one line: <c>ChallengeTracker.Instance.JoinClub()</c>.</summary>
public sealed partial class ChallengeTracker
{
    const string VideoChannelKey = "SubscribeVideoChannel";

    public static bool FollowsVideoChannel => Prefs.HasKey(VideoChannelKey);

    public void Spun(string machineId, SpinType kind)
    {
        gainProgress(Spin);
        // Both conditions are needed: a spin of the NORMAL kind may still be free, and then counts
        // for Spin only.
        if (kind == SpinType.NORMAL && !SlotsEngine.IsSpinFree) gainProgress(PaidSpins);
        gainProgressIfInExtra(SpinOnMachine, machineId);
        gainProgressIfInExtra(UnlockAndPlayAMachine, machineId);
        gainProgressIfNotInExtra(PlayAnyAmountMachines, machineId);
    }

    public void Won(decimal amount)
    {
        gainProgressIfAbove(WinAboveAmount, amount);
        // The record is raised first because tasks are set to it, not to this win: with a record
        // of 500, a win of 300 sets 500 again, so a task that isn't sticky doesn't fall back.
        Raise(ref recordWinAmount, amount);
        setProgress(RecordWinAmount, recordWinAmount);
    }

    public void GotBigWin(decimal amount)
    {
        gainProgress(GetBigWin);
        gainProgressIfAbove(BigWinAboveAmount, amount);
    }

    public void Bet(decimal price) => gainProgressIfAbove(BetAboveAmount, price);

    public void FreespinsWon(decimal total) => gainProgressIfAbove(WinAboveAmountInFreeSpins, total);

    public void WonJackpot() => gainProgress(WinJackpot);

    public void FreeSpinsEarned(int count) => gainProgress(EarnFreeSpins, count);

    public void CreditBalance(decimal balance)
    {
        gainProgressIfAbove(HaveAmountCredits, balance);
        Raise(ref recordCreditBalance, balance);
        setProgress(RecordCreditBalance, recordCreditBalance);
    }

    public void LeveledUp(int level)
    {
        gainProgress(ChallengeType.LevelUp);
        setProgress(RecordPlayerLevel, level);
    }

    public void PlayedNewMachine() => gainProgress(PlayNewMachine);

    public void RespunFreeSpins() => gainProgress(RespinFreeSpins);

    public void WonDoubleUp() => gainProgress(WinDoubleUp);

    public void HousePrizeLeveledUp(int level) => setProgress(RecordHousePrizeLevel, level);

    public void VIPPointsEarned(decimal points) => gainProgress(EarnVIPPoints, points);

    public void VIPLeveledUp(int level)
    {
        setProgress(RecordVIPLevel, level);
        gainProgress(GainVIPLevel);
    }

    public void CollectedLoginBonus() => gainProgress(CollectLoginBonus);

    /// <summary>
    /// The enum's name is written out because the bare JoinClub would mean this method.
    /// </summary>
    public void JoinClub() => gainProgress(ChallengeType.JoinClub);

    /// <param name="place">1 is the first.</param>
    public void PlacedInTournament(int place) => Walk(TasksOf(PlaceInTournament), place, static (task, place) => place <= task.param && task.gainProgress(1));

    public void FacebookAction() => gainProgress(FacebookTask);

    public void EmailAdded() => gainProgress(RecordEmailAdded);

    public void SilverDailyGoalsCompleted() => gainProgress(CompleteSilverDailys);

    public void WonMultiplierWheel10x() => gainProgress(Win10XMultiplierWheel);

    public void SharedToTwitter() => gainProgress(ShareToTwitter);

    public void ClickLinkToVideoChannelYoutube()
    {
        // Set before the progress is counted, so that FollowsVideoChannel is already true for
        // whoever observes the completion.
        Prefs.SetInt(VideoChannelKey, 1);
        PrefsSerializationManager.SavePlayerPrefs();
        gainProgress(SubscribeVideoChannel);
    }

    /// <summary>For staff: as if the streak had begun a day earlier.</summary>
    public void debugLoginDayAdvance()
    {
        // Without a streak the start is the earliest DateTime there is, and taking a day off it
        // would throw.
        if (Streak.loginStreakStart == default) return;
        (Streak.loginStreakStart, Streak.loginStreakNext) = (Streak.loginStreakStart.AddDays(-1), Streak.loginStreakNext.AddDays(-1));
        storeData();
    }

    /// <summary>Counts the day of the streak, if it is a new one.</summary>
    public void PlayerReturned()
    {
        // Comes first because Visit may move the start of the streak, from which ReportRetention
        // counts its days.
        CountDay();
        Streak.ReportRetention();
    }

    /// <summary>A row begins with the day that runs, which may have come during play: counted before, it doesn't count once more for a task that begins.</summary>
    void CountDay()
    {
        // Visit can change this mark even when the day stays the same, so it is compared
        // afterwards to see whether there is something to store.
        var seenAhead = Streak.seenAhead;
        var day = Streak.Visit();
        // Clearing must come before the gain below. For a task at 4 of 7, a visit 5 hours after
        // the next day began gives 5; one 30 hours after gives 0 and then 1.
        if (day == StreakDay.First) clearProgress(ReturnDaysInARow);
        if (day != StreakDay.Same || Streak.seenAhead != seenAhead) storeData();
        if (day != StreakDay.Same) gainProgress(ReturnDaysInARow);
    }

    /// <summary>Tells the tasks what the player has and is already.</summary>
    void setInitialChallengeStatus()
    {
        var player = App.Player;
        // Goes through the normal report, so each run of this method also adds 1 to an unfinished
        // HaveAmountCredits task whose param the balance reaches. The calls to setProgress give
        // absolute values and add nothing when repeated.
        CreditBalance(player.credits);
        setProgress(RecordHousePrizeLevel, HousePrizeRecord.Current.houseFavorLevel);
        setProgress(RecordPlayerLevel, player.level);
        setProgress(RecordVIPLevel, VipHandler.EarnedLevel);
        setProgress(RecordWinAmount, recordWinAmount);
        PlayerReturned();
    }

    /// <summary>
    /// Takes the field by reference and assigns it before storeData, which writes the fields as
    /// they stand. An equal value causes no write.
    /// </summary>
    void Raise(ref decimal record, decimal value)
    {
        if (value <= record) return;
        record = value;
        storeData();
    }
}
