using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>What every accepted reply may say of the player, whichever request it answers.</summary>
public sealed partial class LeaguesDataController
{
    bool serverSaysFirstGuild, serverSaysFirstRewardTaken = true, isFetchingMyClub, isRecovering, isMyClubUncertain;
    int lastSerial;

    /// <summary>The number of the last reply that was taken, by what it told of.</summary>
    readonly Dictionary<string, int> lastTold = [];

    Guilds[] ListsOfClubs => [knownGuilds, rankedGuilds, rankedGuildsInTier, eligibleGuilds];

    /// <summary>The player is still to join his first club.</summary>
    public bool FirstGuild => serverSaysFirstGuild && !LeaguesRecord.Current.firstRewardTaken;

    public bool HasCollectedFirstGuildReward => serverSaysFirstRewardTaken || LeaguesRecord.Current.firstRewardTaken;

    public bool HasNeverJoined => FirstGuild && !HasClub;

    /// <summary>The player's progress was restored: what the screens remember of him belongs to somebody else.</summary>
    internal void ForgetRoles() =>
        (Pref_GuildId, IsMaster, IsOfficer, serverSaysFirstGuild, serverSaysFirstRewardTaken) = (GuildMember.None, false, false, false, true);

    internal void DataFilter(Reply reply)
    {
        using var write = Prefs.InOneWrite();
        var me = reply.Part("myself") is { } sent ? LeagueJson.Read<GuildMember>(sent) : null;
        var isFlush = me is not null && reply.Flag("data_flush") == true;
        if (me is not null && me.GuildMemberId != MyId) BecomeMember(me.GuildMemberId);

        // a reply that was overtaken would set the player's record back
        var serial = reply.Whole("serial") ?? lastSerial;
        var isLatest = serial >= lastSerial;
        if (isLatest)
        {
            lastSerial = serial;
            serverSaysFirstGuild = reply.Flag("first_guild") ?? serverSaysFirstGuild;
            serverSaysFirstRewardTaken = reply.Flag("first_rew") ?? serverSaysFirstRewardTaken;
            if (reply.Flag("rolling") is { } isRolling) NoteRollover(isRolling);
        }
        LastSeason.Take(reply);
        if (isFlush) Flush(reply);
        if (me is not null && isLatest) TakeMyself(me, awaitsClub: isFlush || reply.ContainsKey("guild"));
        LeaguesManager.EVENTS_API.ProcessServerCall(reply);
        if (!isMyClubUncertain) return;
        isMyClubUncertain = false;
        GetMembersAndUpdateMyGuild();
    }

    /// <summary>
    /// False for a reply that a later one has overtaken: it would take back what was done since, such as a message just sent or a
    /// club's new name.
    /// </summary>
    internal bool IsNews(string subject, Reply reply)
    {
        if (IsOvertaken(subject, reply)) return false;
        lastTold[subject] = reply.Whole("serial") ?? lastSerial;
        return true;
    }

    /// <summary>The server has said that the player may not do something: his record here must be out of date.</summary>
    internal void RecoverFromRefusal()
    {
        // were this request refused too, asking again would never end
        if (isRecovering) return;
        isRecovering = true;
        LeaguesManager.Instance!.AskForAll().Finally(_ => isRecovering = false);
    }

    static void NoteRollover(bool isRolling)
    {
        // the results have been counted, and the next poll brings them
        if (LeaguesManager.Instance!.IsInSeasonRollover && !isRolling) LeaguesManager.ResetRefreshTime();
        LeaguesManager.Instance.IsInSeasonRollover = isRolling;
    }

    static string About(int club) => $"club {club}";

    bool IsOvertaken(string subject, Reply reply) => reply.Whole("serial") < lastTold.GetValueOrDefault(subject);

    void BecomeMember(int id)
    {
        (MyId, lastSerial) = (id, 0);
        lastTold.Clear();
        if (LeaguesRecord.Current.member == id) return;
        LeaguesRecord.Change(record =>
            (record.member, record.joinedClub, record.receivedSeason, record.receivedReward) = (id, GuildMember.None, 0, 0));
    }

    /// <summary>All but the player's own record is forgotten, and asked for anew.</summary>
    void Flush(Reply reply)
    {
        if (Logger.Leagues) Log.Warn("|Flush Leagues Data| " + PrettyPrint.printJSON(reply));
        var me = GetGuildMember(MyId);
        knownMembers.Clear();
        if (me is not null) knownMembers[MyId] = me;
        foreach (var clubs in ListsOfClubs) clubs.Clear();
        LeaguesManager.RequestInitialData();
    }

    /// <param name="awaitsClub">His club comes with this reply, or with the initial data that it has asked for.</param>
    void TakeMyself(GuildMember me, bool awaitsClub)
    {
        // the server hears of a new level with the next request that names it
        me.vipLevel = VipHandler.GetVIPLevel();
        var before = GetGuildMember(MyId);
        var (wasPro, formerClub) = (before?.isProMembershipActive, before?.GuildServerId ?? me.GuildServerId);
        knownMembers.AddOrMerge(MyId, me);
        MyGuild?.AddMember(MyProfile);
        deals.SettleUnanswered(MyProfile);
        if (!me.isProMembershipActive) LeaguesPurchaseHandler.TellAgainOfPasses();
        if (wasPro == !me.isProMembershipActive) LeaguesManager.Instance!.OnProMembershipStatusChanged(me.isProMembershipActive);

        if (formerClub != me.GuildServerId) RemoveMyselfFrom(formerClub);
        if (!HasClub) NoteNoClub(formerClub);
        else if (!awaitsClub && (MyGuild is null || formerClub != me.GuildServerId)) FetchMyClub();
    }

    void RemoveMyselfFrom(int formerClub)
    {
        if (GetGuild(formerClub) is not { } left) return;
        left.RemoveMember(MyProfile);
        // it closes behind its last member
        if (--left.MemberCount > 0) return;
        foreach (var clubs in ListsOfClubs) clubs.RemoveKnownGuild(formerClub);
    }

    void FetchMyClub()
    {
        if (isFetchingMyClub) return;
        isFetchingMyClub = true;
        API.GetOtherGuild(MyProfile.GuildServerId, reply => ShowClub(TakeClub(reply))).Finally(_ => isFetchingMyClub = false);
    }

    /// <summary>However the player has come into a club, here it is counted, once.</summary>
    void NoteMyClub(Guild club)
    {
        club.AddMember(MyProfile);
        if (LeaguesRecord.Current.joinedClub == club.ServerId) return;
        LeaguesRecord.Keep(ref LeaguesRecord.Current.joinedClub, club.ServerId);
        rankedGuilds.Clear();
        myGuildInvites.Clear();
        var state = MyProfile.GuildMaster ? LeaguesManager.GuildStateChange.createGuild : LeaguesManager.GuildStateChange.joinGuild;
        LeaguesManager.OnGuildStatusChanged(state, wasInvited: club.ServerId == acceptedInvitation);
    }

    void NoteNoClub(int formerClub)
    {
        LeaguesRecord.Keep(ref LeaguesRecord.Current.joinedClub, GuildMember.None);
        if (formerClub <= 0) return;
        // the clubs screen may have noted the club again meanwhile, and would tell him that he was removed
        if (formerClub == clubBeingLeft) (Pref_GuildId, clubBeingLeft) = (GuildMember.None, 0);
        LeaguesManager.OnGuildStatusChanged(LeaguesManager.GuildStateChange.leaveGuild);
    }
}
