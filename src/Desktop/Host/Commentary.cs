namespace Brightwin.Desktop;

/// <summary>Tells a program that plays in the window what is on show, as one line of JSON each second.</summary>
sealed class Commentary
{
    double next;

    public void Tell()
    {
        if (World.Current.RealNow < next) return;
        next = World.Current.RealNow + 1;
        Console.WriteLine(RecordJson.Write(new
        {
            window = Situation.Window?.Name ?? "",
            atRest = Situation.IsAtRest,
            level = App.Player.level,
            credits = App.Player.credits,
            spins = App.Player.LifetimePlays,
            machines = Situation.IsInLobby ? Situation.MachineTiles.Select(one => Place(one.Tile.MachineName, one.Tap)) : [],
            spinButton = Situation.SpinButton is { } spin ? Place("spin", spin) : null,
            taps = Taps.All().Select(tap => Place(tap.Target.Name, tap)),
        }, points: false));
    }

    /// <summary>Counted from the upper left corner, as a window system does.</summary>
    static object Place(string name, Tap tap) => new { name, x = (int)tap.At.X, y = Screen.Height - (int)tap.At.Y };
}
