/*
 * Plays a five-reel, four-row slot in which a weighted roll decides how many wilds land on the
 * stopped reels. TallyMinigameFeature rolls the number, then ActuateResults has the base class
 * choose the cells, sets off the TNT among them and has the base class write the wilds and judge
 * the lines again. The array wildLandings carries the marks between these steps, so their order
 * matters.
 */
namespace Brightwin.Machines;

/// <summary>Forty lines without a wild on the strips: wilds land at random, and one that hits TNT turns its neighbours wild too.</summary>
public sealed class MineCartSlotMachine : LandingWildsSlotMachine
{
    const string SYMBOL_TNT = "10";
    const int WeightOfNoWilds = 880000;

    const string Forty = "00000 11111 22222 33333 12321 21012 00123 33210 10001 23332 01233 32100 10121 23212 01010 "
        + "32323 12101 21232 01110 32223 11233 22100 11011 22322 12223 21110 00100 33233 01223 32110 "
        + "00012 33321 10012 23321 01123 32210 10123 23210 01232 32101";

    /// <summary>
    /// These weights add up to 157555. With WeightOfNoWilds the total is 1037555, so about 15 in
    /// 100 paid spins land wilds. The free spin roller gets no entry for zero, so each free spin
    /// rolls at least one.
    /// </summary>
    static readonly (int Wilds, int Weight)[] wildCounts =
    [
        (1, 30000), (2, 30000), (3, 30000), (4, 35000), (5, 15000), (6, 8000),
        (7, 5000), (8, 3000), (9, 1000), (10, 500), (12, 50), (15, 5),
    ];

    readonly RandomSet wildCountRoller = new() { replacement = true }, freespinWildCountRoller = new() { replacement = true };

    public override decimal expectedRTP => 0.9518m;

    /// <summary>More than its lines: the wilds pay too well for forty.</summary>
    public override decimal betBaseMult => 72;

    protected override int FreeSpins => 7;

    protected override void InitMachineData()
    {
        base.InitMachineData();
        type = MachineType.MineCart;
        lineStrings = Lines(Forty);
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,3,5\n* 7 spins";
        // No strip contains the wild, so it is added to the symbols by hand.
        allSymbols.Add(SYMBOL_WILD);

        payoutData = Pays(
            "04 05: 0 2 15 45",
            "06 07: 0 4 25 55",
            "08 09: 0 8 40 75",
            "10: 0 15 60 100",
            "wi: 0 25 65 125",
            "bo: 0 0 0 0");

        // The first five strips serve paid spins and have bo on reels 1, 3 and 5. The other five
        // are for free spins and have no bo, so those cannot bring up new free spins by
        // themselves.
        reelsData = Strips(
            "09 07 04 08 05 10 08 09 07 06 bo 05 04 08 07 bo 09 06 10 08 06 04 07 08 06 05",
            "09 08 10 08 07 10 06 07 05 06 08 04 07 06 09 08 05 07 09 08 04 06 05 04",
            "09 05 08 06 10 08 07 06 08 07 05 10 04 08 07 09 bo 06 04 09 06 05 07 08 04",
            "09 05 08 10 07 04 06 08 10 05 07 06 04 08 07 09 08 07 10 06 09 08 04 05 06",
            "09 10 08 05 10 07 08 06 05 10 07 06 04 08 07 09 04 08 06 09 04 05 bo 06 08 07",
            "09 07 04 08 05 10 08 09 07 06 10 05 04 08 07 10 09 06 10 08 06 04 07 08 06 05",
            "09 08 10 08 07 10 06 07 05 06 08 04 07 06 09 08 05 07 09 08 04 06 05 04",
            "09 05 08 06 10 08 07 06 08 07 05 10 04 08 07 09 10 06 04 09 08 05 07 08 04",
            "09 05 08 10 07 04 06 08 10 05 07 06 04 08 07 09 08 07 10 06 09 08 04 05 06",
            "09 10 08 05 10 07 08 06 05 10 07 06 10 08 07 09 10 08 06 09 04 05 10 06 08 07");

        wildCountRoller.add(0, WeightOfNoWilds);
        foreach (var (wilds, weight) in wildCounts)
        {
            wildCountRoller.add(wilds, weight);
            freespinWildCountRoller.add(wilds, weight);
        }
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("blast", () => wildLandings.Cast<WildLanding>().Contains(WildLanding.BigWild))
        {
            DrawUntil = () => wildCountRoll >= 6 && GetResultsSymbolCount(SYMBOL_TNT) >= 3,
            Spins = 10,
        },
    ];

    /// <summary>
    /// Spin types other than these three roll no wilds, and ActuateResults then leaves the board
    /// alone.
    /// </summary>
    protected override void TallyMinigameFeature()
    {
        wildCountRoll = spinType switch
        {
            SpinType.NORMAL or SpinType.BONUS => wildCountRoller.roll(),
            SpinType.FREESPIN => freespinWildCountRoller.roll(),
            _ => 0,
        };
        minigameFeatureTriggered = wildCountRoll > 0;
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (wildCountRoll == 0) return;
        ChooseLandings();
        SetOffCharges();
        LandWilds();
    }

    /// <summary>
    /// Must run before LandWilds, which writes wilds over the TNT that is looked for here.
    /// </summary>
    void SetOffCharges()
    {
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                if (wildLandings[reel, row] == WildLanding.Wild && slotResults[reel, row] == SYMBOL_TNT)
                    wildLandings[reel, row] = WildLanding.BigWild;

        // Splashing waits until all charges are found. Done in one pass, a splash could overwrite
        // a landed wild on a later TNT cell, and that charge would not go off. TNT that is merely
        // splashed sets off nothing.
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                if (wildLandings[reel, row] == WildLanding.BigWild)
                    SplashAround(reel, row);
    }

    /// <summary>
    /// The block of three by three is cut off at the edges: a blast in a corner reaches three
    /// neighbours, one in the middle eight. Other charges keep their mark, while plain landed wilds
    /// become splashes.
    /// </summary>
    void SplashAround(int blastReel, int blastRow)
    {
        for (var reel = Math.Max(blastReel - 1, 0); reel <= Math.Min(blastReel + 1, Reels - 1); reel++)
            for (var row = Math.Max(blastRow - 1, 0); row <= Math.Min(blastRow + 1, Rows - 1); row++)
                if (wildLandings[reel, row] != WildLanding.BigWild)
                    wildLandings[reel, row] = WildLanding.BigWildSplash;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(15, 5, 3);
    }

    /// <summary>
    /// Visits reels 0, 2 and 4, where the bonus symbols are, and stops at the first for which
    /// ExciteSymbols returns false.
    /// </summary>
    protected override void SetNearHit()
    {
        for (var reel = 0; reel < Reels; reel += 2)
        {
            if (reel > 0) AnticipateBonus(reel, 2 * reel);
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    protected override void SetFreespinNearMiss() { }

    protected override string ReturnReport() => report.Head()
        + $"        MG             :  {perc(sampleMG.Win, sampleSpend)}\n" + LinesByCount(sampleWildCounts, 0, ReportLine)
        + $"        FG             :  {perc(sampleFG.Win, sampleSpend)}\n" + LinesByCount(sampleFreespinWildCounts, 0, ReportLine);

    /// <summary>
    /// The average is taken over hits, not spins, so spins that paid nothing do not lower it.
    /// </summary>
    string ReportLine(int wilds, SpinSample sample) =>
        $"            {wilds} wilds       :  {perc(sample.Win, sampleSpend)}     avg pay: {div(sample.Win / currentPlayPrice, sample.Hits, 2)}x bet\n";
}
