/*
 * Drives the bet controls, status bars, tooltips and balance label of a machine, and checks the
 * notifications, alphas and texts that result. Most tests add single components beside a SpinHost,
 * while those that need real buttons and scene changes start a TestGame and click in it. Input
 * arrives as method calls, posts or clicks, and Step or Run then supplies the time in which parts
 * react. Components that need references are added to an inactive object, which is switched on
 * once they are set.
 */
using static Brightwin.ToggleStatusBarBase.ControlsType;

namespace Brightwin.Tests;

public class ControlBarTests
{
    /// <summary>
    /// Keeps the posting order and drops unrelated posts, so tests can compare exact lists. ToList
    /// makes a copy, which a later Clear of host.Posts leaves intact.
    /// </summary>
    static List<string> BarPosts(SpinHost host) =>
        host.Posts.Where(name => name.StartsWith("OnShow") || name.StartsWith("OnHide") || name == "OnDisplayUIElement").ToList();

    [Fact]
    public void A_locked_bar_keeps_still_until_it_is_unlocked()
    {
        using var host = new SpinHost();
        var controls = new SceneObject("controls").Add<GameControlUI>();
        // Clearing first means that the result holds only what this one action posted.
        List<string> After(Action act)
        {
            host.Posts.Clear();
            act();
            return BarPosts(host);
        }

        Assert.Equal(["OnShowBottomStatusBar", "OnShowBetControls"], After(() => controls.ShowStatusBar(BottomStatusBar)));
        // False hides the bar without locking it, and OnDisplayUIElement follows the hide. The
        // locking call below posts the hide alone.
        Assert.Equal(["OnHideTopStatusBar", "OnDisplayUIElement"], After(() => controls.HideStatusBar(TopStatusBar, false)));
        Assert.Equal(["OnHideBetControls"], After(() => controls.HideStatusBar(ToggleStatusBarBase.ControlsType.BetControls, true)));
        // The bar is already hidden and locked, so a repeat must post nothing. ShowAllControls
        // then passes it over until LockAllStatusBars(false) releases it.
        Assert.Empty(After(() => controls.HideStatusBar(ToggleStatusBarBase.ControlsType.BetControls, true)));
        Assert.DoesNotContain("OnShowBetControls", After(controls.ShowAllControls));
        controls.LockAllStatusBars(false);
        Assert.Contains("OnShowBetControls", After(controls.ShowAllControls));
    }

    [Fact]
    public void A_bar_that_is_hidden_and_shown_at_once_stays_and_a_hidden_one_takes_no_taps()
    {
        using var host = new SpinHost();
        var controls = new SceneObject("controls").Add<GameControlUI>();
        var place = new SceneObject("bar");
        place.SetActive(false);
        var panel = place.Add<Panel>();
        // The type is set while the object is inactive, so the component knows which bar it
        // follows by the time it wakes.
        place.Add<ToggleStatusBarAlpha>().controlType = TopStatusBar;
        place.SetActive(true);

        // No time passes between the two calls, so a fade begun by the first must not win over the
        // second.
        controls.HideAllControls();
        controls.ShowAllControls();
        host.Run(1);
        Assert.Equal((1f, true), (panel.alpha, panel.interactable));

        controls.HideAllControls();
        // Input is cut off at once, before any time has run, while the alpha needs the fade to
        // reach 0.
        Assert.False(panel.interactable);
        host.Run(1);
        Assert.Equal(0, panel.alpha);
    }

    [Fact]
    public void The_shortcut_to_the_highest_bet_stays_within_the_balance_and_says_so_once()
    {
        // the ladder is 1 2 3 5
        using var host = new SpinHost();
        var places = new SceneObject("places").Add<TransformPositionManager>();
        var hint = new SceneObject("hint");
        hint.SetActive(false);
        // The controls find the hint by this registered name, so it is registered before they are
        // added.
        places.RegisterPosition("Credits_MaxBet_SlideUp", hint);
        var controls = new SceneObject("controls").Add<GameControlUI>();
        host.Player.level = 5;
        Economy.setLevel(5);
        host.Step();

        // The balance equals the price for bet level 3 exactly, which must still count as
        // affordable.
        host.Player.credits = host.Engine.machine.PlayPriceForBetLevel(3);
        controls.OnHighestAffordableBetPress();
        Assert.Equal(3, SlotsEngine.betLevelSelection);
        Assert.True(controls.ShowNotCreditsMaxBetPrompt() && hint.Active);
        controls.OnHighestAffordableBetPress();
        controls.ExplainMaxBet();
        Assert.True(hint.Active, "a second tap took it away");
        // The call runs before hint.Active is read, so this checks that the second prompt returns
        // false and also takes the hint away. The third call finds nothing left to do.
        Assert.False(controls.ShowNotCreditsMaxBetPrompt() || hint.Active);
        Assert.False(controls.ShowNotCreditsMaxBetPrompt());

        // The hint is switched on by hand, so that only the change of bet can be what hides it.
        hint.SetActive(true);
        host.Engine.SetBetLevel(2, false);
        Assert.False(hint.Active, "it names a bet that the player has changed");
    }

    [Fact]
    public void The_price_over_max_bet_goes_with_its_button()
    {
        using var host = new SpinHost();
        host.Player.level = 5;
        Economy.setLevel(5);
        host.Player.credits = 1_000_000;
        var (button, tip) = (new SceneObject("button"), new SceneObject("tip"));
        tip.SetParent(button);
        tip.SetActive(false);
        var tooltip = button.Add<MaxBetTooltip>();
        (tooltip.tip, tooltip.betChangeToLabel, tooltip.amountLabel) = (tip, new SceneObject("text").Add<Label>(), new SceneObject("price").Add<Label>());
        button.Send("OnHover", true);
        Assert.True(tip.Active);

        // The tip is a child of the button and would come back with it if its own state were left
        // on.
        button.SetActive(false);
        button.SetActive(true);
        host.Step();
        Assert.False(tip.Active);
    }

    [Fact]
    public void Bonus_spins_take_the_place_of_the_controls_until_the_last_one()
    {
        using var host = new SpinHost();
        // neither spin wins free ones
        RandomSet.Seed(1);
        var places = new SceneObject("places").Add<TransformPositionManager>();
        var (count, number) = (new SceneObject("count"), new SceneObject("number").Add<Label>());
        places.RegisterPosition("BonusSpinsCount", count);
        places.RegisterPosition("Label_BonusSpinsLeft", number.Object);
        var bet = new SceneObject("bet");
        bet.Add<HideDuringBonusSpins>();
        // Two bonus spins are running before the controls are added, so they must pick up a round
        // already under way and show "2".
        host.Engine.ActivateBonusSpins(2, 1);
        new SceneObject("controls").Add<GameControlUI>();
        host.Step();
        Assert.Equal((true, false, "2"), (count.Active, bet.Active, number.text));

        // One spin is left after this one, so the count stays. The second spin uses up the round
        // and the bet controls return.
        host.Spin();
        NotificationCenter.Post("OnSpinEnded");
        Assert.True(count.Active);
        host.Spin();
        NotificationCenter.Post("OnSpinEnded");
        Assert.Equal((false, true), (count.Active, bet.Active));
    }

    [Fact]
    public void Only_the_first_tap_on_the_way_back_leaves()
    {
        using var game = new TestGame().InLobby();
        game.TapMachine("Knight");
        game.WaitFor("OnReelsInitialized");
        var leavings = 0;
        // Subscribed only once the reels are ready, so posts from entering the machine are not
        // counted.
        NotificationCenter.DefaultCenter!.Posted += post => leavings += post.name == "OnMenuLoadingSoon" ? 1 : 0;
        // The clicks fall at 0, 0.1 and 0.4 s, all before the wait for the next scene, and may
        // cause only one leaving.
        foreach (var wait in new[] { 0.1f, 0.3f, 0.2f })
        {
            game.Click("BackButton");
            game.Run(wait);
        }
        game.WaitFor(Game.SCENE_LOADED);
        Assert.Equal((1, true, "Knight"), (leavings, GameLevelLoadLogic.InLobby, LevelManager.previousLevelPlayed));
        game.Run(2);
        Assert.Empty(game.Troubles);
    }

    [Fact]
    public void The_button_for_the_highest_bet_leaves_ten_spins_never_lowers_it_and_tells_what_is_missing()
    {
        using var game = new TestGame().InLobby();
        game.TapMachine("Knight");
        game.WaitFor("OnReelsInitialized");
        game.Run(1);
        // Hovers over the button and returns the amount shown, or null when no amountLabel is
        // found, which stands for no tip.
        string? Tip()
        {
            Find.Object("MaxBetButton")!.Send("OnHover", true);
            return Find.Object("amountLabel")?.Get<Label>()!.text;
        }
        // Ten spins at 50 need 500 credits, so 499 offers nothing and 500 offers the bet. Once it
        // is taken there is nothing higher to offer, and the tip is null again.
        game.Player.credits = 499;
        Assert.Null(Tip());
        game.Player.credits = 500;
        Assert.Equal("50", Tip());
        game.Click("MaxBetButton");
        Assert.Equal((2, null), (SlotsEngine.betLevelSelection, Tip()));

        // 30 credits cannot cover ten spins at 50, yet the selection stays at 2 and a Hint appears
        // instead, gone again 4 s later.
        game.Player.credits = 30;
        game.Click("MaxBetButton");
        Assert.Equal(2, SlotsEngine.betLevelSelection);
        Assert.NotNull(Find.Object("Hint"));
        game.Run(4);
        Assert.Null(Find.Object("Hint"));
    }

    [Fact]
    public void The_balance_runs_up_jumps_down_and_can_be_held()
    {
        using var host = new SpinHost();
        var place = new SceneObject("balance");
        place.SetActive(false);
        var label = place.Add<Label>();
        var view = place.Add<CurrencyStatView>();
        view.tickLabel = place.Add<TickUpLabel>();
        place.SetActive(true);
        Assert.Equal("1,000", label.text);

        host.Player.credits = 5000;
        NotificationCenter.Post("UpdatePlayerStats");
        host.Run(0.5f);
        // Half a second in, the label must lie strictly between the old and new balance, which
        // shows that it counts up instead of jumping.
        Assert.InRange(decimal.Parse(label.text, System.Globalization.CultureInfo.InvariantCulture), 1001, 4999);
        host.Run(3);
        Assert.Equal("5,000", label.text);

        // While held, the label ignores the post. After release a lower balance appears within one
        // step, without counting down.
        view.HoldDisplayValue(true);
        host.Player.credits = 300;
        NotificationCenter.Post("UpdatePlayerStats");
        host.Step();
        Assert.Equal("5,000", label.text);
        view.HoldDisplayValue(false);
        host.Step();
        Assert.Equal("300", label.text);

        // what a receipt has counted meanwhile isn't counted again
        view.HoldDisplayValue(true);
        host.Player.credits = 9000;
        // The hold still applies after this call, so 300 stays. On release the label reads 9,000
        // at once, with no step run, where a rise would otherwise be counted up.
        view.GoOnFrom(new SceneObject("bank").Add<CurrencyStatView>());
        host.Step();
        Assert.Equal("300", label.text);
        view.HoldDisplayValue(false);
        Assert.Equal("9,000", label.text);
    }
}
