/*
 * Keeps one record for each member id and merges the replies of the social server into it. Update
 * is the main path: it finds or makes the full profile, loads its figures, caches the related
 * members, takes over the relations and reads the lists last. That order counts, because posts and
 * donors are looked up by id among cached members and then filtered by the player's own block
 * marks. What a reply leaves out keeps its former value in most of these steps.
 */
namespace Brightwin;

/// <summary>The members that the social server has told of, and how its replies change them.</summary>
sealed class MemberCache
{
    readonly Dictionary<string, PlayerMember> members = [];

    /// <summary>
    /// Null until the player's record is a full profile; a plain member that Add has stored under
    /// the same id doesn't count.
    /// </summary>
    public PlayerProfile? Own => Find(PlayerMember.Me) as PlayerProfile;

    public IEnumerable<PlayerProfile> Profiles => members.Values.OfType<PlayerProfile>();

    public PlayerMember? Find(string memberId) => members.GetValueOrDefault(memberId);

    public void Clear() => members.Clear();

    /// <summary>The member with the id that the data names; one who is known already stays as he is.</summary>
    public PlayerMember Add(JsonDictionary data)
    {
        var member = new PlayerMember();
        member.LoadData(data);
        return members.TryAdd(member.MemberId, member) ? member : members[member.MemberId];
    }

    public PlayerProfile Update(string memberId, JsonDictionary reply)
    {
        var profile = ProfileOf(memberId);
        if (reply.getDictionary("membership") is { } membership)
        {
            profile.LoadData(new JsonDictionary(membership));
            profile.LastUpdate = DateTimeCheat.UtcNow;
        }
        CachePlayerMembers(reply);
        TakeRelations(profile, reply);
        // A missing list keeps the old one, while an empty list in the reply replaces it with an
        // empty one.
        profile.WallPosts = Listed<WallPost>(reply, "wall_posts") ?? profile.WallPosts;
        profile.LifeTimeDonors = Listed<Donor>(reply, "lifetime_donors") ?? profile.LifeTimeDonors;
        profile.MonthlyDonors = Listed<Donor>(reply, "monthly_donors") ?? profile.MonthlyDonors;
        profile.monthlyDonationReceivedByPlayer = reply.getDecimal("monthly", profile.monthlyDonationReceivedByPlayer);
        profile.lifetimeDonationReceivedByPlayer = reply.getDecimal("total_received_donations", profile.lifetimeDonationReceivedByPlayer);
        profile.needToUpdate = false;
        return profile;
    }

    public void CachePlayerMembers(JsonDictionary reply)
    {
        foreach (var entry in reply.getRecords("related_memberships"))
        {
            var member = new PlayerMember();
            member.LoadData(entry);
            // The player's own entry and entries without an id are passed over. A known member is
            // reloaded in place, so a full profile stays one and whoever holds the object sees the
            // new data.
            if (!member.me && member.MemberId != "" && !members.TryAdd(member.MemberId, member)) members[member.MemberId].LoadData(entry);
        }
    }

    /// <summary>The records of a list that the player may see; null when the reply has no such list.</summary>
    public List<T>? Listed<T>(JsonDictionary reply, string key) where T : PlayerMember, new()
    {
        if (reply.getList(key) is null) return null;
        List<T> all = [];
        foreach (var entry in reply.getRecords(key))
        {
            var member = new T();
            member.LoadData(entry);
            if (member.me) SocialManager.SetPlayerProperties(member);
            // Entries whose member wasn't found have an empty id and drop out. As long as there is
            // no own profile the test compares null with false, so nobody is hidden.
            if (member.MemberId != "" && Own?.IsVisible(member.MemberId) != false) all.Add(member);
        }
        return all;
    }

    /// <summary>
    /// A plain member is replaced by a profile under the same id, which first copies his identity
    /// from him.
    /// </summary>
    PlayerProfile ProfileOf(string memberId)
    {
        if (Find(memberId) is PlayerProfile known) return known;
        var profile = new PlayerProfile { MemberId = memberId };
        if (Find(memberId) is { } plain) profile.LoadData(plain);
        members[memberId] = profile;
        return profile;
    }

    void TakeRelations(PlayerProfile profile, JsonDictionary reply)
    {
        if (profile.me)
        {
            Mark("blocked", Ids("blocked"), (relation, on) => relation.IBlocked = on);
            Mark("blockers", Ids("blockers"), (relation, on) => relation.BlockingMe = on);
        }
        else if (Own is { } own)
        {
            // Another's blockers can just add marks to the player's own profile; they clear none,
            // since this list doesn't tell of all who block the player.
            foreach (var id in Ids("blockers")) own.RelationTo(id).BlockingMe = true;
        }
        // the latest come first
        Mark("following", reply.getRecords("following").Select(entry => entry.getString("following")!).Reverse(), (relation, on) => relation.IFollow = on);
        // MarkOnly puts each id last in turn, so the reversal leaves the first of the reply at the
        // end.
        Mark("followers", Ids("followers").Reverse(), (relation, on) => relation.IsFollowingMe = on);
        foreach (var id in Ids("recruits")) profile.RelationTo(id).IsMyRecruit = true;

        IEnumerable<string> Ids(string key) => (reply.getList(key) ?? []).Select(Json.TextOf);

        void Mark(string key, IEnumerable<string> ids, Action<Relations, bool> mark)
        {
            // Without this test a reply that lacks the list would clear the marks. An empty list
            // does clear them.
            if (reply.getList(key) is not null) profile.MarkOnly(ids, mark);
        }
    }
}
