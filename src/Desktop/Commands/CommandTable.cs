namespace Brightwin.Desktop;

/// <summary>What a command tells: one object, printed as JSON in the last line, and whether all went well.</summary>
public sealed record CommandResult(object Json, bool Succeeded = true);

/// <summary>Makes a method a command of the program.</summary>
public sealed class CommandAttribute(string usage, string does) : ListedAttribute(usage, does);

/// <summary>The program's commands by name. Failures come as plain sentences, never as a stack of calls.</summary>
public static class CommandTable
{
    const int Failed = 1, Misused = 2;

    static readonly Listed<CommandAttribute, Func<Arguments, CommandResult>> commands = new();

    /// <summary>Runs the command of the first word, or the game itself when there is none; returns the exit code.</summary>
    public static int Run(string[] words)
    {
        if (words is ["help", ..] || words.Any(word => word is "--help" or "-h"))
        {
            Console.WriteLine($"Commands of ./play:\n{commands.Help}\n\nSteps of a script:\n{DriveScript.Help}");
            return 0;
        }
        // who has double-clicked has nothing to read the program's sentences in
        var needsWindow = words.Length == 0 && Console.IsErrorRedirected;
        if (words.Length == 0 || words[0].StartsWith("--", StringComparison.Ordinal)) words = ["play", .. words];

        // to look for all marks would hold up the start of the game
        if ((words[0] == "play" ? PlayCommand.Run : commands.Find(words[0])) is not { } command)
        {
            Console.Error.WriteLine($"There is no command \"{words[0]}\". Commands: {commands.Names}.");
            return Misused;
        }

        try
        {
            var result = command(new Arguments(words[1..]));
            Console.WriteLine(RecordJson.Write(result.Json, points: false));
            return result.Succeeded ? 0 : Failed;
        }
        catch (ArgumentException e) when (e.GetType() == typeof(ArgumentException))
        {
            Console.Error.WriteLine(e.Message);
            return Misused;
        }
        catch (Exception e)
        {
            var reason = Explain(e);
            Console.Error.WriteLine(reason);
            if (needsWindow) Display.ShowMessage("Brightwin", reason);
            return Failed;
        }
    }

    /// <summary>What went wrong, for whoever started the program. The calls that led to a surprise go into a file.</summary>
    public static string Explain(Exception e)
    {
        if (e is TypeInitializationException or AggregateException && e.InnerException is { } inner) return Explain(inner);
        if (e is DisplayError or ContentError or IOException or InvalidDataException) return e.Message;
        if (e is DllNotFoundException) return $"A part of the program is missing: unpack it again, or run ./play where it was built, which installs what it needs. ({e.Message.Split('\n')[0]})";

        var report = Path.Combine(Path.GetTempPath(), "brightwin-error.txt");
        try
        {
            File.WriteAllText(report, e.ToString());
        }
        catch (Exception full) when (full is IOException or UnauthorizedAccessException)
        {
            // the disk is full, or the file is another user's
            return $"Brightwin had to stop: {e}";
        }
        return $"Brightwin had to stop: {e.Message.TrimEnd('.')}. Details are in {report}.";
    }
}
