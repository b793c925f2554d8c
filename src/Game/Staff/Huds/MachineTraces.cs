using System.Collections;
using static Brightwin.SlotsEngine.State;

namespace Brightwin;

/// <summary>What the HUDs say about the spin controller and its machine.</summary>
public static class MachineTraces
{
    static SlotsEngine Engine => SlotsEngine.Instance;
    static SlotMachine Machine => Engine.machine;

    public static string getLastSpinString() => new Listing
    {
        { "Start Balance", Engine.debugStartBalance },
        { "Spin Cost       ", Engine.debugSpinCost },
        { "Bet Level       ", Engine.debugBetLevel },
        { "Total Payout ", Engine.debugTotalPayout },
        { "Donated       ", $"{(Machine.finalCreditPayout > 0 ? Donations25Manager.Handler.donationLastSpin : 0):#,##0}" },
        { "End Balance  ", Engine.debugEndBalance },
        { "---- Breakdown ----", Machine.debugBreakdown },
    }.ToString();

    public static string getDebugSlotsEngineString()
    {
        if (!GameLevelLoadLogic.InGame) return new Listing { { "Cannot show", "No Machine" } }.ToString();
        var listing = new Listing();
        foreach (var (name, value) in Machine.DebugFacts) listing.Add(name, value);
        return listing + LastResults() + BigWin() + FreeSpins() + States();
    }

    /// <summary>Everything that a machine's file can say, with its present values.</summary>
    public static string getLevelDefinitionString()
    {
        var listing = new Listing();
        foreach (var (name, slot) in Shape.Of(typeof(LevelDefinition)).Slots.OrderBy(slot => slot.Key, StringComparer.OrdinalIgnoreCase))
            listing.Add(name, slot.Get(LevelManager.CurrentLevel) is not string and IEnumerable list ? string.Join(" ", list.Cast<object?>()) : slot.Get(LevelManager.CurrentLevel));
        return listing.ToString();
    }

    public static string getSymbolsAtlasString() => ReelSymbolAtlases.Get().symbolsAtlas.replacement switch
    {
        null => LevelAtlasLoader.GetAtlasErrorMessage(LevelManager.CurrentLevel),
        { Pictures.Count: 0 } => LevelAtlasLoader.GetTextureErrorMessage(LevelManager.CurrentLevel),
        var atlas => Listing.Lines(atlas.Pictures.Select(picture => picture.Name)),
    };

    /// <summary>What each machine of the lobby is for the player.</summary>
    public static string getMachineStatesString() =>
        Listing.Lines(LevelManager.Instance?.levels.Select(level => $"<b>{level.levelName}</b> {MachineStateManager_03.StateFor(level)} {MachineStatePayload.Of(level)}"));

    public static string getReelWinCyclerString() => ReelWinCycler.Instance?.GetDebugInfo() ?? "No ReelWinCycler in scene";

    static string LastResults() => new Listing
    {
        { "<b>Last Results</b>", LastSlotResults() },
        { "  spinType", $"<b>{Machine.spinType}</b>" },
        { "  NextToken", $"{Machine.NextToken()}\n" },
        { "  machine.type", Machine.type },
        { "  machine.price", $"{SlotsEngine.machinePrice:#,##0}" },
        { "  lineLevelSelection", $"{Machine.lineLevelSelection:n0}" },
        { "  betLevelSelection", $"{SlotsEngine.betLevelSelection:n0}" },
        { "  currentPlayPrice", $"{Machine.currentPlayPrice:n1}" },
        { "  finalCreditPayout", $"<b>{Machine.finalCreditPayout:n1}</b>" },
        { "  creditWinningsMult", $"{Machine.creditWinningsMult}x" },
        { "  RNG directive", Machine.wish.lastSpinControl },
        { "  RNG retried", Listing.YesOrNo(Machine.wish.lastSpinRetried) },
    }.ToString();

    internal static string LastSlotResults() => "\n" + Listing.Lines(
        from row in Enumerable.Range(0, Machine.numberOfRows)
        select "  " + string.Concat(Enumerable.Range(0, Machine.numberOfReels).Select(reel => Machine.slotResults[reel, row] + "   ")));

    internal static string Overlays() => Listing.Lines(Enumerable.Range(0, Engine.GetOverlayCount()).Select(Engine.GetOverlayName));

    static string BigWin()
    {
        var value = Machine.GetBigWinPayoutValue(ReelsManager.Instance is { isFreeSpin: true });
        return new Listing
        {
            { "\n<b>Big Win</b>", "" },
            { "  Big Win Factors", $"{Machine.bigWinSmallFactor:n1}x, {Machine.bigWinMediumFactor:n1}x, {Machine.bigWinLargeFactor:n1}x" },
            { "  Big Win", $"{(Machine.bigWin ? "<i>Yes</i>" : "No")} (#{Machine.GetBigWinNumber(false)}) ({value:n1})" },
        }.ToString();
    }

    static string FreeSpins()
    {
        var listing = new Listing
        {
            { "\n<b>Free Spins / Respins</b>", "" },
            { "  featureTriggered", Machine.freespinFeatureTriggered },
            { "  hitCreditValue", $"{Machine.freespinHitCreditValue:n1}" },
        };
        if (FreeSpinUI.Instance is { } round)
        {
            listing.Add("  isChoosingPrize", round.isChoosingPrize);
            listing.Add("  FreeSpinUI.status", round.status);
        }
        listing.Add("  totalRespinPayout", $"{Machine.totalRespinPayout:n1}");
        return listing.ToString();
    }

    static string States()
    {
        var listing = new Listing { { "\n<b>SlotsEngine States</b>", "" } };
        foreach (var state in new[] { AUTOSPIN, RESPIN, REDEEMING, SPINNING, OVERLAY }) listing.Add($"  {state}", Engine.HasState(state));
        listing.Add("  current overlays", "\n" + Overlays());
        listing.Add("<b>Misc</b>", "");
        listing.Add("  SlotsEngine Spin Attempts", Engine.currentSpin);
        listing.Add("  Freespin Respin Count (LTO Perk)", $"{Machine.freespinRetryCount:n0}");
        return listing.ToString();
    }
}
