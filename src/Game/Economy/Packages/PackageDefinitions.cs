using System.Globalization;
using static Brightwin.PackagesManager;
using Package = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What the game sells. Other code changes the records, so each game has its own.</summary>
public static class PackageDefinitions
{
    static readonly PerGame<List<Package>> standard = new(() =>
    [
        Pack("id_credits1", 20, 1.99f),
        Pack("id_credits2", 55, 4.99f),
        Pack("id_credits3", 120, 9.99f),
        Pack("id_credits4", 250, 19.99f),
        Pack("id_credits5", 650, 49.99f),
        Pack("id_credits6", 1400, 99.99f),
        Pack("id_credits7", 3000, 199.99f),
    ]);

    static readonly PerGame<List<Package>> nonSpender = new(() =>
    [
        Insurance("new_insurance_promo1", 100, 1.99f, 5),
        Insurance("new_insurance_promo2", 500, 1.99f, 25),
        Insurance("new_insurance_promo3", 200, 0.99f, 20),
    ]);

    static readonly PerGame<List<Package>> spender = new(() =>
    [
        Insurance("lapsed_insurance_promo1", 75, 1.99f, 4, lapsedAt: 0f),
        Insurance("lapsed_insurance_promo2", 100, 4.99f, 2, lapsedAt: 2.99f),
        Insurance("lapsed_insurance_promo3", 200, 9.99f, 2, lapsedAt: 4.99f),
        Insurance("lapsed_insurance_promo4", 500, 19.99f, 2, lapsedAt: 9.99f),
        Insurance("lapsed_insurance_promo5", 1000, 49.99f, 2, lapsedAt: 19.99f),
        Insurance("lapsed_insurance_promo6", 2000, 99.99f, 2, lapsedAt: 49.99f),
    ]);

    static readonly PerGame<List<Package>> special = new(() =>
    [
        Priced("id_spin_chance1", 2.99f),
        Priced("id_spin_chance2", 5.99f),
        Priced("id_spin_chance3", 9.99f),
        Priced("id_2nd_jackpot1", 4.99f),
        Tickets("id_ticket_event_ticket2", "2.99", "30"),
        Tickets("id_ticket_event_ticket3", "4.99", "50"),
        Tickets("id_ticket_event_ticket4", "9.99", "110"),
        Tickets("id_ticket_event_ticket5", "19.99", "240"),
        Tickets("id_paper_money_ticket1", "1.99", "15", regularPrice: "2.99"),
        Tickets("id_paper_money_ticket2", "2.99", "25", regularPrice: "5.99"),
        Tickets("id_paper_money_ticket3", "4.99", "45", regularPrice: "1.99"),
        Tickets("id_paper_money_ticket4", "9.99", "100", regularPrice: "1.99"),
        Tickets("id_paper_money_ticket5", "19.99", "220", regularPrice: "1.99"),
        Recoup("id_recoup1", 1.99f, 1.0f),
        Recoup("id_recoup2", 4.99f, 2.75f),
        Recoup("id_recoup3", 9.99f, 6.0f),
        Recoup("id_recoup4", 14.99f, 9.25f),
        Recoup("id_recoup5", 19.99f, 12.5f),
        Recoup("id_recoup6", 29.99f, 19.0f),
        Recoup("id_recoup7", 39.99f, 26.0f),
        Recoup("id_recoup8", 49.99f, 33.0f),
        Recoup("id_recoup9", 74.99f, 50.0f),
        Recoup("id_recoup10", 99.99f, 70.0f),
        RemoveAds("id_removeAds1", 4.99f, 55),
        RemoveAds("id_removeAds2", 11.99f, 55),
        RemoveAds("id_removeAds3", 9.99f, 55),
        Recoup("id_recoup11", 119.99f, 85.0f),
        Recoup("id_recoup12", 149.99f, 110.0f),
        Recoup("id_recoup13", 199.99f, 150.0f),
        .. VaultPrices.Select((price, i) => Priced($"id_vault{i + 1}", price)),
    ]);

    /// <summary>Of the vault's packages, from the first.</summary>
    public static IReadOnlyList<float> VaultPrices => [2.99f, 4.99f, 9.99f, 14.99f, 19.99f, 24.99f, 29.99f, 34.99f, 49.99f, 69.99f, 99.99f, 149.99f, 199.99f];

    /// <summary>The standard packs, cheapest first. Their credits count in units of the game's scale until they are scaled.</summary>
    public static List<Package> StandardCreditsScheme => standard.Value;

    /// <summary>Insurance offers for players who never bought. Their credits count in units of the game's scale.</summary>
    public static List<Package> InsuranceCreditScemeNonSpender => nonSpender.Value;

    /// <summary>Insurance offers for former buyers whose last price lies above "lapsedAt".</summary>
    public static List<Package> InsuranceCreditScemeSpender => spender.Value;

    internal static List<Package> Special => special.Value;

    static Package Priced(string id, object price) => new() { [ID] = id, [PRICE] = price };

    static Package Pack(string id, int credits, float price) => new(Priced(id, price)) { [CREDITS] = credits };

    static Package RemoveAds(string id, float price, int credits) => new(Priced(id, price)) { [QUANTITY] = credits };

    static Package Insurance(string id, int credits, float price, int multiplier, float? lapsedAt = null)
    {
        var pack = new Package(Pack(id, credits, price)) { [MULTIPLIER] = multiplier };
        if (lapsedAt is not null) pack["lapsedAt"] = lapsedAt;
        return pack;
    }

    static Package Tickets(string id, string price, string tickets, string? regularPrice = null)
    {
        var pack = new Package(Priced(id, price)) { [QUANTITY] = tickets };
        if (regularPrice is not null) (pack[LOC_PRICE], pack["on_sale"]) = (regularPrice, true);
        return pack;
    }

    /// <param name="firstPacks">Its worth in multiples of the first credit pack.</param>
    static Package Recoup(string id, float price, float firstPacks) =>
        new(Priced(id, price)) { [QUANTITY] = firstPacks, ["price"] = price, [LOC_PRICE] = price.ToString(CultureInfo.InvariantCulture) };
}
