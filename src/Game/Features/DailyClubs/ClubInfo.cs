namespace Brightwin;

/// <summary>A member of a daily club with the points that he has earned for it. The bonuses and yesterday's rank come only with the player's own entry.</summary>
public sealed class ClubMember : PlayerMember
{
    /// <summary>The most points that a member can earn in a day.</summary>
    public const int MAX_DAILY_CONT = 20_000;

    public decimal contribution { get; private set; }

    public int prevContribution { get; private set; }

    /// <summary>From 1, by the points of today.</summary>
    public int rank { get; set; }

    public int prevRank { get; private set; }

    /// <summary>All that he has won as one of the best, up to today and up to the day before.</summary>
    public decimal mvpBonus { get; private set; }

    public decimal prevMvpBonus { get; private set; }

    public override void LoadData(JsonDictionary data)
    {
        base.LoadData(data);
        (contribution, prevContribution) = (data.getDecimal("contribution"), data.getInt("previous_contribution"));
        if (me) (prevRank, mvpBonus, prevMvpBonus) = (data.getInt("previous_rank"), data.getDecimal("mvp_bonus"), data.getDecimal("previous_mvp_bonus"));
    }

    /// <summary>The members of a list, the best of today first, with their ranks.</summary>
    public static List<ClubMember> Ranked(IEnumerable<JsonDictionary> entries)
    {
        List<ClubMember> members = [.. entries.Select(Read).OrderByDescending(member => member.contribution)];
        for (var i = 0; i < members.Count; i++) members[i].rank = i + 1;
        return members;
    }

    static ClubMember Read(JsonDictionary entry)
    {
        var member = new ClubMember();
        member.LoadData(entry);
        return member;
    }
}

/// <summary>A post on a club's wall. Its writer need not be known from elsewhere.</summary>
public sealed class ClubWallPost : WallPost
{
    public override void LoadData(JsonDictionary data)
    {
        (MemberId, name) = (data.getString("poster")!, data.getString("name", "unknown")!);
        (message, timestamp) = (data.getString("message")!, data.getInt("timestamp"));
    }
}

/// <summary>A daily club as a reply describes it, without those whom the player has blocked.</summary>
public sealed class ClubInfo
{
    const int BestOfADay = 10;

    public readonly string name, publicId;
    public readonly decimal score, prevScore;

    /// <summary>The club's place among all of yesterday.</summary>
    public readonly int prevRank;

    public readonly int vacancies, membersCountIncludingHackers;

    /// <summary>The player's own club, and not one that he only looks at.</summary>
    public readonly bool isUserClub;

    /// <summary>The best of today first.</summary>
    public readonly List<ClubMember> members;

    /// <summary>The best of yesterday first; only for the player's own club.</summary>
    public readonly List<ClubMember> topPrevoiusDay = [];

    public ClubInfo(JsonDictionary reply, bool isUserClub = true)
    {
        this.isUserClub = isUserClub;
        (name, publicId) = (reply.getString("name")!, reply.getString("public_id")!);
        (score, prevScore) = (reply.getDecimal("score"), reply.getDecimal("previous_score"));
        (rank, prevRank) = (reply.getInt("leaderboard_rank"), reply.getInt("previous_leaderboard_rank"));
        (vacancies, membersCountIncludingHackers) = (reply.getInt("vacancies"), reply.getInt("members_count"));
        members = ClubMember.Ranked(reply.getRecords("members").Where(entry => !SocialManager.Instance.IsBlockedPlayer(entry.getString("m_id")!)));
        userMemberInfo = members.FindLast(member => member.me);
        if (userMemberInfo is not null) topPrevoiusDay = [.. members.OrderByDescending(member => member.prevContribution).Take(BestOfADay)];
        TakePosts(reply);
        wallPosts.Reverse();
    }

    /// <summary>The club's place among all of today.</summary>
    public int rank { get; set; }

    public ClubMember? userMemberInfo { get; }

    /// <summary>The player's place in it yesterday, or 0.</summary>
    public int clubUserPrevRank => userMemberInfo is not { } own ? 0 : own.prevRank > 0 ? own.prevRank : topPrevoiusDay.IndexOf(own) + 1;

    public int MembersCount => members.Count;

    /// <summary>The newest first, without those whose writers the player can't see.</summary>
    public List<ClubWallPost> wallPosts { get; private set; } = [];

    /// <summary>The reply that this was read from knows less of the wall than the one before.</summary>
    public void KeepPosts(ClubInfo before) => wallPosts = before.wallPosts;

    public void TakePosts(JsonDictionary reply) => wallPosts = SocialManager.Instance.GetProcessedMemberList<ClubWallPost>(reply, "club_posts") ?? wallPosts;
}
