
/*
 * Builds the lists of packages through small helpers that fill only the fields their kind of
 * package uses. PackagesManager multiplies the credits of the standard packs in place and lets
 * features append to the special list, so callers share live objects, not copies. Packages are
 * then looked up by id, by words in the id or by position, which makes both ids and order matter.
 */
namespace Brightwin;

/// <summary>What the game sells. Price texts and credits change while it runs, so each game has packages of its own.</summary>
public static class PackageDefinitions
{
    /// <summary>
    /// The cheapest pack must stay first, since credits per dollar are worked out from index 0.
    /// Each id needs the word "credits", by which PackagesManager chooses the list to search.
    /// </summary>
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

    /// <summary>
    /// Credits and multiplier are both written out, and neither is computed from the other: 500 is
    /// the first standard pack's 20 times 25. Whoever changes one has to adjust the other.
    /// </summary>
    static readonly PerGame<List<Package>> nonSpender = new(() =>
    [
        Insurance("new_insurance_promo1", 100, 1.99f, 5),
        Insurance("new_insurance_promo2", 500, 1.99f, 25),
        Insurance("new_insurance_promo3", 200, 0.99f, 20),
    ]);

    /// <summary>
    /// A last price of 9.99 lies above the limits 0, 2.99 and 4.99 of the first three deals, but
    /// not above the fourth's 9.99.
    /// </summary>
    static readonly PerGame<List<Package>> spender = new(() =>
    [
        Insurance("lapsed_insurance_promo1", 75, 1.99f, 4),
        Insurance("lapsed_insurance_promo2", 100, 4.99f, 2, lapsedAt: 2.99f),
        Insurance("lapsed_insurance_promo3", 200, 9.99f, 2, lapsedAt: 4.99f),
        Insurance("lapsed_insurance_promo4", 500, 19.99f, 2, lapsedAt: 9.99f),
        Insurance("lapsed_insurance_promo5", 1000, 49.99f, 2, lapsedAt: 19.99f),
        Insurance("lapsed_insurance_promo6", 2000, 99.99f, 2, lapsedAt: 49.99f),
    ]);

    /// <summary>
    /// Groups are picked by a word in the id, such as "vault", "recoup" or "removeAds", so a new id
    /// with that word joins the group. Vault ids come from the position of the price: 2.99 gives
    /// id_vault1 and 199.99 id_vault13, and a price inserted between them renumbers those after it.
    /// </summary>
    static readonly PerGame<List<Package>> special = new(() =>
    [
        new("id_spin_chance1", 2.99f),
        new("id_spin_chance2", 5.99f),
        new("id_spin_chance3", 9.99f),
        new("id_2nd_jackpot1", 4.99f),
        Counted("id_ticket_event_ticket2", 2.99f, 30),
        Counted("id_ticket_event_ticket3", 4.99f, 50),
        Counted("id_ticket_event_ticket4", 9.99f, 110),
        Counted("id_ticket_event_ticket5", 19.99f, 240),
        Bargain("id_paper_money_ticket1", 1.99f, 15, "2.99"),
        Bargain("id_paper_money_ticket2", 2.99f, 25, "5.99"),
        Bargain("id_paper_money_ticket3", 4.99f, 45, "1.99"),
        Bargain("id_paper_money_ticket4", 9.99f, 100, "1.99"),
        Bargain("id_paper_money_ticket5", 19.99f, 220, "1.99"),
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
        Counted("id_removeAds1", 4.99f, 55),
        Counted("id_removeAds2", 11.99f, 55),
        Counted("id_removeAds3", 9.99f, 55),
        Recoup("id_recoup11", 119.99f, 85.0f),
        Recoup("id_recoup12", 149.99f, 110.0f),
        Recoup("id_recoup13", 199.99f, 150.0f),
        .. VaultPrices.Select((price, i) => new Package($"id_vault{i + 1}", price)),
    ]);

    /// <summary>Of the vault's packages, from the first.</summary>
    public static IReadOnlyList<float> VaultPrices => [2.99f, 4.99f, 9.99f, 14.99f, 19.99f, 24.99f, 29.99f, 34.99f, 49.99f, 69.99f, 99.99f, 149.99f, 199.99f];

    /// <summary>The standard packs, cheapest first. Their credits count in units of the game's scale until they are scaled.</summary>
    public static List<Package> StandardCreditsScheme => standard.Value;

    /// <summary>Insurance offers for players who never bought. Their credits count in units of the game's scale.</summary>
    public static List<Package> InsuranceCreditScemeNonSpender => nonSpender.Value;

    /// <summary>Insurance offers for former buyers whose last price lies above <see cref="Package.LapsedAt"/>.</summary>
    public static List<Package> InsuranceCreditScemeSpender => spender.Value;

    internal static List<Package> Special => special.Value;

    static Package Pack(string id, int credits, float price) => new(id, price) { Credits = credits };

    static Package Insurance(string id, int credits, float price, int multiplier, float lapsedAt = 0) =>
        new(id, price) { Credits = credits, Multiplier = multiplier, LapsedAt = lapsedAt };

    /// <summary>
    /// Credits stay 0 here. For the end of ads, PackagesManager puts the quantity into the credits
    /// of a copy and scales that.
    /// </summary>
    static Package Counted(string id, float price, int quantity) => new(id, price) { Quantity = quantity };

    /// <summary>
    /// The regular price is only a text, which LocalPrice yields until the billing service has
    /// named its own.
    /// </summary>
    static Package Bargain(string id, float price, int tickets, string regularPrice) =>
        new(id, price) { Quantity = tickets, LocalPrice = regularPrice, IsOnSale = true };

    /// <param name="firstPacks">Its worth in multiples of the first credit pack.</param>
    static Package Recoup(string id, float price, float firstPacks) => new(id, price) { Quantity = firstPacks };
}
