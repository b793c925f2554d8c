/*
 * Checks the double-up gamble: the odds of a draw, what is paid, what is reported and when a
 * purchase gives a lost stake back. The first test calls draw directly on the shared stake and
 * counts; the others open the window on a last win and play through it.
 */
using static Brightwin.DoubleUpState;

namespace Brightwin.Tests;

public sealed class DoubleUpTests : IDisposable
{
    /// <summary>
    /// Not readonly, because one test closes the game and starts another; Dispose then ends the one
    /// that is current.
    /// </summary>
    TestGame game = new TestGame().InLobby();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The chance depends on the record so far: 9 wins in 19 bets on a colour leave the plain 1/2,
    /// while 10 in 20 demand two hits, 1/2 × 1/2 = 1/4. For a suit, 3 in 9 turn 1/4 into 1/16.
    /// </summary>
    [Theory]
    [InlineData(RED, 9, 19, 1 / 2.0, 200)]
    [InlineData(BLACK, 10, 20, 1 / 4.0, 200)]
    [InlineData(CLUB, 0, 0, 1 / 4.0, 400)]
    [InlineData(HEART, 3, 9, 1 / 16.0, 400)]
    public void A_lucky_player_must_win_each_card_twice(int choice, int wins, int bets, double chance, int prize)
    {
        const int draws = 1500;
        RandomSet.Seed(1);
        var (counts, stakes) = (DoubleUpCounts.Current, new List<decimal>());
        using var write = Prefs.InOneWrite();
        // Record and stake are set anew for each draw, so that one result does not change the odds
        // or the prize of the next.
        for (var i = 0; i < draws; i++)
        {
            (counts.DoubleUp2XWins, counts.DoubleUp2XTotal, counts.DoubleUp4XWins, counts.DoubleUp4XTotal) = (wins, bets, wins, bets);
            DoubleUpStake.Current.amount = 100;
            var card = draw(choice);
            // Choices and cards are bit masks, so any shared bit is a hit. A colour turns 100 into
            // 200 and a suit into 400.
            Assert.Equal((card & choice) != 0 ? prize : 0, DoubleUpStake.Current.amount);
            stakes.Add(DoubleUpStake.Current.amount);
        }
        // With 1500 draws the spread at 1/2 is about 0.013, so 0.04 is some three times that, and
        // the fixed seed makes the outcome repeatable.
        Assert.Equal(chance, stakes.Count(stake => stake > 0) / (double)draws, tolerance: 0.04);
        Assert.Equal(draws, counts.resultsBlack + counts.resultsRed);
    }

    /// <summary>
    /// Both rows fit a purse of 600: 600 - 100 + 200 = 700, and a win of 5000 is cut to a stake of
    /// 600, which gives 600 - 600 + 1200 = 1200.
    /// </summary>
    [Theory]
    [InlineData(100, 700)]
    [InlineData(5000, 1200)]
    public void A_window_that_is_hidden_during_a_draw_pays_it_once_and_stakes_no_more_than_the_player_has(int win, int balance)
    {
        cheat = true;
        var window = Open(win);
        window.chooseRed();
        window.Object.SetActive(false);
        Open(0).takeWinnings();
        Assert.Equal(balance, game.Player.credits);
        var told = Assert.Single(App.Tracker.Trackers[0].Stash, sent => sent.eventName == "Double Up Result");
        Assert.Equal(StoredText.Of(balance), told.properties["credits"]);
    }

    [Fact]
    public void A_gamble_over_which_the_game_is_closed_is_reported_too()
    {
        var heard = new HeardEvents("Double Up Result");
        Open(100);
        game.Dispose();
        game = new();
        Assert.Equal(100m, Assert.Single(heard.Stash).properties["End Credits"]);
    }

    [Fact]
    public void A_purchase_gives_a_second_chance_only_after_a_lost_card_and_with_the_perk()
    {
        var window = Open(100);
        // Plays until a card is lost, putting the stake back to 100 each time so that a run of
        // hits does not raise it.
        while (DoubleUpManager.Stake > 0)
        {
            DoubleUpStake.Current.amount = 100;
            window.chooseSpade();
            game.RunUntil(() => window.phase is DoubleUpManager.Phase.Choosing or DoubleUpManager.Phase.Lost, "the card");
        }
        Purchase();
        Assert.Equal(0, DoubleUpManager.Stake);

        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale3_DoubleUp);
        // one that was ordered before the card was lost, and is paid only now
        Purchase(secondsAgo: 60);
        Assert.Equal(0, DoubleUpManager.Stake);
        Purchase();
        game.Run(8.5f);
        Assert.True(window.Running && window.isReadyForInput);

        window.takeWinnings();
        // Nothing is lost at this point, so even with the perk this purchase must bring no new
        // stake.
        Purchase();
        game.Run(9);
        Assert.Equal((600, 0), (game.Player.credits, DoubleUpManager.Stake));
    }

    static void Purchase(int secondsAgo = 0) => NotificationCenter.Post(News.OnPurchaseCompleted, null, new()
    {
        ["purchase"] = new PurchaseModel { BegunAt = new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds() - secondsAgo * 1000 },
    });

    DoubleUpManager Open(decimal win)
    {
        last_awarded_amount = win;
        var window = ConnectionlessPopupManager.EnableWindow<DoubleUpManager>()!;
        game.RunUntil(() => window.Running, "the window");
        return window;
    }
}
