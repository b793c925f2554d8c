/*
 * Checks the rewards of a daily club, its challenges and the points members add to it. Tests of
 * single rules hand made-up replies straight to ClubRewards or Challenge inside a TestGame. The
 * others put a PlayerDevice on a GameServer: what one Does call asks for is looked at in a later
 * one, after the reply. Where days matter, the server's Clock reads the local variable now, so
 * assigning to it moves the server to another day.
 */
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
        // Milestone 1 lies at 500 and was passed before the first reply, so 600 points offer
        // nothing. Going to 1200 passes milestone 2 at 1000.
        Sync(1, score: 1200);
        // Only the first 2 pays: 0 and 13 lie outside the milestones, 1 was passed before he
        // began, 3 isn't reached yet, and the second 2 is already paid. The payment is 25 times
        // the reward_multiplier of 2.
        foreach (var milestone in (int[])[0, 1, 2, 2, 3, 13]) rewards.collectClubMilestoneBonus(milestone);
        Assert.Equal(2 * 25, game.Player.credits - before);

        // 2000 points reach three milestones. On day 1 the first is past and the second paid,
        // which leaves 1 open; a reply of day 2 opens all 3 anew. A reply without a date doesn't
        // change the day, and a repeated day 2 adds nothing.
        foreach (var day in days.Split(' ')) Sync(int.Parse(day), score: 2000);
        Assert.Equal(open, rewards.availableClubMilestoneBonus);

        void Sync(int day, int score)
        {
            var reply = new JsonDictionary(new() { ["score"] = score, ["reward_multiplier"] = 2 });
            rewards.Take(reply, new(reply), day == 0 ? null : new DateTime(2026, 6, day));
        }
    }

    /// <summary>He begins on day 1 with sums of 300 and 40 from before. Yesterday's bonuses can be collected once; those of earlier days are past.</summary>
    [Theory]
    [InlineData(2, 3000, 800)]
    [InlineData(4, 0, 0)]
    public void Bonuses_of_the_latest_day_are_paid_once(int day, int rank, int mvp)
    {
        using var game = new TestGame();
        var (rewards, before) = (new ClubRewards(), game.Player.credits);
        // The first reply only sets the starting point: its sums exceed the earlier ones by 300
        // and 40, yet nothing may be offered for that.
        Sync(1, (300, 0), (40, 0));
        Assert.Equal((0, 0), (rewards.availableClubRankBonus, rewards.availableClubMvpBonus));
        // The sums grow alike in both cases, and the earlier sums tell what belongs to yesterday.
        // On day 2, 3300 - 300 = 3000 and 840 - 40 = 800 are due. On day 4 the earlier sums equal
        // the present ones, so the growth is older and lapses.
        Sync(day, (300 + 3000, 3300 - rank), (40 + 800, 840 - mvp));
        for (var i = 0; i < 2; i++)
        {
            rewards.collectClubRankBonus();
            rewards.collectClubMvpBonus();
        }
        Assert.Equal(rank + mvp, game.Player.credits - before);

        void Sync(int day, (int Now, int Before) rank, (int Now, int Before) mvp)
        {
            // The rank sums belong to the club and stand at the top of the reply, the MVP sums in
            // the member entry marked as me.
            var own = new Dictionary<string, object?> { ["m_id"] = "7", ["me"] = true, ["mvp_bonus"] = mvp.Now, ["previous_mvp_bonus"] = mvp.Before };
            var reply = new JsonDictionary(new() { ["rank_bonus"] = rank.Now, ["previous_rank_bonus"] = rank.Before, ["members"] = new List<object?> { own } });
            rewards.Take(reply, new(reply), new DateTime(2026, 6, day));
        }
    }

    /// <summary>
    /// The leaderboard comes unsorted, so the places have to be worked out from the contributions:
    /// member 3 with 7 points is first, 4 with 5 second, 2 with 3 third. An empty leaderboard gives
    /// an empty list.
    /// </summary>
    [Fact]
    public void A_challenge_ranks_the_contributors_of_both_clubs()
    {
        using var game = new TestGame();
        var challenge = new Challenge(new(Json.Deserialize(
            """
            {"type": "tournament_winnings", "my_club": {"score": 15, "leaderboard": [{"m_id": "2", "contribution": 3}, {"m_id": "3", "contribution": 7}, {"m_id": "4", "contribution": 5}]},
             "other_club": {"public_id": "9", "name": "Lucky Bells", "score": 8, "leaderboard": []}}
            """) as Dictionary<string, object?>));
        Assert.Equal(ClubChallengeType.TOURNAMENT_WINNINGS, challenge.challengeType);
        Assert.Equal(["3 1", "4 2", "2 3"], challenge.challengeContributors.Select(member => $"{member.MemberId} {member.rank}"));
        Assert.Equal(("9", 8, 0), (challenge.oppoClubPublicId, challenge.oppoClubScore, challenge.oppoChallengeContributors.Count));
    }

    /// <summary>The game ends before the answer to the first points comes, and begins again at once, after midnight or in another club.</summary>
    [Theory]
    [InlineData(0, false, 150, 0)]
    [InlineData(1, false, 50, 100)]
    [InlineData(0, true, 50, 0)]
    public void Points_whose_answer_was_lost_count_once(int days, bool moves, int today, int yesterday)
    {
        var now = new DateTime(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);
        using var server = new GameServer { Clock = () => now, FirstSeed = 7 };
        using var ann = Ann(server);
        ann.Does(() => ClubManager.Instance.sync(force: true));
        var stored = (0, 0, "");
        // The ledger is copied in the same step as the contribution, because the next step would
        // already find the reply taken in.
        ann.Does(() =>
        {
            ClubManager.Instance.contribute(100, ContributionCondition.BIG_WIN);
            stored = (ClubLedger.Current.unsentContribution, ClubLedger.Current.parcelContribution, ClubLedger.Current.parcel);
        });
        // Now the ledger looks as if the reply had never come, although the server has counted the
        // 100 points. The parcel is put back with the amounts, so that the repeat is the same
        // parcel and not a new one.
        ann.Does(() => (ClubLedger.Current.unsentContribution, ClubLedger.Current.parcelContribution, ClubLedger.Current.parcel) = stored);
        now = now.AddDays(days);
        ann.Does(() => ServerHandler.Instance.RequestDataFlush());
        // Whichever of 9 and 10 isn't her present club is joined, so this is a real move wherever
        // she started.
        if (moves) ann.Does(() => ClubManager.Instance.JoinClub(ClubManager.Instance.userClubInfo!.publicId == "9" ? "10" : "9"));
        ann.Does(() => ClubManager.Instance.contribute(50, ContributionCondition.LEVEL_UP));
        ann.Does(() =>
        {
            // On the same day 100 and 50 make 150, not 250. A day later the 100 are yesterday's.
            // In another club only the new 50 show. In each case nothing may be left unsent.
            var own = ClubManager.Instance.userClubInfo!.userMemberInfo!;
            Assert.Equal((today, yesterday, 0), (own.contribution, own.prevContribution, ClubLedger.Current.unsentContribution));
        });
    }

    /// <summary>
    /// The replies are held and then fired by hand in reverse order. The newest request has to win
    /// in both places: the joined club over the older sync, and club 12 over club 11.
    /// </summary>
    [Fact]
    public void A_reply_that_comes_after_a_later_one_does_not_bring_back_the_old_club_nor_the_one_visited_before()
    {
        using var server = new GameServer { FirstSeed = 7 };
        using var ann = Ann(server);
        ann.Does(() => ClubManager.Instance.sync(force: true));
        var club = "";
        ann.Does(() =>
        {
            OpenRequests.AreHeld = true;
            club = ClubManager.Instance.userClubInfo!.publicId == "9" ? "10" : "9";
            ClubManager.Instance.sync(force: true);
            ClubManager.Instance.JoinClub(club);
            ClubManager.Instance.GetClubInformation("11");
            ClubManager.Instance.GetClubInformation("12");
        });
        ann.Does(() =>
        {
            // Reverse reads the whole sequence before the first callback runs, so a callback that
            // ends its handler can't disturb the loop.
            foreach (var late in Find.All<NetworkThreadingHandler>().Select(one => one.Request_!).Where(one => one.uri.Contains("/clubs/")).Reverse()) late.fireCallback();
            Assert.Equal((club, "12"), (ClubManager.Instance.userClubInfo!.publicId, ClubManager.Instance.visitedClubInfo!.publicId));
        });
    }

    /// <summary>
    /// A score exactly on a threshold has reached it: 499 still works towards milestone 1 at 500,
    /// while 500 already lies between 500 and 1000. Milestone 12 is the last, so a million keeps it
    /// and its goal.
    /// </summary>
    [Fact]
    public void Scores_lead_to_the_next_milestone_and_places_are_worth_ten_prizes()
    {
        (decimal Score, int Milestone, int Last, int Next)[] cases = [(499, 1, 0, 500), (500, 2, 500, 1000), (1_000_000, 12, 500_000, 1_000_000)];
        foreach (var (score, milestone, last, next) in cases)
            Assert.Equal((milestone, last, next), (ClubRewards.getMilestoneFromClubsScore(score), ClubRewards.lastThreshold(score), ClubRewards.nextThreshold(score)));
        using var game = new TestGame();
        var rewards = new ClubRewards();
        Assert.Equal([0, 50_000, 2500, 0], ((int[])[0, 1, 10, 11]).Select(rewards.getClubRankReward));
        Assert.Equal([0, 25_000, 0], ((int[])[0, 12, 13]).Select(rewards.getRewardForMilestone));
    }

    [Fact]
    public void A_days_end_brings_bonuses_once_and_another_club_has_its_own_wall_and_members()
    {
        var now = new DateTime(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);
        using var server = new GameServer { Clock = () => now, FirstSeed = 7 };
        using var ann = Ann(server);
        ann.Does(() => ClubManager.Instance.sync(force: true));
        ann.Does(() => Assert.Equal((0m, 0m, 1), (Rewards().availableClubRankBonus, Rewards().availableClubMvpBonus, Rewards().numRewards)));
        // Enough points to put the club in first place, which is worth the 50,000 expected after
        // midnight.
        ann.Does(() => ClubManager.Instance.contribute(20_000, ContributionCondition.BIG_WIN));

        now = now.AddDays(1);
        ann.Does(() => ClubManager.Instance.sync(force: true));
        ann.Does(() =>
        {
            Assert.Equal((50_000m, 5000m), (Rewards().availableClubRankBonus, Rewards().availableClubMvpBonus));
            Assert.NotEqual(0, Rewards().availablePrevClubMilestoneBonus);
            var before = App.Player.credits;
            // Each collect runs twice, and the second must pay nothing. 50,000 and 5000 are the
            // bonuses checked above; the other 1250 come from yesterday's milestone 7 and the
            // welcome bonus.
            for (var time = 0; time < 2; time++)
            {
                Rewards().collectClubRankBonus();
                Rewards().collectClubMvpBonus();
                Rewards().collectYesterdayClubMilestoneBonus(7);
                Rewards().ClubsWelcomeBonusCollect();
            }
            Assert.Equal(50_000 + 5000 + 750 + 500, App.Player.credits - before);
            ClubManager.Instance.GetLeaderboards();
        });

        var other = "";
        ann.Does(() =>
        {
            var boards = ClubManager.Instance.Leaderboards;
            Assert.Equal((10, true, 1), (boards.leaderboard.Count, boards.leaderboardPrev[0].myClub, boards.LeaderboardPrevUserClubStat!.rank));
            other = boards.leaderboardPrev[1].publicId;
            ClubManager.Instance.GetClubInformation(other);
        });
        ann.Does(() =>
        {
            Assert.Equal((other, false, 12), (ClubManager.Instance.visitedClubInfo!.publicId, ClubManager.Instance.visitedClubInfo.isUserClub, ClubManager.Instance.visitedClubInfo.MembersCount));
            ClubManager.Instance.JoinClub(other);
        });
        ann.Does(() => ClubManager.Instance.ClubWallPost(other, "Damn, hello"));
        ann.Does(() =>
        {
            // Joining turns the 12 members seen on the visit into 13. The swear word comes back as
            // stars, and her post stands first on the wall.
            var club = ClubManager.Instance.userClubInfo!;
            Assert.Equal((other, 13, "****, hello", true), (club.publicId, club.MembersCount, club.wallPosts[0].message, club.wallPosts[0].me));
            Assert.Equal((0m, 0m, 0), (Rewards().availableClubRankBonus, Rewards().availableClubMvpBonus, Rewards().availablePrevClubMilestoneBonus));
            Assert.NotEqual(0, ClubManager.NewClubPosts(club));
            ClubManager.ClearNewClubPosts(club);
            Assert.Equal(0, ClubManager.NewClubPosts(club));
        });

        // Null means that no answer has come yet, so a failure also ends the wait and is then
        // caught by the assertion.
        bool? hasArrived = null;
        ann.Does(() =>
        {
            OpenRequests.Unevenness = new FirstReplyLost();
            ClubManager.Instance.ClubWallPost(other, "Who plays tonight?", success => hasArrived = success);
        });
        ann.Awaits(() => hasArrived is not null, "the answer");
        Assert.True(hasArrived);

        static ClubRewards Rewards() => ClubManager.Instance.Rewards;
    }

    [Fact]
    public void A_days_points_are_capped_and_count_as_yesterdays_after_midnight()
    {
        var now = new DateTime(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);
        using var server = new GameServer { Clock = () => now, FirstSeed = 7 };
        using var ann = Ann(server);
        // Of the 25,000 points 5000 lie above the daily cap and are dropped; after midnight the
        // highest contribution is the capped 20,000 too.
        ann.Does(() => ClubManager.Instance.contribute(25_000, ContributionCondition.BIG_WIN));
        ann.Does(() => Assert.Equal(20_000, Own().contribution));

        now = now.AddDays(1);
        ann.Does(() => ClubManager.Instance.sync(force: true));
        ann.Does(() => Assert.Equal((0m, 20_000, 1, 20_000), (Own().contribution, Own().prevContribution, Own().prevRank, ClubLedger.Current.highestContribution)));

        static ClubMember Own() => ClubManager.Instance.userClubInfo!.userMemberInfo!;
    }

    /// <summary>At the level that opens the clubs.</summary>
    static PlayerDevice Ann(GameServer server)
    {
        var ann = new PlayerDevice(server, "Ann");
        ann.Does(() =>
        {
            // The level is set before the notification, so whatever listens to it finds the clubs
            // open.
            App.Player.level = 12;
            NotificationCenter.Post("OnDataReady");
        });
        return ann;
    }
}
