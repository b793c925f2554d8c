namespace Brightwin;

/// <summary>
/// Where the pictures of the symbols come from. The main atlas and the extra ones are empty by themselves: the machine
/// that is entered puts its own in their place.
/// </summary>
public sealed class ReelSymbolAtlases
{
    static readonly PerGame<ReelSymbolAtlases> atlases = new(() => new());

    public Atlas symbolsAtlas { get; } = new("symbols");

    public Atlas symbolsAtlas_extra_2 { get; } = new("symbols_extra_2");

    public Atlas symbolsAtlas_extra_3 { get; } = new("symbols_extra_3");

    public Atlas symbolsAtlas_extra_4 { get; } = new("symbols_extra_4");

    public Atlas symbolsAtlas_extra_5 { get; } = new("symbols_extra_5");

    public Atlas symbolsAtlas_extra_6 { get; } = new("symbols_extra_6");

    /// <summary>The atlases of this game.</summary>
    public static ReelSymbolAtlases Get() => atlases.Value;

    /// <summary>
    /// The present machine's atlas that holds a symbol; the main one when none does. Who shows it keeps it when another
    /// machine is entered.
    /// </summary>
    public Atlas CorrectAtlas(string symbol) => Find(symbol).Shown;

    Atlas Find(string symbol)
    {
        if (ContainsSymbol(symbolsAtlas, symbol)) return symbolsAtlas;
        if (ContainsSymbol(symbolsAtlas_extra_2, symbol)) return symbolsAtlas_extra_2;
        if (ContainsSymbol(symbolsAtlas_extra_3, symbol)) return symbolsAtlas_extra_3;
        if (ContainsSymbol(symbolsAtlas_extra_4, symbol)) return symbolsAtlas_extra_4;
        if (ContainsSymbol(symbolsAtlas_extra_5, symbol)) return symbolsAtlas_extra_5;
        return ContainsSymbol(symbolsAtlas_extra_6, symbol) ? symbolsAtlas_extra_6 : symbolsAtlas;
    }

    /// <summary>Whether a machine has filled the atlas, and with that symbol.</summary>
    public bool ContainsSymbol(Atlas? atlas, string symbol) => atlas?.replacement is not null && symbol != "" && atlas.Has(symbol);
}
