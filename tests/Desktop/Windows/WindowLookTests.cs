using Brightwin.Painting;

namespace Brightwin.Tests;

public sealed class WindowLookTests : IDisposable
{
    readonly World world = new();
    readonly Display display = Display.OffScreen(1280, 720);

    public WindowLookTests()
    {
        Screen.Use(display, everyFrame: false);
        var painter = new Painter(Path.Combine(Path.GetTempPath(), "brightwin-paint-tests"));
        PaintedAssets.Install(painter, painter.Skin().Result.ToPictures());
        Network.IsReachable = true;
        Prefs.SetString("missed_messages", """[{"msg":"This weekend all machines pay double experience. Come and win your next level!","ack":"OK_CLOSE","loc":false}]""");
        BrightwinGame.Start(world);
        // such a device talks to no server
        App.Player.uuid = DeviceIdPlugin.UNIDENTIFIABLE_ANDROID_DEVICE;
        App.Player.id = "1";
        App.Player.support = "1234-5678-9100";
        Wait(0.1f);
    }

    public void Dispose()
    {
        world.Close();
        display.Dispose();
    }

    void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= 1 / 60f) world.Step();
    }

    /// <summary>Saves the screen for whoever wants to look at it.</summary>
    void Save(string name)
    {
        Screen.Draw();
        if (Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW") is { Length: > 0 } folder) display.SavePng(Path.Combine(folder, name + ".png"));
        display.Present();
    }

    [Fact]
    public void Every_window_opens_by_its_class_and_closes_without_complaint()
    {
        var queue = OtherWindowsManager.Instance!;
        foreach (var template in SlotsResources.LoadAll<Template>("prefabs/MonolithWindows"))
        {
            queue.ClearQueueAndDisableCurrentWindow();
            Wait(0.1f);
            if (template.Name == nameof(UpdateAppPrompt)) UpdateAppPrompt.Show(Localization.Localize("new_version_update"), Localization.Localize("OK"));
            var window = ConnectionlessPopupManager.EnableWindow(template.Name);
            Assert.True(window != null && !window.Object.ActiveSelf, template.Name + " has no class of its name or starts on screen");
            Wait(0.6f);
            Save("window-" + template.Name);
        }
        queue.ClearQueueAndDisableCurrentWindow();
        ToastNotificationManager.Instance!.CanShowToasts = true;
        ToastNotificationManager.Instance.AddNotificationToQueue(
            new(null, ToastNotificationManager.SIMPLE_MESSAGE, new() { [ToastNotificationManager.SIMPLE_MESSAGE] = Localization.Localize("resuming_saved_spin_upper") }), 1);
        Wait(0.6f);
        Save("window-Toast");
        Assert.DoesNotContain(Log.Lines, l => l.Kind != LogKind.Information);
    }
}
