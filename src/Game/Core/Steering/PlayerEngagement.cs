using static Brightwin.StoredTimes;

namespace Brightwin;

/// <summary>Sessions and the player's engagement.</summary>
public static class PlayerEngagement
{
    const string sessionKey = "player_last_session";
    const string desireSpinsKey = "early_session_desire_spins";
    const string engagedKey = "player_last_engaged";
    const string incentiveKey = "player_last_incentive";
    const string ratingKey = "player_engagement_rating";
    const int engaged = 120;

    static readonly PerGame<int> earlySpins = new(0);
    static readonly PerGame<int> desireSpins = new(0);
    static readonly PerGame<int> daysSinceEngaged = new(0);

    /// <summary>Spins left in the early part of a session.</summary>
    public static ref int earlySessionSpins => ref earlySpins.Value;

    /// <summary>Spins of an early session that may earn a boosted spin.</summary>
    public static ref int earlySessionDesireSpins => ref desireSpins.Value;

    /// <summary>Points of the present day; from 120 on the player counts as engaged.</summary>
    public static int engagementRating => Prefs.GetInt(ratingKey);

    /// <summary>Whole days since the player last counted as engaged.</summary>
    public static int incentiveDay => daysSinceEngaged.Value;

    /// <summary>Chance in percent that a spin of an early session earns a boosted one.</summary>
    public static int earlySessionDesireChance() => earlySessionDesireSpins switch
    {
        > 65 => 20,
        > 45 => 60,
        > 25 => 35,
        > 0 => 15,
        _ => 0,
    };

    /// <summary>Begins a new session four hours after the start of the last one.</summary>
    public static void setPlayerSession()
    {
        var now = DateTimeCheat.UtcNow;
        StoreIfMissing(sessionKey, now);

        if (now - StoredTime(sessionKey) < TimeSpan.FromHours(4))
        {
            earlySessionDesireSpins = Prefs.GetInt(desireSpinsKey);
            return;
        }

        Store(sessionKey, now);
        earlySessionSpins = GameVariant.Current.sessionsEarnBoosts ? 0 : 20;
        if (GameVariant.Current.sessionsEarnBoosts) Prefs.SetInt(desireSpinsKey, earlySessionDesireSpins = 80);
        incrementEngagement(1);
    }

    /// <summary>Goes on with the day's rating, or begins a new day.</summary>
    public static void loadPlayerEngagement()
    {
        var now = DateTimeCheat.UtcNow;
        StoreIfMissing(engagedKey, now);
        StoreIfMissing(incentiveKey, now);
        if (now - StoredTime(incentiveKey) < TimeSpan.FromDays(1)) return;

        daysSinceEngaged.Value = (int)(now - StoredTime(engagedKey)).TotalDays;
        Store(incentiveKey, now);
        Prefs.SetInt(ratingKey, 0);
    }

    /// <summary>A spin counts 2 points, a new session 1; a session that makes the rating even makes it full.</summary>
    public static void incrementEngagement(int count)
    {
        var rating = engagementRating + count;
        if (count == 1 && rating < engaged && rating % 2 == 0) rating = engaged;
        Prefs.SetInt(ratingKey, rating);
        if (rating < engaged) return;

        var now = DateTimeCheat.UtcNow;
        Store(engagedKey, now);
        Store(incentiveKey, now);
    }

    /// <summary>A paid spin of an early session may earn a boosted one.</summary>
    internal static void TakeEarlySpin()
    {
        if (earlySessionDesireSpins <= 0) return;
        if (RandomSet.singleInRange(0, 99) < earlySessionDesireChance()) SlotsRNGGod.boostedSpins++;
        Prefs.SetInt(desireSpinsKey, --earlySessionDesireSpins);
    }

    /// <summary>For the debug pages: a day passes for the engagement.</summary>
    public static void debugAddDayForEngagement()
    {
        foreach (var key in (ReadOnlySpan<string>)[engagedKey, incentiveKey])
        {
            StoreIfMissing(key, DateTimeCheat.UtcNow);
            if (StoredTime(key) is var time && time > DateTime.MinValue) Store(key, time.AddDays(-1));
        }

        loadPlayerEngagement();
    }
}
