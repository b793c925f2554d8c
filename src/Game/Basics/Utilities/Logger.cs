namespace Brightwin;

/// <summary>Switches with which staff let a feature log what it does, and log lines that all go silent together.</summary>
public static class Logger
{
    static readonly PerGame<bool> leagues = new(false), gameEvents = new(false), machines = new(false), profile = new(false), store = new(false), enabled = new(true);

    public static ref bool Leagues => ref leagues.Value;

    public static ref bool GameEvents => ref gameEvents.Value;

    public static ref bool Machines => ref machines.Value;

    public static ref bool Profile => ref profile.Value;

    public static ref bool Store => ref store.Value;

    /// <summary>Without it the three methods below write nothing.</summary>
    public static ref bool Enabled => ref enabled.Value;

    public static void Setup(bool val) => Enabled = val;

    public static void Log(string message)
    {
        if (Enabled) Engine.Log.Info(message);
    }

    public static void Warn(string message)
    {
        if (Enabled) Engine.Log.Warn(message);
    }

    public static void Exception(Exception ex)
    {
        if (Enabled) Engine.Log.Exception(ex);
    }
}
