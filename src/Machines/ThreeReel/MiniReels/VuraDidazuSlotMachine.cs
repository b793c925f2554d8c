/*
 * Runs a five-reel machine that owns six small ones, two for each middle reel. PrepMachine spins
 * all six with every draw of the large board, before it is known which will be seen.
 * TallyMinigameFeature then hands them to the mg cells through bonusReels, has them tally and
 * turns their sum into the mini-game win if enough cells show. ShownMinis reads the same grid for
 * the display, and LogSample reads it for the report.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>Thirty lines, and on the three middle reels cells that are small machines: three or more of them pay what these have won.</summary>
public sealed class VuraDidazuSlotMachine : SlotMachine
{
    /// <summary>
    /// The pair at index i of minis belongs to reel FirstBonusReel + i; miniSamples follows the
    /// same order.
    /// </summary>
    const int FirstBonusReel = 1;

    /// <summary>For each of the middle reels the machine of its first mini-game cell, and that of a later one.</summary>
    readonly VuraDidazuBonus9Line[][] minis =
    [
        [new VuraDidazuBonus9Line(), new VuraDidazuBonus9Line()],
        [new VuraDidazuBonus5Line(), new VuraDidazuBonus5Line()],
        [new VuraDidazuBonus1Line(), new VuraDidazuBonus1Line()],
    ];

    /// <summary>How often the machines of each of these reels have played, and what they have paid.</summary>
    readonly SpinSample[] miniSamples = SpinSample.Several(3);

    public VuraDidazuSlotMachine() => SetSlotResults([19, 31, 22, 2, 3]);

    /// <summary>The small machine in each cell of the last board, if any.</summary>
    public VuraDidazuBonus9Line?[,] bonusReels { get; } = new VuraDidazuBonus9Line?[5, 3];

    /// <summary>The small machines of the last board with their cells, reel by reel from the top.</summary>
    public IEnumerable<(SymbolCoordinates Cell, VuraDidazuBonus9Line Mini)> ShownMinis =>
        from reel in Enumerable.Range(0, numberOfReels)
        from row in Enumerable.Range(0, numberOfRows)
        where bonusReels[reel, row] is not null
        select (new SymbolCoordinates(reel, row), bonusReels[reel, row]);

    public override decimal expectedRTP => 0.96m;

    protected override void InitMachineData()
    {
        type = MachineType.VuraDidazu;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        freespinSymbolsToTrigger = 1;
        minigameSymbolsToTrigger = 3;
        freespinSymbolInfo = "";
        minigameSymbolInfo = "Trigger Mini Reels\n* 3+ mini reels on reels 2,3,4 to trigger\n* each mini reel spins";

        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;

        // A mg cell has no line pay; what it is worth comes from its small machine in
        // TallyMinigameFeature.
        payoutData = Pays("03 04 05 06: 0 5 15 50", "07: 0 10 30 65", "08: 0 15 40 80", "09: 0 20 60 100", "10: 0 20 60 120", "wi mg: 0 0 0 0");

        // Only the three middle strips hold mg, and no three neighbouring places on them hold more
        // than two, so a drawn board needs at most the pair of each reel.
        reelsData = Strips(
            "08 03 09 08 03 10 06 07 09 04 08 05 10 06 08 07 04 10 08 07 09 10 07 05 03 06 07 05 09",
            "10 08 04 mg 03 06 05 07 04 wi 05 04 07 08 09 07 mg mg 08 10 07 06 10 04 wi 03 08 09 10 08 07 06 mg 08 09 10 03 09 10 03 04 09 10 08 07 09 10 06 05 09 07 10 06 09 10 05 09 08 07 09",
            "08 09 07 mg 06 10 05 09 04 wi 03 06 10 07 08 03 mg mg 08 05 10 09 06 07 wi 07 08 10 03 09 04 07 mg 08 10 06 09 10 03 04 wi 09 08 10 07 08 06 wi 05 03 10 08 09 07 08 10 07 08 04 09 10 07",
            "08 10 07 mg 06 05 10 08 07 wi 04 10 03 08 09 06 mg mg 04 03 10 07 09 06 wi 03 10 08 09 07 10 05 mg 03 07 10 08 09 03 10 04 09 08 07 06 05 09 08 07 10 06 05 09 08 10 09 08 07 06 08 09 04",
            "10 06 05 08 09 07 10 03 04 08 10 05 09 08 10 07 09 05 08 04 10 08 09 07 10 03 07 09 03 04 06 08 09 07 10 09 07 06 03 07 09 06 05 10 07 04 03");
    }

    /// <summary>
    /// The second feature needs the whole payout to be zero, so a triggered board with a line win
    /// doesn't count.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("six-machines", () => numMinigameSymbols == 6),
        new("mini-game-without-win", () => minigameFeatureTriggered && finalCreditPayout == 0),
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();

        foreach (var pair in minis)
        {
            foreach (var mini in pair)
            {
                // The bet has to be handed over before the small machine spins and tallies. Its
                // pays are multiplied by both values: a pay of 12 at 30 lines and a bet level of
                // 0.01 is worth 12 * 30 * 0.01 = 3.60.
                mini.SetupToken(spinBetLevel, spinLineLevel);
                mini.RunMachineReelsSpinning();
            }
        }
    }

    /// <summary>
    /// Relies on PrepMachine having spun the small machines for this board. Cells are filled and
    /// tallied even below the trigger, so that two lone mg cells still have their machines, but
    /// their wins then stay out of the payout.
    /// </summary>
    protected override void TallyMinigameFeature()
    {
        var won = 0m;

        for (var i = 0; i < minis.Length; i++)
        {
            var (reel, taken) = (FirstBonusReel + i, 0);

            for (var row = 0; row < numberOfRows; row++)
            {
                // The first mg from the top takes machine 0 and a later one machine 1; the bound
                // keeps the index within the pair. Other cells are set to null, or the machines of
                // the board before would still be shown.
                bonusReels[reel, row] = slotResults[reel, row] == SYMBOL_MINIGAME ? minis[i][Math.Min(taken++, 1)] : null;
                if (bonusReels[reel, row] is not { } mini) continue;
                // finalCreditPayout is only up to date for this spin after this call.
                mini.RunMachinePayout();
                won += mini.finalCreditPayout;
            }
        }

        minigameFeatureTriggered = numMinigameSymbols >= minigameSymbolsToTrigger;
        minigameCreditValue = 0;
        minigameHitCreditValue = minigameFeatureTriggered ? won : 0;
        // Returns without touching anyFeatureHit, which another feature may have set.
        if (!minigameFeatureTriggered) return;

        MarkScatterWin(SYMBOL_MINIGAME);
        anyFeatureHit = true;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    /// <summary>
    /// Goes from left to right and counts a reel's mg cells only after deciding on its
    /// anticipation, so that just the reels before it matter. With two on reel 1, reel 2 is
    /// anticipated with 2 * 2 = 4; if it adds two more, reel 3 gets 8.
    /// </summary>
    protected override void SetNearHit()
    {
        var seen = 0;

        for (var reel = FirstBonusReel; reel < FirstBonusReel + minis.Length; reel++)
        {
            if (seen >= minigameSymbolsToTrigger - 1) AnticipateFeature(reel, 2 * seen);
            ExciteSymbols(reel, SYMBOL_MINIGAME);

            for (var row = 0; row < numberOfRows; row++)
                if (slotResults[reel, row] == SYMBOL_MINIGAME)
                    seen++;
        }
    }

    /// <summary>
    /// One on each of the three middle reels is just enough for the trigger.
    /// </summary>
    public override void AddMinigameScatter() => AddOnePerReel(SYMBOL_MINIGAME, Enumerable.Range(FirstBonusReel, minis.Length), int.MaxValue);

    /// <summary>
    /// Each shown cell of a triggered board is one sample. Boards below the trigger are left out,
    /// as the report divides these samples by the number of triggers.
    /// </summary>
    protected override void LogSample()
    {
        base.LogSample();
        if (!minigameFeatureTriggered) return;

        for (var i = 0; i < minis.Length; i++)
            for (var row = 0; row < numberOfRows; row++)
                if (bonusReels[FirstBonusReel + i, row] is { } mini)
                    miniSamples[i].Add(mini.finalCreditPayout, 0, false, false);
    }

    /// <summary>
    /// Both kinds of samples must be cleared together, since the report sets one against the other.
    /// </summary>
    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in miniSamples) sample.Clear();
    }

    protected override string ReturnReport()
    {
        // Zip pairs by index, so minis and miniSamples must keep the same order. The first of each
        // pair can speak for both, as they are of one type.
        var kinds = minis.Zip(miniSamples, (pair, sample) => (Lines: pair[0].numberOfLines, Sample: sample)).ToList();
        var text = new StringBuilder(report.Head()).Append($"        MG           :  {perc(sampleMG.Win, sampleSpend)}\n");
        foreach (var (lines, sample) in kinds) text.Append($"        {lines}-line bonus :  {perc(sample.Win, sampleSpend)}\n");

        text.Append($"\n    Main Game\n        bonus trig rate  :  every {div(sampleMG.Spins, sampleMG.SecTrigs, 2)}\n");

        foreach (var (lines, sample) in kinds)
        {
            // The average number of such cells in a triggered board: 130 samples over 100 triggers
            // make 1.3.
            text.Append($"    {lines}-line Game\n        avg appearance   :  {div(sample.Spins, sampleMG.SecTrigs, 2)}\n");
            text.Append($"        avg pay          :  {report.BetsPerSpin(sample)}\n");
        }

        return text.ToString();
    }
}
