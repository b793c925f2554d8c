namespace Brightwin;

/// <summary>A jackpot level as a picture: a pot whose colour changes every five levels, and which fills up in between.</summary>
public sealed class JackPotLevelsUIController : FrameSkipper
{
    const int LevelsOfAColor = 5;

    public Sprite pot;

    /// <summary>Each shows the sprite of its name and the level's place within its colour: jackpot_money_3.</summary>
    public Sprite? stars, money, jewels;

    public Color[] levelColors = [];

    /// <summary>Keeps to the player's own level.</summary>
    public bool followsPlayer;

    int previousLevel = -1;

    public void refreshUI(int level)
    {
        if (level == previousLevel) return;
        previousLevel = level;

        var (group, place) = Math.DivRem(level, LevelsOfAColor);
        pot.color = levelColors[Math.Min(group, levelColors.Length - 1)];
        stars?.sprite = "jackpot_stars_" + place;
        money?.sprite = "jackpot_money_" + place;
        jewels?.sprite = "jackpot_jewels_" + place;
    }

    protected override void UpdateLogic()
    {
        if (followsPlayer) refreshUI(JackpotLevels.CurrentJackpotLevelIndex);
    }
}
