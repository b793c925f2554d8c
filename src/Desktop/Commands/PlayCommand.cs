/*
 * Runs the game in a window from start to saved end. Run checks the options, settles the data
 * folder and tries to claim it; if another program holds the claim, it passes on its wish and
 * returns. Otherwise it builds speaker, host and display in that order, shows the opening screen
 * until the host is ready, opens the game and stays in WindowLoop until the end. Closing the host
 * and remembering the window's place happen however the loop ends.
 */
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>Opens the game, or one scene, in a window.</summary>
public static class PlayCommand
{
    [Command(
        "play [--fresh] [--data DIR] [--variant NAME] [--scene NAME] [--link URL] [--staff] [--seed N] [--tell] [--timed]",
        "the game, also without this word; --fresh starts a new player in a folder of its own; --link also reaches a game that runs; "
        + "--seed gives the calendar, luck and quiet of a script; --tell prints each second what can be tapped; "
        + "--timed taps on a machine as soon as there is one, ends, and says how long that took")]
    public static CommandResult Run(Arguments arguments)
    {
        var fresh = arguments.Flag("fresh");
        var folder = arguments.Option("data", "");
        var variant = arguments.Variant();
        var begin = Beginning.Of(arguments.Option("scene", ""));
        var staff = arguments.Flag("staff");
        var link = arguments.Option("link", "");
        // 0 stands for no seed: the host then gets null, and the check on the player's own folder
        // below doesn't apply.
        var seed = arguments.Option("seed", 0UL);
        var tells = arguments.Flag("tell");
        var firstTap = arguments.Flag("timed") ? new FirstTap() : null;
        arguments.End();
        if (fresh && folder != "") throw new ArgumentException("--fresh makes a data folder of its own: leave out --data.");
        if (seed != 0 && !fresh && folder == "") throw new ArgumentException("--seed would put the calendar of your own player back: add --fresh or --data.");
        if (folder == "") folder = fresh ? Directory.CreateTempSubdirectory("brightwin-").FullName : Folders.Player(variant);

        // Left in the folder before the claim is tried, so it lies there whether this program goes
        // on to start the game or another one already runs it.
        if (link != "") DeeplinkStandIn.Leave(folder, link);
        var running = new FrontRequest(folder);
        // Null means that another program holds the folder. As the first using of the ones here it
        // ends last, so the folder stays claimed until host and display are gone.
        using var claim = running.ClaimOrAsk();
        if (claim is null)
        {
            // A link counts as handed over without waiting for a sign from the other game. Without
            // one, the command succeeds if that game has come to the front and fails otherwise.
            if (link != "") return new(new { data = folder, link = "handed to the game that runs" });
            if (!running.HasCome) throw new IOException("Brightwin is already running.");
            return new(new { data = folder, game = "runs already, and came to the front" });
        }

        StartProfile.Use(folder);
        QuietStart.Begin();
        using var speaker = Speaker.Open();
        using var host = new GameHost(new() { DataFolder = folder, Variant = variant, Speaker = speaker, Welcomes = true, Staff = staff, Seed = seed == 0 ? null : seed });
        if (tells) host.Stepped += new Commentary().Tell;
        if (firstTap is not null) host.Stepped += firstTap.Try;
        // after the host, whose pictures load meanwhile; but its game has to end before the window does
        using var display = Display.OpenWindow("Brightwin", WindowMemory.Read(folder));
        using (var icon = typeof(PlayCommand).Assembly.GetManifestResourceStream("icon")!) display.SetIcon(icon);
        using var ending = new EndRequests();
        try
        {
            // False ends the command early without an error. The finally still closes the host and
            // writes the window's place.
            if (!OpeningScreen.Show(display, host.Ready)) return new(new { data = folder });
            display.IsInHaste = true;
            host.Open(firstTap is null ? begin : FirstTap.Begin, display);
            QuietStart.EndWithLoader(host, display, folder);
            WindowLoop.Run(host, display, ending, new(folder));
        }
        finally
        {
            // Comes before the display is disposed of, which happens after this block, so its
            // place can still be read here.
            host.Close();
            WindowMemory.Write(folder, display.Place);
        }
        // Asked after Close, so that a save that fails during closing is reported too.
        if (host.LastSaveFailed) throw new IOException($"The progress could not be saved in {folder}. Is the disk full, or does another program hold the files?");
        return new(firstTap?.Cost ?? new { data = folder });
    }
}
