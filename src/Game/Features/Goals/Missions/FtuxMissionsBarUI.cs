namespace Brightwin;

/// <summary>The upright bar of the first missions: what to do, how far it has come, and a star for each one done.</summary>
public sealed class FtuxMissionsBarUI : Component
{
    /// <summary>Seconds for a whole bar.</summary>
    const float SLIDER_UPDATE_TIME = 2;

    const float LongestRun = 1.5f, ShinesFrom = 0.8f;

    public Slider progressSlider;

    /// <summary>A glow over the filled part.</summary>
    public Slider shineEffect;

    public Label goalLabel;
    public StarGroup stars;
    public SceneObject sparkleEffect;

    /// <summary>Where the bar goes once the win has been told that came with the progress: it may have brought a level.</summary>
    float? comesTo;

    public void UpdateMissionUI()
    {
        this.StopTweens();
        comesTo = null;
        var mission = FtuxMissionsManager.CurrentMission;
        goalLabel.text = Localization.Format(mission.Id, mission.Condition);
        Fill(FtuxMissionsManager.GetCurrentMissionProgress());
        ShowArrival();
    }

    public void TweenProgressBar(float to) => comesTo = to;

    protected override void OnUpdate()
    {
        if (comesTo is { } value && !WinTelling.IsOn) Run(value);
    }

    void Run(float to)
    {
        this.StopTweens();
        comesTo = null;
        var seconds = Math.Min(SLIDER_UPDATE_TIME * Math.Abs(to - progressSlider.value), LongestRun);
        Tweens.Value(progressSlider.value, to, seconds, Fill).Ease(Ease.Linear).For(this).Then(ShowArrival);
    }

    void Fill(float value) => shineEffect.value = progressSlider.value = value;

    // a mission's star lights up when its bar is full
    void ShowArrival()
    {
        stars.Setup(FtuxMissionStatus.Current.CompletedMissionsCount);
        var isNear = progressSlider.value >= ShinesFrom;
        sparkleEffect.SetActive(progressSlider.value >= 1);
        if (!isNear || FtuxMissionsManager.CanRewardPlayer) shineEffect.Object.SetActive(isNear);
    }
}

/// <summary>A row of stars of which the first are filled.</summary>
public sealed class StarGroup : Component
{
    public string filledSp = "star", emptySp = "star_empty";
    public List<Sprite> stars = [];

    public void Setup(int filledStarsCount)
    {
        foreach (var (i, star) in stars.Index()) star.sprite = i < filledStarsCount ? filledSp : emptySp;
    }
}
