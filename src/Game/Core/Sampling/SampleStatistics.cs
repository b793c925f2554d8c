using System.Text;
using static Brightwin.SlotMachine;

namespace Brightwin;

/// <summary>How a sample's wins are spread over their sizes, and which symbols its boards have shown.</summary>
public sealed class SampleStatistics(SlotMachine machine, SymbolTable symbols)
{
    /// <summary>Sequences by what they returned, in steps of half the price; the last place takes all from 20 prices on.</summary>
    readonly int[] sampleStatCounts = new int[41];

    readonly long[] symbolSamples = new long[byte.MaxValue + 1];

    /// <summary>The symbols in the order in which they were first seen.</summary>
    readonly List<byte> seen = new(byte.MaxValue);

    /// <summary>What the running sequence, a paid spin with all that it led to, has cost and won.</summary>
    decimal sampleStatSpend, sampleStatResult;

    int sampleStatSpendCount, sample5RowCount;

    /// <summary>How often each symbol was seen on the sampled boards.</summary>
    public IReadOnlyDictionary<string, long> sampleSymbolCount =>
        new OrderedDictionary<string, long>(seen.Select(number => KeyValuePair.Create(symbols[number], symbolSamples[number])));

    /// <summary>Counts the spin that the machine has just paid out.</summary>
    internal void Add(decimal price, byte[] cells)
    {
        if (machine.spinType == SpinType.NORMAL)
        {
            sampleStatSpendCount++;
            sampleStatSpend = price;
        }

        sampleStatResult += machine.finalCreditPayout;
        if (machine.NextToken() == SpinType.NONE && machine.spinType != SpinType.BONUS) EndSequence();

        foreach (var symbol in cells)
            if (symbolSamples[symbol]++ == 0) seen.Add(symbol);
        sample5RowCount += machine.fullWinningLines.Count;
    }

    void EndSequence()
    {
        if (sampleStatSpend <= 0 || sampleStatResult <= 0) return;
        var band = (int)Math.Min(sampleStatResult / sampleStatSpend * 2, sampleStatCounts.Length - 1);
        sampleStatCounts[band]++;
        sampleStatResult = 0;
    }

    internal void Clear()
    {
        sampleStatSpendCount = sample5RowCount = 0;
        sampleStatResult = 0;
        Array.Clear(sampleStatCounts);
        Array.Clear(symbolSamples);
        seen.Clear();
    }

    internal string BandReport()
    {
        var text = new StringBuilder($"-=-=-=-  Stats  for {sampleStatSpendCount} spends (SpinType.NORMAL paid for)  {machine.type}\n");
        foreach (var count in sampleStatCounts) text.Append(div(count, sampleStatSpendCount, 4)).Append('\n');
        return text.ToString();
    }

    internal string SymbolReport()
    {
        var text = new StringBuilder($"*#*#*#*  Symbol Counts  for {sampleStatSpendCount} spends (SpinType.NORMAL paid for)  {machine.type}\n");
        foreach (var (code, count) in sampleSymbolCount) text.Append($"'{code}' - {div(count, sampleStatSpendCount, 2)} per spin\n");
        return text.Append($"5 in a row rate - {div(sample5RowCount, sampleStatSpendCount, 2)} per spin\n").ToString();
    }
}
