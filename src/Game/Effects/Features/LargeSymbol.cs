namespace Brightwin;

/// <summary>Hides the symbols of several cells while it is shown. What moved there would peek out at its edges.</summary>
public abstract class LargeSymbol : Component
{
    static readonly PerGame<List<LargeSymbol>> inSight = new(() => []);

    /// <summary>Whether one of them lies over the cell.</summary>
    public static bool Covers(int reel, int row) => inSight.Value.Exists(symbol => symbol.LiesOver(reel, row));

    protected abstract bool LiesOver(int reel, int row);

    protected override void OnEnable() => inSight.Value.Add(this);

    protected override void OnDisable() => inSight.Value.Remove(this);
}
