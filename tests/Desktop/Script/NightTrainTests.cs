/*
 * Plays the cash-collect machine with its real windows, overlays and notifications, and checks
 * that wins are counted once and that spins wait as long as they must but no longer. The
 * constructor brings the game to the lobby at level 20, and each test enters the machine from
 * there. Scripted steps alternate with direct access to the engine: the script lets time pass, the
 * code in between reads or alters state. Two tests also listen to the notification centre, so
 * their handlers run while steps are played.
 */
using System.Globalization;
using Brightwin.Machines;

namespace Brightwin.Tests;

/// <summary>The cash-collect machine in the real scene: who counts its wins, and what may hold its spins.</summary>
public sealed class NightTrainTests : PlayedGame
{
    public NightTrainTests() => Play("wait OnLobbyLoadingComplete 20", "set player.level 20");

    static SlotsEngine Engine => SlotsEngine.Instance;

    [Theory]
    [InlineData("collect-before-free-spins")]
    [InlineData("collect-in-free-spins")]
    [InlineData("collect-on-last-free-spin")]
    public void A_round_with_a_feature_is_paid_counted_and_shared_once(string feature)
    {
        Play("set player.VipPonts 20000", "restart", "wait OnLobbyLoadingComplete 20", "rest", "club join", "sleep 5", "tournaments", "set HousePrizeRecord.Current.houseFavorLevel 90");
        Play("enter ZuveRizudozaro", "rest", "click DonationButton", "sleep 1", "click OnlineTab", "sleep 1", "click Row5", "sleep 1", "rest");
        var (heard, won, showsTotal) = (new List<string>(), 0m, false);
        NotificationCenter.DefaultCenter!.Posted += note =>
        {
            heard.Add(note.name);
            // the later spins win a line and no star: a full board, or the tournament's end, would wait for taps
            if (note.name == "OnSlotsEngine_SpinStarted") (Engine.debugForceFixed, Engine.debugReelStops) = (true, [1, 0, 0, 0, 0]);
            // The payout is added up at each spin's end, which gives a total to hold against the
            // ones the game keeps for itself.
            if (note.name == "OnSlotsEngine_SpinEnded") won += Engine.machine.finalCreditPayout;
            if (note.name == "OnFreeSpinsEnd") showsTotal = FreeSpinUI.Instance!.CoinDestination is not null;
        };
        // The balance with the price of the coming spin already taken off, so that the later
        // difference is winnings alone.
        var afterBet = App.Player.credits - Engine.machine.currentPlayPrice;

        Play("force " + feature, "click SpinButton", "wait OnCloseFreeSpinResults 150");

        Assert.True(showsTotal, "nothing shows the round's total before its results");
        // The donation set up above takes a quarter of the wins: 1000 won leaves 750 on the
        // balance. Tournament and house prize still count the full 1000.
        Assert.Equal((won * 0.75m, 0), (App.Player.credits - afterBet, DonationRecord.Current.pendingDonationToPlayer));
        Assert.Equal((won, won), (UISimTournamentHandler.Instance!.currentTornament!.playerScore, HousePrizeRecord.Current.currLevelWinnings));
        Assert.All(["FreeSpinContinueClick", "OnFreeSpinsEnd", LeaguePoints.Earned], name => Assert.Single(heard, name));
        Play("expect-donated", "play-on");
    }

    [Fact]
    public void Openings_of_the_wins_window_take_their_turns_with_their_own_amounts()
    {
        Play("enter ZuveRizudozaro", "rest");
        var window = FreeSpinUI.Instance!.GetFreeSpinWindow<UIZuveRizudozaroWins>()!;
        var closed = new List<(string Amount, bool IsCollect)>();
        // Reads the window at the moment of the callback, so an entry holds what was on show then
        // and not what was asked for.
        void Note() => closed.Add((window.amount.uiLabel!.text, window.collectWin.ActiveSelf));

        window.OnOpenWinType(UIZuveRizudozaroWins.WinType.COLLECT, 111, Note);
        Play("sleep 3.2");
        window.OnOpenWinType(UIZuveRizudozaroWins.WinType.FREE, 222, Note);
        Play("sleep 20");

        Assert.Equal([("111", true), ("222", false)], closed);
        Play("play-on");
    }

    [Fact]
    public void A_forced_update_comes_after_the_round_and_leaves_its_banners_alone()
    {
        Play("enter ZuveRizudozaro", "rest", "force free-spins", "click SpinButton", "until FreeSpinUI.status == InProgress");
        Engine.debugForceFeature5 = true;
        Play("until FreeSpinUI.isRetrigger == true", "until FreeSpinStartBarZuveRizudozaro.Running");
        Engine.debugForceFeature5 = false;

        // The results have to close before the prompt is looked for, so a prompt that broke off
        // the round would show up as a missing close.
        Play("knob update_prompt.android_version_code \"9.9force\"", "wait OnCloseFreeSpinResults 150", "until UpdateAppPrompt.Running");
    }

    [Fact]
    public void Respins_wait_for_the_stars_but_not_for_locks_that_are_gone()
    {
        Play("enter ZuveRizudozaro", "force collect", "click SpinButton", "wait OnSpinEnded");
        Assert.True(Engine.HasOverlay("ZuveRizudozaro_RespinStar_Start"));
        // The locks disappear while the stars' overlay is still up, and the next spin has to come
        // within 5 seconds all the same.
        WinBoxes.Instance!.HideLocks();
        Play("wait OnSpinStarted 5", "play-on");
    }

    [Fact]
    public void The_stars_that_fill_the_board_are_counted_before_the_window_covers_them()
    {
        Play("enter ZuveRizudozaro", "force prize-pick", "click SpinButton", "until UIZuveRizudozaroWins.Running");
        var total = ((ZuveRizudozaroSlotMachine)Engine.machine).collectFeatureRunningTotal;
        Assert.Equal(total.InFull(), Find.One<UIZuveRizudozaroRespin>()!.countUpLabel.uiLabel!.text);
    }

    [Fact]
    public void The_last_free_cell_flashes_for_a_while()
    {
        Play("enter ZuveRizudozaro", "force collect", "click SpinButton", "wait OnSpinEnded");
        var held = Engine.machine.symbolsLocked;
        // Cell 11 is [11 / 3, 11 % 3] = [3, 2], the one place left free; the marker is expected
        // over those same coordinates.
        for (var cell = 0; cell < held.Length; cell++) held[cell / 3, cell % 3] = cell != 11;

        Play("wait OnSpinStarted", "sleep 1.5");
        var marker = Find.One<ZuveRizudozaroCollectLastSymbolFX>()!.marker;
        Assert.True(marker.Active);
        Assert.Equal(BoardSpace.Over(3, 2, marker).X, marker.Position.X, 0.01f);
        Play("sleep 0.5");
        Assert.False(marker.Active);
    }

    [Fact]
    public void The_banner_starts_the_round_however_long_something_holds_the_spins()
    {
        Play("enter ZuveRizudozaro", "force free-spins", "click SpinButton", "wait OnFreeSpinsStart");
        Engine.HoldSpin("something");
        Play("sleep 8");
        // No click follows the release, so the round has to start of its own accord.
        Engine.RemoveOverlay("something");
        Play("wait OnSpinStarted 5");
    }

    [Fact]
    public void Auto_spin_waits_for_the_express_and_the_ladder_goes_on_after_it_was_hidden()
    {
        Play("enter ZuveRizudozaro", "force express-jackpot", "hold SpinButton 2.5", "until UIZuveRizudozaroExpressBonus.Running");
        var plays = App.Player.LifetimePlays;
        var ladder = Find.One<UIZuveRizudozaroJackpot>()!;
        ladder.Object.SetActive(false);
        Play("sleep 1");
        ladder.Object.SetActive(true);
        var shown = ladder.JackpotType;

        Play("sleep 4.5");
        Assert.Equal(plays, App.Player.LifetimePlays);
        Play("sleep 1");
        Assert.NotEqual(shown, ladder.JackpotType);
        Play("wait OnSpinStarted 10");
    }

    [Fact]
    public void A_pot_that_is_won_stays_on_the_ladder_until_its_star_has_flown()
    {
        Play("enter ZuveRizudozaro");
        var (ladder, pot) = (Find.One<UIZuveRizudozaroJackpot>()!, ProgressiveJackpot.CC_Major!);
        var worth = pot.TotalValue;
        NotificationCenter.DefaultCenter!.Posted += note =>
        {
            // Restarts the pot during the spin, and once: afterwards its value lies below worth
            // and the condition no longer holds.
            if (note.name == "OnSlotsEngine_Postspin" && pot.TotalValue >= worth) pot.StartAnewUnclaimed();
        };
        decimal Shown()
        {
            // Chooses the pot on the ladder, gives the text 0.2 seconds to follow and drops its
            // first character: "$1,250" would read as 1250.
            ladder.JackpotType = ZuveRizudozaroJackpotShowType.MAJOR;
            Play("sleep 0.2");
            return decimal.Parse(ladder.numberLabel.text[1..], CultureInfo.InvariantCulture);
        }

        Play("force collect", "click SpinButton", "wait OnSpinEnded");
        // The ladder must hold the old value at the spin's end and drop to that of the restarted
        // pot once the next spin is under way.
        Assert.True(Shown() >= worth);
        Play("wait OnSpinStarted", "sleep 0.5");
        Assert.True(Shown() < worth);
    }
}
