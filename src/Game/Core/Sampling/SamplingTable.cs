using static Brightwin.SlotMachine;

namespace Brightwin;

/// <summary>
/// A file with a row for each paid spin that a machine samples: what had been promised before each reel, and what was
/// paid, in play prices. Only boards of three and five reels have one.
/// </summary>
public sealed class SamplingTable(SlotMachine machine)
{
    /// <summary>Of the present paid spin what was promised before every reel, then the payout.</summary>
    readonly List<string> sampleAntData = [];

    TextWriter? file;

    internal bool IsOpen => file is not null;

    internal void Open(string? path)
    {
        if (path is null || machine.numberOfReels is not (3 or 5)) return;
        file = new StreamWriter(path);
        WriteRow([.. Enumerable.Range(1, machine.numberOfReels).Select(reel => "reel " + reel), "payout"]);
    }

    internal void AddPromise(decimal promised) => sampleAntData.Add(promised == 0 ? "0" : InPrices(promised));

    internal void EndSpin()
    {
        // some machines never promise anything
        while (sampleAntData.Count < machine.numberOfReels) AddPromise(0);
        sampleAntData.Add(InPrices(machine.finalCreditPayout));
        WriteRow([.. sampleAntData]);
        Clear();
    }

    internal void Clear() => sampleAntData.Clear();

    internal void Write(string format, object[] args) => file?.WriteLine(format, args);

    internal void Close()
    {
        file?.Dispose();
        file = null;
    }

    string InPrices(decimal credits) => div(credits, machine.currentPlayPrice, 1);

    void WriteRow(string[] row) => machine.WriteSamplingFile(string.Join(",", row.Select((_, column) => "{" + column + "}")), row);
}
