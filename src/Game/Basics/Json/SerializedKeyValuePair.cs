namespace Brightwin;

/// <summary>An entry of a map that is kept as a list.</summary>
public class SerializableKeyValuePair<TKey, TValue>
{
    public TKey Key = default!;
    public TValue Value = default!;
}

/// <summary>One that can be made with both.</summary>
public class SerializedKeyValuePair<TKey, TValue> : SerializableKeyValuePair<TKey, TValue>
{
    public SerializedKeyValuePair() { }

    public SerializedKeyValuePair(TKey key, TValue value) => (Key, Value) = (key, value);
}

public static class SerializedKVPExtensions
{
    public static void AddKVP<TKey, TValue>(this List<SerializedKeyValuePair<TKey, TValue>> pairListDict, TKey key, TValue value) => pairListDict.Add(new(key, value));

    public static bool ContainsKVP<TKey, TValue>(this List<SerializedKeyValuePair<TKey, TValue>> pairListDict, TKey key) =>
        pairListDict.Exists(pair => EqualityComparer<TKey>.Default.Equals(pair.Key, key));
}
