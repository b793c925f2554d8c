namespace Brightwin;

/// <summary>An average to which each day gives one value: the first that comes.</summary>
public sealed class DailyAverageCalculator(string name)
{
    readonly DailyEventComponent day = new(name);
    readonly AverageEventCalculator average = new(name);

    public float Average => average.Average;

    /// <summary>True while today's value is in.</summary>
    public bool IsTracked => day.IsTracked;

    public void Calculate(float newValue)
    {
        if (day.IsTracked) return;
        average.Calculate(newValue);
        day.Reset();
    }
}
