namespace Brightwin;

/// <summary>Switches with which staff let a feature log what it sends and receives.</summary>
public static class Logger
{
    static readonly PerGame<bool> leagues = new(false);

    public static ref bool Leagues => ref leagues.Value;
}
