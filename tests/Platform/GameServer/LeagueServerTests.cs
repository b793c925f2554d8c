/*
 * Plays the league through HTTP with registered players and checks the JSON replies about clubs,
 * seasons, passes, events and simulated members. Register yields a Player whose secret authorises
 * later requests. Ask demands success and returns the reply, while Refusal returns the reason or
 * status; both pass through ToLeague to Send. Time is the field now, which the server reads
 * through its Clock, so a test moves the calendar by assigning it and the next request meets the
 * new date. Field texts are JSON without outer braces and with apostrophes for quotes, which Send
 * completes.
 */
using System.Text;
using System.Text.Json.Nodes;
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class LeagueServerTests : IDisposable
{
    readonly HttpClient http = new();
    readonly GameServer server;
    /// <summary>
    /// Starts at noon UTC, so whole days added land on noon again, and eleven hours added stay
    /// within the same day. Tests that depend on the hour shift or set it themselves.
    /// </summary>
    DateTime now = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The lambda reads the field when it is called and does not keep the first value, which is why
    /// a later assignment to now reaches the server. The seed is fixed so that runs don't differ by
    /// it.
    /// </summary>
    public LeagueServerTests() => server = new("", new GameServerTests.LaterVersion()) { Clock = () => now, FirstSeed = 7 };

    sealed record Player(int Id, string Secret);

    public void Dispose()
    {
        http.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// Builds a club with one leader, two co-leaders, a plain member and one open request, then
    /// tries what each role may not do. The club's state is read before and after, because a
    /// refusal alone wouldn't show that nothing was changed on the way.
    /// </summary>
    [Fact]
    public void Roles_decide_who_may_run_a_club_and_nobody_acts_as_another()
    {
        var (leader, officer, second, member, stranger, asker) = (Register(), Register(), Register(), Register(), Register(), Register());
        var club = Found(leader);
        foreach (var one in (Player[])[officer, second, member]) Ask(one, $"POST clubs/{club}/join");
        foreach (var one in (Player[])[officer, second]) Ask(leader, $"POST clubs/{club}/co_leaders", $"'co_leader_membership_id':{one.Id}");
        Ask(asker, "POST invites", $"'guild_id':{club}");
        var before = Ask(leader, $"GET clubs/{club}");
        // The only open request is the asker's, so index 0 is his. Its id serves both the refused
        // attempts and the acceptance at the end.
        var request = before["invites"]![0]!["id"];

        (Player Who, string Route, string Fields)[] forbidden =
        [
            (stranger, $"POST clubs/{club}/points", "'points':5"),
            (stranger, $"POST clubs/{club}/points", $"'points':5,'membership_id':{member.Id}"),
            (member, $"POST clubs/{club}/chat", $"'message':'hi','membership_id':{leader.Id}"),
            (stranger, $"GET clubs/{club}/chat", ""),
            (stranger, $"GET clubs/{club}/log", ""),
            (stranger, $"POST clubs/{club}/invites", $"'invited_membership_id':{asker.Id}"),
            (stranger, $"DELETE clubs/{club}/members?membership_id_to_remove={member.Id}", ""),
            (stranger, $"PUT memberships/{member.Id}", "'vip':9"),
            (stranger, $"POST memberships/{member.Id}/pro", "'level':'2','receipt':'r'"),
            (stranger, $"GET memberships/{asker.Id}/invites", ""),
            (stranger, $"POST invites/{request}/accept", ""),
            (member, $"POST invites/{request}/reject", ""),
            (member, $"PUT clubs/{club}", Card("Mine")),
            (member, $"DELETE clubs/{club}/members?membership_id_to_remove={officer.Id}", ""),
            (member, $"PUT resets/{member.Id}", ""),
            (officer, $"POST clubs/{club}/co_leaders", $"'co_leader_membership_id':{member.Id}"),
            (officer, $"DELETE clubs/{club}/members?membership_id_to_remove={second.Id}", ""),
            (officer, $"DELETE clubs/{club}/members?membership_id_to_remove={leader.Id}", ""),
            (leader, $"DELETE clubs/{club}/co_leaders?co_leader_membership_id={leader.Id}", ""),
            (leader, $"POST clubs/{club}/co_leaders", $"'co_leader_membership_id':{stranger.Id}"),
        ];
        // Refusal gives a reason only for status 200, so "Forbidden" proves that the request
        // reached the league and was turned down there. A request stopped earlier would give a
        // number, as the 401 below does for a foreign user_id.
        Assert.All(forbidden, one => Assert.Equal("Forbidden", Refusal(one.Who, one.Route, one.Fields)));
        Assert.Equal("401", Refusal(stranger, $"POST clubs/{club}/join", $"'user_id':'{asker.Id}'"));
        var after = Ask(leader, $"GET clubs/{club}");
        Assert.All((string[])["guild", "memberships", "invites"], key => Assert.Equal(before[key]!.ToJsonString(), after[key]!.ToJsonString()));
        // The request is still open, as the leader's view has just shown, but a plain member's
        // view of the same club must not list it.
        Assert.Empty(Ask(member, $"GET clubs/{club}")["invites"]!.AsArray());

        Ask(officer, $"POST invites/{request}/accept");
        Ask(officer, $"DELETE clubs/{club}/members?membership_id_to_remove={member.Id}");
        // The leader removes himself. The officer then leads, not the second co-leader, who was
        // appointed after him; the removed member has guild_id -1, which stands for no club.
        Ask(leader, $"DELETE clubs/{club}/members?membership_id_to_remove={leader.Id}");
        Assert.Equal((club, -1, true), ((int)Myself(asker)["guild_id"]!, (int)Myself(member)["guild_id"]!, (bool)Myself(officer)["leader"]!));
    }

    [Fact]
    public void Limits_hold()
    {
        var (leader, other) = (Register(), Register());
        var club = Found(leader);
        // Raises the club to level 2 and also uses up the leader's contribution of the day, which
        // the first "once a day" case relies on.
        Ask(leader, $"POST clubs/{club}/coins", "'coins':'5'");
        Assert.Equal(2, (int)Ask(other, $"GET clubs/{club}")["guild"]!["level"]!);
        (string Route, string Fields, string Refused)[] cases =
        [
            ($"POST clubs/{club}/coins", "'coins':'1'", "once a day"),
            ($"POST clubs/{club}/coins", "'coins':'11'", "400"),
            ($"POST clubs/{club}/points", "'points':-4", "400"),
            ($"POST clubs/{club}/chat", $"'message':'{new string('a', 201)}'", "200 letters"),
            ($"PUT clubs/{club}", Card(" \\n "), "requires a name"),
            ("POST clubs", Card("Second"), "Leave your club"),
            ($"POST clubs/{club}/join", "", "Already a member"),
            ("POST clubs/9999/join", "", "no longer exists"),
            ($"POST memberships/{leader.Id}/pro", "'level':'3','receipt':'r'", "400"),
            ($"POST memberships/{leader.Id}/pro/collect", "", "Nothing to collect"),
            ($"POST memberships/{leader.Id}/invites/accept", "'guild_id':1", "expired"),
            ("GET clubs//ranks/?tier=16", "", "400"),
        ];
        // Contains, because some expected texts are only part of a sentence, while "400" is the
        // status of a request that the league didn't take. The leader sends them all, so "Already
        // a member" and "Leave your club" follow from the club he founded.
        Assert.All(cases, one => Assert.Contains(one.Refused, Refusal(leader, one.Route, one.Fields)));

        // Card sends every setting each time, so each PUT replaces the one before: first private,
        // then public with vip 3, then public with vip 0. Without the last, the joins below would
        // be refused for the wrong reason.
        Ask(leader, $"PUT clubs/{club}", Card("Ours", isPrivate: true));
        Assert.Equal("Private club", Refusal(other, $"POST clubs/{club}/join"));
        Ask(leader, $"PUT clubs/{club}", Card("Ours", vip: 3));
        Assert.Equal("Vip level required", Refusal(other, $"POST clubs/{club}/join"));
        Ask(leader, $"PUT clubs/{club}", Card("Ours"));
        // The loop adds 15 players to the leader, which makes 16 members; the next one to join is
        // the seventeenth and finds the club full.
        for (var i = 1; i < 16; i++) Ask(Register(), $"POST clubs/{club}/join");
        Assert.Equal("The club is full.", Refusal(other, $"POST clubs/{club}/join"));
    }

    /// <summary>
    /// Simulated members act as the clock moves on, so each step advances now by a little and then
    /// looks at what they have done. The next request after a change shows the result; the test
    /// never waits in real time.
    /// </summary>
    [Fact]
    public void Simulated_members_invite_accept_chat_and_apply()
    {
        var (player, founder) = (Register(), Register());
        var inviting = Ask(player, $"GET memberships/{player.Id}/invites")["guilds"]!.AsArray();
        Ask(player, $"POST memberships/{player.Id}/invites/reject", $"'guild_id':{inviting[0]!["id"]}");
        // The first list is a parsed copy and keeps its three invitations; only the new request
        // shows the two that remain after the rejection.
        Assert.Equal((3, 2), (inviting.Count, Ask(player, $"GET memberships/{player.Id}/invites")["guilds"]!.AsArray().Count));

        // Takes a private club, since only there does a request stay pending until a member
        // decides. A minute later the player is in it.
        var closed = (int)Ask(player, "GET clubs/open")["guilds"]!.AsArray().First(club => (bool)club!["private"]!)!["id"]!;
        Assert.Equal(closed, (int)Ask(player, "POST invites", $"'guild_id':{closed}")["myself"]!["pending"]!);
        var own = Found(founder, isPrivate: true);
        // Invites the simulated player with the highest id of the range, which also tries its
        // upper bound.
        Ask(founder, $"POST clubs/{own}/invites", $"'invited_membership_id':{Population.FirstSimulatedId + Population.Size - 1}");
        now = now.AddMinutes(1);
        Assert.Equal(closed, (int)Myself(player)["guild_id"]!);

        now = now.AddMinutes(2);
        // The doubled backslash leaves \n for the JSON parser, so the message holds a real line
        // break. It must come back as a space, while < and the brackets stay as they are.
        var chat = Ask(player, $"POST clubs/{closed}/chat", "'message':'I <3\\n[you]'")["chat"]!.AsArray();
        Assert.Equal((2, "Player: I <3 [you]"), (chat.Count, (string)chat[1]!));
        now = now.AddSeconds(20);
        Assert.Equal(3, Ask(player, $"GET clubs/{closed}/chat")["chat"]!.AsArray().Count);
        var whole = Ask(founder, $"GET clubs/{own}");
        // After three minutes and twenty seconds the founder's private club has two members,
        // himself and the simulated player who accepted, and one open request from somebody who
        // applied unasked.
        Assert.Equal((2, 1), (whole["memberships"]!.AsArray().Count, whole["invites"]!.AsArray().Count));
    }

    [Fact]
    public void Simulated_members_have_the_vip_level_of_their_club_and_more_points_than_this_season_s()
    {
        var player = Register();
        now = now.AddDays(6);
        // Samples both ends and the middle of the 15 tiers.
        foreach (var tier in (int[])[1, 8, 15])
        {
            var club = Ask(player, $"GET clubs/ranks?tier={tier}")["guilds"]![0]!;
            Assert.All(Ask(player, $"GET clubs/{club["id"]}")["memberships"]!.AsArray(), member =>
            {
                Assert.True((int)member!["vip"]! >= (int)club["vip_req"]!);
                var profile = Send(player.Secret, "GET", $"/api/profiles?id={player.Id}&m_id={member["id"]}", "").Reply["profile"]!;
                // Strictly greater: even a member without points this season must show some of all
                // time. Profiles lie outside /api/league, so Send is called directly with the full
                // path.
                Assert.True((int)profile["llp"]! > (int)member["points"]!);
            });
        }
    }

    [Fact]
    public void A_club_rises_and_falls_with_its_points_and_every_table_stays_full()
    {
        var player = Register();
        var club = Found(player, isPrivate: true);
        (int Points, int Days, int Tier, string Reward)[] seasons = [(900, 7, 14, "0.5"), (2000, 7, 13, "0.62"), (0, 7, 14, "0.08"), (0, 700, 15, "0.06"), (0, 7, 15, "0.05")];
        // Each row is played from the state that the last one left. Tiers count downwards: 900
        // points end in 14 and 2000 in 13, a week without points falls to 14, 700 days without any
        // end in 15, and a further idle week stays there.
        foreach (var (points, days, tier, reward) in seasons)
        {
            if (points > 0) Ask(player, $"POST clubs/{club}/points", $"'points':{points}");
            now = now.AddDays(days);
            var first = Ask(player, "GET events");
            // The second request still carries the reward, since reading it doesn't use it up. It
            // goes only when the player reports its season number as received_season, after which
            // the same field is null.
            var result = Ask(player, "GET events")["season_rewards"]!;
            Assert.Equal((true, reward, 15), ((bool)first["data_flush"]!, (string)result["reward"]!, first["season_ranks"]!.AsArray().Count));
            Assert.Equal(points > 0 ? [player.Id] : [], first["mvp_ranks"]!.AsArray().Select(mvp => (int)mvp!["id"]!));
            Assert.Null(Ask(player, $"PUT memberships/{player.Id}", $"'vip':1,'received_season':{result["season"]}")["season_rewards"]);

            var mine = Ask(player, $"GET clubs/{club}")["guild"]!;
            Assert.Equal((tier, 0), ((int)mine["tier"]!, (int)mine["points"]!));
            // Clubs change tier at the end of a season, so all 15 tables are counted after each
            // one: 15 clubs apiece, with no gaps where clubs rose or fell.
            Assert.All(Enumerable.Range(1, 15), each => Assert.Equal(15, Ask(player, $"GET clubs//ranks/?tier={each}")["guilds"]!.AsArray().Count));
        }
    }

    [Fact]
    public void After_a_clock_that_was_ahead_seasons_passes_and_talks_go_on()
    {
        var player = Register();
        var club = Found(player);
        Ask(player, $"POST memberships/{player.Id}/pro", "'level':'2','receipt':'a'");
        // Passes b and c are bought, and the day's share and the season's reward taken, 28 days
        // ahead. What was recorded under those later dates has to survive the step back without
        // blocking the player.
        now = now.AddDays(28);
        Ask(player, $"POST memberships/{player.Id}/pro", "'level':'2','receipt':'b'");
        Ask(player, $"POST memberships/{player.Id}/pro", "'level':'2','receipt':'c'");
        Ask(player, $"POST memberships/{player.Id}/pro/collect");
        var ahead = (int)Ask(player, "GET events")["season_rewards"]!["season"]!;
        Ask(player, $"PUT memberships/{player.Id}", $"'vip':1,'received_season':{ahead}");
        Ask(player, $"POST clubs/{club}/chat", "'message':'Hi'");

        now = now.AddDays(-28);
        Assert.Contains(Ask(player, $"GET clubs/{club}/chat")["chat"]!.AsArray(), line => (string)line! == "Player: Hi");
        Ask(player, $"POST clubs/{club}/points", "'points':900");
        // His last collection was made under a later date, so going back must not open another.
        // Seven days on he can collect again.
        Assert.Equal("Nothing to collect", Refusal(player, $"POST memberships/{player.Id}/pro/collect"));
        now = now.AddDays(7);
        Ask(player, $"POST memberships/{player.Id}/pro/collect");
        // Reports the old season number once more. The new result must not be taken for the one
        // already received, so it is still delivered and its number is higher than ahead, although
        // the calendar shows an earlier date.
        var result = Ask(player, $"PUT memberships/{player.Id}", $"'vip':1,'received_season':{ahead}")["season_rewards"]!;
        Assert.Equal(1, (int)result["last_rank"]!);
        Assert.True((int)result["season"]! > ahead);
        now = now.AddDays(7);
        // Fourteen days after the return, passes b and c, of seven days each, are used up. The
        // jump itself neither lengthened nor shortened them.
        Assert.False(HasPass(player));
    }

    /// <summary>
    /// The first row buys on day 0, finds the pass over on day 8, steps back to day -20 and then on
    /// to day 9. The second lets the server see day 28 before the purchase on day 0, then looks on
    /// day 8 and on day 29, just past the latest date it has seen.
    /// </summary>
    [Theory]
    [InlineData("a start at which the clock is behind", 0, new[] { 8, -20, 9 })]
    [InlineData("the date that an earlier start has shown", 28, new[] { 8, 29 })]
    public void A_pass_that_has_run_out_does_not_begin_anew_with(string clock, int dayBefore, int[] days)
    {
        var (player, bought) = (Register(), now);
        now = bought.AddDays(dayBefore);
        // Any request would do: its purpose is to let the server meet the date dayBefore before
        // the clock returns to the day of purchase.
        Ask(player, "GET events");
        now = bought;
        Ask(player, $"POST memberships/{player.Id}/pro", "'level':'2','receipt':'a'");
        Assert.True(HasPass(player));

        foreach (var day in days)
        {
            now = bought.AddDays(day);
            Assert.False(HasPass(player), $"{clock}: it runs on day {day}.");
        }
        // One day after the last look, since the day on which a pass ends can still be collected.
        now = bought.AddDays(days[^1] + 1);
        Assert.Equal("Nothing to collect", Refusal(player, $"POST memberships/{player.Id}/pro/collect"));
    }

    /// <summary>
    /// The clock falls back 28 days after a purchase and a collection, and a second pass is bought
    /// meanwhile. The two add up to 14 days counted from the first purchase: collection works on
    /// days 13 and 14 and is refused on day 15.
    /// </summary>
    [Fact]
    public void A_clock_that_was_behind_for_a_while_costs_nothing_and_pays_nothing_twice()
    {
        var player = Register();
        var club = Found(player);
        Ask(player, $"POST clubs/{club}/points", "'points':900");
        Ask(player, $"POST memberships/{player.Id}/pro", "'level':'2','receipt':'a'");
        Ask(player, $"POST memberships/{player.Id}/pro/collect");

        now = now.AddDays(-28);
        Assert.True(HasPass(player));
        Ask(player, $"POST memberships/{player.Id}/pro", "'level':'2','receipt':'b'");
        now = now.AddDays(28);
        // Back on the day of the first collection, which still counts as done; otherwise a detour
        // of the clock would pay twice.
        Assert.Equal("Nothing to collect", Refusal(player, $"POST memberships/{player.Id}/pro/collect"));
        // At least 900, not exactly: other things than posted points, such as a purchase, may add
        // to the club's total.
        Assert.True((int)Ask(player, $"GET clubs/{club}")["guild"]!["points"]! >= 900);
        now = now.AddDays(13);
        Ask(player, $"POST memberships/{player.Id}/pro/collect");
        now = now.AddDays(1);
        Assert.False(HasPass(player));

        // its last day is his, also when his window has offered it until now
        Ask(player, $"POST memberships/{player.Id}/pro/collect");
        now = now.AddDays(1);
        Assert.Equal("Nothing to collect", Refusal(player, $"POST memberships/{player.Id}/pro/collect"));
    }

    [Fact]
    public void An_event_rewards_each_stage_once_and_a_purchase_counts_once()
    {
        var player = Register();
        var club = Found(player, isPrivate: true);
        var id = Ask(player, "GET events")["events"]![0]!["id"];
        Assert.Null(Ask(player, $"PUT events/{id}", "'coins':'0.02'")["event_rewards"]);
        // Adds to the 0.02 from before, which gives the 0.075 below. The first amount completed no
        // stage; the sum completes stages 1 and 2 at once, and each has its own reward.
        var reply = Ask(player, $"PUT events/{id}", "'coins':'0.055'");
        Assert.Equal("0.075", (string)reply["event"]!["mvps"]![$"{player.Id}"]!["coins"]!);
        var rewards = reply["event_rewards"]!.AsArray();
        Assert.Equal([1, 2], rewards.Select(reward => (int)reward!["stage"]!));
        Ask(player, $"PUT memberships/{player.Id}", $"'vip':1,'received_reward':{rewards[1]!["id"]}");
        Ask(player, $"PUT events/{id}", "'coins':'9'");
        // The same large amount is sent twice, yet a single reward is open after the
        // acknowledgement: a stage that is complete doesn't pay again.
        Assert.Equal("0.05", (string)Assert.Single(Ask(player, $"PUT events/{id}", "'coins':'9'")["event_rewards"]!.AsArray())!["coins_multiple"]!);

        // Three requests but two purchases, because the second "a" repeats a receipt. With the
        // three regular events that makes five, so the next purchase, "c", has to wait for
        // tomorrow.
        foreach (var receipt in "aab") Ask(player, "POST events", $"'receipt':'{receipt}'");
        var third = Ask(player, "POST events", "'receipt':'c'");
        Assert.Equal((5, true), (third["events"]!.AsArray().Count, (bool)third["begins_later"]!));
        foreach (var receipt in "pp") Ask(player, $"POST memberships/{player.Id}/pro", $"'level':'1','receipt':'{receipt}'");
        Ask(player, $"POST clubs/{club}/points", "'points':10");
        // The exact total also guards the receipts: a repeated "a" or "p" that counted again would
        // change it.
        Assert.Equal(5 + 10 + 20 + 15, (int)Ask(player, $"GET clubs/{club}")["guild"]!["points"]!);

        now = now.AddDays(1);
        // The id is yesterday's. Coins sent for it must not reach today's events, which all still
        // stand at stage 0. The four events are the three regular ones and "c", which waited.
        Assert.All(Ask(player, $"PUT events/{id}", "'coins':'9'")["events"]!.AsArray(), one => Assert.Equal(0, (int)one!["stage"]!));
        Assert.Equal(4, Ask(player, "GET events")["events"]!.AsArray().Count);
        now = now.AddDays(6);
        // Seven days after the purchase the pass is over; a second term for the repeated receipt
        // "p" would still be running.
        Assert.False((bool)Myself(player)["pro_active"]!);
    }

    [Theory]
    [InlineData(12, 0)]
    [InlineData(23, 1)]
    public void An_event_bought_late_in_the_day_also_runs_on_the_next(int hour, int tomorrow)
    {
        var player = Register();
        Found(player);
        now = now.Date.AddHours(hour);
        // Tuple parts are evaluated from left to right, so "a" is bought first and makes four
        // events; "b" then still begins at once. Bought at 23:00 both also run the next day, 3 + 2
        // = 5; bought at noon they are gone and 3 remain.
        Assert.Equal((4, false), (Ask(player, "POST events", "'receipt':'a'")["events"]!.AsArray().Count, (bool)Ask(player, "POST events", "'receipt':'b'")["begins_later"]!));
        now = now.Date.AddDays(1);
        Assert.Equal(3 + 2 * tomorrow, Ask(player, "GET events")["events"]!.AsArray().Count);
    }

    /// <summary>
    /// Crosses 14 routes with 14 values, 196 requests in all. A refusal is fine and so is success;
    /// only a status of 500 counts as failure.
    /// </summary>
    [Fact]
    public void Nonsense_in_any_field_never_fails_the_server_or_spoils_the_club()
    {
        var leader = Register();
        var (club, me) = (Found(leader), leader.Id);
        (string Route, string Fields)[] routes =
        [
            ($"PUT clubs/{club}", "'guild':@"),
            ($"PUT clubs/{club}", "'guild':{'name':@,'motto':@,'avatar':1,'vip_req':0}"),
            ($"PUT clubs/{club}", "'guild':{'name':'Ours','avatar':@,'private':@,'vip_req':@}"),
            ($"POST clubs/{club}/points", "'points':@"),
            ($"POST clubs/{club}/points", "'points':1,'membership_id':@"),
            ($"POST clubs/{club}/coins", "'coins':@"),
            ($"POST clubs/{club}/chat", "'message':@"),
            ($"POST clubs/{club}/co_leaders", "'co_leader_membership_id':@"),
            ($"POST clubs/{club}/invites", "'invited_membership_id':@"),
            ("POST invites", "'guild_id':@"),
            ($"PUT events/{Ask(leader, "GET events")["events"]![0]!["id"]}", "'coins':@"),
            ("POST events", "'receipt':@"),
            ($"POST memberships/{me}/pro", "'level':@,'receipt':@"),
            ($"PUT memberships/{me}", "'vip':1,'first_rew':@,'received_season':@,'received_reward':@"),
        ];
        // The verbatim strings keep their backslashes, so the escapes are decoded by the server's
        // JSON parser and not by C#. Among the values are a doubled key, a lone surrogate, a null
        // character and numbers beyond the range of common types.
        string[] nonsense = ["null", "[]", "{'a':1,'a':2}", "true", "''", "-1", "0", "2147483647", "1e28", "1e-28", "1e999", "'NaN'", @"'\ud800'", @"'a\u0000|:\n{0}'"];
        Assert.All(routes.SelectMany(one => nonsense.Select(value => (one.Route, Fields: one.Fields.Replace("@", value)))),
            one => Assert.NotEqual("500", Refusal(leader, one.Route, one.Fields)));

        now = now.AddDays(7);
        // After all that the club must still finish its season, and in first place, so no value
        // may have damaged its points or its membership.
        Assert.Equal(1, (int)Ask(leader, "GET clubs")["season_rewards"]!["last_rank"]!);
    }

    [Fact]
    public void Those_who_wait_come_in_when_their_club_opens_and_nobody_invites_one_who_blocks_him()
    {
        var (leader, asker, lowly, blocker) = (Register(), Register(), Register(), Register());
        var club = Found(leader, isPrivate: true);
        foreach (var (one, vip) in ((Player, int)[])[(asker, 3), (lowly, 2)]) Ask(one, "POST invites", $"'guild_id':{club},'vip':{vip}");
        // One change opens the club and asks for vip 3. The asker with 3 is let in, the one with 2
        // is not, and both requests disappear from the list.
        Assert.Empty(Ask(leader, $"PUT clubs/{club}", Card("Ours", vip: 3))["invites"]!.AsArray());
        Assert.Equal((club, -1), ((int)Myself(asker)["guild_id"]!, (int)Myself(lowly)["guild_id"]!));

        // Lifts him to the vip level the club now requires, so that the refusal can only come from
        // the block.
        Ask(blocker, $"PUT memberships/{blocker.Id}", "'vip':3");
        Send(blocker.Secret, "POST", "/api/social/blocks", $"'user_id':'{blocker.Id}','membership_id':'{leader.Id}'");
        Assert.Contains("can't be invited", Refusal(leader, $"POST clubs/{club}/invites", $"'invited_membership_id':{blocker.Id}"));
    }

    [Fact]
    public void Going_from_club_to_club_earns_nothing_of_the_stages_that_were_complete_before()
    {
        var player = Register();
        // At 23:00 the simulated clubs have had most of the day to complete stages, which the test
        // needs in order to mean anything.
        now = now.AddHours(11);
        var stages = 0;
        foreach (var club in Ask(player, "GET clubs/open")["guilds"]!.AsArray().Where(club => !(bool)club!["private"]!).Take(3))
        {
            Ask(player, $"POST clubs/{club!["id"]}/join");
            var furthest = Ask(player, "GET events")["events"]!.AsArray().MaxBy(one => (int)one!["stage"]!)!;
            stages += (int)furthest["stage"]!;
            // The smallest of contributions makes him take part in the furthest event of a club he
            // has just joined. Its complete stages were reached without him and must bring no
            // reward.
            Assert.Null(Ask(player, $"PUT events/{furthest["id"]}", "'coins':'0.000001'")["event_rewards"]);
        }
        // Without a single complete stage in the three clubs, the null checks above would pass for
        // no reason.
        Assert.NotEqual(0, stages);
    }

    [Fact]
    public void A_cheaper_pass_that_arrives_late_does_not_lower_the_one_that_runs()
    {
        var player = Register();
        int LevelAfter(int level, string receipt) => (int)Ask(player, $"POST memberships/{player.Id}/pro", $"'level':{level},'receipt':'{receipt}'")["myself"]!["pro_level"]!;

        // Both are bought at the same moment: the level 2 pass keeps its level when the level 0
        // one arrives. After 14 days both have run out, and a new level 0 pass sets the level to
        // 0.
        Assert.Equal((2, 2), (LevelAfter(2, "a"), LevelAfter(0, "b")));
        now = now.AddDays(14);
        Assert.Equal(0, LevelAfter(0, "c"));
    }

    [Fact]
    public void Restored_progress_keeps_its_points_of_all_time_and_gets_no_second_reward_for_a_first_club()
    {
        var (old, fresh) = (Register(), Register());
        // Found runs while the route is being put together, so the club exists before the points
        // are posted to it.
        Ask(old, $"POST clubs/{Found(old)}/points", "'points':5");
        Ask(old, $"PUT memberships/{old.Id}", "'first_rew':true");
        var user = Send(old.Secret, "PUT", $"/api/users/{old.Id}", "'user':{'level':30,'credits':'1'},'bucket':'A','device_properties':{}").Reply["user"]!;
        // The support id and link code from the old player's reply bind his progress to the fresh
        // account, which must then know that the first club was already rewarded and show the same
        // 5 points.
        Send(fresh.Secret, "POST", "/api/imports", $"'support_id':'{user["support"]}','link_code':'{user["link_code"]}','user_id':'{fresh.Id}'");
        var reply = Ask(fresh, "GET clubs");
        Assert.Equal((false, true), ((bool)reply["first_guild"]!, (bool)reply["first_rew"]!));
        Assert.Equal(5, (int)Send(fresh.Secret, "GET", $"/api/profiles?id={fresh.Id}", "").Reply["profile"]!["llp"]!);
    }

    /// <summary>
    /// The name is inserted as it is, so a caller can pass JSON escapes in it but no bare quote or
    /// apostrophe.
    /// </summary>
    static string Card(string name, bool isPrivate = false, int vip = 0) =>
        $"'guild':{{'name':'{name}','avatar':1,'private':{(isPrivate ? "true" : "false")},'vip_req':{vip}}}";

    /// <summary>
    /// Sends no secret, as there is none yet. The reply gives the id as a string, which is parsed
    /// because routes and comparisons use the number.
    /// </summary>
    Player Register()
    {
        var user = Send("", "POST", "/api/users", "'device':'d','bucket':'A','device_properties':{}").Reply["user"]!;
        return new(int.Parse((string)user["id"]!), (string)user["secret"]!);
    }

    int Found(Player player, bool isPrivate = false) => (int)Ask(player, "POST clubs", Card("Ours", isPrivate))["guild"]!["id"]!;

    JsonNode Myself(Player player) => Ask(player, "GET clubs")["myself"]!;

    JsonObject Ask(Player player, string route, string fields = "")
    {
        var reply = ToLeague(player, route, fields).Reply;
        // A reply without the field success gives null, which fails the assertion just as false
        // does.
        Assert.True((bool?)reply["success"], $"{route}: {reply}");
        return reply;
    }

    /// <summary>The league's reason, or the status of a request that it didn't take.</summary>
    string? Refusal(Player player, string route, string fields = "") =>
        ToLeague(player, route, fields) is var (status, reply) && status == 200 ? (string?)reply["errors"]?[0] : $"{status}";

    /// <summary>
    /// Asking is itself a request, so it also lets the server see the current value of now.
    /// </summary>
    bool HasPass(Player player) => (bool)Ask(player, "GET events")["myself"]!["pro_active"]!;

    (int Status, JsonObject Reply) ToLeague(Player player, string route, string fields) => Send(player.Secret, route.Split(' ')[0], "/api/league/" + route.Split(' ')[1], fields);

    (int Status, JsonObject Reply) Send(string secret, string method, string path, string fields)
    {
        using var request = new HttpRequestMessage(new(method), server.Address + path);
        // Only POST and PUT carry the fields; a DELETE has to put its arguments into the query.
        // Each apostrophe becomes a quote, so 'points':5 is sent as {"points":5} and a field text
        // can't contain a literal apostrophe.
        if (method is "POST" or "PUT") request.Content = new StringContent($"{{{fields.Replace('\'', '"')}}}", Encoding.UTF8, "application/json");
        if (secret != "") request.Headers.Authorization = new("Bearer", secret);
        using var response = http.Send(request);
        // Each answer has to be a JSON object, whatever its status; an empty or other body throws
        // here and fails the test.
        return ((int)response.StatusCode, JsonNode.Parse(response.Content.ReadAsStream())!.AsObject());
    }
}
