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
        if (Favorites is not [var only] || only != machine) return;
        ConnectionlessPopupManager.EnableWindow<FavoriteGamesInfoWindow>(WindowAttributes.DefaultPriorityIndex - 1);
        Favorites.Add(PlayerProperties.FG_INFO_DISPLAYED);
    }

    protected override void OnStart() => CheckTween();

    void CheckTween() => face.Pulse(Favorites.Count == 0);

    void OnClick()
    {
        Log.Info("Clicked Favs");
        ConnectionlessPopupManager.EnableWindow<FavoriteGamesInfoWindow>();
    }
}

/// <summary>Explains the favourites with four machines, of which the first is the player's own favourite if there is one.</summary>
public sealed class FavoriteGamesInfoWindow : Component
{
    public Texture[] machines = [];

    protected override void OnEnable()
    {
        var all = LevelManager.Instance!.AllMachines.Select(level => level.levelName).ToList();
        var favorite = App.Player.Properties.favorite_machines.Take(1).Where(all.Contains).ToArray();
        var others = all.Except(favorite).Skip(Chance.Range(0, all.Count - machines.Length));
        foreach (var (texture, machine) in machines.Zip(favorite.Concat(others))) texture.picture = machine + "_tile";
    }
}

/// <summary>In the settings over a machine: makes it a favourite, or no longer one.</summary>
public sealed class OptionFavoriteButton : Component
{
    const float FadedAlpha = 0.6f;

    /// <summary>Is there only over a machine.</summary>
    public SceneObject button;

    public SceneObject fullSprite, emptySprite, toolTip;
    public Label label;
    public Sprite background;

    protected override void OnEnable() => UpdateSprites();

    void Toggle()
    {
        FavoriteGamesManager.Toggle(LevelManager.currentLevelName);
        UpdateSprites();
    }

    void UpdateSprites()
    {
        button.SetActive(GameLevelLoadLogic.InGame);
        var isFavorite = FavoriteGamesManager.IsFavorite(LevelManager.currentLevelName);
        fullSprite.SetActive(isFavorite);
        emptySprite.SetActive(!isFavorite);
        toolTip.SetActive(!isFavorite);
        label.text = Localization.Localize(isFavorite ? "in_favorites_upper" : "favorite_upper");
        background.alpha = isFavorite ? FadedAlpha : 1;
    }
}
