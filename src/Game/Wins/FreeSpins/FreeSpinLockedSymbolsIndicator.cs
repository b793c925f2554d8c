namespace Brightwin;

/// <summary>Shows during free spins which symbols are held.</summary>
public abstract class FreeSpinLockedSymbolsIndicator : Component
{
    public abstract void InitializeFreeGameDisplay();
}
