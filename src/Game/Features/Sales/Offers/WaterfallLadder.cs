using System.Globalization;
using static Brightwin.PackagesManager;
using Package = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>The stages of the waterfall sale: each sells the credits of a standard pack for less. Stage 0 sells nothing.</summary>
public static class WaterfallLadder
{
    const string STANDARD_ID = "standard_id";

    // the billing service writes its price texts into these
    static readonly PerGame<List<Package>> rows = new(() =>
    [
        Row(0, "none", 0, 0),
        Row(1, "id_credits3", 120, 4.99f),
        Row(2, "id_credits3", 120, 2.99f),
        Row(3, "id_credits3", 120, 0.99f),
        Row(4, "id_credits4", 250, 1.99f),
        Row(5, "id_credits4", 250, 0.99f),
    ]);

    public static int MaxLevelIndex => rows.Value.Count - 1;

    public static IEnumerable<Package> GetForSale() => rows.Value.Skip(1);

    public static string GetPackageIdFromIndex(int stage) => At(stage).getString(ID)!;

    public static float PriceAt(int stage) => At(stage).getFloat(PRICE);

    public static decimal CreditsAt(int stage) => At(stage).getDecimal(CREDITS) * GetCreditPackMultiplierForGame();

    public static string GetPriceText(int stage) => PriceTextOf(At(stage));

    public static string GetRegPriceText(int stage) => PriceTextOf(StandardPack(stage));

    public static int PercentOff(int stage) => (int)MathF.Round(100 * (1 - PriceAt(stage) / StandardPack(stage).getFloat(PRICE)));

    /// <summary>Tells the purchase of a stage, whenever it arrives, which pack's credits it grants.</summary>
    internal static void RestorePurchasePackage(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (GetForSale().FirstOrDefault(row => Json.TextOf(row[ID]) == purchase.InternalId) is not { } bought) return;

        purchase.AddInstruction(PurchaseCommands.Waterfall_Package);
        purchase.AddInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus);
        purchase.ExtraInfo = Json.TextOf(bought[STANDARD_ID]);
        purchase.LTOModifier = "";
    }

    static JsonDictionary At(int stage) => new(rows.Value[Math.Clamp(stage, 0, MaxLevelIndex)]);

    static JsonDictionary StandardPack(int stage) => GetPackageById(At(stage).getString(STANDARD_ID)!)!;

    static string PriceTextOf(JsonDictionary pack) =>
        pack.getString(LOC_PRICE, pack.getFloat(PRICE).ToString("$#,##0.00", CultureInfo.InvariantCulture))!;

    static Package Row(int stage, string standardId, int credits, float price) =>
        new() { [ID] = $"id_waterfall_credits{stage}", [STANDARD_ID] = standardId, [CREDITS] = credits, [PRICE] = price };
}
