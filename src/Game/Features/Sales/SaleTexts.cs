using System.Globalization;

namespace Brightwin;

/// <summary>The wordings that sales and perks share.</summary>
static class SaleTexts
{
    public static string Fill(string key, params object[] values) => string.Format(CultureInfo.InvariantCulture, Localization.Localize(key), values);

    public static string Credits(decimal amount) => amount.ToString(Game.numberFormatInt, CultureInfo.InvariantCulture);

    /// <summary>Hours, which may be more than a day's, minutes and seconds.</summary>
    public static string Clock(TimeSpan span) => $"{(int)span.TotalHours:00}:{span.Minutes:00}:{span.Seconds:00}";
}
