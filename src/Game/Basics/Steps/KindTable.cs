namespace Brightwin;

/// <summary>What belongs to each of several kinds, such as who grants an award. Like a <see cref="LineTable{T}"/> it is filled by the files in Start.</summary>
public sealed class KindTable<TKind, TLine>(string name) where TKind : notnull where TLine : class
{
    readonly Dictionary<TKind, TLine> lines = [];

    public void Add(TKind kind, TLine line) => lines.Add(kind, line);

    public TLine? Find(TKind kind) => lines.GetValueOrDefault(kind);

    public TLine Of(TKind kind) => Find(kind) ?? throw new ArgumentException($"There is no line for {kind} in \"{name}\".");
}
