/*
 * Drives a single game through the timed bonus and the menu of free bonuses by moving its clock,
 * cutting its network and clicking its buttons. Each test makes its own game, and most read the
 * static managers, which reflect that game's state.
 */
namespace Brightwin.Tests;

/// <summary>The timed bonus, and what the free bonuses do without a network or without the usual way out of no credits.</summary>
public sealed class BonusCollectTests
{
    [Fact]
    public void The_bonus_is_due_after_its_period_and_pays_twice_in_its_happy_hour()
    {
        using var game = new TestGame();
        game.Player.last_daily_credits = DateTimeCheat.UtcNow.AddSeconds(-Economy.getPeriodicIntervalSeconds());
        // The time left is already 0, but the state still says that the timer runs. It takes
        // ResetState to turn a bonus that is due into one to collect.
        Assert.Equal((BonusCollect.TIMER_STATE, 0), (BonusCollect.state, BonusCollect.CalculateTime()));

        BonusCollect.ResetState();
        Assert.Equal((BonusCollect.COLLECT_STATE, 216_000), (BonusCollect.state, BonusCollect.CalculateTime()));

        var usual = BonusCollect.CalculateBonus();
        SpecialsManager.currentHappyHour = new() { ["id"] = SpecialsManager.double_bonus_collect };
        Assert.Equal(2 * usual, BonusCollect.CalculateBonus());
    }

    [Theory]
    [InlineData("TryAgainButton", true)]
    [InlineData("CloseButton", false)]
    public void A_card_that_needs_the_network_says_so_and_another_try_brings_the_menu_back(string answer, bool isBack)
    {
        using var game = new TestGame().InLobby();
        BonusMenuPopup.Show();
        game.Run(1);
        Network.IsReachable = false;
        game.Click("FriendshipItem");
        game.Run(1);
        Assert.Equal("Friendship Prize requires\nan internet connection.", Find.One<NoConnectionPopup>()!.DescriptionLabel.text);

        game.Click(answer);
        game.Run(1);
        // The network is still off, so the menu comes back on the player's wish and not because
        // the connection has returned. The request to return must be used up either way.
        Assert.Equal((isBack, false), (Find.One<BonusMenuPopup>() is { Running: true }, BonusMenuController.Instance!.ReturnToMenu));
    }

    [Fact]
    public void The_menus_button_waits_for_nothing_that_the_player_cant_collect()
    {
        using var game = new TestGame().InLobby();
        // The clock stands within the last minute before midnight, so the cash back has the
        // shortest time left. The menu must pass over it and show the 11 to 12 minutes of another
        // bonus.
        game.World.Epoch = game.World.UtcNow.AddDays(4).Date.AddMinutes(-1);
        StoreGiftManager.HandleCollect();
        Assert.InRange(CashBackController.CashBackRemainingTime.TotalMinutes, 0, 1);
        Assert.InRange(BonusMenuController.GetShortestTimeLeft().TotalMinutes, 11, 12);
    }

    [Fact]
    public void A_newcomer_without_a_network_never_gets_the_first_missions()
    {
        using var game = new TestGame(variant: GameVariant.Shipped);
        Network.IsReachable = false;
        game.InLobby();
        MachineLoader.Instance.TryLoadingMachine("Knight");
        game.RunUntil(FtuxMissionStatus.CheckEligibility, "the end of the missions");
        // Neither the returning network nor some experience may reopen the missions once they have
        // ended.
        Network.IsReachable = true;
        game.Player.experience = 100;
        Assert.False(FtuxMissionsManager.IsFeatureAvailable);
    }
}
