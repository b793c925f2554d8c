using System.Collections.Concurrent;

namespace Brightwin.Desktop;

/// <summary>The errors and exceptions of a run, also those of its server and painter. One that the game survives is still a failure.</summary>
sealed class LoggedErrors : IDisposable
{
    const int MostTold = 3;

    readonly ConcurrentQueue<string> logged = [];
    readonly Dictionary<string, bool> announced = [];
    readonly IDisposable watch;

    public LoggedErrors() => watch = Log.Watch(line =>
    {
        if (line.Kind >= LogKind.Error) logged.Enqueue(line.Text);
    });

    /// <summary>What was logged since the last call and not announced, or nothing.</summary>
    public string? Failure()
    {
        var surprises = new List<string>();
        while (logged.TryDequeue(out var error))
        {
            var matches = announced.Keys.Where(error.Contains).ToList();
            foreach (var text in matches) announced[text] = true;
            if (matches.Count == 0 && !surprises.Contains(error)) surprises.Add(error);
        }
        if (surprises.Count == 0) return null;
        return "the log says: " + string.Join(" | ", surprises.Take(MostTold)) + (surprises.Count > MostTold ? " | and more" : "");
    }

    [Step("expect-error TEXT", "lets errors with this text pass from here on; one of them must come")]
    static string? Announce(DriveRun run, string rest)
    {
        var text = rest.Trim('"');
        if (text == "") throw new ArgumentException("expect-error needs a part of the error's text.");
        var announced = run.Errors.announced;
        announced[text] = false;
        run.Await(atEnd => atEnd && !announced[text] ? "no such error came" : null);
        return null;
    }

    public void Dispose() => watch.Dispose();
}
