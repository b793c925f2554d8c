namespace Brightwin;

/// <summary>The round of free spins on the screen.</summary>
public class FreeSpinUI : MonoSingleton<FreeSpinUI>
{
    public FreeSpinStatusBar? freeSpinStatusBar;
    public BonusStarsBar? bonusStarsBar;
}
