namespace Brightwin;

/// <summary>The chrome around the reels of the machine screen.</summary>
public sealed partial class GameControlUI : MonoSingleton<GameControlUI>
{
    public Label? levelLabel;
    public Label? expLabel;
    public Label? nextLevelLabel;
    public Slider? expSlider;

    /// <summary>Which wins let coins fly to the balance.</summary>
    public InGameCoinStacksOption showCoinStacks = InGameCoinStacksOption.BigWinsOnly;

    public enum InGameCoinStacksOption { AllWins, BigWinsOnly }

    /// <summary>Whether flying coins tell the displays of a win, so that the balance grows as they land.</summary>
    public bool WaitForCoinsToUpdateStats => showCoinStacks == InGameCoinStacksOption.AllWins;
}
