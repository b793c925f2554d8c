namespace Brightwin;

/// <summary>The wins that earn one machine's three stars and three diamonds, lowest first.</summary>
public sealed record BigWinCollectionDataItem(string prettyName, string machineName, IReadOnlyList<decimal> levelThresholds)
{
    public const int Stars = 3, Levels = 6;

    const string Member = "levelThresholds";

    /// <summary>The first star in parts of the reference, by the machine's place in the catalogue.</summary>
    static readonly IReadOnlyList<decimal> baseVal =
    [
        0.005m, 0.0075m, 0.01m, 0.0125m, 0.0175m, 0.025m, 0.0375m, 0.05m, 0.0625m, 0.075m, 0.0875m, 0.1m, 0.125m, 0.175m, 0.2m, 0.225m,
        0.25m, 0.3m, 0.35m, 0.375m, 0.4m, 0.45m, 0.5m, 1.25m, 2.5m, 3.75m, 5, 12.5m, 25, 37.5m, 50,
    ];

    /// <summary>Factors from one level to the next.</summary>
    static readonly IReadOnlyList<int> baseMul = [2, 3, 4, 5];

    public static BigWinCollectionDataItem Generate(LevelDefinition level, int place, decimal referenceCredits)
    {
        List<decimal> thresholds = [baseVal[place % baseVal.Count] * referenceCredits];
        for (var step = 0; thresholds.Count < Levels; step++) thresholds.Add(thresholds[^1] * baseMul[(place + step) % baseMul.Count]);
        return new(level.displayName, level.levelName, thresholds);
    }

    /// <summary>Null when the text doesn't hold six amounts.</summary>
    public static BigWinCollectionDataItem? Decode(string prettyName, string machineName, string encoded)
    {
        if (Json.DeserializeExactly(encoded) is not Dictionary<string, object?> record || record.GetValueOrDefault(Member) is not List<object?> values) return null;
        var thresholds = values.Select(AmountOf).OfType<decimal>().ToList();
        return thresholds.Count == Levels ? new(prettyName, machineName, thresholds) : null;
    }

    public string Encode() => Json.Serialize(new Dictionary<string, object?> { [Member] = levelThresholds.Cast<object?>().ToList() });

    internal static decimal? AmountOf(object? value) =>
        StoredText.TryDecimal(Json.TextOf(value), out var amount) ? amount : null;
}
