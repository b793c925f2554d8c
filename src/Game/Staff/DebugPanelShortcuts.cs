namespace Brightwin;

/// <summary>The tab at the screen's edge, with the buttons beside it; F12 does what the tab does, and F5 shows what has changed in the content.</summary>
public sealed class DebugPanelShortcuts : Component
{
    public SceneObject pauseButton, scrollLeftButton, scrollRightButton;

    /// <summary>The lobby has its machines.</summary>
    bool isCarouselReady;

    static OptionsPanel Panel => DebugPanelInstantiator.Instance!.panel;

    /// <summary>Brings the tools into a scene that was opened without the game around it.</summary>
    public static void AddDebug()
    {
        if (DebugPanelInstantiator.Instance is null) new SceneObject("Staff (added by hand)").Add<DebugPanelInstantiator>();
    }

    public void ShowDebugPanel() => Panel.Toggle();

    public void ToggleAllReelCheats()
    {
        var cheats = SROptions_ReelCheats.Instance;
        if (Panel.Pinned.Any(static option => option.Category == SROptions_ReelCheats.Results))
        {
            cheats.Back();
            return;
        }
        Log.Info("Pinning All Reel Cheats");
        Panel.Open(cheats);
        Panel.TogglePins(SROptions_ReelCheats.Results);
    }

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, nameof(OnCarouselReady));
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnCarouselReady() => SetScrollButtonsActive(isCarouselReady = true);

    void OnSceneLoaded(LoadedScene scene)
    {
        isCarouselReady &= GameLevelLoadLogic.InLobby;
        if (isCarouselReady || !GameLevelLoadLogic.InLobby) SetScrollButtonsActive(isCarouselReady);
    }

    void SetScrollButtonsActive(bool active)
    {
        scrollLeftButton.SetActive(active);
        scrollRightButton.SetActive(active);
    }

    protected override void OnUpdate()
    {
        if (Keys.WasPressed(Keys.F12)) ShowDebugPanel();
        if (Keys.WasPressed(Keys.F5)) ContentReload.Run();
        if (Pointer.WasPressed && Pointer.Over is { } widget) D.Log(DFilters.dev.NA, DFilters.s.WIDGETS, D.vLog, widget, "Pressed");
    }
}

/// <summary>Takes the staff's buttons out of sight, as for a picture. The tab still answers where it was.</summary>
public sealed class KSGDebugButtonToggler : Component
{
    public Panel buttonImage;
    public SceneObject otherUIContainer;

    public void ToggleDebugButtons(bool active)
    {
        buttonImage.alpha = active ? 1 : 0;
        otherUIContainer.SetActive(active);
    }
}
