/*
 * Plays a stream of random social actions for a player among simulated others. Play draws an entry
 * from the deeds table, logs it, runs it and lets the game go on for a random pause until the
 * given time has been played. The entries go through the managers behind Social, Daily and League,
 * and Any and Unless skip those that have no target or would be out of place. No entry waits for a
 * reply, so a deed may meet whatever state the earlier ones have left.
 */
using System.Globalization;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>What a player can do among others, in any order and without waiting for answers: he writes, follows, blocks, joins, leads.</summary>
static class RandomDeeds
{
    /// <summary>
    /// In seconds; Play scales it down by the cube of a random value.
    /// </summary>
    const float LongestPause = 8;

    /// <summary>
    /// Each act receives a text that differs as the run goes on; entries that need none ignore it.
    /// The name completes the log line "deed: he ...".
    /// </summary>
    static readonly (string Name, Action<string> Do)[] deeds =
    [
        ("moves house", text => ProfilesManager.PROFILES.Edit(own => own.Hometown = text)),
        ("follows", _ => Social.FollowMember(Somebody())),
        ("unfollows", _ => Social.UnfollowMember(Somebody())),
        ("blocks", _ => Social.BlockMember(Somebody())),
        ("unblocks", _ => Social.UnblockMember(Somebody())),
        ("looks at his page", _ => Social.GetPlayerProfile(null)),
        ("posts", text => Social.WallPost(PlayerMember.Me, text)),
        ("takes a post down", _ => Any(Social.MyProfile?.WallPosts.FindAll(post => post.me), post => Social.DeleteWallPost(PlayerMember.Me, post.timestamp))),
        ("writes a letter", text => ProfilesManager.Inbox.SendPrivateMessage(int.Parse(Somebody(), CultureInfo.InvariantCulture), text, _ => { })),
        ("looks into his inbox", _ => ProfilesManager.Inbox.GetHeadlines()),
        ("earns points", _ => Daily.contribute(10, ContributionCondition.BONUS_COLLECT)),
        ("looks at the best clubs", _ => Daily.GetLeaderboards()),
        ("joins a daily club", _ => Any(Daily.Leaderboards.leaderboard, club => Daily.JoinClub(club.publicId))),
        ("posts in the daily club", text => Daily.ClubWallPost(Daily.userClubInfo?.publicId ?? "", text)),
        ("looks at its wall", _ => Daily.GetClubWallPosts(Daily.userClubInfo?.publicId ?? "")),
        ("founds a club", text => Unless(League.HasClub, () => League.PurchaseGuild(1, "Club " + text, text, inviteRequired: false, requiredVIPLevel: 0))),
        ("joins a club", _ => Unless(League.HasClub, () => Any(League.GuildsToJoin.FindAll(club => !club.InviteRequired), club => League.JoinGuild(club)))),
        ("leaves his club", _ => Unless(Chance.Range(0, 3) > 0, () => League.RemoveGuildMember(League.MyProfile))),
        ("chats", text => League.SendChatMessage(text)),
        ("looks at the chat", _ => League.GetGuildChat()),
        ("looks at his club", _ => League.GetMembersAndUpdateMyGuild()),
        ("changes the motto", text => Unless(!League.MyProfile.GuildMaster || League.MyGuild is null, () =>
        {
            // Unless runs this only when there is a club, so MyGuild can't be null here.
            League.MyGuild!.Motto = text;
            League.UpdateMyGuildInfo();
        })),
        ("promotes", _ => Any(Others, member => League.PromoteMember(member))),
        ("demotes", _ => Any(Others, member => League.DemoteMember(member))),
        ("lets somebody in", _ => Any(League.MyGuild?.pendingRequests.ToList(), request => request.AcceptRequest())),
    ];

    static SocialManager Social => SocialManager.Instance;

    static ClubManager Daily => ClubManager.Instance;

    static LeaguesDataController League => LeaguesManager.DAO;

    /// <summary>
    /// Null without a club, which Any takes as nothing to do. The player himself is left out, so he
    /// never promotes or demotes himself.
    /// </summary>
    static List<GuildMember>? Others => League.MyGuild?.GetMembers().Where(member => member.GuildMemberId != League.MyId).ToList();

    [Step("random-deeds SECONDS", "lets the player do whatever he can among others: follow, block, write, join and leave clubs, and lead his own")]
    static string? Play(DriveRun run, string seconds)
    {
        // The time is checked between deeds only, so the last pause may run past the end.
        for (var end = run.Host.Played + DriveScript.Number(seconds); run.Host.Played < end;)
        {
            var (name, act) = deeds[Chance.Range(0, deeds.Length)];
            Log.Info($"deed: he {name}");
            // The count of frames is the text: it makes posts, mottos and club names differ from
            // deed to deed.
            act($"{run.Host.Frames}");
            // The cube makes most pauses short: a value of 0.5 gives 8 × 0.125 = 1 second, so
            // deeds often overlap replies still under way.
            run.Host.Run(LongestPause * MathF.Pow(Chance.Value, 3));
        }
        return null;
    }

    /// <summary>Few, so that several deeds are about the same one.</summary>
    static string Somebody() => Json.TextOf(Population.FirstSimulatedId + Chance.Range(0, 4));

    /// <summary>
    /// Does nothing for a null or empty list, as before the first reply has filled it.
    /// </summary>
    static void Any<T>(List<T>? things, Action<T> act)
    {
        if (things is { Count: > 0 }) act(things[Chance.Range(0, things.Count)]);
    }

    /// <summary>
    /// A true condition skips the act. Leaving a club passes Chance.Range(0, 3) &gt; 0, so only a
    /// draw of 0 out of 0, 1 and 2 goes through.
    /// </summary>
    static void Unless(bool isOutOfPlace, Action act)
    {
        if (!isOutOfPlace) act();
    }
}
