namespace Brightwin;

/// <summary>Groups the VIP levels into named tiers.</summary>
public static class VipTiers
{
    static readonly IReadOnlyList<int> firstLevels = [0, 3, 6, 10, 15, 25, 35, 45, 55, 75, 101];

    /// <summary>In lower case, for sprites are named after them.</summary>
    public enum TierName { quartz, bronze, silver, gold, platinum, emerald, ruby, sapphire, diamond, onyx, master }

    public static IReadOnlyList<TierName> OfficialTierOrderList { get; } = Enum.GetValues<TierName>();

    public static TierName GetTierNameFromVipLevel(int level) => OfficialTierOrderList.LastOrDefault(tier => GetMinLevelForTier(tier) <= level);

    /// <summary>The last tier follows itself.</summary>
    public static TierName GetNextHighestTierName(int level) => (TierName)Math.Min((int)GetTierNameFromVipLevel(level) + 1, (int)TierName.master);

    public static int GetNextHighestTierLevel(int level) => GetMinLevelForTier(GetNextHighestTierName(level));

    /// <summary>0 for the first tier, which takes in everybody.</summary>
    public static int GetMinLevelForTier(TierName tier) => firstLevels[(int)tier];

    /// <summary>The lowest level that a player of the tier can have.</summary>
    public static int FirstLevelOf(TierName tier) => Math.Max(GetMinLevelForTier(tier), 1);
}
