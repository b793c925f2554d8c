namespace Brightwin;

/// <summary>The running app: the way to the player record.</summary>
public static class App
{
    static readonly PerGame<Player> player = new(() => new Player());

    static readonly PerGame<KnobsModel?> knobs = new((KnobsModel?)null);

    public static Player Player => player.Value;

    /// <summary>The remote configuration, once the app has loaded it.</summary>
    public static ref KnobsModel? Knobs => ref knobs.Value;
}
