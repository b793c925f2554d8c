/*
 * Plays each row, read from the left, as a hand of its own against two dealer cards. PrepMachine
 * deals those cards first, because GetLineValue compares with dealerHandTotal and SetMultiplier
 * looks it up. TallyLines clears gotAceJack before GetLineValue works out the rows through
 * CardHand, fills the line arrays and raises that flag, which TallyFreespinFeature turns into
 * spins. SetFinalPayout raises freespinMult only after the payout, so a win lifts the free spins
 * that follow it. BeatTheDealerUI draws the board from the same arrays and the dealer's cards.
 */
namespace Brightwin.Machines;

/// <summary>
/// Each row is a hand of cards against the dealer's two; the stronger he is, the more a win pays. An ace with a jack
/// brings free spins, in which only 21 wins, at a growing multiplier.
/// </summary>
public sealed class BeatTheDealerSlotMachine : SlotMachine
{
    const int FreeSpins = 8, FreeSpinPay = 5, LongHand = 4, Rows = 3;
    /// <summary>
    /// Two of these put the dealer at 4 in free spins, so the rule in GetLineValue that a dealer's
    /// 21 pays nothing cannot apply there.
    /// </summary>
    const string FreeSpinCard = "02";

    /// <summary>
    /// DrawDealerCard uses the rolled value as an index into cardSymbols, so it has to stay within
    /// 0 to 12.
    /// </summary>
    readonly RandomSet dealerCardRoller = Odds.From(0, 2, 1, 1, 1, 1, 1, 1, 2, 2, 2, 3, 3, 3);

    /// <summary>The dealer's deck, from the ace to the king.</summary>
    public IReadOnlyList<string> cardSymbols { get; } = [.. Enumerable.Range(1, 13).Select(card => $"{card:00}")];

    public string[] dealerHand { get; } = [FreeSpinCard, FreeSpinCard];

    /// <summary>
    /// Stays 0 until the first Deal, and dealerPayoutMults has no entry for 0. Two cards make 4
    /// (two twos) to 21 (an ace with a ten or a face card), which are the keys of that table.
    /// </summary>
    public int dealerHandTotal { get; private set; }

    /// <summary>The factor on a paid spin's wins, by the dealer's total.</summary>
    public IReadOnlyDictionary<int, int> dealerPayoutMults { get; } = Enumerable.Range(4, 18).ToDictionary(total => total, total => total switch
    {
        <= 13 => 1,
        20 => 10,
        CardHand.Best => 0,
        _ => total - 12,
    });

    /// <summary>The hand of each row: its total, the cards that it used, and 2 where a long one pays double.</summary>
    public int[] lineTotals { get; } = new int[Rows];

    /// <summary>
    /// Counted from the first reel. Two cards cannot pass 21, so a tallied row has 2 to 5; the
    /// cards beyond that count play no part in the hand.
    /// </summary>
    public int[] lineLengths { get; } = new int[Rows];

    public int[] lineMults { get; } = new int[Rows];

    /// <summary>
    /// Also true for an ace with a jack against a dealer's 21, a row that wins free spins but
    /// returns no credits.
    /// </summary>
    public bool[] lineDidWin { get; } = new bool[Rows];

    /// <summary>A row opens with an ace and a jack.</summary>
    public bool gotAceJack { get; private set; }

    /// <summary>
    /// Goes back to 1 when free spins are triggered or retried, not when they end, so it keeps its
    /// last value in between.
    /// </summary>
    [field: Remembered] public int freespinMult { get; private set; } = 1;

    public override decimal shownMultiplier => freespinMult;

    public override decimal betBaseMult => 10;

    public override decimal scatterPayoutMult => 1;

    public override bool supportsJackpot => false;

    public override (string Symbol, string TextKey)[] symbolsInShort =>
        [("01", "reel_beatTheDealer_01_info"), (SymbolTransitionInfo.AdditionalInfo, "reel_beatTheDealer_02_info")];

    public override IEnumerable<(string Name, string Value)> DebugFacts =>
        [("Dealer", $"{CardHand.dispCard(dealerHand[0])} {CardHand.dispCard(dealerHand[1])} ({dealerHandTotal})"), .. Enumerable.Range(0, Rows).Select(row => ($"Hand {row}", printResults(row)))];

    /// <summary>The cards that a row has used, its total, and whether it has won.</summary>
    string printResults(int row)
    {
        var cards = string.Join(' ', Enumerable.Range(0, lineLengths[row]).Select(reel => CardHand.dispCard(slotResults[reel, row])));
        return $"{cards} ({lineTotals[row]})" + (lineDidWin[row] ? " WIN" : "") + (lineDidWin[row] && lineMults[row] > 1 ? $" x{lineMults[row]}" : "");
    }

    public override decimal tableRTP => 0.968m;

    protected override void InitMachineData()
    {
        type = MachineType.BeatTheDealer;
        numberOfReels = 5;
        numberOfRows = Rows;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 1;
        hitrateAvg = 0.4329m;
        freespinHitrate = 70;
        freespinRTP = 0.3746m;
        minigameHitrate = 23.37m;
        minigameRTP = 0.3547m;
        freespinSymbolInfo = "Trigger Freespins\n* blackjack gives 8 spins\n* any comb of 21 pays";
        minigameSymbolInfo = "";
        lineStrings = Lines("00000 11111 22222");
        // Ten strips for five reels make two sets; PrepMachine picks the one at index 1 for free
        // spins. The long runs of 07 in that set suit the rule that only 21 wins there, as three
        // sevens make 21.
        reelsData = Strips(
            "07 01 08 06 12 02 05 10 13 04 03 07 08 02 11 06 07 03 01 08 10 04 08 11 05 01 07 08 04 02 05 08 04 03 09",
            "06 03 07 09 12 10 05 13 01 04 06 02 11 08 02 07 03 09 04 07 06 08 05 08 06 01 02 08 07 06 01 08 10 03 05 08 02",
            "07 03 09 11 06 05 12 10 02 13 01 04 12 02 08 03 06 09 11 04 07 13 09 03 05 08 04 07 09 06 07 01 10 05 09",
            "07 03 10 09 12 05 03 13 04 02 06 11 08 02 04 03 10 04 12 09 06 13 03 01 11 03 09 06 07 06 09 13 08 05 10 01",
            "09 01 07 06 13 05 04 12 10 02 03 04 12 02 07 13 08 03 10 11 03 08 04 06 13 03 04 12 08 04 06 13 03 04 12 02",
            "02 01 07 07 07 07 07 07 07 07 03 01 08 02 05 06 09 11 04 08 10 03 07 06 08 07 06 07 05 07 13 07 07 04 07 07 12 07 07 11",
            "04 03 07 07 07 07 07 07 07 07 02 11 01 09 06 04 08 03 10 09 05 07 08 07 07 01 06 08 12 07 07 08 07 03 07 07 13 07 07 01",
            "06 05 07 07 07 07 07 07 07 07 08 04 10 05 02 09 13 03 08 01 06 05 07 06 07 07 12 05 06 07 06 05 07 07 11 07 07 12 07 07 06 07",
            "07 02 07 07 07 01 11 01 06 03 01 08 10 12 04 09 05 01 13 01 09 04 01 08 10 03 02 02 02",
            "09 01 07 07 07 03 09 01 11 06 10 04 12 08 02 05 13 03 08 04 10 03");
    }

    /// <summary>
    /// The long hand is recognised by the 2 bet levels that GetLineValue returns for it, so a
    /// change to that pay or to FactorOf must be made here too. Against a dealer's 21 the row
    /// returns 0 and does not count.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("long-hand", () => isMainSpin && !gotAceJack && lineCreditValues.Contains(2 * spinBetLevel)),
        new("free-spins", () => freespinFeatureTriggered),
        new("extra-spins", () => spinType == SpinType.FREESPIN && gotAceJack) { Inside = "free-spins" },
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType != SpinType.FREESPIN)
        {
            Deal(DrawDealerCard(), DrawDealerCard());
            return;
        }
        currentReelData = 1;
        Deal(FreeSpinCard, FreeSpinCard);
    }

    /// <summary>
    /// Sets the cards and their total together, since the tally uses the total while the display
    /// shows both. An ace counts 11 where it fits: two aces make 12.
    /// </summary>
    public void Deal(string first, string second)
    {
        (dealerHand[0], dealerHand[1]) = (first, second);
        dealerHandTotal = CardHand.Of(first, second).Total;
    }

    string DrawDealerCard() => cardSymbols[dealerCardRoller.roll()];

    protected override void TallyLines()
    {
        // GetLineValue only ever raises the flag, so without this reset one ace with a jack would
        // bring free spins again on later spins.
        gotAceJack = false;
        base.TallyLines();
    }

    protected override decimal GetLineValue(int[] line, int[] winningSymbols)
    {
        Array.Fill(winningSymbols, -1);
        var row = line[0];
        var isFree = spinType == SpinType.FREESPIN;
        var hand = HandOf(row);
        // A total of 21 on two cards needs an ace and a card worth ten. Testing both reels for the
        // jack accepts the pair in either order and rejects an ace with a 10, queen or king.
        var isAceJack = hand is { Total: CardHand.Best, Length: 2 } && (slotResults[0, row] == CardHand.Jack || slotResults[1, row] == CardHand.Jack);
        gotAceJack |= isAceJack;
        (lineTotals[row], lineLengths[row], lineMults[row]) = (hand.Total, hand.Length, isFree ? 1 : FactorOf(hand));
        lineDidWin[row] = isAceJack || (isFree ? hand.Total == CardHand.Best : hand.Total > dealerHandTotal);
        if (!lineDidWin[row]) return 0;

        // they win free spins even when the dealer's own 21 leaves them without pay
        if (isAceJack) scatterWinningSymbols[0, row] = scatterWinningSymbols[1, row] = true;
        for (var reel = 0; reel < hand.Length; reel++)
        {
            slotWinningSymbols[reel, row] = true;
            winningSymbols[reel] = row;
        }
        // With the dealer at 17, a row of 05 06 02 07 10 stands at 20 on four cards and returns 2
        // bet levels, while SetMultiplier sets a factor of 5 for the 17. An equal total is no win
        // and has already returned 0.
        return dealerHandTotal == CardHand.Best ? 0 : spinBetLevel * (isFree ? FreeSpinPay : lineMults[row]);
    }

    CardHand HandOf(int row) => CardHand.Of(slotResults[0, row], slotResults[1, row], slotResults[2, row], slotResults[3, row], slotResults[4, row]);

    static int FactorOf(CardHand hand) => hand.Length >= LongHand ? 2 : 1;

    protected override void TallyFreespinFeature()
    {
        // A flag and not a count, so two such rows still give 8 spins. During free spins the 8 are
        // gained too, but the feature is not triggered anew and freespinMult keeps its value.
        freespinsGained = gotAceJack ? FreeSpins : 0;
        freespinFeatureTriggered = gotAceJack && spinType != SpinType.FREESPIN;
        if (!freespinFeatureTriggered) return;
        freespinMult = 1;
        anyFeatureHit = true;
    }

    protected override void TallyMinigameFeature() { }

    protected override void SetMultiplier() => creditWinningsMult = spinType switch
    {
        SpinType.NORMAL or SpinType.BONUS => dealerPayoutMults[dealerHandTotal],
        SpinType.FREESPIN => freespinMult,
        _ => 1,
    };

    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // Comes after the base has settled this spin's payout: the first winning free spin is paid
        // at 1, and the next spin at 2.
        if (spinType == SpinType.FREESPIN && (finalCreditPayout > 0 || gotAceJack)) freespinMult++;
    }

    public override void RetryFreespins()
    {
        base.RetryFreespins();
        freespinMult = 1;
    }

    // a covered card would leave the hand's total without its sum
    protected override bool TakesIdleSymbol(int reel, int row) => reel >= lineLengths[row] && base.TakesIdleSymbol(reel, row);

    protected override void SetNearHit()
    {
        // The single | makes both calls run, so aces and jacks on the first reel are both excited;
        // || would skip the jacks once an ace was found. Either card leaves the second reel to
        // complete the pair.
        if (!(ExciteSymbols(0, CardHand.Ace) | ExciteSymbols(0, CardHand.Jack))) return;
        AnticipateFeature(1, 0);
        reelSpinModifiers[1].timeMultiplier = 8;
    }

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        // The pair goes on the first two reels, where GetLineValue looks for it, and gotAceJack
        // follows only when the lines are tallied.
        if (gotAceJack || spinType == SpinType.FREESPIN) return;
        var row = RandomSet.singleInRange(0, numberOfRows - 1);
        SetSymbol(0, row, CardHand.Jack);
        SetSymbol(1, row, CardHand.Ace);
    }
}
