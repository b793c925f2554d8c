/*
 * Drives the clubs scene of a running game and checks its popups, containers and payments in
 * situations forced upon it. A test brings the player into a club or the scene with Join, Enter or
 * JoinAndEnter, then sets fields of the shared DAO or feeds made-up replies in through Receive.
 * Settle, Poll and game.Run let frames pass before the windows of the scene are read. Game and
 * server come from LeagueDesk, whose constructor xUnit runs anew for each test.
 */
namespace Brightwin.Tests;

/// <summary>The clubs scene in states that the simulated league never brings about.</summary>
public class ClubSceneTests : LeagueDesk
{
    /// <summary>
    /// Null until the scene has loaded, so only use it after Enter or JoinAndEnter.
    /// </summary>
    static LeaguesUIMainManager Scene => LeaguesUIMainManager.Instance!;

    [Fact]
    public void A_removed_player_is_told_once_and_loses_the_season_reward_but_not_while_his_club_is_loading()
    {
        JoinAndEnter();
        game.WaitsForServer = false;
        // With the real answers held back, only the replies given to Receive below decide what the
        // game believes.
        OpenRequests.AreHeld = true;

        // The flush names the same club as before, so the reward of 2.5 must survive it and no
        // removal may be announced, even after a further reply that says nothing.
        Receive($"{{'data_flush':true,'myself':{Myself(DAO.MyProfile.GuildServerId)},'season_rewards':{{'season':9999,'reward':'2.5'}}}}");
        Receive("{}");
        Assert.Equal((2.5m, false, true), (LeagueSeason.Uncollected, Scene.messagePopup.Running, Scene.hasGuildContainer.Running));

        Receive($"{{'myself':{Myself(GuildMember.None)}}}");
        Assert.Equal("You have been removed from your club.", Scene.messagePopup.messageBody.text);
        Assert.Equal((0m, false, true), (LeagueSeason.Uncollected, Scene.seasonRewardsPopup.Running, Scene.noGuildContainer.Active));
        Scene.messagePopup.Close();
        // Another reply without news must not open the message a second time.
        Receive("{}");
        Assert.False(Scene.messagePopup.Running);
    }

    [Fact]
    public void A_season_reward_that_was_dropped_does_not_keep_the_next_one_from_showing()
    {
        Enter();
        // This reward arrives while the player has no club and is dropped. If the scene took it
        // for one still being shown, the 2.5 set after joining would never appear.
        DAO.LastSeason.Reward = 1;
        Poll();
        Join();
        DAO.LastSeason.Reward = 2.5m;
        Poll();

        var before = game.Player.credits;
        // The second click falls on a window already collected, and the sum below allows for one
        // payment only.
        game.Click("collectButton");
        game.Click("collectButton");
        Assert.Equal(before + 2.5m * Pack, game.Player.credits);
    }

    [Fact]
    public void What_a_window_promises_is_paid_also_when_the_player_loses_his_club_under_it()
    {
        // The first-club reward is left uncollected here, unlike in JoinAndEnter, because its
        // window has to be open when the club is lost.
        Join();
        Enter();
        DAO.LastSeason.Reward = 2.5m;
        Poll();
        game.WaitsForServer = false;
        OpenRequests.AreHeld = true;
        Receive($"{{'myself':{Myself(GuildMember.None)}}}");

        var before = game.Player.credits;
        game.Click("CollectFirstClubButton");
        game.Run(1);
        game.Click("collectButton");
        // Both windows pay in full: the bonus for the first club and 2.5 packs for the season. The
        // message about the removal follows only after them, and no window of a new season does.
        Assert.Equal(before + LeaguesEconomy.FirstGuildBonus + 2.5m * Pack, game.Player.credits);
        game.Run(3);
        Assert.Equal((false, true), (Scene.seasonRewardsPopup.Running, Scene.messagePopup.Running));
        Assert.Null(Find.One<LeaguesUINewSeasonWindow>());
    }

    [Fact]
    public void The_rewards_of_events_wait_until_the_windows_of_a_new_season_have_gone_and_what_the_player_reads()
    {
        Join();
        Enter();
        game.Click("CollectFirstClubButton");
        // The help popup is what the player reads. It stays open until closed below and is then
        // the last thing that holds the event rewards back.
        Scene.OnInfoButtonClicked(0);
        DAO.LastSeason.Reward = 2.5m;
        Poll();
        LeaguesManager.EVENTS_API.PendingRewards.Add(new() { machine = "Knight", amount = "1", stage = 1 });
        Poll();
        game.Click("collectButton");
        game.Run(3);
        Assert.False(Scene.eventRewardsPopup.Running);

        game.Click("NewSeasonContinueButton");
        game.Run(1);
        Assert.False(Scene.eventRewardsPopup.Running);

        Scene.helpPopup.Close();
        game.Run(1);
        Assert.True(Scene.eventRewardsPopup.Running);
    }

    [Fact]
    public void An_open_club_counts_its_members_anew_though_their_list_has_not_been_opened()
    {
        JoinAndEnter();
        LeaguesUIGuildInfoPopup.Show(DAO.MyGuild!.ServerId);
        game.Run(1);
        (DAO.MyGuild.MemberCount, DAO.MyGuild.maximumMembers) = (3, 16);
        // An empty reply is enough to refresh the open popup. The changed count must come from the
        // club itself, since the list of members was never opened.
        Receive("{}");
        Assert.Equal("MEMBERS 3/16", Find.One<LeaguesUIGuildInfoPopup>()!.membersView.clubMemberCountText!.text);
    }

    [Fact]
    public void A_new_rank_of_the_club_also_brings_the_table_of_its_tier()
    {
        JoinAndEnter();
        var rank = DAO.MyGuild!.rank;
        Skip(11 * 60);
        DAO.ContributeCoins(0.1m, null);
        game.Run(2);
        Assert.NotEqual(rank, DAO.MyGuild.rank);
        // Ranks begin at 1 and the list at 0, so the club ranked third has to stand at index 2. A
        // new rank with an old table would find another club there.
        Assert.Equal(DAO.MyGuild.ServerId, DAO.GuildsInMyTier[DAO.MyGuild.rank - 1].ServerId);
    }

    [Fact]
    public void A_renewal_without_a_former_level_offers_the_three_passes()
    {
        // The pass has run out and its level is -1, so there is no former pass that the renewal
        // could offer again.
        Receive($"{{'myself':{{'id':{DAO.MyId},'guild_id':-1,'pro_expire_at':5,'pro_level':-1}}}}");
        LeaguesUIProPromoPopup.Show(showRenewUI: true);
        game.Run(1);
        game.Click("RenewButton");
        game.RunUntil(() => Find.One<LeaguesUIProMembershipPopup>() is not null, "the passes", seconds: 3);
    }

    [Fact]
    public void A_failed_download_gives_the_event_its_button_back()
    {
        JoinAndEnter();
        Scene.hasGuildContainer.SetContainerTab(1);
        // Only a machine that is not loaded yet makes the click start a download, which the
        // failing server then breaks off.
        var remote = LevelManager.Instance!.levels.First(level => !MachineLoader.MachineLoaded(level)).levelName;
        server.Mood = Platform.ServerMood.Failing;
        Receive($"{{'events':[{{'machine':'{remote}','level':1}}]}}");
        Settle();
        var card = Find.One<LeaguesUIEventGridItem>()!;

        game.Click("spin_button");
        Assert.Equal(("LOADING", true), (card.spin_button_text.text, Scene.loadingPopup.Active));
        game.RunUntil(() => card.spin_button.interactable, "the button");
        Assert.Equal(("GO SPIN", false), (card.spin_button_text.text, Scene.loadingPopup.Active));

        var details = Scene.eventDetailsPopup;
        Scene.ShowLeagueEventDetails(Events.CurrentEvents[0]);
        game.Click("playNowButton");
        Assert.Equal("LOADING", details.playNowButtonText.text);
        game.RunUntil(() => details.playNowButton.interactable, "the details' button");
        Assert.Equal(("DOWNLOAD", false), (details.playNowButtonText.text, Scene.loadingPopup.Active));
    }

    /// <summary>
    /// The average weighs events by what their level asks for. The finished one gives 0.15 however
    /// many coins it holds, the other 0.15 of 0.45, which makes 0.30 / 0.60 = 0.5. A plain mean of
    /// the shares would give about 0.67, and the event that is not current is left out.
    /// </summary>
    [Fact]
    public void Events_count_by_their_stages_and_their_weight_also_at_a_level_without_figures()
    {
        LeagueEvent At(int level, int stage, string coins, bool isCurrent = true) => new() { Level = level, Stage = stage, CoinsMultiplier = coins, Current = isCurrent };

        Assert.Equal([1, 0.5m, 0], Enumerable.Range(0, 3).Select(At(1, 1, "0.05").ProgressOf));
        Assert.Equal([1, 0, 0], Enumerable.Range(0, 3).Select(At(99, 1, "0.5").ProgressOf));
        // the first level asks for 0.15 in all, the eleventh for 0.45
        Assert.Equal(0.5m, LeaguesUIWelcomeView.GetAverageEventCompletion([At(1, 3, "9"), At(11, 1, "0.15"), At(1, 0, "0", isCurrent: false)]));
    }

    static string Myself(int club) => $"{{'id':{DAO.MyId},'guild_id':{club}}}";

    /// <summary>
    /// Collecting the first-club reward beforehand keeps its window from covering the scene.
    /// </summary>
    void JoinAndEnter()
    {
        Join();
        DAO.CollectFirstGuildReward();
        Enter();
    }

    void Enter()
    {
        LeaguesFlow.GoToClubs();
        game.RunUntil(() => LeaguesUIMainManager.Instance is not null, "the clubs");
        Settle();
    }
}
