namespace Brightwin;

/// <summary>The player's earned level with its medal and his way to the next. It climbs through the levels that he has gained.</summary>
public sealed class VIPBarDisplay : Component
{
    int vipLevelValue;

    public Label vipLevel, vipProgressLabel;
    public VipTierStatusDisplayControl tier;
    public SmoothUISlider progressSlider;

    /// <summary>Lights up with the first level that a climb gains.</summary>
    public SceneObject? vipLevelUpGlow;

    /// <summary>Follows the player by itself; otherwise its owner tells it when.</summary>
    public bool refreshOnEnable = true;

    /// <summary>Shows a points total at once; the next climb starts from it.</summary>
    public void ShowPoints(int points)
    {
        var progress = VipProgress.Of(points);
        progressSlider.StopTweens();
        progressSlider.SetSlider(progress.Share);
        vipProgressLabel.text = VipTexts.Progress(progress);
        vipLevelUpGlow?.SetActive(false);
        SetVipLevel(progress.Level);
    }

    public void InstantRefresh() => ShowPoints(VipHandler.TotalPlayerPoints);

    /// <summary>Climbs to where the player stands, in <see cref="GetSliderTimeTotal"/> seconds.</summary>
    public void Refresh()
    {
        var now = VipProgress.OfPlayer;
        if (!Running || now.Level < vipLevelValue)
        {
            InstantRefresh();
            return;
        }
        progressSlider.StopTweens();
        progressSlider.SetSliderValue(now.Share, now.Level - vipLevelValue, Object);
        vipProgressLabel.text = VipTexts.Progress(now);
    }

    public float GetSliderTimeTotal() => progressSlider.GetSliderTimeTotal();

    public void SetVipLevel(int level)
    {
        vipLevelValue = level;
        vipLevel.text = VipTexts.Level(level);
        tier.DetermineAndUpdate(level);
    }

    protected override void OnCreate()
    {
        if (refreshOnEnable) NotificationCenter.Observe(this, "UpdatePlayerVIPBar", ServerHandler.ONSERVERIMPORTRESPONDED);
    }

    protected override void OnEnable()
    {
        if (refreshOnEnable) InstantRefresh();
    }

    void UpdatePlayerVIPBar() => Refresh();

    void OnServerImportResponded() => InstantRefresh();

    void OnMaxUpReached()
    {
        SetVipLevel(vipLevelValue + 1);
        vipLevelUpGlow?.SetActive(true);
    }
}
