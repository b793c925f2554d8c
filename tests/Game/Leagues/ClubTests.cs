/*
 * Plays the life of a club against the test server and checks that credits, points, rewards and
 * reports come out right when something goes wrong between a request and its reply. Despite sends
 * a request and causes one Mishap before the reply is read, then lets game and server agree again
 * through Poll. Other tests hold chosen answers back with OpenRequests, or feed made-up ones in
 * through Receive. Sums are counted in Pack, the unit in which contributions and season rewards
 * are given, starting from Start credits.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class ClubTests : LeagueDesk
{
    /// <summary>
    /// SceneChange and ReplyLost strike after the server has acted, DataFlush makes its copies
    /// outdated beforehand, and with ServerGone the request is never acted upon.
    /// </summary>
    public enum Mishap { None, SceneChange, DataFlush, ReplyLost, ServerGone }

    /// <summary>Sends a request, and lets something happen before its reply is read.</summary>
    void Despite(Mishap mishap, Action send)
    {
        // These two must be in place before the request goes out, while the scene change and the
        // restart have to wait until the server has answered.
        if (mishap == Mishap.DataFlush) server.Feature<LeagueMemberships>().OutdateAllCopies();
        if (mishap == Mishap.ServerGone) server.Mood = ServerMood.Gone;
        send();
        game.Step();
        // Waits for the answer without running a frame, so that it exists but the game has not
        // read it yet.
        OpenRequests.Wait();
        if (mishap == Mishap.SceneChange) KSGWrapper.LoadLevel("Generic_MainMenu");
        if (mishap == Mishap.ReplyLost) Restart();
        Settle();
        // The server comes back only after the failure has been handled; the poll then lets the
        // game learn what the server really holds.
        server.Mood = ServerMood.Normal;
        Poll();
    }

    [Theory]
    [InlineData(Mishap.SceneChange)]
    [InlineData(Mishap.DataFlush)]
    [InlineData(Mishap.ReplyLost)]
    [InlineData(Mishap.ServerGone)]
    public void Credits_move_exactly_when_the_server_has_acted(Mishap mishap)
    {
        var acts = mishap == Mishap.ServerGone ? 0 : 1;
        // Both calls come within one frame, as with a hasty double click, and together may count
        // once at most.
        void Twice(Action send) => Despite(mishap, () =>
        {
            send();
            send();
        });

        Twice(() => DAO.PurchaseGuild(1, "Ours", "", inviteRequired: true, requiredVIPLevel: 0));
        Assert.Equal((Start - acts * Pack, acts == 1), (game.Player.credits, DAO.MyGuild is { Name: "Ours" }));
        // After a failed purchase the club is founded now, so that in all cases exactly one pack
        // has been spent before the contribution.
        if (acts == 0) Found();

        Twice(() => DAO.ContributeCoins(2.5m, null));
        Assert.Equal((Start - Pack - acts * 2.5m * Pack, acts * 2.5m), (game.Player.credits, DAO.MyGuild!.GetLeagueContributedCoins));

        Buy(() => DAO.BuyProMembership(1));
        var before = game.Player.credits;
        Twice(() => DAO.CollectProMembership(null));
        Assert.Equal(before + acts * DAO.ProDailyReward, game.Player.credits);
        Assert.InRange(DAO.ProDailyReward, 5 * Pack, 10 * Pack);
    }

    [Fact]
    public void Who_changes_his_club_has_left_the_former_one()
    {
        Join();
        var former = DAO.MyGuild!;
        // Join took the first open club, this takes the last. The old Guild object is kept in
        // order to see that the player also vanishes from its list of members.
        DAO.JoinGuild(DAO.GuildsToJoin.Last(club => !club.InviteRequired).ServerId);
        Settle();
        Assert.Equal((false, true), (former.members.ContainsKey(DAO.MyId), DAO.MyGuild!.members.ContainsKey(DAO.MyId)));
    }

    [Theory]
    [InlineData("Ours", Mishap.None)]
    [InlineData("Ours", Mishap.ReplyLost)]
    [InlineData("Ours", Mishap.ServerGone)]
    [InlineData("", Mishap.None)]
    [InlineData("", Mishap.ReplyLost)]
    public void Who_spends_all_while_he_founds_a_club_pays_for_it_and_a_kill_finds_price_and_deal_together(string name, Mishap mishap)
    {
        // The server refuses a club without a name, so an empty name ends in a refund just as a
        // missing server does.
        var (price, isFounded) = (LeaguesEconomy.CostToCreate, name != "" && mishap != Mishap.ServerGone);
        var onDisk = new HashSet<(decimal, bool)>();
        game.Player.SaveState(true);
        game.Step();
        // At each notification the settings are saved and read back by a fresh store, which shows
        // what a game killed at that moment would find on disk.
        NotificationCenter.DefaultCenter!.Posted += _ =>
        {
            Prefs.Save();
            var stored = new SettingsStore(World.Current.DataFolder);
            onDisk.Add((decimal.Parse(stored.GetString("player_credits")), stored.GetString("leagues_open_deals", "[]") != "[]"));
        };

        Despite(mishap, () =>
        {
            DAO.PurchaseGuild(1, name, "", inviteRequired: true, requiredVIPLevel: 0);
            // The price leaves the wallet at once, not when the reply comes.
            Assert.Equal(Start - price, game.Player.credits);
            // Asks for more than is left after the price, which empties the wallet. A refund that
            // restored the old balance, and did not add the price to the present one, would show
            // below as too many credits.
            Wallet.Take(Start, "Spent meanwhile");
        });
        Assert.Equal((isFounded ? 0 : price, isFounded), (game.Player.credits, DAO.HasClub));
        // Credits and open deal must change on disk together. The pair (Start - price, false)
        // would be a lost payment and (Start, true) a club for nothing, so neither is among the
        // allowed states.
        Assert.Subset(new HashSet<(decimal, bool)> { (Start, false), (Start - price, true), (0, true), (isFounded ? 0 : price, false) }, onDisk);
    }

    [Theory]
    [InlineData(Mishap.SceneChange)]
    [InlineData(Mishap.DataFlush)]
    [InlineData(Mishap.ServerGone)]
    public void Joining_and_leaving_end_their_wait_and_count_once(Mishap mishap)
    {
        var heard = new HeardEvents("Leagues Join Club");
        var club = DAO.GuildsToJoin.First(open => !open.InviteRequired).ServerId;
        Despite(mishap, () => LeaguesFlow.OnLeaveGuildClicked(club));
        // The popup that waits for the reply must be gone whatever has happened, or it would block
        // the game.
        Assert.False(UGUIWindowManager.Instance!.HasQueuedWindows);
        // The failed attempt has left the player without a club. Joining now must still bring the
        // reports to 1, so the failure itself may not have been reported.
        if (mishap == Mishap.ServerGone) Join();
        Assert.Equal((club, 1, 3, 15), (DAO.MyGuild!.ServerId, heard.Stash.Count, Events.CurrentEvents.Count, DAO.GuildsInMyTier.Count));
        Assert.True(DAO.MyGuild.members.Count > 8 && LeaguesPowerPlay.enabled);

        Despite(mishap, LeaguesFlow.OnLeaveGuildConfirm);
        Assert.False(UGUIWindowManager.Instance.HasQueuedWindows);
        // With the server gone the player stays a member and keeps his three events; otherwise
        // club, power play and events go together.
        Assert.Equal(mishap == Mishap.ServerGone ? (true, true, 3) : (false, false, 0), (DAO.HasClub, LeaguesPowerPlay.enabled, Events.CurrentEvents.Count));
    }

    [Fact]
    public void A_leader_accepts_promotes_and_removes_and_a_refusal_is_shown()
    {
        Found();
        // Three minutes bring exactly one request to join, which Assert.Single relies on.
        Skip(3);
        DAO.GetMembersAndUpdateMyGuild();
        Settle();
        var club = DAO.MyGuild!;
        Assert.Single(club.pendingRequests).AcceptRequest();
        // The count rises at once, before the server has answered, and must not rise again with
        // the reply.
        Assert.Equal(2, club.MemberCount);
        Settle();
        var member = club.GetMembers().Single(one => one.GuildMemberId != DAO.MyId);
        DAO.PromoteMember(member);
        DAO.SendChatMessage("hi");
        Settle();
        Assert.Equal((2, true, 0), (club.MemberCount, DAO.GetGuildMember(member.GuildMemberId)!.Officer, club.pendingRequests.Count));
        Assert.EndsWith(": hi", club.chat[^1]);

        DAO.RemoveGuildMember(member);
        Assert.Equal(1, club.MemberCount);
        // The server refuses the empty name, and its own "Ours" has to replace the local change.
        club.Name = "";
        DAO.UpdateMyGuildInfo();
        Settle();
        Assert.Equal((1, "Ours"), (club.MemberCount, club.Name));
        Assert.Equal("Club requires a name.", Find.One<LeaguesUIErrorPopup>()!.errorBody.text);
    }

    [Fact]
    public void A_reply_that_was_overtaken_or_is_nonsense_changes_nothing()
    {
        Join();
        Assert.True(DAO.CollectFirstGuildReward());
        // Each reply would undo the membership or the collected reward if it were believed. The
        // first is well formed but carries serial 1, which later replies have passed; the others
        // lack parts or hold values of the wrong type.
        foreach (var reply in (string[])
        [
            $"{{'serial':1,'first_guild':true,'first_rew':false,'myself':{{'id':{DAO.MyId},'guild_id':-1}}}}",
            "{'first_rew':false}",
            "{'success':false,'errors':[]}",
            "{'myself':7,'guild':'x','event':{},'event_rewards':[3],'season_rewards':[],'active':'many'}",
        ])
        {
            Receive(reply);
            // False from CollectFirstGuildReward means that the reward still counts as paid.
            Assert.True(DAO.MyGuild is not null && !DAO.CollectFirstGuildReward());
        }
        Restart();
        // a server that has lost him
        Receive("{'first_guild':true,'first_rew':false,'myself':{'id':7,'guild_id':1}}");
        // The quarter pack is the first-club reward, paid a single time in spite of the restart
        // and the reply that denies it.
        Assert.Equal((false, Start + Pack / 4), (DAO.CollectFirstGuildReward(), game.Player.credits));
    }

    [Fact]
    public void A_late_list_of_members_does_not_let_the_player_be_paid_or_charged_twice()
    {
        Join();
        Buy(() => DAO.BuyProMembership(1));
        (OpenRequests.AreHeld, OpenRequests.HeldAddress) = (true, $"/clubs/{DAO.MyGuild!.ServerId}?");
        // Asked before the player collects and contributes, and held, so that it arrives when he
        // has already done both.
        DAO.GetMembersAndUpdateMyGuild();

        void CollectAndContribute()
        {
            DAO.CollectProMembership(null);
            DAO.ContributeCoins(1, null);
            Settle();
        }

        CollectAndContribute();
        var before = game.Player.credits;
        // Only the held list is still open, so the requests to collect and contribute have been
        // answered.
        Assert.Single(Find.All<NetworkThreadingHandler>());
        OpenRequests.AreHeld = false;
        Settle();
        // Now the late list has been read. If it had reset the collected day, a second payment
        // would show in the credits; the contribution cannot reach the server and has to be given
        // back.
        server.Mood = ServerMood.Gone;
        CollectAndContribute();
        server.Mood = ServerMood.Normal;
        Poll();
        Assert.Equal(before, game.Player.credits);
    }

    [Fact]
    public void Late_answers_take_back_nothing_that_was_done_meanwhile()
    {
        Found();
        var (club, first) = (DAO.MyGuild!, Events.CurrentEvents[0]);
        // only what is asked, not what is told, has a query
        (OpenRequests.AreHeld, OpenRequests.HeldAddress) = (true, "?");
        // These four are asked before the changes below and read after them, so each could bring
        // back an older state of name, chat or event.
        DAO.GetMembersAndUpdateMyGuild();
        DAO.GetGuildsInMyTier();
        DAO.GetGuildChat();
        DAO.GetEvents();
        Settle();
        club.Name = "Night Owls";
        DAO.UpdateMyGuildInfo();
        DAO.SendChatMessage("hi");
        DAO.ContributeCoinsToEvent(first.Machine, 0.05m, 1);
        Settle();
        OpenRequests.AreHeld = false;
        game.Step(2);
        Assert.Equal(("Night Owls", 1, 0.05m), (club.Name, club.chat.Count, Events.FindEventByMachine(first.Machine)!.GetCoins));
    }

    [Fact]
    public void A_request_that_a_leader_has_answered_does_not_come_back_with_the_reply_to_another()
    {
        Found();
        // Requests come in over time, so the clock moves on until there are two.
        while (DAO.MyGuild!.pendingRequests.Count < 2)
        {
            Skip(3);
            DAO.GetMembersAndUpdateMyGuild();
            Settle();
        }
        var (first, second) = (DAO.MyGuild.pendingRequests[0], DAO.MyGuild.pendingRequests[1]);
        (OpenRequests.AreHeld, OpenRequests.HeldAddress) = (true, $"/invites/{second.ServerId}/");
        // The rejection is answered while the acceptance is still held. That answer may still list
        // the second request, which must not reappear as pending.
        first.RejectRequest();
        second.AcceptRequest();
        Settle();
        Assert.Empty(DAO.MyGuild.pendingRequests);
        OpenRequests.AreHeld = false;
        Settle();
        // The two members are the founder and the one accepted.
        Assert.Equal((0, 2), (DAO.MyGuild.pendingRequests.Count, DAO.MyGuild.members.Count));
    }

    [Theory]
    [InlineData(Mishap.DataFlush)]
    [InlineData(Mishap.ReplyLost)]
    [InlineData(Mishap.ServerGone)]
    public void What_a_player_wins_for_his_club_counts_once(Mishap mishap)
    {
        Join();
        var machine = Events.CurrentEvents[0].Machine;
        for (var spin = 0; spin < 2; spin++) Despite(mishap, () => LeaguePoints.ContributePointsFromWinnings(Pack / 100, machine));
        Poll();
        // A hundredth of a pack is worth 10 points, as a point takes a thousandth. Two spins
        // therefore give 20 points and 0.02 packs for the event, also when they had to be sent
        // again.
        Assert.Equal((20, 0.02m), (DAO.MyProfile.leaguePoints, DAO.MyProfile.GetEventCoins));
    }

    [Fact]
    public void A_replayed_round_earns_points_only_for_what_it_wins_beyond_the_one_given_up()
    {
        Join();
        var machine = new TestMachine { spinType = SpinType.FREESPIN };
        decimal PointsAfter(decimal packs)
        {
            // The price of the play is added on top, because points are earned only by what a win
            // brings beyond it.
            machine.totalFreespinPayout = machine.finalCreditPayout = packs * Pack + machine.currentPlayPrice;
            LeaguePoints.CountLeagueWinnings(SlotsEngine.Instance, machine);
            Poll();
            return DAO.MyProfile.leaguePoints;
        }

        Assert.Equal(10, PointsAfter(0.01m));
        // From here on, 0.01 packs count as already rewarded. A replay that wins 0.008 adds
        // nothing, one that wins 0.015 adds the 5 points beyond it.
        LeaguePoints.NoteGivenUp(machine, machine.totalFreespinPayout);
        Assert.Equal(10, PointsAfter(0.008m));
        Assert.Equal(15, PointsAfter(0.015m));
        // A normal spin is not set against the round given up, so its 0.005 packs earn their full
        // 5 points.
        machine.spinType = SpinType.NORMAL;
        Assert.Equal(20, PointsAfter(0.005m));
    }

    [Fact]
    public void What_was_bought_reaches_the_server_after_an_outage_and_a_restart()
    {
        Join();
        server.Mood = ServerMood.Gone;
        Buy(DAO.BuyEvent);
        Buy(() => DAO.BuyProMembership(2));
        server.Mood = ServerMood.Normal;
        Restart();
        // The second start would reveal a purchase that is delivered again: the count must stay at
        // the usual three events and the bought one.
        Restart();
        Assert.Equal((4, 2, true), (Events.CurrentEvents.Count, DAO.MyProfile.proMembershipLevel, DAO.MyProfile.isProMembershipActive));
    }

    [Fact]
    public void Pro_passes_outlive_the_records_of_the_server_but_not_their_days()
    {
        Buy(() => DAO.BuyProMembership(2));
        Buy(() => DAO.BuyProMembership(1));
        // Ten days in, the pass bought last still runs; after eight more it has ended. The new
        // server knows nothing of either purchase, so both the pass and its age must come from
        // what the game has kept.
        Skip(10 * 24 * 60);
        DAO.CollectProMembership(null);
        Settle();
        LoseServer();
        Poll();
        // The false tells that the coins collected today stay collected, although the new server
        // has no record of them.
        Assert.Equal((1, true, false), (DAO.MyProfile.proMembershipLevel, DAO.MyProfile.isProMembershipActive, DAO.CanCollectProCoins));
        Skip(8 * 24 * 60);
        LoseServer();
        Poll();
        Assert.False(DAO.MyProfile.isProMembershipActive);
    }

    [Fact]
    public void Rewards_of_events_and_seasons_are_kept_until_collected_and_come_once()
    {
        Found();
        var machine = Events.CurrentEvents[0].Machine;
        // Ten packs finish all three stages of the event and, at a thousand points a pack, give
        // the 10,000 points checked below.
        LeaguePoints.ContributePointsFromWinnings(10 * Pack, machine);
        Settle();
        Assert.True(Events.IsEventCompleted(machine));
        Assert.Equal(10_000, DAO.MyProfile.leaguePoints);
        // A week on from Monday noon the season has changed, and the restart makes the game find
        // its results afresh.
        Skip(7 * 24 * 60);
        Restart();
        DAO.LastSeason.MoveOn();
        Assert.Equal((0.5m, true, 1, 14), (DAO.LastSeason.Reward, DAO.LastSeason.IsPromotion, DAO.LastSeason.Rank, DAO.MyGuild!.tier));
        Assert.Equal((15, 3m), (DAO.LastSeason.ClubRanking.Count, DAO.LastSeason.Mvps[DAO.MyId].mvpReward));
        Assert.Equal([3, 2, 1], Events.PendingRewards.Select(reward => reward.stage));

        // Copied because collecting empties the pending list, and the same rewards have to be
        // offered a second time.
        var shown = Events.PendingRewards.ToList();
        Assert.Equal((true, false), (Events.ConsumeAllPendingReward(shown), Events.ConsumeAllPendingReward(shown)));
        DAO.LastSeason.Reward = 0;
        // A reply that offers rewards again must leave nothing to collect, not even after the next
        // start.
        Receive("{'event_rewards':[{'id':3,'machine':'M','stage':3}],'season_rewards':{'season':2000,'reward':'9'}}");
        Restart();
        Assert.Equal((0, 0m), (Events.PendingRewards.Count, LeagueSeason.Uncollected));
    }

    [Fact]
    public void Pro_coins_whose_reply_was_lost_are_paid_also_on_a_later_day()
    {
        Buy(() => DAO.BuyProMembership(0));
        var before = game.Player.credits;
        DAO.CollectProMembership(null);
        game.Step();
        OpenRequests.Wait();
        // Moves the clock directly, as Skip would poll and so read the reply that is meant to be
        // lost.
        game.World.Epoch += TimeSpan.FromDays(1);
        Restart();
        Poll();
        // The coins of the first day are paid, and those of the new day can still be collected.
        Assert.Equal((before + DAO.ProDailyReward, true), (game.Player.credits, DAO.CanCollectProCoins));
    }

    [Fact]
    public void The_points_of_a_spin_come_after_its_win_and_stay_their_time_although_those_before_were_sent_away_early()
    {
        Join();
        MachineLoader.Instance.TryLoadingMachine("Knight");
        game.RunUntil(() => Find.One<LeaguesUIPointsGainedSlideout>() is not null, "the machine");
        game.Run(3);
        // Clears away windows that came up on entering the machine.
        AbstractWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        var slide = Find.One<LeaguesUIPointsGainedSlideout>()!;
        // The points slide in only when the spin has ended, so a win needs both the contribution
        // and the message.
        void Win(int points)
        {
            LeaguePoints.ContributePointsFromWinnings(LeaguesEconomy.GetWinningsFromLeaguePoints(points), "Knight");
            slide.Object.Send("OnSpinEnded");
        }

        Win(5);
        game.RunUntil(() => slide.panel.alpha == 1, "the points");
        // auto-spin goes on at once
        slide.Object.Send("OnSpinStarted");
        game.Run(0.9f);
        // These points have no ended spin yet, so the label stays at +5. They are shown with the
        // next win, as 2 + 7 = 9.
        LeaguePoints.ContributePointsFromWinnings(LeaguesEconomy.GetWinningsFromLeaguePoints(2), "Knight");
        Assert.Equal((1, "+5"), (slide.panel.alpha, slide.pointsLabel.text));
        slide.Object.Send("OnSpinStarted");
        game.Run(0.8f);
        Win(7);
        // The +9 must last its own time: still there after 2.5 seconds and gone after 4, though
        // the display before it was cut short by new spins.
        game.Run(2.5f);
        Assert.Equal((1, "+9"), (slide.panel.alpha, slide.pointsLabel.text));
        game.Run(1.5f);
        Assert.Equal(0, slide.panel.alpha);
    }

    [Fact]
    public void A_day_is_reported_once_with_its_own_contributions()
    {
        var (heard, contributions) = (new HeardEvents("Leagues Daily Rollover"), new HeardEvents("Leagues Contribution"));
        Found();
        LeaguePoints.ContributePointsFromWinnings(2 * Pack, Events.CurrentEvents[0].Machine);
        DAO.ContributeCoins(1, null);
        // until this is answered, no other reply changes the club
        DAO.UpdateMyGuildInfo();
        Settle();
        Assert.Equal(Pack, Convert.ToDecimal(Assert.Single(contributions.Stash).properties["Total Credit Contribution of Club"]));
        Skip(60);
        // It is 13:00 on Monday here. The steps lead to 1:00 and 2:00 on Tuesday and 2:00 on
        // Wednesday, which crosses midnight twice and so makes two reports.
        foreach (var minutes in (int[])[12 * 60, 60, 24 * 60]) Skip(minutes);
        string[] counters = ["My Daily Event Contribution", "My League Point Contribution from Diziv", "My Credit Contribution", "Number of Completed League Events"];
        // The stash has the newest report first, hence the reversal. The first four figures belong
        // to Monday, the zeros to Tuesday, on which nothing was contributed.
        Assert.Equal([2 * Pack, 2000, Pack, 1, 0, 0, 0, 0], heard.Stash.Reverse().SelectMany(day => counters.Select(name => Convert.ToDecimal(day.properties[name]))));
    }

    [Fact]
    public void A_contribution_is_reported_at_once_also_when_the_game_is_told_to_forget_the_clubs()
    {
        Found();
        var heard = new HeardEvents("Leagues Contribution");
        server.Feature<LeagueMemberships>().OutdateAllCopies();
        // from here on no start of the game knows of it any more
        var told = 0;
        // Stores how many reports exist when the callback runs; 1 shows that the contribution was
        // reported by then. The later poll must not report it again.
        DAO.ContributeCoins(1, _ => told = heard.Stash.Count);
        Settle();
        Poll();
        Assert.Equal((1, "Ours"), (told, Assert.Single(heard.Stash).properties["Club Name"]));
    }

    [Fact]
    public void The_events_have_no_more_than_their_day_when_the_clock_is_put_back()
    {
        Skip(24 * 60);
        Skip(-25 * 60);
        // One day forward and 25 hours back is Monday, 11:00, which leaves 13 hours until
        // midnight. Had the events kept Tuesday's end, it would be 37.
        Assert.Equal(13, Math.Round(LeaguesManager.GetEventsTimeRemaining().TotalHours));
    }

    [Fact]
    public void Unread_chat_is_counted_from_the_last_line_that_equals_the_one_seen()
    {
        Join();
        DAO.MyGuild!.MergeChat(["Ann:hi", "Bob:yo", "Ann:hi"]);
        Assert.Equal(3, DAO.UnreadChatLines);
        // The line seen last is "Ann:hi", which occurs twice. Counting from its first occurrence
        // would give 3 unread lines below instead of 1.
        DAO.MarkChatSeen();
        DAO.MyGuild.chat.Add("Bob:bye");
        Assert.Equal(1, DAO.UnreadChatLines);
    }

    [Fact]
    public void What_the_player_has_written_himself_is_not_unread()
    {
        Join();
        DAO.SendChatMessage("hi");
        Settle();
        Assert.Equal((1, 0), (DAO.MyGuild!.chat.Count, DAO.UnreadChatLines));
    }

    [Fact]
    public void The_economy_bears_huge_wins_and_sections_that_cannot_be_read()
    {
        // One credit short of a thousandth of a pack earns nothing, and a win too large for an int
        // is capped at int.MaxValue.
        decimal[] winnings = [Pack / 1000 - 1, Pack / 1000, decimal.MaxValue];
        Assert.Equal([0, 1, int.MaxValue], winnings.Select(LeaguesEconomy.GetLeaguePointsFromWinnings));
        Assert.Equal([0.5m, 0.3m, 0.15m, 0.05m], ((int[])[1, 2, 10, 11]).Select(rank => LeaguesEconomy.GetRewardForLeagueRank(GuildTier.Bronze_VI, rank) / Pack));

        // A zero win per point yields no points rather than a division by zero. The cost and the
        // event section have the wrong type, so the former figures stay in force.
        LeaguesEconomy.Update(Parse("{'win_per_point':'0','cost_of_club':[],'events':{'definition':4},'pro':{'passes':[{'coins':'1','points':'0.25'}]}}"));
        var member = new GuildMember { leaguePoints = 11, isProMembershipActive = true, proMembershipLevel = 0 };
        Assert.Equal((0, Pack, 0.15m), (LeaguesEconomy.GetLeaguePointsFromWinnings(Pack), LeaguesEconomy.CostToCreate, LeaguesEconomy.GetReqForEvent(2, 1)));
        // The pass adds a quarter, so 11 points came from 11 / 1.25 = 8.8, which is given as 9.
        Assert.Equal(9, LeaguesEconomy.GetLeaguePointsForMember(member, unboosted: true));
    }

    [Fact]
    public void Rewards_that_are_combined_count_each_stage_of_an_event_once()
    {
        var rewards = new LeagueEventRewards();
        // Stage 2 comes twice but counts once: 2 + 3 + 1.5 = 6.5 for stages 1 to 3. The stage 1
        // dated 86500 does not join them and forms a reward of its own, whose startStage is -1.
        foreach (var (stage, amount, date) in ((int, string, int)[])[(1, "2", 90), (2, "3", 100), (2, "3", 100), (3, "1.5", 110), (1, "2", 86500)])
            rewards.MergeEventRewards(new() { machine = "M", stage = stage, amount = amount, date = date });
        Assert.Equal([(1, 3, 6.5m), (-1, 1, 2)], rewards.Select(reward => (reward.startStage, reward.stage, reward.GetAmount)));
    }

    [Fact]
    public void A_waiting_popup_closes_with_its_own_news_only()
    {
        var popup = UGUIWindowManager.Instance!.ShowUGUIMonolith<LeaguesUIErrorPopup>()!;
        // The last argument names the news that closes the popup. A reply about memberships is
        // other news, while one with a guild is the awaited update.
        popup.ShowError("Wait", "", LeaguesNotifyType.OnMyGuildUpdate);
        game.Step();
        Receive("{'success':true,'memberships':[]}");
        Assert.True(popup.Running);
        Receive("{'success':true,'guild':{}}");
        Assert.False(popup.Running);
    }

    [Fact]
    public void The_featured_machine_is_the_earliest_whose_days_last()
    {
        string FeaturedOf(int days)
        {
            var read = new LeagueExclusiveEvent();
            read.UpdateData(new() { eventDataJson = $"{{'days':{days},'machines_highlight':{{'C':'2026-06-16','X':'soon','B':'2026-06-14','A':'2026-06-01'}}}}".Replace('\'', '"') });
            return read.HighlightedMachine;
        }

        // Today is 15 June. With 15 days A, from 1 June, still runs; with 14 it has just ended and
        // B follows; with 1 B is over as well and C has not begun. The unreadable date of X is
        // passed over.
        Assert.Equal(["A", "B", ""], ((int[])[15, 14, 1]).Select(FeaturedOf));
    }
}
