namespace Brightwin;

/// <summary>One word on the ladder that the largest big wins climb.</summary>
/// <param name="animationTime">Seconds of the climb when it ends here.</param>
/// <param name="color">Red, green and blue in two hexadecimal digits each.</param>
public sealed record BigWinCrescendoItem(string word, float multiplier, float animationTime, string localizationKey, string color, decimal creditThreshold)
{
    public string Text => Localization.Localize(localizationKey, word);

    public Color BarColor => Color.Rgb(Convert.ToInt32(color, 16));

    /// <summary>Reads the ladder, lowest word first; each threshold is a multiple of the reference.</summary>
    public static List<BigWinCrescendoItem> ReadAll(string json, decimal referenceCredits)
    {
        var rows = (Json.Deserialize(json) as List<object?> ?? []).OfType<Dictionary<string, object?>>();
        List<BigWinCrescendoItem> ladder = [.. rows.Select(row => Read(new(row), referenceCredits))];
        return ladder.Count >= 2 ? ladder : throw new InvalidDataException($"The ladder of big wins needs two words at least, and has {ladder.Count}.");
    }

    /// <summary>The highest word that a win has earned. The first only opens the climb: every win reaches the second.</summary>
    public static int Reached(List<BigWinCrescendoItem> ladder, decimal win) =>
        Math.Max(1, ladder.TakeWhile(tier => win >= tier.creditThreshold).Count() - 1);

    static BigWinCrescendoItem Read(JsonDictionary row, decimal referenceCredits)
    {
        var multiplier = row.getFloat("multiplier");
        return new(row.getString("words")!, multiplier, row.getFloat("animationTime"), row.getString("localizationKey")!, row.getString("color")!,
            (decimal)multiplier * referenceCredits);
    }
}
