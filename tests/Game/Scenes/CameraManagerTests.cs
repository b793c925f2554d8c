/*
 * Checks that screens with cameras of their own switch off the cameras behind them and give them
 * back, whichever way they go. CameraManager holds the active camera, and each CameraOperator asks
 * for it with TurnOn and returns it with TurnOff. Changes take time, so the tests let the world
 * run between the calls; 0.8 seconds suffice for opening and 0.2 for closing.
 */
namespace Brightwin.Tests;

public sealed class CameraManagerTests : IDisposable
{
    readonly World world = new();
    readonly Camera scene = new SceneObject("scene").Add<Camera>();

    public CameraManagerTests() => new SceneObject("manager").Add<CameraManager>();

    public void Dispose() => world.Dispose();

    static Camera MakeCameraInFront()
    {
        // At depth 50 this camera lies in front of the screens and must stay enabled throughout.
        var windows = new SceneObject("windows").Add<Camera>();
        windows.depth = 50;
        return windows;
    }

    static (CameraOperator Screen, Camera Camera) MakeScreen(string name)
    {
        var screen = new SceneObject(name);
        // The object is switched off before its operator is added, so nothing turns on until
        // TurnOn is called.
        screen.SetActive(false);
        return (screen.Add<CameraOperator>(), new SceneObject("camera", screen).Add<Camera>());
    }

    void Run(float seconds)
    {
        for (var t = 0f; t < seconds; t += 0.05f) world.Step(0.05f);
    }

    [Fact]
    public void Screens_over_one_another_give_all_cameras_back_in_any_order()
    {
        var windows = MakeCameraInFront();
        // Both rounds share one manager, so the second also shows that the first left nothing
        // behind.
        foreach (var backFirst in new[] { false, true })
        {
            var (back, backCamera) = MakeScreen("back");
            var (front, frontCamera) = MakeScreen("front");
            back.TurnOn();
            Assert.True(back.Object.Active && scene.Enabled);
            // A screen still opening refuses to close, and the refusal does not stop it from
            // opening, as the next check shows.
            Assert.False(back.TurnOff());
            Run(0.8f);
            Assert.Equal((false, true), (scene.Enabled, backCamera.Enabled));
            front.TurnOn();
            Run(0.8f);
            Assert.Equal((false, false, true), (scene.Enabled, backCamera.Enabled, frontCamera.Enabled));
            Assert.True(windows.Enabled);

            Assert.True((backFirst ? back : front).TurnOff());
            Run(0.2f);
            // One screen is still up, so the scene's camera has to wait, even if the other was
            // opened first.
            Assert.False(scene.Enabled);
            Assert.True((backFirst ? front : back).TurnOff());
            Run(0.2f);
            Assert.True(scene.Enabled);
            Assert.False(back.Object.Active || front.Object.Active);
        }
    }

    [Fact]
    public void A_screen_that_goes_with_its_scene_gives_back_what_stays()
    {
        world.Scenes.Source = SceneObject.Store;
        // The scene's camera and the manager must survive the load, so that only the screen goes
        // with the old scene.
        scene.Object.Keep();
        CameraManager.Instance!.Object.Keep();
        foreach (var seconds in new[] { 0.8f, 0.3f })
        {
            MakeScreen("store").Screen.TurnOn();
            Run(seconds);
            world.Scenes.Load("Next");
            Run(1);
            Assert.True(scene.Enabled);
            Assert.Null(CameraManager.Instance.CurrentlyActiveCamera);
        }
    }

    [Fact]
    public void A_screen_that_opens_while_it_closes_stays()
    {
        var (screen, _) = MakeScreen("store");
        screen.TurnOn();
        Run(0.8f);
        Assert.True(screen.TurnOff());
        // No step passes between the two calls, so this catches the closing before it can finish
        // and must cancel it.
        screen.TurnOn();
        Run(1);
        Assert.Equal((true, false), (screen.Object.Active, scene.Enabled));

        Assert.True(screen.TurnOff());
        Run(0.2f);
        Assert.Equal((false, true), (screen.Object.Active, scene.Enabled));
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.8f)]
    public void A_screen_that_is_hidden_or_destroyed_gives_its_cameras_back(float seconds)
    {
        var (screen, _) = MakeScreen("store");
        // Hiding comes first because the same screen is opened again afterwards; once destroyed it
        // could not be. Neither way calls TurnOff.
        foreach (var leave in new Action[] { () => screen.Object.SetActive(false), () => screen.Object.Destroy() })
        {
            screen.TurnOn();
            Run(seconds);
            Assert.True(screen.Object.Active);
            leave();
            Run(1);
            Assert.True(scene.Enabled);
            Assert.Null(CameraManager.Instance!.CurrentlyActiveCamera);
        }
    }
}
