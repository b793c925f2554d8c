namespace Brightwin.Machines;

/// <summary>Marks each symbol that raises the multiplier of the free spins with the multiplier that it brings.</summary>
public sealed class MultiplierUpSymbolHandler() : FeatureEffectHandler<ReelFXTypeMultiplierUpSymbol>("MultiplierUpSymbolEffect (ReelFX)")
{
    /// <param name="multiplier">What the last of the cells has raised it to.</param>
    public void Show(IReadOnlyList<SymbolCoordinates> cells, int multiplier)
    {
        HideAll();
        foreach (var (slot, cell) in cells.Index())
        {
            Play(slot);
            Effect(slot).multiplierUpEffect.SetUp(cell.row, cell.column, multiplier - cells.Count + 1 + slot);
        }
    }
}

public sealed class ReelFXTypeMultiplierUpSymbol : ReelFXType
{
    public MultiplierUpEffect multiplierUpEffect;
}
