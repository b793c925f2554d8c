namespace Brightwin.Engine;

/// <summary>The time of the running game, in seconds.</summary>
public static class Time
{
    /// <summary>Game time of the present frame.</summary>
    public static float Delta => World.Current.Delta;

    /// <summary>Real time of the present frame.</summary>
    public static float RealDelta => World.Current.RealDelta;

    /// <summary>Game time since the start, over all scenes.</summary>
    public static float Now => (float)World.Current.Now;

    /// <summary>Real time since the start.</summary>
    public static float RealNow => (float)World.Current.RealNow;

    /// <summary>Calendar time; other threads than the game's get the real clock's.</summary>
    public static DateTime UtcNow => World.Exists ? World.Current.UtcNow : DateTime.UtcNow;

    public static long Frame => World.Current.Frame;

    public static float SinceSceneLoad => (float)(World.Current.Now - World.Current.Scenes.LoadedAt);

    public static float Scale
    {
        get => World.Current.TimeScale;
        set => World.Current.TimeScale = value;
    }
}
