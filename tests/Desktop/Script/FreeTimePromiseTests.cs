/*
 * Steers FreeTimeBonusManager by writing its state directly, then checks when the machines let
 * free time begin and end, and what its spins do to things collected in paid ones. At READY it may
 * begin, at READY_RUNNING it goes on; the tests tell the two apart to see whether an open promise
 * holds it back. What a machine has promised is read from owesNextSpin.
 */
using Brightwin.Desktop;
using Brightwin.Machines;

namespace Brightwin.Tests;

/// <summary>Free time has a bet of its own: it waits for what a machine has promised at the player's, and ends no earlier than what it has begun.</summary>
public sealed class FreeTimePromiseTests
{
    const string State = "FreeTimeBonusManager.Mode.currentState";

    [Theory]
    [InlineData("VodavodArerivo", "loss")]
    [InlineData("NightBlades", "loss")]
    [InlineData("Volcano", "eruption")]
    [InlineData("Riveruz", "sticky-scatters")]
    [InlineData("StickyScatters", "lock")]
    public void A_run_begins_and_ends_with_nothing_promised(string machine, string promise)
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);
        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", $"enter {machine}", "afford 3000000", $"force {promise}", "play-on"]);
        PlayUntil(promised: true);
        // The machine still owes something here, so a spin must leave the state at READY. Once the
        // debt is paid, the next spin turns it to READY_RUNNING.
        run.Play([$"set {State} READY", "play-on", $"expect {State} == READY"]);
        PlayUntil(promised: false);

        // 600 seconds keep the time from running out while a second promise is brought about, so
        // that the 0 below is what ends it.
        run.Play(["play-on", $"expect {State} == READY_RUNNING", "set FreeTimeBonusManager.Mode.secondsLeft 600"]);
        PlayUntil(promised: false);
        run.Play([$"force {promise}", "play-on"]);
        PlayUntil(promised: true);
        run.Play(["set FreeTimeBonusManager.Mode.secondsLeft 0", "sleep 1", $"expect {State} == READY_RUNNING"]);
        PlayUntil(promised: false);
        run.Play(["sleep 1", $"expect {State} != READY_RUNNING"]);
        run.AssertPassed();

        void PlayUntil(bool promised)
        {
            // The condition is looked at before each spin, so none is played if it already holds.
            // After 80 spins the loop gives up silently and leaves the verdict to the steps that
            // follow.
            for (var spins = 0; spins < 80 && SlotMachine.Current.owesNextSpin != promised; spins++) run.Play(["play-on"]);
        }
    }

    [Fact]
    public void Its_spins_leave_collected_plates_to_the_paid_ones()
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);
        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "enter SpinningPlates", "afford 3000000", "play-on"]);
        var machine = (SpinningPlatesSlotMachine)SlotMachine.Current;
        machine.wildReelTokens = [1, 1, 1, 1, 1];

        run.Play([$"set {State} READY", "play-on 8", $"expect {State} == READY_RUNNING"]);
        Assert.Equal([1, 1, 1, 1, 1], machine.wildReelTokens);

        run.Play([$"set {State} UNAVAILABLE", "play-on"]);
        Assert.All(machine.wildReelTokens, plates => Assert.InRange(plates, 1, 2));
        run.AssertPassed();
    }

    [Theory]
    [InlineData("READY", "UNAVAILABLE", 1)]
    [InlineData("UNAVAILABLE", "READY", 2)]
    public void A_spin_that_comes_back_is_as_free_as_it_was(string before, string after, int plates)
    {
        using var place = new TemporaryFolder();
        using var run = new DriveRun(Paintings.Setup with { DataFolder = place.Path }, Beginning.OfGame);
        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "enter SpinningPlates", "afford 3000000", "play-on", $"set {State} {before}"]);
        ((SpinningPlatesSlotMachine)SlotMachine.Current).wildReelTokens = [plates, 0, plates, 0, 0];
        run.Play(["click SpinButton", "wait OnSlotsEngine_Postspin"]);
        var seen = Seen();

        // The state is turned to its opposite while the spin is unfinished, and another machine is
        // played in between. The spin that comes back must go by the state it started with.
        run.Play(["crash", "wait OnLobbyLoadingComplete", $"set {State} {after}", "enter WaysOne", "play-on", "enter SpinningPlates", "wait OnSlotsEngine_Postspin"]);
        run.AssertPassed();
        Assert.Equal(seen, Seen());

        // Joining the counts, as in "2 0 2 0 0", lets the tuples be compared by content. Another
        // machine gives default, whose text is null.
        static (int, string) Seen() => SlotMachine.Current is SpinningPlatesSlotMachine machine ? (machine.wildReels, string.Join(" ", machine.wildReelTokens)) : default;
    }

    [Fact]
    public void A_prize_is_told_in_bets_of_its_own_spin()
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);
        run.Play(["wait OnLobbyLoadingComplete 20", "set player.level 20", "enter DragonCourt", "afford 3000000", "sleep 1", $"set {State} READY",
            "force pair-prize", "click SpinButton", "until GoldenDragonMultiplierMessage.particleGroup.Active", "expect GoldenDragonMultiplierMessage.multiplierText.0.text != 0X", "rest"]);
        run.AssertPassed();
    }
}
