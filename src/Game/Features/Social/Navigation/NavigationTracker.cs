namespace Brightwin;

/// <summary>Remembers the machines and profiles that the player has visited, and leads back from one to the other.</summary>
public sealed class NavigationTracker : MonoSingleton<NavigationTracker>
{
    public const float LoadLobbyDelay = 0.65f;
    public const string OnExecuteBackAction = "ExecuteBackAction";

    static readonly PerGame<bool> loading = new(false);

    readonly Stack<NavigationScreen> screens = new();

    /// <summary>True from a step back until a scene has been loaded; further steps are dropped meanwhile.</summary>
    public static bool isLoadingScene => loading.Value;

    /// <summary>Where the last step back led to; null = to the lobby.</summary>
    public NavigationScreen? backToScreen { get; private set; }

    /// <summary>The way back, the present screen first.</summary>
    public IEnumerable<NavigationScreen> Screens => screens;

    /// <summary>Puts a screen on top, unless it is there already.</summary>
    public NavigationScreen AddScreen(ScreenType type, string data, ProfileTab tab)
    {
        var screen = new NavigationScreen(type, data, tab);
        if (screens.TryPeek(out var top) && top == screen) return top;
        screens.Push(screen);
        return screen;
    }

    /// <summary>Whether the player is on such a screen. A profile may lie over any of them.</summary>
    public static bool IsScene(ScreenType type) => type switch
    {
        ScreenType.LobbyScene => GameLevelLoadLogic.InLobby,
        ScreenType.GameScene => GameLevelLoadLogic.InGame,
        ScreenType.AdventureMap => GameLevelLoadLogic.InAdventureMap,
        ScreenType.Profile => true,
        _ => false,
    };

    /// <summary>Forgets all profiles.</summary>
    public void ClearProfileScreen()
    {
        var others = screens.Where(s => s.stype != ScreenType.Profile).Reverse().ToArray();
        screens.Clear();
        foreach (var screen in others) screens.Push(screen);
    }

    /// <summary>One step back: to the screen before, or to the lobby when there is none.</summary>
    public void ExecuteBackAction()
    {
        if (isLoadingScene) return;
        screens.TryPop(out _);
        NavigationScreen? target;
        // the page of somebody who has been blocked since can't be shown any more
        do screens.TryPop(out target);
        while (target is { stype: ScreenType.Profile } && SocialManager.Instance.IsBlockedPlayer(target.data));
        backToScreen = target;
        if (target is { stype: ScreenType.Profile })
        {
            UIPlayerProfileHandler.ShowPlayerProfile(target.data, target.tab, place: target.place);
            return;
        }
        UIPlayerProfileHandler.ClosePlayerProfile();
        if (target is null || target.stype == ScreenType.LobbyScene)
        {
            if (GameLevelLoadLogic.InLobby) return;
            BackToLobby();
        }
        else if (target.stype == ScreenType.GameScene)
        {
            var isHere = GameLevelLoadLogic.InGame && LevelManager.currentLevelName == target.data;
            if (isHere || !MachineStateManager_03.LaunchMachineFromAnyScene(target.data)) return;
        }
        loading.Value = true;
    }

    public void BackToLobby()
    {
        if (GameLevelLoadLogic.InLobby || IsCallWaiting(nameof(LoadLobby))) return;
        NotificationCenter.Post(News.OnMenuLoadingSoon, this);
        CallLater(nameof(LoadLobby), LoadLobbyDelay);
    }

    public void LoadLobby() => KSGWrapper.LoadLevel(App.GamePathName + "_MainMenu");

    protected override void InitMonoSingleton()
    {
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, OnExecuteBackAction, "OnClosePlayerProfile");
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene)
    {
        loading.Value = false;
        if (GameLevelLoadLogic.InGame) AddScreen(ScreenType.GameScene, LevelManager.currentLevelName, ProfileTab.Profile);
        else if (GameLevelLoadLogic.InLobby) screens.Clear();
    }

    /// <summary>The way back from a page may have taken the present machine from the history.</summary>
    void OnClosePlayerProfile()
    {
        if (GameLevelLoadLogic.InGame) AddScreen(ScreenType.GameScene, LevelManager.currentLevelName, ProfileTab.Profile);
    }
}
