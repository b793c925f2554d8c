/*
 * Keeps the running totals of one visit to a machine and turns them into one event. SessionStarted
 * puts a fresh visit in current, the spin methods add to it as spins are paid out, and
 * SessionComplete hands it to the steps of parts, which fill one dictionary of facts. Methods that
 * match those steps, such as AddSpins and AddMachine, read the visit and also the live state of
 * the level, machine and player, so they need the machine to be still current. The counts of big
 * wins and the near-miss flag live outside the visit and are reset apart from it.
 */
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>Adds up one visit to a machine, and reports it as one event when the machine is left.</summary>
public sealed class SlotsGameSessionEventTracker
{
    const int BigWinTiers = 3, Places = 4;

    /// <summary>ReportParts has the list.</summary>
    internal static readonly StepTable<SlotsGameSessionEventTracker, Facts> parts = new("a machine is left");

    /// <summary>
    /// The factory makes a visit on demand, so the spin methods need no null check even before
    /// SessionStarted has run.
    /// </summary>
    static readonly PerGame<SlotsGameSessionEventTracker> current = new(() => new());

    decimal creditsSpent, creditsEarned, betOnFirstSpin, betOnLastSpin, betRiskAccum;
    int numberOfSpins, paidSpins;

    /// <summary>
    /// Read once when the visit is constructed, so it keeps the balance of that moment while the
    /// player's credits move on.
    /// </summary>
    public decimal startingCredits { get; } = App.Player.credits;

    public static void SessionStarted()
    {
        current.Value = new();
        NearMissPolicy.NearMissFreeSpinTriggered = false;
        // These counts are reached by name, not through the visit, so replacing the visit above
        // leaves them untouched.
        for (var tier = 1; tier <= BigWinTiers; tier++) BigWins(tier).Flush();
        NotificationCenter.Post(News.OnMachineVisitStarted);
    }

    public static void SessionComplete()
    {
        var visit = current.Value;
        var facts = new Facts();
        // The steps run even for a visit without spins; only the event is held back. They must
        // come before the resets below, for AddLuck reads the near-miss flag.
        parts.Run(visit, facts);
        if (visit.numberOfSpins > 0) App.Tracker.track(Events.GAME_SESSION_COMPLETE, facts);
        current.Value = new();
        NearMissPolicy.NearMissFreeSpinTriggered = false;
    }

    /// <summary>For a round of free spins whose wins are taken back.</summary>
    public static void CreditsEarnedDeduct(decimal creditsDeduct) => current.Value.creditsEarned -= creditsDeduct;

    /// <summary>Only as it is paid out, for a spin may wait for another visit: its bet belongs to the visit that has its win.</summary>
    internal static void OnSpin(SlotsEngine engine, SlotMachine machine)
    {
        current.Value.numberOfSpins++;
        // A free spin counts in numberOfSpins but goes no further, so averages over paidSpins
        // leave it out.
        if (engine.creditsSpentThisSpin > 0) current.Value.CreditsSpentOnSpin(engine.creditsSpentThisSpin, engine.cachedCredits);
    }

    internal static void CreditsGainedFromSpin(SlotsEngine engine, SlotMachine machine)
    {
        current.Value.creditsEarned += machine.finalCreditPayout;
        // A tier of zero or less is no counted win and is passed over.
        if (machine.bigWin && machine.GetBigWinNumber(ReelsManager.CelebratesAlone(machine)) is > 0 and var tier) BigWins(tier).Calculate(1);
    }

    /// <summary>How many of that size this visit has seen.</summary>
    static AggregateEventCalculator BigWins(int tier) => new($"Big Win Anim {tier}");

    /// <summary>
    /// Needs a cost above zero, which OnSpin ensures: zero marks betOnFirstSpin as not yet set, and
    /// the cost keeps the divisor of the risk above zero. A bet of 50 from a balance of 200 adds
    /// 0.25 to the risk; from a balance of 20 it adds 1, the highest share.
    /// </summary>
    void CreditsSpentOnSpin(decimal creditsCost, decimal balanceBeforeCost)
    {
        paidSpins++;
        betOnLastSpin = creditsCost;
        if (betOnFirstSpin == 0) betOnFirstSpin = creditsCost;
        creditsSpent += creditsCost;
        // where nothing is charged, the player may have less than a spin costs
        betRiskAccum += creditsCost / Math.Max(balanceBeforeCost, creditsCost);
    }

    /// <summary>
    /// With a zero divisor the amount itself is returned: 300 earned with nothing spent gives 300.
    /// Otherwise 2 of 3 gives 0.6667, and a midpoint such as 0.03125 goes to the even digit,
    /// 0.0312.
    /// </summary>
    static decimal Ratio(decimal amount, decimal of) => Math.Round(of == 0 ? amount : amount / of, Places, MidpointRounding.ToEven);

    internal static void AddSpins(SlotsGameSessionEventTracker visit, Facts facts)
    {
        facts["Credits Spent"] = visit.creditsSpent;
        facts["Credits Earned"] = visit.creditsEarned;
        facts["Number of Spins"] = visit.numberOfSpins;
        facts["Paid Spins"] = visit.paidSpins;
        facts["Avg Bet"] = Ratio(visit.creditsSpent, visit.paidSpins);
        facts["Bet on 1st Spin"] = visit.betOnFirstSpin;
        facts["Bet on Last Spin"] = visit.betOnLastSpin;
        facts["RTP"] = Ratio(visit.creditsEarned, visit.creditsSpent);
    }

    internal static void AddMachine(SlotsGameSessionEventTracker visit, Facts facts)
    {
        var level = LevelManager.CurrentLevel;
        var machine = SlotMachine.Current;
        facts["Machine Name"] = level.levelName;
        facts["Math Type"] = machine.MathTypeName;
        for (var tier = 1; tier <= BigWinTiers; tier++) facts[$"Big Win Anim {tier}"] = BigWins(tier).Aggregate;
        facts["jackpot level"] = JackpotLevels.CurrentJackpotLevelIndex;
        facts["Bet Risk Ratio"] = Ratio(visit.betRiskAccum, visit.paidSpins);
        facts["Luck Taps"] = InteractiveSpinEffects.TotalTapsThisSession;
        // Stays -1 when there is no LevelManager to ask.
        facts["machine placement"] = LevelManager.Instance?.IndexOfMachineWithName(level.levelName) ?? -1;
        facts["Favorited"] = App.Player.Properties.favorite_machines.Contains(level.levelName);
        machine.AddSessionFacts(facts);
        facts["Featured Entry"] = LevelManager.isMachineNew(level);
    }

    internal static void AddChoices(SlotsGameSessionEventTracker visit, Facts facts) => SlotMachine.Current.AddSessionChoices(facts);

    internal static void AddLuck(SlotsGameSessionEventTracker visit, Facts facts)
    {
        facts["Near Miss Triggered"] = NearMissPolicy.NearMissFreeSpinTriggered;
        facts["NRNG High Balance"] = NonPayerPolicy.nrngRecentActive;
        facts["NRNG Non-Payer"] = NonPayerPolicy.npnrngRecentInEffect;
    }
}
