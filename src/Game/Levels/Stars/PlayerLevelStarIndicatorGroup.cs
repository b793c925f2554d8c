using static Brightwin.StarJackpotEconomy;

namespace Brightwin;

/// <summary>The ten stars of the player's run, lit where they are collected, and the time that is left for it.</summary>
public sealed class PlayerLevelStarIndicatorGroup : FrameSkipper
{
    public Sprite[] starSprites = [];
    public SceneObject starsGroup, timerGroup;
    public Label timerLabel;
    public Color colorOn = Color.White, colorOff = new(0.34f, 0.34f, 0.34f);

    /// <summary>Where the stars stand to make room for the time.</summary>
    public float besideTimer;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        LevelStars.Current.ValidateStars();
        var data = LevelStars.Current.Data;
        var firstLevel = RunOf(App.Player.level) * LevelsInRun + 1;
        for (var i = 0; i < starSprites.Length; i++)
        {
            starSprites[i].sprite = StarLook.Of(GetStarRewardTypeForLevel(i + 1)).Icon;
            starSprites[i].color = data.collectedStars.Contains(firstLevel + i) ? colorOn : colorOff;
        }

        var left = data.GetTimeSpanRemaining();
        var isRunning = data.timerStarted && !LevelStars.Current.IsWheelWaiting && left >= TimeSpan.Zero;
        timerGroup.SetActive(isRunning);
        starsGroup.LocalPosition = starsGroup.LocalPosition with { X = isRunning ? besideTimer : 0 };
        if (isRunning) timerLabel.text = TimeTool.FormatTimeRemainingHour(left);
    }
}
