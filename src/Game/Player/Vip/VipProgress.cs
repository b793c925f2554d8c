using System.Globalization;

namespace Brightwin;

/// <summary>Where a points total stands: its level, without any boost, and its way through that.</summary>
/// <param name="Needed">Points from the start of the level to that of the next; 0 at the highest.</param>
public readonly record struct VipProgress(int Level, int Earned, int Needed)
{
    public static VipProgress OfPlayer => Of(App.Player.VipPonts);

    public bool IsMaxLevel => Needed == 0;

    /// <summary>From 0 to 1; full at the highest level.</summary>
    public float Share => IsMaxLevel ? 1 : (float)Earned / Needed;

    public static VipProgress Of(int points, int version = VipEconomy.currentVersion)
    {
        var starts = VipEconomy.LevelStarts(version);
        var level = 1;
        while (level < starts.Count && starts[level] <= points) level++;
        var start = starts[level - 1];
        return new(level, Math.Max(points - start, 0), level < starts.Count ? starts[level] - start : 0);
    }

    /// <summary>What points of an earlier table are worth in this one: the player keeps his level and his way through it.</summary>
    internal static int Converted(int points, int version)
    {
        if (version == VipEconomy.currentVersion) return points;

        if (CompanyDevices.CompanyDevice) Log.Info($"App: Converting VIP Version from v{version} to v{VipEconomy.currentVersion} ...");
        var old = Of(points, version);
        var level = VipEconomy.GetConvertedVIPLevel(old.Level, version);
        var start = VipEconomy.Levels[level - 1].req_points;
        var converted = start + (old.IsMaxLevel ? 0 : (int)MathF.Round(old.Share * Of(start).Needed));
        if (CompanyDevices.CompanyDevice)
            Log.Info(string.Format(CultureInfo.InvariantCulture,
                "App: Successfully converted VIP Version from v{0} to v{1}, VIP Level from {2} to {3}, VIP Points from {4} to {5}, VIP Level Progress from {6:0.00}% to {7:0.00}%",
                version, VipEconomy.currentVersion, old.Level, level, points, converted, 100 * old.Share, 100 * Of(converted).Share));
        return converted;
    }

    internal static void ConvertVIPVersion(Player player)
    {
        if (player.vip_econ == VipEconomy.currentVersion) return;

        player.VipPonts = Converted(player.VipPonts, player.vip_econ);
        player.vip_econ = VipEconomy.currentVersion;
        Prefs.SetInt(Player.VipPointsKey, player.VipPonts);
        Prefs.SetInt(Player.VipVersionKey, player.vip_econ);
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
