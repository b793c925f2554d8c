/*
 * Plays two side games of the engine, the raceway and the symbol collection, through ordinary
 * spins of a SpinHost. The raceway stands still until racewayActivate; then the player's wins move
 * one racer and time moves the other. The collection follows spins once FollowsSpins is set and
 * clears that flag when its goals are met.
 */
namespace Brightwin.Tests;

public class SideGameTests
{
    [Fact]
    public void The_raceway_is_won_by_twenty_four_wins_and_pays_what_the_bets_have_fed()
    {
        using var host = new SpinHost();
        var race = host.Engine.Raceway;
        host.Fix(0, 0, 0);
        host.Spin();
        Assert.Equal((false, 0, 0m), (race.racewayRunning, race.racewayPlayerPos, race.racewayJackpot));

        host.Engine.SetBetLevel(100, false);
        race.racewayActivate();
        for (var spin = 1; spin < Raceway.racewayTargetPos; spin++) host.Spin();
        Assert.Equal((23, 0), (race.racewayPlayerPos, race.racewayAIPos));
        Assert.InRange(race.racewayJackpot, 100, 211);

        host.Engine.PlayerPressSpinButton();
        // Read after the press, so the price is already paid and this spin's share is in the
        // jackpot. What is still to come is the line win of 10 × 100 and the whole credits of the
        // prize.
        var (credits, prize) = (host.Player.credits, decimal.Truncate(race.racewayJackpot));
        host.RunToRest();
        Assert.Equal((credits + 1000 + prize, false, 0), (host.Player.credits, race.racewayRunning, race.racewayPlayerPos));
    }

    [Fact]
    public void The_opponent_of_the_raceway_comes_by_itself_and_wins_nothing()
    {
        using var host = new SpinHost();
        host.Machine.hitrateAvg = 1;
        var race = host.Engine.Raceway;
        race.racewayActivate();
        host.Run(60);
        // the farther it is ahead, the seldomer it moves, and ten steps ahead it waits
        Assert.InRange(race.racewayAIPos, 4, 10);

        host.Fix(0, 0, 0);
        while (race.racewayPlayerPos < 16) host.Spin();
        host.Fix(2, 3, 2);
        host.Run(600);
        // Sixteen wins brought 10 − 1 = 9 credits each, 1144 in all, and the opponent's arrival
        // adds and takes nothing.
        Assert.Equal((false, host.Player.credits), (race.racewayRunning, 1000 + 16 * 9));
    }

    [Fact]
    public void Collected_symbols_count_by_the_bet_and_the_last_one_pays_the_prize()
    {
        using var host = new SpinHost(credits: 1_000_000);
        Economy.setLevel(100);
        var game = host.Engine.ScatterCollect;
        host.Fix(0, 1, 2);

        // draws goals until all are on that board
        do game.scGenerate();
        while (game.scSymbols.Except(["03", "04", "05"]).Any());
        Assert.Equal(game.scSymbols.Count, game.scSymbols.Distinct().Count());
        game.FollowsSpins = true;
        host.Spin();
        // At the lowest bet the matching symbols don't count.
        Assert.All(game.scCounts, count => Assert.Equal(0, count));

        host.Engine.SetBetLevel(Economy.getBet(10), false);
        // Each spin at this bet counts 2, so this is half the largest goal, rounded up. A goal of
        // 5 needs (5 + 1) / 2 = 3 spins: two in the loop make 4, and the one after it completes
        // the goal.
        var spins = (game.scTargets.Max() + 1) / 2;
        for (var spin = 1; spin < spins; spin++) host.Spin();
        Assert.False(game.scIsComplete());
        var credits = host.Player.credits;
        host.Spin();
        Assert.True(game.scIsComplete() && !game.FollowsSpins);
        Assert.Equal((2, credits - Economy.getBet(10) + decimal.Truncate(game.scFinalPrize())), (game.scPrizeMult(), host.Player.credits));
        Assert.InRange(game.scFinalPrize(), game.scTargets.Max() * 20, game.scTargets.Max() * 20 + spins);
    }
}
