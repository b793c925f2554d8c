namespace Brightwin.Desktop;

/// <summary>One line of a script: what to do, and with what.</summary>
sealed record DriveStep(int Line, string Name, string Rest)
{
    public override string ToString() => $"line {Line}, {Name} {Rest}".TrimEnd();
}

/// <summary>Reads scripts: one step a line, "#" before remarks.</summary>
static class DriveScript
{
    public static IReadOnlyList<DriveStep> Read(IEnumerable<string> lines)
    {
        var steps = new List<DriveStep>();
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            var words = line.Trim().Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (!DriveSteps.Names.Contains(words[0]))
                throw new ArgumentException($"Line {number}: there is no step \"{words[0]}\". Steps: {string.Join(", ", DriveSteps.Names)}.");
            steps.Add(new(number, words[0], words.Length > 1 ? words[1].Trim() : ""));
        }
        return steps;
    }
}
