namespace Brightwin.Machines;

/// <summary>An entry of the pay table for the free spins after a thaw. Its prizes are multiples, as they go by another bet than the present one.</summary>
public sealed class ThawRoundEntry : PaytableSpriteCluster
{
    protected override IEnumerable<PayRow> PayRows => (SlotMachine.Current as VudezEviziSlotMachine)?.RoundPayRowsOf(symbolName) ?? [];

    protected override string AmountOf(decimal pay) => $"{pay}X";
}
