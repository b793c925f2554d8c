using System.Globalization;
using System.Numerics;
using static Brightwin.Desktop.DriveScript;

namespace Brightwin.Desktop;

/// <summary>The steps that use pointer and keys.</summary>
static class InputSteps
{
    /// <summary>For long runs: the words of buttons that a script taps three times, as a player does who sees nothing happen, such as "collect,continue".</summary>
    const string Setting = "BRIGHTWIN_IMPATIENT";

    const float LongestSearch = 5;

    [Step("click NAME | click X Y", "taps a scene object, or a point of the window, in its pixels from the upper left corner")]
    static string? Click(DriveRun run, string rest)
    {
        run.Heard.Clear();
        var words = Words(rest);
        if (words.Length == 2 && words.All(w => float.TryParse(w, CultureInfo.InvariantCulture, out _)))
        {
            Tap(run, new(Number(words[0]), Screen.Height - Number(words[1])));
            return null;
        }

        if (Search(run, rest) is not { } found) return Missing(rest);
        // the first tap may take the button away
        var isTappedAgain = IsImpatientlyTapped(found.Target);
        Tap(run, found.At);
        if (isTappedAgain) TapAgain(run, found.At);
        return null;
    }

    static bool IsImpatientlyTapped(SceneObject target)
    {
        if (Environment.GetEnvironmentVariable(Setting) is not { Length: > 0 } words) return false;
        var text = $"{target.Name} {target.GetBelow<Label>(withInactive: true)?.text}";
        return words.Split(',').Any(word => text.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    static void TapAgain(DriveRun run, Vector2 at)
    {
        foreach (var pause in new[] { 0, 0.08f })
        {
            run.Host.Run(pause);
            Taps.Click(at);
            run.Host.Step();
        }
    }

    [Step("hold NAME SECONDS", "presses a scene object that long; the spin button then spins by itself")]
    static string? Hold(DriveRun run, string rest)
    {
        run.Heard.Clear();
        var words = Words(rest);
        if (words.Length != 2) throw new ArgumentException("hold needs the name of an object and the seconds.");
        if (Search(run, words[0]) is not { } found) return Missing(words[0]);
        Taps.Press(found.At);
        // in played time: a stall must not eat the whole hold
        if (Number(words[1]) is > 0 and var seconds) run.Host.Run(seconds);
        Taps.Release(found.At);
        Finish(run);
        return null;
    }

    [Step("drag X Y X Y", "pulls from one point of the window to another within a sixth of a second, so that a list rolls on")]
    static string? Drag(DriveRun run, string rest)
    {
        const float seconds = 1 / 6f;
        run.Heard.Clear();
        if (Words(rest) is not [var fromX, var fromY, var toX, var toY]) throw new ArgumentException("drag needs two points, such as 900 400 300 400.");
        Vector2 from = new(Number(fromX), Screen.Height - Number(fromY)), to = new(Number(toX), Screen.Height - Number(toY));
        Taps.Press(from);
        for (float passed = 0, part = 0; part < 1;)
        {
            run.Host.Step();
            passed += Time.RealDelta;
            // the frame that comes nearest to the end is the last, so that the list rolls on equally far with any frames
            part = passed + Time.RealDelta / 2 < seconds ? passed / seconds : 1;
            run.Host.World.Input.Add(new(InputKind.PointerMoved, Vector2.Lerp(from, to, part)));
        }
        Taps.Release(to);
        Finish(run);
        return null;
    }

    [Step("key CODE", "presses a key: 27 is Escape, letters stand for themselves")]
    static string? Press(DriveRun run, string rest)
    {
        run.Heard.Clear();
        var key = rest.Length == 1 && !char.IsDigit(rest[0]) ? rest[0] : (int)Number(rest);
        run.Host.World.Input.Add(new(InputKind.KeyPressed, Code: key));
        run.Host.World.Input.Add(new(InputKind.KeyReleased, Code: key, After: Taps.Moment));
        Finish(run);
        return null;
    }

    [Step("type TEXT", "writes into the line that was tapped last, in place of what it holds")]
    static string? Write(DriveRun run, string text)
    {
        if (Find.All<InputField>().FirstOrDefault(line => line.IsSelected) is not { } selected) return "no line is selected";
        selected.text = "";
        run.Host.World.Input.Add(new(InputKind.Text, Text: text));
        run.Host.Step();
        return null;
    }

    /// <summary>Lets the player do to the end what he has begun.</summary>
    public static void Finish(DriveRun run)
    {
        while (!run.Host.World.Input.IsEmpty && !run.Host.World.QuitAsked) run.Host.Step();
    }

    static void Tap(DriveRun run, Vector2 at)
    {
        Log.Info($"tap {at.X:0} {at.Y:0}");
        Taps.Touch(at);
        Finish(run);
    }

    /// <summary>Windows need a moment to come in, and nobody taps what he hasn't seen for a frame.</summary>
    static Tap? Search(DriveRun run, string name)
    {
        Finish(run);
        ScrollToTile(run, name);
        Tap? found = null;
        run.UntilInReach(IsSeen, LongestSearch);
        return found;

        bool IsSeen()
        {
            var before = found?.Target;
            found = Taps.Find(name);
            return found is { } now && now.Target == before;
        }
    }

    /// <summary>A machine beyond the edge of the lobby is brought into view first.</summary>
    static void ScrollToTile(DriveRun run, string name)
    {
        // a lobby that has just opened chooses its own beginning first
        const float secondsToSettle = 0.3f, secondsToGlide = 2;
        if (MachineButtonSliderController.Instance is not { } strip || Taps.Find(name) is not null) return;
        if (Find.Object(name) is not { } tile || tile.Parent != strip.gridObject.Object) return;
        run.Host.Run(secondsToSettle);
        strip.centerOnMachine(tile);
        run.Host.Run(secondsToGlide);
    }

    static string Missing(string name)
    {
        var reason = Find.Object(name) == null ? $"there is no active object {name}" : $"{name} can't be clicked: it hears nothing, or something covers it";
        return $"{reason}. These can be: {string.Join(", ", Taps.All().Select(tap => tap.Target.Name).Distinct().Order(StringComparer.Ordinal))}";
    }
}
