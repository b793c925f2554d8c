/*
 * Takes the host from a screen's name to the moment that screen is ready. The lobby, the map and
 * the machines all pass through the lobby first; another name is opened directly and not waited
 * for. Each wait steps the host until a notification is heard, and throws when it doesn't come in
 * time.
 */
namespace Brightwin.Desktop;

/// <summary>Opens a screen for measuring: "lobby", "adventure", "machine:NAME", or a scene that needs no game around it.</summary>
public static class Screens
{
    public const string MachinePrefix = "machine:";

    /// <summary>
    /// Seconds of game time, summed from the lengths of the frames: with frames of 0.5 s a wait
    /// gives up after 120 steps.
    /// </summary>
    const float LongestStart = 60;

    public static bool IsLobby(string what) => what.Equals("lobby", StringComparison.OrdinalIgnoreCase);

    /// <param name="pace">Asked before each frame of the start how long that frame is.</param>
    public static void Open(GameHost host, string what, Display? display, Func<float>? pace = null)
    {
        // The prefix and "adventure" must match in case, while "lobby" may be written in any.
        var isMachine = what.StartsWith(MachinePrefix, StringComparison.Ordinal);
        var isMap = what == "adventure";
        if (isMachine || isMap || IsLobby(what)) OpenLobby(host, display, pace ?? (() => GameHost.Frame));
        else host.Open(Beginning.Of(what), display);
        if (isMachine) Enter(host, MachineNames.Level(what[MachinePrefix.Length..]));
        if (!isMap) return;
        KSGWrapper.LoadLevel(AdventureModeManager.MapScene);
        WaitFor(host, News.OnAdventureMapOpen, "The map", () => GameHost.Frame);
    }

    static void Enter(GameHost host, LevelDefinition level)
    {
        var catalogue = LevelManager.Instance!;
        if (!catalogue.SetCurrentLevel(level, true)) throw new InvalidDataException($"{level.displayName} can't be entered.");
        catalogue.LoadLevelDelayed();
        WaitFor(host, News.OnReelsInitialized, level.displayName, () => GameHost.Frame);
    }

    static void OpenLobby(GameHost host, Display? display, Func<float> pace)
    {
        host.Open(Beginning.OfGame, display);
        WaitFor(host, News.OnLobbyLoadingComplete, "The lobby", pace);
    }

    static void WaitFor(GameHost host, string notification, string screen, Func<float> pace)
    {
        // Only posts made from here on are heard, so nothing may step the host between asking for
        // a screen and waiting for it.
        var stands = false;
        void Hear(Notification post) => stands |= post.name == notification;
        NotificationCenter.DefaultCenter!.Posted += Hear;
        for (var left = LongestStart; !stands;)
        {
            if (left <= 0) throw new InvalidDataException($"{screen} didn't open within {LongestStart} s.");
            var frame = pace();
            left -= frame;
            host.Step(frame);
        }
        NotificationCenter.DefaultCenter!.Posted -= Hear;
    }
}
