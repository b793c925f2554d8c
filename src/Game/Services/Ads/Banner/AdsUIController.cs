namespace Brightwin;

/// <summary>Shows the banner over a machine while the player may get it, and tells those who make room for it.</summary>
public sealed class AdsUIController : MonoSingleton<AdsUIController>
{
    const float SecondsBeforeBanner = 2, SecondsBetweenLooks = 0.2f;

    bool isUnwanted;

    /// <summary>Gets true when the banner has come, false when it has gone.</summary>
    public event Action<bool>? OnBannerChanged;

    public bool BannerShowing { get; private set; }

    static bool MayShow => GameLevelLoadLogic.InGame && AdsManager.AdsAllowed && !StoreViewUI.IsOpen && !HidesBanner.IsAnyShown;

    /// <summary>The machine makes room for the banner, and would jump while its reels turn, coins fly from them, or free spins and respins follow each other.</summary>
    static bool MachineWouldJump => ReelsManager.Instance is { IsPlayingSpin: true } || FreeSpinUI.IsRoundOpen;

    public bool VideoAdsAllowed => AdsManager.Instance.VideoEnabled();

    /// <summary>Plays a video that pays nothing by itself: whoever is told of its end decides. False when none has begun.</summary>
    public bool ShowIncentivizedVideo(MaxVideoAdTag tag) => VideoAdsAllowed && ApplovinMaxPlugin.Instance?.ShowVideo(tag) == true;

    /// <summary>Also calls off a banner that is about to come.</summary>
    public void HideBanner()
    {
        CancelCalls(nameof(ShowBanner));
        if (!BannerShowing) return;
        ApplovinMaxPlugin.Instance?.HideBanner();
        OnBannerAdStateChanged(false);
    }

    /// <summary>Brings the banner back in a moment, if it may show then.</summary>
    public void ResumeBanner()
    {
        if (!BannerShowing && !IsCallWaiting(nameof(ShowBanner))) CallLater(nameof(ShowBanner), SecondsBeforeBanner);
    }

    /// <summary>Takes the banner away from a player who has just bought or been given a time without ads, after the spin in play.</summary>
    public void HideUnlessAllowed() => isUnwanted = BannerShowing && !(AdsManager.AdsAllowed && AdsManager.Instance.BannerEnabled());

    protected override void OnUpdate()
    {
        if (isUnwanted && !MachineWouldJump) HideBanner();
    }

    protected override void InitMonoSingleton()
    {
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, News.OnStoreOpened, News.OnStoreClose, News.OnPurchaseCompleted, News.OnDataReady);
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene)
    {
        if (MayShow) ResumeBanner();
        else HideBanner();
    }

    void OnStoreOpened() => HideBanner();

    void OnStoreClose() => ResumeBanner();

    void OnPurchaseCompleted() => HideUnlessAllowed();

    // the server has other rules now, or the player another progress
    void OnDataReady() => HideUnlessAllowed();

    void ShowBanner()
    {
        // who leaves would see the machine make room as the curtain falls; the next scene asks anew
        if (!MayShow || TransitionUI.SceneChanges) return;
        if (MachineWouldJump) CallLater(nameof(ShowBanner), SecondsBetweenLooks);
        else if (ApplovinMaxPlugin.Instance?.ShowBanner() == true) OnBannerAdStateChanged(true);
    }

    void OnBannerAdStateChanged(bool isShown)
    {
        (BannerShowing, isUnwanted) = (isShown, false);
        OnBannerChanged?.Invoke(isShown);
    }
}

/// <summary>On a window: the banner is away while it shows.</summary>
public sealed class HidesBanner : Component
{
    static readonly PerGame<int> shown = new(0);

    /// <summary>Seconds from the window's coming to the banner's going.</summary>
    public float delay;

    public static bool IsAnyShown => shown.Value > 0;

    protected override void OnEnable()
    {
        shown.Value++;
        CallLater(nameof(Hide), delay);
    }

    protected override void OnDisable()
    {
        shown.Value--;
        CancelCalls();
        AdsUIController.Instance?.ResumeBanner();
    }

    void Hide() => AdsUIController.Instance?.HideBanner();
}
