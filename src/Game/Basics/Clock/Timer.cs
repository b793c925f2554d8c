using System.Collections;

namespace Brightwin;

/// <summary>Counts whole seconds of the game's time down and tells of its steps.</summary>
public sealed class Timer : Component
{
    public int totalSeconds;

    /// <summary>Seconds of a step.</summary>
    public int secondsPerUpdate = 1;

    public Event onTimerUpdate = new(), onTimerStart = new(), onTimerPause = new(), onTimerStop = new();

    public int TotalSeconds => totalSeconds;

    /// <summary>Whether the time runs down at present.</summary>
    public bool running { get; private set; }

    public void SetupTimer(int seconds, int perUpdate = 1) => (totalSeconds, secondsPerUpdate) = (seconds, perUpdate);

    /// <summary>Begins, or goes on after a pause.</summary>
    public void StartTimer()
    {
        StopAllRoutines();
        if (totalSeconds < 1)
        {
            StopTimer();
            return;
        }
        onTimerStart.Raise();
        onTimerUpdate.Raise();
        running = true;
        StartRoutine(Tick());
    }

    public void PauseTimer()
    {
        StopAllRoutines();
        running = false;
        onTimerPause.Raise();
    }

    /// <summary>Ends with nothing left.</summary>
    public void StopTimer()
    {
        StopAllRoutines();
        totalSeconds = 0;
        // whoever hears of the end may set the next time off
        running = false;
        onTimerStop.Raise();
        onTimerUpdate.Raise();
    }

    IEnumerator Tick()
    {
        while (true)
        {
            yield return Wait.Seconds(Math.Max(secondsPerUpdate, 1));
            totalSeconds -= Math.Max(secondsPerUpdate, 1);
            if (totalSeconds < 1) StopTimer();
            else onTimerUpdate.Raise();
        }
    }
}
