/*
 * Checks the spin button, auto spin and the choice of bet on a SpinHost, which runs the engine and
 * counts posted notices. Make adds the button with a collider, a camera that looks at it and a
 * reels manager kept from acting itself; presses are then sent as OnPress with true or false. Fix
 * sets the board before spins, and RunToRest lets running spins finish before anything is counted.
 * The bet tests mostly call the engine directly, with the player's level set first because the
 * ladder is compared at level 5.
 */
namespace Brightwin.Tests;

public class SpinButtonTests
{
    [Fact]
    public void Holding_starts_auto_spin_and_a_tap_ends_it()
    {
        using var host = new SpinHost();
        var (button, spinButton) = Make(host);
        host.Fix(2, 3, 2);
        // The time scale stays halved during the hold, which still has to take effect between 1.9
        // and 2.05 of the seconds given to Run.
        Time.Scale = 0.5f;
        spinButton.Send("OnPress", true);
        host.Run(1.9f);
        Assert.False(button.autoSpinActive);
        host.Run(0.15f);
        Assert.True(button.autoSpinActive && host.Engine.HasState(SlotsEngine.State.AUTOSPIN));

        // The release that ends the hold must not count as a tap, or it would stop the auto spin
        // it has just started.
        spinButton.Send("OnPress", false);
        Time.Scale = 1;
        host.Run(3);
        Assert.True(button.autoSpinActive && host.Count("OnSlotsEngine_SpinStarted") > 2);

        Tap(spinButton);
        Assert.False(button.autoSpinActive);

        // a button that is hidden while it is held never hears of its release
        spinButton.Send("OnPress", true);
        spinButton.SetActive(false);
        spinButton.SetActive(true);
        // Longer than the hold takes, so a press still remembered from before the button was
        // hidden would start auto spin here.
        host.Run(3);
        Assert.False(button.autoSpinActive);

        // what comes over it, such as the curtain on the way out of the machine, ends the hold
        spinButton.Send("OnPress", true);
        host.Run(1);
        // At z -1 it stands between the button and the camera that Make puts at z -100, so it
        // covers the button in the middle of a hold.
        var curtain = new SceneObject("curtain") { LocalPosition = new(0, 0, -1) };
        curtain.Add<BoxCollider>().size = new(1000, 1000, 1);
        host.Run(3);
        Assert.False(button.autoSpinActive);
        curtain.DestroyNow();
        host.RunToRest();
        // Taken at rest, this count is the base for the check after the loss of focus; it also has
        // to match the spins that were paid for.
        var spins = host.Count("OnSlotsEngine_SpinStarted");
        Assert.Equal(PlayStatistics.Current.PaidSpins, spins);

        // nor has a player let it go to whom another program has come
        spinButton.Send("OnPress", true);
        World.Current.Focus(false);
        // This release comes after the focus is gone. Taken for a tap it would start a spin and
        // raise the count.
        spinButton.Send("OnPress", false);
        host.RunToRest();
        Assert.Equal(spins, host.Count("OnSlotsEngine_SpinStarted"));
    }

    [Fact]
    public void Free_spins_are_none_of_its_business()
    {
        using var host = new SpinHost();
        var (button, spinButton) = Make(host);
        host.Engine.machine.InsertToken(SpinType.FREESPIN, 1, 2);
        Tap(spinButton);
        spinButton.Send("OnPress", true);
        host.Run(2.1f);
        Assert.Equal((false, 0), (button.autoSpinActive, host.Count("OnSlotsEngine_SpinStarted")));
        // The refusal leaves a line in the log that names the waiting token, so a press that does
        // nothing can be explained.
        Assert.Contains(Log.Lines, line => line.Text.EndsWith("NEXT TOKEN IS FREESPIN).. FREESPIN"));
    }

    [Fact]
    public void A_tap_ends_auto_spin_in_given_spins_and_as_soon_as_a_round_is_over()
    {
        using var host = new SpinHost();
        var (button, spinButton) = Make(host);
        host.Fix(2, 3, 2);
        host.Engine.machine.InsertToken(SpinType.BONUS, 1, 5);
        button.StartAutoSpin();
        Tap(spinButton);
        host.RunToRest();
        // One of the five tokens is used: the tap lets the running spin finish but keeps the next
        // from starting.
        Assert.Equal((false, 4), (button.autoSpinActive, host.Engine.machine.GetTokenCount(SpinType.BONUS)));

        host.Engine.machine.InsertToken(SpinType.FREESPIN, 1, 2);
        host.Engine.PlayerToggleAutospinButton(true);
        while (host.Engine.machine.HasWonSpins) host.Step();
        // The last free spin has been taken but is still turning, so this tap comes too early and
        // auto spin goes on.
        Tap(spinButton);
        Assert.True(button.autoSpinActive);
        while (host.Engine.HasState(SlotsEngine.State.SPINNING)) host.Step();
        // The round is over now, so this tap counts. The bonus tokens stay at 4, which shows that
        // no further spin slipped in.
        Tap(spinButton);
        host.RunToRest();
        Assert.Equal((false, 4), (button.autoSpinActive, host.Engine.machine.GetTokenCount(SpinType.BONUS)));
    }

    [Fact]
    public void Without_credits_auto_spin_ends_on_the_button_too()
    {
        using var host = new SpinHost(credits: 2);
        var (button, _) = Make(host);
        host.Fix(2, 3, 2);
        button.StartAutoSpin();
        host.RunToRest();
        // Two credits pay for two spins; the third cannot be paid, and the button's own flag has
        // to fall with the engine's auto spin.
        Assert.Equal((false, 0m, 2), (button.autoSpinActive, host.Player.credits, host.Count("OnSlotsEngine_SpinStarted")));
    }

    [Theory]
    [InlineData(1, 2, 1)]
    [InlineData(4, 5, 3)]
    [InlineData(5, 5, 3)]
    public void The_bet_steps_along_the_ladder(int bet, int above, int below)
    {
        // the ladder is 1 2 3 5
        using var host = new SpinHost();
        Economy.setLevel(5);
        // A bet of 4 is not on the ladder, so up goes to 5 and down to 3. At the ends the bet
        // stays: 5 does not rise and 1 does not fall. It is set again before the way down so that
        // both directions start from the same bet.
        host.Engine.SetBetLevel(bet, false);
        host.Engine.IncrementBet(false);
        Assert.Equal(above, SlotsEngine.betLevelSelection);
        host.Engine.SetBetLevel(bet, false);
        host.Engine.DecrementBet(false);
        Assert.Equal(below, SlotsEngine.betLevelSelection);

        host.Engine.LockBetSelection();
        host.Engine.SetBetLevel(2, true);
        // The bet here is 1 or 3, so a change to 2 would show if the lock let it through.
        Assert.Equal(below, SlotsEngine.betLevelSelection);
    }

    [Fact]
    public void The_bet_widget_shows_the_price_and_ends_auto_spin()
    {
        using var host = new SpinHost();
        Economy.setLevel(5);
        host.Engine.SetBetLevel(4, false);
        var label = new SceneObject("label").Add<Label>();
        var bar = new SceneObject("bar");
        bar.SetActive(false);
        var controls = bar.Add<BetControls>();
        controls.betPopupLabel = label;
        bar.SetActive(true);
        host.Step();
        // On activation the controls move the bet of 4, which is not on the ladder, down to the
        // step below.
        Assert.Equal(("3", 3m), (label.text, SlotsEngine.betLevelSelection));

        host.Fix(2, 3, 2);
        host.Engine.PlayerToggleAutospinButton(true);
        Make(host);
        controls.BetPlusButton();
        // During auto spin the first press only ends it; the bet stays at 3 until the press after
        // the spins are at rest raises it to 5.
        Assert.Equal((3m, false), (SlotsEngine.betLevelSelection, host.Engine.HasState(SlotsEngine.State.AUTOSPIN)));

        host.RunToRest();
        controls.BetPlusButton();
        Assert.Equal(("5", "1 2 3 5"), (label.text, string.Join(' ', controls.betList)));
    }

    [Theory]
    [InlineData(10_000, 5)]
    [InlineData(10, 1)]
    public void A_new_players_bet_suits_the_balance(int credits, int bet)
    {
        using var host = new SpinHost(credits: credits);
        Economy.setLevel(5);
        // A saved bet takes precedence over the balance, so it has to go before the balance can
        // decide. Later the saved 4 is taken as it is, even with 10 credits and though no step of
        // the ladder is 4.
        Prefs.DeleteKey("lastBet");
        host.Engine.SetDefaultBet();
        Assert.Equal(bet, SlotsEngine.betLevelSelection);
        Prefs.SetString("lastBet", "4");
        host.Engine.SetDefaultBet();
        Assert.Equal(4, SlotsEngine.betLevelSelection);
    }

    /// <summary>The button, and reels that only hand its presses on: the stand-in of the host does the rest.</summary>
    static (ButtonAutoSpin Button, SceneObject Object) Make(SpinHost host)
    {
        var reels = new SceneObject("reels").Add<ReelsManager>();
        reels.Enabled = false;
        // Set through reflection so that the manager passes for ready without building any reels.
        typeof(ReelsManager).GetProperty(nameof(ReelsManager.IsInitialized))!.SetValue(reels, true);
        foreach (var name in (string[])["OnSlotsEngine_SpinStarted", "OnSlotsEngine_Postspin", "OnSlotsEngine_SpinEnded"])
            NotificationCenter.DefaultCenter!.RemoveObserver(reels, name);

        host.Step();
        new SceneObject("camera") { LocalPosition = new(0, 0, -100) }.Add<Camera>();
        var spinButton = new SceneObject("spin");
        spinButton.Add<BoxCollider>();
        return (spinButton.Add<ButtonAutoSpin>(), spinButton);
    }

    static void Tap(SceneObject spinButton)
    {
        spinButton.Send("OnPress", true);
        spinButton.Send("OnPress", false);
    }
}
