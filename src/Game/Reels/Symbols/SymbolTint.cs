namespace Brightwin;

/// <summary>The tint of a symbol on the reels: in some features only the symbols that count stay bright.</summary>
static class SymbolTint
{
    public static Color Of(string code, SlotMachine machine) => machine.DimsSymbol(code) ? machine.dimmedSymbolColor : Plain(code);

    /// <summary>White, and nothing at all for an empty place.</summary>
    public static Color Plain(string code) => ReelSymbol.IsBlank(code) ? Color.White.Fade(0) : Color.White;
}
