/*
 * Keeps one ordered list of discounted credit packages, where a stage's number is also its index.
 * The lookups by stage go through At, so a number out of range gets the nearest end. A purchase
 * goes the other way: RestorePurchasePackage finds the stage by package id and notes the standard
 * pack's id on the purchase.
 */
namespace Brightwin;

/// <summary>The stages of the waterfall sale: each sells the credits of a standard pack for less. Stage 0 sells nothing.</summary>
public static class WaterfallLadder
{
    // the billing service writes its price texts into these packages
    static readonly PerGame<List<(Package Package, string StandardId)>> stages = new(() =>
    [
        Stage(0, "none", 0, 0),
        Stage(1, "id_credits3", 120, 4.99f),
        Stage(2, "id_credits3", 120, 2.99f),
        Stage(3, "id_credits3", 120, 0.99f),
        Stage(4, "id_credits4", 250, 1.99f),
        Stage(5, "id_credits4", 250, 0.99f),
    ]);

    public static int MaxLevelIndex => stages.Value.Count - 1;

    public static IEnumerable<Package> GetForSale() => stages.Value.Skip(1).Select(stage => stage.Package);

    public static string GetPackageIdFromIndex(int stage) => At(stage).Package.Id;

    public static float PriceAt(int stage) => At(stage).Package.Price;

    public static decimal CreditsAt(int stage)
    {
        var pack = At(stage).Package;
        // Multiplies a copy, since the package in the list is shared and would otherwise grow with
        // every call.
        var offer = new PurchaseModel(pack with { Credits = pack.Credits * PackagesManager.GetCreditPackMultiplierForGame() });
        // The purchase itself gets the same instruction in RestorePurchasePackage, so both leave
        // out the VIP bonus.
        offer.AddInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus);
        return PackageOffer.Of(offer).Total;
    }

    public static string GetPriceText(int stage) => At(stage).Package.LocalPrice;

    public static string GetRegPriceText(int stage) => StandardPack(stage).LocalPrice;

    /// <summary>
    /// Rounded to a whole percent: 0.99 against a standard pack at 4.99 would give 80.
    /// </summary>
    public static int PercentOff(int stage) => (int)MathF.Round(100 * (1 - PriceAt(stage) / StandardPack(stage).Price));

    /// <summary>Tells the purchase of a stage, whenever it arrives, which pack's credits it grants.</summary>
    internal static void RestorePurchasePackage(PurchasesHandler handler, PurchaseModel purchase)
    {
        // The search starts at 1, so stage 0 never matches; an id that isn't on the ladder gives
        // -1 and leaves the purchase untouched.
        if (stages.Value.FindIndex(1, stage => stage.Package.Id == purchase.InternalId) is not (> 0 and var bought)) return;

        purchase.AddInstruction(PurchaseCommands.Waterfall_Package);
        purchase.AddInstruction(PurchaseCommands.Do_Not_Add_VIP_Bonus);
        purchase.ExtraInfo = At(bought).StandardId;
        purchase.LTOModifier = "";
    }

    static (Package Package, string StandardId) At(int stage) => stages.Value[Math.Clamp(stage, 0, MaxLevelIndex)];

    static Package StandardPack(int stage) => PackagesManager.GetPackageById(At(stage).StandardId)!;

    static (Package Package, string StandardId) Stage(int stage, string standardId, int credits, float price) =>
        (new($"id_waterfall_credits{stage}", price) { Credits = credits }, standardId);
}
