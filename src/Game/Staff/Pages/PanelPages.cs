/*
 * Switches the staff's monitors, logs and test tools, and shows the build's facts and the log. The
 * rows of ToolsPage read and write the state of the tool or service itself, mostly through
 * Staff.Tool, so a switch shows what is really on and the page has nothing to keep in step. Rows
 * that open something over the game hide the panel as well. ConsolePage adds rows made at run
 * time, one for each log category, to those its attributes declare. The plugin, sweepstakes and
 * lobby pages are small ends of the same menu.
 */
namespace Brightwin;

/// <summary>The monitors, and the run without a player.</summary>
public sealed class ToolsPage : BrightwinSROptionsParent<ToolsPage>
{
    const string Display = "On Screen", Info = "Info Panels", Totals = "Totals", Soak = "Auto Play", Tests = "Self Tests";

    public override string Title => "Tools";

    /// <summary>
    /// The two monitors are switched as whole scene objects, so these give the object and not the
    /// tool on it.
    /// </summary>
    static SceneObject Monitors => Staff.Tool<PerformanceGUIDisplay>().Object;
    static SceneObject Textures => Staff.Tool<TextureMemoryDebugger>().Object;
    static KSGDebugButtonToggler Buttons => Staff.Tool<KSGDebugButtonToggler>();
    static AutoPlaySelf AutoPlay => Staff.Tool<AutoPlaySelf>();

    [Option(Display, "Frame Rate and Memory")] public bool ShowsMonitors { get => Monitors.ActiveSelf; set => Monitors.SetActive(value); }
    [Option(Display, "Textures")] public bool ShowsTextures { get => Textures.ActiveSelf; set => Textures.SetActive(value); }
    /// <summary>
    /// Reads the container's active state but writes through the toggler, so that the toggler
    /// carries out the change itself.
    /// </summary>
    [Option(Display, "Debug Buttons")] public bool ShowsButtons { get => Buttons.otherUIContainer.ActiveSelf; set => Buttons.ToggleDebugButtons(value); }

    [Option("Services", "Log League Requests")] public bool LogsLeagues { get => Logger.Leagues; set => Logger.Leagues = value; }

    [Option("Services", "Log Profile Requests")] public bool LogsProfiles { get => Logger.Profile; set => Logger.Profile = value; }
    [Option("Services", "Log Game Events")] public bool LogsEvents { get => Logger.GameEvents; set => Logger.GameEvents = value; }

    /// <summary>
    /// Without a plugin instance the pattern gives false and the conditional assignment does
    /// nothing, so the switch reads as off and stays off. Raise Mock Errors works in the same way
    /// with its reporter.
    /// </summary>
    [Option("Services", "No Videos Available")]
    public bool HasNoVideos { get => ApplovinMaxPlugin.Instance is { hack_noVideoAdsAvailable: true }; set => ApplovinMaxPlugin.Instance?.hack_noVideoAdsAvailable = value; }

    [Option("Pictures", "Screenshot", With = [1]), Option("Pictures", "Screenshot x2", With = [2])]
    public void Screenshot(int superSize)
    {
        // Hidden before the picture is asked for, to keep the panel itself out of it. The two
        // capture rows keep the same order.
        Panel.Hide();
        // Save gives the picture's name, or null, in which case nothing is told.
        if (ScreenShot.Save(superSize) is { } name) Tell(name);
    }

    [Option("Pictures", "Capture")]
    public void Capture()
    {
        Panel.Hide();
        Staff.Tool<CaptureScreen>().Capture();
    }

    [Option("Pictures", "Capture In 3 Seconds")]
    public void CaptureLater()
    {
        Panel.Hide();
        Staff.Tool<CaptureScreen>().CaptureLater();
    }

    [Option("Services", "Raise Mock Errors")]
    public bool MockErrors { get => ErrorReporter.Instance is { enableMockErrors: true }; set => ErrorReporter.Instance?.enableMockErrors = value; }

    [Option("Services", "Notification Upsell")]
    public void ShowUpsell()
    {
        ConnectionlessPopupManager.EnableWindow<NotificationsUpsellPopup>();
        Panel.Hide();
    }

    /// <summary>One after the other, then none.</summary>
    [Option("Pictures", "Next Design Picture")]
    public void ShowNextMock()
    {
        // A null name means that no picture is showing now. The message then names the folder
        // instead, and the panel stays open; with a name the panel goes, so that the picture can
        // be seen.
        var name = Staff.Tool<KSG_MocksViewer>().ShowNext();
        Tell(name ?? $"Design pictures lie in {KSG_MocksViewer.Folder}");
        if (name is not null) Panel.Hide();
    }

    [Option(Info, "Device")] public bool ShowsDevice { get => IsShown<DebugInfoPanel>(); set => Show<DebugInfoPanel>(value); }
    [Option(Info, "Spin Controller")] public bool ShowsEngine { get => IsShown<DebugSlotsEngine>(); set => Show<DebugSlotsEngine>(value); }
    [Option(Info, "Last Hit")] public bool ShowsLastHit { get => IsShown<DebugLastHit>(); set => Show<DebugLastHit>(value); }
    [Option(Info, "Camera Events")] public bool ShowsCameras { get => IsShown<DebugCameraEvents>(); set => Show<DebugCameraEvents>(value); }
    [Option(Info, "Rating")] public bool ShowsRating { get => IsShown<DebugRateRecommendPanel>(); set => Show<DebugRateRecommendPanel>(value); }
    [Option(Info, "Queued Windows")] public bool ShowsWindows { get => IsShown<DebugQueuedWindows>(); set => Show<DebugQueuedWindows>(value); }

    [Option(Totals, "Machine Statistics...")] public void Statistics() => OpenWindow<DebugStats>();
    [Option(Totals, "Audit Tracking Events...")] public void AuditEvents() => OpenWindow<AuditTracker>();

    [Option(Soak)]
    public void Play()
    {
        AutoPlay.Play();
        Panel.Hide();
    }

    [Option(Soak)] public void Stop() => AutoPlay.Stop();

    /// <summary>
    /// Runs to its end within the press, and the text it returns is the message.
    /// </summary>
    [Option(Tests, "Feature Delegator")] public void TestFeatures() => Tell(new TestFeatureDelegator().Run());

    [Option(Tests, "Routine")]
    public void TestRoutine()
    {
        // The routine is only started here and gives no result to tell, so the console is opened
        // in place of a message.
        Staff.StartRoutine(StaticTestCoRoutineRunnner.myTestCoroutine(null));
        Panel.Open(ConsolePage.Instance);
    }

    /// <summary>
    /// T may be DebugInfoPanel itself, as in the Device row, or a panel derived from it. The
    /// object's own active flag is the only record, so IsShown also sees a panel that was switched
    /// elsewhere.
    /// </summary>
    static bool IsShown<T>() where T : DebugInfoPanel => Staff.Tool<T>().Object.ActiveSelf;

    static void Show<T>(bool shows) where T : DebugInfoPanel => Staff.Tool<T>().Object.SetActive(shows);

    /// <summary>
    /// The panel is hidden first, so that the window doesn't open beneath or behind it.
    /// </summary>
    static void OpenWindow<T>() where T : StaffWindow
    {
        Panel.Hide();
        Staff.Tool<T>().Show();
    }
}

/// <summary>The facts of this build.</summary>
public sealed class SystemPage : BrightwinSROptionsParent<SystemPage>
{
    const string Config = "App Config";

    public override string Title => "System";

    /// <summary>
    /// The exclamation mark only quiets the compiler: the configuration must be loaded before this
    /// row is read, or the read throws.
    /// </summary>
    [Option(Config, "Game")] public string GameName => App.Configuration!.appConfig.gameName;
    [Option(Config, "Built")] public string Built => BuildFacts.BuildTime;
    [Option(Config, "ENV")] public string Environment => "PRODUCTION";
    [Option(Config, "Branch")] public string Branch => BuildFacts.GitBranch;
    [Option(Config, "Client")] public string Client => DeviceIdPlugin.GetClientVersion();
    [Option(Config, "Bucket")] public string Bucket => App.Player.playerBucket;
    [Option(Config, "DLC Version")] public int Packs => LevelManager.DLC_Version;
    [Option(Config, "Device Id", Columns = 4)] public string DeviceId => DeviceIdPlugin.GetDeviceId();
    [Option(Config, "Admitted By", Columns = 4)] public string AllowedId => CompanyDevices.AllowedId;
    [Option(Config, "Github Log", Columns = 4)] public string Changes => BuildFacts.GetGitlog();
}

/// <summary>The end of the log, the newest line first, and the categories that may write to it.</summary>
public sealed class ConsolePage : BrightwinSROptionsParent<ConsolePage>
{
    /// <summary>
    /// Both limits hold for the display alone, the first in lines and the second in characters.
    /// Copy All takes the whole log, uncut and without markup.
    /// </summary>
    const int MostLines = 40, LongestLine = 600;

    /// <summary>
    /// Put together once, when the type is first used, so a filter added to projectFilters later
    /// gets no row if the list is replaced. The order here is the order of the rows.
    /// </summary>
    static readonly IReadOnlyList<string> categories =
        [DFilters.ALL, .. DFilters.projectFilters, DFilters.s.AD_WRAPPER, DFilters.s.FEATURE_LOCKER, DFilters.s.BONUS_SPINS, DFilters.s.PURCHASE];

    public override string Title => "Console";

    [Option("Log", "Copy All")] public void Copy() => Clipboard.Text = Listing.Lines(Log.Lines.Select(line => line.Text));
    /// <summary>
    /// TakeLast comes before Reverse, for the other way round would show the oldest lines. With 100
    /// lines in the log, numbers 61 to 100 are taken and 100 stands on top.
    /// </summary>
    [Option("Lines", "Latest", Columns = 4)] public string Latest => Listing.Lines(Log.Lines.TakeLast(MostLines).Reverse().Select(Coloured));

    // the categories stand above the lines, which take more room with each
    protected override IEnumerable<Option> ReadOptions() =>
        from option in base.ReadOptions().Concat(categories.Select(name => new Option(new Category(name), typeof(Category).GetProperty(nameof(Category.IsOn))!, new("Log Categories", name))))
        orderby option.Kind == OptionKind.Value
        select option;

    static string Coloured(LogLine line)
    {
        // Red is the default case, so a kind other than information or warning, including one
        // added later, stands out as an error does.
        var colour = line.Kind switch { LogKind.Information => "#FFFFFF", LogKind.Warning => "#FFD75F", _ => "#FF7070" };
        var about = line.About == "" ? "" : $" <color=#9988BB>{Markup.Escape(line.About)}</color>";
        // The text is cut before it is escaped, so the cut can't fall inside an escape and the
        // limit counts the characters of the log. A line of 600 stays whole; one of 601 keeps 600
        // and gets the ellipsis. Escaping keeps markup in a logged text from being read as the
        // panel's own.
        return $"<color={colour}>{Markup.Escape(line.Text.Length > LongestLine ? line.Text[..LongestLine] + "…" : line.Text)}</color>{about}";
    }

    /// <summary>
    /// Gives a category name the shape of an object with a property, since an Option is built from
    /// a target and a PropertyInfo. IsOn must stay public, because GetProperty with a name alone
    /// finds public properties only.
    /// </summary>
    sealed record Category(string Name)
    {
        public bool IsOn
        {
            // The state lives in D.typeList and not in the record, so rows built anew by
            // ReadOptions show the same switches.
            get => D.typeList.Contains(Name);
            set
            {
                if (value) D.typeList.Add(Name);
                else D.typeList.Remove(Name);
            }
        }
    }
}

/// <summary>What the build says of its latest changes.</summary>
public sealed class SROptions_PluginTracker : BrightwinSROptionsParent<SROptions_PluginTracker>
{
    public override string Title => "Plugin Tracker";

    [Option("Plugin Tracker", "Log Gitlog")] public void LogGitlog() => Log.Info("Github Log\n\n" + BuildFacts.GetGitlog());
}

/// <summary>Has no rows: the sweepstakes have nothing to force.</summary>
public sealed class SROptions_Sweepstakes : BrightwinSROptionsParent<SROptions_Sweepstakes>
{
    public override string Title => "Sweepstakes";
}

/// <summary>What can be done in the lobby alone.</summary>
public sealed class SROptions_Lobby : BrightwinSROptionsParent<SROptions_Lobby>
{
    public override string Title => "Lobby";
    /// <summary>
    /// OpenIfAvailable on the main page reads this before it opens the page.
    /// </summary>
    public override bool IsAvailable => GameLevelLoadLogic.InLobby;

    [Option("Lobby", "Download All Machines")] public void DownloadAll() => MachineStateManager_03.DownloadMachines();
}
