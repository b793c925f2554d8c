using System.Globalization;

namespace Brightwin;

/// <summary>What the remote configuration says about sales. A value that is missing or makes no sense has its default.</summary>
static class SaleKnobs
{
    const int UsualMinutes = 15, UsualDaysPerLevel = 7, MostOfAnything = 100_000;

    /// <summary>The minutes that a sale lasts.</summary>
    public static int SaleMinutes => Whole("android_reset_time", least: 1) ?? UsualMinutes;

    public static bool WaterfallEnabled => !StoredText.TryFlag(Section.getString("waterfall_enabled"), out var enabled) || enabled;

    public static int WaterfallMinutes => Whole("waterfall_duration_min", least: 1) ?? UsualMinutes;

    /// <summary>Below 1, a stage lasts only as long as one sale.</summary>
    public static int WaterfallDays => Whole("waterfall_interval_days", least: int.MinValue) ?? UsualDaysPerLevel;

    public static TimeSpan LongestSale => TimeSpan.FromMinutes(Math.Max(SaleMinutes, WaterfallMinutes));

    static JsonDictionary Section => App.Knobs?.getSalesLogic() ?? new();

    static int? Whole(string key, int least) =>
        int.TryParse(Section.getString(key), NumberStyles.Any, CultureInfo.InvariantCulture, out var value) && value >= least && value <= MostOfAnything
            ? value
            : null;
}
