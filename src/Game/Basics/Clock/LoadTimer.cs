using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Brightwin;

/// <summary>Named stopwatches for what takes long to load; the staff read them.</summary>
public sealed class LoadTimer : MonoSingletonSelfGenerating<LoadTimer>
{
    readonly Dictionary<string, LoadTimerData> timers = [];
    readonly StringBuilder loadTimes = new();

    bool levelWasLoaded;

    readonly record struct LoadTimerData(long Started, bool StopOnLevelLoaded);

    /// <param name="stopOnLevelLoaded">The next scene that stands ends it.</param>
    public void StartTimer(string name, bool stopOnLevelLoaded = false) => timers.TryAdd(name, new(Stopwatch.GetTimestamp(), stopOnLevelLoaded));

    /// <summary>Writes the time down; for one that doesn't run, an error.</summary>
    public void StopTimer(string name)
    {
        var milliseconds = timers.Remove(name, out var timer) ? Stopwatch.GetElapsedTime(timer.Started).TotalMilliseconds : -1000;
        loadTimes.Append(CultureInfo.InvariantCulture, $"{(milliseconds < 0 ? "error" : name)}, {milliseconds:0.0000}ms\n");
    }

    /// <summary>A line for each time that was taken.</summary>
    public string GetLoadTimeInfo() => loadTimes.ToString();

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
        foreach (var (name, timer) in timers.ToArray())
            if (timer.StopOnLevelLoaded) StopTimer(name);
    }
}
