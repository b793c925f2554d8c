using System.Numerics;

namespace Brightwin;

/// <summary>The tabs of a member's page and what the chosen one shows.</summary>
public sealed class MemberLists : ScrollingList<PlayerMember, MemberRow>
{
    const float RoomOfLine = 114;

    public FeatureTab[] tab = [];
    public SceneObject figures, blockedTab;
    public Label level, vip, biggestWin, bestBalance, friendsCount, followersCount, followingCount, donations;
    public MessageComposer composer;

    /// <summary>The latest gift of VIP points that the player has sent.</summary>
    public VipGiftMode sentGift;

    /// <summary>Where the list of another tab or member begins.</summary>
    public float startsAt;

    PlayerProfile owner = new();
    ProfileTab shown;
    bool hasLineBelow = true;

    /// <summary>Whom the player has unblocked since he came to the list: a mistake can be undone there.</summary>
    readonly List<PlayerMember> unblocked = [];

    static SocialManager Social => SocialManager.Instance;

    /// <summary>How far down the list the player has read, from 0 to 1.</summary>
    public float Place => 1 - scroll.VerticalPosition;

    protected override float RestsAt => startsAt;

    protected override bool NewestFirst => shown == ProfileTab.WallPost;

    public void Show(PlayerProfile profile, ProfileTab list)
    {
        LeaveRoomForLine(list == ProfileTab.WallPost);
        if (list != shown || profile.MemberId != owner.MemberId)
        {
            unblocked.Clear();
            ShowAnother();
        }
        (owner, shown) = (profile, list);
        if (profile.me) Social.stats.MarkAsSeen(profile, list);
        for (var i = 0; i < tab.Length; i++) tab[i].Show(i == (int)list, profile.me ? Social.stats.NewIn(profile, (ProfileTab)i) : 0);
        blockedTab.SetActive(profile.me);
        figures.SetActive(list == ProfileTab.Profile);
        ShowFigures();

        composer.Object.SetActive(list == ProfileTab.WallPost && Social.IsVisiblePlayer(profile.MemberId));
        composer.Send = Post;
        var listed = profile.Listed(list);
        // whoever is unblocked, or blocked again, keeps his row
        ShowItems(unblocked.Count == 0 ? [.. listed] : [.. Items.Intersect(listed.Concat(unblocked)), .. listed.Except(Items)]);
        states.Object.SetActive(list != ProfileTab.Profile);
        if (list != ProfileTab.Profile) states.emptyText.text = Localization.Localize("page_empty_" + list);
        states.ShowResult(Items.Count);
    }

    /// <summary>For the line in which the player writes on this member's wall.</summary>
    public static string WallOf(string memberId) => "wall " + memberId;

    /// <summary>Takes a post down, or lifts a block or sets it again.</summary>
    public void Remove(PlayerMember entry)
    {
        if (entry is WallPost post) Social.DeleteWallPost(owner.MemberId, post.timestamp);
        else if (!Social.IsBlockedPlayer(entry.MemberId)) Social.BlockMember(entry.MemberId);
        else
        {
            if (!unblocked.Contains(entry)) unblocked.Add(entry);
            Social.UnblockMember(entry.MemberId);
        }
        Show(owner, shown);
    }

    // a payment may arrive under the player's own page
    protected override void OnCreate() => Object.GetOrAdd<FrameSkipper>().updateLogic.Add(() =>
    {
        if (owner.me && figures.ActiveSelf) ShowFigures();
    });

    protected override void Fill(MemberRow row, PlayerMember entry, int index) => row.Show(
        entry,
        isNew: owner.me && entry.isNew && shown is ProfileTab.WallPost or ProfileTab.Friends or ProfileTab.Followers,
        action: shown == ProfileTab.Blocked ? (Social.IsBlockedPlayer(entry.MemberId) ? "page_unblock" : "page_block") : entry is WallPost && (owner.me || entry.me) ? "page_delete" : null);

    /// <summary>Only a wall has the line in which the player writes; other lists reach down to the edge.</summary>
    void LeaveRoomForLine(bool leaves)
    {
        if (leaves == hasLineBelow) return;
        hasLineBelow = leaves;
        var (panel, bar, gained) = (scroll.Panel!, scroll.verticalScrollBar!.Object, leaves ? -RoomOfLine : RoomOfLine);
        bar.LocalScale *= new Vector3(1, (panel.clip.W + gained) / panel.clip.W, 1);
        bar.LocalPosition -= new Vector3(0, gained / 2, 0);
        panel.clip += new Vector4(0, -gained / 2, 0, gained);
    }

    void ShowFigures()
    {
        if (owner.me) SocialManager.LoadLocalPlayerProperties(owner);
        sentGift.Show(owner.me ? VipGifts.Current.VipGiftsHistory.LastOrDefault() : null);
        vip.text = VipTexts.Level(owner.me ? VipHandler.EarnedLevel : owner.vip);
        foreach (var (label, amount) in new (Label, decimal)[]
        {
            (level, owner.level), (biggestWin, owner.biggestWin), (bestBalance, owner.bestBalance),
            (donations, Donations25Manager.ToCredits(owner.lifetimeDonationReceivedByPlayer)),
            (friendsCount, owner.friends.Count), (followersCount, owner.followers.Count), (followingCount, owner.following.Count),
        }) label.ShowAmount(amount);
    }

    void Post(string text)
    {
        startsAt = 0;
        ShowAnother();
        var (wall, report) = (WallOf(owner.MemberId), DescribePost());
        if (!Social.WallPost(owner.MemberId, text, Answered)) MessageComposer.Sent(wall, false);

        void Answered(bool success)
        {
            if (success && report is not null) App.Tracker.track(Events.PROFILE_WALLPOST, report);
            MessageComposer.Sent(wall, success);
        }
    }

    /// <summary>Before it stands on the wall itself.</summary>
    Dictionary<string, object?>? DescribePost() => Social.MyProfile is not { } own ? null : new()
    {
        ["relationship"] = own.GetRelation(owner.MemberId),
        ["posted to user before"] = owner.WallPosts.Exists(post => post.me),
        ["posted on my wall"] = own.WallPosts.Exists(post => post.MemberId == owner.MemberId),
        ["entry point"] = "Profile",
    };
}

/// <summary>A tab with the number of its news.</summary>
public sealed class FeatureTab : Component
{
    public Sprite face;
    public SceneObject badge;
    public Label count;

    public void Show(bool isChosen, int news)
    {
        face.sprite = isChosen ? "tab_on" : "tab_off";
        badge.SetActive(news > 0);
        count.ShowAmount(news, "0");
    }
}

/// <summary>A member in a list of a page, with his post or his donation. A tap leads to his own page.</summary>
public sealed class MemberRow : Component
{
    public AvatarSlot avatarSlot;
    public Label nameLabel, detailLabel, actionCaption;
    public SceneObject newTag, actionButton;

    PlayerMember shown = new();

    /// <param name="action">The text of its button, if it has one.</param>
    public void Show(PlayerMember member, bool isNew, string? action)
    {
        shown = member;
        // he may have changed his name or picture since the page was fetched
        if (member.me) SocialManager.SetPlayerProperties(member);
        avatarSlot.SetAvatarSprite(member);
        nameLabel.text = member.name;
        detailLabel.text = member switch
        {
            WallPost post => post.message,
            Donor donor => Donations25Manager.ToCredits(donor.donation).InFull(),
            _ => VipTexts.Level(Math.Max(member.vip, 1)),
        };
        newTag.SetActive(isNew);
        actionButton.SetActive(action is not null);
        if (action is not null) actionCaption.text = Localization.Localize(action);
    }

    void GoToPlayerProfile() => UIPlayerProfileHandler.ShowPlayerProfile(shown.MemberId);

    void Act() => Object.GetAbove<MemberLists>()!.Remove(shown);
}
