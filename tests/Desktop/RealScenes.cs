/*
 * Starts the real game in a world that moves only when a test steps it. The constructor installs
 * the painted pictures before the game starts; after that Enter loads a machine, and Wait and
 * WaitUntil let time pass frame by frame. Dispose closes the world, and the display if a picture
 * was saved.
 */
using Brightwin.Painting;

namespace Brightwin.Tests;

/// <summary>For tests that look into the shipped scenes of a running game.</summary>
public class RealScenes : IDisposable
{
    readonly World world = new();
    Display? display;

    public RealScenes(int width = 1280, int height = 720, string variant = GameVariant.Shipped)
    {
        Screen.Resize(width, height);
        PaintedAssets.Install(Paintings.Painter, Paintings.Painter.Skin().Result.ToPictures());
        BrightwinGame.Start(world, TestBench.NoServer, variant);
        Interruptions.Wanted = Unasked.None;
        App.Player.uuid = DeviceIdPlugin.UNIDENTIFIABLE_ANDROID_DEVICE;
        Wait(0.1f);
    }

    public void Dispose()
    {
        world.Close();
        display?.Dispose();
        GC.SuppressFinalize(this);
    }

    public void Wait(float seconds)
    {
        // Moves in whole frames and rounds up: 0.12 seconds become 4 frames. What is still loading
        // is waited for before each one, so slow loading doesn't change what a test sees.
        for (var left = seconds; left > 0; left -= 1 / 30f)
        {
            Resources.Arrived.Wait();
            OpenRequests.Wait();
            world.Step(1 / 30f);
        }
    }

    public void WaitUntil(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            // 900 frames of 1/30 second make the 30 seconds. The names of open windows help to see
            // what blocked the game.
            Assert.True(frames < 900, $"It didn't happen within 30 seconds; open: {string.Join(", ", Find.All<QueuedWindow>().Select(window => window.Object.Name))}");
            Wait(1 / 30f);
        }
    }

    /// <param name="instead">Plays in the dress of the named machine.</param>
    public void Enter(string machine, SlotMachine? instead = null)
    {
        Assert.True(LevelManager.Instance!.SetCurrentLevel(LevelManager.getLevelDefinition(machine, true), true));
        // Has to happen after the level is set and before it is loaded, so that the scene is built
        // for the other machine.
        if (instead is not null) typeof(SlotsEngine).GetProperty(nameof(SlotsEngine.machine))!.SetValue(SlotsEngine.Instance, instead);
        LevelManager.Instance.LoadLevelDelayed();
        Wait(1);
        WaitUntil(() => ReelsManager.Instance is { IsInitialized: true });
    }

    /// <summary>Saves the screen for whoever wants to look at it.</summary>
    public void Save(string name)
    {
        if (Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW") is not { Length: > 0 } folder) return;
        if (display is null) Screen.Use(display = Display.OffScreen(Screen.Width, Screen.Height), everyFrame: false);
        // The first drawing may ask for pictures that aren't there yet; the second has them.
        Screen.Draw();
        Resources.Arrived.Wait();
        Screen.Draw();
        display.SavePng(Path.Combine(folder, name + ".png"));
        display.Present();
    }

    public void Tap(string name)
    {
        Find.Object(name)!.Send("OnClick");
        Wait(1);
    }
}
