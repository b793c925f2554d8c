/*
 * Edits the current player's record from staff buttons. The credit buttons meet in ChangeCredits,
 * which refuses while there is no PlayerScore, and the level buttons that add or take levels meet
 * in SetLevel, which saves the record before it refreshes what depends on it. Resets are left to
 * PlayerReset, partly as routines that run on after the press.
 */
namespace Brightwin;

/// <summary>Changes the player's balance, level and bucket, or makes him a new one.</summary>
public sealed class SROptions_Player : BrightwinSROptionsParent<SROptions_Player>
{
    const string Balance = "Credits", Levels = "Level";

    public override string Title => "Player";

    static Player Player => App.Player;

    [Option("Support ID", "id")] public string SupportId => Player.support;

    [Option(Balance, "current:")] public string Credits => $"{Player.credits:#,##0}";

    /// <summary>
    /// The argument is the share of the balance that remains: 50 halves it, 150 adds a half.
    /// </summary>
    [Option(Balance, "-50%", 1, With = [50]), Option(Balance, "+50%", 4, With = [150])]
    public void ScaleCredits(int percent)
    {
        var step = SlotMachine.Current.betBaseMult;
        // Rounds down to a whole multiple of the base bet. With 1,030 credits, 50 percent and a
        // step of 25, 515 holds 20 steps, which leaves 500.
        SetCredits(decimal.Truncate(Player.credits * percent / 100 / step) * step);
    }

    [Option(Balance, "initial", 2)] public void InitialCredits() => ChangeCredits(PlayerReset.SetInitialCredits);

    /// <summary>
    /// A balance smaller than the bets taken off ends at 0, not below.
    /// </summary>
    [Option(Balance, "-bet", 3, With = [-1]), Option(Balance, "+10 bet", 5, With = [10]), Option(Balance, "+bet", 6, With = [1])]
    public void AddBets(int bets) => SetCredits(Math.Max(Player.credits + bets * SlotMachine.Current.currentPlayPrice, 0));

    [Option(Levels, "current:")] public int Level => Player.level;

    /// <summary>
    /// Whole-number division rounds the new level down: level 10 gives 7, a change of -3. At level
    /// 1 it gives 0, which AddLevels turns down.
    /// </summary>
    [Option(Levels, "-25%")] public void LoseQuarter() => AddLevels(Level * 3 / 4 - Level);

    /// <summary>Machines of the lobby unlock and lock after small steps alone.</summary>
    [Option(Levels, "-", With = [-1]), Option(Levels, "+", With = [1]), Option(Levels, "+25", With = [25]), Option(Levels, "+100", With = [100])]
    public void AddLevels(int levels)
    {
        // A step that would end below level 1 is dropped, not shortened.
        if (Level + levels >= 1) SetLevel(Level + levels);
        // The test also holds for every step down, so -25% refreshes the lobby whatever its size.
        if (levels <= 1) RefreshLobby();
    }

    [Option(Levels, "Reset Player")]
    public void ResetPlayer()
    {
        if (AchievementLevelingManager.Instance is null || PlayerScore.Instance is null) Tell("Cannot reset the player right now (try changing scenes)");
        else Staff.StartRoutine(PlayerReset.Run(Staff.Runs));
    }

    [Option(Levels, "Reset Level")] public void ResetLevel() => Staff.StartRoutine(PlayerReset.ResetToDefaultLevel());
    [Option(Levels, "Reset Donations Received")] public void ResetDonationsReceived() => SocialManager.Instance.QAHACKResetDonationsReceived();
    [Option(Levels, "Reset Purchases")] public void ResetPurchases() => PlayerReset.ResetPurchaseStatus();
    [Option(Levels, "Pay Level Bonus")] public void PayLevelBonus() => PlayerScore.addRewardsToPlayer();

    [Option("Record", "Power Play Perk (Noted Only)")] public bool PowerPlayPerk { get => Player.powerplayBonusPerk; set => Player.powerplayBonusPerk = value; }
    [Option("Record", "Purchases Succeed (Noted Only)")] public bool PurchasesSucceed { get => Player.PurchasesResult; set => Player.PurchasesResult = value; }
    [Option("Record", "Send Copy To Server")] public void SendCopy() => ServerHandler.Instance.SendServerUpdate(ServerHandler.PlayerCopy);

    [Option("Bucket", "current:")] public string Bucket => Player.playerBucket;

    [Option("Bucket", "A", With = ["A"]), Option("Bucket", "B", With = ["B"])]
    public void SetBucket(string letter)
    {
        Player.playerBucket = letter;
        Player.Save();
        ServerHandler.Instance.RequestDataFlush();
    }

    [Option("New Player Gift", "Next Gift Time")]
    public string NextGiftTime
    {
        get
        {
            if (NewPlayerGiftsManager.Instance is not { } gifts) return "";
            // Once the gift is overdue the parts turn negative: 90 seconds late reads 0d 0h -1m
            // -30s.
            var left = gifts.LastGiftedTime.AddSeconds(gifts.TotalSecondsToGift) - DateTimeCheat.UtcNow;
            return $"{left.Days}d {left.Hours}h {left.Minutes}m {left.Seconds}s";
        }
    }

    static void SetCredits(decimal balance) => ChangeCredits(() => Wallet.Set(balance, "Staff"));

    static void ChangeCredits(Action change)
    {
        if (PlayerScore.Instance is null) Tell("Credits are adjustments not available right now");
        else change();
    }

    static void SetLevel(int level)
    {
        // Must be read before the level is overwritten in the next line.
        var isLower = level < Player.level;
        Player.level = level;
        // Has to come before xpNeeded is read below, so that the cap belongs to the new level.
        Economy.setLevel(level);
        // a lower level needs less, and the next spin would raise it again
        Player.experience = Math.Min(Player.experience, Economy.xpNeeded - 1);
        Player.SaveState(true);
        // the server would give the higher one back
        if (isLower) ServerHandler.Instance.RequestDataFlush(reset: true);
        // The record is complete and saved by now, so the text, the perks and the listeners find
        // the new level.
        PlayerScore.Instance?.UpdatePlayerLevelText();
        BonusPerk.Refresh();
        NotificationCenter.Post(News.OnLevelUp);
    }
}
