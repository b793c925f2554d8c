/*
 * Checks, for a table of game actions, that each completes the challenges that are meant for it,
 * and that certain goals are completed by their own button. A case is played in a fresh game: its
 * preparation, then the adding of the challenges, a short wait in which none may complete, and
 * then the action. Scripts are single strings with their steps parted by '|', which Play splits,
 * so no step may contain that sign. A new case in the table becomes a test by itself through
 * Actions.
 */
using Brightwin.Desktop;
using static Brightwin.ChallengeType;

namespace Brightwin.Tests;

/// <summary>Each type of challenge is advanced by what a player does in the real game.</summary>
public sealed class ChallengeTests
{
    /// <summary>
    /// One spin to its very end. Resting afterwards lets what follows the spin run out before
    /// challenges are checked.
    /// </summary>
    const string Spun = "click SpinButton|wait OnSpinEnded 90|rest";
    const string InKnight = "set player.level 20|enter Knight|rest";

    /// <summary>What the player has and does first, then the action, the target of the tasks, and the types that it must complete.</summary>
    static readonly IReadOnlyDictionary<string, (string Before, string Action, decimal Target, ChallengeType[] Types)> cases =
        new Dictionary<string, (string, string, decimal, ChallengeType[])>
        {
            // The target must not be met before the action, or the test fails early. Where a type
            // looks at a state and not at a count, it therefore lies just above the start: level
            // 21 after level 20, or 10,000,001 credits for a record balance. For types that count,
            // it is the number of things that the action brings, such as 15 free spins.
            ["a spin"] = (InKnight, $"force loss|{Spun}", 1, [Spin, PaidSpins, SpinOnMachine, BetAboveAmount, PlayNewMachine, PlayAnyAmountMachines]),
            ["a big win"] = (InKnight, $"force big-win|{Spun}", 1, [GetBigWin, BigWinAboveAmount, WinAboveAmount, RecordWinAmount, HaveAmountCredits]),
            ["a big win in several respins, of which the last wins nothing"] = (
                "set player.level 30|enter PhoenixDeluxe|rest|set SlotsEngine.Instance.machine.bigWinSmallFactor 0.01",
                "force respin|click SpinButton|sleep 1|rest", 1, [GetBigWin, BigWinAboveAmount]),
            ["a record balance"] = (InKnight, $"force big-win|{Spun}", 10_000_001, [RecordCreditBalance]),
            ["free spins"] = (InKnight, "force free-spins|click SpinButton|sleep 1|rest", 1, [EarnFreeSpins, WinAboveAmountInFreeSpins]),
            ["free spins that were won as the game closed over their choice"] = (
                "set player.level 20|enter ZuruDuriz|rest|force free-spins|click SpinButton|until FreeSpinUI.status == WaitingForUserToStartFreespins",
                "restart|wait OnLobbyLoadingComplete 20|sleep 2", 15, [EarnFreeSpins]),
            ["free spins of a closed case, after a round of at most 15"] = (
                "set player.level 20|enter PI|rest", "force case-closed|click SpinButton|sleep 1|rest", 20, [EarnFreeSpins]),
            ["free spins of a bought feature"] = (
                "set player.level 20|enter RuzuRuvu|set SlotsEngine.Instance.debugForceFreespin true|play-on|play-on|rest"
                + "|set SlotsEngine.Instance.debugForceFreespin false|click redeemBtn|until RuzuRuvuChoosePathWindow.Object.Active",
                "click GoButton0|until FreeSpinUI.status == InProgress|rest", 8, [EarnFreeSpins]),
            ["a jackpot"] = (InKnight, "win-jackpot Mega", 1, [WinJackpot]),
            ["a tournament"] = ("set player.level 9|tournaments|enter Knight|play-on", "tournament-ends 1|sleep 3", 1, [PlaceInTournament]),
            ["a club"] = ("set player.level 20|restart|wait OnLobbyLoadingComplete 20|rest", "club join|sleep 5", 1, [JoinClub]),
            ["a house prize"] = (
                $"{InKnight}|set HousePrizeRecord.Current.currLevelWinnings 3999999999", $"force win|{Spun}", 2, [RecordHousePrizeLevel]),
            ["a level"] = (InKnight, "level-up", 1, [ChallengeType.LevelUp]),
            ["level 21"] = (InKnight, "level-up", 21, [RecordPlayerLevel]),
            ["a replayed round"] = (
                "set player.level 20|enter BrewQueen|perk TimedSale4_Respin|force free-spins|click SpinButton"
                + "|until FreeSpinUI.status == WaitingForUserToStartFreespins|sleep 3|click StartButton|until FreeSpinResults.respinButton.Object.Active == true",
                "sleep 1|click ReplayButton|sleep 2", 1, [RespinFreeSpins]),
            ["a gamble"] = (
                $"{InKnight}|set SlotsEngine.debugForceDoubleUp true|set DoubleUpState.cheat true|force win|click SpinButton|until DoubleUpOffer.button.Active",
                "click OpenDoubleUp|sleep 1|click RedButton|sleep 1", 1, [WinDoubleUp]),
            ["a purchase"] = ("rest", "buy id_credits3|sleep 1|click StandInBuy|wait OnPurchaseCompleted", 1, [EarnVIPPoints, GainVIPLevel]),
            ["VIP level 2"] = ("rest", "buy id_credits3|sleep 1|click StandInBuy|wait OnPurchaseCompleted", 2, [RecordVIPLevel]),
            ["the wheel"] = (
                "want BonusWheel|restart|until BonusWheelWindowV2.Running|sleep 3",
                "click BonusSpinButton|until BonusWheelWindowV2.collectButton.Running|click WheelCollectButton", 1, [CollectLoginBonus]),
            ["the next day"] = ("sleep 5", "skip 25h|restart|sleep 8", 2, [ReturnDaysInARow]),
            ["an address"] = (
                "rest|open EmailCollectionPopUp|sleep 1", "set EmailCollectionPopUp.userEmail a@b.example|click updateEmailButton", 1, [RecordEmailAdded]),
        };

    /// <summary>
    /// Hands over the keys alone, so that a test is named by its action and looks up the rest
    /// itself.
    /// </summary>
    public static TheoryData<string> Actions => [.. cases.Keys];

    [SideBySide]
    [MemberData(nameof(Actions))]
    public void An_action_completes_its_challenges(string action)
    {
        var (before, steps, target, types) = cases[action];
        using var place = new TemporaryFolder();
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame);
        Play(run, "wait OnLobbyLoadingComplete 20|" + before);
        // Added only after the preparation, so that spins and wins made on the way do not count
        // towards them.
        var ids = Array.ConvertAll(types, Register);

        // Time for the tracker to look at the new challenges. One that is complete here would
        // prove nothing about the action.
        Play(run, "sleep 1.5");
        Assert.DoesNotContain(ids, ChallengeTracker.Instance.isChallengeComplete);
        Play(run, steps);
        // The message names the subject of the challenge that stayed open, since one case may
        // cover several types.
        Assert.All(ids, id => Assert.True(ChallengeTracker.Instance.isChallengeComplete(id), $"{ChallengeTracker.Instance.getChallenge(id)?.subject} is open"));

        // Asking for one credit more than the player has keeps HaveAmountCredits open until a win.
        // For the other types 1 is the lowest bar, so that any bet or win passes it, and the
        // machine's name matters to SpinOnMachine alone.
        int Register(ChallengeType type) => ChallengeTracker.Instance.addChallenge(
            type, "Unheard", target, param: type == HaveAmountCredits ? App.Player.credits + 1 : 1, extra: type == SpinOnMachine ? "Knight" : "");
    }

    /// <summary>
    /// The second value holds the steps after the click. Two goals need only a moment, while the
    /// third has to go through a sign-in with a name.
    /// </summary>
    [SideBySide]
    [InlineData("goal_post_tweet", "sleep 1")]
    [InlineData("goal_sub_video_channel_youtube", "sleep 1")]
    [InlineData("goal_do_facebook_action", "sleep 1|set StandInSheet.input.text Ann|click StandInSignin|sleep 2")]
    public void The_button_of_a_goal_completes_it(string identifier, string then)
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);
        Play(run, "wait OnLobbyLoadingComplete 20|set player.level 9|enter Knight|rest|sleep 3");
        var goal = new GoalInfo(identifier, 1, [1], [500]) { uiType = GoalUIType.DefaultButton };
        goal.setUp();
        // Takes the first place among the day's goals, so that the goal under test is the one
        // whose button the script clicks. It is set up before that, and Resume makes the day go on
        // with it.
        DailyGoalsManager.Instance.Day!.currentGoals[0] = goal;
        DailyGoalsManager.Instance.Day.Resume();

        Play(run, "click GoalsButton|sleep 1|click buttonObj|" + then);

        Assert.True(goal.completed);
        // The text must have moved on as well: a goal that is complete but still shows its loading
        // line would fail here.
        Assert.NotEqual(Localization.Localize("goal_facebook_loading"), SlotsDailyGoalsHelper.getTaskLocalization(goal));
    }

    /// <summary>
    /// Checks after each stretch of steps, so that a failed step shows up before later asserts read
    /// a state that was never reached.
    /// </summary>
    static void Play(DriveRun run, string steps)
    {
        run.Play(steps.Split('|'));
        run.AssertPassed();
    }
}
