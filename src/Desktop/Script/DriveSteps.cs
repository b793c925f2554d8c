/*
 * Carries out script steps against a running game: a table leads from a step's name to the method
 * that gets the run and the rest of the line. The methods work through the run, which steps the
 * frames, and through Taps, GameValues and the host's server. They return null on success and a
 * message on failure, while unusable arguments throw ArgumentException. Click, hold and key clear
 * run.Heard before they act, and wait takes from it, so a wait belongs after the input that causes
 * its notification.
 */
using System.Globalization;
using System.Numerics;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>What each step of a script does. A step answers what went wrong, or nothing.</summary>
static class DriveSteps
{
    /// <summary>
    /// Seconds as Host.Played counts them: for wait when its line gives none, for finding an object
    /// to tap, and for until.
    /// </summary>
    const float LongestWait = 30, LongestSearch = 5, LongestTask = 600;

    static readonly IReadOnlyDictionary<string, Func<DriveRun, string, string?>> steps = new Dictionary<string, Func<DriveRun, string, string?>>
    {
        ["wait"] = Wait,
        ["sleep"] = Sleep,
        ["click"] = Click,
        ["hold"] = Hold,
        ["key"] = Press,
        ["set"] = Set,
        ["server"] = ChangeServer,
        ["shot"] = Shoot,
        ["until"] = Until,
        ["expect"] = (_, text) => new Expectation(text).Failure(),
        ["random-taps"] = (run, text) => RandomTaps.Play(run, Number(text)),
        ["play-on"] = (run, _) => PlayOn.Prove(run),
        ["restart"] = Restart,
        ["quit"] = Quit,
    };

    public static IEnumerable<string> Names => steps.Keys;

    public static string? Do(DriveRun run, DriveStep step) => steps[step.Name](run, step.Rest);

    static string? Wait(DriveRun run, string rest)
    {
        var words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is 0 or > 2) throw new ArgumentException("wait needs the name of a notification, and may have the seconds.");
        var seconds = words.Length > 1 ? Number(words[1]) : LongestWait;
        // Until tests before it steps, so a notification that has already been heard ends the wait
        // without a further frame.
        return run.Until(() => run.Heard.Take(words[0]), seconds) ? null : $"{words[0]} didn't come within {seconds} s";
    }

    static string? Until(DriveRun run, string rest)
    {
        var wanted = new Expectation(rest);
        // Asked again once the time is up, so the message tells the value that stood at the end.
        return run.Until(() => wanted.Failure() is null, LongestTask) ? null : wanted.Failure();
    }

    static string? Sleep(DriveRun run, string rest)
    {
        run.Host.Run(Number(rest));
        return null;
    }

    static string? Click(DriveRun run, string rest)
    {
        run.Heard.Clear();
        var words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 2 && words.All(w => float.TryParse(w, CultureInfo.InvariantCulture, out _)))
        {
            // Scripts count y from the top, taps from the bottom: with a height of 720, "click 100
            // 50" taps at (100, 670).
            Tap(run, new(Number(words[0]), Screen.Height - Number(words[1])));
            return null;
        }

        // Anything but two numbers is taken as one name, spaces included.
        if (Search(run, rest) is not { } found) return Missing(rest);
        Tap(run, found.At);
        return null;
    }

    static string? Hold(DriveRun run, string rest)
    {
        run.Heard.Clear();
        var words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != 2) throw new ArgumentException("hold needs the name of an object and the seconds.");
        if (Search(run, words[0]) is not { } found) return Missing(words[0]);
        // The place is looked up once, so the release goes to the same spot even if the object
        // moves while it is held.
        Taps.Press(found.At);
        run.Host.Run(Number(words[1]));
        Taps.Release(found.At);
        run.Host.Step();
        return null;
    }

    /// <summary>Windows need a moment to come in.</summary>
    static Tap? Search(DriveRun run, string name)
    {
        // The condition stores what it finds, so the tap belongs to the frame that ended the
        // search; it stays null when the time runs out.
        Tap? found = null;
        run.Until(() => (found = Taps.Find(name)) is not null, LongestSearch);
        return found;
    }

    static string Missing(string name) =>
        Find.Object(name) == null ? $"there is no active object {name}" : $"{name} can't be clicked: it hears nothing, or something covers it";

    static void Tap(DriveRun run, Vector2 at)
    {
        Taps.Click(at);
        run.Host.Step();
    }

    static string? Press(DriveRun run, string rest)
    {
        run.Heard.Clear();
        // A single character other than a digit sends its own code, so "a" sends 97, while "5"
        // sends 5 and "27" sends 27.
        var code = rest.Length == 1 && !char.IsDigit(rest[0]) ? rest[0] : (int)Number(rest);
        run.Host.World.Input.Add(new(InputKind.KeyPressed, Code: code));
        // Press and release get a frame each, so the game sees the key down before it goes up.
        run.Host.Step();
        run.Host.World.Input.Add(new(InputKind.KeyReleased, Code: code));
        run.Host.Step();
        return null;
    }

    static string? Set(DriveRun run, string rest)
    {
        // Split into two at most, so the value may contain spaces.
        var words = rest.Split(' ', 2, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 2) throw new ArgumentException("set needs a path and a value, such as player.level 20.");
        GameValues.Set(words[0], words[1].Trim('"'));
        if (words[0] == "player.level") Economy.setLevel(App.Player.level);
        // DriveRun asks the ledger for a failure after each step, so its count begins anew from
        // the values set here.
        run.Ledger.Begin();
        return null;
    }

    static string? ChangeServer(DriveRun run, string mood)
    {
        if (!Enum.TryParse<ServerMood>(mood, ignoreCase: true, out var wanted))
            throw new ArgumentException($"\"{mood}\" is none of {string.Join(", ", Enum.GetNames<ServerMood>())}.");
        run.Host.Server.Mood = wanted;
        run.Host.Server.Delay = TimeSpan.FromSeconds(0.2);
        return null;
    }

    static string? Shoot(DriveRun run, string file)
    {
        if (file == "") throw new ArgumentException("shot needs the name of a file.");
        run.Shoot(file);
        return null;
    }

    static string? Restart(DriveRun run, string rest)
    {
        run.Restart();
        return null;
    }

    static string? Quit(DriveRun run, string rest)
    {
        // End notes the credits and level before it closes the host, and Play then stops before
        // the next step.
        run.End();
        return null;
    }

    static float Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new ArgumentException($"\"{text}\" is no number.");
}
