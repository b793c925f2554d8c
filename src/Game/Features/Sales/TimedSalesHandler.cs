namespace Brightwin;

/// <summary>Knows the perks that the player has at present, and until when.</summary>
public sealed class TimedSalesHandler : DefaultHandler<TimedSalesHandler>
{
    public bool IsFeatureEnabled => Player.level > 1;

    public bool IsTimedSaleActive(SaleType type) => GetRemainingTimeForLTO(type) > TimeSpan.Zero;

    /// <summary>Zero for a perk that doesn't run.</summary>
    public TimeSpan GetRemainingTimeForLTO(SaleType type)
    {
        var ends = RunningPerks.Current.ends;
        if (ends.Count == 0 || !ends.TryGetValue(type.ToString(), out var end)) return TimeSpan.Zero;
        var left = end - DateTimeCheat.UtcNow;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    /// <summary>Starts a perk, or makes it last longer.</summary>
    /// <param name="minutesToGrant">0 for as long as it usually lasts.</param>
    public void GrantSale(SaleType type, int minutesToGrant = 0)
    {
        if (minutesToGrant == 0) minutesToGrant = ChooseDurationForSaleType(type);
        RunningPerks.Current.ends[type.ToString()] = DateTimeCheat.UtcNow + GetRemainingTimeForLTO(type) + TimeSpan.FromMinutes(minutesToGrant);
        RunningPerks.Current.Save();
        NotificationCenter.Post("OnPerkGranted", this);
    }

    /// <summary>The minutes that a perk usually lasts; 0 for what is none.</summary>
    public static int ChooseDurationForSaleType(SaleType saleType) => saleType switch
    {
        SaleType.TimedSale1_Jackpot or SaleType.TimedSale3_DoubleUp or SaleType.TimedSale4_Respin or SaleType.TimedSale5_UnlockMachines
            or SaleType.TimedSale6_VipFastTrack or SaleType.TimedSale8_2xXP or SaleType.TimedSale9_2xHousePrizeWinning => 60,
        SaleType.TimedSale7_2xChanceToWinJackpot or SaleType.TimedSale10_2xTournamentWinning => 120,
        SaleType.TimedSale2_Tournament or SaleType.TimedSale14_2xVaultContributions or SaleType.TimedSale15_50pctVaultPurchase
            or SaleType.TimedSale18_2xLevelBoost => 240,
        SaleType.TimedSale13_VipStatusBoost => 1440,
        SaleType.TimedSale16_2hourPower => 2880,
        _ => 0,
    };
}

/// <summary>When each perk ends, by the name of its type.</summary>
sealed class RunningPerks : StoredRecord<RunningPerks>
{
    [Stored("perk_ends")] public Dictionary<string, DateTime> ends = [];
}
