namespace Brightwin;

/// <summary>
/// What the sampled spins of one kind have brought. A machine has four, and a counter's flat name is record and member:
/// sampleMG_Win is sampleMG.Win, sampleFG_RespinWin is sampleFG_Respin.Win, sampleFG_Respins is sampleFG_Respin.Spins.
/// </summary>
public sealed class SpinSample
{
    public int Spins { get; set; }

    /// <summary>Spins with a payout or a trigger.</summary>
    public int Hits { get; set; }

    /// <summary>Credits won without those of the second feature.</summary>
    public decimal Win { get; set; }

    /// <summary>Triggers of the free spins.</summary>
    public int PriTrigs { get; set; }

    /// <summary>Triggers of the second feature, the mini-game.</summary>
    public int SecTrigs { get; set; }

    /// <summary>Credits won by the second feature.</summary>
    public decimal SecWin { get; set; }

    public decimal Total => Win + SecWin;

    /// <summary>Empty ones, for a machine that counts its kinds of spins apart.</summary>
    public static SpinSample[] Several(int count) => [.. Enumerable.Range(0, count).Select(_ => new SpinSample())];

    public void Add(decimal payout, decimal feature, bool primary, bool secondary)
    {
        Spins++;
        if (payout > 0 || primary || secondary) Hits++;
        if (payout != 0) Win += payout - feature;
        if (feature != 0) SecWin += feature;
        if (primary) PriTrigs++;
        if (secondary) SecTrigs++;
    }

    public void Clear()
    {
        Spins = Hits = PriTrigs = SecTrigs = 0;
        Win = SecWin = 0;
    }
}
