namespace Brightwin;

/// <summary>A member of a daily club. The bonus totals and yesterday's rank come only with the player's own entry.</summary>
public sealed class ClubMember : PlayerMember
{
    /// <summary>The most points that a member can earn in a day.</summary>
    public const int MAX_DAILY_CONT = 20_000;

    public decimal contribution, mvpBonus, prevMvpBonus;
    public int prevContribution, rank, prevRank;

    public override void LoadData(JsonDictionary data)
    {
        base.LoadData(data);
        (contribution, prevContribution) = (data.getDecimal("contribution"), data.getInt("previous_contribution"));
        if (me) (mvpBonus, prevMvpBonus, prevRank) = (data.getDecimal("mvp_bonus"), data.getDecimal("previous_mvp_bonus"), data.getInt("previous_rank"));
    }
}

/// <summary>A post on a daily club's wall; it brings its writer's name along.</summary>
public sealed class ClubWallPost : WallPost
{
    public override void LoadData(JsonDictionary data) =>
        (MemberId, name, message, timestamp) = (data.getString("poster")!, data.getString("name", "unknown")!, data.getString("message")!, data.getInt("timestamp"));
}

/// <summary>A row of a leaderboard, with the reward that its place pays.</summary>
public sealed record ClubStat(string publicId, int rank, string name, decimal points, bool myClub, decimal prizePoints);

/// <summary>A daily club as a reply describes it, without those whom the player has blocked.</summary>
public sealed class ClubInfo
{
    const int TopOfADay = 10;

    public readonly string name, publicId;
    public readonly decimal score, prevScore;
    public readonly int vacancies, membersCountIncludingHackers;

    /// <summary>Today's best first.</summary>
    public readonly List<ClubMember> members;

    /// <summary>Of the player's own club only.</summary>
    public readonly List<ClubMember> topPrevoiusDay;

    public readonly ClubMember? userMemberInfo;

    public int rank;
    public List<ClubWallPost> wallPosts;

    public ClubInfo(JsonDictionary reply)
    {
        var social = SocialManager.Instance;
        (name, publicId, score, prevScore) = (reply.getString("name")!, reply.getString("public_id")!, reply.getDecimal("score"), reply.getDecimal("previous_score"));
        (rank, vacancies, membersCountIncludingHackers) = (reply.getInt("leaderboard_rank"), reply.getInt("vacancies"), reply.getInt("members_count"));
        wallPosts = [.. Enumerable.Reverse(social.GetProcessedMemberList<ClubWallPost>(reply, "club_posts"))];
        members = [.. reply.getRecords("members").Select(Read).Where(member => !social.IsBlockedPlayer(member.MemberId)).OrderByDescending(member => member.contribution)];
        foreach (var (index, member) in members.Index()) member.rank = index + 1;
        userMemberInfo = members.FindLast(member => member.me);
        topPrevoiusDay = userMemberInfo is null ? [] : [.. members.OrderByDescending(member => member.prevContribution).Take(TopOfADay)];
    }

    static ClubMember Read(JsonDictionary entry)
    {
        var member = new ClubMember();
        member.LoadData(entry);
        return member;
    }
}
