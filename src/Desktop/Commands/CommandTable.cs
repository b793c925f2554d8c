using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brightwin.Desktop;

/// <summary>What a command tells: one object, printed as JSON in the last line, and whether all went well.</summary>
public sealed record CommandResult(object Json, bool Succeeded = true);

/// <summary>The program's commands by name.</summary>
public static class CommandTable
{
    static readonly Dictionary<string, Func<Arguments, CommandResult>> commands = new()
    {
        ["sample"] = SampleCommand.Run,
        ["board"] = BoardCommand.Run,
    };

    static readonly JsonSerializerOptions json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Runs the command of the first word; returns the exit code.</summary>
    public static int Run(string[] words)
    {
        var name = words.Length > 0 ? words[0] : "";

        if (!commands.TryGetValue(name, out var command))
        {
            Console.Error.WriteLine($"There is no command \"{name}\". Commands: {string.Join(", ", commands.Keys)}.");
            return 2;
        }

        try
        {
            var result = command(new Arguments(words[1..]));
            Console.WriteLine(JsonSerializer.Serialize(result.Json, json));
            return result.Succeeded ? 0 : 1;
        }
        catch (ArgumentException e)
        {
            Console.Error.WriteLine(e.Message);
            return 2;
        }
    }
}
