/*
 * Describes a machine of five reels and three rows that pays by ways, with free spins brought by
 * bonus symbols on three of the reels. InitMachineData fills the tables that the inherited spin
 * logic works from. TallyFreespinFeature replaces the number of spins left by the base tally with
 * a drawn one. The near-hit, near-miss and scatter overrides share bonusReels and
 * freespinSymbolsToTrigger, so a change to either has to match the strips.
 */
namespace Brightwin.Machines;

/// <summary>243 ways; bonus symbols on every second reel bring 10, 15 or 20 free spins.</summary>
public sealed class WaysOneSlotMachine : SlotMachine
{
    /// <summary>
    /// Counted from 0, so these are reels 1, 3 and 5 of the info text. They have to be the reels
    /// whose strips carry "bo", in both sets of strips.
    /// </summary>
    readonly int[] bonusReels = [0, 2, 4];

    public override decimal betBaseMult => 10;

    public override decimal scatterPayoutMult => 1;

    public override decimal expectedRTP => 0.9624m;

    protected override void InitMachineData()
    {
        type = MachineType.WaysOne;
        numberOfReels = 5;
        numberOfRows = 3;
        waysPay = true;
        lineStrings = Lines("00000 11111 22222");

        // The "bo" cells of a strip lie at least five stops apart, so three rows show one at most,
        // and a trigger takes all three bonus reels.
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 3 symbols on reels 1,3,5 to trigger\n* 10, 15, or 20 free spins (random)";
        minigameSymbolInfo = "";

        bigWinSmallFactor = 4.5m;
        bigWinMediumFactor = 7;
        bigWinLargeFactor = 15;

        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];

        payoutData = Pays(
            "01: 0 1 3 10",
            "02: 0 1 3 10",
            "03: 0 1 3 10",
            "04: 0 1 3 10",
            "05: 0 2 5 20",
            "06: 0 3 10 30",
            "07: 0 4 12 40",
            "08: 0 5 15 50",
            "09: 0 8 25 75",
            "10: 0 10 50 100",
            "wi: 0 0 0 0",
            "bo: 0 0 0 0");

        // Two sets of five strips, in the order of the reels; freespinReelData picks the second
        // set by its index, 1. Wilds occur on the middle three reels only.
        reelsData = Strips(
            "06 02 01 06 03 02 08 03 01 02 02 bo 02 09 04 09 04 04 06 07 06 05 05 08 05 bo 01 01 06 01 10 01 02 06 07 07 02 02 01 04 bo 01 07 08 01",
            "01 02 wi 10 04 01 01 03 03 02 06 10 07 09 07 03 07 04 wi 02 06 06 01 10 01 09 05 wi 09 06 06 08 01 02 06 03 wi 03 08 03 05 05 wi 03 01",
            "06 03 03 03 08 10 05 bo 06 01 01 wi 06 09 01 01 03 08 04 05 05 wi 07 03 09 bo 06 04 03 08 03 02 wi 07 03 01 bo 01 03 07 03 bo 02 01 wi",
            "05 04 04 wi 08 06 01 09 04 08 01 01 01 07 03 10 02 01 wi 04 04 03 09 09 03 09 05 wi 05 02 05 09 05 wi 09 05 10 05 07 wi 04 06 05 05 05",
            "bo 10 03 06 10 02 10 05 02 05 10 03 bo 01 06 10 04 03 02 09 03 02 bo 01 03 03 06 03 10 bo 03 02 10 10 01 08 bo 02 10 03 03 07 10 02 02",
            "06 02 01 09 03 02 08 03 01 02 02 bo 02 09 04 02 04 04 06 bo 06 05 05 08 05 04 01 01 bo 01 10 01 09 06 07 07 10 02 02 04 05 01 07 08 01",
            "wi 02 02 10 04 01 wi 01 03 02 06 10 07 09 07 wi 07 04 02 02 06 06 03 wi 01 05 03 09 wi 06 06 08 wi 02 06 03 03 03 08 02 wi 03 05 05 01",
            "wi 03 03 03 08 10 10 02 06 01 01 bo 06 09 01 wi 03 08 04 bo 05 05 07 wi 09 03 06 04 bo 08 03 02 wi 07 03 01 bo 06 03 07 wi 02 03 01 06",
            "wi 04 04 08 08 06 wi 09 04 04 01 01 01 07 03 wi 05 02 01 04 04 05 09 wi 03 09 09 01 wi 02 05 09 wi 05 05 09 10 05 07 04 wi 06 05 05 05",
            "07 10 03 06 10 02 10 05 02 05 10 bo 06 01 06 10 04 03 02 bo 03 02 05 01 03 03 06 03 bo 02 03 02 08 10 01 02 10 04 10 03 03 07 10 02 02");
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() => [.. base.DeclareFeatures(), ExtraSpins];

    protected override int freespinReelData => 1;

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Gives 5 × 2, 3 or 4, that is 10, 15 or 20 spins. It follows the base call so that the
        // drawn number stands; with fewer than three symbols the base's value is kept.
        if (numFreespinSymbols >= freespinSymbolsToTrigger) freespinsGained = 5 * RandomSet.singleInRange(2, 4);
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(7, 7, 7);
    }

    protected override decimal PotentialLinePayout(int beforeReel) => PromisedWays(beforeReel);

    protected override void SetNearHit()
    {
        foreach (var reel in bonusReels)
        {
            // Reel 2 gets 2 × 2 + 2 / 2 = 5 and reel 4 gets 2 × 4 + 4 / 2 = 10; reel 0 has no
            // bonus reel before it.
            if (reel > 0) AnticipateBonus(reel, 2 * reel + reel / 2);
            // The first false ends the loop, so reel 4 is anticipated only if both reel 0 and reel
            // 2 answered true.
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    protected override void SetFreespinNearMiss() => AddBonusSymbols(bonusReels, freespinSymbolsToTrigger - 1);

    public override void AddFreespinScatter() => AddBonusSymbols(bonusReels, freespinSymbolsToTrigger);
}
