namespace Brightwin;

/// <summary>What a number of paid spins, with all that they led to, has brought.</summary>
public sealed record MachineSample
{
    public long Spins { get; private set; }

    /// <summary>Paid spins that paid or triggered something.</summary>
    public long Hits { get; private set; }

    public long FreeSpinTriggers { get; private set; }

    /// <summary>Paid spins that outcome control had drawn more than once.</summary>
    public long Redrawn { get; private set; }

    public long Visits { get; private set; }

    /// <summary>Visits that ended because the player could afford no more spin.</summary>
    public long VisitsWithoutCredits { get; private set; }

    public decimal Spent { get; private set; }

    public decimal Won { get; private set; }

    double squares;

    public double ProcessorSeconds { get; init; }

    public double Return => (double)(Won / Spent);

    public double HitRate => (double)Hits / Spins;

    public double FreeSpinRate => (double)FreeSpinTriggers / Spins;

    /// <summary>Standard error of the return.</summary>
    public double StandardError => Math.Sqrt(Math.Max(squares / Spins - Return * Return, 0) / Spins);

    public void CountPaidSpin(SlotMachine machine)
    {
        Spins++;
        if (machine.finalCreditPayout > 0 || machine.anyFeatureHit) Hits++;
        if (machine.freespinFeatureTriggered) FreeSpinTriggers++;
        if (machine.wish.lastSpinRetried) Redrawn++;
    }

    public void CountVisit(bool withoutCredits)
    {
        Visits++;
        if (withoutCredits) VisitsWithoutCredits++;
    }

    public void CountSequence(decimal won, decimal price)
    {
        Spent += price;
        if (won == 0) return;
        Won += won;
        var ratio = (double)won / (double)price;
        squares += ratio * ratio;
    }

    public static MachineSample operator +(MachineSample a, MachineSample b) => new()
    {
        Spins = a.Spins + b.Spins,
        Hits = a.Hits + b.Hits,
        FreeSpinTriggers = a.FreeSpinTriggers + b.FreeSpinTriggers,
        Redrawn = a.Redrawn + b.Redrawn,
        Visits = a.Visits + b.Visits,
        VisitsWithoutCredits = a.VisitsWithoutCredits + b.VisitsWithoutCredits,
        Spent = a.Spent + b.Spent,
        Won = a.Won + b.Won,
        squares = a.squares + b.squares,
    };
}
