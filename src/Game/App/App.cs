namespace Brightwin;

/// <summary>The running app: the way to the player record.</summary>
public static class App
{
    static readonly PerGame<Player> player = new(() => new Player());
    static readonly PerGame<JsonApiRequester?> apiRequester = new((JsonApiRequester?)null);
    static readonly PerGame<StorageManager?> storage = new((StorageManager?)null);

    static readonly PerGame<KnobsModel?> knobs = new((KnobsModel?)null);

    public static Player Player => player.Value;

    /// <summary>The way to the game server; null until the app has set it up.</summary>
    public static JsonApiRequester? ApiRequester
    {
        get => apiRequester.Value;
        set => apiRequester.Value = value;
    }

    public static StorageManager? Storage
    {
        get => storage.Value;
        set => storage.Value = value;
    }

    /// <summary>The remote configuration, once the app has loaded it.</summary>
    public static ref KnobsModel? Knobs => ref knobs.Value;
}
