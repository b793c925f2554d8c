namespace Brightwin;

/// <summary>A button that offers credits for a video, with a badge while one is ready.</summary>
public sealed class OpenRewardedVideoButton : FrameSkipper
{
    public SceneObject? videoAvailableImage;

    protected override void UpdateLogic() => videoAvailableImage?.SetActive(BonusVideoController.VideoReady);

    void OnClick() => BonusVideoController.Instance?.OpenWatchVideoPopup(GameLevelLoadLogic.GetCurrentLoadedScene() switch
    {
        Game.GameScenes.mainMenu => VideoAdEntryPoint.FREE_Button_Lobby_Video_Ad_Reward,
        Game.GameScenes.game => VideoAdEntryPoint.Rewarded_Ad_FREE_Gameplay_Button,
        _ => VideoAdEntryPoint.Rewarded_Ad_Adventure_Button,
    });
}

/// <summary>The video for credits beside the reels, for players who may have one. It rests while a spin runs, and through the spins that one has won.</summary>
public sealed class BonusVideoInGame : FrameSkipper
{
    const float TintSeconds = 0.2f;

    static readonly Color resting = new(0.5f, 0.5f, 0.5f);

    public FeatureButtonFace face;

    bool spinning;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSpinEnded);

    protected override void OnEnable()
    {
        spinning = false;
        face.medal.color = Color.White;
        UpdateLogic();
    }

    protected override void UpdateLogic() =>
        PlayerScore.ShowOpened(face.Object, AdsManager.Instance.Knobs.gameVideoButton == GameVideoButton.BesideReels && BonusVideoController.CanDisplayWindow);

    void OnSlotsEngine_SpinStarted() => SetSpinning(true);

    // between the respins of a series too
    void OnSpinEnded() => SetSpinning(SlotMachine.Current.HasWonSpins);

    void SetSpinning(bool turns)
    {
        spinning = turns;
        var tint = turns ? resting : Color.White;
        if (face.Running) TweenColor.Begin(face.medal.Object, TintSeconds, tint);
        else face.medal.color = tint;
    }

    void Press()
    {
        var point = LevelManager.IsChallengeRunning ? VideoAdEntryPoint.Rewarded_Ad_Adventure_Button : VideoAdEntryPoint.Rewarded_Ad_Gameplay_Button;
        if (!spinning) BonusVideoController.Instance?.OpenWatchVideoPopup(point);
    }
}

/// <summary>Lets the way into the store share its place with a video for credits, where the knobs want that. Neither shows during free spins.</summary>
public sealed class FreeCoinButtonReplacer : FrameSkipper
{
    public SceneObject paidGameGroup, storeOnlyGroup, freeCoinGroup;

    static bool KnobsWantVideo => AdsManager.Instance.Knobs is var knobs
        && (GameLevelLoadLogic.InGame ? knobs.gameVideoButton == GameVideoButton.BesideStore : knobs.lobbyVideoButton);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnFreeSpinsStart, News.OnFreeSpinsEnd);

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        PlayerScore.ShowOpened(freeCoinGroup, KnobsWantVideo && BonusVideoController.CanDisplayWindow);
        storeOnlyGroup.SetActive(!freeCoinGroup.ActiveSelf);
    }

    void OnFreeSpinsStart() => paidGameGroup.SetActive(false);

    void OnFreeSpinsEnd() => paidGameGroup.SetActive(true);
}
