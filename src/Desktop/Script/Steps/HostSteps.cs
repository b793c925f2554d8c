/*
 * Changes what the running game meets from outside: the server's mood and configuration, the
 * network, the way replies arrive, unasked windows, and the game's own closing and reopening. The
 * steps work through the run and its host, and return null when done or a text that tells what
 * failed, while arguments they can't read raise an ArgumentException. Steps that make requests
 * fail also allow logged errors that name WebException, because such errors are then expected.
 * Some steps build on others: `want All` goes on into the calendar, and `staff` into the restart.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Brightwin.Painting;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The steps that act on what lies around the game.</summary>
static class HostSteps
{
    [Step("server MOOD", "lets the game server be slow, failing, gone, answer garbage, or be normal again; failed requests then pass")]
    static string? ChangeServer(DriveRun run, string mood)
    {
        run.Host.Server.Mood = Arguments.ParseName<ServerMood>(mood);
        // Set with every mood, so going back to normal leaves this delay in place too.
        run.Host.Server.Delay = TimeSpan.FromSeconds(0.2);
        return run.Host.Server.Mood == ServerMood.Normal ? null : LoggedErrors.Allow(run, "WebException");
    }

    [Step("network off", "takes the network from the device, and the game server with it, until it is `on` again; failed requests then pass")]
    static string? SwitchNetwork(DriveRun run, string how)
    {
        // The word is matched exactly and before the call, so a misspelt one throws while the
        // network stays as it was.
        run.Host.SwitchNetwork(how switch
        {
            "on" => true,
            "off" => false,
            _ => throw new ArgumentException($"Expected on or off, found \"{how}\"."),
        });
        return run.Host.HasNetwork ? null : LoggedErrors.Allow(run, "WebException");
    }

    [Step("knob gameplay.dg_e false", "changes the server's configuration; the game hears of it with the next reply, for which this asks")]
    static string? TurnKnob(DriveRun run, string rest)
    {
        // Exactly two words are taken, so the value can't be spread over several.
        if (DriveScript.Words(rest) is not [var path, var value]) throw new ArgumentException("knob needs a path and a value, such as: knob gameplay.dg_e false.");
        var names = path.Split('.');
        var place = run.Host.Server.Knobs;
        // Walks to the parent of the last name and creates objects that are missing. For
        // gameplay.dg_e the loop visits only gameplay, and dg_e is set after it. A plain value in
        // the middle of the path makes AsObject throw.
        foreach (var name in names[..^1]) place = (place[name] ??= new JsonObject()).AsObject();
        // The value is read as JSON, so false becomes a boolean and 5 a number, while a bare word
        // that isn't JSON throws.
        place[names[^1]] = JsonNode.Parse(value);
        ServerHandler.Instance.RequestDataFlush();
        return null;
    }

    [Step("replies held", "keeps the server's replies on their way until they are `normal` again; `replies held social/profile` only those from such an address, which the others overtake; `replies lost social/profile` lets those from there never come, though the server does what it is asked until they are `normal` again; `replies uneven 7` gives each a time of its own by that seed, until they are `normal` again")]
    static string? HoldReplies(DriveRun run, string how)
    {
        var words = DriveScript.Words(how);
        // Both settings are written on every call, so any other form of this step, `normal`
        // included, ends uneven and lost replies.
        run.Host.UnevenReplies = words is ["uneven", var seed] ? new(int.Parse(seed, CultureInfo.InvariantCulture)) : null;
        OpenRequests.LostAddress = words is ["lost", var lost] ? lost : null;
        // Uneven and lost must return here, since the switch below knows neither word and would
        // throw.
        if (run.Host.UnevenReplies is not null || OpenRequests.LostAddress is not null) return LoggedErrors.Allow(run, "WebException");
        (OpenRequests.AreHeld, OpenRequests.HeldAddress) = words switch
        {
            ["held"] => (true, ""),
            ["held", var address] => (true, address),
            ["normal"] => (false, ""),
            _ => throw new ArgumentException($"Expected held, lost, uneven or normal, found \"{how}\"."),
        };
        return null;
    }

    [Step("calendar [MACHINE]", "lets the server tell of its events, as it does outside scripts, with this week's release event on that machine; a script begins on a Monday at noon")]
    static string? FollowCalendar(DriveRun run, string machine)
    {
        var events = run.Host.Server.Feature<GameEventRoutes>();
        events.FollowsCalendar = true;
        // An empty name means that no machine was asked for, as when `want All` calls this; the
        // release event is then left alone.
        if (machine != "") events.HoldReleaseOn(MachineNames.Level(machine).levelName);
        return null;
    }

    [Step("want Sales Goals", "lets only these kinds of Unasked come by themselves, also after a restart, or None; All also brings the server's welcome, events and tournaments")]
    static string? Want(DriveRun run, string kinds)
    {
        var host = run.Host;
        // The kinds are flags joined by or: "Sales Goals" gives Sales | Goals. The host and the
        // game's interruptions get the same value.
        Interruptions.Wanted = host.Wanted = kinds.Split(' ').Select(Arguments.ParseName<Unasked>).Aggregate((all, kind) => all | kind);
        Beginning.LetDeviceInterrupt();
        // Only the full set goes on to the server's own offers; a list of some kinds ends here.
        if (host.Wanted != Unasked.All) return null;
        host.Server.Feature<WelcomeGift>().IsOn = true;
        host.Server.Feature<TournamentRoutes>().HoldsTournaments = true;
        return FollowCalendar(run, "");
    }

    [Step("paint-sprites", "has all sprites painted that no single machine owns, and the places of windows")]
    static string? PaintSprites(DriveRun run, string rest)
    {
        // Names of places get their prefix before loading, and a name without a picture is passed
        // over.
        foreach (var name in Skin.NamesForAllScreens.Concat(Places.Names.Select(place => PaintedAssets.PlacePrefix + place)))
            if (Resources.Load<Picture>(name) is { } sprite) LateAssets.Begin(sprite);
        // One frame runs after all sprites are begun, not one for each.
        run.Host.Step();
        return null;
    }

    [Step("shot FILE.png", "draws the screen")]
    static string? Shoot(DriveRun run, string file)
    {
        if (file == "") throw new ArgumentException("shot needs the name of a file.");
        run.Shoot(file);
        return null;
    }

    [Step("restart", "closes the game as its player would, and opens it again")]
    static string? Restart(DriveRun run, string rest)
    {
        run.Restart();
        return null;
    }

    [Step("crash", "ends the game by force, and opens it again: what wasn't on the disk is lost")]
    static string? Crash(DriveRun run, string rest)
    {
        run.Kill();
        return null;
    }

    [Step("staff", "restarts the game as --staff would start it; key 293 then opens the panel")]
    static string? BecomeStaff(DriveRun run, string rest)
    {
        // Set before the restart, so that the game that opens again already finds it.
        run.Host.IsStaff = true;
        return Restart(run, rest);
    }

    [Step("quit", "closes the game as its player would")]
    static string? Quit(DriveRun run, string rest)
    {
        run.End();
        return null;
    }
}
