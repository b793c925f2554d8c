namespace Brightwin.Tests;

public class DisabledButtonTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_multiplied_win_shows_from_the_start_of_the_spin_until_after_its_end(int multiplier, bool shows)
    {
        using var host = new SpinHost();
        var (_, root) = Make<ShowBasedOnCreditsMult>((it, target) => it.root = target);
        host.Engine.machine.creditWinningsMult = multiplier;
        NotificationCenter.Post("OnSpinStarted");
        host.Run(0.1f);
        Assert.Equal(shows, root.Active);
        NotificationCenter.Post("OnSpinEnded");
        host.Run(2.3f);
        Assert.Equal(shows, root.Active);
        host.Run(0.4f);
        Assert.False(root.Active);
    }

    [Theory]
    [InlineData(SpinType.FREESPIN, 10_000, true)]
    [InlineData(SpinType.FREESPIN, 10_001, false)]
    [InlineData(SpinType.NORMAL, 10, false)]
    public void Only_free_spins_that_win_more_of_them_show_it(SpinType type, int gained, bool shows)
    {
        using var host = new SpinHost();
        var (_, root) = Make<ShowOnGainedSpins>((it, target) => it.root = target);
        (host.Engine.machine.spinType, host.Engine.machine.freespinsGained) = (type, gained);
        NotificationCenter.Post("OnSpinStarted");
        host.Run(0.1f);
        Assert.Equal(shows, root.Active);
    }

    [Fact]
    public void A_win_shows_something_for_good()
    {
        using var host = new SpinHost();
        var (_, target) = Make<ShowOnWin>((it, shown) => (it.target, it.showType) = (shown, HideType.HideByActive));
        target.SetActive(false);
        foreach (var (payout, shown) in new[] { (0, false), (5, true), (0, true) })
        {
            host.Engine.machine.finalCreditPayout = payout;
            NotificationCenter.Post("OnSpinEnded");
            Assert.Equal(shown, target.Active);
        }
    }

    [Fact]
    public void A_button_rests_while_the_bet_is_locked()
    {
        using var host = new SpinHost();
        GameLevelLoadLogic.LoadedLevel = "Generic_Game";
        var holder = new SceneObject("holder");
        holder.SetActive(false);
        var button = holder.Add<Button>();
        var rule = holder.Add<DisableButtonDuringSpins>();
        (rule.disableDuringSpins, rule.disableDuringBetLocked) = (false, true);
        holder.SetActive(true);
        host.Step();
        Assert.True(button.interactable);

        host.Engine.LockBetSelection();
        NotificationCenter.Post("OnSpinStarted");
        Assert.True(button.interactable);
        NotificationCenter.Post("OnSpinEnded");
        Assert.False(button.interactable);

        host.Engine.UnlockBetSelection();
        NotificationCenter.Post("BetLockRefresh");
        Assert.True(button.interactable);
    }
}
