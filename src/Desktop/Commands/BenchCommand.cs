/*
 * Measures the time and memory that single frames cost on the main thread. Run brings the game to
 * the wanted state, either by playing a script to its end or by opening a screen as the game's own
 * start would, and passes the host to Measure. Measure runs warm-up frames, then collects busy
 * frames from Frame and reports medians, a 99th percentile and averages. BusyScreen is asked
 * before each frame to keep the screen at work.
 */
using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Measures what a frame costs on the main thread while a screen is busy.</summary>
public static class BenchCommand
{
    /// <summary>
    /// Both count frames. The warm-up frames run the same way as the measured ones, but their costs
    /// are thrown away.
    /// </summary>
    const int WarmUp = 600, Measured = 600;

    [Command(
        "bench [SCREEN] [--window NAME] [--size 1280x720] [--data DIR]",
        "what a frame costs while lobby, machine:NAME or a scene is busy, or a window shows over it; a script as SCREEN measures where it ends")]
    public static CommandResult Run(Arguments arguments)
    {
        var (width, height) = arguments.Size();
        var windowName = arguments.Option("window", "");
        var window = windowName == "" ? null : ListedWindow.Find(windowName) ?? throw new ArgumentException($"There is no window {windowName}.");
        var setup = new HostSetup { Seed = 1, DataFolder = arguments.Option("data", "") };
        var screen = arguments.Word("The screen", "gallery");
        arguments.End();

        // Without --data there is no folder to claim, and using accepts the null.
        using var claim = setup.DataFolder == "" ? null : Folders.Claim(setup.DataFolder);
        if (claim is not null) StartProfile.Use(setup.DataFolder);
        // A script gets no startMs, since no start is timed on this path. One failed step stops
        // the command before anything is measured, because the game would not be in the state the
        // script meant to reach.
        if (screen.EndsWith(".txt", StringComparison.Ordinal))
        {
            using var run = new DriveRun(setup, Beginning.OfGame, width, height);
            run.Play(File.ReadAllLines(screen));
            if (run.Failures.Count > 0) throw new InvalidDataException(string.Join('\n', run.Failures));
            run.UseDisplay();
            return Measure(run.Host, screen, window, startMs: null);
        }

        // in the order of the game's own start
        using var host = new GameHost(setup);
        using var display = Display.OffScreen(width, height);
        try
        {
            var start = new RealStart(display);
            Screens.Open(host, screen, display, start.NextFrame);
            return Measure(host, screen, window, Math.Round(start.Milliseconds));
        }
        finally
        {
            // Runs after an error too, and before the using above disposes of the display.
            host.Close();
        }
    }

    static CommandResult Measure(GameHost host, string screen, ListedWindow? window, double? startMs)
    {
        var display = host.DrawWhole();
        display.Present();
        var busy = new BusyScreen(window);
        for (var i = 0; i < WarmUp; i++) Frame(host, display, busy);
        var frames = new double[Measured];
        var drawings = new double[Measured];
        var drawnBytes = new long[Measured];
        long bytes = 0;
        // The loop head has no increment on purpose: a frame after which the screen isn't busy is
        // run but not counted, so the arrays end up filled with busy frames alone.
        for (var i = 0; i < Measured;)
        {
            var cost = Frame(host, display, busy);
            if (!busy.IsBusy) continue;
            (frames[i], drawings[i]) = (cost.Step, cost.Draw);
            bytes += cost.Bytes;
            drawnBytes[i] = cost.DrawnBytes;
            i++;
        }
        // Each array is sorted by itself, so from here on equal indices no longer belong to the
        // same frame. With 600 frames the median is read at index 300 and the 99th percentile at
        // 600 * 99 / 100 = 594, which leaves five frames at or above it.
        Array.Sort(frames);
        Array.Sort(drawings);
        Array.Sort(drawnBytes);
        return new(new
        {
            screen,
            frameMs = Math.Round(frames[Measured / 2], 3),
            frameMs99 = Math.Round(frames[Measured * 99 / 100], 3),
            drawMs = Math.Round(drawings[Measured / 2], 3),
            bytesPerFrame = bytes / Measured,
            // the median too: a letter that appears for the first time is drawn into its atlas once
            drawnBytesPerFrame = drawnBytes[Measured / 2],
            startMs,
            peakMegabytes = Process.GetCurrentProcess().PeakWorkingSet64 >> 20,
        });
    }

    /// <summary>
    /// Runs one frame and splits its cost. Keep and Await come before the first reading, so that
    /// they stay out of the figures. Step and Draw are times that don't overlap, whereas Bytes
    /// covers the whole frame and DrawnBytes is the share of it that drawing allocated.
    /// </summary>
    static (double Step, double Draw, long Bytes, long DrawnBytes) Frame(GameHost host, Display display, BusyScreen busy)
    {
        busy.Keep();
        GameHost.Await();
        var (start, allocated) = (ThreadClock.Now, GC.GetAllocatedBytesForCurrentThread());
        host.World.Step(GameHost.Frame);
        var (stepped, inStep) = (ThreadClock.Now, GC.GetAllocatedBytesForCurrentThread());
        Screen.Draw();
        display.Present();
        var (drawn, inAll) = (ThreadClock.Now, GC.GetAllocatedBytesForCurrentThread());
        return (stepped - start, drawn - stepped, inAll - allocated, inAll - inStep);
    }
}
