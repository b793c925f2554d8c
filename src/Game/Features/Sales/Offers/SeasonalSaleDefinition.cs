using System.Globalization;

namespace Brightwin;

/// <summary>The days of a seasonal sale on the player's own clock, and how the sales button shows it.</summary>
/// <param name="saleButtonSpriteName">The button's picture.</param>
/// <param name="saleButtonColor">The button's colour by name; empty = as with any other sale.</param>
public sealed record SeasonalSaleDefinition(SaleType type, DateTime startDate, DateTime endDate, string saleButtonSpriteName = "jackpot_symbol_standard", string saleButtonColor = "")
{
    const string UsualStart = "10/03/2016";
    const int UsualDays = 20, MostDays = 3650;

    /// <summary>Picture and colour of the seasons that the maker can hold.</summary>
    static readonly IReadOnlyDictionary<SaleType, (string Sprite, string Colour)> looks = new Dictionary<SaleType, (string, string)>
    {
        [SaleType.SeasonalSale_ThanksGiving] = ("icon_heart", "orange"),
        [SaleType.SeasonalSale_BlackFriday] = ("icon_fire", "blue"),
        [SaleType.SeasonalSale_Christmas] = ("icon_gift", "green"),
        [SaleType.SeasonalSale_ShamrockDay] = ("icon_clover", "green"),
        [SaleType.SeasonalSale_Easter] = ("icon_star", "purple"),
        [SaleType.SeasonalSale_JulyJackpot] = ("icon_rocket", "blue"),
    };

    static readonly PerGame<List<SeasonalSaleDefinition>> held = new(() => []);

    public bool IsRunning => startDate <= DateTimeCheat.Now && DateTimeCheat.Now < endDate;

    /// <summary>Those of the remote configuration, and those that the maker holds on this device.</summary>
    public static IEnumerable<SeasonalSaleDefinition> avilableSeasonalSales => OfJackpotOffer() is { } jackpot ? [jackpot, .. held.Value] : held.Value;

    /// <summary>The sale that runs now, if any; of several the last.</summary>
    public static SeasonalSaleDefinition? Running => avilableSeasonalSales.LastOrDefault(season => season.IsRunning);

    /// <summary>For staff: holds a seasonal sale for today, in place of the one before.</summary>
    public static void Hold(SaleType season)
    {
        held.Value.Clear();
        if (looks.TryGetValue(season, out var look)) held.Value.Add(new(season, DateTimeCheat.Today, DateTimeCheat.Today.AddDays(1), look.Sprite, look.Colour));
    }

    /// <summary>The only season of the remote configuration; null while it is switched off. The server moves it on from month to month.</summary>
    public static SeasonalSaleDefinition? OfJackpotOffer()
    {
        var entry = new JsonDictionary(App.Knobs?.getSeasonalSales()).getJsonDictionary("jackpotofferv2")?.getJsonDictionary("a");
        if (entry is null || !entry.getBool("enable")) return null;
        if (!DateTime.TryParse(entry.getString("start", UsualStart), CultureInfo.InvariantCulture, out var start)) return null;

        var days = TimeSpan.FromDays(Math.Clamp(entry.getInt("duration", UsualDays), 0, MostDays));
        return DateTime.MaxValue - start > days ? new(SaleType.SeasonalSale_JackpotOffer, start, start + days) : null;
    }
}
