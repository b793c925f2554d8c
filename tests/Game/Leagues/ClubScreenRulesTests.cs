/*
 * Checks rules of the club screens that need no running game: the prospect of a rank, places on
 * the race track, who may manage whom, what bars a player from joining, and how chat and log lines
 * become rich text. The tests hand plain Guild, GuildMember and string values to static methods
 * and compare what comes back.
 */
namespace Brightwin.Tests;

public class ClubScreenRulesTests
{
    /// <summary>
    /// Tier 1 has nothing above it, so rank 2 rises from tier 2 but not from tier 1. Rank 0 is no
    /// place at all and stays normal, and 12 is the first of these ranks to go down.
    /// </summary>
    [Theory]
    [InlineData(2, 2, SeasonProspect.promotion)]
    [InlineData(2, 1, SeasonProspect.normal)]
    [InlineData(0, 9, SeasonProspect.normal)]
    [InlineData(11, 9, SeasonProspect.normal)]
    [InlineData(12, 15, SeasonProspect.demotion)]
    public void A_rank_has_its_prospect(int rank, int tier, SeasonProspect prospect) => Assert.Equal(prospect, LeagueTiers.ProspectOf(rank, tier));

    /// <summary>
    /// A place is (points - last) / (first - last), so 200 between 100 and 300 gives 0.5. The 400
    /// behind a leader of 300 would give 1.5 and is capped at 1. Equal points give 0 instead of a
    /// division by zero.
    /// </summary>
    [Theory]
    [InlineData(new[] { 300, 200, 100 }, new[] { 1, 0.5f, 0 })]
    [InlineData(new[] { 300, 400, 100 }, new[] { 1f, 1, 0 })]
    [InlineData(new[] { 50, 50 }, new[] { 0f, 0 })]
    public void Racers_stand_between_the_last_club_and_the_leader(int[] points, float[] places)
    {
        var ranking = Array.ConvertAll(points, one => new Guild { LeaguePoints = one });
        Assert.Equal(places, ranking.Select(club => ClubRaceTrack.CalculateRaceTrackBounds(ranking, club.LeaguePoints)));
    }

    [Fact]
    public void Only_those_of_a_higher_role_manage_a_member()
    {
        GuildMember[] club = [new() { GuildMemberId = 0, GuildMaster = true }, new() { GuildMemberId = 1, Officer = true }, new() { GuildMemberId = 2, Officer = true }, new() { GuildMemberId = 3 }];
        var managed = club.Select(me => string.Concat(club.Where(other => LeaguesUIMemberGridItem.MayManage(me, other)).Select(other => other.GuildMemberId)));
        // One string for each of the four, naming whom he may manage: an officer reaches neither
        // himself nor the other officer.
        Assert.Equal(["123", "3", "3", ""], managed);
    }

    /// <summary>
    /// In the first row all three obstacles hold, in the second two, so the rows fix the order in
    /// which they are checked.
    /// </summary>
    [Theory]
    [InlineData(5, 15, "clubs_vip_required_upper")]
    [InlineData(6, 15, "club_is_full_upper")]
    [InlineData(6, 14, "request_already_sent_upper")]
    public void The_first_obstacle_to_joining_is_told(int vipLevel, int members, string obstacle)
    {
        var club = new Guild { ServerId = 7, requiredVIPLevel = 6, MemberCount = members, maximumMembers = 15, InviteRequired = true };
        Assert.Equal(obstacle, LeaguesUIGuildInfoView.Obstacle(club, new() { PendingGuildRequestId = 7 }, vipLevel));
    }

    [Fact]
    public void What_others_write_is_no_markup_and_the_players_own_tags_are_not_sent()
    {
        // In hex this is FFF799, as 0.969 * 255 rounds to 247 and 0.6 * 255 is 153.
        var tag = new Color(1, 0.969f, 0.6f);
        Assert.Equal($"\n<color=#FFF799>Ann:</color> at 8:00 {Markup.Escape("<size=99>")}\nno sender", LeaguesUIChatView.ChatText(["Ann: at 8:00 <size=99>", "no sender"], tag));
        // Only the first bar parts the name from the text; the second one is kept as written.
        Assert.Equal($"<color=#FFF799>{Markup.Escape("<b>Bo")}</color> left|\n", LeaguesUIChatView.LogText(["<b>Bo| left|"], tag));
        Assert.Equal("a  z", LeaguesUIChatView.WithoutTags("a <b>bold</b> z"));
    }
}
