/*
 * Gives machines of this family their streak of wild reels, which lives in winningStreak.
 * PrepMachine notes whether the spin belongs to a streak, SetSlotResults turns that many reels
 * from the right into held wilds, and ActuateResults lengthens or ends the streak by the result
 * and queues the next spin. Free spins can hold a streak too and then stay free spins. A subclass
 * supplies the strips and calls InitCommonData with its top pays.
 */
using System.Text;

namespace Brightwin.Machines;

/// <summary>
/// A last reel full of wilds is held for a respin, and every respin that wins turns the next reel to its left wild.
/// Two bonus symbols on the outer reels win free spins.
/// </summary>
public abstract class WinningStreakSlotMachine() : BonusReelsSlotMachine([0, LastReel], freeSpins: 8, tensionPerReel: 0)
{
    const int LastReel = 4;

    /// <summary>Here the last reel of every strip set is all wild.</summary>
    const int WildStop = 5;

    /// <summary>Wild reels of the streak's spin that runs or comes next; 0 outside a streak.</summary>
    [field: Remembered] public int winningStreak { get; private set; }

    /// <summary>Whether the spin was drawn within a streak.</summary>
    public bool secFeatureActive { get; private set; }

    public override (string Symbol, string TextKey)[] symbolHints =>
        [(SYMBOL_FREESPIN, "reel_casino_bo_info"), (SYMBOL_WILD, "reel_casino_respin_wi_info")];

    /// <summary>
    /// False within a streak, where the last reel is wild anyway and a line win decides instead.
    /// </summary>
    protected override bool changesAtStop => winningStreak == 0 && IsAllWild(LastReel);
    /// <summary>
    /// Once ActuateResults has run, 1 means that this spin has begun the streak; higher values are
    /// its continuation.
    /// </summary>
    protected override bool startsSampledFeature => winningStreak == 1;
    protected override SpinSample sampleOfFreeSpin => secFeatureActive ? sampleFG_Respin : sampleFG;

    /// <param name="topPays">What the highest symbol pays for 2 to 5 of a kind.</param>
    protected void InitCommonData(string topPays)
    {
        numberOfReels = LastReel + 1;
        minigameSymbolsToTrigger = 1;
        freespinSymbolInfo = "Trigger Freespins\n* 2 symbols = 8 free spins, can retrigger\n* symbols on reels 1 and 5";
        minigameSymbolInfo = "Trigger Winning Streak feature\n* stack of wilds on reel 5\n* respin until lose, +1 wild stack each spin\n";
        (bigWinSmallFactor, bigWinMediumFactor, bigWinLargeFactor) = (2.5m, 6, 10);
        payoutData = Pays(
            "02 03: 0 2 10 20",
            "04 05: 0 5 10 30",
            "06: 0 5 15 50",
            "07: 0 8 20 50",
            "08 09: 0 10 20 75",
            "10: " + topPays,
            "wi bo: 0 0 0 0");
    }

    protected override void AnalyzeRNGControl()
    {
        base.AnalyzeRNGControl();
        // Added to what the base has wished for, not put in its place.
        wish.control |= runCasinoFTUX();
    }

    /// <summary>
    /// Keeps the general help for new players out, since runCasinoFTUX gives this family its own.
    /// </summary>
    protected override SpinControl runFTUX() => SpinControl.NATURAL;

    SpinControl runCasinoFTUX()
    {
        if (isSpinChosen || (!SlotsRNGGod.isInFTUX() && !SlotsRNGGod.isInFTUXDropoff())) return SpinControl.NATURAL;

        // Used up before the credits are looked at, so a spin counts even when the player turns
        // out to need no help.
        if (SlotsRNGGod.extraFTUXSpins > 0) SlotsRNGGod.extraFTUXSpins--;
        var player = App.Player;
        if (player.credits >= 2 * Economy.initialCredits) return SpinControl.NATURAL;

        var lowest = lowestPlayPrice;
        // The "or" belongs to the pattern after "is", so all three conditions must hold for either
        // spin type.
        if (SlotsRNGGod.isInFTUX() && player.credits < 5 * lowest && spinType is SpinType.NORMAL or SpinType.RESPIN)
        {
            wish.wantsFeature = spinType == SpinType.NORMAL && currentPlayPrice <= PlayPriceForBetLevel(Economy.getBet(2));
            // A wished feature needs no other control, because SetSlotResults then stops the last
            // reel on its wilds. Other spins of such a player get a saving win asked for.
            return wish.wantsFeature ? SpinControl.NATURAL : wish.Save(lowest, 1000 * currentPlayPrice, redraws: 3000);
        }

        var percent = player.level > SlotsRNGGod.maxFTUXDropoffLevel ? 100 : SlotsRNGGod.getFTUXHitrateBoost();
        // With a percent of 30, rolls from 1 to 30 ask for a hit. The variant's switch is tested
        // first, and without it nothing is rolled.
        return GameVariant.Current.wildStreaksHelpNewPlayers && RandomSet.singleInRange(1, 100) <= percent ? SpinControl.DESIRE_HIT : SpinControl.NATURAL;
    }

    protected override void PrepMachine()
    {
        base.PrepMachine();
        // Noted before the spin, because ActuateResults changes winningStreak and the win must
        // still be booked under the sample in which it was drawn.
        secFeatureActive = winningStreak > 0;
        if (spinType == SpinType.FREESPIN) currentReelData = 1;
    }

    protected override void SetSlotResults(int[]? debugStops)
    {
        BeginBoard();
        for (var reel = 0; reel < numberOfReels; reel++)
        {
            // A stop is set for held reels as well, though FillReel decides what they show. A
            // wished feature overrides the drawn or given stop of the last reel.
            stops[reel] = wish.wantsFeature && reel == LastReel ? WildStop : DrawStop(reel, debugStops);
            // With a streak of 2, reels 3 and 4 are held, as 5 - 2 = 3; with 0 the limit is 5 and
            // no reel is.
            reelsLocked[reel] = reel >= numberOfReels - winningStreak;
            if (reelsLocked[reel]) FillReel(reel, SYMBOL_WILD);
            else ShowStop(reel);
            // Counting has to follow the filling, or a held reel would be counted by what it
            // showed before.
            CountReel(reel);

            // so no jackpot symbol that wins nothing can break a wild reel
            for (var row = 0; row < numberOfRows; row++) slotWinningSymbols[reel, row] = slotResults[reel, row] == SYMBOL_WILD;
        }
    }

    bool IsAllWild(int reel)
    {
        for (var row = 0; row < numberOfRows; row++)
            if (slotResults[reel, row] != SYMBOL_WILD)
                return false;

        return true;
    }

    protected override float? TensionOf(int reel) => reel == LastReel ? 10 : null;

    protected override void SetNearHit()
    {
        if (winningStreak > 0) AnticipateStreak();
        else if (isMainSpin || spinType == SpinType.FREESPIN) base.SetNearHit();
    }

    /// <summary>All turning reels glow from the start; they spin longer for as far as a run reaches, and go dark where none does.</summary>
    void AnticipateStreak()
    {
        var highestSymbolCount = LongestRun();
        // The first two reels are treated even when held, as a streak of 4 holds reel 1 as well;
        // from reel 2 on the loop ends at the first held one.
        for (var reel = 0; reel < numberOfReels && (reel < 2 || !reelsLocked[reel]); reel++)
        {
            ref var modifier = ref reelSpinModifiers[reel];
            (modifier.effect, modifier.effectTiming) = (ReelSpinEffect.FEATURE, ReelSpinEffectTiming.ON_SPIN);
            // With a streak of 1 and a run of 2, reel 0 gains 2 and reel 1 gains 3, while reels 2
            // and 3 get 2 as the reel after which they stop glowing.
            if (reel < 2 || reel < highestSymbolCount) modifier.timeMultiplier += reel + 1 + winningStreak;
            else modifier.stopAfterReel = highestSymbolCount;
        }
    }

    protected override void ActuateResults()
    {
        base.ActuateResults();
        if (spinType == SpinType.TOURNAMENT) return;

        // A streak of 4 ends whether it wins or not, so the first reel is never turned wild by it.
        // Below that, any line win carries it on. This is worked out before winningStreak changes,
        // since changesAtStop depends on it.
        var goesOn = winningStreak == 0 ? changesAtStop : winningStreak < LastReel && lineCreditValues.Total > 0;
        if (!goesOn)
        {
            winningStreak = 0;
            Array.Clear(reelsLocked);
            return;
        }

        winningStreak++;
        // Only the last reel is marked here; the next SetSlotResults sets all five marks from the
        // new length.
        reelsLocked[LastReel] = true;
        if (isMainSpin) lastWin = 0;
        // A free spin is followed by a free spin, so it keeps the strips of free spins; any other
        // spin gets a respin.
        InsertToken(spinType == SpinType.FREESPIN ? SpinType.FREESPIN : SpinType.RESPIN, spinBetLevel, 1);
    }

    public override void AddMinigameScatter()
    {
        // The streak is tested in the loop's condition, so within one nothing is set. Outside, a
        // last reel full of wilds makes changesAtStop true.
        for (var row = 0; row < numberOfRows && winningStreak == 0; row++) SetSymbol(LastReel, row, SYMBOL_WILD);
    }

    public override void AddFreespinScatter()
    {
        // A streak holds the last reel wild, and that is one of the two reels that the bonus
        // symbols need.
        if (winningStreak == 0) base.AddFreespinScatter();
    }

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("streak", () => winningStreak > 0) { DrawUntil = () => changesAtStop },
        new("growing-streak", () => winningStreak > 1) { Inside = "streak", DrawUntil = () => CalcPayout() > 0 },
        new("streak-in-free-spins", () => winningStreak > 0) { Inside = "free-spins", DrawUntil = () => changesAtStop },
    ];

    protected override string ReturnReport()
    {
        var text = new StringBuilder(report.Head());
        // Shares are wins over the whole stake, with streak spins kept apart from the spins that
        // led to them.
        text.Append($"        MG             :  {perc(sampleMG.Win, sampleSpend)}\n");
        report.AddShare(text, "        streak         :  ", sampleMG_Respin.Win);
        report.AddShare(text, "        FG             :  ", sampleFG.Win);
        report.AddShare(text, "        FG streak      :  ", sampleFG_Respin.Win);
        AddStreakRates(text.Append("\n    Main Game\n"), "MG", "FG trig rate     ", sampleMG, sampleMG_Respin);
        AddStreakRates(text.Append("    Free Game\n"), "FG", "FG retrig rate   ", sampleFG, sampleFG_Respin);
        return text.Append(MachineReport.FirstPlayRemark).ToString();
    }

    static void AddStreakRates(StringBuilder text, string game, string triggerLabel, SpinSample spins, SpinSample streak)
    {
        text.Append($"        hitrate          :  {MachineReport.HitRate(spins)}\n");
        // A trigger that did not come up is left out, as its rate would divide by zero; the same
        // goes for streaks below.
        if (spins.PriTrigs > 0) text.Append($"        {triggerLabel}:  every {div(spins.Spins, spins.PriTrigs, 2)}\n");
        if (spins.SecTrigs > 0) text.Append($"        streak trig rate :  every {div(spins.Spins, spins.SecTrigs, 2)}\n");
        if (streak.Spins == 0) return;

        // The share is taken of both kinds together: 50 streak spins beside 950 others are 50 of
        // 1000, or 5 percent.
        text.Append($"        streak rate      :  {perc(streak.Spins, streak.Spins + spins.Spins)} of {game} spins are streak spins\n");
        text.Append($"        streak hitrate   :  {MachineReport.HitRate(streak)}\n");
    }
}
