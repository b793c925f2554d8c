namespace Brightwin;

/// <summary>What a weekend can bring to all players.</summary>
public enum BenefitType
{
    VaultPurchases = 1,
    StatusBoost,
    LevelReward,
    OpenJackpot,
}

/// <summary>What makes things better for the player for a while. The rules ask here; who grants it has its line in FeatureAnswers.</summary>
public static class Perks
{
    static readonly IReadOnlyList<SaleType> purchasePerks = [SaleType.TimedSale6_VipFastTrack, SaleType.TimedSale13_VipStatusBoost];

    internal static readonly QuestionTable<SaleType> running = new("a perk runs");

    internal static readonly QuestionTable<SaleType> offered = new("an offer may still show what a perk adds");

    internal static readonly QuestionTable<BenefitType> weekend = new("a weekend's benefit is on");

    /// <summary>Newcomers are left alone.</summary>
    public static bool AreSold => App.Player.level > 1;

    public static bool IsOn(SaleType perk) => running.IsTrueOf(perk);

    /// <summary>Those that raise what a purchase brings, if it is begun now.</summary>
    public static List<SaleType> OfPurchases() => [.. purchasePerks.Where(offered.IsTrueOf)];

    public static bool IsOn(BenefitType benefit) => weekend.IsTrueOf(benefit);
}
