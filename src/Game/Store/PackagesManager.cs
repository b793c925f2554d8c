using System.Globalization;

namespace Brightwin;

/// <summary>Looks up what the game sells.</summary>
public static class PackagesManager
{
    public const string CREDITS = "credits";
    public const string PRICE = "sale_price";

    static readonly PerGame<bool> transformedCreditPacks = new(false);

    /// <summary>The standard credit packs with their full credits, cheapest first.</summary>
    public static List<Dictionary<string, object?>> GetCreditsForGame()
    {
        var packs = PackageDefinitions.StandardCreditsScheme;
        if (transformedCreditPacks.Value) return packs;
        transformedCreditPacks.Value = true;
        return TransformCreditPacks(packs, GetCreditPackMultiplierForGame());
    }

    /// <summary>Credits of this game for one credit in the definitions.</summary>
    public static decimal GetCreditPackMultiplierForGame() => GameVariant.Current.packScale;

    /// <summary>Multiplies the credits of each record in place.</summary>
    public static List<Dictionary<string, object?>> TransformCreditPacks(List<Dictionary<string, object?>> packs, decimal multiplier)
    {
        foreach (var pack in packs)
            pack[CREDITS] = decimal.Parse(Json.TextOf(pack[CREDITS]), NumberStyles.Any, CultureInfo.InvariantCulture) * multiplier;
        return packs;
    }

    /// <summary>Views of the credit packs; what is changed through them changes the packs.</summary>
    public static List<JsonDictionary> GetPackages() => [.. GetCreditsForGame().Select(pack => new JsonDictionary(pack))];

    public static JsonDictionary GetPackageByIndex(int index) => new(GetCreditsForGame()[index]);

    public static float GetPriceByIndex(int index) => GetPackageByIndex(index).getFloat(PRICE, 1);

    public static decimal GetCreditsAmountByIndex(int index) => GetTotalAmountByPackage(GetPackageByIndex(index), CREDITS);

    public static decimal GetTotalAmountByPackage(JsonDictionary pack, string key) => pack.getDecimal(key);

    /// <summary>The pack of that id, or null.</summary>
    public static JsonDictionary? GetPackageById(string id) =>
        GetCreditsForGame().Find(pack => pack["id"] is string own && own == id) is { } found ? new(found) : null;
}
