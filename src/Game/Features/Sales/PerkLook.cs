/*
 * Ties kinds of sale to a picture and a text key, from which title and detail are localized anew
 * at each read. The table also limits what Running can report: a perk that is active but has no
 * entry here is left out.
 */
namespace Brightwin;

/// <summary>How a perk is shown: its picture, its name, and a sentence on what it does.</summary>
public sealed record PerkLook(string Icon, string Key)
{
    static readonly IReadOnlyDictionary<SaleType, PerkLook> looks = new Dictionary<SaleType, PerkLook>
    {
        [SaleType.TimedSale1_Jackpot] = new("perk_jackpot", "perk_jackpot"),
        [SaleType.TimedSale3_DoubleUp] = new("perk_double_up", "perk_double_up"),
        [SaleType.TimedSale4_Respin] = new("perk_respin", "perk_respin"),
        [SaleType.TimedSale6_VipFastTrack] = new("perk_vip_points", "perk_vip_points"),
        [SaleType.TimedSale7_2xChanceToWinJackpot] = new("perk_chance", "perk_chance"),
        [SaleType.TimedSale8_2xXP] = new("perk_xp", "perk_xp"),
        [SaleType.TimedSale13_VipStatusBoost] = new("vip_boost", "perk_status_boost"),
        [SaleType.TimedSale16_2hourPower] = new("perk_power", "perk_power"),
        [SaleType.TimedSale18_2xLevelBoost] = new("perk_level_boost", "perk_level_boost"),
    };

    public string Title => Localization.Localize(Key);

    public string Detail => Localization.Localize(Key + "_detail");

    /// <summary>The perks that run, the one that ends first before the others.</summary>
    public static IEnumerable<SaleType> Running =>
        looks.Keys.Where(TimedSalesHandler.Instance.IsTimedSaleActive).OrderBy(TimedSalesHandler.Instance.GetRemainingTimeForLTO);

    public static bool Has(SaleType type) => looks.ContainsKey(type);

    /// <summary>
    /// Throws KeyNotFoundException for a kind without an entry, so ask Has first where the kind
    /// isn't certain.
    /// </summary>
    public static PerkLook Of(SaleType type) => looks[type];

    /// <summary>
    /// Hours are counted in total, so a span of more than a day keeps its days: 1 day, 2 hours, 3
    /// minutes and 4 seconds give 26:03:04.
    /// </summary>
    public static string Time(TimeSpan span) => $"{(int)span.TotalHours:00}:{span.Minutes:00}:{span.Seconds:00}";
}
