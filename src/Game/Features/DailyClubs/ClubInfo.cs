namespace Brightwin;

/// <summary>A member of a daily club. Yesterday's rank comes only with the player's own entry.</summary>
public sealed record ClubMember(string MemberId, bool me, decimal contribution, int prevContribution, int prevRank)
{
    /// <summary>The most points that a member can earn in a day.</summary>
    public const int MAX_DAILY_CONT = 20_000;

    public static ClubMember Read(JsonDictionary entry) => new(
        entry.getString("m_id")!, entry.getBool("me"), entry.getDecimal("contribution"), entry.getInt("previous_contribution"), entry.getInt("previous_rank"));
}

/// <summary>The player's daily club as a reply describes it, without those whom he has blocked.</summary>
public sealed class ClubInfo(JsonDictionary reply)
{
    public readonly string name = reply.getString("name")!;
    public readonly decimal score = reply.getDecimal("score"), prevScore = reply.getDecimal("previous_score");

    /// <summary>The club's place among all of yesterday.</summary>
    public readonly int prevRank = reply.getInt("previous_leaderboard_rank");

    public readonly List<ClubMember> members =
        [.. reply.getRecords("members").Select(ClubMember.Read).Where(member => !SocialManager.Instance.IsBlockedPlayer(member.MemberId))];

    public ClubMember? userMemberInfo => members.FindLast(member => member.me);
}
