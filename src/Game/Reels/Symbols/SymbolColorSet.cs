namespace Brightwin;

/// <summary>Tints the tiles behind the symbols of a machine, each by its symbol.</summary>
public sealed class SymbolColorSet : Component
{
    public SymbolColorSetDef[] colors = [];

    /// <summary>The colour behind a symbol; white when it has none.</summary>
    public Color GetColor(string symbol) => Array.Find(colors, entry => entry.symbolName == symbol)?.tileColor ?? Color.White;
}

public sealed class SymbolColorSetDef
{
    public string symbolName = "";
    public Color tileColor = Color.White;
}
