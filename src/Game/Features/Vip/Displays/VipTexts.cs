using System.Globalization;

namespace Brightwin;

/// <summary>The wordings that the VIP screens share.</summary>
static class VipTexts
{
    public static string Level(int level) => $"{Localization.Localize("vip_upper")} {level}";

    public static string Progress(VipProgress progress) =>
        progress.IsMaxLevel ? Localization.Localize("vip_maximum") : $"{progress.Earned.InFull()} / {progress.Needed.InFull()}";

    public static string Unit(int points) => Localization.Localize("vip_pts", useSingularKey: points < 2);

    public static string Gain(int points) => $"+{points.InFull()} {Unit(points)}";

    public static string BoostTimeLeft => TimeTool.FormatClock(BoostLeft);

    /// <summary>The time that the boost has left, with the days by themselves.</summary>
    public static string BoostDaysLeft => BoostLeft.ToString(@"dd\:hh\:mm\:ss", CultureInfo.InvariantCulture);

    static TimeSpan BoostLeft => TimedSalesHandler.Instance.GetRemainingTimeForLTO(SaleType.TimedSale13_VipStatusBoost);
}
