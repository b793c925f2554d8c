using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>Makes a method a step of scripts. It gets the run and the rest of its line, and answers what went wrong, or nothing.</summary>
sealed class StepAttribute(string usage, string does) : ListedAttribute(usage, does);

/// <summary>One line of a script: what to do, and with what.</summary>
sealed record DriveStep(int Line, string Name, string Rest, Func<DriveRun, string, string?> Work)
{
    public override string ToString() => $"line {Line}, {Name} {Rest}".TrimEnd();
}

/// <summary>Reads scripts: one step a line, "#" before remarks.</summary>
static class DriveScript
{
    static readonly Listed<StepAttribute, Func<DriveRun, string, string?>> known = new();

    public static string Help => known.Help;

    public static IReadOnlyList<DriveStep> Read(IEnumerable<string> lines)
    {
        var steps = new List<DriveStep>();
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            var words = line.Trim().Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            var work = known.Find(words[0]) ?? throw new ArgumentException($"Line {number}: there is no step \"{words[0]}\". Steps: {known.Names}.");
            steps.Add(new(number, words[0], words.Length > 1 ? words[1].Trim() : "", work));
        }
        return steps;
    }

    public static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static float Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new ArgumentException($"\"{text}\" is no number.");
}
