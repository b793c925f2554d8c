namespace Brightwin.Machines;

/// <summary>
/// Wilds on the second and fourth of five reels are held: enough of them in a paid spin for one respin, and both reels
/// full in a free spin for three more of those.
/// </summary>
public abstract class HeldWildsSlotMachine(int wildsForRespin) : BonusReelsSlotMachine([0, 1, 2, 3, 4], freeSpins: 14, tensionPerReel: 3)
{
    protected const int WildsOfBothReels = 6;
    const int HeldFreeSpins = 3;
    const string TopSymbol = "10";

    internal static readonly int[] wildReels = [1, 3];

    /// <summary>Free spins for which the two reels are still held.</summary>
    [field: Remembered] public int freespinRespins { get; set; }

    protected override bool changesAtStop => EarnsRespin;

    bool EarnsRespin => isMainSpin && numWildSymbols >= wildsForRespin && !freespinFeatureTriggered;

    /// <summary>Respins are played on the paid strips, with the top symbol in place of every bonus symbol.</summary>
    protected void SetStrips(string[] paid, string[] free) =>
        reelsData = Strips([.. paid, .. paid.Select(strip => strip.Replace(SYMBOL_FREESPIN, TopSymbol)), .. free]);

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("respin", () => NextToken() == SpinType.RESPIN) { DrawUntil = () => EarnsRespin },
        new("held-free-spins", () => freeGameRespin) { Inside = "free-spins", DrawUntil = () => numWildSymbols >= WildsOfBothReels },
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        currentReelData = spinType switch { SpinType.RESPIN => 1, SpinType.FREESPIN => 2, _ => 0 };
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        FillLockedCells(SYMBOL_WILD);
    }

    protected override void ActuateResults()
    {
        if (EarnsRespin) HoldWilds(SpinType.RESPIN, 1);
        if (spinType == SpinType.RESPIN) Array.Clear(symbolsLocked);
        if (spinType == SpinType.FREESPIN) EndFreeSpin();
        base.ActuateResults();
    }

    void EndFreeSpin()
    {
        if (freespinRespins > 0)
        {
            // the last of the round ends it too, whoever has taken the others away
            freespinRespins = NextToken() == SpinType.FREESPIN ? freespinRespins - 1 : 0;
            if (freespinRespins == 0) Array.Clear(symbolsLocked);
        }
        else if (numWildSymbols >= WildsOfBothReels)
        {
            freespinRespins = HeldFreeSpins;
            HoldWilds(SpinType.FREESPIN, HeldFreeSpins);
        }

        freeGameRespin = freespinRespins > 0;
    }

    protected virtual void HoldWilds(SpinType kind, int spins)
    {
        InsertToken(kind, spinBetLevel, spins);
        LockCellsOf(SYMBOL_WILD);
    }
}
