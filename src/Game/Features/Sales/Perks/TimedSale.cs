using System.Globalization;
using System.Text.Json.Serialization;

namespace Brightwin;

/// <summary>A perk that the player was granted. It runs from its start for its minutes.</summary>
public sealed class TimedSale : Sale
{
    public DateTime startDate;
    public int durationInMinutes;
    public RunningTime running = new();

    /// <summary>It stands beside a bought perk of its kind, and has no effect of its own.</summary>
    public bool isVipPerk;

    /// <summary>From earlier versions.</summary>
    public DateTime? seenAhead
    {
        set => running = value is { } seen ? RunningTime.Ahead(startDate, seen) : running;
    }

    [JsonIgnore] public bool LimitedTimeActive => GetRemainingActiveTime() > TimeSpan.Zero;

    /// <summary>Whole minutes; 0 once it has ended.</summary>
    public int GetRemainingTimeInMinutes() => (int)Math.Max(GetRemainingActiveTime().TotalMinutes, 0);

    /// <summary>By the time that is left, the shortest first.</summary>
    public int CompareTo(TimedSale other) => GetRemainingActiveTime().CompareTo(other.GetRemainingActiveTime());

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{base.ToString()}, startDate = {startDate}, durationInMinutes = {durationInMinutes}, pricePont = {pricePoint}");

    /// <summary>Negative once it has ended.</summary>
    public TimeSpan GetRemainingActiveTime()
    {
        if (IsLeagueSale) return TimeSpan.FromSeconds(LeaguesManager.Instance?.PowerPlayRemainningTime ?? 0);
        return Moments.Left(startDate, TimeSpan.FromMinutes(durationInMinutes), running);
    }
}

/// <summary>The player's perks, and how often he has had each kind.</summary>
public sealed class PerkRecord : StoredRecord<PerkRecord>
{
    /// <summary>One that has ended stays until the next of its kind, for the clock may be wrong.</summary>
    [Stored("saved_time_sales_v2")] public List<TimedSale> activeTimedSales = [];

    [Stored("saved_time_counter")] public Dictionary<string, int> counterTimedSales = [];
}
