using System.Collections;

namespace Brightwin;

/// <summary>Counts down in steps of whole seconds of game time.</summary>
public sealed class Timer : Component
{
    public int TotalSeconds { get; private set; }

    public int SecondsPerUpdate { get; private set; } = 1;

    public bool IsRunning { get; private set; }

    public event Action? onTimerUpdate, onTimerStart, onTimerPause, onTimerStop;

    public void SetupTimer(int totalSeconds, int secondsPerUpdate = 1) => (TotalSeconds, SecondsPerUpdate) = (totalSeconds, secondsPerUpdate);

    /// <summary>Starts, or goes on after a pause.</summary>
    public void StartTimer()
    {
        StopAllRoutines();
        if (TotalSeconds < 1)
        {
            StopTimer();
            return;
        }
        onTimerStart?.Invoke();
        onTimerUpdate?.Invoke();
        IsRunning = true;
        StartRoutine(Tick());
    }

    public void PauseTimer()
    {
        StopAllRoutines();
        onTimerPause?.Invoke();
        IsRunning = false;
    }

    public void StopTimer()
    {
        StopAllRoutines();
        TotalSeconds = 0;
        onTimerStop?.Invoke();
        onTimerUpdate?.Invoke();
        IsRunning = false;
    }

    IEnumerator Tick()
    {
        while (IsRunning)
        {
            yield return Wait.Seconds(SecondsPerUpdate);
            TotalSeconds -= SecondsPerUpdate;
            if (TotalSeconds < 1) StopTimer();
            else onTimerUpdate?.Invoke();
        }
    }
}
