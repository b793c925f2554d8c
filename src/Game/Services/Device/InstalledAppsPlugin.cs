namespace Brightwin;

/// <summary>Knows the maker's other games, and which of them are on this device.</summary>
public static class InstalledAppsPlugin
{
    public const string OnInstalledAppsResponded = "OnInstalledAppsResponded";

    const string Plugin = "InstalledAppsPlugin", SavedListKey = "InstallApp_SavedGameNetwork";

    /// <summary>For a player who has never reached the server.</summary>
    static readonly IReadOnlyList<string> builtIn = ["example.brightwin.bingo", "example.brightwin.solitaire", "example.brightwin.gems"];

    static readonly PerGame<State> state = new(() => new());

    /// <param name="assetName">File name of its icon.</param>
    public sealed record GameApp(string uniqueName, string packageName, string assetName)
    {
        public bool isInstalled { get; set; }

        /// <summary>The name under which <see cref="ImageRequest"/> keeps its icon.</summary>
        public string IconFile => "networkgameicon" + assetName;
    }

    sealed class State
    {
        public GameApp[]? apps;
        public List<JsonDictionary>? promos;
        public bool answered, hasFailed;
    }

    /// <summary>The first question sends for the server's list.</summary>
    public static GameApp[] PackagesToCheck
    {
        get
        {
            Init();
            return state.Value.apps!;
        }
    }

    /// <summary>The promoted games; null until the server has answered.</summary>
    public static List<JsonDictionary>? NetworkPromos => state.Value.promos;

    public static string IconAddress(string assetName) => $"{App.ApiRequester?.ServerURL.TrimEnd('/')}/network_games/{Uri.EscapeDataString(assetName)}";

    public static void Init()
    {
        if (state.Value.apps is not null) return;
        state.Value.apps = Json.Deserialize(Prefs.GetString(SavedListKey, "[]")) is List<object?> { Count: > 0 } saved
            ? ReadApps(saved)
            : [.. builtIn.Select(package => new GameApp("", package, ""))];
        AskServer();
    }

    /// <summary>The server is there: it is asked anew when it wasn't before.</summary>
    internal static void OnServerReplied()
    {
        Init();
        if (state.Value.hasFailed) AskServer();
    }

    /// <summary>Looks anew which are installed, once the server's answer has come or failed.</summary>
    public static void UpdateInstalledApps()
    {
        var apps = PackagesToCheck;
        if (!state.Value.answered) return;
        var installed = GetInstalledApps([.. apps.Select(app => app.packageName).Where(package => package != "")]);
        foreach (var app in apps) app.isInstalled = installed.GetValueOrDefault(app.packageName, app.isInstalled);
    }

    public static Dictionary<string, bool> GetInstalledApps(string[] packages)
    {
        var answer = Native.AskText(Plugin, "checkInstalledApps", "", (object)packages);
        return packages.Zip(answer).DistinctBy(pair => pair.First).ToDictionary(pair => pair.First, pair => pair.Second != '0');
    }

    public static bool IsInstalled(string package) => package != "" && GetInstalledApps([package]).GetValueOrDefault(package);

    /// <summary>Opens that game, or its page in the store.</summary>
    public static void OpenApp(string package, string referrerMarket) => Native.Call(Plugin, "openApp", package, referrerMarket);

    static void AskServer()
    {
        state.Value.hasFailed = false;
        // a player whom the server doesn't know yet gets no answer
        if (ServerSecret.MustRegister) onNetworkResponse("", null);
        else App.ApiRequester?.DoGet("/api/network_games?platform=a", onNetworkResponse);
    }

    static void onNetworkResponse(string uri, Dictionary<string, object?>? response)
    {
        var reply = new JsonDictionary(response);
        state.Value.answered = true;
        if (reply.getList("network_games") is { } games)
        {
            Prefs.SetString(SavedListKey, Json.Serialize(games));
            PrefsSerializationManager.SavePlayerPrefs();
            state.Value.apps = ReadApps(games);
            if (reply.getList("network_promos") is { } promos) state.Value.promos = [.. Records(promos)];
        }
        else state.Value.hasFailed = true;
        NotificationCenter.Post(OnInstalledAppsResponded, data: new() { ["response"] = response });
    }

    static GameApp[] ReadApps(List<object?> games)
    {
        GameApp[] apps = [.. Records(games).Select(game => new GameApp(game.getString("name")!, game.getString("package_name")!.Trim(), game.getString("asset")!))];
        foreach (var app in apps.Where(app => app.assetName != "" && !ImageRequest.ImageInLocal(app.IconFile)))
            _ = new ImageRequest(IconAddress(app.assetName), app.IconFile, (_, _) => { }, cached: false);
        return apps;
    }

    static IEnumerable<JsonDictionary> Records(List<object?> list) => list.OfType<Dictionary<string, object?>>().Select(record => new JsonDictionary(record));
}

/// <summary>Asks for the maker's other games as soon as the server knows the player.</summary>
public sealed class ViralComponent : AppComponent
{
    public ViralComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) => componentName = nameof(ViralComponent);

    public override void onInitialServerUpdate() => InstalledAppsPlugin.OnServerReplied();

    public override void onServerUpdate() => InstalledAppsPlugin.OnServerReplied();
}
