namespace Brightwin;

/// <summary>The tint of a symbol on the reels: in some features only the symbols that count stay bright.</summary>
static class SymbolTint
{
    static readonly Color featureGrey = new(0.35f, 0.35f, 0.35f, 0.85f);

    public static Color Of(string code, SlotMachine machine) => machine.DimsSymbol(code) ? featureGrey : Plain(code);

    /// <summary>White, and nothing at all for an empty place.</summary>
    public static Color Plain(string code) => ReelSymbol.IsBlank(code) ? Color.White.Fade(0) : Color.White;
}
