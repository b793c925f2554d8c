/*
 * Plays spins on a SpinHost and checks what is left when a payout or a listener fails, the player
 * moves on, or the game closes. Tests about saved state open a host on the shared folder, dispose
 * it, and open a second one there, which must find everything in the stored values. Here a new
 * host has 1000 credits and the lowest bet costs 1; stops 0-0-0 win 10, 4-4-4 win ten free spins,
 * and 5-5-5 a respin. A press draws its board at once, so Fix must come before the press it is
 * meant for.
 */
namespace Brightwin.Tests;

/// <summary>What a machine keeps, and what becomes of its spins when it fails, is left or the game closes.</summary>
public sealed class MachineLifeTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_machine_keeps_its_state_as_of_the_last_payout()
    {
        using (var host = new SpinHost(folder))
        {
            host.Fix(2, 3, 2);
            host.Spin();
            host.Engine.ActivateBonusSpins(2, 1);
            Assert.Equal(1.5m, host.Machine.pools[0]);

            host.Engine.PlayerPressSpinButton();
            host.Player.SaveState(true);
            host.Step();
        }

        using var next = new SpinHost(folder);
        // The second spin was started and saved but not paid out, so the pool still holds the 1.5
        // from before it. A machine entered under another name begins at 0.5, which shows that the
        // first spin added 1.
        Assert.Equal([1.5m], next.Machine.pools);
        Assert.True(Prefs.HasKey("TumbleDeleted_pools"));
        next.Enter(MachineType.TumbleDeleted, "Another");
        Assert.Equal([0.5m], next.Machine.pools);
    }

    [Fact]
    public void A_machine_that_is_left_is_discarded_and_pays_what_it_owes()
    {
        using var host = new SpinHost();
        var old = host.Machine;
        var frames = old.Frames;
        host.Fix(0, 0, 0);
        old.InsertToken(SpinType.FREESPIN, 1, 3);

        host.Enter(MachineType.TumbleDeleted);

        // Leaving plays out the three free spins at once, 1000 + 3 × 10 = 1030, without stepping
        // the old machine, whose frame count stays put.
        Assert.Equal((true, frames, 1030m), (old.IsDiscarded, old.Frames, host.Player.credits));
        Assert.True(host.Machine.Frames > 0);
    }

    [Theory]
    [InlineData(0, 1009)]
    [InlineData(4, 999)]
    public void A_spin_whose_payout_fails_is_given_back_without_what_it_won(int stop, int creditsAfterwards)
    {
        using var host = new SpinHost();
        host.Fix(stop, stop, stop);
        host.Machine.FailsIn = nameof(SlotMachine.RunMachinePayout);
        host.Spin();
        // The price stays taken, 1000 − 1 = 999, and the spin is back as a NORMAL token with its
        // bet kept in the preferences. The next spin uses that token without a second charge: stop
        // 0 then gives 999 + 10 = 1009, while 4-4-0 wins nothing.
        Assert.Equal((999m, SpinType.NORMAL, 0), (host.Player.credits, host.Machine.NextToken(), host.Machine.GetTokenCount(SpinType.FREESPIN)));
        Assert.Equal(("1", 1), (Prefs.GetString("TumbleDeleted_betLevel"), host.Count("OnSlotsEngine_SpinEnded")));

        host.Machine.FailsIn = "";
        host.Fix(stop, stop, 0);
        host.Spin();
        Assert.Equal((creditsAfterwards, ""), (host.Player.credits, Prefs.GetString("TumbleDeleted_betLevel")));
    }

    [Theory]
    [InlineData("turning towards free spins", 4, 0.1f, 0, 999, true)]
    [InlineData("turning towards a loss", 2, 0.1f, 0, 999, true)]
    [InlineData("a reel of free spins stands", 4, 0.2f, 0, 1099, false)]
    [InlineData("a reel of a respin stands", 5, 0.2f, 0, 1009, false)]
    [InlineData("a reel of a win stands", 0, 0.2f, 0, 1009, false)]
    [InlineData("a reel of a loss stands", 2, 0.2f, 0, 999, false)]
    [InlineData("before the round", 4, 0.6f, 0, 1099, false)]
    [InlineData("before a respin", 5, 0.6f, 0, 1009, false)]
    [InlineData("at a choice", 2, 2, 2, 1019, false)]
    public void Closing_plays_out_what_was_seen_and_a_spin_that_waits_counts_once(string moment, int stop, float seconds, int choice, int credits, bool spinWaits)
    {
        using (var host = new SpinHost(folder))
        {
            host.Fix(stop, stop, stop);
            host.Engine.PlayerPressSpinButton();
            // The first board is already drawn, so these stops apply just to the spins that follow
            // from it. Stop 4 makes 999 + 10 × 10 = 1099, stop 5 makes 999 + 10 = 1009.
            host.Fix(0, 0, 0);
            host.Run(seconds);
            host.Machine.OpenChoice = choice;
            host.Player.SaveState(true);
            host.World.Close();
        }

        using var next = new SpinHost(folder);
        // At 0.1 seconds no reel stands and the spin is kept as a paid token; from 0.2 seconds on,
        // closing plays it out. The moment is on both sides of the comparison to name the case in
        // a failure message.
        Assert.Equal((moment, credits, spinWaits), (moment, next.Player.credits, next.Machine.NextToken() == SpinType.NORMAL));
        if (spinWaits) next.Spin();
        Assert.Equal((moment, 1m, 1), (moment, PlayStatistics.Current.PaidSpins, next.Player.PaidSpinsNew));
    }

    [Fact]
    public void Bonus_spins_behind_a_paid_one_that_waits_outlast_a_closed_game()
    {
        using (var host = new SpinHost(folder))
        {
            host.Engine.ActivateBonusSpins(3, 1);
            host.Engine.PayForToken();
            host.Engine.PlayerPressSpinButton();
            host.World.Close();
        }

        using var next = new SpinHost(folder);
        Assert.Equal(3, next.Machine.GetTokenCount(SpinType.BONUS));
    }

    [Fact]
    public void Spins_that_are_played_out_unseen_have_their_own_bets()
    {
        using var host = new SpinHost();
        GameLevelLoadLogic.LoadedLevel = "Generic_Game";
        Economy.setLevel(10);
        var bets = new List<decimal>();
        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            if (post.name == "OnSlotsEngine_SpinEndedUnseen") bets.Add(SlotsEngine.betLevelSelection);
        };

        host.Engine.SetBetLevel(5, false);
        host.Fix(2, 2, 2);
        host.Engine.PlayerPressSpinButton();
        host.Engine.ActivateBonusSpins(1, 2);
        host.Run(0.2f);
        host.World.Close();

        // The unseen paid spin goes by the chosen bet of 5, the bonus spin after it by its own bet
        // of 2.
        Assert.Equal([5, 2], bets);
    }

    [Fact]
    public void Stops_that_staff_have_fixed_dont_win_respins_without_end_where_nobody_looks()
    {
        using var host = new SpinHost();
        const int respin = 5;
        (host.Engine.debugForceFixed, host.Engine.debugReelStops) = (true, [respin, 0, 0]);
        host.Engine.PlayerPressSpinButton();
        host.Run(0.4f);
        host.World.Close();

        // Each forced board wins another respin, so playing on until no token is left would not
        // end; closing has to stop after at most 20 spins.
        Assert.InRange(host.Count("OnSlotsEngine_SpinEndedUnseen"), 1, 20);
    }

    [Fact]
    public void A_failing_step_of_a_level_up_gives_one_level_all_the_same()
    {
        using var host = new SpinHost();
        NotificationCenter.DefaultCenter!.Posted += post => _ = post.name == "OnLevelUp" ? throw new InvalidOperationException() : 0;
        host.Player.experience = Economy.xpNeeded;
        host.Fix(2, 3, 2);
        // The further spins would show a level that is granted again because its notification
        // threw.
        for (var i = 0; i < 3; i++) host.Spin();

        Assert.Equal((2, 2), (host.Player.level, Prefs.GetInt("player_level")));
        Assert.Contains(Log.Lines, line => line.Text.Contains("PlayerScore.TellLevelUp"));
    }
}
