namespace Brightwin.Machines;

/// <summary>
/// A machine whose jackpots are a fixed number of total bets and a pool. Paid spins at any bet feed the same pools, and
/// one that is won starts again from nothing.
/// </summary>
/// <param name="jackpotContrib">The share of a paid bet that each pool gets, from that of the first tier on.</param>
public abstract class PoolsSlotMachine(string storageKey, int firstTier, decimal[] jackpotContrib) : OwnJackpotsSlotMachine(storageKey)
{
    protected const decimal UsualContrib = 0.005m;

    readonly decimal[] jackpotValues = new decimal[jackpotContrib.Length];

    /// <summary>What the free spins of the round have taken out of each pool.</summary>
    readonly decimal[] takenInRound = new decimal[jackpotContrib.Length];

    public override IEnumerable<int> Tiers => Enumerable.Range(firstTier, jackpotValues.Length);

    /// <summary>The part of this spin's awards that came out of the pools.</summary>
    protected decimal progressivePart { get; private set; }

    public override bool paysByItsBet => progressivePart == 0;

    /// <summary>Whether bets that can't win the pools feed them all the same.</summary>
    protected virtual bool EveryBetContributes => true;

    protected override IEnumerable<decimal> StoredValues => jackpotValues;

    /// <summary>What has grown in a jackpot.</summary>
    public decimal Pool(int tier) => HasPool(tier) ? jackpotValues[tier - firstTier] : 0;

    public override decimal GetJackpotValue(int tier) => Pool(tier) + FixedBets(tier) * currentPlayPrice;

    /// <summary>What a jackpot would pay to this spin.</summary>
    public virtual decimal GetJackpotAward(int tier) => (BetQualifies ? Pool(tier) : 0) + FixedBets(tier) * TotalBet;

    /// <summary>Notes the jackpot as won, and empties its pool if the bet has won that too.</summary>
    protected decimal WinJackpot(int tier)
    {
        var award = GetJackpotAward(tier);
        jackpotAwards.Add(new(tier, award));
        if (!HasPool(tier) || !BetQualifies) return award;

        progressivePart += Pool(tier);
        if (spinType == SpinType.FREESPIN) takenInRound[tier - firstTier] += Pool(tier);
        jackpotValues[tier - firstTier] = 0;
        return award;
    }

    protected override void OneTimeSpinPrep()
    {
        base.OneTimeSpinPrep();
        progressivePart = 0;
        if (isMainSpin) Array.Clear(takenInRound);
        if (spinType == SpinType.NORMAL && (EveryBetContributes || BetQualifies)) MakeJackpotContrib();
    }

    /// <summary>Who gives the round's winnings up for its replay has the pools again that were part of them.</summary>
    protected override void PrepareReplay()
    {
        using var write = Prefs.InOneWrite();
        ReplayedRound.Current.GoesBackToPots(takenInRound.Sum());
        for (var pool = 0; pool < jackpotValues.Length; pool++) jackpotValues[pool] += takenInRound[pool];
        Array.Clear(takenInRound);
        StoreState();
    }

    protected override void Restore(decimal?[] values)
    {
        for (var pool = 0; pool < jackpotValues.Length; pool++) jackpotValues[pool] = values.ElementAtOrDefault(pool) ?? 0;
    }

    protected string ShareLine(string label, decimal won) => $"        {label}{perc(won, sampleSpend)}\n";

    /// <summary>A line of the report on how often something came, or none if it never did.</summary>
    protected static string RateLine(string label, int spins, int times) => times > 0 ? $"        {label}{div(spins, times, 2)}\n" : "";

    protected static decimal[] UsualContribs(int pools) => [.. Enumerable.Repeat(UsualContrib, pools)];

    bool HasPool(int tier) => tier >= firstTier && tier - firstTier < jackpotValues.Length;

    void MakeJackpotContrib()
    {
        var bet = TotalBet;
        for (var pool = 0; pool < jackpotValues.Length; pool++)
            if (jackpotContrib[pool] != 0) jackpotValues[pool] += jackpotContrib[pool] * bet;
    }
}
