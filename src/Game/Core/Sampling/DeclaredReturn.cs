namespace Brightwin;

/// <summary>What a machine declares to return, what its tables return, and how far off a sample may be.</summary>
public sealed record DeclaredReturn(decimal Return, decimal OfTables, decimal Deviation)
{
    public static DeclaredReturn Of(MachineKind kind)
    {
        using var world = new World();
        var machine = kind.Create();
        return new(machine.expectedRTP, machine.tableRTP, machine.expectedRTPDeviation);
    }

    /// <summary>Whether a sample agrees with it: chance alone may put it off by up to four standard errors.</summary>
    public bool Allows(MachineSample sample) =>
        Math.Abs(sample.Return - (double)OfTables) <= Math.Max((double)Deviation, 4 * sample.StandardError);
}
