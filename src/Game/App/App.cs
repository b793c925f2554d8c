namespace Brightwin;

/// <summary>The running app: the way to the player record.</summary>
public static class App
{
    static readonly PerGame<Player> player = new(() => new Player());

    public static Player Player => player.Value;
}
