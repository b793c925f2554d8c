using System.Text.Json.Serialization;

namespace Brightwin;

/// <summary>
/// A bag of weighted whole numbers, drawn with or without putting them back. All bags of a game share one
/// generator, and every result of a spin comes from it.
/// </summary>
public sealed class RandomSet
{
    static readonly PerGame<SpinRandom> random = new(() => new SpinRandom());

    /// <summary>The generator itself, for who draws so often that even the way to it counts.</summary>
    internal static SpinRandom Generator => random.Value;

    [JsonInclude] Dictionary<int, int> items = [];
    [JsonInclude] Dictionary<int, int> used = [];

    /// <summary>Whether a drawn item stays available.</summary>
    public bool replacement;

    [JsonInclude] public int totalItemWeight { get; private set; }

    [JsonInclude] public int totalUsedWeight { get; private set; }

    public int count => items.Count;

    public int remainingCount => items.Count;

    /// <summary>Decides the results of this game. One that nobody seeds gets the same ones every time, so that no test depends on luck.</summary>
    public static void Seed(ulong seed) => random.Value.Seed(seed);

    /// <summary>A uniform number from lowest to highest, both included.</summary>
    public static int singleInRange(int lowest, int highest)
    {
        var size = highest - lowest + 1;
        var value = random.Value.Next();
        return (size == 0 ? value : value % size) + lowest;
    }

    public static int singleInRange(IReadOnlyList<int> range) => singleInRange(range[0], range[^1]);

    public void add(int item, int weight)
    {
        items.Add(item, weight);
        totalItemWeight += weight;
    }

    public void addIntRange(int lowest, int highest)
    {
        for (var item = lowest; item <= highest; item++) add(item, 1);
    }

    /// <summary>Draws one available item by weight, or with equal chances; 0 from an empty bag.</summary>
    public int roll(bool unweighted = false)
    {
        if (items.Count == 0) return 0;
        return Take(Reduce(random.Value.Next(), unweighted), unweighted);
    }

    /// <summary>Draws one available item with the generator of the screens, for what is only shown.</summary>
    public int rollUnityRandom(bool unweighted = false)
    {
        if (items.Count == 0) return 0;
        return Take(Chance.Range(0, unweighted ? items.Count : totalItemWeight), unweighted);
    }

    public void use(int item)
    {
        if (!items.Remove(item, out var weight)) return;
        used.Add(item, weight);
        totalItemWeight -= weight;
        totalUsedWeight += weight;
    }

    public void replace(int item)
    {
        if (!used.Remove(item, out var weight)) return;
        items.Add(item, weight);
        totalItemWeight += weight;
        totalUsedWeight -= weight;
    }

    /// <summary>Puts every drawn item back.</summary>
    public void reset()
    {
        foreach (var (item, weight) in used) items.Add(item, weight);
        totalItemWeight += totalUsedWeight;
        used.Clear();
        totalUsedWeight = 0;
    }

    public void clear()
    {
        items.Clear();
        used.Clear();
        totalItemWeight = 0;
        totalUsedWeight = 0;
    }

    /// <summary>The weight of an available item, else 0.</summary>
    public int getWeight(int item) => items.GetValueOrDefault(item);

    /// <summary>Puts every item back and draws up to the given number.</summary>
    public List<int> stream(int count)
    {
        reset();
        var drawn = new List<int>();
        while (items.Count > 0 && drawn.Count < count) drawn.Add(roll());
        return drawn;
    }

    /// <summary>Writes both halves of the bag to the log.</summary>
    public void printBuckets()
    {
        Log.Info($"avail( {string.Concat(items.Keys.Select(item => $"{item}, "))})");
        Log.Info($"used( {string.Concat(used.Keys.Select(item => $"{item}, "))})");
    }

    int Reduce(int value, bool unweighted)
    {
        var total = unweighted ? items.Count : totalItemWeight;
        return total == 0 ? value : value % total;
    }

    int Take(int rest, bool unweighted)
    {
        var result = 0;

        foreach (var (item, weight) in items)
        {
            rest -= unweighted ? 1 : weight;
            if (rest >= 0) continue;
            result = item;
            break;
        }

        if (!replacement) use(result);
        return result;
    }
}
