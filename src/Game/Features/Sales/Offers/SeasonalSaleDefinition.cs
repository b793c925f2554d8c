using System.Globalization;

namespace Brightwin;

/// <summary>The days, on the player's own clock, that the remote configuration gives to a seasonal sale.</summary>
public sealed record SeasonalSaleDefinition(DateTime startDate, DateTime endDate)
{
    const string UsualStart = "10/03/2016";
    const int UsualDays = 20, MostDays = 3650;

    public bool IsRunning => startDate <= DateTimeCheat.Now && DateTimeCheat.Now < endDate;

    /// <summary>The only season that there is; null while it is switched off. The server moves it on from month to month.</summary>
    public static SeasonalSaleDefinition? OfJackpotOffer()
    {
        var entry = new JsonDictionary(App.Knobs?.getSeasonalSales()).getJsonDictionary("jackpotofferv2")?.getJsonDictionary("a");
        if (entry is null || !entry.getBool("enable")) return null;
        if (!DateTime.TryParse(entry.getString("start", UsualStart), CultureInfo.InvariantCulture, out var start)) return null;

        var days = TimeSpan.FromDays(Math.Clamp(entry.getInt("duration", UsualDays), 0, MostDays));
        return DateTime.MaxValue - start > days ? new(start, start + days) : null;
    }
}
