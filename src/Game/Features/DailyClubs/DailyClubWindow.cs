/*
 * Shows the player's own club, a club he visits or the leaderboards, drawn from what ClubManager
 * holds. Opening, tabs and taps set shown and visited and ask the server; replies come in through
 * Take, and Refresh redraws the window from the present state. Refresh may run before anything has
 * come, so it hides what needs a club and shows loading until the content is known or a request
 * has failed. A failure is tried again on a timer, and ShowTimeLeft asks anew when the club day
 * turns.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>
/// The player's daily club: its members, the best clubs and the wall on tabs, and beside them what there is to collect.
/// A club of the leaderboards can be looked at and joined.
/// </summary>
public sealed class DailyClubWindow : ScrollingList<ClubLine, DailyClubRow>, HasSample
{
    /// <summary>
    /// These are also the indexes into the tab array, so its order must match them.
    /// </summary>
    const int MembersTab = 0, TodayTab = 1, YesterdayTab = 2, WallTab = 3;
    const float SecondsToTryAgain = 20;

    public FeatureTab[] tab = [];
    public ClubRewardRow[] reward = [];
    public Label clubName, clubPlace, clubPoints, timeLeft, notice;
    public SceneObject head, rewards, visit, joinButton, hint;
    public MessageComposer composer;

    int shown;
    bool hasFailed, saysNotJoined;
    /// <summary>
    /// An empty visited stands for the player's own club. writesTo is the club whose wall the
    /// composer is open for, empty until one is known.
    /// </summary>
    string visited = "", writesTo = "";
    DateTime day;
    ClubInfo? sample;
    Action? whenClosed;

    static ClubManager Clubs => ClubManager.Instance;

    /// <summary>The player looks at another club than his own.</summary>
    bool isVisiting => visited != "";

    /// <summary>What the open tab shows has come.</summary>
    bool isKnown => Club is not null && (isVisiting || shown is not (TodayTab or YesterdayTab) || Clubs.Leaderboards.leaderboard.Count > 0);

    /// <summary>Null until it has come. The manager may still have the club that was visited before.</summary>
    ClubInfo? Club => !isVisiting ? sample ?? Clubs.userClubInfo : Clubs.visitedClubInfo?.publicId == visited ? Clubs.visitedClubInfo : null;

    protected override bool NewestFirst => shown == WallTab;

    /// <param name="whenClosed">Brings back the window that the player came from.</param>
    public static void Show(Action? whenClosed = null) => Show(whenClosed, MembersTab, "");

    static void Show(Action? whenClosed, int tab, string visited)
    {
        if (!ClubManager.IsUnlocked || ConnectionlessPopupManager.EnableWindow<DailyClubWindow>() is not { } window) return;
        // Compared before the fields below are overwritten, as afterwards there would be no
        // difference to see.
        if ((tab, visited) != (window.shown, window.visited)) window.ShowAnother();
        (window.whenClosed, window.shown, window.visited) = (whenClosed, tab, visited);
        if (window.Running) window.TryAgain();
    }

    /// <summary>
    /// While a sample is set it stands in for the own club, and Ask leaves out the sync.
    /// </summary>
    public void FillWithSample() => sample = new(new(new()
    {
        ["name"] = "Golden Owls", ["score"] = 4200, ["leaderboard_rank"] = 7,
        ["members"] = new List<object?> { Sample("2", "Rosa M.", 14, 1450), Sample("3", "Walter", 5, 980), Sample("4", "Priya K.", 21, 640), Sample("5", "Old Tom", 9, 0) },
    }));

    protected override void OnCreate() =>
        NotificationCenter.Observe(this, ClubManager.OnClubSyncResponse, ClubManager.OnClubLeaderboardResponse, ClubManager.OnClubWallPostResponse);

    protected override void OnEnable()
    {
        // Set before ShowTimeLeft first runs, which would otherwise take the stored day for a past
        // one and ask again.
        day = ClubManager.ClubDay;
        // Opened for no club at first; Refresh moves it to the own club's wall once that is known.
        composer.Open(WallOf(writesTo = ""));
        composer.Send = text =>
        {
            ReturnToRest();
            // Refresh may change writesTo before the answer comes; the copy reports the result to
            // the wall that the text was sent to.
            var club = writesTo;
            Clubs.ClubWallPost(club, text, success => MessageComposer.Sent(WallOf(club), success));
        };
        Say("");
        TryAgain();
        CallLater(nameof(ShowTimeLeft), 0, 1);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Ends both the countdown and a waiting retry.
        CancelCalls();
    }

    protected override void Fill(DailyClubRow row, ClubLine line, int index) => row.Show(line);

    static string WallOf(string club) => $"daily club {club}";

    static Dictionary<string, object?> Sample(string id, string name, int avatar, int points) =>
        new() { ["m_id"] = id, ["name"] = name, ["avatar"] = avatar, ["vip"] = 3, ["contribution"] = points };

    void TryAgain()
    {
        // a player whom the server doesn't know yet gets no answers
        hasFailed = ServerSecret.MustRegister;
        Ask(isNewDay: false);
        Refresh();
    }

    /// <summary>Asks for all that shows.</summary>
    void Ask(bool isNewDay)
    {
        // The leaderboard tabs and a new day force the sync; the other tabs leave it to the
        // manager whether one is due.
        if (sample is null) Clubs.sync(force: isNewDay || shown is TodayTab or YesterdayTab);
        Clubs.GetClubInformation(visited);
    }

    void OnClubSyncResponse(Notification reply) => Take(reply);

    void OnClubLeaderboardResponse(Notification reply) => Take(reply);

    void OnClubWallPostResponse(Notification reply) => Take(reply);

    void Take(Notification reply)
    {
        // A reply may come after the window was closed; the next OnEnable asks again anyway.
        if (!Running) return;
        if (!reply.Get<bool>("success"))
        {
            hasFailed = true;
            // the day may have turned meanwhile, with its rewards; another request's success doesn't bring them
            CancelCalls(nameof(TryAgain));
            // The waiting retry was cancelled just before, so several failures in a row leave a
            // single one, 20 seconds after the last.
            CallLater(nameof(TryAgain), SecondsToTryAgain);
        }
        else
        {
            // A success clears the failure only if the open tab has its content. With TodayTab
            // open and the leaderboard still empty, an answered wall post leaves hasFailed set.
            hasFailed &= !isKnown;
            if (saysNotJoined) Say("");
        }
        // Comes after the clearing above, so that the server's reason is what remains.
        if (reply.Get<string>("error") is { } error) Say(error);
        Refresh();
    }

    void OnTabSelected(int index) => OpenTab(index, says: "");

    void OpenTab(int index, string says)
    {
        // Must compare with the old tab and club, before the next line replaces them. Opening a
        // tab ends a visit too.
        ShowAnother(isSame: (index, "") == (shown, visited));
        (shown, visited) = (index, "");
        Say(says);
        if (index is TodayTab or YesterdayTab) Clubs.sync(force: true);
        if (index == WallTab) Clubs.GetClubWallPosts(Clubs.userClubInfo?.publicId ?? "");
        Refresh();
    }

    /// <summary>Shows what is known now.</summary>
    public void Refresh()
    {
        // Done before the tabs are drawn, so that the wall's count is taken after the posts on
        // show are marked as read.
        if (shown == WallTab && Clubs.userClubInfo is { } read) ClubManager.ClearNewClubPosts(read);
        // No tab is lit during a visit, though shown keeps its value.
        for (var i = 0; i < tab.Length; i++) tab[i].Show(i == shown && !isVisiting, i == WallTab ? ClubManager.NewClubPosts(Clubs.userClubInfo) : 0);
        if (Clubs.userClubInfo is { publicId: var own } && own != writesTo)
        {
            // what was meant for his former club is no word to this one, but what he wrote before any club had come is
            composer.Open(WallOf(own), keepsText: writesTo == "");
            writesTo = own;
        }
        composer.Object.SetActive(shown == WallTab);
        hint.SetActive(shown != WallTab && notice.text == "");
        head.SetActive(Club is not null);
        rewards.SetActive(Club is not null && !isVisiting);
        visit.SetActive(isVisiting && Club is not null);
        if (Club is { } club)
        {
            clubName.text = club.name;
            clubPlace.text = Localization.Format("daily_club_place", club.rank);
            clubPoints.text = Localization.Format("daily_club_points", club.score.InFull());
            // No joining the club he is in already, nor a full one.
            joinButton.SetActive(club.publicId != Clubs.userClubInfo?.publicId && club.vacancies > 0);
        }
        // Nulls pad the list so that Zip reaches the last row: with two rewards and three rows,
        // the third gets null and hides.
        foreach (var (row, line) in reward.Zip(Clubs.Rewards.List().Cast<ClubReward?>().Concat(Enumerable.Repeat<ClubReward?>(null, reward.Length)))) row.Show(line);

        // Comes before the states, which go by the count of Items.
        ShowItems(Lines());
        states.emptyText.text = Localization.Localize(shown == WallTab ? "daily_club_no_posts" : "daily_club_no_clubs");
        if (isKnown || hasFailed) states.ShowResult(Items.Count, hasCome: isKnown);
        else states.ShowLoading();
    }

    List<ClubLine> Lines()
    {
        if (Club is not { } club) return [];
        // he may have changed his name or picture since the club was fetched
        foreach (var himself in club.members.Concat<PlayerMember>(club.wallPosts).Where(one => one.me)) SocialManager.SetPlayerProperties(himself);
        // A visit is tested first, since shown still names the tab that it began from.
        if (isVisiting || shown == MembersTab) return club.members.ConvertAll(member => new ClubLine(
            member.rank, member, member.name, VipTexts.Level(member.vip), member.contribution, member.me, () => OpenProfile(member)));
        // The author's entry among the members gives the face; for one no longer among them the
        // post itself does.
        if (shown == WallTab) return club.wallPosts.ConvertAll(post => new ClubLine(
            0, club.members.Find(member => member.MemberId == post.MemberId) ?? (PlayerMember)post, post.name, post.message, null, post.me, () => OpenProfile(post)));

        var boards = Clubs.Leaderboards;
        // The own club is appended only if top lacks it: when top ends at rank 50 and the own club
        // is at 73, it becomes the last line.
        var (top, own) = shown == TodayTab ? (boards.leaderboard, boards.LeaderboardUserClubStat) : (boards.leaderboardPrev, boards.LeaderboardPrevUserClubStat);
        // a club below the best stands after them
        return [.. (own is null || top.Exists(stat => stat.myClub) ? top : top.Append(own)).Select(stat => new ClubLine(
            stat.rank, null, stat.name, stat.prizePoints > 0 ? Localization.Format("daily_club_prize", MetricSystem.Abbreviate(stat.prizePoints, useColor: false)) : "", stat.points, stat.myClub, () => Visit(stat)))];
    }

    void Visit(ClubStat club)
    {
        // The own club isn't visited but opened on its members tab, where the rewards show as
        // well.
        if (club.myClub)
        {
            OnTabSelected(MembersTab);
            return;
        }
        visited = club.publicId;
        Say("");
        ShowAnother();
        Clubs.GetClubInformation(visited);
        // Shows loading until the answer comes, unless the manager still holds this very club.
        Refresh();
    }

    /// <summary>What waits in the old club can't be collected from the new one.</summary>
    void Join()
    {
        if (Clubs.Rewards.numRewards > 0)
        {
            OpenTab(MembersTab, Localization.Localize("daily_club_collect_first"));
            return;
        }
        // Has to come before OpenTab, which empties visited.
        Clubs.JoinClub(visited, TellIfNotJoined);
        OpenTab(MembersTab, says: "");
    }

    // the server's own reason stands there already
    void TellIfNotJoined(bool joined)
    {
        if (joined || !Running || notice.text != "") return;
        Say(Localization.Localize("daily_club_not_joined"));
        // Set after Say, which resets it. It marks the notice as one that the next successful
        // reply may clear.
        saysNotJoined = true;
        Refresh();
    }

    void Say(string text) => (notice.text, saysNotJoined) = (text, false);

    void OpenProfile(PlayerMember member)
    {
        // Checked before the window hides, so that it stays open when there is no profile to show.
        if (!PlayerProfileWindow.CanShowProfileWindow || !int.TryParse(member.me ? App.Player.id : member.MemberId, CultureInfo.InvariantCulture, out var id)) return;
        // Copied, as the fields may change while the profile is open; closing it brings back the
        // same tab and club.
        var (from, tab, club) = (whenClosed, shown, visited);
        Object.SetActive(false);
        PlayerProfileWindow.Show(id, whenClosed: () => Show(from, tab, club));
    }

    void ShowTimeLeft()
    {
        timeLeft.text = Localization.Format("daily_club_time_left", TimeTool.FormatTimeRemainingFlexible(ClubManager.clubDayCountdown));
        if (day == ClubManager.ClubDay) return;
        // Stored at once, so the new day is asked for once and not on each later call.
        day = ClubManager.ClubDay;
        Ask(isNewDay: true);
    }

    void Close()
    {
        // Hidden first, so that the window brought back doesn't open beneath this one.
        Object.SetActive(false);
        whenClosed?.Invoke();
    }
}
