/*
 * Plays two games against one server to check what the players see of each other, what they may
 * not touch, and what restored progress carries over. Every step for a player goes through his
 * PlayerDevice, which runs it on his game's own thread and then steps some frames so that replies
 * can arrive. A result is therefore mostly read in a later step than the one that asked for it.
 * Reloads fetches the own profile and inbox headlines anew, which is how one player learns what
 * the other has done. A failed assertion inside a step is thrown again on the test's thread.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

/// <summary>Two real players, each with a game and a data folder of his own, against one server.</summary>
public sealed class TwoPlayersTests : IDisposable
{
    readonly GameServer server = new();
    readonly PlayerDevice ann, bob;

    public TwoPlayersTests() => (ann, bob) = (new(server, "Ann"), new(server, "Bob"));

    /// <summary>
    /// This is looked up at each use because the instance depends on the running thread: inside
    /// ann.Does it is Ann's, inside bob.Does it is Bob's. Outside such a step it would belong to
    /// neither.
    /// </summary>
    static SocialManager Social => SocialManager.Instance;

    static InboxClient Inbox => ProfilesManager.Inbox;

    /// <summary>
    /// The players go first, as their games still run on their own threads and talk to the server
    /// until they are closed.
    /// </summary>
    public void Dispose()
    {
        ann.Dispose();
        bob.Dispose();
        server.Dispose();
    }

    [Fact]
    public void They_follow_write_and_block()
    {
        // Ann writes on the wall and in private before Bob has loaded anything, so his single
        // reload must bring the follower, the post with "idiot" masked by five stars, and one
        // unread conversation.
        ann.Does(() => Social.FollowMember(bob.Id));
        ann.Does(() => Social.WallPost(bob.Id, "Hello, idiot"));
        ann.Does(() => Inbox.SendPrivateMessage(bob.Number, "For your eyes", _ => { }));
        bob.Reloads();
        bob.Does(() =>
        {
            Assert.Equal(["Ann"], Social.MyProfile!.followers.Select(member => member.name));
            Assert.Equal([("Ann", "Hello, *****")], Social.MyProfile.WallPosts.Select(post => (post.name, post.message)));
            Assert.Equal(1, Inbox.GetUnreadConversationCount());
            Social.FollowMember(ann.Id);
            Inbox.GetConversation(ann.Number, _ => { });
        });
        // Opening the conversation marks it as read, but only the reply brings its text, so the
        // count of 0 and the message are checked in a step of their own.
        bob.Does(() => Assert.Equal((0, "For your eyes"), (Inbox.GetUnreadConversationCount(), Inbox.KnownConversation(ann.Number)![0].MessageText)));
        ann.Reloads();
        ann.Does(() => Assert.Equal("friends", Social.MyProfile!.GetRelation(bob.Id)));

        bob.Does(() => Social.BlockMember(ann.Id));
        // It starts as true so that the check below passes only if the callback has really run and
        // reported a failure.
        var delivered = true;
        ann.Does(() =>
        {
            Social.FollowMember(bob.Id);
            Social.WallPost(bob.Id, "Let me in");
            Inbox.SendPrivateMessage(bob.Number, "Let me in", sent => delivered = sent);
            Social.GetPlayerProfile(bob.Id);
        });
        Assert.False(delivered);
        ann.Reloads();
        // Ann's client knows of the block, her earlier follow is gone along with the one she tried
        // just now, and Bob's wall looks empty to her.
        ann.Does(() => Assert.Equal((true, false, 0), (Social.IsBlockingMe(bob.Id), Social.MyProfile!.Follows(bob.Id), Social.GetCachedProfile(bob.Id)!.WallPosts.Count)));

        bob.Does(() => Social.UnblockMember(ann.Id));
        bob.Reloads();
        // Unblocking doesn't bring the follows back, so the relation is "Other" although both had
        // followed each other. The one wall post and the old letter show that nothing sent during
        // the block was kept for later.
        bob.Does(() => Assert.Equal(("Other", 1, "For your eyes"),
            (Social.MyProfile!.GetRelation(ann.Id), Social.MyProfile.WallPosts.Count, Assert.Single(Inbox.Listed).Preview.MessageText)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_message_whose_answer_is_lost_has_arrived_and_one_that_the_server_never_got_has_not(bool isOnWall)
    {
        var told = new List<bool>();
        // Both kinds of message report to the same list, so one sequence of answers can be checked
        // for either. The text is the same each time, which shows that equal messages sent on
        // purpose aren't merged.
        void Write(string text)
        {
            if (isOnWall) Social.WallPost(bob.Id, text, told.Add);
            else Inbox.SendPrivateMessage(bob.Number, text, told.Add);
        }
        // The wall posts are counted in Bob's cached profile at the end, so it has to be fetched
        // before anything is written.
        ann.Does(() => Social.GetPlayerProfile(bob.Id));

        ann.Does(() => Write("Hello"));
        ann.Does(() =>
        {
            // The first reply now outlasts the wait of the game, and later ones come at once. The
            // server has the message by then, so the sender must hear true and the message must
            // not appear twice.
            OpenRequests.Unevenness = new FirstReplyLost();
            Write("Hello");
        });
        // The frames that a step runs are too few for the wait to end, so the game runs on until
        // the second answer is there.
        ann.Awaits(() => told.Count == 2, "the answer");
        server.Mood = ServerMood.Failing;
        ann.Does(() => Write("Hello"));
        Assert.Equal([true, true, false], told);
        // Three were written and two count: the plain one and the one whose reply was lost. The
        // one that the failing server refused must not stay in the sender's own view.
        ann.Does(() => Assert.Equal(2, isOnWall ? Social.GetCachedProfile(bob.Id)!.WallPosts.Count : Inbox.KnownConversation(bob.Number)!.Count));
    }

    [Fact]
    public void Neither_reads_claims_or_changes_what_is_the_others()
    {
        server.Feature<Inbox>().Send(Population.SupportId, bob.Number, "For Bob", "credits", "500");
        bob.Does(() => Social.WallPost("me", "Mine"));
        bob.Reloads();
        var (time, post) = ("", 0);
        // Bob reads the real time of the gift and the real number of his post, so that Ann's
        // requests below fail for being hers and not for naming something that doesn't exist.
        bob.Does(() => (time, post) = (Inbox.Listed[0].Preview._timestamp, Social.MyProfile!.WallPosts[0].timestamp));

        Dictionary<string, object?> Claim() => new() { ["m_id"] = Population.SupportId, ["time"] = time };
        var accepted = new List<string>();
        ann.Does(() =>
        {
            Try("GET", $"/api/profiles/{bob.Id}/inbox/");
            Try("GET", $"/api/profiles/{bob.Id}/inbox/?m_id={Population.SupportId}");
            Try("POST", $"/api/profiles/{bob.Id}/inbox/", new() { ["m_id"] = ann.Number, ["message"] = "Forged" });
            Try("POST", $"/api/profiles/{bob.Id}/inbox/claims", Claim());
            // Here the path is Ann's own, and only the gift named in the body is Bob's, so a check
            // of the path alone wouldn't refuse it.
            Try("POST", $"/api/profiles/{ann.Id}/inbox/claims", Claim());
            Try("PUT", $"/api/profiles/{bob.Id}", ProfilesManager.PROFILES.MyProfile.Encode(TemplateModel.Server));
            Try("GET", $"/api/social/profile?user_id={bob.Id}&membership_id=me");
            Try("POST", "/api/social/follows", new() { ["user_id"] = bob.Id, ["membership_id"] = ann.Id });
            Try("DELETE", $"/api/social/wall_posts/{post}?user_id={ann.Id}&membership_id={bob.Id}");
            Inbox.GetConversation(Population.SupportId, _ => { });
        });
        Assert.Empty(accepted);
        ann.Does(() => Assert.Empty(Inbox.KnownConversation(Population.SupportId)!));

        // Bob's gift must still be waiting with its full 500, which shows that none of Ann's
        // claims has used it up.
        bob.Does(() => Inbox.GetConversation(Population.SupportId, _ => { }));
        bob.Does(() => Assert.Equal(500, Assert.Single(InboxGifts.Current.Waiting).GiftAmount));

        void Try(string method, string path, Dictionary<string, object?>? body = null) => App.ApiRequester!.DoRequest(path, method, (_, reply) =>
        {
            // A missing reply or "success": false counts as refused. A reply without that key
            // counts as accepted, so an answer that simply hands out data is caught as well.
            if (reply is not null && reply.GetValueOrDefault("success") is not false) accepted.Add($"{method} {path}");
        }, body, 10, false);
    }

    [Fact]
    public void The_last_wish_of_a_round_trip_counts_and_a_screen_hears_only_of_its_own_member()
    {
        var heard = new List<string?>();
        ann.Does(() =>
        {
            // All three wishes are made before any reply can arrive. The last one is to follow,
            // and Bob's reload below must find it on the server whatever became of the first two.
            Social.FollowMember(bob.Id);
            Social.UnfollowMember(bob.Id);
            Social.FollowMember(bob.Id);
            var screen = new SceneObject("Screen").Add<SocialDelegator>();
            screen.onProfile = profile => heard.Add(profile?.name);
            // The screen asks for another member first and for Bob right after. Only the later
            // request may reach onProfile, so the list holds one name.
            screen.GetProfile(Population.FirstSimulatedId.ToString());
            screen.GetProfile(bob.Id);
        });
        Assert.Equal(["Bob"], heard);
        bob.Reloads();
        bob.Does(() =>
        {
            Assert.Equal("follower", Social.MyProfile!.GetRelation(ann.Id));
            Social.FollowMember(ann.Id);
            Social.UnfollowMember(ann.Id);
        });
        ann.Reloads();
        ann.Does(() => Assert.Equal("following", Social.MyProfile!.GetRelation(bob.Id)));
    }

    [Fact]
    public void Without_the_profile_window_a_gift_is_paid_on_sight_and_once()
    {
        server.Feature<Inbox>().Send(Population.SupportId, ann.Number, "", "credits", "500");
        // This letter comes from the same sender after the gift, so it is the one that the list
        // previews. The gift has to be found and paid although it isn't the newest message.
        server.Feature<Inbox>().Send(Population.SupportId, ann.Number, "The gift lies behind this");
        ann.Does(() =>
        {
            Prefs.SetString("gameplay", """{"pp_e":false}""");
            // both are answered before the server hears of the payment
            Inbox.GetHeadlines();
            Inbox.GetHeadlines();
        });
        ann.Reloads();
        // The player starts with 600 credits, so 1100 means that the 500 were paid once, though
        // two replies and a later reload all could have carried them.
        ann.Does(() => Assert.Equal((1100, "The gift lies behind this"), (App.Player.credits, Assert.Single(Inbox.Listed).Preview.MessageText)));
    }

    [Fact]
    public void The_inbox_calls_to_no_letter_that_is_too_old_for_its_list()
    {
        // Each letter has a sender of its own, which makes 30 conversations. The list holds 25,
        // and the unread count must leave out the same five, or it would point to letters that
        // can't be opened from there.
        for (var i = 0; i < 30; i++) server.Feature<Inbox>().Send(Population.FirstSimulatedId + i, ann.Number, "Hello");
        ann.Reloads();
        ann.Does(() => Assert.Equal((25, 25), (Inbox.Listed.Count, Inbox.GetUnreadConversationCount())));
    }

    [Fact]
    public void They_see_each_other_online_and_restored_progress_brings_its_profile_and_lobby()
    {
        var (support, code) = ("", "");
        ann.Does(() =>
        {
            App.Player.level = 30;
            FavoriteGamesManager.Toggle("Knight");
            (App.Player.Properties.best_balance, PlayStatistics.Current.biggest_win) = (9000, 800);
            ProfilesManager.PROFILES.Edit(own => (own.FacebookId, own.UseFacebook) = ("account1", true));
            ServerHandler.Instance.RequestDataFlush();
            ProfilesManager.PROFILES.GetOnlinePlayers(null, null);
        });
        ann.Reloads();
        // her own list is still the one that her lobby fetched before he came
        bob.Does(() => Social.OnlinePlayer());
        // The call in the step before started the fetch, and this one reads the list that has come
        // since.
        bob.Does(() => Assert.Equal("Ann", Social.OnlinePlayer()![0].name));
        ann.Does(() =>
        {
            Assert.Equal("Bob", ProfilesManager.PROFILES.GetOnlinePlayersList("all")[0].Name);
            (support, code) = (App.Player.support, App.Player.linkCode);
        });
        // The game closes after a single step, so Bob asks for Ann's progress but never hears the
        // answer. After the restart he must still be himself, with level 1 and no biggest win.
        bob.DoesAtLast(() => ServerHandler.Instance.importProgress(support, code));
        bob.Awaits(() => ProfilesManager.PROFILES.MyProfile.ServerId == bob.Number, "the own profile");
        bob.Does(() => Assert.Equal(("Bob", 0, 1), (ProfilesManager.PROFILES.MyProfile.Name, PlayStatistics.Current.biggest_win, App.Player.level)));
        bob.Does(() =>
        {
            (App.Player.Properties.best_balance, PlayStatistics.Current.biggest_win) = (70_000, 6000);
            AchievementLevelingManager.Instance!.AdoptLevel(5);
            ServerHandler.Instance.importProgress(support, code);
            // the reply to an earlier flush has him send his own profile meanwhile
            NotificationCenter.Post(ServerHandler.ONSERVERRESPONDED);
        });
        // Name and account come from Ann, but the number on the server stays Bob's: he takes over
        // her profile's content without becoming her.
        bob.Does(() => Assert.Equal(("Ann", "account1", bob.Number),
            (OwnProfileRecord.Current.profile_name, OwnProfileRecord.Current.offline_fb_id, ProfilesManager.PROFILES.MyProfile.ServerId)));
        bob.Does(() => Assert.Equal(("30", true), (Find.One<LobbyLevel>()!.bar.levelLabel.text, FavoriteGamesManager.IsFavorite("Knight"))));
        bob.Reloads();
        bob.Does(() => Assert.Equal((9000, 800, true), (Social.MyProfile!.bestBalance, Social.MyProfile.biggestWin, SignInReward.IsPaid)));
        bob.Does(() => Assert.InRange(AchievementLevelingManager.Instance!.CurrentLevelIndex, 0, 4));
    }

    [Fact]
    public void Progress_that_a_device_has_lost_comes_back_and_gets_no_second_reward_for_its_sign_in()
    {
        ann.Does(() =>
        {
            App.Player.level = 30;
            ProfilesManager.PROFILES.Edit(own => (own.FacebookId, own.UseFacebook) = ("account1", true));
            ServerHandler.Instance.RequestDataFlush();
        });
        // Everything stored is deleted in the last step before the restart, so level 30 and the
        // name can come back only from the server. The sign-in reward must come back as paid, or
        // it could be earned again.
        ann.DoesAtLast(() =>
        {
            Prefs.DeleteAll();
            Prefs.Store.Seal();
        });
        ann.Does(() => Assert.Equal((30, "Ann", true), (App.Player.level, OwnProfileRecord.Current.profile_name, SignInReward.IsPaid)));
    }

    [Fact]
    public void Restored_progress_takes_over_gifts_but_not_what_the_one_before_has_won()
    {
        var (support, code) = ("", "");
        ann.Does(() =>
        {
            App.Player.level = 30;
            ServerHandler.Instance.RequestDataFlush();
        });
        ann.Does(() => (support, code) = (App.Player.support, App.Player.linkCode));
        // Bob gets a pending or unclaimed value in many places at once, each different from its
        // empty state, so that any one left behind by the restore shows up below.
        bob.Does(() =>
        {
            // he has looked into a machine, and hasn't spun yet
            FtuxMissionStatus.Current.MissionIndex = 0;
            LeaguesManager.DAO.LastSeason.Reward = 2;
            TapCredits.Current.unpaid = 3;
            FreeTimeBonusManager.Instance!.Mode.currentFreeWinnings = 8;
            (CompsRecord.Current.wheelWinnings, DoubleUpStake.Current.amount, CompsRecord.Current.visits) = (4, 5, 1);
            Prefs.SetString("Knight_betLevel", "6");
            Prefs.SetString("SimTourneyJackpots", """[["Cup", 3, "7", "2", "", [1, 2, 3], "False", "False"]]""");
            LevelStars.Current.SetSpinAvailable();
            PlayerLevelUpController.Instance.HandleLevelUpRewards(4);
            ServerHandler.AddAward(new("gift", "credits", 5));
            ServerHandler.Instance.RequestDataFlush();
        });
        // his own progress brings nobody else
        bob.Does(() => ServerHandler.Instance.importProgress(App.Player.support, App.Player.linkCode));
        bob.Does(() =>
        {
            // Restoring his own code must leave the waiting 2 and 3 as they are. They are cleared
            // only when the progress of another support id comes in.
            Assert.Equal((App.Player.support, 2, 3), (App.Player.Properties.OldSupportId, LeaguesManager.DAO.LastSeason.Reward, TapCredits.Current.unpaid));
            ServerHandler.Instance.importProgress(support, code);
        });
        bob.Does(() =>
        {
            Assert.True(FtuxMissionStatus.Current.LastMissionRewarded);
            Assert.Equal((support, 0, 0), (App.Player.Properties.OldSupportId, LeaguesManager.DAO.LastSeason.Reward, TapCredits.Current.unpaid));
            Assert.Equal((0, 0, 1), (CompsRecord.Current.wheelWinnings, DoubleUpStake.Current.amount, CompsRecord.Current.visits));
            Assert.Equal(("", "[]"), (Prefs.GetString("Knight_betLevel"), Prefs.GetString("SimTourneyJackpots")));
            Assert.False(LevelStars.Current.IsWheelWaiting);
            Assert.Equal(0, FreeTimeBonusManager.Instance!.Mode.currentFreeWinnings);
            Assert.Empty(PlayerLevelUpController.Instance.PendingRewards);
            // The award of 5 was a gift and no winnings, so it outlives the change while the
            // unpaid winnings above are gone.
            Assert.Equal(5, App.Player.total_awards);
        });
    }

    [Fact]
    public void Restored_progress_has_its_own_standing_in_the_event()
    {
        // Puts the current player into a running event with the given winnings. The order matters:
        // the feed creates the event, the winnings are then copied into the record, and the flush
        // comes last so that the server gets them.
        static void Reach(decimal winnings)
        {
            const string feed = """{"success":true,"game_events":[{"id":1,"type":"ReleaseEvent","machine":"Knight","end":6000,"data":"{}"}]}""";
            App.Player.level = 20;
            NotificationCenter.Post("OnDataReady");
            GameEventsManager.Instance!.OnFeedReply(LatestReply.Ask(), Time.UtcNow, (Dictionary<string, object?>)Json.Deserialize(feed)!);
            ReleaseEventManager.Current!.UpdateWinnings(winnings);
            ReleaseEventRecord.Current.ReleaseEventUpdate(ReleaseEventManager.Current);
            ServerHandler.Instance.RequestDataFlush();
        }

        var (support, code) = ("", "");
        ann.Does(() => Reach(5_000_000));
        ann.Does(() => (support, code) = (App.Player.support, App.Player.linkCode));
        // Bob's standing is far above Ann's, so finding 5,000,000 afterwards proves that hers
        // replaced it and that neither the higher value nor the sum was taken.
        bob.Does(() => Reach(80_000_000));
        bob.Does(() => ServerHandler.Instance.importProgress(support, code));
        bob.Does(() => Assert.Equal(5_000_000, ReleaseEventManager.Current!.myTotalWinnings));
    }
}
