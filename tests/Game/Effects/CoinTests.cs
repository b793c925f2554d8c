/*
 * Checks the coins that fall for a win, fly to the balance and make the displays count up.
 * CoinStackManager handles wins on the reels, GeneralCoinStackManager handles reward stacks, and
 * CoinsEffects handles flights to the bank. A test lets coins fall, cashes them out and runs the
 * game clock, looking at the displays before and after the landing. The main rule is that a
 * cash-out is announced once and the balance shows a win only when its coins arrive, whatever
 * interrupts them.
 */
namespace Brightwin.Tests;

public sealed class CoinTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();
    /// <summary>
    /// Counts only UpdatePlayerStats posts sent by the two stack managers; the same notice from any
    /// other sender is ignored, so the totals stand for cash-outs.
    /// </summary>
    int updates;

    public CoinTests() => NotificationCenter.DefaultCenter!.Posted += post =>
        updates += post is { name: "UpdatePlayerStats", sender: CoinStackManager or GeneralCoinStackManager } ? 1 : 0;

    public void Dispose() => game.Dispose();

    static SceneObject Balance => TransformPositionManager.CoinDestination!;

    static GeneralCoinStackManager RewardStacks()
    {
        var manager = new SceneObject("reward").Add<GeneralCoinStackManager>();
        manager.coinStacks = [.. Enumerable.Range(0, 5).Select(_ => new SceneObject("stack", manager.Object).Add<GeneralCoinStack>())];
        return manager;
    }

    [Theory]
    [InlineData(0, 25, 25)]
    [InlineData(75_000_000, 36, 36)]
    [InlineData(9_000_000_000_000, 39, 47)]
    public void A_stack_grows_with_the_win(long reward, int least, int most)
    {
        var manager = new SceneObject().Add<CoinStackManager>();
        manager.FallStacks(reward, [new("spawn")], Balance);
        Assert.InRange(manager.CoinsShown, least, most);
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("a second cash-out")]
    [InlineData("the bar goes")]
    [InlineData("the window changes its shape")]
    [InlineData("the next win")]
    public void The_displays_hear_of_a_cash_out_once_whatever_comes_between(string between)
    {
        var manager = new SceneObject().Add<CoinStackManager>();
        SceneObject[] spawns = [new("left"), new("right")];
        manager.FallStacks(1, spawns, Balance);
        game.Run(1.5f);
        manager.CashOutStacks(spawns);
        game.Run(0.3f);
        // At 0.3 seconds the coins are still in the air and nothing may have been announced yet.
        Assert.Equal(0, updates);

        // Each interruption comes in mid-flight. Whether it ends the flight early or lets it run,
        // the total must come to one update.
        if (between == "a second cash-out") manager.CashOutStacks(spawns);
        if (between == "the bar goes") NotificationCenter.Post("OnHideBottomStatusBar");
        if (between == "the window changes its shape") Screen.Resize(720, 1280);
        if (between == "the next win") manager.FallStacks(1, spawns, Balance);
        game.Run(2);
        // The next win shows 50 coins, 25 for each of the two spawns, so the end of the old
        // cash-out must not clear the new stacks.
        Assert.Equal((1, between == "the next win" ? 50 : 0), (updates, manager.CoinsShown));
    }

    [Fact]
    public void Coins_that_leave_while_they_still_fall_rattle_no_more()
    {
        var manager = new SceneObject().Add<CoinStackManager>();
        // 2000 samples at 1000 a second last two seconds. The sound would still be playing at the
        // second check, so silence there shows that the cash-out stopped it.
        manager.coinStackSound = new(new short[2000], rate: 1000);
        SceneObject[] spawns = [new("spawn")];
        var before = game.World.Speaker.Playing;
        manager.FallStacks(1, spawns, Balance);
        game.Run(0.1f);
        Assert.Equal(before + 1, game.World.Speaker.Playing);

        manager.CashOutStacks(spawns);
        game.Run(0.2f);
        Assert.Equal(before, game.World.Speaker.Playing);
    }

    [Fact]
    public void A_win_reaches_the_balance_with_its_coins_whatever_window_closes_before()
    {
        var manager = new SceneObject().Add<CoinStackManager>();
        SceneObject[] spawns = [new("spawn")];
        var balance = CurrencyStatView.InSight!.tickUpLabel;
        var before = balance.targetValue;
        // ShownByCaller pays the credits at once but leaves the display behind until the coins
        // have landed.
        Wallet.Pay(1000, "Win", showIn: Wallet.ShownByCaller);
        manager.FallStacks(1000, spawns, Balance);
        game.Run(1.5f);
        // ShowBalance stands for a closing window. It must not reveal the win while the coins lie
        // on the stacks, nor later while they fly.
        Wallet.ShowBalance();
        Assert.Equal(before, balance.targetValue);

        manager.CashOutStacks(spawns);
        game.Run(0.3f);
        Wallet.ShowBalance();
        Assert.Equal(before, balance.targetValue);

        // Two seconds after the cash-out the flight is over, and the held 1000 appears without a
        // further ShowBalance.
        game.Run(1.7f);
        Assert.Equal(before + 1000, balance.targetValue);
    }

    [Fact]
    public void A_win_without_coins_is_counted_in_full_though_the_next_bet_comes_before()
    {
        var balance = CurrencyStatView.InSight!.tickUpLabel;
        var before = balance.targetValue;
        new SceneObject().Add<WinTelling>().AwaitBalance();
        Wallet.Pay(1000, "Win", showIn: Wallet.ShownByCaller);
        Wallet.Spend(100, "Bet");
        // The bet is shown at once while the win is still held back, so the label falls by 100
        // first. ShowBalance then adds the whole 1000, which makes +900.
        Assert.Equal(before - 100, balance.targetValue);
        Wallet.ShowBalance();
        Assert.Equal(before + 900, balance.targetValue);
    }

    [Fact]
    public void A_balance_that_is_hidden_while_it_shines_comes_back_without_a_light()
    {
        var balance = CurrencyStatView.InSight!;
        var glow = new SceneObject("glow", balance.Object).Add<Sprite>();
        var light = glow.Object.Add<TweenAlpha>();
        (glow.alpha, light.from, light.to, light.duration, light.Enabled) = (0, 0.9f, 0, 0.5f, false);
        balance.highlights = [light];
        void Win()
        {
            Wallet.Pay(1000, "Goal");
            // The loop runs at least one step, because the count has to start before its remaining
            // time says anything. It ends just as the count does, when the light should be
            // shining.
            do game.Run(0.05f);
            while (balance.GetTickTimeLeft() > 0);
            Assert.InRange(glow.alpha, 0.1f, 0.9f);
        }

        Win();
        // Hiding cuts the light off halfway; without a reset the glow would come back frozen at
        // that brightness.
        balance.Object.SetActive(false);
        balance.Object.SetActive(true);
        game.Run(0.05f);
        Assert.Equal(0, glow.alpha);
        game.Run(2);
        // A second win shows that the interrupted light can still be started again.
        Win();
    }

    [Fact]
    public void A_reward_that_is_collected_over_the_coins_of_a_win_is_counted_alone()
    {
        var before = App.Player.credits;
        Wallet.Pay(1000, "Win", showIn: Wallet.ShownByCaller);
        new SceneObject().Add<CoinStackManager>().FallStacks(1000, [new("spawn")], Balance);
        game.Run(1.5f);

        CoinsEffects.Collect(new("reward"), () => Wallet.Pay(500, "Goal"));
        var bank = CoinsEffects.Instance.StatView.tickUpLabel;
        // The bank starts from a balance that already holds the win of 1000, so only the reward of
        // 500 is counted up. The margin of 100 allows for a count that has just begun.
        Assert.InRange(bank.currentValue, before + 1000, before + 1100);
        game.Run(2);
        Assert.Equal(before + 1500, bank.currentValue);
    }

    [Fact]
    public void A_win_without_stacks_reaches_the_displays_at_once()
    {
        // No coins have fallen, so there is no flight to wait for and the update comes without
        // running the game.
        new SceneObject().Add<CoinStackManager>().CashOutStacks([new SceneObject("spawn")]);
        Assert.Equal(1, updates);
    }

    [Fact]
    public void Reward_stacks_refill_their_pool_and_tell_of_each_cash_out_once()
    {
        var reward = RewardStacks();
        reward.BuildStacks(1000, 1);
        Assert.Equal([8, 6, 4, 3, 1], reward.coinStacks.Select(stack => stack.Object.Children.Count));

        // A missing coin in the pool must be replaced by the next build, which brings the first
        // stack back to 8.
        reward.coinStacks[0].Object.Children[2].DestroyNow();
        reward.BuildStacks(1000, 1);
        Assert.Equal(8, reward.coinStacks[0].Object.GetAllBelow<FlyingCoin>().Count);
        reward.CashOutStacks();
        game.Run(2);
        // The stacks are empty by now, so this call must not announce anything.
        reward.CashOutStacks();
        game.Run(2);
        Assert.Equal(1, updates);
        Assert.Empty(reward.Object.GetAllBelow<FlyingCoin>());

        reward.BuildStacks(1000, 1);
        reward.CashOutStacks();
        // Switching the object off in mid-flight ends the cash-out on the spot, hence the second
        // update without any running time.
        reward.Object.SetActive(false);
        Assert.Equal(2, updates);
    }

    [Fact]
    public void Overlapping_flights_each_end_and_the_bank_counts_up_and_leaves()
    {
        var (coins, ended) = (CoinsEffects.Instance, 0);
        var source = new SceneObject("button");
        coins.ShowBank();
        Wallet.Pay(5000, "Test");
        coins.PlayEffect(source, null, hideBank: true, finished: () => ended++);
        game.Run(0.5f);
        Assert.True(coins.isBankDown && coins.StatIsCountingUp());

        coins.PlayEffect(source, Balance, hideBank: true, finished: () => ended++);
        // The start point vanishes while its coins are under way; both flights must still reach
        // their finished callback.
        source.Destroy();
        game.Run(3);
        // Once both flights are over, the bank shows the full credits and is no longer running.
        Assert.Equal((2, game.Player.credits, false), (ended, coins.StatView.tickUpLabel.currentValue, coins.StatView.Running));

        // a screen that shows the bank meanwhile keeps it
        coins.ShowBank();
        coins.PlayEffect(new("button"), null, hideBank: true);
        game.Run(1);
        // This call comes after a flight that was told to hide the bank, and it has to win over
        // that order.
        coins.ShowBank();
        game.Run(3);
        Assert.True(coins.isBankDown);
        Assert.Empty(game.Troubles);
    }
}
