using System.Globalization;
using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Compares this version of the game with the one that the server announces, and tells the player of a newer one.</summary>
public static partial class UpdatePrompt
{
    /// <summary>Key in the player's statistics for what was announced last.</summary>
    const string deviceVersionCode = "device_version_code";

    /// <summary>The announcement whose message waits for its turn, or has had it.</summary>
    static readonly PerGame<decimal?> offered = new((decimal?)null);

    /// <summary>Where that version is to be had.</summary>
    static readonly PerGame<string> address = new("");

    /// <summary>A message that the player may decline has not had its turn yet.</summary>
    static readonly PerGame<bool> isWaiting = new(false);

    static readonly PerGame<bool> isForced = new(false);

    /// <summary>The player can't go on without a newer version; the server may take that back.</summary>
    public static bool IsForced => isForced.Value;

    /// <summary>Where a newer version is to be had; empty when the server names no place.</summary>
    public static string StoreUrl => App.Knobs?.getUpdatePromptConfiguration().getString("android_url") ?? "";

    /// <summary>Each announcement prompts once; one with "force" prompts until the game is new enough, one with "skip" never.</summary>
    public static void Init(JsonDictionary? configuration)
    {
        if (configuration is null) return;

        var versionCode = configuration.getString("android_version_code")!;
        var storeUrl = configuration.getString("android_url")!;
        var clientVersion = DeviceIdPlugin.GetClientVersion();
        var (skip, force) = (versionCode.Contains("skip"), versionCode.Contains("force"));
        var isCurrent = versionCode.Contains(clientVersion);
        var (announcedNumber, ownNumber) = (getNumericVersion(versionCode), getNumericVersion(clientVersion));
        Log.Info($"UPDATE PROMPT: versionCode = {versionCode}, clientVersion = {clientVersion}");
        Log.Info($"UPDATE PROMPT: skip = {skip}, force = {force}, versionMatchesCurrent = {isCurrent}, versionLessThanCurrent = {announcedNumber < ownNumber}");

        var stats = App.Player.PLAYER_STATS;
        var announced = HashOf(versionCode);
        var isFirst = !stats.TryGetValue(deviceVersionCode, out var known);
        var isToTell = !isFirst && known != announced && !skip && !isCurrent && announcedNumber >= ownNumber;
        isForced.Value = force && isToTell;
        if (!isToTell)
        {
            if (isFirst || (known != announced && !force)) Remember(announced);
            return;
        }
        if (!force && offered.Value == announced) return;
        (offered.Value, address.Value) = (announced, storeUrl);
        var message = Localization.Localize("new_version_update");
        // the same words, not answered yet, tell of this version too
        if (!force && isWaiting.Value) return;
        if (!force && Find.One<UpdateAppPrompt>() is { Running: true, _closeButton.ActiveSelf: true } shown && shown.message.text == message)
        {
            shown.Url = storeUrl;
            Remember(announced);
            return;
        }
        isWaiting.Value = !force;
        // a game that is closed before the message has had its turn brings it again
        UpdateAppPrompt.Show(message, Localization.Localize("OK"), storeUrl, force, prompt =>
        {
            if (force) return;
            isWaiting.Value = false;
            prompt.Url = address.Value;
            Remember(offered.Value ?? announced);
        });
    }

    /// <summary>The version as the announcements count it: as a decimal number, so that 1.10 is 1.1 and comes before 1.9.</summary>
    public static float getNumericVersion(string text) =>
        NumberPattern().Match(text) is { Success: true } found ? float.Parse(found.Value, CultureInfo.InvariantCulture) : 0;

    [GeneratedRegex(@"[0-9]+\.?[0-9]*", RegexOptions.CultureInvariant)]
    private static partial Regex NumberPattern();

    /// <summary>For staff: the running version counts as the one that was announced last.</summary>
    public static void DebugResetPlayerStatsVersion()
    {
        offered.Value = null;
        Remember(HashOf(DeviceIdPlugin.GetClientVersion()));
    }

    static void Remember(decimal announced)
    {
        App.Player.PLAYER_STATS[deviceVersionCode] = announced;
        App.Player.SaveState(true);
    }

    // stored, so it must be the same at every start
    static decimal HashOf(string text)
    {
        var hash = 2166136261u;
        foreach (var letter in text) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}
