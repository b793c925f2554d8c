namespace Brightwin.Machines;

/// <summary>
/// A case of four suspects that lasts from visit to visit. Each round of free spins gathers evidence against one of them;
/// with all six pieces he is revealed and adds to the case's multiplier, and the guilty one closes it with a bonus.
/// </summary>
public sealed partial class PISlotMachine : SlotMachine
{
    const int CaseClosedSpins = 15, SpinsPerBonusSymbol = 5, InvestigationStrips = 1, CaseClosedStrips = 2;

    /// <summary>The first round counts about this much, and each one after it 1 more.</summary>
    const int WeightOfRounds = 20;

    /// <summary>Empty but while something is drawn.</summary>
    readonly RandomSet bag = new();
    Suspect? forcedSuspect;

    /// <summary>
    /// The rounds of this case and the weighted sum of their bets, at whose average it is closed, so that none is worth more than it costs.
    /// Early rounds count less, as they find more evidence and with it more free spins.
    /// </summary>
    int rounds;
    decimal betsOfRounds;

    public PISlotMachine() => generateCase();

    public int caseNumber { get; private set; }

    public string missingItem { get; private set; } = "";

    public string missingLocation { get; private set; } = "";

    public Suspect[] suspectList { get; private set; } = [new(), new(), new(), new()];

    public Suspect guilty { get; private set; }

    /// <summary>His place in the list, or -1 before the first round.</summary>
    [Remembered] int suspectOfRound = -1;

    /// <summary>Whom the running or the last round is about.</summary>
    public Suspect? freespinSuspect => suspectOfRound < 0 ? null : suspectList[suspectOfRound];

    [field: Remembered] public bool inCaseClosedBonus { get; private set; }

    /// <summary>The sum of what the reveals of this case have brought.</summary>
    [field: Remembered] public decimal caseClosedMult { get; private set; }

    /// <summary>The symbols that this spin has found as evidence, each with a cell of its win.</summary>
    public List<(string Symbol, SymbolCoordinates Cell)> newEvidence { get; } = new(4);

    /// <summary>Whether the payout of this spin has revealed the round's suspect.</summary>
    public bool hasRevealed { get; private set; }

    /// <summary>A second round would find nothing: all evidence against the suspect is there, or his case is closed.</summary>
    public bool hasEndedSearch { get; private set; }

    bool isInvestigating => spinType == SpinType.FREESPIN && !inCaseClosedBonus;

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter() { }

    void generateCase()
    {
        caseNumber = RandomSet.singleInRange(100, 999);
        missingItem = items[RandomSet.singleInRange(0, items.Count - 1)];
        missingLocation = locations[RandomSet.singleInRange(0, locations.Count - 1)];
        bag.addIntRange(0, suspectNames.Count - 1);
        foreach (var suspect in suspectList) suspect.init(suspectNames[bag.roll()]);
        bag.clear();
        guilty = suspectList[RandomSet.singleInRange(0, suspectList.Length - 1)];
        guilty.setGuilt(true);
        (caseClosedMult, inCaseClosedBonus, rounds, betsOfRounds) = (0, false, 0, 0);
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        newEvidence.Clear();
        hasRevealed = hasEndedSearch = false;
        if (spinType == SpinType.FREESPIN) currentReelData = inCaseClosedBonus ? CaseClosedStrips : InvestigationStrips;
    }

    protected override void SetMultiplier() => creditWinningsMult = inCaseClosedBonus ? Math.Max(1, caseClosedMult) : 1;

    protected override void ActuateResults()
    {
        if (freespinFeatureTriggered)
        {
            freespinsGained = SpinsPerBonusSymbol * (numFreespinSymbols - freespinSymbolsToTrigger + 1);
            suspectOfRound = Array.IndexOf(suspectList, forcedSuspect ?? DrawSuspect());
            forcedSuspect = null;
            rounds++;
            betsOfRounds += spinBetLevel * (WeightOfRounds + rounds);
        }
        if (isInvestigating && freespinSuspect is { } suspect) GatherEvidence(suspect);
        base.ActuateResults();
    }

    // one whose round was cut off after its last find has all evidence, and must still get his turn
    Suspect DrawSuspect()
    {
        for (var i = 0; i < suspectList.Length; i++)
            if (!suspectList[i].revealed)
                bag.add(i, 1);
        var drawn = suspectList[bag.roll()];
        bag.clear();
        return drawn;
    }

    void GatherEvidence(Suspect suspect)
    {
        for (var win = 0; win < lineCreditValues.Count && lineCreditValues[win] > 0; win++)
        {
            var row = 0;
            while (!waysWinningSymbols[win][0, row] || IsWild(slotResults[0, row])) row++;
            var symbol = slotResults[0, row];
            if (!suspect.needEvidence(symbol)) continue;
            suspect.gotEvidence(symbol);
            newEvidence.Add((symbol, new(0, row)));
            freespinsGained++;
        }
    }

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        if (spinType != SpinType.FREESPIN || NextToken() == SpinType.FREESPIN) return;
        if (inCaseClosedBonus)
        {
            generateCase();
            hasEndedSearch = true;
        }
        else if (freespinSuspect is { revealed: false } suspect && suspect.hasAllEvidence())
        {
            caseClosedMult += suspect.Reveal();
            hasRevealed = hasEndedSearch = true;
            if (suspect == guilty) BeginCaseClosedBonus();
        }
    }

    /// <summary>The round goes on with the bonus, whose spins count for goals like all that a spin gains.</summary>
    void BeginCaseClosedBonus()
    {
        inCaseClosedBonus = true;
        freespinsGained = CaseClosedSpins;
        var weights = rounds * (WeightOfRounds + (rounds + 1) / 2m);
        InsertToken(SpinType.FREESPIN, Math.Truncate(betsOfRounds / weights), CaseClosedSpins);
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered),
        new("evidence", () => newEvidence.Count > 0)
        {
            Inside = "free-spins",
            Before = () => Array.Clear(freespinSuspect!.evidenceGot),
            DrawUntil = () => freespinSuspect!.evidence.Any(symbol => GetWinningSymbolCount(symbol) > 0),
        },
        Solving("innocent", () => suspectList.First(suspect => suspect != guilty)),
        Solving("case-closed", () => guilty),
    ];

    MachineFeature Solving(string name, Func<Suspect> choose) => new(name, () => hasRevealed)
    {
        Before = () =>
        {
            generateCase();
            forcedSuspect = choose();
            Array.Fill(forcedSuspect.evidenceGot, true);
        },
        DrawUntil = () => freespinFeatureTriggered,
    };
}
