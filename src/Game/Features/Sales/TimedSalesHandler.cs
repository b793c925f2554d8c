namespace Brightwin;

/// <summary>Knows the perks that the player has at present, and until when.</summary>
public sealed class TimedSalesHandler : DefaultHandler<TimedSalesHandler>
{
    const int UsualMinutes = 60;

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
    public void GrantSale(SaleType type, int minutesToGrant)
    {
        RunningPerks.Current.ends[type.ToString()] = DateTimeCheat.UtcNow + GetRemainingTimeForLTO(type) + TimeSpan.FromMinutes(minutesToGrant);
        RunningPerks.Current.Save();
        NotificationCenter.Post("OnPerkGranted", this);
    }

    public void ActivateTimedSale(SaleType type) => GrantSale(type, UsualMinutes);
}

/// <summary>When each perk ends, by the name of its type.</summary>
sealed class RunningPerks : StoredRecord<RunningPerks>
{
    [Stored("perk_ends")] public Dictionary<string, DateTime> ends = [];
}
