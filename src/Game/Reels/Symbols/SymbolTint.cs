namespace Brightwin;

/// <summary>The tint of a symbol on the reels: in some features only the symbols that count stay bright.</summary>
static class SymbolTint
{
    static readonly Color respinGrey = new(0.3f, 0.3f, 0.3f);
    static readonly Color featureGrey = new(0.35f, 0.35f, 0.35f, 0.85f);

    public static Color Of(string code, SlotMachine machine)
    {
        if (IsDimmedInRespin(code, machine)) return respinGrey;
        return machine.DimsSymbol(code) ? featureGrey : Plain(code);
    }

    /// <summary>White, and nothing at all for an empty place.</summary>
    public static Color Plain(string code) => ReelSymbol.IsBlank(code) ? Color.White.Fade(0) : Color.White;

    public static bool IsDimmedInRespin(string code, SlotMachine machine) =>
        machine is { type: MachineType.ZuveRizudozaro, spinType: SpinType.RESPIN }
        && code is not (SlotMachine.SYMBOL_MINIGAME or SlotMachine.SYMBOL_SCATTER);
}
