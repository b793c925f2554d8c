namespace Brightwin;

/// <summary>Shows a time that runs down once a second; its owner sets it.</summary>
public class CountdownTimerLabel : Component
{
    public Label timerLabel;

    /// <summary>Shows hours, minutes and seconds instead of a plain number.</summary>
    public bool convertToTimeSpan = true;

    public bool hideHours;

    double time;

    /// <summary>Starts the countdown.</summary>
    /// <param name="st">The seconds to run, with a minus.</param>
    public void SetTime(double st)
    {
        time = st;
        PauseTimer();
        if (Object.ActiveSelf) Begin();
    }

    /// <summary>The seconds that are left, with a minus; from 0 on the time is over.</summary>
    public double GetTimeLeft() => time;

    /// <summary>Counts one second down at once.</summary>
    public void StartTimer() => UpdateTimer();

    public void PauseTimer() => CancelCalls(nameof(UpdateTimer));

    public void ResumeTimer()
    {
        if (time < 0 && !IsCallWaiting(nameof(UpdateTimer))) Begin();
    }

    void Begin()
    {
        CallLater(nameof(UpdateTimer), 1, 1);
        UpdateTimer();
    }

    void UpdateTimer()
    {
        if (time >= 0 && Object.ActiveSelf)
        {
            PauseTimer();
            return;
        }
        time++;
        timerLabel.text = convertToTimeSpan ? ClockText.Of(-time, hideHours) : time.ToString();
    }
}

/// <summary>Writes lengths of time as 0:59:59; whole days are left out.</summary>
static class ClockText
{
    public static string Of(double seconds, bool withoutHours = false) =>
        TimeSpan.FromSeconds(seconds).ToString(withoutHours ? @"mm\:ss" : @"h\:mm\:ss");
}
