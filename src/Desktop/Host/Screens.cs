namespace Brightwin.Desktop;

/// <summary>Opens what a command names: "lobby", "machine:NAME", a window by its class, or a scene that needs no game around it.</summary>
public static class Screens
{
    const string MachinePrefix = "machine:", WindowFolder = "prefabs/MonolithWindows/";
    const float LongestStart = 60;

    /// <param name="pace">Asked before each frame of the start how long that frame is.</param>
    public static void Open(GameHost host, string what, Display? display, Func<float>? pace = null)
    {
        var machine = what.StartsWith(MachinePrefix, StringComparison.Ordinal) ? Arguments.ParseName<MachineType>(what[MachinePrefix.Length..]) : (MachineType?)null;
        var window = ContentFolder.Own.Paths.Where(p => p.StartsWith(WindowFolder, StringComparison.Ordinal)).Select(p => Path.GetFileName(p))
            .FirstOrDefault(name => name.Equals(what, StringComparison.OrdinalIgnoreCase));
        if (machine is null && window is null && !what.Equals("lobby", StringComparison.OrdinalIgnoreCase))
        {
            host.Open(Beginning.Of(what), display);
            return;
        }

        OpenLobby(host, display, pace ?? (() => GameHost.Frame));
        if (machine is { } wanted) Enter(host, wanted);
        if (window is not null && ConnectionlessPopupManager.EnableWindow(window) is null) throw new InvalidDataException($"The window {window} can't be opened.");
    }

    static void Enter(GameHost host, MachineType machine)
    {
        var catalogue = LevelManager.Instance!;
        var level = catalogue.AllMachines.Find(one => one.machineType == machine) ?? throw new InvalidDataException($"The catalogue has no machine of the type {machine}.");
        if (!catalogue.SetCurrentLevel(level, true)) throw new InvalidDataException($"{level.displayName} can't be entered.");
        catalogue.LoadLevelDelayed();
        WaitFor(host, "OnReelsInitialized", level.displayName, () => GameHost.Frame);
    }

    static void OpenLobby(GameHost host, Display? display, Func<float> pace)
    {
        host.Open(Beginning.OfGame, display);
        WaitFor(host, "OnLobbyLoadingComplete", "The lobby", pace);
    }

    static void WaitFor(GameHost host, string notification, string screen, Func<float> pace)
    {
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
