namespace Brightwin;

/// <summary>An average that outlives the game.</summary>
public sealed class AverageEventCalculator
{
    readonly string key;

    public AverageEventCalculator(string name)
    {
        key = "average_event_calculator_" + name;
        var stored = new JsonDictionary(Json.Deserialize(Prefs.GetString(key, "{}")) as Dictionary<string, object?>);
        (Average, Total) = (stored.getFloat("average"), stored.getInt("total"));
    }

    public float Average { get; private set; }

    /// <summary>Number of values in it.</summary>
    public int Total { get; private set; }

    public void Calculate(float valueToAdd)
    {
        if (Total == int.MaxValue) Total = 1;
        Average = (Average * Total + valueToAdd) / (Total + 1);
        Total++;
        Prefs.SetString(key, Json.Serialize(new Dictionary<string, object?> { ["average"] = Average, ["total"] = Total }));
    }
}

/// <summary>A sum that outlives the game.</summary>
public sealed class AggregateEventCalculator
{
    readonly string key;

    public AggregateEventCalculator(string name)
    {
        key = "aggregate_event_calculator_" + name;
        StoredText.TryDecimal(Prefs.GetString(key), out var stored);
        Aggregate = stored;
    }

    public decimal Aggregate { get; private set; }

    public void Calculate(decimal valueToAggregate)
    {
        if (valueToAggregate > decimal.MaxValue - Aggregate)
        {
            Log.Warn($"Won't aggregate {key} any longer since it's reached max size. Did you forget to flush?");
            return;
        }
        Keep(Aggregate + valueToAggregate);
    }

    public void Flush() => Keep(0);

    void Keep(decimal sum)
    {
        Aggregate = sum;
        Prefs.SetString(key, StoredText.Of(sum));
    }
}
