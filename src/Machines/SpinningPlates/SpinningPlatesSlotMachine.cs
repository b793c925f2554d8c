using System.Text;

namespace Brightwin.Machines;

/// <summary>Fifty lines; two plates turn their reel wild for two paid spins, and in free spins a wild reel walks to the right.</summary>
public sealed class SpinningPlatesSlotMachine() : WholeWildReelsSlotMachine(freeSpins: 10, tensionPerReel: 5)
{
    /// <summary>Plates that fill a meter, and the wild spins that they buy.</summary>
    public const int FullMeter = 2;

    const int Reels = 5;

    [field: Remembered] public int freeSpinWildReel { get; set; }

    /// <summary>The plates of each reel; below 0, the wild spins that it has left.</summary>
    [field: Remembered] public int[] wildReelTokens { get; set; } = new int[Reels];

    /// <summary>The total bet to which the meters belong.</summary>
    [field: Remembered] public decimal featureBet { get; set; }

    /// <summary>The spin takes plates and wild reels from the meters. Those of free time leave them as they are, for the player's own bet.</summary>
    public bool usesMeters { get; private set; }

    public override bool owesNextSpin => base.owesNextSpin || wildReelTokens.Any(plates => plates is < 0 or >= FullMeter);

    public override decimal expectedRTP => 0.9488m;

    protected override void InitMachineData()
    {
        type = MachineType.SpinningPlates;
        numberOfReels = Reels;
        numberOfRows = 4;
        lineStrings = Lines(PayLines.Fifty);
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03"];

        minigameSymbolsToTrigger = 1;

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,3,5 to trigger (10 spins)\n* wild reel, move each spin";
        minigameSymbolInfo = "Trigger Stack Tokens\n* tokens advance wild stack feature\n* 2 tokens on a reel gives 2 spins with wilds";

        payoutData = Pays(
            "03 04: 0 5 15 35",
            "05 06: 0 5 15 45",
            "07 08: 0 7 25 50",
            "09 10: 0 10 30 75",
            "wi: 0 15 60 150",
            "bo mg: 0 0 0 0");

        reelsData = Strips(SpinningPlatesStrips.All);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered) { Switch = DebugSwitch.Freespin },
        new("wild-reel", () => spinType == SpinType.NORMAL && wildReels != 0)
        {
            DrawUntil = () => wildReels != 0 || HasSymbolInReel(SYMBOL_MINIGAME, 1),
            Spins = FullMeter + 1 + MachineFeature.SpareSpins,
        },
    ];

    protected override void OneTimeSpinPrep()
    {
        wildReels = spinType == SpinType.FREESPIN ? 1 << freeSpinWildReel : 0;
        usesMeters = spinType == SpinType.NORMAL && !SlotsEngine.IsSpinFree;
        if (!usesMeters) return;

        var bet = spinBetLevel * spinLineLevel;
        if (bet != featureBet) Array.Clear(wildReelTokens);
        featureBet = bet;
        TakeWildReelsFrom(wildReelTokens, FullMeter);
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        if (freespinFeatureTriggered) freeSpinWildReel = 0;
    }

    // plates pay nothing and start no game
    protected override void TallyMinigameFeature() { }

    protected override void ActuateResults()
    {
        if (usesMeters) CountPlates();
        if (spinType == SpinType.FREESPIN) freeSpinWildReel = (freeSpinWildReel + 1) % Reels;
        base.ActuateResults();
    }

    void CountPlates()
    {
        for (var reel = 0; reel < Reels; reel++)
            if (wildReelTokens[reel] < 0 || HasSymbolInReel(SYMBOL_MINIGAME, reel))
                wildReelTokens[reel]++;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    public override void AddMinigameScatter()
    {
        if (spinType == SpinType.FREESPIN) return;
        AddOnePerReel(SYMBOL_MINIGAME, Enumerable.Range(0, Reels).Where(_ => RandomSet.singleInRange(1, 3) > 1), Reels);
    }

    protected override string ReturnReport()
    {
        var sets = Enumerable.Range(0, Sets);

        var text = new StringBuilder(report.Head())
            .Append(ShareLines("MG", sampleMG, sampleMGWilds, sets))
            .Append(ShareLines("FG", sampleFG, sampleFGWilds, []))
            .Append("\n    Main Game\n" + AverageLines(sampleMGWilds, sets));

        if (sampleFG.Spins > 0) text.Append($"    Free Game\n        avg spins      :  {div(sampleFG.Spins, sampleMG.PriTrigs, 2)}\n");
        if (sampleFG.Hits > 0)
            text.Append($"        hitrate        :  {perc(sampleFG.Hits, sampleFG.Spins)}, every {div(sampleFG.Spins, sampleFG.Hits, 2)}\n");
        return text.ToString();
    }
}
