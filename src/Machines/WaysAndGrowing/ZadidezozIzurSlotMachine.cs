/*
 * Settles the heights, strips and free-spin bundles of a five-reel ways machine. PrepMachine sets
 * strips and height together, by a roll for a main spin and from bonusGameChoice for a free one. A
 * won round stays open while awaitsChoice holds: RunMachinePayout books the first bundle for the
 * time being, and ChooseBonusGame, called directly or through ChooseForPlayer, replaces it and
 * closes the choice until OneTimeSpinPrep opens it again. A bundle's number is the index into
 * spins, strip sets and samples alike. LogSample fills the samples that ReturnReport turns into
 * shares of the spend.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>Ways over outer reels of three rows and middle reels of four to seven. The player chooses how long and how tall his free spins are.</summary>
public sealed class ZadidezozIzurSlotMachine : SlotMachine
{
    public const int OuterHeight = 3, LowestHeight = 4, TallestHeight = 7;
    /// <summary>
    /// Equals the count of heights, 7 - 4 + 1. The weights of baseGameReelsetRoller and the copies
    /// of the paid strips in reelsData have to keep to the same number.
    /// </summary>
    const int PaidSets = 4;

    /// <summary>
    /// The values are indexes into the bundle arrays, so their order matters: MYSTERY is 3, which
    /// is also where the bundles that a mystery may become begin.
    /// </summary>
    public enum BonusGameBundle { FIVE_TALL_15_SPINS, SIX_TALL_10_SPINS, SEVEN_TALL_5_SPINS, MYSTERY }

    /// <summary>
    /// The roll of 0 to 3 serves both as strip set and as rows above LowestHeight: on average 2000
    /// of 2300 main spins have four rows, and each taller height gets 100.
    /// </summary>
    readonly RandomSet baseGameReelsetRoller = Odds.From(0, 2000, 100, 100, 100);
    /// <summary>
    /// Nine weights for the indexes 3 to 11, 875 together. Index 3, five spins on five rows, has
    /// 135 of them, and index 11, fifteen spins on seven rows, has 48.
    /// </summary>
    readonly RandomSet bonusGameMysteryRoller = Odds.From((int)BonusGameBundle.MYSTERY, 135, 126, 100, 130, 100, 70, 100, 66, 48);
    readonly int[] bonusReels = [1, 2, 3];

    // by bundle: the three that have a name, then the nine that the mystery may be
    readonly int[] bonusGameSpinsArray = [15, 10, 5, 5, 10, 15, 5, 10, 15, 5, 10, 15];
    /// <summary>
    /// Sets 4 to 6 hold the free strips for five to seven rows, so a set's number plus one is its
    /// height; BundleAt rests on that.
    /// </summary>
    readonly int[] bonusGameReelsArray = [4, 5, 6, 4, 4, 4, 5, 5, 5, 6, 6, 6];
    /// <summary>
    /// One for each entry of the bundle arrays. A longer list of bundles needs more samples, or
    /// LogSample would index past the end.
    /// </summary>
    readonly SpinSample[] sampleFGSets = SpinSample.Several(12);

    readonly SpinSample[] sampleMGSets = SpinSample.Several(PaidSets);
    int samplingbonus;
    bool hasChosen;

    /// <summary>
    /// Set by PrepMachine for main and free spins; any other spin keeps the height of the one
    /// before it.
    /// </summary>
    public int midReelsHeight { get; private set; } = LowestHeight;

    /// <summary>The bundle of the last round.</summary>
    [field: Remembered] public int bonusGameChoice { get; private set; }

    public int bonusGameSpins => bonusGameSpinsArray[bonusGameChoice];

    /// <summary>Strip set of the round.</summary>
    public int bonusGameReels => bonusGameReelsArray[bonusGameChoice];

    /// <summary>The board has won free spins, and their bundle isn't chosen yet.</summary>
    public bool awaitsChoice => freespinFeatureTriggered && !hasChosen;

    public override decimal betBaseMult => 88;

    public override decimal scatterPayoutMult => 1;

    public override decimal expectedRTP => 0.9503m;

    public override int ReelHeight(int reel) => RowsOnReel(reel, midReelsHeight);

    public override int TallestForm(int reel) => RowsOnReel(reel, TallestHeight);

    /// <summary>
    /// The height is passed in, so that heights other than the current one can be asked for, as
    /// TallestForm does.
    /// </summary>
    public static int RowsOnReel(int reel, int middleRows) => reel is 0 or 4 ? OuterHeight : middleRows;

    /// <summary>
    /// Four rows give 3 * 4 * 4 * 4 * 3 = 576 ways, and seven give 3087.
    /// </summary>
    public static int WaysAt(int middleRows) => OuterHeight * middleRows * middleRows * middleRows * OuterHeight;

    /// <summary>Free spins of a bundle, and the rows of their middle reels.</summary>
    public (int Spins, int Rows) BundleAt(int index) => (bonusGameSpinsArray[index], bonusGameReelsArray[index] + 1);

    protected override void InitMachineData()
    {
        type = MachineType.ZadidezozIzur;
        numberOfReels = 5;
        // The most rows that a reel can have; ReelHeight tells how many are in play.
        numberOfRows = TallestHeight;
        waysPay = true;
        lineStrings = Lines("00000 11111 22222");

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols in reels 2,3,4 trigger\n* choose 15/10/5 spins, with 5/6/7 rows";
        minigameSymbolInfo = "";

        bigWinSmallFactor = 4.5m;
        bigWinMediumFactor = 7;
        bigWinLargeFactor = 15;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03"];

        // Wilds stand only on the three middle strips, so no combination counted from the left
        // begins with one, and their own row can be zero.
        payoutData = Pays(
            "03 04 05: 0 5 10 25",
            "06 07: 0 5 15 40",
            "08 09: 0 15 50 100",
            "10: 0 30 100 250",
            "wi bo: 0 0 0 0");

        // ways pay by how symbols stand together: another order of the same symbols is another return
        var paid = Strips(
            // paid spins of every height
            "10 07 04 06 09 04 05 06 05 09 08 05 08 04 05 06 10 10 10 10 03 10 09 10 09 07 07 08 07 09 03 05 06 08 08 07 03 06 05 03 04 05 08 04 03 06 07 06 03 04 07 09 03 09 07 04 05 07 04 03 05 08 03 08",
            "04 09 08 bo 05 08 06 05 04 08 03 04 09 09 04 06 04 bo 07 09 04 06 03 10 10 10 10 05 06 10 09 03 09 07 06 wi 07 08 04 05 bo 07 08 07 05 06 wi 06 03 wi 08 07 09 04 08 bo 07 04 03 05 10 03 09 05",
            "05 07 04 07 08 08 07 09 09 04 06 06 09 09 07 06 05 bo 10 06 08 07 06 10 10 10 10 05 09 03 bo 08 06 wi 03 03 06 05 wi 04 03 08 04 09 04 bo wi 08 07 04 05 03 08 04 03 07 bo wi 06 03 10 03 wi 09",
            "08 09 03 07 09 07 04 05 03 06 07 06 03 08 09 07 06 09 04 wi bo 05 06 10 10 10 10 05 08 10 09 06 08 04 07 wi 05 04 06 04 08 bo 03 05 09 06 07 04 05 04 wi 05 bo 03 05 07 09 10 03 06 09 08 03 04",
            "04 05 04 09 06 09 06 10 04 08 09 04 08 05 05 03 10 05 03 08 05 03 06 10 10 10 10 03 07 04 08 05 08 10 09 03 06 04 04 07 05 03 06 04 03 06 07 08 06 07 05 08 04 09 07 03 09 07 07 06 08 07 03 09");
        // These strips carry no bonus symbol, so what they bring to the board can't trigger a
        // further round.
        var free = Strips(
            // five rows
            "10 07 04 06 09 04 05 06 05 09 08 05 08 04 05 06 10 10 10 10 03 10 09 10 09 07 07 08 07 09 03 05 06 08 08 07 03 06 05 03 04 05 08 04 03 06 07 06 03 04 07 09 03 09 07 04 05 07 04 03 05 08 03 08",
            "07 03 05 03 06 06 08 04 08 03 10 07 05 04 08 08 wi 09 09 07 08 wi 03 10 10 10 10 06 05 06 09 05 05 04 wi 04 09 07 09 05 09 04 04 08 03 10 05 wi 03 06 04 04 06 06 03 03 wi 08 07 07 07 04 09 09",
            "09 08 06 08 04 05 05 07 10 09 09 09 04 06 03 04 wi 04 03 08 10 06 03 10 10 10 10 06 03 05 06 06 06 05 07 wi 06 06 wi 06 03 06 03 04 08 03 09 09 04 04 08 07 wi 07 07 05 03 03 08 wi 08 wi 09 07",
            "07 04 09 08 05 03 wi 09 06 05 04 10 04 07 03 06 wi 06 07 05 08 04 03 10 10 10 10 08 06 09 10 08 05 05 09 03 07 04 09 04 07 08 06 05 09 04 08 06 04 03 07 05 06 09 wi 03 03 04 03 07 09 04 05 06",
            "04 05 04 09 06 09 06 10 04 08 09 04 08 05 05 03 10 05 03 08 05 03 06 10 10 10 10 03 07 04 08 05 08 10 09 03 06 04 04 07 05 03 06 04 03 06 07 08 06 07 05 08 04 09 07 03 09 07 07 06 08 07 03 09",
            // six rows
            "08 03 08 08 04 03 09 05 03 07 06 05 07 04 05 07 10 10 10 10 03 07 05 07 08 09 08 04 04 04 07 05 04 05 03 03 07 03 05 04 10 06 03 06 05 04 03 08 06 06 08 03 06 07 05 09 09 10 09 07 06 10 09 04",
            "03 wi 04 09 07 04 05 08 03 03 09 03 06 10 09 05 10 08 09 05 09 05 05 10 10 10 10 04 06 08 09 07 07 04 06 wi 05 wi 07 03 06 09 04 07 05 04 wi 07 08 08 06 03 04 04 03 09 08 06 08 07 07 03 04 06",
            "04 04 wi 05 06 08 06 03 06 09 09 06 06 10 07 08 wi 06 04 10 09 wi 06 10 10 10 10 05 04 03 07 05 03 03 07 03 08 wi 03 07 06 08 04 09 03 06 07 05 03 09 wi 08 08 06 08 05 09 08 wi 06 04 03 07 04",
            "07 04 09 08 05 03 wi 09 06 05 04 10 04 07 03 06 wi 06 07 05 08 04 03 10 10 10 10 08 06 09 10 08 05 05 09 03 07 04 09 04 07 08 06 05 09 04 08 06 04 03 07 05 06 09 wi 03 03 04 03 07 09 04 05 06",
            "08 06 04 05 04 07 08 06 03 09 08 03 07 09 08 03 05 06 03 06 04 05 07 10 10 10 10 06 07 09 05 10 07 05 09 04 08 06 07 03 08 04 10 09 04 03 06 04 05 08 04 07 05 03 06 08 10 05 03 09 07 08 06 03",
            // seven rows
            "07 05 04 10 04 05 07 09 07 09 03 07 09 04 08 05 10 10 10 10 09 06 07 06 07 09 03 10 08 03 03 07 04 10 06 09 08 03 06 04 03 06 06 05 09 05 07 05 08 09 04 05 08 04 05 03 08 08 03 07 05 08 06 03",
            "04 09 08 04 05 08 06 05 10 08 03 wi 09 07 04 06 04 03 07 09 04 06 03 10 10 10 10 05 06 10 09 03 09 07 06 wi 07 08 04 05 03 07 08 07 05 06 wi 06 03 wi 08 07 09 wi 08 04 07 04 03 05 10 03 09 05",
            "09 08 06 08 04 05 05 07 10 09 09 09 04 06 03 04 wi 04 03 08 10 06 03 10 10 10 10 06 03 05 06 06 06 05 07 wi 06 06 wi 06 03 06 03 04 08 03 09 09 04 04 08 07 wi 07 07 05 03 03 08 wi 08 wi 09 07",
            "03 08 07 09 05 08 04 wi 06 07 07 05 04 09 08 wi 03 08 06 04 04 07 09 10 10 10 10 03 06 05 09 03 07 08 05 09 04 04 09 07 03 wi 06 05 05 04 06 08 10 03 03 wi 06 06 09 07 04 04 05 10 03 06 09 04",
            "05 08 04 09 03 05 07 06 04 09 06 05 08 07 06 03 09 08 07 03 07 06 03 10 10 10 10 04 03 07 06 07 10 08 04 09 03 04 03 08 09 08 04 07 10 05 08 04 03 05 04 09 06 03 05 07 06 08 05 06 10 05 07 09");
        // The place in this list is the set's number. The same paid strips fill 0 to 3, one for
        // each roll, and the free ones follow at 4 to 6, where bonusGameReelsArray looks for them;
        // a set put in between would shift them.
        reelsData = [.. paid, .. paid, .. paid, .. paid, .. free];
    }

    protected override void InitLinePageInfo()
    {
        var most = WaysAt(TallestHeight);
        var detail = LocalizeNumber("paytable_growing_ways", "UP TO {0} LEFT-TO-RIGHT COMBINATIONS PAY", most);
        paytableLineInfo.Add(new(0, 0, detail, LocalizeNumber("up_to_x_ways", "UP TO {0} WAYS", most)));
    }

    /// <summary>
    /// The first two share one condition and differ only in their taps. The last wants a paying
    /// spin at full height without any feature hit.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered) { Taps = ["bundles2"] },
        new("mystery-bundle", () => freespinFeatureTriggered) { Taps = ["bundles3"] },
        new("tall-reels", () => midReelsHeight == TallestHeight && CalcPayout() > 0 && !anyFeatureHit),
    ];

    /// <summary>Queues the round that the board has won, once. Whatever isn't one of the three named bundles is the mystery.</summary>
    public void ChooseBonusGame(BonusGameBundle bundle)
    {
        // A second call, or one without a won round, must not replace the queued spins.
        if (!awaitsChoice) return;
        hasChosen = true;
        // A mystery roll of 7, for example, means ten spins on six rows. The choice has to be
        // stored before the spins are replaced, since bonusGameSpins reads it.
        bonusGameChoice = bundle is >= 0 and < BonusGameBundle.MYSTERY ? (int)bundle : bonusGameMysteryRoller.roll();
        ReplaceFreeSpins(bonusGameSpins);
    }

    /// <summary>Takes each named bundle in turn, then the mystery three times.</summary>
    public override void ChooseForPlayer()
    {
        // Turns 0 to 2 are the named bundles; 3, 4 and 5 fall outside the range that
        // ChooseBonusGame checks, so each of them rolls the mystery.
        const int turns = 6;
        // The turn moves on only when there was something to choose, so no bundle is passed over.
        if (!awaitsChoice) return;
        ChooseBonusGame((BonusGameBundle)samplingbonus);
        samplingbonus = (samplingbonus + 1) % turns;
    }

    // the player chooses when the win has been told; until then the first bundle waits, so that everybody knows of the round
    public override void RunMachinePayout()
    {
        if (awaitsChoice)
        {
            // hasChosen stays false here, so ChooseBonusGame can still replace these fifteen
            // spins. A bundle chosen before the payout skips this block and stands.
            bonusGameChoice = (int)BonusGameBundle.FIVE_TALL_15_SPINS;
            ReplaceFreeSpins(bonusGameSpins);
        }
        base.RunMachinePayout();
    }

    /// <summary>
    /// Left at true, it would keep awaitsChoice false, and the next win would get no bundle.
    /// </summary>
    protected override void OneTimeSpinPrep() => hasChosen = false;

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (isMainSpin)
        {
            currentReelData = baseGameReelsetRoller.roll();
            midReelsHeight = LowestHeight + currentReelData;
        }
        else if (spinType == SpinType.FREESPIN)
        {
            // Strips and height both come from the bundle and must agree, as each free set belongs
            // to one height: bundle 1 gives set 5 and six rows.
            currentReelData = bonusGameReels;
            midReelsHeight = BundleAt(bonusGameChoice).Rows;
        }
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // The length of a round comes from its bundle through ReplaceFreeSpins, so nothing that
        // the base tally may have granted is kept.
        freespinsGained = 0;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(7, 7, 7);
    }

    protected override decimal PotentialLinePayout(int beforeReel) => PromisedWays(beforeReel);

    protected override void SetNearHit() => AnticipateBonusFromSecondReel();

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// Two of the three symbols that a trigger needs, so the round is missed by one.
    /// </summary>
    protected override void SetFreespinNearMiss() => AddBonusSymbols(bonusReels, freespinSymbolsToTrigger - 1);

    public override void AddFreespinScatter() => AddBonusSymbols(bonusReels, freespinSymbolsToTrigger);

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleMGSets.Concat(sampleFGSets)) sample.Clear();
    }

    protected override void LogSample()
    {
        base.LogSample();
        // Paid spins need it too: a win is counted for the bundle that bonusGameChoice holds at
        // this moment, so the choice has to be made before the sample is logged.
        var round = sampleFGSets[bonusGameChoice];
        if (spinType == SpinType.NORMAL)
        {
            sampleMGSets[midReelsHeight - LowestHeight].Add(finalCreditPayout, 0, freespinFeatureTriggered, false);

            // the hits of a bundle are its rounds
            if (freespinFeatureTriggered) round.Hits++;
        }
        else if (spinType == SpinType.FREESPIN)
        {
            round.Spins++;
            round.Win += finalCreditPayout;
        }
    }

    protected override string ReturnReport()
    {
        var heights = sampleMGSets.Select((sample, set) => (Name: $"{LowestHeight + set} tall", Sample: sample)).ToArray();
        // Names can occur twice. Bundles 0 and 5 are both "5 tall 15 spins": the first was picked
        // by name, the second came out of the mystery.
        var bundles = sampleFGSets.Select((sample, i) => (Name: $"{BundleAt(i).Rows} tall {BundleAt(i).Spins} spins", Sample: sample)).ToArray();

        var text = new StringBuilder(report.Head());
        text.Append($"        MG total   :  {perc(sampleMG.Win, sampleSpend)}\n");
        // Each share is of the whole spend, not of the spend at that height, so the shares of the
        // heights can be added up.
        foreach (var (name, sample) in heights) text.Append($"          {name}         :  {perc(sample.Win, sampleSpend)}\n");
        text.Append($"        FG total   :  {perc(sampleFG.Win, sampleSpend)}\n");
        foreach (var (name, sample) in bundles) text.Append($"          {name}   :  {perc(sample.Win, sampleSpend)}\n");

        text.Append("\n    Main Game\n");
        // The trigger rate is taken over the spins of that height alone.
        foreach (var (name, sample) in heights)
            text.Append($"        {name}         :  {report.BetsPerSpin(sample)}      FG trig every {div(sample.Spins, sample.PriTrigs, 2)}\n");
        text.Append("    Free Game\n");
        foreach (var (name, sample) in bundles) text.Append($"        {name} :  {report.BetsPerSpin(sample)}\n");
        return text.ToString();
    }
}
