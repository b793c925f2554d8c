using static Brightwin.ProgressiveJackpot;

namespace Brightwin;

/// <summary>The nine pots of the running game and the clock on which they grow. They grow only when they are read.</summary>
public sealed class JackpotPots
{
    public const float UsualRate = 0.3f;

    /// <summary>After a long gap only so many steps are drawn; the others are taken together, at their mean.</summary>
    const int MostDrawnSteps = 50;

    const int MostSteps = 10_000_000;

    static readonly PerGame<JackpotPots?> current = new((JackpotPots?)null);

    readonly Random rand = new(RandomSet.singleInRange(0, int.MaxValue - 1));
    double nextIncTime;

    JackpotPots() => All = [.. Enum.GetValues<Names>().Select(name => new ProgressiveJackpot(name, this))];

    /// <summary>
    /// The credits in which the pots of single machines are measured, here and on the server. Their odds are made for ten
    /// lowest bets a line, but any bet wins a whole pot: measured in lowest bets, those would win back far more than they cost.
    /// </summary>
    public static decimal PartnerUnit => Economy.lowestLadderBet / 10;

    /// <summary>None before they are loaded.</summary>
    public static JackpotPots? Current => current.Value;

    public IReadOnlyList<ProgressiveJackpot> All { get; }

    /// <summary>Seconds of game time for each step of growth.</summary>
    public float INC_RATE { get; private set; } = UsualRate;

    /// <summary>The pots as they were stored, or new ones; the first call also asks the server for the true ones.</summary>
    public static JackpotPots Load()
    {
        if (current.Value is { } loaded) return loaded;

        var pots = current.Value = new();
        foreach (var pot in pots.All) pots.Seed(pot);
        pots.SetRate(JackpotRecords.LoadJackpots(pots.All));
        pots.RefreshAll();
        JackpotSync.SyncJackpots();
        return pots;
    }

    /// <summary>Takes another interval, and lets a whole one pass before the next step.</summary>
    internal void SetRate(float seconds)
    {
        INC_RATE = seconds > 0 && float.IsFinite(seconds) ? seconds : UsualRate;
        nextIncTime = World.Current.Now + INC_RATE;
    }

    /// <summary>Takes the steps that are due.</summary>
    internal void RequestRecalc()
    {
        var now = World.Current.Now;
        if (nextIncTime >= now) return;

        var steps = (int)Math.Min(Math.Ceiling((now - nextIncTime) / INC_RATE), MostSteps);
        nextIncTime = Math.Max(nextIncTime + steps * (double)INC_RATE, now);

        var drawn = Math.Min(steps, MostDrawnSteps);
        for (var i = 0; i < All.Count; i++)
        {
            var pot = All[i];
            for (var step = 0; step < drawn; step++) pot.BaseValue += pot.StepOfGrowth(rand.NextDouble());
            pot.BaseValue += (steps - drawn) * pot.StepOfGrowth(0.5);
        }
        RefreshAll();
    }

    void RefreshAll()
    {
        for (var i = 0; i < All.Count; i++) All[i].Refresh();
    }

    void Seed(ProgressiveJackpot pot)
    {
        (pot.Factors, pot.BaseValue) = pot.Name switch
        {
            Names.Standard => Main(new(10, 1m / 30800, 1m / 26800, 15), spread: 2),
            Names.Mega => Main(new(100, 1m / 3080, 1m / 2680, 300), spread: 100),
            Names.Epic => Main(new(1000, 1m / 1848, 1m / 1608, 5000), spread: 1500),
            var name => Partner(PartnerTerms.Of(name)),
        };
        if (!pot.IsMain) pot.LastWin = new(Image: 0);
    }

    /// <param name="spread">How many packs above its start the pot may be found.</param>
    (JackpotFactors, decimal) Main(JackpotFactors factors, decimal spread) =>
        (factors, Math.Round(CreditPacks.First * (factors.Default + spread * (decimal)rand.NextDouble())));

    /// <summary>The pot is found at one to three times its base value.</summary>
    static (JackpotFactors, decimal) Partner(PartnerTerms terms)
    {
        const int largestStep = 10;
        var (baseValue, contribution, limit) = terms;
        var (unit, pack) = (PartnerUnit, CreditPacks.First);
        var factors = new JackpotFactors(baseValue * unit / pack, contribution * unit / pack, largestStep * contribution * unit / pack, limit * unit / pack);
        return (factors, Math.Round(baseValue * unit * RandomSet.singleInRange(10, 30) / 10));
    }
}

/// <summary>The pot of a single machine: what it starts from, its smallest step and its ceiling, all in <see cref="JackpotPots.PartnerUnit"/>.</summary>
public sealed record PartnerTerms(decimal BaseValue, decimal Contrib, decimal ValueLimit)
{
    public static PartnerTerms Of(Names pot) => pot switch
    {
        Names.CC_Major => new(25_000, 0.0075m, 10_000_000_000),
        Names.CC_Grand => new(1_250_000, 0.002m, 50_000_000_000),
        Names.DW_Mini => new(2_000, 0.01m, 10_000_000),
        Names.DW_Minor => new(10_000, 0.0075m, 10_000_000),
        Names.DW_Major => new(80_000, 0.0025m, 100_000_000),
        Names.DW_Grand => new(1_000_000, 0.001m, 1_000_000_000),
        _ => throw new ArgumentException($"{pot} belongs to no single machine."),
    };
}
