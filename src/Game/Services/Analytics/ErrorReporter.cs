using System.Globalization;

namespace Brightwin;

/// <summary>Sends the first few errors of a run to the game server, each with the state of the game at that moment.</summary>
public sealed class ErrorReporter : MonoSingleton<ErrorReporter>
{
    /// <summary>Key of the setting that stays 1 after the first error; also the name under which support and analytics see that.</summary>
    public const string CrashFlag = "had_error";

    const string Route = "/api/errors";
    const int LongestText = 4000, FramesBetweenMocks = 180;

    /// <summary>The errors of the reports that are on their way.</summary>
    readonly List<Dictionary<string, object?>> errorLog = [];

    int timesSent, currentError;
    bool hasResumed, isReporting;

    /// <summary>Most reports in a run.</summary>
    public int maxSent = 5;

    /// <summary>When reporting itself has failed more often than this in a row, the reporter gives up.</summary>
    public int totalMaximumErrors = 7;

    /// <summary>For staff: raises an error of its own every few seconds.</summary>
    public bool enableMockErrors;

    public static bool HasEverReported => Prefs.GetInt(CrashFlag) >= 1;

    static string GameState
    {
        get
        {
            if (ReelsManager.Instance is not { } reels || SlotMachine.Current is not { } machine) return "";
            string Waiting(string name, SpinType type) => machine.GetTokenCount(type) is > 0 and var count ? $" ({name}: {count})" : "";
            return reels.spinState + Waiting("bonus_spins", SpinType.BONUS) + Waiting("free_spins", SpinType.FREESPIN);
        }
    }

    protected override void OnEnable() => Log.Written += HandleLog;

    protected override void OnDisable() => Log.Written -= HandleLog;

    protected override void OnPause(bool paused) => hasResumed = true;

    protected override void OnQuit() => Enabled = false;

    protected override void OnUpdate()
    {
        if (enableMockErrors && Time.Frame % FramesBetweenMocks == 0) RaiseMockError(Chance.Range(0, 4));
    }

    static void RaiseMockError(int kind)
    {
        Dictionary<string, int>? entries = kind == 0 ? null : [];
        switch (kind)
        {
            case 1:
                Log.Info("A line that is no error");
                break;
            case 3:
                _ = File.ReadAllText(Path.Combine(World.Current.DataFolder, "blahblah.txt"));
                break;
            default:
                entries!.Add("lol", 1);
                entries.Add("lol", 2);
                break;
        }
    }

    /// <summary>An error that reporting itself brings about isn't reported: that would never end.</summary>
    void HandleLog(LogLine line)
    {
        if (isReporting) return;
        isReporting = true;
        try
        {
            Send(line);
        }
        finally
        {
            isReporting = false;
        }
    }

    void Send(LogLine line)
    {
        if (line.Kind < LogKind.Error || line.Text.Contains(Route) || timesSent >= maxSent || errorLog.Exists(known => IsRepeat(line, known))) return;

        Prefs.SetInt(CrashFlag, 1);
        // the server takes no report from a player whom it doesn't know yet
        if (ServerSecret.MustRegister) return;
        if (++currentError > totalMaximumErrors)
        {
            Enabled = false;
            return;
        }

        errorLog.Add(Describe(line));
        App.ApiRequester?.DoPost(Route, Report(), (_, _) => errorLog.Clear());
        (timesSent, currentError) = (timesSent + 1, 0);
    }

    static bool IsRepeat(LogLine line, Dictionary<string, object?> known) =>
        Json.TextOf(known["exception"]).Contains(Cut(line.Text)) && Json.TextOf(known["stack"]).Contains(Cut(line.Stack).Split('\n')[0]);

    static string Cut(string text) => text.Length > LongestText ? text[..LongestText] : text;

    Dictionary<string, object?> Describe(LogLine line)
    {
        var isStaff = CompanyDevices.CompanyDevice;
        var machine = GameLevelLoadLogic.InGame ? LevelManager.CurrentLevel : LevelManager.LastLevel;
        var record = new Dictionary<string, object?>
        {
            ["exception"] = $"{(isStaff ? "[DEV]" : "")}{DeviceIdPlugin.GetClientVersion()}_[Engine 24.1]{Cut(line.Text)}",
            ["stack"] = Cut(isStaff && line.Stack == "" ? D.Writers() : line.Stack),
            ["scene"] = World.Current.Scenes.Current + (machine is null ? "" : "_" + machine.levelName),
            ["game_state"] = GameState,
            ["time"] = Time.SinceSceneLoad.ToString(CultureInfo.InvariantCulture),
            ["resumed"] = hasResumed ? "1" : "0",
        };
        if (Pointer.Selected is { Destroyed: false } touched) record["lastHit"] = Cut(touched.Path.Replace("\"", ""));
        return record;
    }

    Dictionary<string, object?> Report() => new()
    {
        ["errorLog"] = errorLog,
        ["deviceId"] = DeviceIdPlugin.GetDeviceId(),
        ["clientVersion"] = DeviceIdPlugin.GetClientVersion(),
        ["macAddress"] = DeviceProperties.MacAddress,
        ["platform"] = DeviceProperties.Platform,
        ["version"] = "free",
        ["language"] = DeviceProperties.LanguageCode,
        ["user_id"] = App.Player.id,
    };
}
