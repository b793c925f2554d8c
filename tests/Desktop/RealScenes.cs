using Brightwin.Painting;

namespace Brightwin.Tests;

/// <summary>For tests that look into the shipped scenes of a running game.</summary>
public abstract class RealScenes : IDisposable
{
    readonly World world = new();
    readonly Display display = Display.OffScreen(1280, 720);

    protected RealScenes()
    {
        Screen.Use(display, everyFrame: false);
        var painter = new Painter(Paintings.Folder);
        PaintedAssets.Install(painter, painter.Skin().Result.ToPictures());
        BrightwinGame.Start(world);
        App.Player.uuid = DeviceIdPlugin.UNIDENTIFIABLE_ANDROID_DEVICE;
        Wait(0.1f);
    }

    public void Dispose()
    {
        world.Close();
        display.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= 1 / 30f)
        {
            Resources.Arrived.Wait();
            world.Step(1 / 30f);
        }
    }

    protected void Enter(string machine)
    {
        Assert.True(LevelManager.Instance!.SetCurrentLevel(machine, true));
        LevelManager.Instance.LoadLevelDelayed();
        Wait(1);
    }

    /// <summary>Saves the screen for whoever wants to look at it.</summary>
    protected void Save(string name)
    {
        if (Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW") is not { Length: > 0 } folder) return;
        Screen.Draw();
        Resources.Arrived.Wait();
        Screen.Draw();
        display.SavePng(Path.Combine(folder, name + ".png"));
        display.Present();
    }

    protected void Tap(string name)
    {
        Find.Object(name)!.Send("OnClick");
        Wait(1);
    }
}
