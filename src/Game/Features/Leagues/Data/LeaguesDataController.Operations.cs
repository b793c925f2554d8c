using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>
/// What the player can do in the league. An operation that he may not do sends nothing. A result callback hears of every end of
/// its request, with true when the server has done it, unless its component is gone by then.
/// </summary>
public sealed partial class LeaguesDataController
{
    readonly LeagueDeals deals = new();
    readonly LeagueShares shares = new();
    int acceptedInvitation, answeredInvites, clubBeingLeft, changesUnderWay;

    /// <summary>What a pro member can collect each day, in credits, with his VIP bonus.</summary>
    public decimal ProDailyReward
    {
        get
        {
            var coins = LeaguesEconomy.GetDailyCoinRewardForMembershipLevel(MyProfile.proMembershipLevel);
            return coins + VipHandler.GetAdditionalAmountByAmount(coins, considerFirstPurchase: false);
        }
    }

    /// <summary>The player has accepted an invitation, and the server has yet to let him in.</summary>
    public bool IsInvitationUnderWay { get; private set; }

    public bool CanCollectProCoins => MyProfile.isProMembershipActive && GetProTimeUntilCollect() <= TimeSpan.Zero;

    /// <summary>Zero or less while the day's pro coins can be collected: from midnight on, though the player's record may still be yesterday's.</summary>
    public TimeSpan GetProTimeUntilCollect()
    {
        var now = ServerHandler.serverTime;
        // the server may have lost its records since
        if (LeaguesRecord.Current.proCoinsDay == (now - DateTime.UnixEpoch).Days) return now.Date.AddDays(1) - now;
        return (MyProfile.hasCollectedProRewardToday ? DateTime.UnixEpoch.AddDays(MyProfile.lastProRewardDay + 1) : now.Date) - now;
    }

    public void ContributePoints(int points)
    {
        if (HasClub) shares.Add(new() { club = MyProfile.GuildServerId, points = points });
    }

    public void ContributeCoinsToEvent(string machineName, decimal coins, decimal trackedWinnings)
    {
        if (LeaguesManager.EVENTS_API.FindEventByMachine(machineName) is not { } running)
        {
            KSGLogger.Log("LeaguesEventsController.ContributeCoinsToEvent(): No active event for machine: " + machineName);
            return;
        }
        if (!HasClub) return;
        LeaguesTracker.NoteEventWin(trackedWinnings, running);
        shares.Add(new() { club = MyProfile.GuildServerId, eventId = running.Id, coins = coins, winnings = trackedWinnings });
    }

    /// <summary>Sends what the server has missed.</summary>
    internal void SendShares() => shares.SendNext();

    /// <summary>The credits are taken at once; they are back before the callback runs when the server doesn't accept them.</summary>
    public void ContributeCoins(decimal coins, Action<bool>? resultAction)
    {
        var club = MyGuild;
        var deal = new LeagueDeal
        {
            kind = LeagueDeal.Kinds.Contribution,
            credits = LeaguesEconomy.GetCreditsForCoinsMultiplier(coins),
            before = MyProfile.contributedAt,
            club = MyProfile.GuildServerId,
            clubName = club?.Name ?? "",
            clubTier = club?.tier ?? 0,
            clubLevel = club?.guildLevel ?? 0,
            clubTotal = LeaguesEconomy.GetCreditsForCoinsMultiplier((club?.GetLeagueContributedCoins ?? 0) + coins),
        };
        var isSent = HasClub && deals.Begin(deal, () => API.ContributeCoins(coins, MergeClub), Guarded(resultAction));
        if (!isSent) resultAction?.Invoke(false);
    }

    /// <summary>Founds a club; its price is taken at once, and comes back when the server refuses. Null when nothing was sent.</summary>
    public Guild? PurchaseGuild(int avatarId, string name, string motto, bool inviteRequired, int requiredVIPLevel)
    {
        var me = GuildMember.Create(MyProfile.name, MyProfile.avatarId, MyProfile.vipLevel, MyProfile.leaguePoints);
        var club = Guild.Create(name, avatarId, motto, me, inviteRequired, requiredVIPLevel);
        var deal = new LeagueDeal { kind = LeagueDeal.Kinds.Founding, credits = LeaguesEconomy.CostToCreate, before = MyProfile.GuildServerId };
        return deals.Begin(deal, () => API.CreateGuild(club, MergeClub), ended: null) ? club : null;
    }

    /// <summary>Sends what has been changed in <see cref="MyGuild"/>.</summary>
    public void UpdateMyGuildInfo()
    {
        if (MyGuild is { } club) AwaitChange(API.UpdateGuildInfo(club));
    }

    /// <summary>Null for a club that isn't known.</summary>
    public Guild? JoinGuild(int id) => GetGuild(id) is { } club ? JoinGuild(club) : null;

    /// <summary>Joins a club, or asks a private one to be let in.</summary>
    public Guild JoinGuild(Guild club, Action<bool>? resultAction = null)
    {
        var id = club.ServerId;
        acceptedInvitation = 0;
        Report(club.InviteRequired ? API.JoinPrivateGuild(id, _ => LeaguesManager.ResetRefreshTime()) : API.JoinGuild(id, MergeClub), resultAction);
        return club;
    }

    /// <summary>Removes a member; the player himself leaves this way.</summary>
    public void RemoveGuildMember(GuildMember member, Action<bool>? resultAction = null)
    {
        if (!HasClub)
        {
            resultAction?.Invoke(false);
            return;
        }
        MyGuild?.RemoveMember(member);
        var isMyself = member.GuildMemberId == MyId;
        if (isMyself) (Pref_GuildId, clubBeingLeft) = (GuildMember.None, MyProfile.GuildServerId);
        else if (MyGuild is { } club) club.MemberCount--;
        Report(AwaitChange(API.RemoveGuildMember(member.GuildMemberId)), resultAction);
        // his row goes at once, or he could be removed a second time before the reply comes
        if (!isMyself) LeaguesNotifyController.Notify(LeaguesNotifyType.OnDataUpdate);
    }

    public void RespondToClubInvite(int club, bool accepted)
    {
        if (HasClub || IsInvitationUnderWay) return;
        answeredInvites++;
        if (accepted) (acceptedInvitation, IsInvitationUnderWay) = (club, true);
        API.ConsumeClubInvite(club, accepted, reply =>
        {
            KSGLogger.Log("accepted invite: " + PrettyPrint.printJSON(reply));
            MergeClub(reply);
        }).Finally(outcome =>
        {
            if (accepted) IsInvitationUnderWay = false;
            if (outcome >= LeagueOutcome.Refused) UpdateMyGuildInvites();
        });
    }

    public void InviteMemberToMyGuild(int member, Action<bool>? resultAction)
    {
        if (HasClub) Report(API.InviteToMyGuild(member), resultAction);
        else resultAction?.Invoke(false);
    }

    public void AcceptGuildRequest(GuildJoinRequest request)
    {
        if (!Answer(request)) return;
        MyGuild!.AddMember(request.sender);
        MyGuild.MemberCount++;
        AwaitChange(API.AcceptInviteRequest(request.ServerId));
    }

    public void RejectGuildRequest(GuildJoinRequest request)
    {
        if (Answer(request)) AwaitChange(API.RejectInviteRequest(request.ServerId));
    }

    public void PromoteMember(GuildMember member)
    {
        if (!MyProfile.GuildMaster) return;
        member.Officer = true;
        AwaitChange(API.PromoteMember(member.GuildMemberId));
    }

    public void DemoteMember(GuildMember member)
    {
        if (!MyProfile.GuildMaster) return;
        member.Officer = false;
        AwaitChange(API.DemoteMember(member.GuildMemberId));
    }

    /// <param name="resultAction">Is told whether the message stands in the chat. When the answer is lost, the chat tells.</param>
    public void SendChatMessage(string message, Action<bool>? resultAction = null)
    {
        if (MyGuild is not { } club) return;
        var line = $"{MyProfile.name}: {TextCensor.CensorText(message)}";
        // a chat that hasn't come yet may hold the same words from an earlier day
        var before = lastTold.ContainsKey("chat") ? TimesWritten() : int.MaxValue;
        API.SendChat(message, Take).Finally(outcome =>
        {
            if (outcome == LeagueOutcome.Unanswered) API.GetGuildChat(club.chat.Count, Take).Finally(_ => End(TimesWritten() > before));
            else End(outcome <= LeagueOutcome.Flushed);
        });

        int TimesWritten() => club.chat.Count(entry => entry == line);

        void Take(Reply reply)
        {
            var hasReadAll = UnreadChatLines == 0;
            TakeChat(club, reply);
            // his own line is no news to a player who has left the chat by now
            if (hasReadAll && UnreadChatLines == 1) MarkChatSeen();
        }

        void End(bool isSent)
        {
            if (isSent) LeaguesTracker.AddToChatMessageCount();
            Guarded(resultAction)(isSent);
        }
    }

    /// <summary>Pays the bonus for the first club, once: the game remembers it too, for the server may lose its records.</summary>
    public bool CollectFirstGuildReward(float showIn = 0)
    {
        bool Claim()
        {
            if (HasCollectedFirstGuildReward) return false;
            return LeaguesRecord.Current.firstRewardTaken = true;
        }

        if (!Wallet.PayOnce(LeaguesEconomy.FirstGuildBonus, "Leagues Join Reward", Claim, showIn)) return false;
        UpdateMyProfileInfo();
        return true;
    }

    /// <summary>Pays <see cref="ProDailyReward"/> once the server has agreed, before the callback runs.</summary>
    public void CollectProMembership(Action<bool>? resultAction)
    {
        var deal = new LeagueDeal { kind = LeagueDeal.Kinds.ProCoins, credits = ProDailyReward, before = MyProfile.lastProRewardDay };
        var isOpen = MyId != GuildMember.None && deal.credits > 0 && GetProTimeUntilCollect() <= TimeSpan.Zero;
        if (!isOpen || !deals.Begin(deal, API.CollectProMembershipBonus, Guarded(resultAction))) resultAction?.Invoke(false);
    }

    /// <summary>Begins the purchase of one more event for today, unless those that are on their way take up its last places.</summary>
    public void BuyEvent()
    {
        if (MyGuild is not { } club) return;
        if (LeaguesManager.EVENTS_API.CurrentEvents.Count + LeaguesPurchaseHandler.EventsOnTheirWay < LeaguesManager.EVENTS_API.ActiveEventMachinesCount)
            PurchaseProxy.Purchase(LeaguePackages.EventFor(club));
        else ToastNotificationManager.Tell(Localization.Localize("purchase_pending"), stillHolds: static () => LeaguesPurchaseHandler.EventsOnTheirWay > 0);
    }

    /// <param name="level">From 0 to 2.</param>
    public void BuyProMembership(int level) => PurchaseProxy.Purchase(LeaguePackages.ProPass(level));

    /// <summary>For staff: resets one field of the membership, or all of it.</summary>
    public LeagueCall ResetMembership(string? fields = null)
    {
        if (string.IsNullOrEmpty(fields)) LeaguesRecord.Keep(ref LeaguesRecord.Current.firstRewardTaken, false);
        if (string.IsNullOrEmpty(fields) || fields == "pro_reward") LeaguesRecord.Keep(ref LeaguesRecord.Current.proCoinsDay, 0);
        return API.ResetMembership(fields);
    }

    static Action<bool> Guarded(Action<bool>? callback) => isDone =>
    {
        if (IsAlive(callback)) callback!(isDone);
    };

    static void Report(LeagueCall call, Action<bool>? callback) => call.Finally(outcome => Guarded(callback)(outcome <= LeagueOutcome.Flushed));

    void MergeClub(Reply reply) => TakeClub(reply);

    bool Answer(GuildJoinRequest request)
    {
        if (MyGuild is not { } club || !MyProfile.IsLeaderOrCoLeader) return false;
        club.RemoveInvite(request);
        return true;
    }

    /// <summary>The player's club is shown as he has changed it until the server has answered all of that. Only then is its copy taken.</summary>
    bool IsBeingChanged(int club) => changesUnderWay > 0 && MyGuild?.ServerId == club;

    /// <summary>The server's copy follows the last change, and undoes what it has refused; without an answer it comes once there is one again.</summary>
    LeagueCall AwaitChange(LeagueCall call)
    {
        changesUnderWay++;
        return call.Finally(outcome =>
        {
            changesUnderWay--;
            // what was asked for before may still be on its way
            lastTold[About(MyProfile.GuildServerId)] = lastSerial;
            isMyClubUncertain |= outcome == LeagueOutcome.Unanswered;
            if (changesUnderWay == 0 && !isMyClubUncertain) GetMembersAndUpdateMyGuild();
        });
    }
}
