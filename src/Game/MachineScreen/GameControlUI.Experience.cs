using System.Globalization;

namespace Brightwin;

/// <summary>The widgets of the player's level, through which PlayerScore shows experience.</summary>
public sealed partial class GameControlUI
{
    public Label? levelLabel { get; set; }
    public Sprite? starSprite { get; set; }
    public Label? expLabel { get; set; }
    public Slider? expSlider { get; set; }
    public SliderParticleEffect? expSliderEffect { get; set; }

    /// <summary>The experience that the level needs.</summary>
    public Label? nextLevelLabel { get; set; }

    /// <summary>The bar that brings them; empty = the one of the scene.</summary>
    public PlayerExperienceBar? playerExpBar;

    void TakeExperienceWidgets()
    {
        if (playerExpBar == null) return;
        levelLabel = playerExpBar.levelLabel;
        starSprite = playerExpBar.starSprite;
        expLabel = playerExpBar.percentLabel;
        expSlider = playerExpBar.slider;
        expSliderEffect = playerExpBar.sliderEffect;
        nextLevelLabel = playerExpBar.expUntilNextLevelLabel;
        if (nextLevelLabel != null && Economy.rubySymbolsPerSpinPercent >= 1) nextLevelLabel.format = Localization.Localize("percent_of_x_xp");
    }

    /// <summary>Writes the level and what it needs.</summary>
    public void ShowLevel()
    {
        if (PlayerScore.IsLevelUntold) return;
        if (levelLabel != null) levelLabel.text = App.Player.level.ToString(CultureInfo.InvariantCulture);
        if (nextLevelLabel != null) nextLevelLabel.text = Economy.xpNeeded.ToString("n0", CultureInfo.InvariantCulture);
    }

    void OnDataReady()
    {
        PlayerScore.Instance?.ShowReceivedExperience();
        ShowLevel();
        // a spin that has begun already checks at its end, so that no window covers its reels
        if (GameLevelLoadLogic.InGame && !SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING)) PlayerScore.Instance?.CheckForLevelUp();
    }
}
