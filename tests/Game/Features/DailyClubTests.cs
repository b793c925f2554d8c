using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class DailyClubTests
{
    [Theory]
    [InlineData(499, 1, 0, 500)]
    [InlineData(500, 2, 500, 1000)]
    [InlineData(1_000_000, 12, 500_000, 1_000_000)]
    public void A_score_lies_between_two_milestones(int score, int milestone, int last, int next) =>
        Assert.Equal((milestone, last, next), (ClubRewards.getMilestoneFromClubsScore(score), (int)ClubRewards.lastThreshold(score), (int)ClubRewards.nextThreshold(score)));

    /// <summary>He begins on day 1 at 600 points, and collects the milestone of 1000. Then come replies of these days, 0 without a date.</summary>
    [Theory]
    [InlineData("1", 1, 0)]
    [InlineData("0 1", 1, 0)]
    [InlineData("2", 3, 2)]
    [InlineData("0 2 2", 3, 2)]
    [InlineData("3", 3, 0)]
    public void The_ledger_follows_the_ranking_days(string days, int today, int yesterday)
    {
        using var game = new TestGame();
        var (rewards, before) = (new ClubRewards(), game.Player.credits);
        Sync(1, score: 600, previous: 4000);
        Assert.Equal((1, 0m), (rewards.Count, rewards.availableClubRankBonus));
        Sync(1, score: 1200, previous: 4000);
        foreach (var milestone in (int[])[1, 2, 2, 3, 13]) rewards.collectClubMilestoneBonus(milestone);
        for (var i = 0; i < 2; i++) rewards.ClubsWelcomeBonusCollect();
        Assert.Equal(2 * (25 + 500), game.Player.credits - before);

        foreach (var day in days.Split(' ')) Sync(int.Parse(day), score: 2000, previous: 4000);
        Assert.Equal((today, yesterday), (rewards.availableClubMilestoneBonus, rewards.availablePrevClubMilestoneBonus));

        void Sync(int day, int score, int previous)
        {
            var reply = new JsonDictionary(new() { ["score"] = score, ["previous_score"] = previous, ["rank_bonus"] = 300, ["reward_multiplier"] = 2 });
            rewards.Take(reply, new(reply), day == 0 ? null : new DateTime(2026, 6, day));
        }
    }

    [Fact]
    public void A_day_in_a_club_brings_its_rank_and_mvp_bonus_and_another_club_begins_anew()
    {
        var now = new DateTime(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);
        using var server = new GameServer { Clock = () => now, FirstSeed = 7 };
        using var ann = new PlayerDevice(server, "Ann");
        ann.Does(() =>
        {
            App.Player.level = 12;
            NotificationCenter.Post("OnDataReady");
        });
        ann.Does(() => Clubs().contribute(25_000, ContributionCondition.BIG_WIN));
        ann.Does(() => Clubs().ClubWallPost(Clubs().userClubInfo!.publicId, "Hello"));
        ann.Does(() => Assert.Equal((20_000m, "Hello", 0), (Clubs().userClubInfo!.members[0].contribution, Clubs().userClubInfo!.wallPosts[0].message, Clubs().newClubChatMessages)));

        now = now.AddDays(1);
        ann.Does(() => Clubs().sync(force: true));
        ann.Does(() => Clubs().GetLeaderboards());
        ann.Does(() =>
        {
            var (clubs, before) = (Clubs(), App.Player.credits);
            Assert.Equal((10, clubs.leaderboardPrev[0]), (clubs.leaderboard.Count, clubs.LeaderboardPrevUserClubStat));
            for (var i = 0; i < 2; i++)
            {
                clubs.Rewards.collectClubRankBonus();
                clubs.Rewards.collectClubMvpBonus();
            }
            Assert.Equal(55_000, App.Player.credits - before);
            Assert.True(clubs.Rewards.availableClubMilestoneBonus > 0);
            clubs.JoinClub("7");
        });
        ann.Does(() => Assert.Equal(("7", 0), (Clubs().userClubInfo!.publicId, Clubs().Rewards.availableClubMilestoneBonus)));

        static ClubManager Clubs() => ClubManager.Instance;
    }
}
