namespace Brightwin;

/// <summary>An earned level with its medal and the way to the next. It can climb through the levels that a purchase has gained.</summary>
public sealed class VIPBarDisplay : Component
{
    int vipLevelValue, total;

    public Label vipLevel, vipProgressLabel;
    public VipTierStatusDisplayControl tier;
    public SmoothUISlider progressSlider;

    /// <summary>Tells the points earned in the level and those that it needs; else the total.</summary>
    public bool showLevelSpecificProgress = true;

    /// <summary>Lights up with the first level that a climb gains.</summary>
    public SceneObject? vipLevelUpGlow;

    /// <summary>Shows a points total at once; the next climb starts from it.</summary>
    public void ShowPoints(int points)
    {
        var progress = VipProgress.Of(points);
        progressSlider.StopTweens();
        progressSlider.SetSlider(progress.Share);
        vipLevelUpGlow?.SetActive(false);
        total = points;
        SetVipLevel(progress.Level);
        TellProgress();
    }

    /// <summary>In a profile only the player's own has the way to the next level.</summary>
    public void ShowProfile(int level, bool isMe)
    {
        if (isMe) ShowPoints(VipHandler.TotalPlayerPoints);
        else SetVipLevel(level, isMe: false);
        progressSlider.Object.SetActive(isMe);
    }

    /// <summary>Climbs to a higher total, in <see cref="GetSliderTimeTotal"/> seconds.</summary>
    public void ClimbTo(int points)
    {
        var now = VipProgress.Of(points);
        progressSlider.SetSliderValue(now.Share, now.Level - vipLevelValue, Object);
        total = points;
        TellProgress();
    }

    public float GetSliderTimeTotal() => progressSlider.GetSliderTimeTotal();

    public void SetVipLevel(int level, bool isMe = true)
    {
        vipLevelValue = level;
        vipLevel.text = VipTexts.Level(level);
        tier.DetermineAndUpdate(level, isMe);
    }

    /// <summary>Says how far the bar goes in the level on show: to the end of one that it climbs past.</summary>
    void TellProgress()
    {
        var progress = VipProgress.Of(total);
        if (progress.Level > vipLevelValue)
        {
            var passed = VipProgress.Of(VipEconomy.Levels[vipLevelValue - 1].req_points);
            progress = passed with { Earned = passed.Needed };
        }
        vipProgressLabel.text = showLevelSpecificProgress || progress.IsMaxLevel ? VipTexts.Progress(progress) : total.InFull();
    }

    void OnMaxUpReached()
    {
        SetVipLevel(vipLevelValue + 1);
        TellProgress();
        vipLevelUpGlow?.SetActive(true);
    }
}
