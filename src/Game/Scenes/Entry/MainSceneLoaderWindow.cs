using System.Collections;

namespace Brightwin;

/// <summary>
/// Brings the lobby in behind a progress bar, once a game. The first half of the bar stands for loading the scene, the
/// second for what the lobby sets up by itself.
/// </summary>
public sealed class MainSceneLoaderWindow : Component, HasSample
{
    const string Lobby = "Generic_MainMenu";

    static readonly PerGame<bool> loadedOnce = new(false), awaited = new(false);

    public Slider slider;
    public Label label;
    public TweenSlider tweenSlider;

    /// <summary>Seconds that the bar takes for its whole length.</summary>
    public float expectedLoadTime = 3;

    /// <summary>Logs the steps of the bar.</summary>
    public bool debug;

    float lastSlideTarget;

    public static bool hasLoadedMainMenuOnce => loadedOnce.Value;

    /// <summary>Something is there that will bring the first lobby.</summary>
    internal static ref bool IsAwaited => ref awaited.Value;

    /// <summary>The game is on its way to its first lobby.</summary>
    public static bool IsStarting => IsAwaited && !hasLoadedMainMenuOnce;

    /// <summary>Share of the scene's loading, up to 0.5.</summary>
    public float progress { get; private set; } = 0.5f;

    /// <summary>The whole way, as it was at the last look.</summary>
    public float TotalProgress { get; private set; }

    protected override void OnStart()
    {
        LoadingDialogPlugin.ShowOnlyLoadAnim();
        FirstPictures.Begin();
        tweenSlider.OnTweenComplete.Add(SliderFinishedSlide);
        StartRoutine(LoadScene());
        StartRoutine(WatchProgress());
        SetSlider(0.25f);
    }

    protected override void OnLateUpdate() => label.text = $"{slider.value * 100:###}%";

    protected override void OnDisable() => NotificationCenter.Post(News.ShowAvailableInsurancePopup, this);

    IEnumerator LoadScene()
    {
        progress = 0;
        yield return null;
        var load = World.Current.Scenes.LoadAdditive(Lobby);
        load.AllowActivation = false;
        while (!load.IsDone)
        {
            progress = Math.Min(load.Progress, 1) / 2;
            yield return null;
            if (load.Progress >= 0.9f) load.AllowActivation = true;
        }
        progress = 0.5f;
    }

    IEnumerator WatchProgress()
    {
        while (TotalProgress < 1)
        {
            yield return null;
            TotalProgress = progress + StaticSceneLoadProgress.GetProgress() / 2;
        }
        // the bar never holds up a lobby that stands
        tweenSlider.UpdateTotalSpent(1);
        Finish();
    }

    void SetSlider(float target)
    {
        if (debug) Log.Warn($"LoaderWindow: from {lastSlideTarget} to {target}, loaded {TotalProgress}");
        tweenSlider.DoTweenSlider(lastSlideTarget, target, expectedLoadTime * (target - lastSlideTarget));
        lastSlideTarget = target;
    }

    /// <summary>Catches up with what has loaded, else creeps on by a third of the way left.</summary>
    void SliderFinishedSlide() => SetSlider(lastSlideTarget < TotalProgress ? TotalProgress : lastSlideTarget + (1 - lastSlideTarget) / 3);

    void Finish()
    {
        loadedOnce.Value = true;
        StaticSceneLoadProgress.ClearInitComponents();
        NotificationCenter.Post(News.OnLobbyLoadingComplete, this);
        Hide();
    }

    /// <summary>Stands still on its way for a while and loads nothing: the lobby is there already.</summary>
    public void FillWithSample()
    {
        Enabled = false;
        slider.value = 0.6f;
        OnLateUpdate();
        CallLater(nameof(Hide), 10);
    }

    void Hide() => Object.SetActive(false);
}
