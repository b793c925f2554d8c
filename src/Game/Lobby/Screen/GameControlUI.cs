namespace Brightwin;

/// <summary>The chrome around the reels of the machine screen.</summary>
public sealed class GameControlUI : MonoSingleton<GameControlUI>
{
    public Label? levelLabel;
    public Label? expLabel;
    public Label? nextLevelLabel;
    public Slider? expSlider;

    /// <summary>Whether flying coins tell the displays of a win, so that the balance grows as they land.</summary>
    public bool WaitForCoinsToUpdateStats => false;
}
