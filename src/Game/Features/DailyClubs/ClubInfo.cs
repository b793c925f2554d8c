namespace Brightwin;

/// <summary>A member of a daily club, with his points. His bonuses and yesterday's rank come only with the player's own entry.</summary>
public sealed class ClubMember : PlayerMember
{
    /// <summary>The most points that a member can earn in a day.</summary>
    public const int MAX_DAILY_CONT = 20_000;

    public decimal contribution { get; private set; }

    public int prevContribution { get; private set; }

    /// <summary>From 1, by today's points.</summary>
    public int rank { get; set; }

    /// <summary>All that he has earned by his places, and what it was a day ago.</summary>
    public decimal mvpBonus { get; private set; }

    public decimal prevMvpBonus { get; private set; }

    public int prevRank { get; private set; }

    public override void LoadData(JsonDictionary data)
    {
        base.LoadData(data);
        (contribution, prevContribution) = (data.getDecimal("contribution"), data.getInt("previous_contribution"));
        if (me) (mvpBonus, prevMvpBonus, prevRank) = (data.getDecimal("mvp_bonus"), data.getDecimal("previous_mvp_bonus"), data.getInt("previous_rank"));
    }

    /// <summary>The members of a list in the order of their points, with their ranks.</summary>
    public static List<ClubMember> Ranked(IEnumerable<JsonDictionary> entries)
    {
        var members = entries.Select(entry =>
        {
            var member = new ClubMember();
            member.LoadData(entry);
            return member;
        }).OrderByDescending(member => member.contribution).ToList();
        foreach (var (index, member) in members.Index()) member.rank = index + 1;
        return members;
    }
}

/// <summary>A post on the wall of a daily club.</summary>
public sealed class ClubWallPost : WallPost
{
    public override void LoadData(JsonDictionary data) =>
        (MemberId, name, message, timestamp) = (data.getString("poster")!, data.getString("name", "unknown")!, data.getString("message")!, data.getInt("timestamp"));
}

/// <summary>A club's line in a leaderboard.</summary>
/// <param name="prizePoints">What its members get for this place.</param>
public sealed record ClubStat(string publicId, int rank, string name, decimal points, bool myClub, decimal prizePoints);

/// <summary>A daily club as a reply describes it, without those whom the player has blocked.</summary>
public sealed class ClubInfo(JsonDictionary reply, bool isUserClub = true)
{
    const int MostOfYesterday = 10;

    public readonly string publicId = reply.getString("public_id")!, name = reply.getString("name")!;
    public readonly decimal score = reply.getDecimal("score"), prevScore = reply.getDecimal("previous_score");

    /// <summary>The club's place among all of yesterday.</summary>
    public readonly int prevRank = reply.getInt("previous_leaderboard_rank");

    public readonly int vacancies = reply.getInt("vacancies"), membersCountIncludingHackers = reply.getInt("members_count");

    public readonly bool isUserClub = isUserClub;

    public readonly List<ClubMember> members =
        ClubMember.Ranked(reply.getRecords("members").Where(entry => !SocialManager.Instance.IsBlockedPlayer(entry.getString("m_id")!)));

    /// <summary>The club's place among all of today.</summary>
    public int rank { get; set; } = reply.getInt("leaderboard_rank");

    /// <summary>The newest first.</summary>
    public List<ClubWallPost> wallPosts { get; set; } = Enumerable.Reverse(SocialManager.Instance.GetProcessedMemberList<ClubWallPost>(reply, "club_posts")).ToList();

    public int MembersCount => members.Count;

    public ClubMember? userMemberInfo => members.FindLast(member => member.me);

    /// <summary>The best of yesterday; only the player's own club tells them.</summary>
    public List<ClubMember> topPreviousDay => userMemberInfo is null ? [] : [.. members.OrderByDescending(member => member.prevContribution).Take(MostOfYesterday)];
}
