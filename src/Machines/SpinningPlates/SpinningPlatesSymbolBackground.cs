namespace Brightwin.Machines;

/// <summary>Puts the bonus symbols that have won free spins into the limelight.</summary>
public sealed class SpinningPlatesSymbolBackground : SymbolBackground
{
    public Sprite BGSprite;

    public override void SetBackground(string spriteName, int depth)
    {
        BGSprite.Object.SetActive(spriteName == SlotMachine.SYMBOL_FREESPIN && !reelSymbol.IsInPayTablePage && SlotMachine.Current.isInRound);
        BGSprite.depth = depth - 1;
    }

    public override void SetAlpha(float alpha) => BGSprite.alpha = alpha;
}
