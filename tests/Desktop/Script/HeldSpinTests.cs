/*
 * Destroys the object behind the bonus wheels while its overlay still holds the engine, then
 * checks that the spin ends by itself, that no overlay is left over and that a click starts the
 * next spin within a second.
 */
namespace Brightwin.Tests;

/// <summary>Whatever fails while something holds the next spin, that spin comes.</summary>
public sealed class HeldSpinTests : PlayedGame
{
    [Fact]
    public void The_next_spin_starts_though_the_wheels_have_failed()
    {
        Play("wait OnLobbyLoadingComplete 20", "set player.level 60", "enter BoostedBonus");
        SlotMachine.Current.ForceFeature("credit-wedge");
        Play("click SpinButton", "until BoostedBonusWheels.Running");
        Assert.True(SlotsEngine.Instance.HasOverlay(nameof(MiniGameManager)));

        MiniGameManager.Instance!.Object.Destroy();

        Play("wait OnSpinEnded 10", "sleep 5");
        Assert.Equal(0, SlotsEngine.Instance.GetOverlayCount());
        Play("click SpinButton", "wait OnSlotsEngine_SpinStarted 1");
    }
}
