namespace Brightwin.Desktop;

/// <summary>sample MACHINE [--spins N] [--seed S] [--natural]: measures what a machine pays.</summary>
public static class SampleCommand
{
    public static CommandResult Run(Arguments arguments)
    {
        var natural = arguments.Flag("natural");
        var spins = arguments.Option("spins", 10_000_000L);
        var seed = arguments.Option("seed", 1UL);
        var machine = Arguments.ParseName<MachineType>(arguments.Word("The machine"));
        arguments.End();
        if (spins < 1) throw new ArgumentException("--spins must be at least 1.");

        var sample = new MachineSampler(machine, spins, seed, natural).Run();

        return new CommandResult(new Dictionary<string, object>
        {
            ["machine"] = machine.ToString(),
            ["spins"] = sample.Spins,
            ["return"] = Math.Round(sample.Return, 6),
            ["standardError"] = Math.Round(sample.StandardError, 6),
            ["hitRate"] = Math.Round(sample.HitRate, 6),
            ["freeSpinRate"] = Math.Round(sample.FreeSpinRate, 6),
            ["spinsPerSecondPerCore"] = Math.Round(sample.Spins / sample.ProcessorSeconds),
        });
    }
}
