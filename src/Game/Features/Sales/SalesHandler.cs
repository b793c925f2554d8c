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

    public static IReadOnlyList<SaleType> GameTimedSalesPerks => perks;

    /// <summary>The minutes that a perk usually lasts; 0 for what is none.</summary>
    public static int ChooseDurationForSaleType(SaleType saleType) => saleType switch
    {
        SaleType.TimedSale1_Jackpot or SaleType.TimedSale3_DoubleUp or SaleType.TimedSale4_Respin or SaleType.TimedSale5_UnlockMachines
            or SaleType.TimedSale6_VipFastTrack or SaleType.TimedSale8_2xXP or SaleType.TimedSale9_2xHousePrizeWinning => 60,
        SaleType.TimedSale7_2xChanceToWinJackpot or SaleType.TimedSale10_2xTournamentWinning => 120,
        SaleType.TimedSale2_Tournament or SaleType.TimedSale14_2xVaultContributions or SaleType.TimedSale15_50pctVaultPurchase
            or SaleType.TimedSale18_2xLevelBoost => 240,
        SaleType.TimedSale13_VipStatusBoost => 1440,
        SaleType.TimedSale16_2hourPower => 2880,
        _ => 0,
    };
}
