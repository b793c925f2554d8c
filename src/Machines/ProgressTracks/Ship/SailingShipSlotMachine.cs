using System.Globalization;
using static Brightwin.Machines.TrackBonusKind;

namespace Brightwin.Machines;

/// <summary>
/// A ship sails one square a spin around the reels. Three chests, spades or bonus symbols put a chest, a multiplier or free
/// spins on its way. The track lasts for one visit.
/// </summary>
public sealed partial class SailingShipSlotMachine : SlotMachine
{
    public const string SYMBOL_CHEST = "05", SYMBOL_SPADE = "06";
    const int SymbolsForBonus = 3;
    const float TensionOfThird = 5;

    static readonly IReadOnlyList<string> bonusSymbols = [SYMBOL_CHEST, SYMBOL_SPADE, SYMBOL_FREESPIN];

    readonly RandomSet chestBonusRoller = Odds.From(1, 30, 40, 25, 7, 7, 1, 1, 1, 1, 2);
    readonly RandomSet multBonusRoller = Odds.From(2, 40, 30, 20, 10);

    /// <summary>The multipliers collected on the ship's side.</summary>
    [Remembered] List<TrackBonus> currentMults = [];

    /// <summary>What reels and chests have won beyond their stakes in this spin, or since the round began.</summary>
    decimal spinWinningsAfterBet, chestWinningsAfterBet;

    public SailingShipSlotMachine()
    {
        shipPos = RandomSet.singleInRange(0, SailingTrack.Squares - 1);
        shipNextPos = (shipPos + 1) % SailingTrack.Squares;
    }

    [field: Remembered] public SailingTrack bonusTrack { get; private set; } = new();

    [field: Remembered] public int shipPos { get; private set; }

    [field: Remembered] public int shipNextPos { get; set; }

    /// <summary>The squares that have got a bonus in this spin.</summary>
    public List<int> newBonusLocs { get; } = [];

    /// <summary>The sum of the side's multipliers; 1 without any.</summary>
    [field: Remembered] public decimal currentMult { get; private set; } = 1;

    /// <summary>How many times a win at this bet the side's multipliers add to it: each counts at the bet that placed it.</summary>
    public string MultiplierAt(decimal betLevel)
    {
        var times = currentMults.Sum(multiplier => multiplier.Value * multiplier.BetLevel / betLevel);
        return "+" + (times < 10 ? times.ToString("0.##", CultureInfo.InvariantCulture) : times.InFull());
    }

    /// <summary>What the last chest has paid, with what the multipliers added to it.</summary>
    public decimal lastChestPayout { get; private set; }

    public bool chestBonusAdded { get; private set; }

    public bool multBonusAdded { get; private set; }

    public bool freeSpinBonusAdded { get; private set; }

    /// <summary>0 except on the spin that ends a series or begins a round.</summary>
    public decimal adjustedLeagueWinningsAfterBet { get; private set; }

    /// <summary>The ship comes to a bonus, or sails on with the multipliers of its side.</summary>
    public override bool owesNextSpin => base.owesNextSpin || bonusTrack[shipNextPos].Kind != EMPTY || (currentMults.Count > 0 && !SailingTrack.BeginsSide(shipNextPos));

    public override decimal? ownLeagueWinnings => adjustedLeagueWinningsAfterBet;

    public override bool paysByItsBet => base.paysByItsBet && minigameHitCreditValue == 0 && minigameCreditValue == 0;

    public override decimal freespinPrize => minigameHitCreditValue;

    /// <summary>The symbol whose three earn a bonus of that kind.</summary>
    public static string SymbolOf(TrackBonusKind kind) => bonusSymbols[kind - CHEST_BONUS];

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter() { }

    public override void RetryFreespins() { }

    public override void AddSessionFacts(Dictionary<string, object?> facts)
    {
        var (steps, kind) = bonusTrack.NextBonus(shipPos);
        facts["SailingShip steps to next"] = steps;
        facts["SailingShip next bonus type"] = kind.ToString();
        facts["SailingShip current multiplier"] = currentMult;
    }

    /// <summary>Writes the track to the log.</summary>
    public void printStrip() => Log.Warn(bonusTrack.Picture(shipPos));

    protected override void OneTimeSpinPrep()
    {
        if (shipPos != shipNextPos) bonusTrack[shipPos] = default;
        shipPos = shipNextPos;
        if (spinType != SpinType.FREESPIN) OpenAccounts(spinBetLevel);
        adjustedLeagueWinningsAfterBet = 0;
        newBonusLocs.Clear();
    }

    void OpenAccounts(decimal betLevel) => (spinWinningsAfterBet, chestWinningsAfterBet) = (-betLevel * betBaseMult, 0);

    protected override void TallyFreespinFeature()
    {
        (freespinsGained, freespinHitCreditValue, freespinFeatureTriggered) = (0, 0, false);
        chestBonusAdded = MarkThree(SYMBOL_CHEST);
        multBonusAdded = MarkThree(SYMBOL_SPADE);
        freeSpinBonusAdded = MarkThree(SYMBOL_FREESPIN);
    }

    bool MarkThree(string symbol)
    {
        if (GetResultsSymbolCount(symbol) < SymbolsForBonus) return false;
        MarkScatterWin(symbol);
        return true;
    }

    protected override void SetNearHit()
    {
        Span<int> seen = stackalloc int[bonusSymbols.Count];
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            if (seen.Contains(SymbolsForBonus - 1)) AnticipateFeature(reel, TensionOfThird);
            for (var row = 0; row < numberOfRows; row++)
            {
                var kind = slotResults[reel, row] switch { SYMBOL_CHEST => 0, SYMBOL_SPADE => 1, SYMBOL_FREESPIN => 2, _ => -1 };
                if (kind < 0) continue;
                excitedSymbols[reel, row] = true;
                seen[kind]++;
            }
        }
    }

    protected override void ActuateResults()
    {
        shipNextPos = (shipPos + 1) % SailingTrack.Squares;
        if (SailingTrack.BeginsSide(shipPos))
        {
            currentMult = 1;
            currentMults.Clear();
        }
        if (chestBonusAdded) Place(new(CHEST_BONUS, chestBonusRoller.roll(), spinBetLevel));
        if (multBonusAdded) Place(new(MULT_BONUS, multBonusRoller.roll(), spinBetLevel));
        if (freeSpinBonusAdded) Place(new(FREESPIN_BONUS, 0, spinBetLevel));

        var reached = bonusTrack[shipPos];
        Collect(reached);
        minigameCreditValue = MultiplierExtra(reached);
        KeepAccounts(reached);
    }

    void Place(TrackBonus bonus)
    {
        if (bonusTrack.RollFromPos(shipPos) is not (var square and >= 0)) return;
        bonusTrack[square] = bonus;
        newBonusLocs.Add(square);
    }

    void Collect(TrackBonus bonus)
    {
        switch (bonus.Kind)
        {
            case CHEST_BONUS:
                lastChestPayout = minigameHitCreditValue = bonus.Value * bonus.BetLevel * scatterPayoutMult;
                chestWinningsAfterBet -= bonus.BetLevel * scatterPayoutMult;
                break;
            case MULT_BONUS:
                currentMult = currentMults.Count == 0 ? bonus.Value : currentMult + bonus.Value;
                currentMults.Add(bonus);
                break;
            case FREESPIN_BONUS when spinType == SpinType.FREESPIN:
                Place(bonus);
                bonusTrack[shipPos] = default;
                break;
            case FREESPIN_BONUS:
                freespinFeatureTriggered = true;
                startingFreespinCount = freespinsGained = SailingTrack.CornerOf(shipPos) - shipPos;
                InsertToken(SpinType.FREESPIN, bonus.BetLevel, freespinsGained);
                break;
        }
    }

    /// <summary>What the multipliers add to the spin's wins, each at the bet at which it was placed.</summary>
    decimal MultiplierExtra(TrackBonus reached)
    {
        var extra = 0m;
        foreach (var multiplier in currentMults)
        {
            extra += AddedBy(multiplier, CalcPayout() - minigameHitCreditValue);
            if (minigameHitCreditValue <= 0) continue;
            var onChest = Math.Round(reached.Value * scatterPayoutMult * multiplier.Value * multiplier.BetLevel);
            extra += onChest;
            lastChestPayout += onChest;
        }
        return extra;
    }

    decimal AddedBy(TrackBonus multiplier, decimal won) => Math.Round(multiplier.Value * (multiplier.BetLevel / spinBetLevel) * won);

    public override decimal PayOfLine(int line)
    {
        var won = base.PayOfLine(line);
        return won + currentMults.Sum(multiplier => AddedBy(multiplier, won));
    }

    // a loss on the reels takes nothing from a chest's gain, nor the other way round
    void KeepAccounts(TrackBonus reached)
    {
        var chest = minigameHitCreditValue > 0 ? lastChestPayout : 0;
        spinWinningsAfterBet += CalcPayout() - chest;
        chestWinningsAfterBet += chest;
        if (HasWonSpins && !freespinFeatureTriggered) return;
        adjustedLeagueWinningsAfterBet = Math.Max(0, spinWinningsAfterBet) + Math.Max(0, chestWinningsAfterBet);
        if (freespinFeatureTriggered) OpenAccounts(reached.BetLevel);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("new-chest", () => chestBonusAdded),
        new("new-multiplier", () => multBonusAdded),
        new("new-free-spins", () => freeSpinBonusAdded),
        Ahead("chest", CHEST_BONUS, () => minigameHitCreditValue > 0),
        Ahead("multiplier", MULT_BONUS, () => minigameCreditValue > 0),
        Ahead("free-spins", FREESPIN_BONUS, () => freespinFeatureTriggered),
        new("empty-round", () => spinType == SpinType.FREESPIN && totalFreespinPayout == 0)
        {
            Inside = "free-spins",
            Before = LeaveOneFreeSpin,
            DrawUntil = () => CalcPayout() == 0,
        },
    ];

    void LeaveOneFreeSpin()
    {
        while (GetTokenCount(SpinType.FREESPIN) > 1) DropToken();
        bonusTrack[shipNextPos] = default;
    }

    // a corner takes no bonus, so it may need a second spin
    MachineFeature Ahead(string name, TrackBonusKind kind, Func<bool> came) => new(name, came)
    {
        Before = () =>
        {
            if (!SailingTrack.IsCorner(shipNextPos)) bonusTrack[shipNextPos] = new(kind, 3, SlotsEngine.betLevelSelection);
        },
        DrawUntil = () => kind != MULT_BONUS || CalcPayout() > 0,
        Spins = 2,
    };
}
