using System.Globalization;

namespace Brightwin;

/// <summary>Typed reads of one JSON object. A read never fails: what is missing or doesn't convert gives the default.</summary>
public sealed class JsonDictionary
{
    Dictionary<string, object?> dataSource;

    public JsonDictionary(Dictionary<string, object?>? dataSource = null) => this.dataSource = dataSource ?? [];

    public static DateTime UnixTimeZero => DateTime.UnixEpoch;

    public static DateTime ConvertToUTC(int seconds) => UnixTimeZero.AddSeconds(seconds);

    public static DateTime ConvertToUTCMilliseconds(decimal milliseconds) => UnixTimeZero.AddMilliseconds((double)milliseconds);

    public static long TotalSeconds(DateTime time) => (time - UnixTimeZero).Ticks / TimeSpan.TicksPerSecond;

    /// <summary>Whether there is a value; null is none.</summary>
    public bool Contains(string key) => dataSource.GetValueOrDefault(key) is not null;

    public void Add(string key, object? value) => dataSource.Add(key, value);

    public IReadOnlyCollection<string> getKeys() => dataSource.Keys;

    public Dictionary<string, object?> getData() => dataSource;

    public void setData(Dictionary<string, object?> data) => dataSource = data;

    public string? getString(string key, string? defaultValue = "") => Convert(key, defaultValue, Json.TextOf);

    public string? getSafeString(string key, string? defaultValue = "") =>
        getString(key, defaultValue) is { Length: > 0 } text ? text : defaultValue;

    public int getInt(string key, int defaultValue = 0) =>
        Convert(key, defaultValue, value => int.Parse(Json.TextOf(value), NumberStyles.Integer, CultureInfo.InvariantCulture));

    public float getFloat(string key, float defaultValue = 0) =>
        Convert(key, defaultValue, value => float.Parse(Json.TextOf(value), NumberStyles.Float, CultureInfo.InvariantCulture) is var real && float.IsFinite(real)
            ? real
            : throw new OverflowException());

    public decimal getDecimal(string key, decimal defaultValue = 0) =>
        Convert(key, defaultValue, value => Bounds.Amount(decimal.Parse(Json.TextOf(value), NumberStyles.Any, CultureInfo.InvariantCulture)));

    public bool getBool(string key) => Convert(key, false, value => System.Convert.ToBoolean(value, CultureInfo.InvariantCulture));

    /// <summary>Only what was put in as a date; the earliest one for anything else.</summary>
    public DateTime getDate(string key) => dataSource.GetValueOrDefault(key) is DateTime date ? date : default;

    /// <summary>A date that is kept as seconds since 1970.</summary>
    public DateTime getEpochInUTC(string key) => ConvertToUTC(getInt(key));

    public List<object?>? getList(string key) => dataSource.GetValueOrDefault(key) as List<object?>;

    /// <summary>The objects of a list; whatever else it holds is left out.</summary>
    public IEnumerable<JsonDictionary> getRecords(string key) =>
        (getList(key) ?? []).OfType<Dictionary<string, object?>>().Select(fields => new JsonDictionary(fields));

    public Dictionary<string, object?>? getDictionary(string key) => dataSource.GetValueOrDefault(key) as Dictionary<string, object?>;

    /// <summary>Null only when there is no value; any that isn't an object reads as an empty one.</summary>
    public JsonDictionary? getJsonDictionary(string key) => Contains(key) ? new(getDictionary(key)) : null;

    public override string ToString() => Json.Serialize(dataSource);

    T Convert<T>(string key, T defaultValue, Func<object, T> convert)
    {
        if (!dataSource.TryGetValue(key, out var value) || value is null) return defaultValue;
        try
        {
            return convert(value);
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
        {
            Log.Info("Error trying to get property " + key);
            Log.Info(e.GetType().Name);
            return defaultValue;
        }
    }
}
