namespace Brightwin;

/// <summary>A second display for the round that only some machine types have.</summary>
public abstract class FreeSpinStatusUI : Component
{
    public abstract void Show();

    public abstract void EndFreeSpin();

    public abstract void SetSpinsRemainingLabel(int count);

    public abstract void SetTotalWinLabel(decimal credits);

    /// <summary>Where the coins of a win fly during the round.</summary>
    public virtual SceneObject? freeSpinCoinDestination => null;

    /// <summary>Slides the display out forwards and in backwards.</summary>
    public virtual TweenPosition? spinHUDTween => null;
}

/// <summary>Shows during free spins which symbols are held.</summary>
public abstract class FreeSpinLockedSymbolsIndicator : Component
{
    public abstract void InitializeFreeGameDisplay();
}
