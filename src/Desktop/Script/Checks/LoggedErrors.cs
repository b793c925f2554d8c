using System.Collections.Concurrent;

namespace Brightwin.Desktop;

/// <summary>The errors and exceptions of a run, also those of its server and painter. One that the game survives is still a failure.</summary>
sealed class LoggedErrors : IDisposable
{
    const int MostTold = 3;

    readonly ConcurrentQueue<string> logged = [];
    readonly IDisposable watch;

    /// <summary>Parts of the texts that may come, and whether they have. The first is what a button of the purchase sheet brings.</summary>
    readonly Dictionary<string, bool> announced = new() { ["Failed purchase: Fatal_error"] = false };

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

    [Step("allow-error TEXT", "lets errors with this text pass from here on")]
    public static string? Allow(DriveRun run, string text)
    {
        if (text == "") throw new ArgumentException("It needs a part of the error's text.");
        run.Errors.announced[text] = false;
        return null;
    }

    [Step("expect-error TEXT", "lets errors with this text pass from here on; one of them must come")]
    static string? Expect(DriveRun run, string text)
    {
        Allow(run, text);
        run.Await(atEnd => atEnd && !run.Errors.announced[text] ? "no such error came" : null);
        return null;
    }

    public void Dispose() => watch.Dispose();
}
