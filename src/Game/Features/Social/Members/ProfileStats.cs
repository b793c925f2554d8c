namespace Brightwin;

/// <summary>Tells which of the player's friends, followers and wall posts he hasn't seen yet, and counts the posts that he gets.</summary>
public sealed class ProfileStats
{
    const string PROFILE_STATS_DATA = "PROFILE_STATS_DATA", WALL_POST_CHECK_DATE = "wall_post_check_date";

    static readonly IReadOnlyDictionary<ProfileTab, string> keys = new Dictionary<ProfileTab, string>
    {
        [ProfileTab.Friends] = "friends", [ProfileTab.Followers] = "followers", [ProfileTab.WallPost] = "wallposts",
    };

    readonly Dictionary<ProfileTab, HashSet<string>> seen;

    public ProfileStats()
    {
        var stored = new JsonDictionary(Json.Deserialize(Prefs.GetString(PROFILE_STATS_DATA, "{}")) as Dictionary<string, object?>);
        seen = keys.ToDictionary(list => list.Key, list => (stored.getList(list.Value) ?? []).Select(Json.TextOf).ToHashSet());
    }

    public static DailyAverageAggregateCalculator PostsMade => new("Average Wall Posts Made Per Day");

    static DailyAverageAggregateCalculator PostsReceived => new("Average Wall Posts Received Per Day");

    /// <summary>When posts were last counted. One that an earlier start has left is never before the beginning of this day.</summary>
    DateTime WallPostCheckDate
    {
        get
        {
            if (field > DateTime.MinValue) return field;
            var today = DateTimeCheat.UtcNow.Date;
            return StoredTimes.StoredTime(WALL_POST_CHECK_DATE) is var date && date > today ? date : today;
        }
        set => Prefs.SetString(WALL_POST_CHECK_DATE, StoredText.Of(field = value));
    }

    public static void AddFacts(Player player, Dictionary<string, object?> facts)
    {
        facts["average_wall_posts_received_per_day"] = PostsReceived.Average;
        facts["average_wall_posts_made_per_day"] = PostsMade.Average;
        if (!SocialManager.Exists || SocialManager.Instance.MyProfile is not { } own) return;
        (facts["friends"], facts["followers"], facts["following"]) = (own.friends.Count, own.followers.Count, own.following.Count);
        (facts["best_balance_ever"], facts["biggest_win_ever"]) = (own.bestBalance, own.biggestWin);
    }

    public void UpdatePlayerStats(PlayerProfile own)
    {
        var (since, now) = (WallPostCheckDate, DateTimeCheat.UtcNow);
        PostsReceived.Calculate(own.WallPosts.Count(post => JsonDictionary.ConvertToUTC(post.timestamp) is var time && time >= since && time <= now));
        WallPostCheckDate = DateTimeCheat.UtcNow;

        foreach (var (list, ids) in seen)
            foreach (var entry in own.Listed(list)) entry.isNew = !entry.me && !ids.Contains(IdOf(entry));

        // a friend who stays on as a follower is no news
        var friends = own.friends.ConvertAll(IdOf);
        seen[ProfileTab.Friends].IntersectWith(friends);
        seen[ProfileTab.Followers].UnionWith(friends);
        seen[ProfileTab.WallPost].IntersectWith(own.WallPosts.Select(IdOf));
    }

    /// <summary>How many entries of one of the player's lists are new.</summary>
    public int NewIn(PlayerProfile own, ProfileTab list) =>
        seen.TryGetValue(list, out var ids) ? own.Listed(list).Count(entry => !entry.me && !ids.Contains(IdOf(entry))) : 0;

    /// <summary>All that is new on the player's page.</summary>
    public int NewActivity(PlayerProfile own) => seen.Keys.Sum(list => NewIn(own, list));

    /// <summary>Takes one entry for seen while the game runs.</summary>
    public void MarkAsSeen(ProfileTab list, string id)
    {
        if (seen.TryGetValue(list, out var ids)) ids.Add(id);
    }

    /// <summary>The entries keep their marks until the next update.</summary>
    public void MarkAsSeen(PlayerProfile own, ProfileTab list)
    {
        if (NewIn(own, list) == 0) return;
        seen[list].UnionWith(own.Listed(list).Select(IdOf));
        Prefs.SetString(PROFILE_STATS_DATA, Json.Serialize(seen.ToDictionary(ids => keys[ids.Key], ids => ids.Value.ToList())));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    public void ClearStats()
    {
        foreach (var ids in seen.Values) ids.Clear();
        Prefs.DeleteKey(PROFILE_STATS_DATA);
    }

    static string IdOf(PlayerMember entry) => entry is WallPost post ? Json.TextOf(post.timestamp) : entry.MemberId;
}
