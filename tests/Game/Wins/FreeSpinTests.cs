/*
 * Plays free spin rounds from the winning spin to the results and checks the windows, totals and
 * events on the way. Each test makes its own FreeSpinsDesk, which ties the round to a running slot
 * show and is disposed at the end of the test. Rounds start through WinRound or chosen reel stops,
 * frames run until a state or an event count is reached, and the assertions then read round,
 * labels and balance. Event counts add up over a whole show, so tests that look at a later stretch
 * take the count beforehand.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class FreeSpinTests
{
    [Fact]
    public void A_round_leads_from_its_start_window_to_its_results()
    {
        using var desk = new FreeSpinsDesk();
        desk.WinRound();
        Assert.Equal("You earned 10 Free Spins!", desk.Round.freeSpinStartBar!.spinsStartLabel!.text);

        var spins = desk.Show.Count("OnSpinStarted");
        // Fixes the stops so that each free spin pays the same 10; ten of them make the 100 that
        // the results show.
        desk.Show.Engine.debugReelStops = [0, 0, 0];
        desk.Round.StartFreeSpin();
        desk.Show.Run(0.5f);
        // A second start half a second later must be ignored, so the event is counted once.
        desk.Round.StartFreeSpin();
        Assert.Equal((1, true), (desk.Show.Count("StartFreeSpin"), FreeSpinsDesk.Balance.holdDisplayValue));

        desk.Await(() => desk.Round.freeSpinResults!.Object.Active);
        Assert.Equal((FreeSpinStatus.Ended, spins + 10), (desk.Round.status, desk.Show.Count("OnSpinStarted")));
        Assert.Equal("100", desk.Round.freeSpinResults!.amount.text);
        // The spin button is pressed while the results are up; the count below must not move.
        desk.Show.Press();
        desk.Show.Run(1);
        Assert.Equal(spins + 10, desk.Show.Count("OnSpinStarted"));

        desk.Round.freeSpinResults.continueButton.Object.Send("OnClick");
        desk.Show.RunUntil(() => desk.Show.Count("OnCloseFreeSpinResults") == 1);
        Assert.Equal((FreeSpinStatus.Disabled, false, true), (desk.Round.status, FreeSpinsDesk.Balance.holdDisplayValue, desk.Show.Engine.IsIdle));
        Assert.False(desk.Round.freeSpinResults.Object.Active);

        // the same windows serve the next round
        desk.WinRound();
        Assert.Equal(FreeSpinStatus.WaitingForUserToStartFreespins, desk.Round.status);
        desk.Show.Run(0.5f);
        // The bar was faded out in the first round and has to be fully opaque again in the second.
        Assert.Equal(1, desk.Round.freeSpinStartBar.Get<Panel>()!.alpha);
    }

    [Fact]
    public void Each_win_shows_with_the_new_total_before_the_next_spin_and_the_screen_stays_awake()
    {
        using var desk = new FreeSpinsDesk();
        desk.WinRound();
        desk.Show.Engine.debugReelStops = [0, 0, 0];
        desk.Round.StartFreeSpin();
        var bar = desk.Round.freeSpinStatusBar!;
        var (win, total) = (bar.spinWinLabel!.Get<Label>()!, bar.spinsTotalWonLabel[0].uiLabel!);
        // Put in after the round has started, so it misses what was sent at the start and is
        // filled by the totals of later spins.
        var second = desk.Round.freeSpinStatusUI = new SceneObject("second").Add<SecondDisplay>();

        foreach (var sum in new[] { "10", "20" })
        {
            // Taken anew in each pass, so that the wait ends with the next spin's end and not with
            // one already counted.
            var ended = desk.Show.Count("OnSpinEnded");
            desk.Show.RunUntil(() => desk.Show.Count("OnSpinEnded") > ended);
            // The win label reads 10 in both passes, since it shows one spin's win; the total
            // moves on to 10 and 20.
            Assert.Equal(("10", 1f, false), (win.text, win.alpha, Screen.MaySleep));
            desk.Show.RunUntil(() => desk.Show.Reels.spinState == ReelsManager.SpinState.Spin);
            // By the time the reels turn again, the win must have gone and both displays must
            // carry the new total.
            Assert.Equal((0f, sum, sum), (win.alpha, total.text, ((SecondDisplay)second).Total));
        }

        desk.Await(() => desk.Round.freeSpinResults!.Object.Active);
        Assert.Equal((true, false), (Screen.MaySleep, second.Object.Active));
    }

    sealed class SecondDisplay : FreeSpinStatusUI
    {
        public string Total { get; private set; } = "";

        public override void Show() => Object.SetActive(true);

        public override void EndFreeSpin() => Object.SetActive(false);

        public override void SetSpinsRemainingLabel(int count) { }

        /// <summary>
        /// A total that arrives while the display is hidden leaves an empty text, so the comparison
        /// also proves that the display was visible.
        /// </summary>
        public override void SetTotalWinLabel(decimal credits) => Total = Object.Active ? credits.ToString("0") : "";
    }

    [Fact]
    public void A_machine_hears_when_its_respins_begin_and_end()
    {
        using var desk = new FreeSpinsDesk();
        desk.Show.Press(0, 1, 2);
        desk.Show.RunUntil(() => desk.Show.Reels.spinState == ReelsManager.SpinState.Spin);
        // Added while the reels are turning, so the respins follow the spin in progress. Three
        // spin ends are one paid spin and two respins.
        SlotMachine.Current.InsertToken(SpinType.RESPIN, 1, 2);
        desk.Await(() => desk.Show.Count("OnSpinEnded") == 3);
        Assert.Equal(["spin", "began", "spin", "spin", "ended"], desk.Handler.Heard);
    }

    [Fact]
    public void A_symbol_moves_when_it_is_newly_held_and_only_then()
    {
        using var desk = new FreeSpinsDesk();
        var boxes = WinBoxes.Instance!;
        boxes.LockSymbol(0, 0, lockSymbol: true, forceLock: true, dontShowEffect: false);
        // Holding a symbol that is already held gives no second move, and the last call asks for
        // none, so one entry remains of three calls.
        boxes.LockSymbol(0, 0, lockSymbol: true, forceLock: true, dontShowEffect: false);
        boxes.LockSymbol(1, 0, lockSymbol: true, forceLock: true, dontShowEffect: true);
        Assert.Equal(["held"], desk.Handler.Heard);
    }

    [Fact]
    public void A_machine_can_open_and_close_its_round_itself()
    {
        using var desk = new FreeSpinsDesk();
        desk.Handler.SparesWindows = true;
        desk.Show.Press(4, 4, 4);
        desk.Show.RunUntil(() => desk.Show.Count("OnSpinStarted") == 1);
        // Changed once the first spin is under way, so that the spins of the round do not stop
        // where the one that won it did.
        desk.Show.Engine.debugReelStops = [0, 1, 2];
        desk.Show.RunUntil(() => desk.Round.status == FreeSpinStatus.InProgress);
        desk.Await(() => desk.Round.status == FreeSpinStatus.Disabled && desk.Show.Engine.IsIdle);
        // Eleven spins are the winning one and ten free ones; the events of the start and results
        // windows stay at zero because the machine takes over their part.
        Assert.Equal((11, 0, 0), (desk.Show.Count("OnSpinStarted"), desk.Show.Count("OnFreeSpinsStart"), desk.Show.Count("OnCloseFreeSpinResults")));
    }

    [Fact]
    public void A_round_that_ends_without_results_leaves_later_spins_normal()
    {
        using var desk = new FreeSpinsDesk();
        desk.Round.freeSpinResults = null;
        // Display and status are put by hand into the state of a running round. With no results
        // window to do it, EndFreeSpin itself must release the balance, the overlays and the free
        // spin mode.
        FreeSpinsDesk.Balance.HoldDisplayValue(true);
        desk.Round.status = FreeSpinStatus.InProgress;
        desk.Round.EndFreeSpin();
        desk.Show.Run(0.5f);
        Assert.Equal((FreeSpinStatus.Disabled, false, 0), (desk.Round.status, ReelsManager.Instance!.isFreeSpin, desk.Show.Engine.GetOverlayCount()));
        Assert.False(FreeSpinsDesk.Balance.holdDisplayValue);
    }

    [Fact]
    public void The_chest_hands_back_once_and_the_round_follows()
    {
        using var desk = new FreeSpinsDesk(MachineType.Knight);
        desk.Show.Press(4, 4, 4);
        desk.Show.RunUntil(() => desk.Round.status == FreeSpinStatus.WaitingForUserChoice);
        desk.Show.Run(0.5f);
        Find.Object("Chest")!.Send("OnClick");
        // Checked right after the tap, before any frame: the skip button must not be there while
        // the chest is still opening.
        Assert.False(desk.Round.chestPicker!.skipButton!.Object.Active);

        desk.Show.Run(1);
        // A second tap on the opened chest must not give another prize; the single "+10" below
        // proves it.
        Find.Object("Chest")!.Send("OnClick");
        desk.Show.Run(0.5f);
        Assert.Equal(["+10"], Find.All<ChestPickTreasure>().Select(prize => prize.label.text));
        // The overlay holds the engine until the skip button is pressed, and must be gone by the
        // time the start bar appears.
        Assert.True(desk.Show.Engine.HasOverlay("ChestPicker3D"));

        desk.Round.chestPicker.skipButton.Object.Send("OnClick");
        desk.Show.RunUntil(() => desk.Round.freeSpinStartBar!.Object.Active);
        Assert.False(desk.Show.Engine.HasOverlay("ChestPicker3D"));
        Assert.DoesNotContain(Log.Lines, line => line.Text.StartsWith("Error: ChestPickerUI was closed"));
    }

    [Fact]
    public void Without_a_chest_to_tap_the_round_goes_on()
    {
        using var desk = new FreeSpinsDesk(MachineType.Knight);
        // With no prefab there is nothing to tap, so the round would wait for a choice for ever if
        // the picker did not go on by itself and log it.
        desk.Round.chestPicker!.Get<ChestPicker3DInstantiator>()!.effect3DPrefab = null;
        desk.WinRound();
        Assert.Contains(Log.Lines, line => line.Text.StartsWith("The chest picker has no chest"));
    }

    [Fact]
    public void Only_the_perk_replays_a_round_and_a_failed_purchase_leaves_it_alone()
    {
        using var desk = new FreeSpinsDesk();
        App.Player.level = 5;
        var results = desk.Round.freeSpinResults!;
        results.respinButton = new SceneObject("again", results.Object).Add<Button>();
        desk.WinRound();
        desk.Show.Engine.debugReelStops = [0, 0, 0];
        desk.Round.StartFreeSpin();
        desk.Await(() => results.Object.Active);
        var credits = App.Player.credits;

        results.respinButton.Object.SetActive(true);
        // Pressed before the perk is granted, so it must do nothing. The check of status and
        // credits below covers this press and the failed purchase together.
        results.respinButton.Object.Send("OnClick");
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale4_Respin);
        results.OnPurchaseFailed();
        Assert.Equal((FreeSpinStatus.Ended, credits), (desk.Round.status, App.Player.credits));

        results.respinButton.Object.Send("OnClick");
        // With the perk the same button takes 100 credits and puts ten free spins in at once,
        // before any frame.
        Assert.Equal((credits - 100, 10), (App.Player.credits, SlotMachine.Current.GetTokenCount(SpinType.FREESPIN)));
        desk.Show.RunUntil(() => desk.Round.freeSpinStartBar!.Object.Active);
        Assert.False(results.Object.Active);
    }

    [Fact]
    public void A_round_that_has_won_nothing_shows_no_coins()
    {
        using var desk = new FreeSpinsDesk();
        var results = desk.Round.freeSpinResults!;

        results.SetAmount(0);
        Assert.Equal((false, false), (results.coinPile!.ActiveSelf, results.celebration!.ActiveSelf));

        results.SetAmount(5);
        Assert.Equal((true, true), (results.coinPile.ActiveSelf, results.celebration.ActiveSelf));
    }

    [Fact]
    public void Stars_light_as_they_arrive()
    {
        using var desk = new FreeSpinsDesk(MachineType.ReelsOne);
        desk.Round.SpinHUDSetActive(true);
        desk.Show.Run(0.1f);
        var bar = desk.Round.GetFreeSpinWindow<BonusStarsBar>()!;
        string Lit() => string.Concat(bar.stars.Select(star => star.ActiveSelf ? "*" : "."));

        // Asking for the next star takes the first place at launch, though it is lit on arrival:
        // still dark after 0.3 s of a 0.5 s flight, lit after 0.7 s.
        WinBoxes.Instance!.CreateFlyingStarEffect(0, 0, bar.GetNextBonusStar().Position, bar.Object, 0.5f, false, Ease.Linear);
        desk.Show.Run(0.3f);
        Assert.Equal(".............", Lit());
        desk.Show.Run(0.4f);
        Assert.Equal("*............", Lit());

        // two that fly at once have a place each, and more than the bar has end at its last
        Assert.Equal(bar.stars[1..], Enumerable.Range(1, 12).Select(_ => bar.GetNextBonusStar()));
        Assert.Equal(bar.stars[12], bar.GetNextBonusStar());
    }

    [Fact]
    public void A_star_tells_of_its_spins_and_of_no_others()
    {
        using var desk = new FreeSpinsDesk();
        desk.Round.SpinHUDSetActive(true);
        desk.Show.Run(0.1f);
        void Send(int reel, float seconds, int spins) =>
            WinBoxes.Instance!.CreateFlyingStarEffect(reel, 0, Vector3.Zero, null, seconds, false, Ease.Linear, spins);
        bool IsToldOf() => desk.Round.additionalSpinsMessage!.messageLabel.text == "+3";

        // The stars land at 0.2, 0.6 and 0.8 s. The check at 0.4 s follows the first, which brings
        // no spins; the one at 0.7 s follows the second, which brings 3, while the third is still
        // flying.
        Send(0, 0.2f, spins: 0);
        Send(1, 0.6f, spins: 3);
        Send(2, 0.8f, spins: 0);
        desk.Show.Run(0.4f);
        Assert.False(IsToldOf());
        desk.Show.Run(0.3f);
        Assert.True(IsToldOf());
    }
}
