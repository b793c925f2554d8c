/*
 * Runs a five-reel ways game whose free spins come in three kinds that differ in length and
 * multiplier. A paid spin turns a weighted wheel to fix the kind and may place a sticker for each
 * kind; ActuateResults adds the stickers to banks kept by bet level and kind, then sizes a
 * triggered round from its bank. SetFinalPayout empties that bank and turns the banks into text
 * for saving. The wheel's segment holds until the next main spin, so the multiplier, length and
 * statistics of a round all go by the same kind.
 */
using System.Text;
using static Brightwin.Machines.FreeSpinType;

namespace Brightwin.Machines;

/// <summary>
/// Ways over 4, 5, 6, 5 and 4 rows. A wheel draws one of three kinds of free spins with each spin, and stickers on paid ones bank
/// further spins for each kind until its round comes.
/// </summary>
public sealed partial class ProgressiveFreeSpinsSlotMachine() : BonusReelsSlotMachine([1, 2, 3], freeSpins: 7, tensionPerReel: 1)
{
    const string PROG_FREESPIN_PREF_KEY = "pr_fs_save";
    const int Kinds = 3;

    readonly int[] rowsOnReel = [4, 5, 6, 5, 4];
    /// <summary>
    /// Both are indexed by FreeSpinType and must keep its order: Mini has 7 spins at 1x, Major 12
    /// at 2x and Mega 20 at 3x, before banked spins are added.
    /// </summary>
    readonly int[] FreeSpinPayoutMult = [1, 2, 3], FreeSpinBaseSpins = [7, 12, 20];

    /// <summary>In percent, for each paid spin.</summary>
    readonly int[] FreeSpinStickerChances = [4, 3, 2];

    readonly FreeSpinType[] SelectorWheel = [Mini, Major, Mini, Major, Mini, Mega];
    /// <summary>
    /// Segments of SelectorWheel with their weights, 160 in all: Mini has 34 + 33 + 33 = 100, or
    /// 62.5%, Major 40, or 25%, and Mega 20, or 12.5%. Reordering the wheel changes these odds.
    /// </summary>
    readonly RandomSet freeSpinRoller = Odds.Of((0, 34), (1, 20), (2, 33), (3, 20), (4, 33), (5, 20));
    [Remembered] RandomSet stickerLocationRoller = new();
    readonly SpinSample[] sampleFGSets = SpinSample.Several(Kinds);

    /// <summary>
    /// Text form of the banks, read in OnStateLoaded and rewritten in SetFinalPayout.
    /// </summary>
    [Stored(PROG_FREESPIN_PREF_KEY)]
    List<string> storedBanks = [];

    public FreeSpinBanks banks { get; } = new();

    /// <summary>Where the wheel has stopped in the last paid spin.</summary>
    [field: Remembered] public int selectorSegment { get; set; }

    public FreeSpinType currentFreeSpinType => SelectorWheel[selectorSegment];

    /// <summary>For each kind the cell of its sticker in this spin, if it has one. It may lie below a short reel.</summary>
    public SymbolCoordinates?[] freeSpinStickers { get; } = new SymbolCoordinates?[Kinds];

    public override decimal betBaseMult => 75;

    public override decimal scatterPayoutMult => 1;

    public override decimal expectedRTP => 0.9505m;

    public override int freespinPrizeMult => multForFreeSpins(currentFreeSpinType);

    public override int ReelHeight(int reel) => rowsOnReel[reel];

    public override bool bringsMoreThanLines => base.bringsMoreThanLines || Array.Exists(freeSpinStickers, static cell => cell is not null);

    public int multForFreeSpins(FreeSpinType kind) => FreeSpinPayoutMult[(int)kind];

    /// <summary>The spins that a round of this kind would have at a bet.</summary>
    public int GetFreespinCount(FreeSpinType kind, decimal bet) => FreeSpinBaseSpins[(int)kind] + banks[bet, kind];

    /// <summary>
    /// At chances of 4, 3 and 2 percent, two or more stickers come in about one paid spin in 390.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("stickers", () => freeSpinStickers.Count(cell => cell is not null) > 1),
        new("mega-sticker", () => freeSpinStickers[(int)Mega] is not null && !freespinFeatureTriggered),
    ];

    protected override void OnStateLoaded() => banks.Load(storedBanks);

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType == SpinType.FREESPIN) currentReelData = 1;
        // Stickers are drawn for normal spins only; without this, those of the paid spin would be
        // banked again in each free spin.
        Array.Clear(freeSpinStickers);
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Free spins leave the wheel alone, or a round would change its kind and multiplier
        // midway.
        if (isMainSpin) selectorSegment = freeSpinRoller.roll();
    }

    protected override void TallyMinigameFeature()
    {
        if (spinType != SpinType.NORMAL) return;
        stickerLocationRoller.reset();

        for (var kind = 0; kind < Kinds; kind++)
        {
            // The roll counts cells row by row: with five reels, 17 gives row 3 and reel 2. A cell
            // is drawn even for a kind that then gets no sticker.
            var (row, reel) = Math.DivRem(stickerLocationRoller.roll(), numberOfReels);
            // The draw runs from 0 to 99, so a chance of 4 is met by 0 to 3.
            freeSpinStickers[kind] = RandomSet.singleInRange(0, 99) < FreeSpinStickerChances[kind] ? new(reel, row) : null;
        }
    }

    protected override void SetMultiplier() => creditWinningsMult = spinType == SpinType.FREESPIN ? freespinPrizeMult : 1;

    protected override void ActuateResults()
    {
        // Banking comes before the count below, so a sticker on the triggering spin still
        // lengthens its round: a Mini bank of 3 becomes 4, and the round has 7 + 4 = 11 spins.
        for (var kind = Mini; kind <= Mega; kind++)
            if (freeSpinStickers[(int)kind] is not null)
                banks[spinBetLevel, kind]++;

        if (freespinsGained > 0) freespinsGained = GetFreespinCount(currentFreeSpinType, spinBetLevel);
        base.ActuateResults();
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // The bank has gone into freespinsGained by now, so it can be emptied; other kinds and
        // other bet levels keep theirs.
        if (freespinsGained > 0) banks[spinBetLevel, currentFreeSpinType] = 0;
        if (!sampling) storedBanks = banks.ToTexts();
    }

    protected override decimal PotentialLinePayout(int beforeReel) => PromisedWays(beforeReel);

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(7, 7, 7);
    }

    protected override void SetNearHit() => AnticipateBonusFromSecondReel();

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    public override void ResetSampling()
    {
        base.ResetSampling();
        foreach (var sample in sampleFGSets) sample.Clear();
    }

    protected override void LogSample()
    {
        base.LogSample();
        // The triggering spin and its free spins go to the same kind, so the report can divide
        // Spins by PriTrigs for the average length of a round.
        var sample = sampleFGSets[(int)currentFreeSpinType];
        if (spinType == SpinType.FREESPIN) sample.Add(finalCreditPayout, 0, false, false);
        else if (freespinFeatureTriggered) sample.PriTrigs++;
    }

    protected override string ReturnReport()
    {
        var kinds = sampleFGSets.Select((sample, kind) => (Name: (FreeSpinType)kind, Sample: sample)).ToArray();
        var text = new StringBuilder(report.Head());
        text.Append($"        MG total   :  {perc(sampleMG.Win, sampleSpend)}\n");
        text.Append($"        FG total   :  {perc(sampleFG.Win, sampleSpend)}\n");
        foreach (var (name, sample) in kinds) text.Append($"          {name}   :  {perc(sample.Win, sampleSpend)}\n");

        text.Append($"\n    Main Game\n        {report.BetsPerSpin(sampleMG)}      FG trig every {div(sampleMG.Spins, sampleMG.PriTrigs, 2)}\n");
        text.Append("    Free Game\n");
        foreach (var (name, sample) in kinds) text.Append($"        {name}   :  {report.BetsPerSpin(sample)},   {div(sample.Spins, sample.PriTrigs, 2)} avg spins\n");
        return text.ToString();
    }
}
