using static Brightwin.SaleType;

namespace Brightwin;

/// <summary>How a perk is shown: its picture, the colour of its headline, and the keys of its texts.</summary>
/// <param name="Key">Of its name.</param>
/// <param name="OfferKey">Of its offer, which takes the price.</param>
/// <param name="FeaturedKey">Of the banner that advertises it.</param>
/// <param name="RunningKey">Of the banner while it runs.</param>
public sealed record PerkLook(string Icon, string Face, string Key, string OfferKey, string FeaturedKey, string RunningKey)
{
    const string Red = "E8101E", Green = "14B03A", Blue = "1E7AF0", Pink = "E0289A", Orange = "F0700A";

    static readonly IReadOnlyDictionary<SaleType, PerkLook> looks = new Dictionary<SaleType, PerkLook>
    {
        [TimedSale1_Jackpot] = new("perk_jackpot", Red, "perk_jackpot",
            "time_sale_1_loc", "featured_perk_jackpot", "featured_perk_pu_5xjackpot"),
        [TimedSale2_Tournament] = new("perk_tournament_entry", Orange, "perk_tournament_entry",
            "time_sale_2_loc", "featured_perk_tournament", "featured_perk_pu_tournamentrenew"),
        [TimedSale3_DoubleUp] = new("perk_double_up", Green, "perk_double_up",
            "time_sale_3_loc", "featured_perk_doubleup", "featured_perk_pu_doubleup"),
        [TimedSale4_Respin] = new("perk_respin", Blue, "perk_respin",
            "time_sale_4_loc", "featured_perk_respin", "featured_perk_pu_respins"),
        [TimedSale5_UnlockMachines] = new("perk", Blue, "perk_unlock_machines",
            "time_sale_5_loc", "featured_perk_unlockmachine", "featured_perk_pu_unlockmachine"),
        [TimedSale6_VipFastTrack] = new("perk_vip_points", Pink, "perk_vip_points",
            "time_sale_6_loc", "featured_perk_vipfasttrack", "featured_perk_pu_vipfasttrack"),
        [TimedSale7_2xChanceToWinJackpot] = new("perk_chance", Green, "perk_chance",
            "time_sale_7_loc", "featured_perk_2xchancetowinjackpot", "featured_perk_pu_2xjackpot"),
        [TimedSale8_2xXP] = new("perk_xp", Blue, "perk_xp",
            "time_sale_8_loc", "featured_perk_2xxp", "featured_perk_pu_2xxp"),
        [TimedSale9_2xHousePrizeWinning] = new("perk_house_prize", Red, "perk_house_prize",
            "time_sale_9_hp_loc", "featured_house_prize", "featured_perk_pu_houseprize"),
        [TimedSale10_2xTournamentWinning] = new("perk_tournament", Red, "perk_tournament",
            "time_sale_10_loc", "featured_2x_tournament", "featured_perk_pu_tournament"),
        [TimedSale13_VipStatusBoost] = new("perk_status_boost", Pink, "perk_status_boost",
            "time_sale_13_loc", "featured_vip_status_boost", "featured_perk_pu_vipstatusboost"),
        [TimedSale14_2xVaultContributions] = new("perk_vault", Blue, "perk_vault",
            "time_sale_14_loc", "featured_2x_vault_contributions", "featured_perk_pu_2xvaultcontributions"),
        [TimedSale15_50pctVaultPurchase] = new("perk_vault_purchase", Green, "perk_vault_purchase",
            "time_sale_15_loc", "featured_50pct_vault_purchases", "featured_perk_pu_50pctvaultpurchases"),
        [TimedSale16_2hourPower] = new("perk_power", Orange, "perk_power",
            "time_sale_16_loc", "featured_2hour_power", "featured_perk_pu_2hour_power"),
        [TimedSale18_2xLevelBoost] = new("perk_level_boost", Pink, "perk_level_boost",
            "time_sale_18_loc", "featured_level_boost", "featured_perk_pu_level_boost"),
        [TimedSale19_LeaguePowerPlay] = new("perk_power_play", Orange, "perk_power_play",
            "power_play_extension_sale_info", "featured_power_play", "featured_perk_pu_power_play"),
    };

    public string Title => Localization.Localize(Key);

    /// <summary>A sentence on what it does.</summary>
    public string Detail => Localization.Localize(DetailKey);

    string DetailKey { get; init; } = Key + "_detail";

    /// <summary>The perks that run, the one that ends first before the others. A link may have granted a kind that has no look.</summary>
    public static IEnumerable<SaleType> Running =>
        TimedSalesHandler.Instance.GetAllActiveTimedSales().Select(perk => perk.saleType).Where(Has);

    public static bool Has(SaleType type) => looks.ContainsKey(type);

    public static PerkLook Of(SaleType type) => type switch
    {
        // its medal names the usual multiplier, and the server may set another one
        TimedSale19_LeaguePowerPlay when LeaguesPowerPlay.multiplier != LeaguesPowerPlay.DEFAULT_MULTIPLIER => looks[type] with { Icon = "perk_power_play_points" },
        // the server may give levels without stars
        TimedSale18_2xLevelBoost when !PlayerLevelUpEconomy.UseStarJackpot => looks[type] with { DetailKey = "perk_level_boost_without_stars" },
        _ => looks[type],
    };

    public static string TimeLeft(SaleType type) => TimeTool.FormatClock(TimedSalesHandler.Instance.GetRemainingTimeForLTO(type));
}
