namespace Brightwin;

/// <summary>Paints something behind each symbol of a machine.</summary>
public abstract class SymbolBackground : Component
{
    /// <summary>The cell that it belongs to.</summary>
    public ReelSymbol reelSymbol { get; private set; }

    public void Init(ReelSymbol cell)
    {
        reelSymbol = cell;
        Init();
    }

    protected virtual void Init() { }

    /// <summary>The cell shows another symbol.</summary>
    public abstract void SetBackground(string spriteName, int depth);

    public virtual void SetColor(Color color) { }

    public virtual void SetAlpha(float alpha) { }

    /// <summary>For components of the machine that want to tell it that the reel has stopped.</summary>
    public virtual void OnReelColunmStop() { }
}
