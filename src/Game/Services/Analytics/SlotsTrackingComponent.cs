using System.Runtime.InteropServices;

namespace Brightwin;

/// <summary>Makes the trackers at the start, tells them who plays, and ends the session at a pause.</summary>
public sealed class SlotsTrackingComponent : AppComponent
{
    const int BytesInMegabyte = 1 << 20;

    public SlotsTrackingComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) =>
        componentName = nameof(SlotsTrackingComponent);

    public override bool RunInMainThread => true;

    public override void initializeOnMainThread()
    {
        AddTrackers(App.Configuration!.appConfig);
        App.Tracker.identify(DeviceIdPlugin.GetDeviceId());
        App.Tracker.track("app_launched", new() { ["Count"] = "1" });
        App.Tracker.superProperty("Application Version", "Free");
        App.Tracker.superProperty("Bucket", App.Player.playerBucket);
        App.Tracker.superProperty("Processor Type", RuntimeInformation.ProcessArchitecture.ToString());
        App.Tracker.superProperty("Processor Count", Json.TextOf(Environment.ProcessorCount));
        App.Tracker.superProperty("System Memory Size", Json.TextOf(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte));
        if (Screen.Display?.Device is { } graphics)
        {
            App.Tracker.superProperty("Graphics Memory Size", Json.TextOf(graphics.Megabytes));
            App.Tracker.superProperty("Graphics Device Name", graphics.Name);
            App.Tracker.superProperty("Graphics Device Vendor", graphics.Vendor);
        }
        HelpshiftPlugin.Instance.Init(App.Configuration.appConfig.Free_Android!);
    }

    public override void onInitialServerUpdate()
    {
        if (!App.Player.isNew) return;
        App.Tracker.track("signup", new() { ["Count"] = "1" });
        App.Tracker.superProperty("Current Level", Json.TextOf(App.Player.level));
    }

    public override void onApplicationPause(bool pauseStatus)
    {
        if (pauseStatus) TrackingComponent.TrackSessionEnd(byQuitButton: false);
    }

    static void AddTrackers(ApplicationConfig config)
    {
        var amplitude = new AmplitudePlugin(config.analyticsApiKey, DeviceIdPlugin.GetDeviceId());
        amplitude.AddEvents(TrackedNames.ForProductAnalytics);
        App.Tracker.addTracker(amplitude);
        UIButtonLogManager.Init(amplitude);

        var attribution = new AdjustTracking(config.Free_Android!.adjustAppToken);
        attribution.AddEvents(TrackedNames.ForAttribution);
        attribution.AddEvent("Current Level", "Level");
        App.Tracker.addTracker(attribution);
        App.Tracker.addTracker(new FacebookTracker());
    }
}
