/*
 * Plays whole spins on machines with wild reels, thrown wilds or collected symbols, and checks
 * that the scene tells the result at the right moment. A feature is forced on the machine first,
 * then Spin presses the button and returns when the engine has left its spinning state. The tests
 * compare the machine's data with the symbols, marks and counters on the screen, so the order of
 * forcing, spinning and waiting matters.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class WildReelsSceneTests : EffectScene
{
    // far from the next level, whose window would hold the spins back
    public WildReelsSceneTests() => Economy.setLevel(App.Player.level);

    /// <summary>
    /// Goes reel by reel, top row first, and asks the current machine for its rows each time it is
    /// enumerated, so it needs an open machine.
    /// </summary>
    static IEnumerable<(int Reel, int Row)> Cells => from reel in Enumerable.Range(0, 5) from row in Enumerable.Range(0, SlotMachine.Current.numberOfRows) select (reel, row);

    /// <summary>Plays a spin until it has been paid out.</summary>
    void Spin(float? stopAfter = null)
    {
        // The button is pressed only when the engine is idle and not held back, so spins can be
        // played one after another.
        WaitForRest();
        Reels.SpinButtonPressed();
        Wait(stopAfter ?? 0.1f);
        if (stopAfter is not null) Reels.StopButtonPressed();
        // The wait above comes first because the engine must have entered SPINNING by now;
        // otherwise this would return at once.
        WaitUntil(() => !SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING));
    }

    void WaitForRest() => WaitUntil(() => SlotsEngine.Instance is { state: SlotsEngine.State.IDLE, IsHeldBack: false });

    /// <summary>
    /// Both lists run in the order of Cells, so a mismatch names its cell: with 3 rows, index 7 is
    /// reel 2, row 1.
    /// </summary>
    static void AssertBoardIsShown() =>
        Assert.Equal(Cells.Select(cell => SlotMachine.Current.GetSymbol(cell.Reel, cell.Row)), Cells.Select(cell => Reels.GetSymbolObject(cell.Reel, cell.Row).sprite.sprite));

    [Theory]
    [InlineData("Volcano", "eruption", null)]
    [InlineData("Volcano", "eruption", 0.2f)]
    [InlineData("Rozu", "meteors", 0.2f)]
    public void Every_thrown_wild_stands_on_its_cell_by_the_payout_and_none_comes_later(string machine, string feature, float? stopAfter)
    {
        Open(machine);
        SlotsEngine.Instance.debugForceFixed = true;
        // Fixed stops give the same board in each run, for both spins.
        SlotsEngine.Instance.debugReelStops = machine == "Rozu" ? [1, 6, 11, 8, 0] : [5, 14, 10, 23, 0];
        SlotMachine.Current.ForceFeature(feature);

        for (var spin = 0; spin < 2; spin++)
        {
            Spin(stopAfter);
            // The feature is forced once, before the loop. Only the second spin on Rozu may end
            // without wilds.
            Assert.True(SlotMachine.Current.numWildSymbols > 0 || (machine, spin) == ("Rozu", 1));
            AssertBoardIsShown();
            Assert.DoesNotContain(Find.All<CellFlights>(), flights => flights.IsFlying);
        }

        AssertNoErrors();
    }

    [Fact]
    public void A_spin_that_a_wild_reel_adds_is_told_after_the_win_and_counted_before_it_begins()
    {
        Open("BrewQueen");
        var (machine, bet) = ((ZaroVareSlotMachine)SlotMachine.Current, SlotsEngine.SelectedBet);
        machine.TakeCountersOf(bet);
        Array.Fill(machine.wildReelTokens, -2);
        machine.InsertToken(SpinType.FREESPIN, bet, 1);

        Reels.SpinButtonPressed();
        WaitUntil(() => WinTelling.Instance!.IsCelebrating);
        WaitUntil(() => FreeSpinUI.Instance!.additionalSpinsMessage!.messageLabel.text != "");
        // Asked in the very frame in which the message got its text, so a celebration that
        // overlaps it is caught.
        Assert.False(WinTelling.Instance!.IsCelebrating);
        WaitUntil(() => FreeSpinUI.Instance!.freeSpinStatusBar!.SpinsShown == 1);
        Wait(0.4f);
        // The token is still waiting 0.4 seconds after the bar reached 1, which shows that the
        // count came before the added spin took it.
        Assert.Equal(SpinType.FREESPIN, machine.NextToken());
    }

    [Fact]
    public void The_counters_of_the_paid_spins_come_back_with_the_results_of_free_spins_and_not_before()
    {
        Open("BrewQueen");
        var (machine, round, meters) = ((ZaroVareSlotMachine)SlotMachine.Current, FreeSpinUI.Instance!, Find.One<ReelTokenMeters>()!);
        machine.TakeCountersOf(SlotsEngine.SelectedBet);
        machine.ForceFeature("free-spins");
        Spin();
        // The array itself is kept, not its values, because the loop below recognises the paid
        // spins' counters by reference.
        var paid = machine.tokensInSight;
        Array.Fill(paid, 1);
        WaitUntil(() => round.status == FreeSpinStatus.WaitingForUserToStartFreespins);
        round.StartFreeSpin();

        // Gives the free spins up to 600 * 0.25 = 150 seconds. Running out of them fails nothing
        // here; the checks below do that.
        for (var beat = 0; beat < 600 && machine.wildReelTokens != paid; beat++) Wait(0.25f);
        WaitUntil(() => meters.meters.All(meter => meter.counter == 1));
        Assert.Equal(FreeSpinStatus.Ended, round.status);
    }

    [Fact]
    public void Symbols_are_collected_from_the_board_that_showed_them_though_the_next_spin_is_drawn_meanwhile()
    {
        Open("Volcano");
        var (board, flights) = (SlotMachine.Current.slotResults, Find.All<CellFlights>().First());
        // The row condition holds for both reels: "bo" lies on (0, 0) and (4, 0) only.
        foreach (var (reel, row) in Cells) board[reel, row] = reel is 0 or 4 && row == 0 ? "bo" : "09";

        flights.StartRoutine(flights.Collect("bo", flights.Object, () => { }));
        // Overwrites the same array before any time passes. A routine that read the board late
        // would send its stickers from reel 2.
        foreach (var (reel, row) in Cells) board[reel, row] = reel == 2 ? "bo" : "09";
        Wait(0.4f);

        Assert.Equal([(0, 0), (4, 0)], Cells.Where(cell => flights.StickerOf(new(cell.Reel, cell.Row)).IsFlying));
    }

    [Fact]
    public void Marks_of_the_next_wild_reels_go_with_another_bet_and_come_back()
    {
        Open("NightBlades");
        // Enough for the spins below and for the raised bet.
        App.Player.credits = 100 * SlotMachine.Current.currentPlayPrice;
        var machine = (TelegraphSlotMachine)SlotMachine.Current;
        var marks = ReelsEffectsManager.Instance!.SetupEffects<WildReelMarks>();
        int[] Marked() => [.. Enumerable.Range(0, 5).Where(marks.IsShowing)];

        // Marks come by chance, so it spins until some show. After 80 spins without one, the check
        // below fails.
        for (var spin = 0; spin < 80 && Marked().Length == 0; spin++)
        {
            machine.ForceFeature("loss");
            Spin(stopAfter: 0.2f);
            Wait(0.6f);
        }

        var announced = Marked();
        Assert.NotEmpty(announced);
        SlotsEngine.Instance.IncrementBet(autoadjust: false);
        Assert.Empty(Marked());
        SlotsEngine.Instance.DecrementBet(autoadjust: false);
        Assert.Equal(announced, Marked());

        Spin();
        // This spin isn't forced to lose, and its wild reels must be exactly those announced, no
        // more and no fewer.
        Assert.Equal(announced, Enumerable.Range(0, 5).Where(machine.IsWildReel));

        // the bet of a bonus spin is over with it
        WaitForRest();
        var bonusBet = SlotsEngine.SelectedBet;
        // The selected bet now differs from the bonus bet, so marks made for the one must not show
        // under the other.
        SlotsEngine.Instance.IncrementBet(autoadjust: false);
        for (var spin = 0; spin < 40; spin++)
        {
            SlotsEngine.Instance.ActivateBonusSpins(1, bonusBet);
            machine.ForceFeature("loss");
            Spin(stopAfter: 0.2f);
            // Looks 30 times in short steps, as marks that flash up briefly would escape a single
            // check at the end.
            for (var moment = 0; moment < 30; moment++)
            {
                Wait(0.02f);
                Assert.Empty(Marked());
            }
        }
    }
}
