namespace Brightwin.Machines;

/// <summary>
/// A hundred lines, never steered. Each bonus symbol is worth some free spins. A second layer of coins is drawn over
/// every spin of the main game, and a board full of them turns two wheels: the outer for credits, the inner for one of four pots.
/// </summary>
public sealed partial class RediruzUvazaZazuzSlotMachine : SlotMachine
{
    const int Reels = 5, Rows = 4, JP_REELS_INDEX = 2;
    const string NoCoin = "bl";

    public enum PrizeDisplay { NOTHING, CREDIT_VALUE, MINI_BONUS_LABEL, MINOR_BONUS_LABEL, MAJOR_JACKPOT_LABEL, GRAND_JACKPOT_LABEL }

    readonly int[] jpStops = new int[Reels];
    readonly string[,] jpSlotResults = new string[Reels, Rows];

    /// <summary>Wins of the four pots, from the Mini up.</summary>
    readonly int[] samplePotHits = new int[4];

    int sample_JPTrigs;
    decimal sample_JPWin;

    /// <summary>The free spins of each bonus symbol that counts; 0 in all other cells.</summary>
    public int[,] fgSymbolValues { get; } = new int[Reels, Rows];

    /// <summary>The segments that were drawn last.</summary>
    public int outerWheelResultIndex { get; private set; }

    public int innerWheelResultIndex { get; private set; }

    /// <summary>What the wheels give in this spin.</summary>
    public PrizeDisplay doubleWheelPrizeDisplay { get; private set; }

    /// <summary>Not <see cref="SlotMachine.jackpotHit"/>: that one belongs to the shared pots, whose draw clears it.</summary>
    public bool wheelsHit => doubleWheelPrizeDisplay != PrizeDisplay.NOTHING;

    /// <summary>The pot that this spin wins, from 0 for the Mini; below 0 without one.</summary>
    public int wonPot => doubleWheelPrizeDisplay - PrizeDisplay.MINI_BONUS_LABEL;

    public override decimal tableRTP => 0.938m;

    public override bool supportsJackpot => false;

    public override bool drawsWinLines => false;

    public override string SymbolGround(string sprite) => spinType == SpinType.FREESPIN ? "f" + sprite : sprite;

    /// <summary>The prizes of bonus symbols are too many for an entry: a rule tells them.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => key == SYMBOL_FREESPIN ? [] : base.PayRowsOf(key);

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        ExtraSpins,
        new("outer-wheel", () => doubleWheelPrizeDisplay == PrizeDisplay.CREDIT_VALUE),
        new("inner-wheel", () => wonPot >= 0),
        new("mini-pot-alone", () => wonPot == 0) { DrawUntil = () => wonPot == 0 && !freespinFeatureTriggered && CalcPayout() == jackpotCreditValue },
    ];

    /// <summary>The wheels have a resting position before they are won for the first time.</summary>
    public override void OnEntered() =>
        (outerWheelResultIndex, innerWheelResultIndex) = (Chance.Range(0, outerWheelValues.Count), Chance.Range(0, innerWheelValues.Count));

    public override void RunMachineReelsSpinning()
    {
        if (LoadNextToken()) DrawWithoutControl();
    }

    protected override int freespinReelData => 1;

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        (jackpotCreditValue, doubleWheelPrizeDisplay) = (0, PrizeDisplay.NOTHING);
        if (!isMainSpin) FillOverlay(NoCoin);
        else if (DrawOverlay() == Reels * Rows) TurnWheels(outerWheelRoller.roll());
    }

    /// <summary>Returns how many coins it shows.</summary>
    int DrawOverlay()
    {
        var coins = 0;
        for (var reel = 0; reel < Reels; reel++)
        {
            jpStops[reel] = RandomSet.singleInRange(0, reelsData[reel + JP_REELS_INDEX * Reels].Length - 1);
            for (var row = 0; row < Rows; row++)
            {
                jpSlotResults[reel, row] = OnOverlayStrip(reel, row);
                if (jpSlotResults[reel, row] == SYMBOL_JACKPOT) coins++;
            }
        }
        return coins;
    }

    void FillOverlay(string symbol)
    {
        for (var reel = 0; reel < Reels; reel++)
            for (var row = 0; row < Rows; row++)
                jpSlotResults[reel, row] = symbol;
    }

    /// <summary>What lies over a cell; rows outside the board continue along the overlay's strip.</summary>
    public string GetJPReelSymbol(int reel, int row) => row is >= 0 and < Rows ? jpSlotResults[reel, row] : OnOverlayStrip(reel, row);

    string OnOverlayStrip(int reel, int row)
    {
        var strip = reelsData[reel + JP_REELS_INDEX * Reels];
        return strip[(jpStops[reel] + row + strip.Length) % strip.Length];
    }

    void TurnWheels(int outerSegment)
    {
        anyFeatureHit = true;
        outerWheelResultIndex = outerSegment;
        if (outerWheelValues[outerSegment] > 0)
        {
            (jackpotCreditValue, doubleWheelPrizeDisplay) = (outerWheelValues[outerSegment] * spinBetLevel, PrizeDisplay.CREDIT_VALUE);
            return;
        }
        innerWheelResultIndex = innerWheelRoller.roll();
        doubleWheelPrizeDisplay = PrizeDisplay.MINI_BONUS_LABEL + innerWheelValues[innerWheelResultIndex];
        jackpotCreditValue = Pot(wonPot)?.TotalValue ?? PrizeWithoutPot(wonPot);
    }

    /// <summary>One of the four, from 0 for the Mini. None before the pots are loaded, and none for a sample.</summary>
    public ProgressiveJackpot? Pot(int tier) => sampling ? null : tier switch
    {
        0 => ProgressiveJackpot.DW_Mini,
        1 => ProgressiveJackpot.DW_Minor,
        2 => ProgressiveJackpot.DW_Major,
        _ => ProgressiveJackpot.DW_Grand,
    };

    /// <summary>What displays say of one of them.</summary>
    public string PotText(int tier) => Pot(tier)?.TotalText ?? PrizeWithoutPot(tier).InFull();

    /// <summary>What stands for a pot where there are none. The base values are made for ten credits a line.</summary>
    decimal PrizeWithoutPot(int tier) => PartnerTerms.Of(ProgressiveJackpot.Names.DW_Mini + tier).BaseValue / 10 * spinBetLevel;

    protected override void TallyFreespinFeature()
    {
        Array.Clear(fgSymbolValues);
        (freespinsGained, freespinHitCreditValue, freespinFeatureTriggered) = (0, 0, false);
        var (reels, count) = (0, 0);
        for (; reels < Reels && HasSymbolInReel(SYMBOL_FREESPIN, reels); reels++)
            for (var row = 0; row < Rows; row++)
                count += slotResults[reels, row] == SYMBOL_FREESPIN ? 1 : 0;
        if (reels < freespinSymbolsToTrigger) return;

        var table = fgSymbolValueRollers[RandomSet.singleInRange(0, 2)][fgSymbolValueWeightTable[count - freespinSymbolsToTrigger]];
        for (var cell = 0; cell < reels * Rows; cell++)
        {
            var (reel, row) = Math.DivRem(cell, Rows);
            if (slotResults[reel, row] != SYMBOL_FREESPIN) continue;
            freespinsGained += fgSymbolValues[reel, row] = SymbolValues[table.roll()];
            slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = true;
        }
        freespinHitCreditValue = pays.Of(SYMBOL_FREESPIN, count) * spinBetLevel * scatterPayoutMult;
        freespinFeatureTriggered = spinType != SpinType.FREESPIN;
        anyFeatureHit |= freespinFeatureTriggered;
    }

    /// <summary>A pot starts anew only now that it is paid: should the program be killed over the wheels, the spin comes back and wins it then.</summary>
    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        if (wonPot < 0) return;
        Pot(wonPot)?.ClaimPartnerJackpot(jackpotCreditValue);
        samplePotHits[wonPot]++;
    }

    public override void AddFreespinScatter()
    {
        if (spinType != SpinType.FREESPIN) ScatterBonusSymbols();
    }

    /// <summary>Not with every free spin, or the round would grow even faster.</summary>
    public override void AddFeature4()
    {
        if (spinType == SpinType.FREESPIN && Chance.Range(0, 11) >= 6) ScatterBonusSymbols();
    }

    void ScatterBonusSymbols()
    {
        for (var reel = 0; reel < freespinSymbolsToTrigger; reel++) Place(reel);
        for (var more = RandomSet.singleInRange(0, 10); more > 0; more--) Place(RandomSet.singleInRange(0, Reels - 1));

        void Place(int reel) => SetSymbol(reel, RandomSet.singleInRange(0, Rows - 1), SYMBOL_FREESPIN);
    }

    public override void AddMinigameScatter() => ForceWheels(toInnerWheel: false);

    public override void AddFeature3() => ForceWheels(toInnerWheel: true);

    void ForceWheels(bool toInnerWheel)
    {
        if (!isMainSpin) return;
        FillOverlay(SYMBOL_JACKPOT);
        int segment;
        do segment = outerWheelRoller.roll();
        while (toInnerWheel && outerWheelValues[segment] > 0);
        TurnWheels(segment);
    }

    protected override void LogSample()
    {
        base.LogSample();
        if (!wheelsHit) return;
        sample_JPTrigs++;
        sample_JPWin += jackpotCreditValue;
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        (sample_JPTrigs, sample_JPWin) = (0, 0);
        Array.Clear(samplePotHits);
    }

    protected override string ReturnReport()
    {
        string[] pots = ["        mini hits      :  ", "        minor hits     :  ", "        major hits     :  ", "        grand hits     :  "];
        return report.Head()
            + $"        MG             :  {perc(sampleMG.Win - sample_JPWin, sampleSpend)}\n"
            + $"        FG             :  {perc(sampleFG.Win, sampleSpend)}\n"
            + $"        double-wheel  :  {perc(sample_JPWin, sampleSpend)}\n"
            + "\n    Main Game\n"
            + $"        hitrate        :  {MachineReport.HitRate(sampleMG)}\n"
            + $"        FG trig rate   :  every {div(sampleMG.Spins, sampleMG.PriTrigs, 2)}\n"
            + $"        DW trig rate   :  every {div(sampleMG.Spins, sample_JPTrigs, 2)}\n"
            + "\n    Free Game\n"
            + $"        hitrate        :  {MachineReport.HitRate(sampleFG)}\n"
            + $"        retrig rate    :  every {div(sampleFG.Spins, sampleFG.PriTrigs, 2)}\n"
            + $"        avg #spins     :  {div(sampleFG.Spins, sampleMG.PriTrigs, 2)}\n"
            + "\n    Jackpots\n"
            + string.Concat(pots.Zip(samplePotHits, (label, hits) => $"{label}{hits}, every {div(sampleMG.Spins, hits, 2)}\n"));
    }
}
