namespace Brightwin;

/// <summary>What holds for the lines of every table of steps or rules.</summary>
static class TableLines
{
    /// <summary>A table reads as a list of names, and a failure is logged under one.</summary>
    public static void RequireNames(string table, IEnumerable<Delegate> lines)
    {
        if (lines.Any(line => line.Method.Name.Contains('<')))
            throw new ArgumentException($"Expected named methods in the table \"{table}\", found a lambda.");
    }

    public static void LogFailure(Exception e, string table, Delegate line) =>
        Log.Exception(e, $"{line.Method.DeclaringType?.Name}.{line.Method.Name} in \"{table}\"");
}
