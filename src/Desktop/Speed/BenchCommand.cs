/*
 * Measures frames, starts or ways into a machine, depending on the first word. Run reads all
 * arguments, then hands "start" to StartBench and "enter" to EntryBench, plays a .txt script, or
 * opens a screen. Screens and finished scripts end in Measure, which has BusyScreen keep things
 * moving while Frame times the step and the drawing apart.
 */
namespace Brightwin.Desktop;

/// <summary>Measures what a frame costs on the main thread while a screen is busy.</summary>
public static class BenchCommand
{
    const int First = 600, Measured = 600;

    [Command(
        "bench [SCREEN] [--window NAME] [--steps] [--size 1280x720] [--data DIR]",
        "what a frame costs while lobby, machine:NAME or a scene is busy, or a window shows over it; a script as SCREEN measures where it ends, or with --steps what its own frames cost; "
        + "`bench start [--runs 10] [--beside PROGRAM]` times starts of the real window, `bench enter MACHINE|all [--runs 10]` the way into a machine, or each time into another one")]
    public static CommandResult Run(Arguments arguments)
    {
        var size = arguments.Size();
        var windowName = arguments.Option("window", "");
        var window = windowName == "" ? null : ListedWindow.Find(windowName) ?? throw new ArgumentException($"There is no window {windowName}.");
        var setup = new HostSetup { Seed = 1, DataFolder = arguments.Option("data", "") };
        var runs = arguments.Option("runs", 10);
        var other = arguments.Option("beside", "");
        var steps = arguments.Flag("steps");
        var screen = arguments.Word("The screen", "gallery");
        // The second word is taken only after "enter", and before End closes the reading of
        // arguments.
        var machine = screen == "enter" ? arguments.Word("The machine") : null;
        arguments.End();
        // The benches read their first run's result and a median, which need at least one run.
        if (runs < 1) throw new ArgumentException("--runs needs a number above 0.");
        if (screen == "start") return new(StartBench.Run(runs, other));

        // The claim on a given data folder is held until the method returns; without a folder
        // there is none.
        using var claim = setup.DataFolder == "" ? null : Folders.Claim(setup.DataFolder);
        if (claim is not null) StartProfile.Use(setup.DataFolder);
        if (screen.EndsWith(".txt", StringComparison.Ordinal))
        {
            using var run = new DriveRun(setup, Beginning.OfGame, size.Width, size.Height);
            // Here the script is played by StepCosts itself, frame by frame, so it must not have
            // run before.
            if (steps) return new(StepCosts.Measure(run, File.ReadAllLines(screen)));
            run.Play(File.ReadAllLines(screen));
            // After a failed step the script may have ended on another screen, whose figures would
            // mislead.
            if (run.Failures.Count > 0) throw new InvalidDataException(string.Join('\n', run.Failures));
            run.UseDisplay();
            return new(Measure(run.Host, screen, window, startMs: null));
        }

        // in the order of the game's own start
        using var host = new GameHost(setup);
        using var display = Display.OffScreen(size.Width, size.Height);
        try
        {
            var pace = new RealPace(display);
            // The way into a machine starts from the lobby. NextFrame drives the opening, so
            // pace.Milliseconds afterwards holds the time from the program's start to the last
            // frame of it.
            Screens.Open(host, machine is null ? screen : "lobby", display, pace.NextFrame);
            return new(machine is null ? Measure(host, screen, window, Math.Round(pace.Milliseconds)) : new EntryBench(host, pace).Run(machine, runs));
        }
        finally
        {
            // Runs before the display and the host are disposed, as their using declarations
            // enclose this block, and also when measuring throws.
            host.Close();
        }
    }

    static object Measure(GameHost host, string screen, ListedWindow? window, double? startMs)
    {
        var display = host.DrawWhole();
        display.Present();
        var busy = new BusyScreen(window);
        var first = new FrameCosts();
        // The first 600 frames go into a collection of their own, which keeps the cost of first
        // uses out of the medians.
        for (var i = 0; i < First; i++) first.Add(Frame(host, display, busy));
        var frames = new FrameCosts();
        // Frames between two busy spells are run but not counted, so the loop takes more than 600
        // turns if the reels stop or the window closes meanwhile.
        while (frames.Count < Measured)
        {
            var cost = Frame(host, display, busy);
            if (busy.IsBusy) frames.Add(cost);
        }
        // Step and drawing are added per frame before sorting, because their separate percentiles
        // may come from different frames. Of 600 sorted sums, index 594 is the 99% value.
        var inAll = frames.Sorted(cost => cost.Step + cost.Draw);
        return new
        {
            screen,
            frameMs = Math.Round(frames.Sorted(cost => cost.Step)[Measured / 2], 3),
            drawMs = Math.Round(frames.Sorted(cost => cost.Draw)[Measured / 2], 3),
            wholeMs99 = Math.Round(inAll[Measured * 99 / 100], 3),
            worstMs = Math.Round(inAll[^1], 2),
            above4Ms = frames.TooLong,
            // what happens for the first time is compiled, painted and sent to the graphics card
            worstFirstMs = Math.Round(first.Worst, 2),
            firstAbove4Ms = first.TooLong,
            bytesPerFrame = (long)frames.Sorted(cost => cost.Bytes).Average(),
            // the median: a letter that appears for the first time is drawn into its atlas once
            drawnBytesPerFrame = (long)frames.Sorted(cost => cost.DrawnBytes)[Measured / 2],
            startMs,
            megabytes = Memory.Now,
            peakMegabytes = Memory.Peak,
        };
    }

    static FrameCost Frame(GameHost host, Display display, BusyScreen busy)
    {
        // Keep and Await stand outside the two timed actions, so their work isn't charged to the
        // frame.
        busy.Keep();
        GameHost.Await();
        return FrameCost.Of(() => host.World.Step(GameHost.Frame), () =>
        {
            Screen.Draw();
            display.Present();
        });
    }
}
