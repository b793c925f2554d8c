/*
 * Holds the rules of a five-reel machine with three pooled jackpots and a bonus to choose. Each
 * spin draws the reels, then the stickers; the tallies turn them into a jackpot tier and a bonus
 * phase, and ActuateResults takes a won jackpot out of its pool. From there bonusPhase steers the
 * bonus: the methods that choose, deal and pick check it and do nothing out of turn. Prizes gather
 * in unpaidPrizes as they are picked, and FinishPrizePick pays them, whether the screen, a return
 * to the machine or a choice made for the player calls it.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// Every reel may carry a sticker, and three, four or five of them win a jackpot. Three bonus symbols let the player choose
/// between free spins and a prize pick.
/// </summary>
public sealed class ZuruDurizSlotMachine() : PoolsSlotMachine("pr_pi_save", 0, UsualContribs(3))
{
    /// <summary>
    /// A chosen bonus and a retrigger both give this many spins. NoSticker lies outside the rows,
    /// which start at 0.
    /// </summary>
    public const int FreeSpins = 15, NoSticker = -1;

    /// <summary>The values of the prize cards, in total bets, run from the lowest to the highest; the twelfth card is the wheel.</summary>
    public const int LowestCard = 2, HighestCard = 12, WheelCard = 0;

    /// <summary>What a pick answers when none is due.</summary>
    public const decimal NoPrize = -1;

    const string JACKPOT_BASE = "jb";
    /// <summary>
    /// The chance is out of 100 and for each reel alone. Three or more stickers thus come about
    /// once in 89 spins: 0.01054 for three, 0.00065 for four and 0.00002 for five make 0.0112.
    /// </summary>
    const int jackpotStickerPercCh = 11, Reels = 5;

    static readonly int[] bonusReels = [0, 2, 4];
    /// <summary>
    /// In total bets, in the order of the wedges. What wheelRoller rolls is the index into this
    /// list, so the two must change together.
    /// </summary>
    static readonly IReadOnlyList<int> wheelValueFactors = [100, 16, 35, 14, 40, 25, 10, 30, 18, 8];

    readonly RandomSet numPicksRoller = Odds.From(2, 3, 6, 2), wheelRoller = Odds.From(0, 1, 20, 13, 26, 10, 20, 25, 5, 30, 10);
    /// <summary>
    /// SubselectPrizeCount fills it and DrawCard takes cards out, so no card comes twice in one
    /// deal.
    /// </summary>
    [Remembered] readonly List<int> cardsLeft = [];

    /// <summary>The jackpots of paid spins; what came out of the pools is their second win.</summary>
    readonly SpinSample sampleJackpots = new();

    /// <summary>What paid spins have won by prize picks; none while a sample takes the free spins.</summary>
    readonly SpinSample samplePicks = new();

    /// <summary>What the picks have won and the balance hasn't got yet.</summary>
    [Stored("pr_pi_unpaid")] decimal unpaidPrizes;

    /// <summary>
    /// Makes the next draw the wheel card instead of a random one; DrawCard clears it after that
    /// draw.
    /// </summary>
    bool isWheelNext;

    /// <summary>
    /// Three bonus symbols lead from None to SelectBonus. From there it goes either to
    /// FreespinSelected, where it stays until the next tally, or through ChoosingNumPicks and
    /// MakingPicks to RemainingPicks, and back to None when the last card is turned.
    /// </summary>
    public enum BonusPhase { None, SelectBonus, FreespinSelected, ChoosingNumPicks, MakingPicks, RemainingPicks }

    [field: Remembered] public BonusPhase bonusPhase { get; private set; }

    /// <summary>The row of each reel's sticker.</summary>
    public int[] reelJackpotPositions { get; } = new int[Reels];

    public int numJackpotStickers => Reels - reelJackpotPositions.AsSpan().Count(NoSticker);

    /// <summary>Cards that nobody has turned yet.</summary>
    public int unpickedPrizes => cardsLeft.Count;

    /// <summary>Picks still to make.</summary>
    [field: Remembered] public int prizePicks { get; private set; }

    /// <summary>The wedge that the wheel card has won; -1 without one.</summary>
    public int wheelResultIndex { get; private set; } = -1;

    /// <summary>
    /// Worked out anew at each read from the total bet: at 1,000 the first wedge is worth 100,000.
    /// </summary>
    public decimal[] wheelValues => [.. wheelValueFactors.Select(factor => factor * TotalBet)];

    public ZuruDurizTracking tracking { get; } = new();

    public override decimal MinJackpotBet => 20_000_000;

    public override string MathTypeName => "Zuru Duriz";

    /// <summary>
    /// Tiers count from 0 but stickers from three, so tier 2 reads the jb row for five of them.
    /// </summary>
    public override decimal FixedBets(int tier) => pays.Of(JACKPOT_BASE, tier + minigameSymbolsToTrigger);

    public override decimal GetJackpotValue(int tier) => base.GetJackpotValue(TierOrFirst(tier));

    public override decimal GetJackpotAward(int tier) => base.GetJackpotAward(TierOrFirst(tier));

    /// <summary>Whatever isn't a tier reads as the lowest.</summary>
    static int TierOrFirst(int tier) => tier is 1 or 2 ? tier : 0;

    public override void AddSessionChoices(Dictionary<string, object?> facts) => tracking.AddTo(facts);

    public override decimal tableRTP => 0.975m;

    protected override void InitMachineData()
    {
        type = MachineType.ZuruDuriz;
        numberOfReels = Reels;
        numberOfRows = 4;
        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 3;
        freespinSymbolInfo = "Trigger Feature Pick\n* 3 symbols on reel 1/3/5 trigger pick\n* select 15 freespins or prize picker";
        minigameSymbolInfo = "Get Jackpot\n* 3 symbols trigger";
        feature3Info = "Get Jackpot\n* 4 symbols trigger";
        feature4Info = "Get Jackpot\n* 5 symbols trigger";
        bigWinSmallFactor = 3;
        bigWinLargeFactor = 20;

        // Forty lines, each with one row for each reel: 12321 runs through rows 1, 2, 3, 2, 1. The
        // space that ends a piece keeps its last line apart from the first of the next piece.
        lineStrings = Lines("00000 11111 22222 33333 12321 21012 00123 33210 10001 23332 01233 32100 10121 23212 01010 "
            + "32323 12101 21232 01110 32223 11233 22100 11011 22322 12223 21110 00100 33233 01223 32110 "
            + "00012 33321 10012 23321 01123 32210 10123 23210 01232 32101");
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];
        // The bo row pays nothing by itself. No strip carries jb; its row gives FixedBets the
        // fixed part of the jackpots.
        payoutData = Pays("01 02 03: 0 3 15 60", "04 05: 0 6 30 100", "06 07: 0 15 45 150", "08 09: 0 20 60 200", "10: 0 30 100 250", "wi: 0 50 150 400",
            "bo: 0 0 0 0", "jb: 0 10 30 100");

        // Two sets of five strips: the first for paid spins, the second for free spins, which
        // PrepMachine selects. In both sets bo stands only on the first, third and fifth strip, in
        // step with bonusReels. The first reel has wi in free spins alone.
        reelsData = Strips(
            "06 09 03 04 10 07 02 01 07 03 04 bo 08 05 01 06 02 07 08 10 05 03 02 10 09 08 04 05 03 01 06 10 08 09 05 bo 04 01 03 04 06 07 03 09 04 10 02 07 01 08 05 bo 09 02 05 06 08 09 04 06 01 03 07 08 02 04 05 02 01 04 06 07 05 03 bo 05 03 02 10 06 07 08 10 09 06 bo",
            "wi wi 09 03 06 wi wi 04 10 07 02 01 07 03 04 01 08 05 01 06 02 07 08 10 05 03 02 10 09 08 04 05 wi wi 05 03 01 06 05 08 09 10 02 04 01 03 wi 06 07 09 04 10 07 01 08 05 09 02 wi 06 08 09 04 06 01 03 07 08 02 04 01 05 02 04 06 07 05 03 05 03 02 10 06 07 08 10 09 06 04",
            "wi wi 10 07 06 09 03 04 wi wi 02 01 07 03 04 bo 08 05 01 06 02 07 08 10 05 03 bo 10 09 08 04 05 wi wi 05 03 01 06 05 08 09 10 bo 04 01 03 wi 06 07 09 04 10 07 05 bo 09 02 wi 06 08 09 04 06 01 03 07 08 02 04 01 05 02 01 04 06 07 05 03 bo 05 03 02 10 06 07 08 10 09 06 02 04",
            "wi wi 10 07 06 09 03 04 wi wi 02 01 07 03 04 08 05 01 06 02 07 08 10 05 03 02 10 09 08 04 05 wi wi 03 01 06 05 08 09 10 04 02 06 07 02 09 04 10 07 01 08 05 09 04 05 06 08 09 04 06 01 03 07 08 02 04 01 05 02 04 06 07 05 03 05 03 02 10 06 07 08 10 09 06",
            "wi wi 10 07 06 09 03 04 wi wi 02 01 07 03 bo 08 05 01 06 02 07 08 10 05 03 02 10 09 08 04 05 wi wi 03 01 06 05 08 09 10 04 01 06 07 09 04 bo 07 08 05 10 09 02 05 06 08 bo 04 06 01 03 07 08 02 04 01 05 02 01 04 bo 07 05 03 05 03 02 10 06 07 bo 10 09 06 10 02 04 09 03 06 08",
            "wi wi 09 03 10 07 02 01 07 03 04 bo 08 05 01 06 02 07 08 wi wi 05 04 10 09 08 wi wi 03 01 06 05 09 10 bo 04 01 03 04 06 10 wi wi 04 10 02 07 01 08 05 bo 09 02 05 08 09 04 09 08 02 01 06 07 03 05 03 02 10 06 07 08 10 09 06",
            "wi wi 03 07 06 09 03 04 10 07 02 01 wi wi 04 08 05 01 06 02 07 08 10 05 03 02 10 09 08 01 05 wi wi 01 03 04 06 05 08 09 10 04 01 03 wi wi 07 09 04 10 wi wi 08 09 02 10 09 01 08 02 02 01 04 06 07 05 03 05 02 10 06 07 08 10 09 06",
            "wi wi 07 10 06 09 03 04 wi wi 02 01 07 03 04 bo 08 05 01 06 02 07 08 10 05 03 bo 10 09 08 04 05 wi wi 08 07 01 06 04 08 09 10 bo 04 01 03 wi wi 05 09 04 10 07 05 04 09 02 05 06 01 09 04 06 01 03 07 08 02 wi wi 05 02 01 04 06 07 05 03 05 03 02 10 06 02 08 10 09 06 02 03 07",
            "wi wi 07 10 06 09 03 04 wi wi 02 01 07 03 04 08 05 01 06 02 07 08 10 05 03 02 10 09 08 04 05 wi wi 03 01 06 05 08 09 10 04 02 06 07 02 09 wi wi 01 10 05 09 04 05 06 08 09 wi wi 01 03 07 08 02 04 01 05 04 01 04 06 07 05 03 05 03 02 10 06 07 08 10 09 06 04 07 06",
            "wi wi 07 10 06 09 03 04 wi wi 02 01 07 03 04 08 05 01 06 02 07 08 10 05 03 02 10 09 08 04 05 wi wi 03 01 06 05 08 bo 10 04 01 06 07 09 04 wi wi 05 10 09 02 05 06 08 09 04 wi wi 03 07 08 02 04 01 bo 02 01 04 06 07 05 03 05 03 bo 10 06 07 08 10 09 06 07 01 06 07 04 09 05 02");
    }

    protected override void InitFocusPageInfo()
    {
        paytableFocusPageInfo.Add(WildPageInfo);
        AddFocusInfo(SYMBOL_FREESPIN, "zuruDuriz_bonus_info", "BONUS");
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLastReels(11, 3);
    }

    /// <summary>
    /// The prize pick puts the wheel card first in the draw, so that the wheel is sure to be seen.
    /// The pool waits for a spin with a jackpot but no bonus, so that no choice comes on top of it.
    /// </summary>
    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        new("free-spins", () => freespinFeatureTriggered) { Taps = ["freeSpinBtn"] },
        new("prize-pick", () => freespinFeatureTriggered) { Before = () => isWheelNext = true, Taps = ["pickerBonusBtn"] },
        new("pool", () => minigameFeatureTriggered) { DrawUntil = () => minigameFeatureTriggered && !freespinFeatureTriggered },
    ];

    protected override void PrepMachine()
    {
        base.PrepMachine();
        if (spinType == SpinType.FREESPIN) currentReelData = 1;
        (prizePicks, wheelResultIndex) = (0, -1);
        // Picks, wedge and cards of the last round go, but unpaidPrizes stays, since it is owed
        // until FinishPrizePick has paid it.
        cardsLeft.Clear();
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        base.SetSlotResults(debugStops);
        // Drawn apart from the symbols, and in free spins too: 0 to 10 out of 0 to 99 gives the
        // reel a sticker on a random row. Each reel is written again, so none keeps the sticker of
        // the spin before.
        for (var reel = 0; reel < Reels; reel++) reelJackpotPositions[reel] = RandomSet.singleInRange(0, 99) < jackpotStickerPercCh ? AnyRow() : NoSticker;
    }

    int AnyRow() => RandomSet.singleInRange(0, numberOfRows - 1);

    /// <summary>A sticker may be on any symbol.</summary>
    public override decimal PayOfScatter(string symbol) => symbol == SYMBOL_FREESPIN ? 0 : minigameHitCreditValue;

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        // Needs what the base call has found. A trigger gives no spins yet, because the player may
        // take the prize pick instead; SelectFreeGames sets them later. A retrigger offers no
        // choice and gives its 15 at once.
        if (freespinsGained > 0) freespinsGained = freespinFeatureTriggered ? 0 : FreeSpins;
        bonusPhase = freespinFeatureTriggered ? BonusPhase.SelectBonus : BonusPhase.None;
    }

    protected override void TallyMinigameFeature()
    {
        minigameCreditValue = minigameHitCreditValue = 0;
        minigameFeatureTriggered = numJackpotStickers >= minigameSymbolsToTrigger;
        if (!minigameFeatureTriggered) return;

        // Only reads what the jackpot is worth; its pool is emptied later, by WinJackpot. Four
        // stickers, for example, give tier 1.
        minigameHitCreditValue = GetJackpotAward(numJackpotStickers - minigameSymbolsToTrigger);
        anyFeatureHit = true;
        // The cell under each sticker is marked as winning, whatever its symbol, both for the spin
        // and as a scatter.
        for (var reel = 0; reel < Reels; reel++)
            if (reelJackpotPositions[reel] is not NoSticker and var row) slotWinningSymbols[reel, row] = scatterWinningSymbols[reel, row] = true;
    }

    protected override void SetNearHit()
    {
        var seen = 0;
        // Goes on only while the bonus symbols seen and the reels left could still make three.
        // After one on reel 0, reel 2 is anticipated with 3; after two by reel 4, that one with 6.
        for (var reel = 0; reel < Reels && seen + Reels - reel >= 3; reel++)
        {
            if ((reel, seen) is (2, 1) or (4, 2)) AnticipateBonus(reel, 3 * seen);
            if (ExciteSymbols(reel, SYMBOL_FREESPIN)) seen++;
        }
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        // Here the pool is emptied and the award noted, so this must run once a spin.
        if (minigameFeatureTriggered) WinJackpot(numJackpotStickers - minigameSymbolsToTrigger);
    }

    /// <summary>A bonus that waits for its choice has no spins yet that would hold the bet.</summary>
    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        // Jackpots of bets that don't qualify, which win only the fixed part, are left out of the
        // visit's report.
        if (BetQualifies) tracking.WinJackpot(jackpotAwards.Sum(award => award.Credits));
        // On a spin without a choice to make this passes false. After a prize pick FinishPrizePick
        // lets the bet go.
        HoldBet(bonusPhase == BonusPhase.SelectBonus);
    }

    public void SelectFreeGames()
    {
        // Only the first answer counts: a second call, or one after the prize pick was chosen,
        // would otherwise add another 15 spins.
        if (bonusPhase != BonusPhase.SelectBonus) return;
        bonusPhase = BonusPhase.FreespinSelected;
        startingFreespinCount = freespinsGained = FreeSpins;
        InsertToken(SpinType.FREESPIN, spinBetLevel, FreeSpins);
    }

    public void SelectPrizePick()
    {
        if (bonusPhase != BonusPhase.SelectBonus) return;
        (bonusPhase, prizePicks) = (BonusPhase.ChoosingNumPicks, numPicksRoller.roll());
        // The number of picks is settled and stored before the chart is shown, so where the player
        // clicks there doesn't change it.
        StoreState();
    }

    /// <summary>The player has chosen where to pick: the cards are dealt.</summary>
    public void SubselectPrizeCount()
    {
        if (bonusPhase != BonusPhase.ChoosingNumPicks) return;
        bonusPhase = BonusPhase.MakingPicks;
        cardsLeft.Clear();
        // Twelve cards: the wheel and the eleven values from 2 to 12, each once.
        cardsLeft.AddRange([WheelCard, .. Enumerable.Range(LowestCard, HighestCard - LowestCard + 1)]);
        StoreState();
    }

    /// <summary>Makes one pick and tells its prize: 0 for the wheel card, whose wedge is drawn and won with it.</summary>
    public decimal PickPrize()
    {
        if (bonusPhase != BonusPhase.MakingPicks) return NoPrize;
        // Counts down before the draw, so the last pick already leaves the phase at
        // RemainingPicks. It needs at least one pick due, which SelectPrizePick has rolled.
        if (--prizePicks == 0) bonusPhase = BonusPhase.RemainingPicks;

        var prize = DrawCard();
        // Rolled before the win is worked out, which reads the wedge. At a total bet of 1,000 a
        // card of 7 returns and wins 7,000; the wheel card with wedge 2 returns 0 and wins 35,000.
        if (prize == WheelCard) wheelResultIndex = wheelRoller.roll();
        var won = prize == WheelCard ? wheelValues[wheelResultIndex] : prize;
        freespinHitCreditValue += won;
        // The line above keeps the total that the screen shows; this keeps the debt, which
        // FinishPrizePick clears on paying.
        unpaidPrizes += won;
        StoreState();
        return prize;
    }

    /// <summary>Tells the prize of a card that wasn't picked.</summary>
    public decimal RemainingPrize()
    {
        if (bonusPhase != BonusPhase.RemainingPicks) return NoPrize;
        // Checked before the draw: with one card left, this call turns the last and ends the
        // bonus. Nothing is added to the winnings here.
        if (unpickedPrizes == 1) bonusPhase = BonusPhase.None;
        return DrawCard();
    }

    decimal DrawCard()
    {
        // Each card left is one place in the list. There must be at least one, and the values
        // differ, so removing by value takes out just the card drawn.
        var card = isWheelNext ? WheelCard : cardsLeft[RandomSet.singleInRange(0, cardsLeft.Count - 1)];
        isWheelNext = false;
        cardsLeft.Remove(card);
        // The wheel card stays 0 at any bet, so callers can still compare the result with
        // WheelCard.
        return card * TotalBet;
    }

    /// <summary>Makes the picks that are left, and pays and books what the prize pick has won, unless that is done.</summary>
    public void FinishPrizePick()
    {
        if (sampling) return;
        using var write = Prefs.InOneWrite();
        // Deals the cards if the player never got past the chart; in any other phase it does
        // nothing. The loop then makes the picks still due, so leaving early costs the player none
        // of them.
        SubselectPrizeCount();
        while (bonusPhase == BonusPhase.MakingPicks) PickPrize();
        HoldBet(false);
        // Lets this be called again at will, from the screen, on entry or for the player: once
        // paid, the debt is 0 and nothing is paid twice.
        if (unpaidPrizes <= 0) return;

        // Kept aside, because the claim sets unpaidPrizes to 0 and CountPrize still needs the
        // amount.
        var total = unpaidPrizes;
        PayBesideSpins(total, CreditSource.Untracked("PrizePick"), claim: () => unpaidPrizes = 0);
        StoreState();
        CountPrize(total);
    }

    public override bool owesChoice => bonusPhase != BonusPhase.None;

    public override void ChooseForPlayer()
    {
        // A bonus without an answer becomes free spins. If the prize pick was already chosen this
        // does nothing, and the next call finishes that instead.
        SelectFreeGames();
        FinishPrizePick();
    }

    /// <summary>Pays what was picked before the program was killed.</summary>
    public override void OnEntered() => FinishPrizePick();

    protected override void AddNearMisses() => AddFreespinNearMissToLoss();

    /// <summary>
    /// Two bonus symbols, one short of the trigger.
    /// </summary>
    protected override void SetFreespinNearMiss() => AddBonusSymbols(bonusReels, freespinSymbolsToTrigger - 1);

    public override void AddFreespinScatter() => AddBonusSymbols(bonusReels, int.MaxValue);

    public override void AddMinigameScatter() => ForceStickers(3);

    public override void AddFeature3() => ForceStickers(4);

    public override void AddFeature4() => ForceStickers(5);

    void ForceStickers(int count)
    {
        // Adds stickers on random reels until there are enough; those already drawn stay, even if
        // they are more. The count must not exceed the five reels, or the loop would never end.
        // Outside a main spin nothing is added.
        while (isMainSpin && numJackpotStickers < count)
        {
            ref var row = ref reelJackpotPositions[RandomSet.singleInRange(0, Reels - 1)];
            if (row == NoSticker) row = AnyRow();
        }
    }

    protected override void LogSample()
    {
        base.LogSample();
        // Free spins are left out here, so jackpots won in them don't enter the jackpot figures of
        // paid spins.
        if (spinType != SpinType.NORMAL) return;
        sampleJackpots.Add(minigameHitCreditValue, progressivePart, false, false);
        samplePicks.Add(freespinHitCreditValue, 0, false, false);
    }

    public override void ResetSampling()
    {
        base.ResetSampling();
        // Cleared together with the samples of the base class, since the report sets their figures
        // against each other.
        sampleJackpots.Clear();
        samplePicks.Clear();
    }

    /// <summary>A sample always takes the free spins; the jackpots won in them count as theirs.</summary>
    protected override string ReturnReport() => new StringBuilder(report.Head())
        .Append(ShareLine("MG             :  ", sampleMG.Win - samplePicks.Win))
        .Append(ShareLine("JP base        :  ", sampleJackpots.Win))
        .Append(ShareLine("JP progressive :  ", sampleJackpots.SecWin))
        .Append(ShareLine("FG             :  ", sampleFG.Total))
        .Append(ShareLine("prize picker   :  ", samplePicks.Win))
        .Append("\n    Main Game\n")
        .Append(RateLine("bonus trig rate:  every ", sampleMG.Spins, sampleMG.PriTrigs))
        .Append(RateLine("JP trig rate   :  every ", sampleMG.Spins, sampleJackpots.Hits))
        .Append(sampleFG.Spins > 0 ? "    Free Game\n" : "")
        .Append(RateLine("FG retrig rate :  every ", sampleFG.Spins, sampleFG.PriTrigs))
        .ToString();
}

/// <summary>What the report of a visit tells of the player's choices and jackpots.</summary>
public sealed class ZuruDurizTracking
{
    public int NumBonusPickGame { get; private set; }

    public int NumBonusFreeSpin { get; private set; }

    /// <summary>
    /// The whole award of each jackpot that SetFinalPayout passes on, fixed part and pool together,
    /// summed over the life of this object.
    /// </summary>
    public decimal Jackpot { get; private set; }

    public void ChooseBonusPickGame() => NumBonusPickGame++;

    public void ChooseFreeGame() => NumBonusFreeSpin++;

    public void WinJackpot(decimal amount) => Jackpot += amount;

    public void AddTo(Dictionary<string, object?> facts)
    {
        // Setting by key replaces an earlier entry, so the facts may be gathered more than once.
        facts["Zuru Duriz Bonus Pick"] = NumBonusPickGame;
        facts["Zuru Duriz Bonus Free Spins"] = NumBonusFreeSpin;
        facts["Zuru Duriz Jackpot"] = Jackpot;
    }
}
