/*
 * Brings rare events about on demand, in three ways. The Add methods change the board or the bonus
 * of a spin that has been drawn, each only in the kinds of spin where its feature can occur.
 * ForcesJackpots makes the prize draws swap their results for named prizes. DeclareFeatures gives
 * each feature a name, a test that recognizes it and, where needed, a way to cause it;
 * forcedExpress carries such a wish over to DrawExpressBonus, which clears it.
 */
namespace Brightwin.Machines;

/// <summary>How the debug pages and scripts bring its features about.</summary>
public sealed partial class ZuveRizudozaroSlotMachine
{
    /// <summary>The express bonus that the next paid spin without a star brings.</summary>
    PrizeDisplay? forcedExpress;

    /// <summary>
    /// Without an engine the pattern doesn't match, and the last flag alone decides.
    /// </summary>
    static bool ForcesJackpots => SlotsEngine.Instance is { debugForceJackpot: true } or { debugGuaranteeJackpotSymbols: true } || EasyJackpotHack;

    bool IsLastFreeSpin => spinType == SpinType.FREESPIN && GetTokenCount(SpinType.FREESPIN) == 0 && freespinsGained == 0;

    /// <summary>While jackpots are forced, one prize in three is one of these.</summary>
    static int SometimesForced(int index, int lowest, int highest) =>
        ForcesJackpots && RandomSet.singleInRange(0, 2) == 0 ? RandomSet.singleInRange(lowest, highest) : index;

    /// <summary>
    /// Relies on the Major and the Grand being neighbours in the enum: a member put between them
    /// would be drawn too.
    /// </summary>
    static PrizeDisplay AnyPot() => (PrizeDisplay)RandomSet.singleInRange((int)PrizeDisplay.MAJOR_JACKPOT_LABEL, (int)PrizeDisplay.GRAND_JACKPOT_LABEL);

    public override void AddMinigameScatter()
    {
        const int percentOfFreeSpins = 20;
        AddStar(isMainSpin || (spinType == SpinType.FREESPIN && RandomSet.singleInRange(1, 100) <= percentOfFreeSpins));
    }

    public override void AddFreespinScatter()
    {
        if (isMainSpin) AddThreeBonusSymbols();
    }

    /// <summary>Fills the board of a respin.</summary>
    public override void AddFeature3()
    {
        if (spinType != SpinType.RESPIN) return;

        // Held cells keep their symbol and the prize already counted. The stars fill the rest, so
        // Collect finds a full board, draws the prize picks and drops the respins left over.
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                if (!symbolsLocked[reel, row])
                    SetSymbol(reel, row, SYMBOL_MINIGAME);
    }

    /// <summary>An express bonus of any size, for a look at its window. No pot is claimed for it.</summary>
    public override void AddFeature4()
    {
        if (!isMainSpin || collectFeatureStart) return;

        // With credits alone both values are equal, so jackpotPrize is 0. Otherwise the total
        // starts where the credits end, at 1,000,000, so the difference shown for the pot can't be
        // negative: 5,000,000 with 400,000 credits leaves 4,600,000.
        if (Chance.Range(0, 2) == 1) minigameHitCreditValue = creditPrize = Chance.Range(1_000_000, 20_000_000);
        else (minigameHitCreditValue, creditPrize, expressPrizeDisplay) = (Chance.Range(1_000_000, 2_000_000_000), Chance.Range(100_000, 1_000_000), AnyPot());
    }

    /// <summary>Lets nearly every other free spin win more of them.</summary>
    public override void AddFeature5()
    {
        if (spinType == SpinType.FREESPIN && Chance.Range(0, 11) >= 6) AddThreeBonusSymbols();
    }

    void AddStar(bool isWanted)
    {
        // Six coins bring a star of their own, so none is added to them. The star goes on the last
        // reel, the only one whose strips have it outside respins.
        if (isWanted && numMinigameSymbols == 0 && numScatterSymbols < minigameSymbolsToTrigger) SetSymbol(Reels - 1, RandomRow(), SYMBOL_MINIGAME);
    }

    void AddThreeBonusSymbols() => AddOnePerReel(SYMBOL_FREESPIN, [0, 1, 2], wanted: Reels * Rows);

    /// <summary>
    /// Both fit on one board because the bonus symbols take reels 0 to 2 and the star the last one.
    /// </summary>
    void AddFreeSpinsAndStar()
    {
        AddThreeBonusSymbols();
        AddStar(isWanted: true);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered) { DrawUntil = () => freespinFeatureTriggered && !collectFeatureStart },
        ExtraSpins with { Switch = DebugSwitch.Feature5 },
        new("collect", () => collectFeatureStart),
        new("collect-before-free-spins", () => freespinsPending > 0) { Change = AddFreeSpinsAndStar },
        new("collect-in-free-spins", () => collectFeatureStart) { Inside = "free-spins", Change = () => AddStar(spinType == SpinType.FREESPIN) },
        new("collect-on-last-free-spin", () => collectFeatureStart && IsLastFreeSpin) { Inside = "free-spins", Change = () => AddStar(IsLastFreeSpin) },
        PrizePick("prize-pick", inside: "collect"),
        PrizePick("prize-pick-in-free-spins", inside: "collect-in-free-spins"),
        PrizePick("prize-pick-on-last-free-spin", inside: "collect-on-last-free-spin"),
        Express("express", PrizeDisplay.CREDIT_VALUE),
        Express("express-jackpot", PrizeDisplay.MAJOR_JACKPOT_LABEL),
    ];

    MachineFeature PrizePick(string name, string inside) => new(name, () => minigameCreditValue > 0) { Inside = inside, Switch = DebugSwitch.Feature3 };

    /// <summary>
    /// DrawExpressBonus doesn't run in a spin with a star, so the wish stays open until a spin
    /// without a collection has used it.
    /// </summary>
    MachineFeature Express(string name, PrizeDisplay kind) =>
        new(name, () => minigameHitCreditValue > 0) { Before = () => forcedExpress = kind, DrawUntil = () => !collectFeatureStart };
}
