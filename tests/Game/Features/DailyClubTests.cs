using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class DailyClubTests
{
    /// <summary>He begins on day 1 at 600 points, and collects the milestone of 1000. Then come replies of these days, 0 without a date.</summary>
    [Theory]
    [InlineData("1", 1)]
    [InlineData("0 1", 1)]
    [InlineData("2", 3)]
    [InlineData("0 2 2", 3)]
    public void The_ledger_follows_the_ranking_days(string days, int open)
    {
        using var game = new TestGame();
        var (rewards, before) = (new ClubRewards(), game.Player.credits);
        Sync(1, score: 600);
        Assert.Equal(0, rewards.availableClubMilestoneBonus);
        Sync(1, score: 1200);
        foreach (var milestone in (int[])[0, 1, 2, 2, 3, 13]) rewards.collectClubMilestoneBonus(milestone);
        Assert.Equal(2 * 25, game.Player.credits - before);

        foreach (var day in days.Split(' ')) Sync(int.Parse(day), score: 2000);
        Assert.Equal(open, rewards.availableClubMilestoneBonus);

        void Sync(int day, int score)
        {
            var reply = new JsonDictionary(new() { ["score"] = score, ["reward_multiplier"] = 2 });
            rewards.Take(reply, new(reply), day == 0 ? null : new DateTime(2026, 6, day));
        }
    }

    [Fact]
    public void A_days_points_are_capped_and_count_as_yesterdays_after_midnight()
    {
        var now = new DateTime(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);
        using var server = new GameServer { Clock = () => now, FirstSeed = 7 };
        using var ann = new PlayerDevice(server, "Ann");
        ann.Does(() =>
        {
            App.Player.level = 12;
            NotificationCenter.Post("OnDataReady");
        });
        ann.Does(() => ClubManager.Instance.contribute(25_000, ContributionCondition.BIG_WIN));
        ann.Does(() => Assert.Equal(20_000, Own().contribution));

        now = now.AddDays(1);
        ann.Does(() => ClubManager.Instance.sync(force: true));
        ann.Does(() => Assert.Equal((0m, 20_000, 1, 20_000), (Own().contribution, Own().prevContribution, Own().prevRank, ClubLedger.Current.highestContribution)));

        static ClubMember Own() => ClubManager.Instance.userClubInfo!.userMemberInfo!;
    }
}
