/*
 * Drives a game from its beginning through scripts that tour a machine, then judges the run by its
 * failures and by what it left behind. One test repeats this for each machine name, the other
 * listens to the notifications posted during a single tour.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>To watch one: ./play shot tour:Knight DIR</summary>
public sealed class TourTests
{
    public static TheoryData<string> Machines => [.. MachineNames.All()];

    [SideBySide]
    [MemberData(nameof(Machines))]
    public void A_machine_goes_through_each_feature_spins_on_and_explains_itself(string machine)
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);
        var freeSpins = new PromisedFreeSpins();

        run.Play(["rest", "set player.level 20", $"tour {machine}"]);
        var takesPart = SlotMachine.Current.supportsJackpot;
        // The jackpot steps are left out after a failure, so the report below holds only what went
        // wrong first.
        if (takesPart && run.Failures.Count == 0) run.Play(["win-jackpot Mega", "play-on"]);

        run.AssertPassed();
        run.ReadPayTable(machine);
        freeSpins.Check(machine);
        Assert.True(takesPart == LevelManager.CurrentLevel.progressiveJackPot, "progressiveJackPot in its file must be as supportsJackpot in its class");
        // A missing jackpot display counts as not running, which is right for a machine without
        // one.
        Assert.Equal(takesPart, Find.One<UIJackpotInteractive>() is { Running: true });
    }

    [Fact]
    public void A_tour_of_a_new_player_really_stops_early_and_spins_by_itself()
    {
        using var run = new DriveRun(Paintings.Setup, Beginning.OfGame);
        var posted = new List<string>();
        // Listening has to begin before the script, or the notes of the tour would be missed.
        NotificationCenter.DefaultCenter!.Posted += note => posted.Add(note.name);

        run.Play(["wait OnLobbyLoadingComplete 60", "tour Knight", "expect PlayStatistics.Current.FreespinFeatureHits >= 3", "quit"]);

        run.AssertPassed();
        Assert.Contains("OnSpinCancelled", posted);
        Assert.Contains("OnAutoSpinStart", posted);
    }
}
