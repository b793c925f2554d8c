/*
 * Holds two tables by machine name, best wins and threshold records, and derives levels by
 * counting the thresholds that a win reaches. On start both are read from the preferences, then
 * machines without a record get a generated one, as they do again whenever the level list is
 * rebuilt. CollectWin passes a payout that beats the stored best to saveWin, which updates the
 * table, tracks newly reached levels and writes everything back. The static methods work through
 * Instance, and without one they answer with defaults or do nothing.
 */
namespace Brightwin;

/// <summary>Keeps the player's best win on each machine, and knows how many stars and diamonds it is worth.</summary>
public sealed class BigWinCollectionsManager : MonoSingleton<BigWinCollectionsManager>
{
    public const string BWC_BigWins_KEY = "PREFS_BigWinCollectionsData_KEY", BWC_Thresholds_KEY = "PREFS_BigWinCollectionsGeneratedData_KEY";
    public const string BWC_CONVERTED = "BWC_Conv_v3";

    internal const string OnBigWinsReloaded = nameof(OnBigWinsReloaded);

    const int FormatVersion = 2;

    /// <summary>
    /// Stands in for a machine without a record, and for all machines while there is no Instance.
    /// Like a generated record it holds six amounts in rising order.
    /// </summary>
    static readonly IReadOnlyList<decimal> defaultThresholds = [1_000, 10_000, 30_000, 100_000, 1_000_000, 1_000_000_000];
    static readonly PerGame<string> lastMachine = new("");

    readonly Dictionary<string, decimal> machineNameToCollectedNumber = [];
    readonly Dictionary<string, BigWinCollectionDataItem> nameToData = [];

    /// <summary>The machine that the collection's screens tell of: the one entered last, or asked about.</summary>
    public static ref string lastMachineName => ref lastMachine.Value;

    /// <summary>The best win on a machine; 0 when it has none.</summary>
    public static decimal getLastSavedBigWin(string machineName) => Instance?.machineNameToCollectedNumber.GetValueOrDefault(machineName) ?? 0;

    /// <summary>The highest level that an amount reaches, from 0; -1 below the first star.</summary>
    public static int getClosestLevelFromAmount(string machineName, decimal amount) =>
        getValuesForMachine(machineName).Count(threshold => threshold <= amount) - 1;

    /// <summary>The level of a machine's best win.</summary>
    public static int LevelOf(string machineName) => getClosestLevelFromAmount(machineName, getLastSavedBigWin(machineName));

    /// <summary>
    /// The level runs from 0 to 5; any other throws.
    /// </summary>
    public static decimal getMachineLevelAmount(string machineName, int level) => getValuesForMachine(machineName)[level];

    public static IReadOnlyList<decimal> getValuesForMachine(string machineName) => RecordOf(machineName)?.levelThresholds ?? defaultThresholds;

    public static string getPrettyNameForMachine(string machineName) => RecordOf(machineName)?.prettyName ?? "NA";

    public static void saveWin(string machineName, decimal win) => Instance?.OnSaveBigWin(machineName, win);

    /// <summary>With the payout and not with its celebration, so that a win counts too when nobody sees its reels.</summary>
    internal static void CollectWin(SlotsEngine engine, SlotMachine machine)
    {
        if (Instance is null || !machine.hasBigWins) return;
        var win = machine.GetBigWinPayoutValue(ReelsManager.CelebratesAlone(machine));
        // A win that only equals the best is passed over, which spares a write to the preferences.
        if (win > getLastSavedBigWin(machine.levelName)) saveWin(machine.levelName, win);
    }

    public static void showCollectionInfo(string machineName)
    {
        // The name is set first because the window reads it as it is enabled.
        lastMachineName = machineName;
        ConnectionlessPopupManager.EnableWindow<BigWinCollectionInfoWindow>();
    }

    /// <summary>For staff, who have changed what is stored: all that shows or announces stars follows.</summary>
    public static void reloadData()
    {
        // Loading comes before the notice, so that those who hear it read the new levels.
        Instance?.loadDataFromPrefs();
        NotificationCenter.Post(OnBigWinsReloaded);
    }

    protected override void OnStart()
    {
        loadDataFromPrefs();
        LevelManager.onRebuildLevelList += checkForMissingMachines;
    }

    /// <summary>
    /// The event is static and would otherwise go on calling this object after its end.
    /// </summary>
    protected override void OnDestroy() => LevelManager.onRebuildLevelList -= checkForMissingMachines;

    static BigWinCollectionDataItem? RecordOf(string machineName) => Instance?.nameToData.GetValueOrDefault(machineName);

    void OnSaveBigWin(string machineName, decimal win)
    {
        if (machineName == "") return;
        // Both levels are taken before the table changes, or the old one would be lost. With none
        // reached before (-1) and a win worth two stars (1), the loop tracks levels 0 and 1; a win
        // no better than the best tracks nothing.
        var (before, now) = (LevelOf(machineName), getClosestLevelFromAmount(machineName, win));
        machineNameToCollectedNumber[machineName] = Math.Max(win, getLastSavedBigWin(machineName));
        for (var level = before + 1; level <= now; level++)
            App.Tracker.track(Events.BIG_WIN_STAR, new() { ["Machine"] = machineName, ["Type"] = level < BigWinCollectionDataItem.Stars ? "Star" : "Diamond" });
        SaveCurrentData();
    }

    void loadDataFromPrefs()
    {
        machineNameToCollectedNumber.Clear();
        // in an older format amounts were smaller, and its thresholds are made anew
        var isConverted = Prefs.HasKey(BWC_CONVERTED);
        // Amounts are multiplied in memory only; the next save writes them together with the
        // marker, after which the factor is 1.
        LoadBigWins(isConverted ? 1 : GameVariant.Current.oldBigWinFactor);
        if (isConverted) LoadRecords();
        checkForMissingMachines();
    }

    void LoadBigWins(int multiplier)
    {
        foreach (var (machineName, value) in Read(BWC_BigWins_KEY))
        {
            // An entry that is no amount is logged and skipped, and the others still load.
            if (BigWinCollectionDataItem.AmountOf(value) is { } win && machineName != "") machineNameToCollectedNumber[machineName] = win * multiplier;
            else Log.Error($"BigWinCollectionsManager Error: LoadBigWins({multiplier}) somehow failed when loading from bigWinsInput {machineName}: {Json.TextOf(value)}");
        }
    }

    void LoadRecords()
    {
        foreach (var (machineName, value) in Read(BWC_Thresholds_KEY))
        {
            // The display name isn't stored with the thresholds, so it is looked up on each load.
            var prettyName = LevelManager.getLevelDefinition(machineName, false)?.displayName ?? "Could not find Level Definition with name: " + machineName;
            // A record that can't be decoded is left out, and checkForMissingMachines then
            // generates one if the machine is listed and has none yet.
            if (BigWinCollectionDataItem.Decode(prettyName, machineName, Json.TextOf(value)) is { } record) nameToData[machineName] = record;
            else ReportMalformed($"{machineName}: {Json.TextOf(value)}");
        }
    }

    /// <summary>
    /// Malformed text is logged and yields an empty table, so that loading carries on.
    /// </summary>
    static Dictionary<string, object?> Read(string key)
    {
        var text = Prefs.GetString(key);
        if (text == "") return [];
        if (Json.DeserializeExactly(text) is Dictionary<string, object?> members) return members;
        ReportMalformed(text);
        return [];
    }

    static void ReportMalformed(string text) => Log.Error("BigWinCollectionsManager Error: Malformed data could not be deserialized: " + text);

    /// <summary>A machine keeps the thresholds that it got when it first stood in the lobby.</summary>
    void checkForMissingMachines()
    {
        var (levels, known) = (LevelManager.Instance?.levels ?? [], nameToData.Count);
        // Needs at least one credit pack with a price above 0, or First throws.
        var referenceCredits = StoreController.TranslatePackages(Consumable.credits).First(pack => pack.SalePrice > 0).Credits;
        // The place in the list picks the thresholds. At place 0 with 1,000,000 reference credits
        // they are 5,000, 10,000, 30,000, 120,000, 600,000 and 1,200,000. Known machines are
        // skipped, so a changed order or reference doesn't move their stars.
        foreach (var (place, level) in levels.Index())
            if (!nameToData.ContainsKey(level.levelName)) nameToData[level.levelName] = BigWinCollectionDataItem.Generate(level, place, referenceCredits);
        if (nameToData.Count > known) SaveCurrentData();
    }

    void SaveCurrentData()
    {
        // Loading asks only whether this key exists. It has to be written along with the amounts:
        // without it the next load would multiply them again and pass over the stored thresholds.
        Prefs.SetInt(BWC_CONVERTED, FormatVersion);
        Prefs.SetString(BWC_BigWins_KEY, Json.Serialize(machineNameToCollectedNumber.ToDictionary(best => best.Key, object? (best) => best.Value)));
        // Each record is encoded to text of its own inside the outer JSON, which is why
        // LoadRecords decodes twice.
        Prefs.SetString(BWC_Thresholds_KEY, Json.Serialize(nameToData.ToDictionary(record => record.Key, object? (record) => record.Value.Encode())));
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
