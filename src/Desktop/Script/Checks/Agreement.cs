namespace Brightwin.Desktop;

/// <summary>
/// Whether the game and its server agree on what the player has done among others. Replies that overtake each other may leave
/// the game with what a later one has changed.
/// </summary>
static class Agreement
{
    const float LongestWait = 30;

    /// <summary>The game asks for its clubs by itself every half minute: that tells it of what was done though the reply was lost.</summary>
    const float UntilAskedAgain = LeaguesManager.SlowRefreshRequestInterval + 1;

    static Profile Own => ProfilesManager.PROFILES.MyProfile;

    [Step("expect-agreed", "lets all replies arrive, asks the server about the player, his page and his clubs anew, and looks whether that changes anything that he has done there")]
    public static string? Expect(DriveRun run, string rest)
    {
        run.Host.UnevenReplies = null;
        OpenRequests.AreHeld = false;
        run.Host.Run(UntilAskedAgain);
        // he looks at his page and his daily club, which the game may know to be stale
        SocialManager.Instance.GetPlayerProfile(null);
        ClubManager.Instance.sync(force: false);
        if (!run.Until(IsQuiet, LongestWait)) return "the requests never end";
        var before = Done().ToList();
        AskAnew();
        if (!run.Until(IsQuiet, LongestWait)) return "the requests never end";
        var differences = before.Zip(Done()).Where(pair => pair.First != pair.Second).Select(pair => $"the game had {pair.First}, the server has {pair.Second}").ToList();
        return differences.Count == 0 ? null : string.Join("; ", differences);
    }

    static bool IsQuiet() => NetworkThreadingHandler.Unanswered == 0;

    static void AskAnew()
    {
        if (!int.TryParse(App.Player.id, out var id)) return;
        ProfilesManager.PROFILES.GetProfile(id);
        SocialManager.Instance.MyProfile?.needToUpdate = true;
        SocialManager.Instance.GetPlayerProfile(null);
        ClubManager.Instance.sync(force: true);
        LeaguesManager.RequestInitialData();
    }

    static IEnumerable<string> Done()
    {
        yield return $"profile: {Own.Name}, {Own.Hometown}, {Own.AvatarId}";
        var page = SocialManager.Instance.MyProfile;
        yield return "follows: " + Ids(page?.following.Concat(page.friends));
        yield return "blocks: " + Ids(page?.blocked);
        yield return "posts: " + Texts(page?.WallPosts);

        var daily = ClubManager.Instance.userClubInfo;
        yield return $"daily club: {daily?.publicId}, {daily?.userMemberInfo?.contribution} points, posts: {Texts(daily?.wallPosts)}";

        if (LeaguesManager.Instance is null) yield break;
        var (me, club) = (LeaguesManager.DAO.MyProfile, LeaguesManager.DAO.MyGuild);
        yield return $"club: {me.GuildServerId}, leads {me.GuildMaster}, {club?.Name}, {club?.Motto}, {club?.AvatarId}, {club?.InviteRequired}, {club?.requiredVIPLevel}";
        yield return "officers: " + string.Join(' ', (club?.GetMembers() ?? []).Where(member => member.Officer).Select(member => member.GuildMemberId).Order());
        yield return "chat: " + string.Join(" | ", (club?.chat ?? []).Where(line => line.StartsWith(Own.Name + ":", StringComparison.Ordinal)));
    }

    static string Ids(IEnumerable<PlayerMember>? members) => string.Join(' ', (members ?? []).Select(member => member.MemberId).Order(StringComparer.Ordinal));

    static string Texts(IEnumerable<WallPost>? posts) => string.Join(" | ", (posts ?? []).Where(post => post.me).OrderBy(post => post.timestamp).Select(post => post.message));
}
