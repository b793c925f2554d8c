using static Brightwin.Desktop.Situation;

namespace Brightwin.Desktop;

/// <summary>
/// Leaves a machine while its reels turn, as one who closes the window or goes straight on to another machine. What a reel has
/// shown must be played out, a spin that has shown nothing must wait, and either is paid for and counted once.
/// </summary>
sealed class LeftSpins(DriveRun run, string name, string table)
{
    const float LongestSpin = 60, SecondsBehindWindow = 3;
    const int LongestWait = 10, MostWatched = 1;

    enum Moment { NothingSeen, FirstReelStands, LastReelTurns, WaitsBehindWindow }

    enum Way { Window, OtherMachine }

    static Reel[] Reels => ReelsManager.Instance!.reels;

    static int Turning => Reels.Count(reel => reel.GetReelState() == Reel.ReelState.spinning);

    [Step("leave-spins MACHINE [TABLE]", "forces its features, and leaves it by the window and into another machine while the reels turn or the spin waits behind the settings; adds to a table what stood and what was paid")]
    static string? LeaveAll(DriveRun run, string rest)
    {
        var words = DriveScript.Words(rest);
        if (words.Length is 0 or > 2) throw new ArgumentException("leave-spins needs a machine, and may have the file of a table.");
        return new LeftSpins(run, words[0], words.ElementAtOrDefault(1) ?? "").LeaveAll();
    }

    string? LeaveAll()
    {
        var turn = 0;
        foreach (var moment in Enum.GetValues<Moment>().Reverse())
        {
            foreach (var way in Enum.GetValues<Way>())
            {
                if (MachineSteps.Enter(run, name) is { } closed) return closed;
                // whoever has to tap for a feature stays to see it
                var features = SlotMachine.Current.Features.Where(one => one.Taps.Length == 0 && SpinsBefore(one) <= MostWatched).DefaultIfEmpty(new("big-win", () => true)).ToList();
                var feature = features[turn++ % features.Count];
                if (Leave(feature, moment, way) is { } failure) return $"{feature.Name}, {moment}, {way}: {failure}";
            }
        }
        return PlayOn.Prove(run);
    }

    /// <summary>The spins that lead up to a feature, as one that warms a machine up.</summary>
    static int SpinsBefore(MachineFeature feature) => Math.Max(feature.Spins - MachineFeature.SpareSpins - 1, 0);

    string? Leave(MachineFeature feature, Moment moment, Way way)
    {
        if (PlayOn.Rest(run) is { } restless) return restless;
        var machine = SlotMachine.Current;
        var forced = machine.ForceFeature(feature.Name);
        for (var watched = 0; watched < SpinsBefore(feature); watched++)
            if (PlayOn.Prove(run) is { } broken) return broken;

        PlayOn.AffordSpin();
        run.Ledger.Begin();
        // what earlier spins have promised couldn't come on another visit
        var isKept = moment == Moment.NothingSeen && !machine.owesNextSpin;
        var (price, spins, paidSpins) = (machine.noCharge ? 0 : machine.currentPlayPrice, App.Player.LifetimePlays, PlayStatistics.Current.PaidSpins);

        run.Heard.Clear();
        PressSpin();
        if (!run.Until(() => run.Heard.Has(moment == Moment.NothingSeen ? News.OnSlotsEngine_SpinStarted : News.OnSpinStarted), LongestSpin)) return "it doesn't spin: " + Describe();
        var (atStart, credits) = (Turning, App.Player.credits);
        if (moment == Moment.WaitsBehindWindow && LookAway() is { } blind) return blind;
        if (!run.Until(() => moment is Moment.NothingSeen or Moment.WaitsBehindWindow || Turning <= (moment == Moment.FirstReelStands ? atStart - 1 : 1), LongestSpin)) return "the reels don't stop: " + Describe();

        var board = moment == Moment.NothingSeen ? "" : Board(machine);
        if (way == Way.Window) run.Restart();
        else if (!LevelManager.Instance!.Enter(name == "Knight" ? "WaysOne" : "Knight")) return "no other machine can be entered";

        var waits = UnfinishedSpin.Waits(machine.levelName);
        if (waits != isKept) return waits ? "what a reel had shown was lost" : "a spin that had shown nothing was played out";
        // one that may take several spins may still be on its way
        if (!waits && feature.Spins == 1 && !forced.HasCome) return "the feature was lost";

        if (MachineSteps.Enter(run, name) is { } closed) return closed;
        for (var seconds = 0; seconds == 0 || SlotsEngine.Instance.IsPaidSpinWaiting; seconds++)
        {
            if (seconds > LongestWait) return "the spin that waits doesn't come by itself: " + Describe();
            run.Host.Run(1);
            if (PlayOn.Rest(run) is { } endless) return endless;
        }

        var (played, won) = (App.Player.LifetimePlays - spins, App.Player.credits - credits);
        if (table != "") File.AppendAllText(table, $"| {name} | {machine.type} | {feature.Name} | {moment} | {way} | {board} | {price:0} | {won:0} | {played} |\n");
        if (run.Ledger.Bets != price) return $"{run.Ledger.Bets} were paid for a spin that costs {price}";
        return PlayStatistics.Current.PaidSpins - paidSpins is var counted and not 1 ? $"the spin counts {counted} times" : null;
    }

    /// <summary>The player opens the settings as the reels turn, and they come to rest behind them.</summary>
    string? LookAway()
    {
        if (!run.Until(() => Taps.Find("SettingsButton") is not null, LongestSpin)) return "the settings can't be opened: " + Describe();
        Taps.Touch(Taps.Find("SettingsButton")!.Value.At);
        InputSteps.Finish(run);
        if (!run.Until(() => Find.One<SettingsWindow>() is { Running: true } && Turning == 0, LongestSpin)) return "the reels don't stop behind the settings: " + Describe();
        run.Host.Run(SecondsBehindWindow);
        return null;
    }

    /// <summary>The reels that stand, from the left; one that still turns is a dash.</summary>
    static string Board(SlotMachine machine) => string.Join(" ", Reels.Select(reel => reel.GetReelState() == Reel.ReelState.spinning
        ? "-"
        : string.Join("/", Enumerable.Range(0, machine.ReelHeight(reel.reelNumber)).Select(row => machine.GetSymbol(reel.reelNumber, row)))));
}
