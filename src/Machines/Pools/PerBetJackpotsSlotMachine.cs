namespace Brightwin.Machines;

/// <summary>A machine that keeps its jackpots for every bet apart: one record a bet, which begins with that bet.</summary>
public abstract class PerBetJackpotsSlotMachine(string storageKey, int recordSize) : OwnJackpotsSlotMachine(storageKey)
{
    readonly List<decimal[]> records = [];

    /// <summary>At another bet another jackpot would have been won.</summary>
    public override bool paysByItsBet => jackpotAwards.Count == 0;

    protected decimal[] SpinRecord => RecordFor(spinBetLevel);

    protected decimal[] SelectedRecord => RecordFor(SlotsEngine.betLevelSelection);

    protected override IEnumerable<decimal> StoredValues => records.SelectMany(record => record);

    /// <summary>Gives the jackpots of a record their first values.</summary>
    protected abstract void SetUpJackpots(decimal[] record);

    /// <summary>The total bet for which a record stands.</summary>
    protected decimal PriceOf(decimal[] record) => PlayPriceForBetLevel(record[0]);

    protected override void Restore(decimal?[] values)
    {
        records.Clear();
        if (values.Length % recordSize != 0)
        {
            ReportDamage();
            return;
        }

        foreach (var stored in values.Chunk(recordSize))
            if (!stored.Contains(null)) records.Add([.. stored.OfType<decimal>()]);
    }

    decimal[] RecordFor(decimal bet)
    {
        foreach (var known in records)
            if (known[0] == bet) return known;

        var record = new decimal[recordSize];
        record[0] = bet;
        SetUpJackpots(record);
        records.Add(record);
        return record;
    }
}
