namespace Brightwin.Machines;

/// <summary>Fills the places that hold no symbol, so that a board of few held ones isn't bare.</summary>
public sealed class EmptyCellBackground : SymbolBackground
{
    public Sprite place;

    public override void SetBackground(string spriteName, int depth)
    {
        place.Object.SetActive(ReelSymbol.IsBlank(spriteName));
        place.depth = depth - 1;
    }
}
