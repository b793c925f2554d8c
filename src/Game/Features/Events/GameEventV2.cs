using System.Globalization;

namespace Brightwin;

/// <summary>One event of the game server: its type, its time, and data that only the feature of that type reads.</summary>
public class GameEventV2
{
    const int DaysWithoutEnd = 7;

    public enum Phase { None, Advertised, Running, Ended, Remove }

    /// <summary>Tells one run of an event from the next.</summary>
    public int serverTimestamp;

    /// <summary>The server's time when the event was last read from it.</summary>
    public DateTime lastTimestamp;

    public DateTime timeStart, timeEnd, timeExpire;
    public int id;
    public string name = "", type = "";
    public bool masterEnable;

    /// <summary>The event's pack is there, or it has none.</summary>
    public bool isDownloaded;

    public string dlcJson = "", eventDataJson = "", machineName = "";
    public ContentPack? downloadedBundle;

    Phase currentPhase;

    public LatestReply Told { get; } = new();

    /// <summary>The event's own data; empty when it has none that can be read.</summary>
    public JsonDictionary Data => new(Json.Deserialize(eventDataJson) as Dictionary<string, object?>);

    /// <summary>Reads a record of the feed.</summary>
    /// <exception cref="FormatException">A value is missing or can't be read.</exception>
    public static GameEventV2 FromFeed(Dictionary<string, object?> record, DateTime serverTime)
    {
        var now = DateTimeCheat.UtcNow;
        var read = new GameEventV2
        {
            id = Whole(record, "id"),
            type = Text(record, "type"),
            masterEnable = true,
            timeStart = now,
            timeEnd = now.AddDays(DaysWithoutEnd),
        };
        read.update(record, serverTime);
        if (record.GetValueOrDefault("expire") is null) read.timeExpire = read.timeEnd;
        return read;
    }

    /// <exception cref="FormatException">A value is missing or can't be read.</exception>
    public static GameEventV2 deserialize(Dictionary<string, object?> stored) => new()
    {
        serverTimestamp = Whole(stored, "sts"),
        lastTimestamp = Date(stored, "lt"),
        timeStart = Date(stored, "ts"),
        timeEnd = Date(stored, "te"),
        timeExpire = Date(stored, "tx"),
        id = Whole(stored, "id"),
        name = Text(stored, "n"),
        type = Text(stored, "t"),
        masterEnable = bool.Parse(Text(stored, "me")),
        dlcJson = Text(stored, "dlc"),
        eventDataJson = Text(stored, "dat"),
        machineName = stored.ContainsKey("mn") ? Text(stored, "mn") : "",
    };

    public Dictionary<string, object?> serialize() => new()
    {
        ["sts"] = serverTimestamp,
        ["lt"] = StoredText.Of(lastTimestamp),
        ["ts"] = StoredText.Of(timeStart),
        ["te"] = StoredText.Of(timeEnd),
        ["tx"] = StoredText.Of(timeExpire),
        ["id"] = id,
        ["n"] = name,
        ["t"] = type,
        ["me"] = masterEnable.ToString(),
        ["dlc"] = dlcJson,
        ["dat"] = eventDataJson,
        ["mn"] = machineName,
    };

    public override string ToString() => "[GameEventV2]" + PrettyPrint.printJSON(serialize());

    /// <summary>Takes what a later record has; its times are seconds from the server's.</summary>
    public void update(Dictionary<string, object?> record, DateTime serverTime)
    {
        bool Has(string key) => record.GetValueOrDefault(key) is not null;

        lastTimestamp = serverTime;
        if (Has("type")) type = Text(record, "type");
        if (Has("timestamp")) serverTimestamp = Whole(record, "timestamp");
        if (Has("start")) timeStart = serverTime.AddSeconds(Whole(record, "start"));
        if (Has("end")) timeEnd = serverTime.AddSeconds(Whole(record, "end"));
        if (Has("expire")) timeExpire = serverTime.AddSeconds(Whole(record, "expire"));
        if (Has("name")) name = Text(record, "name");
        if (Has("enable")) masterEnable = bool.Parse(Text(record, "enable"));
        if (Has("dlc")) dlcJson = Text(record, "dlc");
        if (Has("data")) eventDataJson = Text(record, "data");
        if (Has("machine")) machineName = Text(record, "machine");
    }

    public Phase getPhase()
    {
        var now = DateTimeCheat.UtcNow;
        if (timeStart > now) return Phase.Advertised;
        if (timeEnd > now) return Phase.Running;
        if (timeEnd < now && timeExpire > now) return Phase.Ended;
        return timeExpire < now ? Phase.Remove : Phase.None;
    }

    /// <summary>Whether it has ended since this was last asked, and was seen to run. One that a wrong clock finds over has not.</summary>
    public bool CurrentPhaseUpdate_isEnded()
    {
        var before = currentPhase;
        currentPhase = getPhase();
        return before == Phase.Running && currentPhase is Phase.Ended or Phase.Remove;
    }

    /// <summary>Fetches the event's pack, if that is missing.</summary>
    public void checkDownloadDLC()
    {
        if (dlcJson == "") isDownloaded = true;
        if (isDownloaded) return;
        var pack = new JsonDictionary(Json.Deserialize(dlcJson) as Dictionary<string, object?>);
        var (path, packName) = (pack.getString("path")!, pack.getString("name")!);
        if (Logger.GameEvents) Log.Warn($"{path} ~~ {packName}");
        DLCManager.Instance.DownloadResource(path, packName, LevelManager.DLC_Version, OnDownloaded);
    }

    void OnDownloaded(ContentPack pack)
    {
        (downloadedBundle, isDownloaded) = (pack, true);
        NotificationCenter.Post("OnGameEventDataDownloaded");
    }

    static string Text(Dictionary<string, object?> record, string key) =>
        record.GetValueOrDefault(key) is { } value ? Json.TextOf(value) : throw new FormatException($"\"{key}\" is missing.");

    static int Whole(Dictionary<string, object?> record, string key) =>
        int.TryParse(Text(record, key), CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{key}\" is no whole number.");

    static DateTime Date(Dictionary<string, object?> record, string key) =>
        StoredText.TryDate(Text(record, key), out var date) ? date : throw new FormatException($"\"{key}\" is no date.");
}
