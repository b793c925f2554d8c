using Brightwin.Painting;

namespace Brightwin.Tests;

public sealed class PayTableTests : IDisposable
{
    readonly World world = new();
    readonly Display display = Display.OffScreen(1280, 720);

    public PayTableTests()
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
        BrightwinGame.Close(world);
        display.Dispose();
    }

    void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= 1 / 30f)
        {
            Resources.Arrived.Wait();
            world.Step(1 / 30f);
        }
    }

    void Enter(string machine)
    {
        Assert.True(LevelManager.Instance!.SetCurrentLevel(machine, true));
        LevelManager.Instance.LoadLevelDelayed();
        Wait(1);
    }

    void Save(string name)
    {
        Screen.Draw();
        Resources.Arrived.Wait();
        Screen.Draw();
        if (Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW") is { Length: > 0 } folder) display.SavePng(Path.Combine(folder, name + ".png"));
        display.Present();
    }

    [Theory]
    [InlineData("Knight")]
    [InlineData("ReelsOne")]
    [InlineData("WaysOne")]
    [InlineData("Age1")]
    [InlineData("ZidazirSevens")]
    public void Every_page_of_a_machine_opens(string machine)
    {
        Enter(machine);
        Find.Object("paytableButton")!.Send("OnClick");
        Wait(1);
        var book = Find.One<HelpDisplayBook>()!;
        for (var page = 0; page < book.BookPagesCount; page++)
        {
            Save($"paytable-{machine}-{page}");
            book.PageRight();
            Wait(0.3f);
        }
        Assert.DoesNotContain(Log.Lines, l => l.Kind != LogKind.Information);
    }
}
