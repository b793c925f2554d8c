using System.Text.RegularExpressions;

namespace Brightwin.Desktop;

/// <summary>
/// A window, a page of it or a whole screen, held against itself, opened anew: what differs went on showing something that had
/// changed under it. tools/stale does so for all of them, after events of every kind.
/// </summary>
/// <param name="way">A window's class, or a screen, and the buttons to tap there.</param>
sealed partial class View(DriveRun run, string[] way)
{
    const float UntilShown = 1.5f, UntilTurning = 0.3f, Watched = 2.4f, WatchedWhole = 20, LongestWay = 10, LongestNotice = 6;
    const int MostTold = 12, MostWindows = 4, MostQuestions = 4;

    readonly ListedWindow? listed = ListedWindow.Find(way[0]);

    /// <summary>The places that never stand still, with a tip or a pot.</summary>
    readonly HashSet<string> restless = [];

    SceneObject? window;

    bool IsScreen => listed is null && way.Length == 1;

    static SceneObject? Top => UGUIWindowManager.Instance?.CurrentActiveWindow is { Active: true } canvas ? canvas : Situation.Window;

    [Step("view SCREEN BUTTON...", "goes to `lobby`, `clubs`, `map` or a machine and taps these buttons in turn; the class of a window in place of the screen opens that with its sample")]
    static string? Show(DriveRun run, string way) => (run.View = new(run, DriveScript.Words(way))).Open();

    [Step("expect-same-anew [EVENT]", "closes what `view` has opened, and looks whether it shows the same when it is opened anew, a screen without buttons also after a restart; without an event it learns what never stands still")]
    static string? ExpectSame(DriveRun run, string happened)
    {
        if (run.View is not { } view) throw new ArgumentException("expect-same-anew needs a view before it.");
        return view.Compare(learns: happened == "");
    }

    [Step("spin-behind", "closes what `view` has opened, and opens it again while a spin runs that gains a level; outside of machines it does nothing")]
    static string? SpinBehind(DriveRun run, string rest)
    {
        if (!GameLevelLoadLogic.InGame || run.View is not { listed: null } view) return null;
        if (PlayOn.Rest(run) is { } busy) return busy;
        App.Player.experience = Economy.xpNeeded - 1;
        PlayOn.AffordSpin();
        Situation.PressSpin();
        run.Host.Run(UntilTurning);
        // some buttons keep quiet during a spin
        view.Tap(UntilTurning);
        return run.Until(() => !Situation.ReelsTurn, LongestWay) ? null : "the reels turn on";
    }

    [Step("list-views FILE", "lists all windows, and taps the buttons of lobby, clubs and a machine, and of what comes, for the ways on which `view` can go there")]
    static string? List(DriveRun run, string file)
    {
        if (file == "") throw new ArgumentException("list-views needs the name of a file.");
        File.WriteAllLines(file, ListedWindow.All.Where(window => !window.IsToast).Select(window => window.Name));
        File.AppendAllLines(file, ["lobby", "clubs", "map", "Knight"]);
        foreach (var screen in (string[])["lobby", "clubs", "Knight"])
        {
            if ((PlayOn.Rest(run) ?? GoTo(run, screen)) is { } lost) return lost;
            var standing = Buttons();
            foreach (var first in Waiting(standing))
            {
                var page = new View(run, [screen, first]);
                if (page.Open() is not null) continue;
                File.AppendAllText(file, $"{screen} {first}\n");
                var places = page.Look().Places.ToHashSet();
                foreach (var next in Waiting(Buttons().Except(standing)))
                {
                    var further = new View(run, [screen, first, next]);
                    if (further.Open() is null && !places.SetEquals(further.Look().Places)) File.AppendAllText(file, $"{screen} {first} {next}\n");
                }
            }
        }
        return null;
    }

    /// <summary>Looks whether something has stayed on the open machine's screen that neither who enters it anew sees nor who has restarted the game.</summary>
    internal static string? FindLeftovers(DriveRun run, Action restart)
    {
        // the last spin may still be told
        run.Until(() => !WinTelling.IsOn, LongestNotice);
        run.Host.Run(UntilShown);
        var view = new View(run, [LevelManager.currentLevelName]);
        return view.CompareScreen(learns: false, restart, static anew => anew[0].Overlaps(anew[1]));
    }

    static HashSet<string> Buttons() => [.. Taps.All().Select(tap => $"{tap.Target.Parent?.Name}/{tap.Target.Name}".TrimStart('/')).Where(name => !name.Contains(' '))];

    static string[] Waiting(IEnumerable<string> buttons) => [.. buttons.Where(button => !OtherEnds().IsMatch(button)).Order(StringComparer.Ordinal)];

    static string? GoTo(DriveRun run, string screen)
    {
        if (screen == "clubs") return LeaguesUIMainManager.Instance is null ? LeagueSteps.EnterClubs(run, "") : null;
        if (screen == "map") return GameLevelLoadLogic.InAdventureMap ? null : AdventureSteps.OpenMap(run);
        if (screen != "lobby")
        {
            var isThere = GameLevelLoadLogic.InGame && LevelManager.CurrentLevel == MachineNames.Level(screen);
            return isThere ? null : MachineSteps.Enter(run, screen) ?? PlayOn.Rest(run);
        }
        // whoever is asked to stay in a machine has to say again that he leaves
        for (var tries = 0; tries < MostQuestions && !GameLevelLoadLogic.InLobby; tries++)
        {
            Answers.PressEscape();
            run.Until(() => Situation.IsInLobby, LongestWay);
            if (PlayOn.Rest(run) is { } busy) return busy;
        }
        return GameLevelLoadLogic.InLobby ? null : "no way leads to the lobby: " + Situation.Describe();
    }

    string? Open()
    {
        if (PlayOn.Rest(run) is { } busy) return busy;
        return (listed is null ? GoTo(run, way[0]) : WindowSteps.Open(run, way[0])) ?? Tap();
    }

    string? Tap(float pause = UntilShown)
    {
        foreach (var button in way[1..])
        {
            run.Host.Run(pause);
            // a notice may lie over it
            Tap? found = null;
            if (!run.Until(() => (found = Taps.Find(button)) is not null, LongestNotice)) return $"no way leads to {button}";
            Taps.Touch(found!.Value.At);
            InputSteps.Finish(run);
        }
        run.Host.Run(UntilShown);
        if (IsScreen) return null;
        window = Top;
        return window != null && !Native.CoversGame ? null : "no window opens";
    }

    string? OpenAnew()
    {
        if (StoreViewUI.IsOpen) Answers.PressEscape();
        OtherWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        window!.SetActive(false);
        run.Host.Run(UntilShown);
        // a receipt may have waited for its turn, and an offer follows the store
        if (Top != null) return Open();
        listed?.Show();
        run.Ledger.Begin();
        // something may come in this very moment
        return Tap() is null ? null : Open();
    }

    string? Compare(bool learns)
    {
        if (IsScreen) return CompareScreen(learns);
        if (window == null || !window.Active || window != Top)
        {
            // it has closed by itself, and may not be there to be opened any more
            Open();
            return null;
        }

        var (name, old) = (window.Name, Look(Watched));
        if (OpenAnew() is { } closed) return $"{name} stands open, but {closed}";
        if (window.Name != name) return $"{name} stands open, but {window.Name} comes in its place";
        return Differences(learns, old, Look(Watched));
    }

    /// <summary>Whatever has happened, who enters the screen anew sees the same, and so does who has started the game anew.</summary>
    /// <param name="counts">Given what a place shows each time anew, whether a difference to that counts.</param>
    string? CompareScreen(bool learns, Action? restart = null, Func<HashSet<string>[], bool>? counts = null)
    {
        var old = LookAtScreen(learns);
        if ((GoTo(run, way[0] == "lobby" ? "Knight" : "lobby") ?? Open()) is { } lost) return lost;
        var entered = LookAtScreen(learns);
        (restart ?? run.Restart)();
        run.Until(() => Situation.IsInLobby, LongestWay);
        if (Open() is { } closed) return closed;
        var restarted = LookAtScreen(learns);
        if (counts is not null) restless.UnionWith(old.Places.Concat(entered.Places).Concat(restarted.Places).Where(place => !counts([entered[place], restarted[place]])));
        return Differences(learns, old, entered, restarted);
    }

    /// <summary>Looks when the windows that come over it have been answered.</summary>
    Shown LookAtScreen(bool learns)
    {
        for (var windows = 0; ; windows++)
        {
            for (var left = LongestWay; Situation.Window != null && left > 0; left -= UntilTurning)
            {
                run.Answers.Give();
                run.Host.Run(UntilTurning);
            }
            // an answer may have led elsewhere, as any event may
            GoTo(run, way[0]);
            run.Host.Run(UntilShown);
            var seen = Look(learns ? WatchedWhole : Watched);
            if (Situation.Window == null || windows == MostWindows) return seen;
        }
    }

    string? Differences(bool learns, Shown old, params Shown[] anew)
    {
        var changed = anew.Prepend(old).SelectMany(shown => shown.Places).Distinct().Where(place => anew.Any(shown => !old[place].Overlaps(shown[place]))).ToList();
        if (learns) restless.UnionWith(changed.Concat(anew.Prepend(old).SelectMany(shown => shown.Restless)));
        changed.RemoveAll(restless.Contains);
        return changed.Count == 0 ? null : $"{changed.Count} differ: " + string.Join(", ", changed.Take(MostTold).Select(Tell));

        string Tell(string place) => $"{place} has {string.Join('/', old[place])} and anew {string.Join(", after a restart ", anew.Select(shown => string.Join('/', shown[place])))}";
    }

    Shown Look(float seconds = 0) => Shown.Within(run, seconds, () => IsScreen ? Find.All<Component>() : window!.GetAllBelow<Component>());

    [GeneratedRegex(@"close|exit|back|later|quit|buy|collect|spinbutton|machinedisplay|rows/row[1-9]", RegexOptions.IgnoreCase)]
    private static partial Regex OtherEnds();
}
