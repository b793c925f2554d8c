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
        world.Close();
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

    /// <summary>Saves the screen for whoever wants to look at it.</summary>
    void Save(string name)
    {
        if (Environment.GetEnvironmentVariable("BRIGHTWIN_PREVIEW") is not { Length: > 0 } folder) return;
        Screen.Draw();
        Resources.Arrived.Wait();
        Screen.Draw();
        display.SavePng(Path.Combine(folder, name + ".png"));
        display.Present();
    }

    [Fact]
    public void Every_machine_opens_its_own_pay_table()
    {
        foreach (var machine in LevelManager.Instance!.AllMachines.Select(level => level.levelName))
        {
            Enter(machine);
            Tap("paytableButton");
            var book = Find.One<HelpDisplayBook>()!;
            Assert.True(book.BookPagesCount >= 3, machine + " has too few pages");
            for (var page = 0; page < book.BookPagesCount; page++)
            {
                Save($"paytable-{machine}-{page}");
                book.PageRight();
                Wait(0.3f);
            }
            CheckRules(machine);

            Tap("CloseButton");
            Assert.Equal(0, OtherWindowsManager.Instance!.GetActiveWindowsCount());
        }
        Assert.DoesNotContain(Log.Lines, l => l.Kind > LogKind.Warning);
    }

    void Tap(string name)
    {
        Find.Object(name)!.Send("OnClick");
        Wait(1);
    }

    static void CheckRules(string machine)
    {
        var rules = MachineRules.All();
        var special = MachineRules.SpecialSymbols();
        var shown = Find.One<HelpDisplayBook>()!.Object.GetAllBelow<PaytableFocusedItem>(withInactive: true);
        Assert.Equal(rules.Select(rule => rule.Text), shown.Select(item => item.detailLabel.text));

        foreach (var symbol in special)
            Assert.True(rules.Exists(rule => rule.Symbol == symbol), $"Nothing explains \"{symbol}\": write the text rule_{machine}_{symbol}.");
        if (!special.Contains(SlotMachine.SYMBOL_JACKPOT_STD))
            Assert.DoesNotContain(rules, rule => rule.Text.Contains("except for Jackpot"));
    }
}
