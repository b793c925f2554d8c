/*
 * Draws the wheel's prize within the tally, so that the window shown later only has to replay it.
 * TallyMinigameFeature rolls the prize and keeps it with its multiplier and the row of the bonus
 * symbol, and SetFinalPayout then raises the trigger. Those values belong to the latest tally only
 * while wheelMinigameHit is true. A derived machine calls InitBoard and SetWheel from its own
 * InitMachineData and brings its own strips and pays.
 */
namespace Brightwin.Machines;

/// <summary>Three reels and five lines. A bonus symbol on the last reel wins a wheel, whose prize is drawn and paid with the spin.</summary>
public class ZadovivavIdedeSlotMachine : WeightedStopsSlotMachine
{
    const int WheelReel = 2;

    RandomSet wheelRoller;

    /// <summary>
    /// OpeningStops is virtual and is read before the body of a derived constructor runs, so an
    /// override can't rely on anything set there.
    /// </summary>
    public ZadovivavIdedeSlotMachine() => SetSlotResults(OpeningStops);

    /// <summary>The wheel's prizes in total bets.</summary>
    public IReadOnlyList<int> wheelValues { get; private set; } = [];

    /// <summary>The total bet of the spin that has won the wheel.</summary>
    public decimal wheelValueMult { get; private set; }

    public bool wheelMinigameHit { get; private set; }

    /// <summary>Where the bonus symbol stands on its reel.</summary>
    public int wheelRow { get; private set; }

    /// <summary>
    /// Only meaningful while wheelMinigameHit is true, since a tally without a wheel leaves the old
    /// row in place.
    /// </summary>
    public SymbolCoordinates WheelCell => new(WheelReel, wheelRow);

    public override decimal expectedRTP => 0.9633m;

    protected virtual int[] OpeningStops => [2, 21, 12];

    protected override void InitMachineData()
    {
        InitBoard();
        type = MachineType.ZadovivavIdede;
        paytableStrings = ["10", "09", "10:09:10:a7:ANY", "08", "07", "06", "06:07:08:ab:ANY", "05", "04"];
        payoutData = Pays("04: 0 2", "05 ab: 0 5", "06: 0 10", "07 a7: 0 20", "08 09: 0 40", "10: 0 60", "wi: 0 1000", "mg: 0 0");

        SetWeightedStrips(
            "05/10 06/10 10/1 04/1 wi/1 06/1 09/4 08/4 04/4 05/4 04/4 07/4 04/4 08/4 05/4 04/4 09/1 08/1 10/10 04/10 06/10 05/10 09/10 07/10",
            "07/10 09/10 05/10 06/10 04/1 10/1 08/4 09/4 04/4 05/4 08/4 04/4 07/4 04/4 05/4 04/4 08/1 09/1 06/1 wi/1 04/10 10/10 06/10 05/10",
            "06/1 04/1 mg/1 06/1 10/1 08/1 06/1 09/1 08/1 wi/1 06/10 04/10 05/10 10/10 04/7 05/7 09/7 07/7 08/7 06/7 09/7 07/7 04/10 05/10");

        // Weights add up to 700, so 15 comes 91 times in 700 and 100 three times.
        // ZadovivavIdedePopup needs 19 other amounts beside the prize: it skips the last value and
        // each one equal to the prize. As 20 stands here twice, winning it leaves just 19, so a
        // shorter list or another duplicate could run out.
        SetWheel(
            values: [7, 35, 5, 75, 9, 20, 11, 50, 6, 100, 3, 25, 15, 12, 8, 80, 14, 20, 10, 60, 13, 30],
            weights: [54, 8, 50, 1, 56, 40, 54, 6, 20, 3, 2, 15, 91, 54, 54, 1, 45, 30, 56, 4, 45, 11]);
    }

    protected void InitBoard()
    {
        numberOfReels = 3;
        numberOfRows = 3;
        lineStrings = Lines("111 000 222 012 210");
        symbolFamilies = FamilyTables.From("ab: 06 07 08", "a7: 09 10");

        freespinSymbolsToTrigger = 1;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "";
        minigameSymbolInfo = "Trigger Bonus Wheel\n* appears on 3rd reel\n* spins for a bonus prize";

        bigWinSmallFactor = 10;
        bigWinMediumFactor = 20;
        bigWinLargeFactor = 50;
    }

    /// <summary>
    /// The roller yields an index into values, so both lists must have the same length and order.
    /// </summary>
    protected void SetWheel(int[] values, int[] weights) => (wheelValues, wheelRoller) = (values, Odds.From(0, weights));

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
        [new("wheel", () => minigameFeatureTriggered) { DrawUntil = () => wheelMinigameHit }];

    protected override void TallyMinigameFeature()
    {
        minigameCreditValue = 0;
        minigameHitCreditValue = 0;
        // Stays false until SetFinalPayout, even when the wheel is won; wheelMinigameHit carries
        // the result until then.
        minigameFeatureTriggered = false;
        wheelMinigameHit = numMinigameSymbols >= minigameSymbolsToTrigger;
        if (!wheelMinigameHit) return;

        wheelValueMult = spinBetLevel * scatterPayoutMult;
        // Each winning tally rolls anew. With the value 25 and a multiplier of 200 the prize is
        // 5000.
        minigameHitCreditValue = wheelValues[wheelRoller.roll()] * wheelValueMult;
        MarkScatterWin(SYMBOL_MINIGAME);
        anyFeatureHit = true;

        for (var row = 0; row < numberOfRows; row++)
            if (slotResults[WheelReel, row] == SYMBOL_MINIGAME)
                wheelRow = row;
    }

    protected override void SetNearHit() => ExciteSymbols(WheelReel, SYMBOL_MINIGAME);

    protected override void SetFinalPayout()
    {
        // Raised before the base call, so that the base works out the payout with the trigger set.
        minigameFeatureTriggered = wheelMinigameHit;
        base.SetFinalPayout();
    }

    /// <summary>Goes by the balance before the spin and by levels of its own, and doesn't rescue a player who has run dry.</summary>
    protected override SpinControl runFTUX()
    {
        if (!SlotsRNGGod.isInFTUX() && !SlotsRNGGod.isInFTUXDropoff()) return SpinControl.NATURAL;
        // Used up before the checks on balance and variant, so a spin that gets no help costs one
        // too.
        if (SlotsRNGGod.extraFTUXSpins > 0) SlotsRNGGod.extraFTUXSpins--;
        // Adding the price back gives the balance before the spin. From twice the initial credits
        // on, results stay natural.
        if (App.Player.credits + currentPlayPrice >= 2 * Economy.initialCredits) return SpinControl.NATURAL;
        if (!GameVariant.Current.wheelMachinesHelpNewPlayers) return SpinControl.NATURAL;

        // Chance in percent of a desired hit. At level 9 a roll of 1 to 40 asks for a hit and 41
        // to 100 stays natural; a level without an arm of its own gets 100.
        var percent = App.Player.level switch
        {
            7 or 8 => 70,
            9 or 10 => 40,
            11 or 12 => 20,
            _ => 100,
        };
        return RandomSet.singleInRange(1, 100) > percent ? SpinControl.NATURAL : SpinControl.DESIRE_HIT;
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLinesFrom(1, 28, 3);
        AnticipateLinesFrom(2, 12, 6);
    }

    public override void AddMinigameScatter() => AddOnePerReel(SYMBOL_MINIGAME, [WheelReel], minigameSymbolsToTrigger);

    public override void RunJackpotSystem()
    {
        SelectJackpot();
        RunJackpot3ReelMultiLine();
    }
}
