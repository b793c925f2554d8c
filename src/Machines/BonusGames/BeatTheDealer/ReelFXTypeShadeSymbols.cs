namespace Brightwin.Machines;

/// <summary>Shades the cards that the hand of a row did not use.</summary>
public sealed class ReelFXTypeShadeSymbols : ReelFXType
{
    public RowBands rowEffects;

    /// <summary>Shades all cells of a row that lie right of a reel.</summary>
    public void ShadeRow(int reel, int row) => rowEffects.Show(reel + 1, row);

    public void Reset() => rowEffects.HideAll();
}
