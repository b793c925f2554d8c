using Brightwin.Painting;

namespace Brightwin.Tests;

/// <summary>The game with its painter on a display of its own, stepped by a test.</summary>
sealed class RealScreen : IDisposable
{
    const float FrameSeconds = 1 / 30f;

    readonly World world = new();
    readonly Display display;

    public RealScreen(int width = 1280, int height = 720)
    {
        display = Display.OffScreen(width, height);
        Screen.Use(display, everyFrame: false);
        var painter = new Painter(Paintings.Folder);
        PaintedAssets.Install(painter, painter.Skin().Result.ToPictures());
        BrightwinGame.Start(world, variant: GameVariant.Plain);
        App.Player.uuid = DeviceIdPlugin.UNIDENTIFIABLE_ANDROID_DEVICE;
        Wait(0.1f);
    }

    public void Dispose()
    {
        world.Close();
        display.Dispose();
    }

    public void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= FrameSeconds)
        {
            Resources.Arrived.Wait();
            world.Step(FrameSeconds);
        }
    }

    public void WaitUntil(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            Assert.True(frames < 900, "It didn't happen within 30 seconds.");
            Wait(FrameSeconds);
        }
    }

    /// <summary>Enters a machine and waits for its reels.</summary>
    /// <param name="instead">Plays in the dress of the named one.</param>
    public void Enter(string name, SlotMachine? instead = null)
    {
        Assert.True(LevelManager.Instance!.SetCurrentLevel(name, true));
        if (instead is not null) typeof(SlotsEngine).GetProperty(nameof(SlotsEngine.machine))!.SetValue(SlotsEngine.Instance, instead);
        LevelManager.Instance.LoadLevelDelayed();
        WaitUntil(() => ReelsManager.Instance is { IsInitialized: true });
        Wait(1);
    }

    /// <summary>Saves the screen for whoever wants to look at it.</summary>
    public void Save(string name)
    {
        if (Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW") is not { Length: > 0 } folder) return;
        Screen.Draw();
        Resources.Arrived.Wait();
        Screen.Draw();
        display.SavePng(Path.Combine(folder, name + ".png"));
        display.Present();
    }
}
