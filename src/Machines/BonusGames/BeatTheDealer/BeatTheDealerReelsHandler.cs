namespace Brightwin.Machines;

/// <summary>Loads the shade for unused cards, and lights those that win free spins; <see cref="BeatTheDealerUI"/> does the rest.</summary>
public sealed class BeatTheDealerReelsHandler : MachineReelsHandler
{
    public override void Init() => reelsManager.reelFX!.LoadOnDemand("ShadeSymbols (ReelFX)");

    public override string ScatterKindOf(string symbol) =>
        symbol is CardHand.Ace or CardHand.Jack ? SlotMachine.SYMBOL_FREESPIN : base.ScatterKindOf(symbol);
}
