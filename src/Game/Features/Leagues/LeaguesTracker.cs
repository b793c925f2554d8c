/*
 * Gathers what analytics is told about the player's club life, in three ways: named counters,
 * events sent at once, and facts added to reports that others build. CheckDailyRollover reports
 * the day's counters and then clears them, and joining or creating a club clears them without a
 * report. Beside these runs a tally for one visit to a machine: NoteScene empties it when a scene
 * begins, NoteEventWin fills it, and AddLeagueEvent reads it.
 */
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What the analytics learn of the league: its counters, its five events, and its share of other reports.</summary>
public static class LeaguesTracker
{
    /// <summary>
    /// A counter is known only by its name, so a changed name begins another count from nothing.
    /// These two are cleared each day.
    /// </summary>
    const string key_league_points_contrib_winnings = "my_lp_ctrb_wins", key_event_credit_contribution = "my_event_credit_ctrb";
    /// <summary>
    /// The first belongs to the day. The lifetime count and the chat count are left out of
    /// FlushDailyData and go on growing.
    /// </summary>
    const string key_credit_direct_contribution = "my_credit_ctrb", key_lifetime_credit_direct = "my_credit_ctrb_lifetime", WallPosts = "Total Club Wall Posts Made";
    /// <summary>
    /// Keys of saved preferences: the day's highest number of completed events, and the time after
    /// which the next daily report is due.
    /// </summary>
    const string pref_key_num_completed_events = "league_complete_events", pref_key_date_daily_rollover = "league_daily_event_rollover";
    const string coinsColor = "D3FB57", pointsColor = "24DDEA";

    static readonly PerGame<StaffTrace> debugLogicLogs = new(() => new(most: 50));
    /// <summary>
    /// Outlives the change of scene, so that at the machine it still tells where the player came
    /// from.
    /// </summary>
    static readonly PerGame<LeagueEventEntryPoint> eventEntryPoint = new(LeagueEventEntryPoint.Not_Set);
    /// <summary>
    /// The winnings of this visit and the event they last went to. The default, zero and no event,
    /// means that there is nothing to report.
    /// </summary>
    static readonly PerGame<(decimal Winnings, LeagueEvent? Event)> ofThisVisit = new((0m, null));

    /// <summary>From where the player went to an event's machine.</summary>
    enum LeagueEventEntryPoint { Not_Set, Lobby, League_Events_Tab }

    /// <summary>The latest contributions, on the maker's test devices.</summary>
    public static StaffTrace DebugLogicLogs => debugLogicLogs.Value;

    /// <summary>
    /// Needs a living LeaguesManager. Methods that may run without one check Instance before they
    /// touch this.
    /// </summary>
    static LeaguesDataController DAO => LeaguesManager.DAO;

    /// <summary>
    /// Away from a machine the fact is left out, which differs from reporting false.
    /// </summary>
    internal static void AddEventMachine(PurchaseModel purchase, Facts facts)
    {
        if (GameLevelLoadLogic.InGame && LeaguesManager.Instance != null) facts["League Event"] = LeaguesManager.EVENTS_API.IsEventMachine(LevelManager.currentLevelName);
    }

    /// <summary>
    /// Needs the results of the last season in place, and reads the current tier from the club.
    /// Without a club that tier is null. The reward is kept in coins and reported in credits.
    /// </summary>
    public static void TrackSeasonRollover()
    {
        var mvps = DAO.LastSeason.Mvps;
        var isMvp = mvps.GetValueOrDefault(DAO.MyId) is { mvp: true };
        var facts = new Facts
        {
            ["Previous Tier"] = (GuildTier)DAO.LastSeason.Tier,
            ["Current Tier"] = (GuildTier?)DAO.MyGuild?.tier,
            ["Guild Promoted"] = DAO.LastSeason.IsPromotion,
            ["Guild Demoted"] = DAO.LastSeason.IsDemotion,
            ["Amount Earned"] = LeaguesEconomy.GetCreditsForCoinsMultiplier(DAO.LastSeason.Reward),
            ["Rank"] = DAO.LastSeason.Rank,
            ["MVP"] = isMvp,
        };
        // IndexOf counts from 0, so the first of the list is reported as rank 1. Other players get
        // no such fact.
        if (isMvp) facts["MVP Rank"] = mvps.IndexOf(DAO.MyId) + 1;
        App.Tracker.track(Events.LEAGUES_SEASON_ROLLOVER, facts);
    }

    public static void TrackGuildKicked(int guildId)
    {
        // The club is looked up by its id, so the data must still hold it, with at least one
        // member. Otherwise only a warning is logged.
        if (DAO.GetGuild(guildId) is { MemberCount: > 0 } club) App.Tracker.track(Events.LEAGUES_GUILD_KICKED, new(Named(club)) { ["Num Members"] = club.MemberCount, ["League Tier"] = (GuildTier)club.tier });
        else Log.Warn("TrackGuildKicked not tracking - no old guild to track, or member count was < 1.");
    }

    internal static void AddDirectCreditContribution(LeagueDeal contribution)
    {
        // The same amount goes to two counters, as the first is cleared daily and the second
        // isn't.
        Count(key_credit_direct_contribution, contribution.credits);
        Count(key_lifetime_credit_direct, contribution.credits);
        DebugLogicLogs.Add($"<color=#{coinsColor}>+{contribution.credits:#,##0} COINS</color> : <color=#5F7AB9>Leagues Contribution</color>");
        // after a restart the game may hear of it before it knows the club, or when the player is no longer in it
        var club = DAO.GetGuild(contribution.club);
        // What the club can't tell comes from the contribution's own record. The larger of the two
        // totals is sent: an unknown club counts as 0 and the recorded 500 wins, while a known
        // total of 700 beats it.
        App.Tracker.track(Events.LEAGUES_CONTRIBUTION, new()
        {
            ["Amount Contributed"] = contribution.credits,
            ["Club Name"] = club?.Name ?? contribution.clubName,
            ["Club ID"] = contribution.club,
            ["League Tier"] = (GuildTier)(club?.tier ?? contribution.clubTier),
            ["Club Level"] = club?.guildLevel ?? contribution.clubLevel,
            ["Total Credit Contribution of Club"] = Math.Max(LeaguesEconomy.GetCreditsForCoinsMultiplier(club?.GetLeagueContributedCoins ?? 0), contribution.clubTotal),
        });
    }

    /// <summary>
    /// Counts towards the day only; CheckDailyRollover reads the sum.
    /// </summary>
    internal static void AddLeaguePointsContributionFromSlots(int leaguePoints)
    {
        Count(key_league_points_contrib_winnings, leaguePoints);
        DebugLogicLogs.Add($"<color=#{pointsColor}>+{leaguePoints:#,##0} POINTS</color> : <color=#C7325F>From Diziv Winnings</color>");
    }

    /// <summary>A win belongs to the visit to its machine, though the server may hear of it only after that.</summary>
    internal static void NoteEventWin(decimal winnings, LeagueEvent running) => ofThisVisit.Value = (ofThisVisit.Value.Winnings + winnings, running);

    /// <summary>
    /// Feeds the daily report, while NoteEventWin feeds that of the visit.
    /// </summary>
    internal static void AccumulateEventContribution(decimal winnings) => Count(key_event_credit_contribution, winnings);

    internal static void AddToChatMessageCount() => Count(WallPosts, 1);

    /// <summary>Keeps the day's highest count.</summary>
    internal static void SetNumCompletedEvents(int num)
    {
        // Counts of 2, 3 and 1 leave 3 stored, and a count that is no higher spares the save.
        // FlushDailyData puts it back to 0.
        if (num <= Prefs.GetInt(pref_key_num_completed_events)) return;
        Prefs.SetInt(pref_key_num_completed_events, num);
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>Reports the day's counters after midnight, and begins them anew.</summary>
    internal static void CheckDailyRollover()
    {
        // Without a club nothing is reported and the due time stays; joining one sets it anew.
        if (DAO.MyGuild is not { } club) return;
        // The first check has no due time yet. It stores the coming midnight and so begins the
        // first day without a report.
        if (!Prefs.HasKey(pref_key_date_daily_rollover)) ScheduleDailyRollover();
        // However many days have passed, one report covers them: if it was due on Tuesday and the
        // check comes on Friday, the next is due on Saturday at midnight.
        if (DateTimeCheat.UtcNow <= StoredTimes.StoredTime(pref_key_date_daily_rollover, TimeSpan.FromDays(1))) return;

        var powerPlay = LeaguesManager.Instance!.PowerPlay;
        // Must come before the facts are gathered, since they include the power play's figures for
        // the previous day.
        powerPlay.CheckTrackingOnNewDay();
        App.Tracker.track(Events.LEAGUES_DAILY_ROLLOVER, new(Described(club))
        {
            ["My Daily Event Contribution"] = Total(key_event_credit_contribution),
            ["My League Point Contribution from Diziv"] = Total(key_league_points_contrib_winnings),
            ["My Credit Contribution"] = Total(key_credit_direct_contribution),
            ["Total Credit Contribution of Club"] = LeaguesEconomy.GetCreditsForCoinsMultiplier(club.GetLeagueContributedCoins),
            ["Number of Completed League Events"] = Prefs.GetInt(pref_key_num_completed_events),
            ["Free Power Play Start"] = powerPlay.DoPurchasePreviousday,
            ["Power Play Extension"] = PowerPlayRecord.Current.ExtensionPowerPlayPurchaseTotalTimesPreviousday,
        });
        // Must follow the report, whose facts are read from the counters that this clears.
        FlushDailyData();
    }

    internal static void TrackGuildJoined(bool createdGuild, bool invited)
    {
        // Drops what was counted before, so the next daily report holds only contributions made
        // since this club was joined.
        FlushDailyData();
        // The new club must be set already: LeaguesManager calls this after a join or a creation,
        // not before.
        var club = DAO.MyGuild!;
        App.Tracker.track(Events.LEAGUES_GUILD_JOIN, new(Described(club))
        {
            ["Num Coins Per Day"] = club.CoinsPerDay,
            ["Existing Club"] = !createdGuild,
            ["Club Purchased"] = createdGuild,
            ["Leader"] = DAO.MyProfile.GuildMaster,
            ["Was Invited"] = invited,
            ["Entry Point"] = LeaguesManager.EntryPoint.ToString(),
        });
    }

    internal static void NoteScene()
    {
        // Each scene begins a new visit, so winnings from one machine aren't reported for the
        // next.
        ofThisVisit.Value = default;
        // Any other scene, a machine's among them, leaves the entry point as it was: from the
        // clubs to a machine it remains League_Events_Tab.
        if (GameLevelLoadLogic.InLobby) eventEntryPoint.Value = LeagueEventEntryPoint.Lobby;
        else if (GameLevelLoadLogic.GetCurrentLoadedScene() == Game.GameScenes.clubs) eventEntryPoint.Value = LeagueEventEntryPoint.League_Events_Tab;
    }

    /// <summary>Whether a power play ran as the player bought. One that he has just bought doesn't count itself.</summary>
    public static void AddPowerPlay(PurchaseModel purchase, Facts facts)
    {
        // While power play is off the fact is missing, not false. TryAdd below keeps a value that
        // is already there.
        if (LeaguesManager.Instance is not { PowerPlay: var powerPlay } || !LeaguesPowerPlay.enabled) return;
        facts.TryAdd("TS_LPP", purchase.SaleType == SaleType.TimedSale19_LeaguePowerPlay ? powerPlay.PurchaseWhenActive : powerPlay.IsInPowerPlay);
    }

    /// <summary>
    /// Works without a club too, giving placeholders such as "uninitialized" and GuildMember.None.
    /// </summary>
    internal static void InjectLeaguesPlayerGlobals(Player player, Facts globals)
    {
        if (LeaguesManager.Instance is not { } manager) return;
        var (club, me) = (DAO.MyGuild, DAO.MyProfile);
        globals["No Leagues"] = club is null;
        globals["Leagues Leader"] = club is not null && me.GuildMaster;
        globals["Leagues Co-Leader"] = club is not null && me.Officer;
        globals["Club Name"] = club?.Name ?? "uninitialized";
        globals["Club ID"] = club?.ServerId ?? GuildMember.None;
        globals["League Points"] = ProfilesManager.Exists ? ProfilesManager.PROFILES.MyProfile.LifetimeLeaguePoints : 0;
        globals["League Contributions"] = Total(key_lifetime_credit_direct);
        globals["Club Chats Sent"] = Total(WallPosts);
        // Levels count from 0, so the lowest is reported as 1 and 0 is left to mean no active
        // membership.
        globals["Pro Membership Tier"] = me.isProMembershipActive ? me.proMembershipLevel + 1 : 0;
        // The power play facts below are added only for a player who has the league unlocked and
        // is in a club.
        if (!LeaguesManager.IsAvailableAndInGuild) return;
        globals["Total Power Play Free Start"] = PowerPlayRecord.Current.FreePowerPlayPurchaseTotalTimes;
        globals["Total Power Play Extension"] = PowerPlayRecord.Current.ExtensionPowerPlayPurchaseTotalTimes;
        globals["Free Power Play"] = manager.PowerPlay.IsInFreePowerPlay;
        globals["Paid Power Play"] = manager.PowerPlay.IsInPaidPowerPlay;
    }

    internal static void AddLeagueEvent(SlotsGameSessionEventTracker visit, Facts facts)
    {
        // Both parts are needed, winnings above 0 and an event, so a visit without event wins adds
        // nothing.
        if (ofThisVisit.Value is not ( > 0 and var winnings, { } running)) return;
        facts["Event Entry Point"] = eventEntryPoint.Value.ToString().Replace('_', ' ');
        facts["Event Machine in League Tier"] = true;
        facts["Event League Tier"] = (GuildTier?)DAO.MyGuild?.tier;
        // The current list is asked first, as its stage may be newer. It is cleared when the
        // events end or the club changes, and then the event noted with the win answers.
        facts["Event Current Stage"] = (LeaguesManager.EVENTS_API.CurrentEvents.Find(one => one.Id == running.Id) ?? running).Stage;
        facts["Event Winnings Contributed"] = winnings;
    }

    /// <summary>
    /// A new calculator is made on each call, here and in Total, so the name alone ties a count to
    /// its later reading.
    /// </summary>
    static void Count(string counter, decimal amount) => new AggregateEventCalculator(counter).Calculate(amount);

    static decimal Total(string counter) => new AggregateEventCalculator(counter).Aggregate;

    static Facts Named(Guild club) => new() { ["Club Name"] = club.Name, ["Club ID"] = club.ServerId };

    /// <summary>
    /// Returns a new dictionary each time, which callers copy and extend. The index form overwrites
    /// a key that is already there, where Add would throw.
    /// </summary>
    static Facts Described(Guild club) => new(Named(club))
    {
        ["Club Level"] = club.guildLevel,
        ["Club Requirement"] = club.requiredVIPLevel,
        ["League Tier"] = (GuildTier)club.tier,
        ["Num Members"] = club.MemberCount,
    };

    static void FlushDailyData()
    {
        // Only daily counters belong in this list; the lifetime sum and the chat count would be
        // lost here.
        foreach (var counter in (string[])[key_event_credit_contribution, key_league_points_contrib_winnings, key_credit_direct_contribution])
            new AggregateEventCalculator(counter).Flush();
        Prefs.SetInt(pref_key_num_completed_events, 0);
        ScheduleDailyRollover();
    }

    static void ScheduleDailyRollover()
    {
        // The next midnight in UTC, not in the player's own time: at 17:00 on Monday it is 00:00
        // on Tuesday.
        Prefs.SetString(pref_key_date_daily_rollover, StoredText.Of(DateTimeCheat.UtcNow.Date.AddDays(1)));
        // Also saves the zero that FlushDailyData has set just before.
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
