namespace Brightwin.Machines;

/// <summary>A machine on which whole reels are wild before the spin begins. Its free spins have strips of their own.</summary>
public abstract class WholeWildReelsSlotMachine(int freeSpins, float tensionPerReel) : BonusReelsSlotMachine([0, 2, 4], freeSpins, tensionPerReel)
{
    /// <summary>The sets that five reels can form.</summary>
    protected const int Sets = 32;

    /// <summary>What paid and free spins have brought, for each set of wild reels.</summary>
    protected readonly SpinSample[] sampleMGWilds = SpinSample.Several(Sets), sampleFGWilds = SpinSample.Several(Sets);

    /// <summary>The wild reels of the spin: one bit a reel, the lowest for the first.</summary>
    public int wildReels { get; protected set; }

    protected override bool paysLeadingWilds => true;

    public bool IsWildReel(int reel) => Holds(wildReels, reel);

    protected override bool IsKnownAhead(int reel) => IsWildReel(reel) || base.IsKnownAhead(reel);

    protected static bool Holds(int set, int reel) => (set >> reel & 1) != 0;

    /// <summary>A set as reports write it: "-w--w".</summary>
    protected string Pattern(int set) => string.Concat(Enumerable.Range(0, numberOfReels).Select(reel => Holds(set, reel) ? 'w' : '-'));

    /// <summary>
    /// Makes the reels wild whose meter is full or still runs. A full one turns into as many wild spins as it took
    /// tokens, counted below 0.
    /// </summary>
    protected void TakeWildReelsFrom(int[] meters, int full)
    {
        wildReels = 0;

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (meters[reel] >= full) meters[reel] = -full;
            if (meters[reel] < 0) wildReels |= 1 << reel;
        }
    }

    protected override int freespinReelData => 1;

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();

        for (var reel = 0; reel < numberOfReels; reel++)
        {
            stops[reel] = DrawStop(reel, debugStops);
            if (IsWildReel(reel)) FillReel(reel, SYMBOL_WILD);
            else ShowStop(reel);
            CountReel(reel);
        }
    }

    protected override void LogSample()
    {
        base.LogSample();
        if (spinType == SpinType.NORMAL) sampleMGWilds[wildReels].Add(finalCreditPayout, 0, freespinFeatureTriggered, false);
        if (spinType == SpinType.FREESPIN) sampleFGWilds[wildReels].Add(finalCreditPayout, 0, false, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleMGWilds.Concat(sampleFGWilds)) sample.Clear();
    }

    /// <summary>Lines of a report: what a game has returned, in all and with each of these sets.</summary>
    protected string ShareLines(string game, SpinSample total, SpinSample[] bySet, IEnumerable<int> sets) =>
        $"        {game} total       :  {perc(total.Win, sampleSpend)}\n"
        + string.Concat(sets.Select(set => $"            {Pattern(set)}      :  {perc(bySet[set].Win, sampleSpend)}\n"));

    protected string AverageLines(SpinSample[] bySet, IEnumerable<int> sets) =>
        string.Concat(sets.Select(set => $"        {Pattern(set)} avg pay  :  {report.BetsPerSpin(bySet[set])}\n"));
}
