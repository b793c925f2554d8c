using System.Diagnostics;

namespace Brightwin.Tests;

/// <summary>A test that needs a <see cref="VirtualScreen"/>, which only Linux has.</summary>
public sealed class OnVirtualScreenAttribute : FactAttribute
{
    public OnVirtualScreenAttribute() => Skip = OperatingSystem.IsLinux() ? null : "There is no virtual screen on this system.";
}

/// <summary>A window system of 1280 x 720 that nobody sees, with a mouse.</summary>
sealed class VirtualScreen : IDisposable
{
    readonly TemporaryFolder place = new();
    readonly Process server;
    readonly string name;

    public VirtualScreen()
    {
        // it finds a free number and prints it once it is ready; its picture is a file
        server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x720x24", "-nolisten", "tcp", "-noreset", "-fbdir", place.Path])
        {
            RedirectStandardOutput = true,
        })!;
        name = ":" + (server.StandardOutput.ReadLine() ?? throw new IOException("The virtual screen didn't start."));
    }

    /// <summary>How many different colours are on show.</summary>
    public int Colours => File.ReadAllBytes(place.File("Xvfb_screen0")).Chunk(4).Select(pixel => BitConverter.ToInt32(pixel)).Distinct().Count();

    /// <summary>Starts a program that shows on this screen; what it prints can be read.</summary>
    public Process Start(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true };
        start.Environment.Remove("WAYLAND_DISPLAY");
        start.Environment["DISPLAY"] = name;
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        return Process.Start(start)!;
    }

    public void Click(int x, int y)
    {
        using var mouse = Start("xdotool", "mousemove", $"{x}", $"{y}", "click", "1");
        mouse.WaitForExit();
        Assert.Equal(0, mouse.ExitCode);
    }

    /// <summary>Asks a program to end, as the system does when its user logs out.</summary>
    public static void AskToEnd(Process program, string signal = "TERM")
    {
        using var asking = Process.Start("sh", ["-c", $"kill -{signal} {program.Id}"]);
        asking.WaitForExit();
    }

    public void Dispose()
    {
        AskToEnd(server);
        server.WaitForExit();
        server.Dispose();
        place.Dispose();
    }
}
