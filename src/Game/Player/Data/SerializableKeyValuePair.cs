namespace Brightwin;

/// <summary>One entry of a dictionary that content files or stored records hold as a list.</summary>
public class SerializableKeyValuePair<TKey, TValue>
{
    public TKey Key;
    public TValue Value;
}

/// <summary>The same with both sides given at once.</summary>
public class SerializedKeyValuePair<TKey, TValue>
{
    public TKey Key;
    public TValue Value;

    public SerializedKeyValuePair() { }

    public SerializedKeyValuePair(TKey key, TValue value) => (Key, Value) = (key, value);
}

/// <summary>Dictionary manners for lists of pairs.</summary>
public static class SerializedKVPExtensions
{
    public static void AddKVP<TKey, TValue>(this List<SerializedKeyValuePair<TKey, TValue>> pairListDict, TKey key, TValue value) =>
        pairListDict.Add(new(key, value));

    public static bool ContainsKVP<TKey, TValue>(this List<SerializedKeyValuePair<TKey, TValue>> pairListDict, TKey key) =>
        pairListDict.Exists(pair => EqualityComparer<TKey>.Default.Equals(pair.Key, key));
}
