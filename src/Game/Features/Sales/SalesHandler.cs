namespace Brightwin;

/// <summary>Says which perks this player can be offered.</summary>
public static class SalesHandler
{
    /// <summary>A perk joins this list with the feature that it acts on, and has its line in <see cref="PerkLook"/>.</summary>
    static readonly IReadOnlyList<SaleType> perks =
    [
        SaleType.TimedSale1_Jackpot,
        SaleType.TimedSale4_Respin,
        SaleType.TimedSale6_VipFastTrack,
        SaleType.TimedSale7_2xChanceToWinJackpot,
        SaleType.TimedSale8_2xXP,
        SaleType.TimedSale13_VipStatusBoost,
        SaleType.TimedSale16_2hourPower,
    ];

    public static IReadOnlyList<SaleType> GameTimedSalesPerks =>
        [.. perks.Where(perk => perk != SaleType.TimedSale13_VipStatusBoost || HasHigherTier)];

    static bool HasHigherTier => VipTiers.GetTierNameFromVipLevel(VipHandler.GetVIPLevel()) != VipTiers.OfficialTierOrderList[^1];
}
