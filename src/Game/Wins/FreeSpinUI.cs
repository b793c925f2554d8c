namespace Brightwin;

/// <summary>The round of free spins on the screen.</summary>
public class FreeSpinUI : MonoSingleton<FreeSpinUI>
{
    public FreeSpinStatusBar? freeSpinStatusBar;
    public BonusStarsBar? bonusStarsBar;

    public FreeSpinStatus status { get; set; }

    /// <summary>Whether the machine lets the player pick a prize before the round.</summary>
    public bool hasPrizeSelection => false;

    public bool isChoosingPrize { get; private set; }

    public void ShowChoosePrize() { }

    public void ShowFreeSpinWindow() { }

    public void EndFreeSpin() { }

    public void UpdateFreeSpinsRemaining() { }

    public void UpdateFreeSpinsText() { }
}
