namespace Brightwin.Machines;

/// <summary>Lets a bonus symbol shine once it has landed; on top of its box only while it may still bring free spins, or has.</summary>
public sealed class ThreeReelWaysSymbolDecoration : SymbolDecoration
{
    public Sprite bonusGO;

    public override void SetDecoration(string spriteName, int depth)
    {
        // behind the symbol, which lies one below its decoration
        bonusGO.depth = depth - 2;
        bonusGO.Object.SetActive(spriteName == SlotMachine.SYMBOL_FREESPIN && reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INWINBOX
            && (ReelsManager.Instance is { ReelsSpinning: > 0 } || SlotMachine.Current.freespinFeatureTriggered));
    }

    public override void OnReelColunmStop()
    {
        if (reelSymbol.sprite.sprite == SlotMachine.SYMBOL_FREESPIN) bonusGO.Object.SetActive(true);
    }
}
