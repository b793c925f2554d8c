namespace Brightwin;

/// <summary>Keeps the latest errors for the staff to copy; one that is repeated in a row counts once.</summary>
public sealed class ClientErrorListener : Component
{
    const int Capacity = 10;

    readonly List<string> allConsoleEntries = [];

    public string Joined => string.Concat(allConsoleEntries);

    protected override void OnCreate()
    {
        foreach (var earlier in Log.Lines) Capture(earlier);
        Log.Written += Capture;
    }

    protected override void OnDestroy() => Log.Written -= Capture;

    void Capture(LogLine line)
    {
        if (line.Kind < LogKind.Error) return;
        var entry = $"{line.Text}\n{line.Stack}";
        if (allConsoleEntries.LastOrDefault() == entry) return;
        if (allConsoleEntries.Count == Capacity) allConsoleEntries.RemoveAt(0);
        allConsoleEntries.Add(entry);
    }
}
