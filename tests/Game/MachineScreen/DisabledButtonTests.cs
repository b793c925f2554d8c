/*
 * Checks that DisableButtonDuringSpins, told to heed only the bet lock, changes its button when a
 * notification arrives.
 */
namespace Brightwin.Tests;

public class DisabledButtonTests
{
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
        // The lock is already on, but the button rests only once the spin has ended.
        NotificationCenter.Post("OnSpinStarted");
        Assert.True(button.interactable);
        NotificationCenter.Post("OnSpinEnded");
        Assert.False(button.interactable);

        host.Engine.UnlockBetSelection();
        NotificationCenter.Post("BetLockRefresh");
        Assert.True(button.interactable);
    }
}
