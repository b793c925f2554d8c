namespace Brightwin;

/// <summary>The favourites in the lobby's dock: it pulses while the player has none, and explains them.</summary>
public sealed class FavoriteGamesManager : MonoSingleton<FavoriteGamesManager>
{
    public FeatureButtonFace face;

    static List<string> Favorites => App.Player.Properties.favorite_machines;

    public static bool IsFavorite(string machine) => Favorites.Contains(machine);

    public static void Toggle(string machine)
    {
        if (IsFavorite(machine)) App.Player.Properties.RemoveFavoriteMachine(machine);
        else App.Player.Properties.AddFavoriteMachine(machine);
        App.Player.SaveState(true);
        Instance?.CheckTween();
    }

    /// <summary>Explains the favourites once, when this machine is the player's first.</summary>
    public static void TryShowFavoriteGameInfoWindow(string machine)
    {
        if (Favorites is [var only] && only == machine) ConnectionlessPopupManager.EnableWindow<FavoriteGamesInfoWindow>(WindowAttributes.DefaultPriorityIndex - 1);
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, News.OnDataReady);

    protected override void OnEnable() => CheckTween();

    void OnDataReady() => CheckTween();

    void CheckTween() => face.Pulse(Favorites.Count == 0);

    void OnClick()
    {
        Log.Info("Clicked Favs");
        ConnectionlessPopupManager.EnableWindow<FavoriteGamesInfoWindow>();
    }
}

/// <summary>Explains the favourites with four machines: the player's own, each with a full heart, and others beside them.</summary>
public sealed class FavoriteGamesInfoWindow : Component
{
    public Texture[] machines = [];
    public Sprite[] hearts = [];

    protected override void OnEnable()
    {
        var all = LevelManager.Instance!.AllMachines;
        var chosen = App.Player.Properties.favorite_machines;
        var favorites = chosen.Where(name => all.Exists(level => level.levelName == name)).Take(machines.Length).ToList();
        var others = all.FindAll(level => level.IsAvailableRightNow).ConvertAll(level => level.levelName).Except(chosen).ToList();
        var shown = favorites.Concat(others.Skip(Chance.Range(0, Math.Max(others.Count - machines.Length, 0))));
        foreach (var (index, machine) in shown.Take(machines.Length).Index())
        {
            machines[index].picture = machine + "_tile";
            hearts[index].sprite = index < favorites.Count ? "heart_full" : "heart_empty";
        }
        // only now: the player may leave before its turn among the lobby's windows
        if (chosen.Count == 1) chosen.Add(PlayerProperties.FG_INFO_DISPLAYED);
    }
}

/// <summary>In the settings over a machine: makes it a favourite, or no longer one.</summary>
public sealed class OptionFavoriteButton : Component
{
    const float FadedAlpha = 0.6f;

    /// <summary>Is there only over a machine with a heart in the lobby.</summary>
    public SceneObject button;

    public SceneObject fullSprite, emptySprite, toolTip;
    public Label label;
    public Button background;

    protected override void OnEnable() => UpdateSprites();

    // the first time the button takes its colour only once it is made
    protected override void OnStart() => UpdateSprites();

    void Toggle()
    {
        FavoriteGamesManager.Toggle(LevelManager.currentLevelName);
        UpdateSprites();
    }

    void UpdateSprites()
    {
        var machine = LevelManager.currentLevelName;
        var isFavorite = FavoriteGamesManager.IsFavorite(machine);
        // an early version let the jackpot mode become one
        button.SetActive(GameLevelLoadLogic.InGame && (isFavorite || machine != LevelManager.JackpotMode));
        fullSprite.SetActive(isFavorite);
        emptySprite.SetActive(!isFavorite);
        toolTip.SetActive(!isFavorite);
        label.text = Localization.Localize(isFavorite ? "in_favorites_upper" : "favorite_upper");
        background.defaultColor = Color.White with { A = isFavorite ? FadedAlpha : 1 };
        background.UpdateColor(background.interactable, immediate: true);
    }
}
