namespace Brightwin;

/// <summary>Colours of the tiles behind the symbols.</summary>
public class SymbolColorSet : Component
{
    public SymbolColorSetDef[] colors = [];

    /// <summary>The colour for a symbol; white for one without.</summary>
    public Color GetColor(string symbol)
    {
        foreach (var entry in colors)
            if (entry.symbolName == symbol) return entry.tileColor;
        return Color.White;
    }
}

/// <summary>The colour of the tile behind one symbol.</summary>
public class SymbolColorSetDef
{
    public string symbolName = "";
    public Color tileColor = Color.White;
}
