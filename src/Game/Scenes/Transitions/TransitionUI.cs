namespace Brightwin;

/// <summary>Covers the screen while the scene changes. It comes up with the first word of a change.</summary>
public sealed class TransitionUI : MonoSingleton<TransitionUI>
{
    /// <summary>The overlay's own camera; active only while something shows.</summary>
    public Camera camera;

    public SceneObject menuToGameTransition;
    public SceneObject gameToMenuTransition;

    /// <summary>From one machine into another; the way into a machine serves there too.</summary>
    public SceneObject? gameToGameTransition;

    public SceneObject otherTransition;
    public SceneObject menuToClubsTransition;

    /// <summary>Tells of the machine that is being loaded.</summary>
    public MachineStatsCluster? machineStatsCluster;

    /// <summary>True from the first word of a change until the next scene has been loaded.</summary>
    public bool IsActivated { get; private set; }

    /// <summary>When the latest change began.</summary>
    public float Began { get; private set; }

    /// <summary>It covers the lobby to be read, not because the scene changes, and stays until it is closed.</summary>
    public bool ShowsInfo => IsActivated && machineStatsCluster is { exitButton.Active: true };

    /// <summary>The player is on his way to another scene.</summary>
    public static bool SceneChanges => Instance is { IsActivated: true, ShowsInfo: false };

    /// <summary>The overlay, or a dialog of the device, covers whatever might come up: nobody would see it.</summary>
    public static bool CoversScreen => Native.CoversGame || Instance is { IsActivated: true };

    /// <summary>Something of it still covers the screen, also while it fades over the next scene.</summary>
    public static bool IsInSight => Instance is { camera.Object.Active: true };

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, News.OnLevelLoadingSoon, News.OnMenuLoadingSoon, News.OnOtherLevelLoadingSoon, News.OnClubsLoading);
        Object.Keep();
        DeactivateAllTransitions();
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene) => TransitionFinished();

    /// <summary>The next scene stands: what shows may go.</summary>
    public void TransitionFinished() => IsActivated = false;

    /// <summary>Hides everything at once.</summary>
    public void DeactivateAllTransitions()
    {
        foreach (var transition in new[] { menuToGameTransition, gameToMenuTransition, gameToGameTransition, otherTransition, menuToClubsTransition }) transition?.SetActive(false);
        machineStatsCluster?.Object.SetActive(false);
        camera.Object.SetActive(false);
        IsActivated = false;
    }

    /// <summary>Shows the machine's panel to read in, with a button to close it.</summary>
    public void ShowTransitionInfo()
    {
        ActivateTransition(menuToGameTransition);
        machineStatsCluster?.SetupForMachineToMachine();
        machineStatsCluster?.ShowExitButton(true);
        machineStatsCluster?.SetupReleaseEventUI(MachineStatsCluster.hostsEvent.IsTrueOf(LevelManager.currentLevelName));
    }

    /// <summary>Closes the machine's panel, if the player reads it.</summary>
    public static void CloseInfo()
    {
        if (Instance is { ShowsInfo: true } open) open.DeactivateAllTransitions();
    }

    void ActivateTransition(SceneObject transition)
    {
        DeactivateAllTransitions();
        (IsActivated, Began) = (true, Time.Now);
        camera.Object.SetActive(true);
        transition.SetActive(true);
        if (machineStatsCluster == null || transition != menuToGameTransition) return;
        machineStatsCluster.Object.SetActive(true);
        machineStatsCluster.ShowExitButton(false);
        machineStatsCluster.SetupHintUI(true);
    }

    void OnLevelLoadingSoon(Notification notification)
    {
        KSGWrapper.Expect(lobby: false);
        ActivateTransition(menuToGameTransition);
        // without data the lobby flies the machine's logo in by itself
        if (notification.data is null) machineStatsCluster?.SetupForTweenedLogo();
        else machineStatsCluster?.SetupForMachineToMachine();
    }

    void OnMenuLoadingSoon()
    {
        KSGWrapper.Expect(lobby: true);
        ActivateTransition(gameToMenuTransition);
    }

    void OnOtherLevelLoadingSoon() => GoElsewhere(otherTransition);

    void OnClubsLoading() => GoElsewhere(menuToClubsTransition);

    void GoElsewhere(SceneObject transition)
    {
        LateAssets.GoOver("");
        ActivateTransition(transition);
    }
}
