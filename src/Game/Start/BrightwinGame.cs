namespace Brightwin;

/// <summary>The game's way in, for the program and for tests.</summary>
public static class BrightwinGame
{
    /// <summary>The remote configuration that comes with this game, as JSON: the game server is set up with it.</summary>
    public static string BuiltInKnobs => Json.Serialize(App.Knobs?.getPersistentData() ?? []);

    /// <summary>What the game server gives a new player: a twentieth of the first credit pack.</summary>
    public static decimal WelcomeCredits => PackagesManager.GetCreditsAmountByIndex(PackagesManager.CREDITS, 0) / 20;

    /// <summary>Title and price of what the game sells under a sku, or null: the billing service is set up with it.</summary>
    public static (string Title, decimal Price)? StoreListing(string sku) =>
        StoreConfig.Current.GetId(sku) is { } id && PackagesManager.FindForSale(id) is { } package
            ? (StoreConfig.Current.Find(id)!.title, (decimal)package.Price)
            : null;

    /// <summary>The machines that the ad service may show pictures of: not the one that is being played.</summary>
    public static IReadOnlyList<string> MachinesToAdvertise() =>
        [.. LevelManager.Instance?.AllMachines.Select(level => level.levelName).Where(name => name != LevelManager.currentLevelName) ?? []];

    /// <summary>Begins the game in a fresh world; its first scene stands after the next frame.</summary>
    public static void Start(World world, string serverAddress = "", string variant = GameVariant.Shipped)
    {
        GameVariant.Choose(variant);
        App.ServerAddress = serverAddress;
        WidgetAdditions.Install();
        if (App.Configuration is not { } config) throw new InvalidOperationException("The game's configuration is missing from the content folder.");
        world.Scenes.All = config.appConfig.EnabledScenes;
        world.Scenes.Load(config.appConfig.EnabledScenes[0]);
    }
}
