/*
 * Plays many spins of a machine and reports the return, its standard error and the rates of hits
 * and free spins. There are three ways through: a report returns the sampler's own account, a
 * natural run is judged against the declared return and can fail, and a run for a kind of player
 * adds figures on redrawn spins and empty purses without any verdict. A natural run of all
 * machines is handed to ReturnTable, which calls back for a sample of each kind.
 */
namespace Brightwin.Desktop;

/// <summary>Measures what a machine pays, by itself or to a kind of player with outcome control.</summary>
public static class SampleCommand
{
    [Command(
        "sample MACHINE|all [--player new|losing|winning|paying | --natural | --report [--table FILE.csv]] [--spins N] [--seed S] [--variant NAME]",
        "what a machine pays over many spins to a kind of player, or without outcome control, and then it fails when that isn't what the machine declares; with --report, its own account of where that comes from, and a table of what the reels of each spin promised and paid")]
    public static CommandResult Run(Arguments arguments)
    {
        var natural = arguments.Flag("natural");
        var report = arguments.Flag("report");
        var table = report ? arguments.Option("table", "") : "";
        // Null means no outcome control, which holds for both --natural and --report; the choice
        // of player is read only without them.
        PlayerKind? player = natural || report ? null : arguments.Choice("player", PlayerKind.New);
        var spins = arguments.Option("spins", natural ? 10_000_000L : 1_000_000L);
        var seed = arguments.Option("seed", 1UL);
        var variant = arguments.Variant();
        var machine = arguments.Word("The machine");
        arguments.End();
        if (spins < 1) throw new ArgumentException("--spins must be at least 1.");

        if (natural && machine == "all") return ReturnTable.Print(kind => new MachineSampler(kind, spins, seed, null, variant).Run());

        var sampler = new MachineSampler(MachineNames.Kind(machine), spins, seed, player, variant);
        if (report) return new CommandResult(new { machine, report = sampler.Report(table == "" ? null : table).Split('\n', StringSplitOptions.RemoveEmptyEntries) });
        var sample = sampler.Run();

        var result = new Dictionary<string, object>
        {
            ["machine"] = machine,
            ["spins"] = sample.Spins,
            ["return"] = Math.Round(sample.Return, 6),
            ["standardError"] = Math.Round(sample.StandardError, 6),
            ["hitRate"] = Math.Round(sample.HitRate, 6),
            ["freeSpinRate"] = Math.Round(sample.FreeSpinRate, 6),
            ["spinsPerSecondPerCore"] = Math.Round(sample.Spins / sample.ProcessorSeconds),
        };

        if (natural)
        {
            var declared = DeclaredReturn.Of(MachineNames.Kind(machine));
            result["declared"] = declared.Return;
            if (declared.OfTables != declared.Return) result["ofTables"] = declared.OfTables;
            if (declared.Allows(sample)) return new CommandResult(result);
            // Relative to the return of the tables, not a difference in points: a sample of 0.9405
            // against 0.9500 gives -0.01, told as "1.0% too little".
            var off = sample.Return / (double)declared.OfTables - 1;
            Console.Error.WriteLine(FormattableString.Invariant(
                $"{machine} returns {sample.Return:0.0000}, not {declared.OfTables:0.0000} as declared. It pays {Math.Abs(off):0.0%} too {(off < 0 ? "little" : "much")}: change strips or pays (--report shows where the return comes from), or let {nameof(SlotMachine.expectedRTP)} say what it returns."));
            return new CommandResult(result, false);
        }

        // Only a run for a kind of player gets here, since --report and --natural have returned
        // above; so player is not null.
        result["player"] = player.ToString()!;
        result["redrawnRate"] = Math.Round((double)sample.Redrawn / sample.Spins, 6);
        result["outOfCreditsRate"] = Math.Round((double)sample.VisitsWithoutCredits / sample.Visits, 6);
        return new CommandResult(result);
    }
}
