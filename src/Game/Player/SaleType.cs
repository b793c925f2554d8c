namespace Brightwin;

/// <summary>Kinds of sales; those above 20 leave the player a perk for some time.</summary>
public enum SaleType
{
    KSG_default_saletype = 0,
    normal_sale = 1,
    non_purchasers_reminder = 5,
    vip_reminder = 6,
    game_of_the_week = 7,
    subscription = 8,
    SeasonalSale_ThanksGiving = 9,
    SeasonalSale_BlackFriday = 10,
    SeasonalSale_Christmas = 11,
    SeasonalSale_ShamrockDay = 12,
    SeasonalSale_Easter = 13,
    SeasonalSale_JulyJackpot = 14,
    SeasonalSale_JackpotOffer = 15,
    TimedSale1_Jackpot = 21,
    TimedSale2_Tournament = 22,
    TimedSale3_DoubleUp = 23,
    TimedSale4_Respin = 24,
    TimedSale5_UnlockMachines = 25,
    TimedSale6_VipFastTrack = 26,
    TimedSale7_2xChanceToWinJackpot = 27,
    TimedSale8_2xXP = 28,
    TimedSale9_2xHousePrizeWinning = 29,
    TimedSale10_2xTournamentWinning = 30,
    TimedSale11_2xClubChallengeContributions = 31,
    TimedSale12_2xClubPoints = 32,
    TimedSaleSS_VipLockedMachine = 33,
    TourneyJackpot_2nd_Chance = 34,
    TimedSale13_VipStatusBoost = 35,
    TimedSale14_2xVaultContributions = 36,
    TimedSale15_50pctVaultPurchase = 37,
    TimedSale16_2hourPower = 38,
    TimedSale18_2xLevelBoost = 40,
    TimedSale19_LeaguePowerPlay = 41,
}

/// <summary>Looks that a stored sale may ask for; all that are made here have the default.</summary>
public enum SaleWindowType
{
    KSG_default_salewindow = -1,
    DueForBigWinSale,
    VipMembersOnlySale,
    BetBigWinBigWindowSale,
    SpecialDeliverySale,
    SkyTheLimitsSale,
}
