namespace Brightwin;

/// <summary>Paints something over each symbol of a machine, such as its value.</summary>
public abstract class SymbolDecoration : Component
{
    /// <summary>The cell that it belongs to.</summary>
    public ReelSymbol reelSymbol { get; private set; }

    /// <summary>
    /// Puts a badge before the neighbouring cells; in a win box also before its outline and a symbol that moves in it, and on a
    /// strip before the word of a special symbol.
    /// </summary>
    protected int Lead => reelSymbol.Mode == ReelSymbol.ReelSymbolMode.INSTRIP ? 200 : 125;

    public void Init(ReelSymbol cell)
    {
        reelSymbol = cell;
        Init();
    }

    protected virtual void Init() { }

    /// <summary>The cell shows another symbol.</summary>
    public abstract void SetDecoration(string spriteName, int depth);

    public virtual void SetAlpha(float alpha) { }

    public virtual void OnReelColunmStop() { }

    public virtual void HideAllElements() { }
}
