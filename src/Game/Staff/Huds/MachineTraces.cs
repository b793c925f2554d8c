/*
 * Builds the texts that debug windows show about the slot engine, the machine being played and the
 * machines of the lobby. The main text, getDebugSlotsEngineString, first makes sure that a machine
 * is loaded and then joins sections, each written by a method of its own through a Listing. A
 * Listing keeps one value for each name, in the order of adding, so names must differ within a
 * section but may return in another. Everything is read from the current engine and machine at the
 * time of the call. As a window may ask in every frame, whatever is called here should leave the
 * game unchanged.
 */
using System.Collections;
using static Brightwin.SlotsEngine.State;

namespace Brightwin;

/// <summary>What the HUDs say about the spin controller and its machine.</summary>
public static class MachineTraces
{
    static SlotsEngine Engine => SlotsEngine.Instance;

    /// <summary>
    /// These are figures that the engine has stored, not worked out here. A value that is missing
    /// shows as nothing after its name, because Listing turns null into an empty text.
    /// </summary>
    public static string getLastSpinString() => new Listing
    {
        { "Start Balance", Engine.debugStartBalance },
        { "Spin Cost       ", Engine.debugSpinCost },
        { "Bet Level       ", Engine.debugBetLevel },
        { "Total Payout ", Engine.debugTotalPayout },
        { "Donated       ", $"{Donations25Manager.Handler.donationLastSpin:#,##0}" },
        { "End Balance  ", Engine.debugEndBalance },
        { "---- Breakdown ----", Engine.debugBreakdown },
    }.ToString();

    public static string getDebugSlotsEngineString()
    {
        // This has to come first: the sections below use SlotMachine.Current and the engine
        // without asking whether they are there.
        if (!GameLevelLoadLogic.InGame) return new Listing { { "Cannot show", "No Machine" } }.ToString();
        return OwnFacts(inSeveralLines: false) + LastResults() + BigWin() + FreeSpins() + States();
    }

    /// <summary>What only this machine has to tell: a line stands above its results, a list below them.</summary>
    static string OwnFacts(bool inSeveralLines)
    {
        // A fact whose name ends with a line break has a value of several lines, and the caller
        // picks one kind or the other. The two calls together therefore show each fact in just one
        // place: the short ones on top, the long ones in the middle of LastResults.
        var listing = new Listing();
        foreach (var (name, value) in SlotMachine.Current.DebugFacts.Where(fact => fact.Name.EndsWith('\n') == inSeveralLines)) listing.Add(name, value);
        return listing.ToString();
    }

    /// <summary>Everything that a machine's file can say, with its present values.</summary>
    public static string getLevelDefinitionString()
    {
        // The members are found by reflection, so a new one appears here without a change to this
        // method. A collection is written on one line, with 1, 2 and 3 as "1 2 3"; a string is
        // also a sequence, of letters, and has to be kept out of that case.
        var listing = new Listing();
        foreach (var (name, slot) in Shape.Of(typeof(LevelDefinition)).Slots.OrderBy(slot => slot.Key, StringComparer.OrdinalIgnoreCase))
            listing.Add(name, slot.Get(LevelManager.CurrentLevel) is not string and IEnumerable list ? string.Join(" ", list.Cast<object?>()) : slot.Get(LevelManager.CurrentLevel));
        return listing.ToString();
    }

    /// <summary>
    /// The cases go from the earlier failure to the later: no atlas in place, then an atlas without
    /// pictures, then the names of its pictures. The last one matches whatever is left, so it can't
    /// move up.
    /// </summary>
    public static string getSymbolsAtlasString() => ReelSymbolAtlases.Get().symbolsAtlas.replacement switch
    {
        null => LevelAtlasLoader.GetAtlasErrorMessage(LevelManager.CurrentLevel),
        { Pictures.Count: 0 } => LevelAtlasLoader.GetTextureErrorMessage(LevelManager.CurrentLevel),
        var atlas => Listing.Lines(atlas.Pictures.Select(picture => picture.Name)),
    };

    /// <summary>What each machine of the lobby is for the player. What doesn't hold is left out, or the list would be too long for the window.</summary>
    public static string getMachineStatesString() => Listing.Lines(
        from level in LevelManager.Instance?.levels
        let facts = $"{MachineStatePayload.Of(level)}".Split(", ").Where(fact => !fact.EndsWith("=False") && !fact.EndsWith('='))
        select $"<b>{level.levelName}</b> {MachineStateManager_03.StateFor(level)} {string.Join(", ", facts)}");

    public static string getReelWinCyclerString() => ReelWinCycler.Instance?.GetDebugInfo() ?? "No ReelWinCycler in scene";

    static string LastResults()
    {
        var machine = SlotMachine.Current;
        // Adding a text to a Listing turns the Listing into text, so these are three separate
        // lists. A fact of the machine that shares a name with a line here therefore doesn't
        // replace it.
        return new Listing
        {
            { "<b>Last Results</b>", LastSlotResults() },
            { "  spinType", $"<b>{machine.spinType}</b>" },
            { "  NextToken", $"{machine.NextToken()}\n" },
            { "  machine.type", machine.type },
            { "  machine.price", $"{SlotsEngine.machinePrice:#,##0}" },
            { "  lineLevelSelection", $"{machine.lineLevelSelection:n0}" },
            { "  betLevelSelection", $"{SlotsEngine.betLevelSelection:n0}" },
            { "  currentPlayPrice", $"{machine.currentPlayPrice:n1}" },
            { "  finalCreditPayout", $"<b>{machine.finalCreditPayout:n1}</b>" },
            { "  creditWinningsMult", $"{machine.creditWinningsMult}x" },
        } + OwnFacts(inSeveralLines: true) + new Listing
        {
            { "  RNG directive", machine.wish.lastSpinControl },
            { "  RNG retried", Listing.YesOrNo(machine.wish.lastSpinRetried) },
        };
    }

    internal static string LastSlotResults()
    {
        var machine = SlotMachine.Current;
        // The results are indexed by reel first, but are written row by row to look like the
        // screen: 5 reels and 3 rows give three lines of five symbols. The line break in front
        // moves the first row below the label that Listing writes.
        return "\n" + Listing.Lines(
            from row in Enumerable.Range(0, machine.numberOfRows)
            select "  " + string.Concat(Enumerable.Range(0, machine.numberOfReels).Select(reel => machine.slotResults[reel, row] + "   ")));
    }

    internal static string Overlays() => Listing.Lines(Enumerable.Range(0, Engine.GetOverlayCount()).Select(Engine.GetOverlayName));

    static string BigWin()
    {
        var machine = SlotMachine.Current;
        var value = machine.GetBigWinPayoutValue(ReelsManager.CelebratesAlone(machine));
        return new Listing
        {
            { "\n<b>Big Win</b>", "" },
            { "  Big Win Factors", $"{machine.bigWinSmallFactor:n1}x, {machine.bigWinMediumFactor:n1}x, {machine.bigWinLargeFactor:n1}x" },
            { "  Big Win", $"{(machine.bigWin ? "<i>Yes</i>" : "No")} (#{machine.GetBigWinNumber(false)}) ({value:n1})" },
        }.ToString();
    }

    static string FreeSpins()
    {
        var machine = SlotMachine.Current;
        var listing = new Listing
        {
            { "\n<b>Free Spins / Respins</b>", "" },
            { "  featureTriggered", machine.freespinFeatureTriggered },
            { "  hitCreditValue", $"{machine.freespinHitCreditValue:n1}" },
        };
        // The round has an object of its own that may not exist. Its two lines are then left out,
        // while the machine's own figures around them still show.
        if (FreeSpinUI.Instance is { } round)
        {
            listing.Add("  isChoosingPrize", round.isChoosingPrize);
            listing.Add("  FreeSpinUI.status", round.status);
        }
        listing.Add("  totalRespinPayout", $"{machine.totalRespinPayout:n1}");
        return listing.ToString();
    }

    static string States()
    {
        var listing = new Listing { { "\n<b>SlotsEngine States</b>", "" } };
        // Each state is asked for by itself, so more than one line can read True.
        foreach (var state in new[] { AUTOSPIN, RESPIN, REDEEMING, SPINNING, OVERLAY }) listing.Add($"  {state}", Engine.HasState(state));
        // The names begin on a new line below the label. With no overlay open only the label is
        // left.
        listing.Add("  current overlays", "\n" + Overlays());
        listing.Add("<b>Misc</b>", "");
        listing.Add("  SlotsEngine Spin Attempts", Engine.currentSpin);
        listing.Add("  Freespin Respin Count (LTO Perk)", $"{SlotMachine.Current.freespinRetryCount:n0}");
        return listing.ToString();
    }
}
