/*
 * Appends analytics events to a file in the data folder, one JSON object a line. Line builds the
 * event and Append hands the writing to LateWrites; a file that has grown past MostBytes is then
 * cut down. Failed writes lose the event and are logged, but don't throw.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Where all analytics end: one JSON line an event in the data folder. A full file loses its older half.</summary>
public static class AnalyticsFile
{
    public const string Name = "analytics.jsonl";

    const int MostBytes = 5_000_000;

    /// <summary>
    /// A box, so that the later write can set the flag where the next Append finds it.
    /// </summary>
    static readonly PerGame<StrongBox<bool>> hasFailed = new(() => new());

    /// <summary>
    /// The properties must not belong to another JSON tree yet, or adding them throws.
    /// </summary>
    public static JsonObject Line(string service, string name, JsonNode? properties) =>
        new() { ["time"] = World.Current.UtcNow, ["service"] = service, ["event"] = name, ["properties"] = properties };

    public static void Append(JsonObject line)
    {
        if (World.Current.DataFolder == "") return;
        // All that the write needs is fixed here, so later changes to the line or the current
        // world don't affect it.
        var (path, text, hasWarned) = (Path.Combine(World.Current.DataFolder, Name), line.ToJsonString() + "\n", hasFailed.Value);
        LateWrites.Begin(() => Append(path, text, hasWarned));
    }

    static void Append(string path, string text, StrongBox<bool> hasWarned)
    {
        try
        {
            File.AppendAllText(path, text);
            if (new FileInfo(path).Length > MostBytes) DropOlderHalf(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasWarned.Value) Log.Warn($"Events are lost, for {path} can't be written: {e.Message}");
            hasWarned.Value = true;
        }
    }

    static void DropOlderHalf(string path)
    {
        var all = File.ReadAllBytes(path);
        // Of 5,000,120 bytes the last 2,500,000 remain, less everything up to their first line
        // break, since the cut may fall inside a line.
        var newer = all.AsSpan(all.Length - MostBytes / 2);
        SafeFile.Write(path, newer[(newer.IndexOf((byte)'\n') + 1)..]);
    }
}
