/*
 * Adds values to a running sum and, at the first value after 24 hours, turns that sum into one
 * entry of the average.
 */
namespace Brightwin;

/// <summary>The average of the sums of all days, the running one included.</summary>
public sealed class DailyAverageAggregateCalculator(string name)
{
    readonly DailyEventComponent day = new(name);
    readonly AverageEventCalculator average = new(name);
    readonly AggregateEventCalculator sum = new(name);

    /// <summary>
    /// With an average of 10 over 2 days and a running sum of 40, this gives (10 * 2 + 40) / 3 =
    /// 20.
    /// </summary>
    public float Average => average.CalculateCurrent((float)sum.Aggregate);

    public void Calculate(decimal value)
    {
        if (!day.IsTracked)
        {
            // Has to precede Flush, which sets the sum to zero.
            average.Calculate((float)sum.Aggregate);
            sum.Flush();
            day.Reset();
        }
        sum.Calculate(value);
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
