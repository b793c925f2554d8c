/*
 * Times named stretches: a start stores the present time under its name, and a stop turns it into
 * a line of text. Timers marked stopOnLevelLoaded are stopped by the update that follows a scene
 * load, not by the load event itself. Lines only accumulate.
 */
namespace Brightwin;

/// <summary>Stops the time that scenes and large pieces of content take to load.</summary>
public sealed class LoadTimer : MonoSingletonSelfGenerating<LoadTimer>
{
    readonly Dictionary<string, LoadTimerData> timers = [];
    readonly List<string> loadTimes = [];
    bool levelWasLoaded;

    readonly record struct LoadTimerData(double startTime, bool stopOnLevelLoaded);

    /// <summary>
    /// A name that already runs keeps its first start time.
    /// </summary>
    public void StartTimer(string name, bool stopOnLevelLoaded = false) =>
        timers.TryAdd(name, new(World.Current.RealNow, stopOnLevelLoaded));

    public void StopTimer(string name)
    {
        // Stopping a name that isn't running still adds a line, "error" with -1000 ms.
        var runs = timers.Remove(name, out var timer);
        var milliseconds = runs ? (World.Current.RealNow - timer.startTime) * 1000 : -1000;
        loadTimes.Add($"{(runs ? name : "error")}, {milliseconds:0.0000}ms");
    }

    /// <summary>One line for each time taken.</summary>
    public string GetLoadTimeInfo() => string.Concat(loadTimes.Select(line => line + "\n"));

    protected override void OnCreate()
    {
        Object.Keep();
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnSceneLoaded(LoadedScene scene) => levelWasLoaded = true;

    protected override void OnUpdate()
    {
        if (!levelWasLoaded) return;
        levelWasLoaded = false;
        // StopTimer removes from timers, so the names are copied first.
        foreach (var name in timers.Where(t => t.Value.stopOnLevelLoaded).Select(t => t.Key).ToArray()) StopTimer(name);
    }
}
