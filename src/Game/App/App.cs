namespace Brightwin;

/// <summary>
/// The root of the running game: one object that outlives all scenes, owns the services and hands on pauses and the
/// server's replies. Everything reaches the services through it.
/// </summary>
public abstract partial class App : Component
{
    public const string KNOBS = "knobs", USERS = "users", SPECIALS = "specials";

    /// <summary>Folder of the pictures that came from outside.</summary>
    public const string SCRAPBOOKS = "scrapbooks";

    /// <summary>Statistic that doubles the next purchase of credits.</summary>
    public const string PURCHASE_DOUBLER = "Purchase_Doubler";

    static readonly PerGame<State> state = new(() => new());
    static readonly PerGame<Player> player = new(() => new Player());
    static readonly PerGame<string> server = new("");

    /// <summary>The configuration that the app's template carries.</summary>
    public AppConfigs appConfigs;

    /// <summary>Begins all services in the first frame, without pauses between them.</summary>
    public bool initComponentsImmediately;

    public enum BuildEnvironment { Staging, Production }

    /// <summary>What there is once in a running game.</summary>
    sealed class State
    {
        public App? app;
        public JsonApiRequester? networkManager;
        public StorageManager? storageManager;
        public readonly List<AppComponent> components = [];
        public bool initialServerCallDone, appStarted;
        public string gameName = "";
        public readonly List<Action> dataReady = [];
        public VexoDataHandler? vexoDataHandler;
    }

    /// <summary>The configuration; the first who asks starts the app.</summary>
    public static AppConfigs? Configuration
    {
        get
        {
            if (state.Value.app == null) StartFromTemplate();
            return state.Value.app == null ? null : state.Value.app.appConfigs;
        }
    }

    public static SceneObject? ObjectContainer => state.Value.app == null ? null : state.Value.app.Object;

    public static Player Player => player.Value;

    /// <summary>The way to the game server; null until the app has set it up.</summary>
    public static JsonApiRequester? ApiRequester
    {
        get => state.Value.networkManager;
        set => state.Value.networkManager = value;
    }

    public static StorageManager? Storage
    {
        get => state.Value.storageManager;
        set => state.Value.storageManager = value;
    }

    public static InAppPurchasesManager Purchases => InAppPurchasesManager.Instance;

    public static TrackerManager Tracker => TrackerManager.Instance;

    /// <summary>The remote configuration, once the app has loaded it.</summary>
    public static KnobsModel? Knobs => Storage?.getKnobs();

    /// <summary>All services that have joined, in the order of their making.</summary>
    public static List<AppComponent> components => state.Value.components;

    /// <summary>Base address of the game server that the host has started; empty = the configured one.</summary>
    public static ref string ServerAddress => ref server.Value;

    /// <summary>Called half a second after "OnDataReady" of the start and of each reply of the server.</summary>
    public static List<Action> DataReady => state.Value.dataReady;

    public static VexoDataHandler? Data
    {
        get => state.Value.vexoDataHandler;
        protected set => state.Value.vexoDataHandler = value;
    }

    public static string GamePathName => Configuration is { } config ? config.appConfig.gamePathName : "";

    /// <summary>Name of the folder of this game's content.</summary>
    public static string GameName => state.Value.gameName;

    public static GlobalGameNames.GameNames game => (GlobalGameNames.GameNames)GameVariant.Current.appId;

    /// <summary>The family member that this build is.</summary>
    public static TesseraGames.GameNames tesseraGame => (TesseraGames.GameNames)GameVariant.Current.memberId;

    /// <summary>The first service of that type, or null with a line in the log.</summary>
    public static T? GetComponent<T>() where T : AppComponent
    {
        if (components.Count == 0) D.LogClientError("App :: Components are null");
        else if (components.OfType<T>().FirstOrDefault() is { } found) return found;
        else D.LogClientError($"App :: Component {typeof(T).Name} not found.");
        return null;
    }

    /// <summary>Loads the data that comes with the game, with the knobs of its variant.</summary>
    internal static void LoadStorage(string resourcesPath)
    {
        Storage = new StorageManager(resourcesPath);
        Storage.initialize(new ModelTable { [KNOBS] = data => new KnobsModel(GameVariant.Current.LayKnobsOver(data)) }, []);
    }

    static void StartFromTemplate()
    {
        state.Value.gameName = Resources.Load<string>("perGameConfigs/currentGame")?.Trim() ?? "";
        Resources.GameRoot = $"game/{GameName}/";

        var path = $"game/{GameName}/SlotsApp_{GameName}";
        if (Resources.Load<Template>(path) is not { } template)
        {
            Log.Error($"Error/null: Could not load {path}");
            return;
        }
        template.Copy();
    }
}
