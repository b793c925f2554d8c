namespace Brightwin;

/// <summary>What two daily clubs compete in.</summary>
public enum ClubChallengeType { CLUB_POINTS, WINNINGS_FROM_BIG_WINS, BONUS_WHEEL_WINNINGS, TOURNAMENT_WINNINGS }

/// <summary>A contest between the player's daily club and another, as a reply describes it.</summary>
public sealed class Challenge
{
    public Challenge(JsonDictionary dataInput)
    {
        challengeType = Array.Find(Enum.GetValues<ClubChallengeType>(), type => type.ToString().ToLowerInvariant() == dataInput.getString("type"));
        var (mine, other) = (new JsonDictionary(dataInput.getDictionary("my_club")), new JsonDictionary(dataInput.getDictionary("other_club")));
        (clubScore, challengeContributors) = (mine.getDecimal("score"), ClubMember.Ranked(mine.getRecords("leaderboard")));
        (oppoClubScore, oppoChallengeContributors) = (other.getDecimal("score"), ClubMember.Ranked(other.getRecords("leaderboard")));
        (oppoClubPublicId, oppoClubName) = (other.getString("public_id")!, other.getString("name")!);
    }

    public ClubChallengeType challengeType { get; }

    public decimal clubScore { get; }

    public decimal oppoClubScore { get; }

    public string oppoClubPublicId { get; }

    public string oppoClubName { get; }

    /// <summary>The best first.</summary>
    public List<ClubMember> challengeContributors { get; set; }

    public List<ClubMember> oppoChallengeContributors { get; set; }
}

/// <summary>How such a contest has ended for the player's club.</summary>
public sealed class ChallengerResult(JsonDictionary dataInput)
{
    public readonly bool win = dataInput.getBool("winner");
    public readonly string oppoClubName = dataInput.getString("opponent")!;
    public readonly decimal reward = dataInput.getDecimal("reward");
}
