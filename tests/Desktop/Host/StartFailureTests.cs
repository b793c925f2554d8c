/*
 * Checks that failures at the start end in a message a player can act on: no graphics, wrong
 * content, a data folder in use or not writable, a missing font. The graphics tests start the real
 * program as a process and read what it prints; the others call the host, Folders or CommandTable
 * directly. All of them work in a temporary folder.
 */
using System.Diagnostics;
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>Whatever is missing, the program says so in a sentence that helps.</summary>
public sealed class StartFailureTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each case, so no case finds another's files or
    /// claims here.
    /// </summary>
    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    [Theory]
    [InlineData("play --fresh", "SDL_VIDEODRIVER", "x11", "There is no display to open a window on")]
    [InlineData("shot gallery none.png", "__EGL_VENDOR_LIBRARY_DIRS", "/nowhere", "install libegl1")]
    [InlineData("shot gallery none.png", "MESA_GL_VERSION_OVERRIDE", "3.0", "OpenGL 3.3")]
    public void Without_graphics_the_program_tells_what_to_do(string command, string variable, string value, string expected)
    {
        if (!OperatingSystem.IsLinux()) return;

        var start = new ProcessStartInfo("dotnet", ["exec", typeof(CommandTable).Assembly.Location, .. command.Split(' ')])
        {
            RedirectStandardError = true,
            RedirectStandardOutput = true,
            WorkingDirectory = place.Path,
        };
        // Both displays are taken away, or the desktop of whoever runs the tests would decide the
        // outcome.
        start.Environment.Remove("DISPLAY");
        start.Environment.Remove("WAYLAND_DISPLAY");
        start.Environment[variable] = value;
        using var process = Process.Start(start)!;
        var said = process.StandardError.ReadToEnd().Trim();
        process.WaitForExit();

        Assert.Equal(1, process.ExitCode);
        Assert.Contains(expected, said);
        // After trimming, a single line is left; a stack trace would fail here.
        Assert.DoesNotContain('\n', said);
    }

    [OnVirtualScreen]
    public void A_driver_that_fits_the_desktop_no_more_ends_no_game_without_a_word()
    {
        using var screen = new VirtualScreen();
        // Start redirects standard output only, so the shell joins the errors to it. With exec the
        // program takes the shell's place and keeps its process id.
        using var game = screen.Start("sh", "-c", $"LIBGL_DRIVERS_PATH=/nowhere exec dotnet exec '{typeof(CommandTable).Assembly.Location}' play --data '{place.Path}' 2>&1");

        Assert.Contains("The graphics driver cannot open a window with OpenGL 3.3", game.StandardOutput.ReadToEnd());
    }

    [Fact]
    public void Wrong_content_is_named_with_its_line()
    {
        Directory.CreateDirectory(place.File("scenes"));
        // The wrong sprite stands on the second line, hence the ":2:" expected below.
        File.WriteAllText(place.File("scenes/Gallery.xml"), "<Scene>\n  <Sprite sprite=\"gme\"/>\n</Scene>");
        using var host = new GameHost(Paintings.Setup with { Content = ContentFolder.At(place.Path) });

        var error = Assert.Throws<ContentError>(() => host.Open(Beginning.Of("gallery")));

        Assert.StartsWith("scenes/Gallery.xml:2: ", CommandTable.Explain(error));
    }

    [Fact]
    public void A_players_data_serves_one_game_at_a_time()
    {
        using (Folders.Claim(place.Path))
        {
            Assert.Contains("Does it run already?", Assert.Throws<IOException>(() => Folders.Claim(place.Path)).Message);
            // a player may well take the mark for the trouble; Windows doesn't let him
            if (!OperatingSystem.IsWindows()) File.Delete(place.File("in-use"));
            // With its file deleted, the folder must still count as taken, so a claim can't rest
            // on that file's name being there.
            Assert.Contains("Does it run already?", Assert.Throws<IOException>(() => Folders.Claim(place.Path)).Message);
        }
        // Once the first claim is disposed, the next must succeed; a claim left behind would throw
        // here.
        Folders.Claim(place.Path).Dispose();
    }

    [Fact]
    public void A_script_does_not_play_in_the_data_of_a_running_game()
    {
        File.WriteAllText(place.File("script.txt"), "quit");
        using var running = Folders.Claim(place.Path);

        Assert.Throws<IOException>(() => DriveCommand.Run(new([place.File("script.txt"), "--data", place.Path])));
    }

    [Fact]
    public void A_data_folder_that_cant_be_written_is_called_that()
    {
        // A plain file stands where the parent folder should be, so "file/data" can't be created.
        File.WriteAllText(place.File("file"), "");

        Assert.Contains("can't be written", Assert.Throws<IOException>(() => Folders.Claim(place.File("file/data"))).Message);
    }

    [Fact]
    public void A_missing_font_is_named()
    {
        // A failing static constructor wraps its cause in this exception; Explain has to give the
        // inner message, not the wrapper's.
        var missing = new TypeInitializationException("Fonts", new InvalidDataException("The program was built without its font 'icons.ttf': build it again."));

        Assert.Equal(missing.InnerException!.Message, CommandTable.Explain(missing));
    }
}
