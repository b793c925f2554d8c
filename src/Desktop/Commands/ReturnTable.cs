using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>Samples every machine without outcome control, and holds what each pays against what it declares.</summary>
static class ReturnTable
{
    /// <summary>One machine after the other, each on all cores. Those that share their mathematics share their sample.</summary>
    public static CommandResult Print(Func<MachineKind, MachineSample> sampled)
    {
        var samples = new Dictionary<MachineKind, MachineSample>();
        var names = MachineNames.All();
        var off = new List<string>();
        Console.WriteLine("| machine | declared | sampled | deviation | standard error | verdict |\n|---|---|---|---|---|---|");

        foreach (var name in names)
        {
            var kind = MachineNames.Kind(name);
            var declared = DeclaredReturn.Of(kind);
            if (!samples.TryGetValue(kind, out var sample)) samples[kind] = sample = sampled(kind);
            if (!declared.Allows(sample)) off.Add(name);

            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"| {name} | {declared.Return:0.0000} | {sample.Return:0.0000} | {sample.Return - (double)declared.Return:+0.0000;-0.0000} | {sample.StandardError:0.0000} | {Verdict(declared, sample)} |"));
        }

        return new(new { machines = names.Count, off }, off.Count == 0);
    }

    static string Verdict(DeclaredReturn declared, MachineSample sample)
    {
        if (!declared.Allows(sample)) return "OFF";
        return declared.OfTables == declared.Return ? "agrees" : FormattableString.Invariant($"agrees with its tables: {declared.OfTables:0.0000}");
    }
}
