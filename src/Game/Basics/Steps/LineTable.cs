namespace Brightwin;

/// <summary>
/// An ordered list of named methods, one a line. Who goes through it needn't know whose they are: the files in Start fill
/// the tables in which features have a part.
/// </summary>
public class LineTable<TLine>(string name, params TLine[] lines) where TLine : Delegate
{
    public TLine[] Lines { get; private set; } = lines;

    /// <summary>Once, for the order of all lines has to be seen in one place.</summary>
    public void Fill(params TLine[] lines)
    {
        if (Lines.Length > 0) throw new InvalidOperationException($"The table \"{name}\" is filled already.");
        Lines = lines;
    }

    protected void LogFailure(Exception e, TLine line) => Log.Exception(e, $"{line.Method.DeclaringType?.Name}.{line.Method.Name} in \"{name}\"");
}
