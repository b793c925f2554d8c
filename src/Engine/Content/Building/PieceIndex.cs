namespace Brightwin.Engine;

/// <summary>Finds the objects of a file by name.</summary>
sealed class PieceIndex
{
    readonly Dictionary<string, List<Piece>> byName = [];
    readonly List<Piece> all = [];

    public PieceIndex(Piece root) => Enter(root);

    void Enter(Piece piece)
    {
        piece.From = all.Count;
        all.Add(piece);
        if (!byName.TryGetValue(piece.Object.Name, out var same)) byName[piece.Object.Name] = same = [];
        same.Add(piece);
        foreach (var child in piece.Children) Enter(child);
        piece.To = all.Count;
    }

    public IEnumerable<string> Names => byName.Keys.Where(n => n != "");

    /// <summary>All objects below a piece, itself left out.</summary>
    public IEnumerable<Piece> Below(Piece piece) => all.Skip(piece.From + 1).Take(piece.To - piece.From - 1);

    public List<Piece> Below(Piece piece, string name)
    {
        var found = new List<Piece>();
        if (byName.TryGetValue(name, out var same))
            foreach (var one in same)
                if (one.From > piece.From && one.From < piece.To) found.Add(one);
        return found;
    }

    /// <summary>Searches on the piece and below, then outwards step by step; slashes lead from one name to another below it.</summary>
    public List<Piece> Find(Piece from, string path)
    {
        var names = path.Split('/');
        for (var around = from; around is not null; around = around.Parent)
        {
            var found = Below(around, names[0]);
            if (around.Object.Name == names[0]) found.Insert(0, around);
            foreach (var name in names.Skip(1)) found = found.SelectMany(p => Below(p, name)).Distinct().ToList();
            if (found.Count > 0) return found;
        }
        return [];
    }
}
