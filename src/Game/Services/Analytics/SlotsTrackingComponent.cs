/*
 * Sets up reporting at launch and ties it to the life of the app. initializeOnMainThread makes the
 * trackers, names the device to them and describes the hardware. The first server update then
 * either records a signup or clears the cache, later updates flush, and a pause ends the session
 * through TrackingComponent.
 */
using System.Runtime.InteropServices;

namespace Brightwin;

/// <summary>Makes the trackers at the start, tells them who plays, and ends the session at a pause.</summary>
public sealed class SlotsTrackingComponent : AppComponent
{
    const int BytesInMegabyte = 1 << 20;

    /// <summary>
    /// Holds functions and not trackers, so each tracker is made only when AddTrackers runs.
    /// </summary>
    internal static readonly LineTable<Func<Tracker>> trackersOfFeatures = new("trackers of features");

    public SlotsTrackingComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) =>
        componentName = nameof(SlotsTrackingComponent);

    public AmplitudePlugin? Amplitude { get; private set; }

    public AdjustTracking? Adjust { get; private set; }

    /// <summary>The version whose economy the player has.</summary>
    public static string EconomyVersion => DeviceIdPlugin.GetClientVersion();

    /// <summary>Whether the player has reached the ads at all.</summary>
    public static bool GameSpecificAdLogic => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.ADS);

    public override bool RunInMainThread => true;

    public override void initializeOnMainThread()
    {
        // Must come first: identify and the calls after it reach only trackers that have been
        // added.
        AddTrackers(App.Configuration!.appConfig);
        App.Tracker.identify(DeviceIdPlugin.GetDeviceId());
        App.Tracker.track(Events.APP_LAUNCHED, new() { ["Count"] = "1" });
        Describe(Events.APPLICATION_VERSION, "Free");
        Describe(Events.BUCKET, App.Player.playerBucket);
        Describe(Events.PROCESSOR_TYPE, RuntimeInformation.ProcessArchitecture.ToString());
        Describe(Events.PROCESSOR_COUNT, Json.TextOf(Environment.ProcessorCount));
        // Whole megabytes, as the division drops the remainder: 8589934592 bytes give 8192.
        Describe(Events.SYSTEM_MEMORY_SIZE, Json.TextOf(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte));
        // With no display or device the three graphics facts are left out.
        if (Screen.Display?.Device is { } graphics)
        {
            Describe(Events.GRAPHICS_MEMORY_SIZE, Json.TextOf(graphics.Megabytes));
            Describe(Events.GRAPHICS_DEVICE_NAME, graphics.Name);
            Describe(Events.GRAPHICS_DEVICE_VENDOR, graphics.Vendor);
        }
        App.Tracker.TellEarly();
        HelpshiftPlugin.Instance.Init(App.Configuration.appConfig.Free_Android!);
    }

    public override void onInitialServerUpdate()
    {
        // Only a new player is signed up. For others the cache is cleared and the flush below is
        // not reached.
        if (!App.Player.isNew)
        {
            App.Tracker.clearCache();
            return;
        }
        App.Tracker.track(Events.SIGNUP, new() { ["Count"] = "1" });
        Describe(Events.CURRENT_LEVEL, Json.TextOf(App.Player.level));
        App.Tracker.flush();
    }

    public override void onServerUpdate() => App.Tracker.flush();

    public override void onApplicationPause(bool pauseStatus)
    {
        // Coming back does nothing here. A pause with no session running is harmless, for
        // TrackSessionEnd then returns at once.
        if (pauseStatus) TrackingComponent.TrackSessionEnd(byQuitButton: World.Current.QuitAsked);
    }

    /// <summary>
    /// Sets the fact twice: once to go with events, once on the player's profile.
    /// </summary>
    static void Describe(string fact, string value)
    {
        App.Tracker.superProperty(fact, value);
        App.Tracker.peopleProperty(fact, value);
    }

    /// <summary>
    /// Each tracker gets its list of events before it is added, since it passes on only those
    /// registered. Amplitude is also handed to the log of buttons, so it has to exist by then.
    /// </summary>
    void AddTrackers(ApplicationConfig config)
    {
        Amplitude = new(config.analyticsApiKey, DeviceIdPlugin.GetDeviceId());
        Amplitude.AddEvents(TrackedNames.ForProductAnalytics);
        App.Tracker.addTracker(Amplitude);
        UIButtonLogManager.Init(Amplitude);

        Adjust = new(config.Free_Android!.adjustAppToken);
        Adjust.AddEvents(TrackedNames.ForAttribution);
        App.Tracker.addTracker(Adjust);
        foreach (var make in trackersOfFeatures.Lines) App.Tracker.addTracker(make());
    }
}
