namespace Brightwin;

/// <summary>Keeps the latest errors for the staff to copy; one that is repeated in a row counts once.</summary>
public sealed class ClientErrorListener : Component
{
    const int Capacity = 10;

    /// <summary>Also the lock for itself: work in the background writes from threads of its own.</summary>
    readonly List<string> allConsoleEntries = [];

    IDisposable? watch;

    public string Joined
    {
        get
        {
            lock (allConsoleEntries) return string.Join('\n', allConsoleEntries);
        }
    }

    protected override void OnCreate()
    {
        foreach (var earlier in Log.Lines.Where(line => line.Kind >= LogKind.Error)) Keep(earlier.Text, earlier.Stack);
        watch = Log.Watch(Capture);
    }

    protected override void OnDestroy() => watch?.Dispose();

    void Capture(LogLine line)
    {
        if (line.Kind >= LogKind.Error) Keep(line.Text, line.Stack == "" ? D.Writers() : line.Stack);
    }

    void Keep(string text, string stack)
    {
        var entry = $"{text}\n{stack}";
        lock (allConsoleEntries)
        {
            if (allConsoleEntries.LastOrDefault() == entry) return;
            if (allConsoleEntries.Count == Capacity) allConsoleEntries.RemoveAt(0);
            allConsoleEntries.Add(entry);
        }
    }
}
