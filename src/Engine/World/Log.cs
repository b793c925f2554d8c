namespace Brightwin.Engine;

public enum LogKind { Information, Warning, Error, Exception }

/// <summary>One line of the log, with the stack where there is one.</summary>
/// <param name="About">Path of the scene object that it is about, where somebody said so.</param>
public sealed record LogLine(LogKind Kind, string Text, string Stack, string About = "");

/// <summary>The engine's log: lines go to the standard error stream, and to whoever listens.</summary>
public static class Log
{
    static readonly PerGame<List<LogLine>> lines = new(() => []);
    static readonly PerGame<Action<LogLine>?> written = new((Action<LogLine>?)null);
    static readonly AsyncLocal<Action<LogLine>?> watcher = new();

    /// <summary>The latest lines of this game, oldest first; tests look here.</summary>
    public static IReadOnlyList<LogLine> Lines => lines.Value;

    /// <summary>Raised for lines written on the game's own thread.</summary>
    public static event Action<LogLine> Written
    {
        add => written.Value += value;
        remove => written.Value -= value;
    }

    /// <summary>Least serious kind that reaches the standard error stream.</summary>
    public static LogKind Shown { get; set; } = LogKind.Warning;

    /// <summary>Until it is disposed, tells of the lines of this thread and of all work that this begins on others, whatever game runs.</summary>
    public static IDisposable Watch(Action<LogLine> hear)
    {
        var watch = new Watching(watcher.Value);
        watcher.Value += hear;
        return watch;
    }

    public static void Info(string text) => Write(new(LogKind.Information, text, ""));

    public static void Warn(string text) => Write(new(LogKind.Warning, text, ""));

    public static void Error(string text) => Write(new(LogKind.Error, text, ""));

    public static void Write(LogKind kind, string text, string about) => Write(new(kind, text, "", about));

    public static void Exception(Exception e, string where = "") =>
        Write(new(LogKind.Exception, (where == "" ? "" : where + ": ") + e.GetType().Name + ": " + e.Message, e.StackTrace ?? ""));

    static void Write(LogLine line)
    {
        if (line.Kind >= Shown) Print($"{line.Kind}: {line.Text}{(line.Stack == "" ? "" : "\n" + line.Stack)}");
        watcher.Value?.Invoke(line);
        if (!World.Exists) return;
        var all = lines.Value;
        if (all.Count >= 1000) all.RemoveRange(0, 500);
        all.Add(line);
        written.Value?.Invoke(line);
    }

    static void Print(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // the terminal was closed, or the disk that takes the output is full: no reason to end the game
        }
    }

    sealed class Watching(Action<LogLine>? before) : IDisposable
    {
        public void Dispose() => watcher.Value = before;
    }
}
