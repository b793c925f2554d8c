/*
 * Checks components that show, hide or disable things as a spin runs or the bet is locked. Each
 * test sets values on the host's machine or engine, posts the notice that makes the component look
 * at them, and compares the target. The values must be in place before the notice, since that is
 * when they are read.
 */
namespace Brightwin.Tests;

public class SpinVisibilityTests
{
    /// <summary>
    /// The holder is inactive until the callback has linked the target, so activation finds the
    /// fields set. Holder and target are separate objects, and hiding the target therefore leaves
    /// the component running.
    /// </summary>
    static (T, SceneObject) Make<T>(Action<T, SceneObject>? set = null) where T : Component, new()
    {
        var (holder, target) = (new SceneObject("holder"), new SceneObject("target"));
        holder.SetActive(false);
        var made = holder.Add<T>();
        set?.Invoke(made, target);
        holder.SetActive(true);
        return (made, target);
    }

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
        // The end of the spin does not hide it at once: it is still there after 2.3 seconds and
        // gone by 2.7.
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
        // The order of the payouts matters: nothing before a win, then the win, then a spin
        // without one, which must not hide the target again.
        foreach (var (payout, shown) in new[] { (0, false), (5, true), (0, true) })
        {
            host.Engine.machine.finalCreditPayout = payout;
            NotificationCenter.Post("OnSpinEnded");
            Assert.Equal(shown, target.Active);
        }
    }

    [Fact]
    public void Buttons_and_children_rest_while_the_bet_is_locked()
    {
        using var host = new SpinHost();
        GameLevelLoadLogic.LoadedLevel = "Generic_Game";
        var (_, _) = Make<DisableButtonDuringSpins>((it, _) =>
        {
            // Added while the holder is still inactive, so the button is there when the component
            // wakes beside it.
            it.Object.Add<Button>();
            (it.disableDuringSpins, it.disableDuringBetLocked) = (false, true);
        });
        var button = Find.One<Button>()!;
        var parent = new SceneObject("parent");
        var (child, kept) = (new SceneObject("child", parent), new SceneObject("kept", parent));
        parent.Add<HideChildrenDuringBetLock>().ignoreChildren = [kept];
        host.Step();
        Assert.True(button.interactable && child.Active);

        host.Engine.LockBetSelection();
        NotificationCenter.Post("OnSpinStarted");
        // The bet is locked already, but with disableDuringSpins off the start of a spin changes
        // nothing; the lock shows on the button at the end of the spin.
        Assert.True(button.interactable);
        NotificationCenter.Post("OnSpinEnded");
        Assert.Equal((false, false, true), (button.interactable, child.Active, kept.Active));

        host.Engine.UnlockBetSelection();
        // Outside a spin this notice is what tells the components to look at the lock again.
        NotificationCenter.Post("BetLockRefresh");
        Assert.True(button.interactable && child.Active);
    }
}
