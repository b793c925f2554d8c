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

    /// <summary>The form in which it is stored.</summary>
    public Dictionary<string, object?> JSONDictionary => new() { ["name"] = key, ["average"] = Average, ["total"] = Total };

    public void Calculate(float valueToAdd)
    {
        Average = CalculateCurrent(valueToAdd);
        Total++;
        Prefs.SetString(key, ToString());
    }

    /// <summary>What the average would be with one more value. A full count begins anew, with the average as its one value.</summary>
    public float CalculateCurrent(float value)
    {
        if (Total == int.MaxValue) Total = 1;
        return (Average * Total + value) / (Total + 1);
    }

    public override string ToString() => Json.Serialize(JSONDictionary);
}

/// <summary>A sum that outlives the game.</summary>
public sealed class AggregateEventCalculator
{
    readonly string key;

    public AggregateEventCalculator(string name)
    {
        key = "aggregate_event_calculator_" + name;
        Aggregate = Read(Prefs.GetString(key));
    }

    public decimal Aggregate { get; private set; }

    /// <summary>The form in which it is stored.</summary>
    public Dictionary<string, object?> JSONDictionary => new() { ["name"] = key, ["aggregate"] = Aggregate };

    /// <param name="autoFlush">Lets a sum that is full begin anew with the value; otherwise it stays as it is.</param>
    public void Calculate(decimal value, bool autoFlush = false)
    {
        if (value <= decimal.MaxValue - Aggregate) Keep(Aggregate + value);
        else if (autoFlush) Keep(value);
        else Log.Error($"Won't aggregate {key} any longer since it's reached max size. Did you forget to flush?");
    }

    public void Flush() => Keep(0);

    public override string ToString() => Json.Serialize(JSONDictionary);

    /// <summary>Earlier versions have stored the bare number.</summary>
    static decimal Read(string stored)
    {
        var value = Json.DeserializeExactly(stored);
        if (value is Dictionary<string, object?> record) value = record.GetValueOrDefault("aggregate");
        return value switch { int whole => whole, decimal sum => sum, _ => 0 };
    }

    void Keep(decimal sum)
    {
        Aggregate = sum;
        Prefs.SetString(key, ToString());
    }
}
