namespace Brightwin;

/// <summary>A small scene that plays in place of a symbol while it wins.</summary>
public sealed class SymbolFXDefinition
{
    /// <summary>What plays. It is drawn for a symbol of 200 x 200; a SymbolPicture that names no symbol shows the one that wins.</summary>
    public Template[] prefabs = [];

    /// <summary>How many times the size of the symbol is seen of it.</summary>
    public float renderScale = 1;
}
