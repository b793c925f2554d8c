/*
 * Drives the engine's cycle from the button to rest: payment, spinning, payout, and the free
 * spins, respins, bonus spins or auto-spins that follow. The tests press the engine's buttons, let
 * the host run for some seconds, and compare credits, states and the number of posted
 * notifications. Pending spins wait as tokens in the machine, and a waiting token is used before a
 * new spin is charged.
 */
namespace Brightwin.Tests;

public class SpinControllerTests
{
    [Fact]
    public void A_paid_spin_costs_its_price_and_pays_its_win()
    {
        using var host = new SpinHost();
        host.Engine.SetBetLevel(2, false);
        host.Fix(0, 0, 0);
        host.Engine.PlayerPressSpinButton();
        // The price goes at the press, 1000 − 2 = 998; the win of 10 × 2 comes once the reels have
        // stopped.
        Assert.Equal((998m, SlotsEngine.State.SPINNING), (host.Player.credits, host.Engine.state));

        host.RunToRest();
        Assert.Equal((1018m, 1, 1, 1), (host.Player.credits, host.Count("OnSlotsEngine_SpinStarted"), host.Count("OnSlotsEngine_Postspin"), host.Count("OnSlotsEngine_SpinEnded")));

        // Called at rest, this must not pay the win of 20 a second time.
        host.Engine.PostspinFinished();
        Assert.Equal(1018, host.Player.credits);

        host.Fix(2, 3, 2);
        host.Spin();
        Assert.Equal((1016m, 2m), (host.Player.credits, host.Engine.totalMachineSessionLosses));
        Assert.Equal((2m, 4m, 20m), (PlayStatistics.Current.PaidSpins, PlayStatistics.Current.TotalSpent, PlayStatistics.Current.TotalWon));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_experience_symbol_is_worth_one_point_beside_the_bet_though_a_wild_takes_its_place(bool isCovered)
    {
        using var host = new SpinHost();
        // Replaces the experience symbols in row 0 once the reels have stopped, as a wild would.
        // The point survives only if the symbols are counted before this notification is handled.
        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            if (!isCovered || post.name != News.OnSlotsEngine_Postspin) return;
            for (var reel = 0; reel < host.Machine.numberOfReels; reel++)
                if (host.Machine.GetSymbol(reel, 0) == SlotMachine.SYMBOL_XP) host.Machine.SetSymbol(reel, 0, host.Machine.allSymbols[0]);
        };
        host.Fix(2, 3, 5);
        host.Spin();
        var withoutSymbol = host.Player.experience;
        host.Fix(2, 3, 6);
        host.Spin();
        // The first spin measures the experience from the bet alone; the second earns the same
        // plus one point.
        Assert.Equal(2 * withoutSymbol + 1, host.Player.experience);
    }

    [Fact]
    public void Where_the_economy_has_them_experience_symbols_are_worth_more_with_the_bet()
    {
        using var host = new SpinHost(machine: MachineType.TumbleDeleted);
        GameVariant.Current = new() { experienceSymbols = true };
        (host.Player.level, host.Player.experience) = (100, 0);
        Economy.setLevel(100);
        host.Engine.SetBetLevel(3, false);
        host.Engine.debugForceRubies = true;
        host.Fix(2, 3, 2);
        host.Spin();
        // the spin's price of 3, and half as much again for the symbol at the third bet
        Assert.Equal((1, 4m, 7m), (host.Machine.numRubySymbols, Economy.rubyPerSymbol, host.Player.experience));

        // held for a respin, it has been counted
        Array.Fill(host.Machine.reelsLocked, true);
        host.Machine.InsertToken(SpinType.RESPIN, 3, 1);
        host.Spin();
        // The locked symbol still shows in numRubySymbols, but neither it nor the respin adds
        // experience.
        Assert.Equal((1, 7m), (host.Machine.numRubySymbols, host.Player.experience));
    }

    [Fact]
    public void The_bet_can_leap_and_go_round()
    {
        using var host = new SpinHost();
        Economy.setLevel(10);
        var engine = host.Engine;
        engine.SetBetLevel(3, false);
        engine.DoubleBetLevel();
        Assert.Equal((6m, 3), (SlotsEngine.betLevelSelection, engine.betLevelIndex));
        engine.DoubleBetLevel();
        engine.DoubleBetLevel();
        // Two more doublings of 6 would make 24, but the bet stops at 15, the highest at this
        // level. With wrapping on, a step up from there leads to 1 and a step down leads back.
        Assert.Equal(15, SlotsEngine.betLevelSelection);
        engine.betWrapping = true;
        engine.IncrementBet(false);
        Assert.Equal(1, SlotsEngine.betLevelSelection);
        engine.DecrementBet(false);
        Assert.Equal(15, SlotsEngine.betLevelSelection);

        CurrencyMode.makeCreditBet(3);
        engine.SetBetLevelFromMode();
        Assert.Equal(5, SlotsEngine.betLevelSelection);
    }

    [Fact]
    public void Overlays_are_counted_by_name()
    {
        using var host = new SpinHost();
        var engine = host.Engine;
        engine.HoldSpin("A");
        engine.HoldSpin("B");
        engine.PlayerPressSpinButton();
        // The press is refused while overlays are held, so nothing is paid. Names are indexed from
        // 0, and an index past the end gives an empty string.
        Assert.Equal((1000m, "B", ""), (host.Player.credits, engine.GetOverlayName(1), engine.GetOverlayName(2)));

        engine.RemoveOverlay(null);
        engine.RemoveOverlay("C");
        Assert.True(engine.HasOverlay("B") && engine.HasOnlyState(SlotsEngine.State.OVERLAY));
        // Taking away B alone leaves the engine idle, so A went with the calls above, though
        // neither names it, while B outlasted both.
        engine.RemoveOverlay("B");
        Assert.True(engine.IsIdle);
    }

    [Fact]
    public void Auto_spin_waits_for_overlays_and_ends_when_told()
    {
        using var host = new SpinHost();
        host.Fix(2, 3, 2);
        host.Engine.PlayerToggleAutospinButton(true);
        host.Run(0.4f);
        host.Engine.HoldSpin("window");
        host.Run(3);
        // The overlay came after the first spin had started; that spin isn't repeated, and the
        // next one waits until the overlay is gone.
        Assert.Equal(1, host.Count("OnSlotsEngine_SpinStarted"));

        host.Engine.RemoveOverlay("window");
        host.Run(0.15f);
        Assert.Equal(2, host.Count("OnSlotsEngine_SpinStarted"));

        host.Engine.PlayerToggleAutospinButton(false);
        host.RunToRest();
        // Switching off lets the running spin finish, so two spins of 1 credit are paid.
        Assert.Equal((2, 998m), (host.Count("OnSlotsEngine_SpinStarted"), host.Player.credits));
    }

    [Fact]
    public void Free_spins_follow_each_other_and_then_auto_spin_goes_on()
    {
        using var host = new SpinHost();
        host.Fix(4, 4, 4);
        host.Engine.PlayerToggleAutospinButton(true);
        host.Run(0.6f);
        Assert.Equal(10, host.Engine.machine.GetTokenCount(SpinType.FREESPIN));

        host.Fix(0, 0, 0);
        while (host.Engine.machine.NextToken() == SpinType.FREESPIN) host.Step();
        // The loop ends when the tenth free spin has taken its token but hasn't paid yet: 1000 − 1
        // + 9 × 10 = 1089.
        Assert.Equal(1089, host.Player.credits);

        host.Run(2);
        Assert.Equal(SpinType.NORMAL, host.Engine.machine.spinType);
        host.Engine.PlayerToggleAutospinButton(false);
        host.RunToRest();
        var paid = PlayStatistics.Current.PaidSpins;
        // The number of auto-spins depends on timing, so the sum is built from it. The first paid
        // spin won just the ten free spins, the others 10 each: 3 paid spins would give 1000 − 3 +
        // 10 × 12 = 1117.
        Assert.Equal(1000 - paid + 10 * (10 + paid - 1), host.Player.credits);
        Assert.Equal((1m, 100m), (PlayStatistics.Current.FreespinFeatureHits, PlayStatistics.Current.FreespinWon));
    }

    [Fact]
    public void Respins_come_by_themselves()
    {
        using var host = new SpinHost();
        host.Fix(5, 0, 0);
        host.Engine.PlayerPressSpinButton();
        host.Run(0.5f);
        Assert.True(host.Engine.HasState(SlotsEngine.State.RESPIN));

        host.Fix(0, 0, 0);
        host.RunToRest();
        // One press ends two spins, and just the first is charged: 1000 − 1 + 10.
        Assert.Equal((SpinType.RESPIN, 1009m, 2), (host.Engine.machine.spinType, host.Player.credits, host.Count("OnSlotsEngine_SpinEnded")));
    }

    [Fact]
    public void Bonus_spins_go_along_to_the_next_machine_and_nothing_else_does()
    {
        using var host = new SpinHost();
        host.Engine.machine.InsertToken(SpinType.FREESPIN, 1, 5);
        host.Engine.ActivateBonusSpins(3, 2);
        host.Engine.machine.InsertToken(SpinType.NORMAL, 50, 1);
        host.Engine.SetMachine(MachineType.Knight, FactoryMode.RizOdodorav, 1);
        host.Engine.ActivateBonusSpins(1, 2);
        host.Enter(MachineType.TumbleDeleted);
        var machine = host.Engine.machine;
        // The bonus spin added after SetMachine joins the three from before, 3 + 1 = 4, and they
        // keep their bet of 2.
        Assert.Equal((4, 0, 2m), (machine.GetTokenCount(SpinType.BONUS), machine.GetTokenCount(SpinType.FREESPIN), machine.NextTokenBetLevel()));

        host.Fix(0, 0, 0);
        host.Spin();
        Assert.Equal((1020m, 3), (host.Player.credits, machine.GetTokenCount(SpinType.BONUS)));
    }

    [Fact]
    public void All_goes_by_the_bet_of_bonus_spins_until_the_last_one_and_its_round_are_over()
    {
        using var host = new SpinHost();
        Economy.setLevel(10);
        host.Engine.ActivateBonusSpins(1, 2);
        host.Enter(MachineType.TumbleDeleted);
        host.Engine.SetBetLevel(5, false);
        var bets = new List<decimal>();
        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            if (post.name == News.OnSlotsEngine_SpinEnded) bets.Add(SlotsEngine.betLevelSelection);
        };

        host.Fix(4, 4, 4);
        host.Engine.PlayerPressSpinButton();
        host.Fix(2, 3, 2);
        host.RunToRest();
        // The chosen bet of 5 waits while the bonus spin and its free spins end at a bet of 2. It
        // returns with OnSpinEnded, and the next paid spin costs 5.
        Assert.Equal((SpinType.FREESPIN, true), (host.Machine.spinType, bets.TrueForAll(bet => bet == 2)));

        NotificationCenter.Post(News.OnSpinEnded);
        Assert.Equal(5, SlotsEngine.betLevelSelection);
        host.Spin();
        Assert.Equal(995, host.Player.credits);
    }

    [Fact]
    public void A_round_is_over_though_bonus_spins_wait()
    {
        using var host = new SpinHost();
        host.Engine.ActivateBonusSpins(2, 1);
        host.Fix(4, 4, 4);
        host.Engine.PlayerPressSpinButton();
        host.Fix(2, 3, 2);
        host.RunToRest();

        // The second bonus spin waits for a press, so the engine comes to rest before it, and by
        // then the count of free spins gained has been cleared.
        Assert.Equal((SpinType.FREESPIN, SpinType.BONUS), (host.Machine.spinType, host.Machine.NextToken()));
        Assert.Equal(0, host.Engine.freespinsGained);
    }

    [Fact]
    public void Nothing_spins_on_reels_that_are_about_to_go()
    {
        using var host = new SpinHost();
        host.World.Scenes.Load("elsewhere");
        host.Engine.PlayerPressSpinButton();
        Assert.Equal((1000m, true), (host.Player.credits, host.Engine.IsIdle));
    }

    [Theory]
    [InlineData(false, "ShowOutOfCredits")]
    [InlineData(true, "OnSlotsEngine_CancelAutospin")]
    public void Without_credits_nothing_spins(bool auto, string told)
    {
        using var host = new SpinHost(credits: 0);
        if (auto) host.Engine.PlayerToggleAutospinButton(true);
        else host.Engine.PlayerPressSpinButton();
        Assert.Equal((1, true, SpinType.NONE), (host.Count(told), host.Engine.IsIdle, host.Engine.machine.NextToken()));
        // The sum of both counts shows that the other notice wasn't posted.
        Assert.Equal(1, host.Count("ShowOutOfCredits") + host.Count("OnSlotsEngine_CancelAutospin"));
    }

    [Fact]
    public void A_bet_that_is_too_high_falls_to_the_highest_that_is_not()
    {
        using var host = new SpinHost(credits: 4);
        host.Player.level = 5;
        Economy.setLevel(5);
        host.Engine.SetBetLevel(5, false);
        host.Fix(2, 3, 2);
        host.Spin();
        // A bet of 5 is more than the 4 credits, so the spin is played at 3 and leaves 4 − 3 = 1.
        Assert.Equal((1m, 3m), (host.Player.credits, SlotsEngine.betLevelSelection));
    }

    [Fact]
    public void A_failing_feature_holds_up_nothing()
    {
        using var host = new SpinHost();
        // Three failures at once: a component that throws in its handlers, a machine that fails in
        // OnTimeProcess, and a listener that throws. Each spin must still bring 10 − 1 = 9
        // credits.
        new SceneObject("feature").Add<FailingFeature>();
        host.Machine.FailsIn = nameof(SlotMachine.OnTimeProcess);
        NotificationCenter.DefaultCenter!.Posted += post => _ = post.name == "IncreaseVaultPrize" ? throw new InvalidOperationException("a listener") : 0;
        host.Fix(0, 0, 0);

        for (var spins = 1; spins <= 3; spins++)
        {
            host.Spin();
            Assert.Equal(1000 + 9 * spins, host.Player.credits);
        }

        Assert.Contains(Log.Lines, line => line.Kind == LogKind.Exception && line.Text.Contains("a feature"));
    }

    [Fact]
    public void A_machine_that_cant_draw_keeps_the_paid_spin()
    {
        using var host = new SpinHost();
        var machine = host.Engine.machine;
        host.Fix(0, 0, 0);
        // With no modifiers the draw fails after the spin has been paid. The token stays and the
        // engine goes idle although auto-spin was asked for; with three entries again, the next
        // spin uses that token uncharged, 999 + 10 = 1009.
        machine.reelSpinModifiers = [];
        host.Engine.PlayerToggleAutospinButton(true);
        Assert.Equal((999m, SpinType.NORMAL, true), (host.Player.credits, machine.NextToken(), host.Engine.IsIdle));

        machine.reelSpinModifiers = new ReelSpinModifier[3];
        host.Spin();
        Assert.Equal(1009, host.Player.credits);
    }

    [Fact]
    public void Debug_pages_force_the_board()
    {
        using var host = new SpinHost();
        host.Engine.debugForceFreespin = true;
        host.Engine.PlayerPressSpinButton();
        // Read straight after the press with no time run, since the board is drawn as the spin
        // starts.
        Assert.True(host.Engine.machine.freespinFeatureTriggered);
    }

    [Fact]
    public void The_sampler_plays_without_credits()
    {
        using var host = new SpinHost();
        var (updates, done) = (0, false);
        host.Engine.Sampler.SampleSpins(1000, false, false, () => updates++, () => done = true);
        // This press falls while the sampler is busy, so it must start no spin and cost nothing.
        host.Engine.PlayerPressSpinButton();
        host.Run(2);
        Assert.True(done && host.Engine.IsIdle && updates >= 10);
        Assert.Equal((1000m, 1f, 0), (host.Player.credits, host.Engine.Sampler.samplerProgress, host.Count("OnSlotsEngine_SpinStarted")));

        host.Engine.Sampler.SampleSpins(100, false, false, () => throw new InvalidOperationException("a debug page"));
        host.Run(1);
        // A callback that throws must end the sampling and not leave the engine busy or the
        // machine in its sampling mode.
        Assert.Equal((true, false), (host.Engine.IsIdle, host.Engine.machine.sampling));

        host.Engine.Sampler.SampleVolatility(0, 2);
        Assert.EndsWith("[0,0]", Log.Lines[^1].Text);
    }

    /// <summary>Observes everything that a spin posts, and fails each time.</summary>
    public sealed class FailingFeature : Component
    {
        /// <summary>
        /// The notification names match the methods below, which nothing here calls directly, so a
        /// method can't be renamed on its own.
        /// </summary>
        protected override void OnCreate() => NotificationCenter.Observe(this, "OnSlotsEngine_SpinStarted", "OnSlotsEngine_SpinEnded", "UpdatePlayerStats");

        void OnSlotsEngine_SpinStarted() => throw new InvalidOperationException("a feature");

        void OnSlotsEngine_SpinEnded() => throw new InvalidOperationException("a feature");

        void UpdatePlayerStats() => throw new InvalidOperationException("a feature");
    }
}
