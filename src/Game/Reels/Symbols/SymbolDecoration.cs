namespace Brightwin;

/// <summary>Paints something over each symbol of a machine, such as its value.</summary>
public abstract class SymbolDecoration : Component
{
    /// <summary>Puts a badge before the outline of a win box, before a symbol that moves in it, and before the neighbouring cells.</summary>
    protected const int Lead = 125;

    /// <summary>The cell that it belongs to.</summary>
    public ReelSymbol reelSymbol { get; private set; }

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
