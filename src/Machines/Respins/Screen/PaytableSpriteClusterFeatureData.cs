namespace Brightwin.Machines;

/// <summary>An entry of the pay table for a symbol that pays by its number on the whole board.</summary>
public sealed class PaytableSpriteClusterFeatureData : PaytableSpriteCluster
{
    /// <summary>Whether the largest number stands for all larger ones too.</summary>
    public bool isOpenEnded;

    protected override IEnumerable<PayRow> PayRows => SlotMachine.Current switch
    {
        // a line symbol's pays count in bets per line
        DurodiriruSlotMachine boxes => boxes.featurePayoutData[symbolName]
            .Select((pay, index) => new PayRow(index + 1, pay * boxes.lineLevelSelection)).Where(row => row.Pay > 0),
        RiveruzSlotMachine sticky => sticky.scatterPayouts.Select((pay, index) => new PayRow(index + RiveruzSlotMachine.SymbolsForBonus, pay)),
        _ => [],
    };

    protected override void Write()
    {
        if (isOpenEnded && countString.IndexOf('×') is >= 0 and var first) countString = countString.Remove(first, 1).Insert(first, "+");
        base.Write();
    }
}
