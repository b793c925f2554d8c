/*
 * Lists the conversations that the inbox knows, each with a short preview and marks for news and
 * gifts. Opening the page runs TryAgain, which draws the known list first and then asks for the
 * headlines. The update notification redraws the rows through SetupUI, while the answer to the
 * request just settles which state is shown.
 */
namespace Brightwin;

/// <summary>The inbox page of the profile window: one row a conversation.</summary>
public sealed class UIProfileInbox : ScrollingList<(int Other, Message Preview), UIProfileConversationItem>
{
    protected override void OnCreate() => NotificationCenter.Observe(this, InboxClient.HEADLINES_UPDATE_NOTIFICATION);

    protected override void OnEnable() => TryAgain();

    protected override void Fill(UIProfileConversationItem row, (int Other, Message Preview) talk, int index)
    {
        row.UpdateFromProfile(ProfilesManager.PROFILES.KnownProfiles.GetValueOrDefault(talk.Other), Object.GetAbove<PlayerProfileWindow>()!.OpenConversation);
        var isNew = ProfilesManager.Inbox.NewMessageFromSender(talk.Other);
        // HasGiftFrom counts whether the message is new or not. A gift in the preview counts just
        // while it is new, so an old one that is still the latest message doesn't bring the icon
        // by itself.
        row.ShowPreview(talk.Preview, isNew, bringsGift: InboxClient.HasGiftFrom(talk.Other) || (isNew && talk.Preview.IsGift));
    }

    void TryAgain()
    {
        SetupUI();
        if (Items.Count == 0) states.ShowLoading();
        ProfilesManager.Inbox.GetHeadlines(hasCome =>
        {
            if (this == null) return;
            Log.Info($"UIProfileInbox:UpdateDataResponse curr_total {Items.Count}");
            states.ShowResult(Items.Count, hasCome);
        });
    }

    void OnHeadlinesUpdateRecieved()
    {
        if (Running) SetupUI();
    }

    void SetupUI()
    {
        ShowItems(ProfilesManager.Inbox.Listed);
        states.ShowResult(Items.Count);
    }
}

/// <summary>A conversation in the inbox: with whom, and its latest words.</summary>
public sealed class UIProfileConversationItem : PlayerGridItem
{
    const int LongestPreview = 70;

    public Label affiliation, message;
    public SceneObject newMessageBanner, giftIcon;

    /// <param name="bringsGift">One that the player hasn't collected yet.</param>
    public void ShowPreview(Message preview, bool isNew, bool bringsGift)
    {
        var body = preview.IsGift ? AwardDisplay.ConstructAwardTitle(preview.AwardType) : preview.MessageText;
        // Counts runes rather than chars, so a surrogate pair such as an emoji is never cut in
        // half. A body of 70 runes stays as it is; one of 71 loses its last and gets the ellipsis.
        var start = string.Concat(body.EnumerateRunes().Take(LongestPreview));
        if (start != body) body = start + "…";
        message.text = preview.IsMine ? $"{Localization.Localize("tournament_you")}: {body}" : body;
        newMessageBanner.SetActive(isNew);
        giftIcon.SetActive(bringsGift);
    }

    protected override void UpdateMoreFromProfile(Profile profile) => affiliation.text = GetAffiliation(profile);

    /// <summary>
    /// The first match wins: an admin, then a Facebook friend, then a mate in the player's own
    /// club. Anybody else gets an empty text.
    /// </summary>
    static string GetAffiliation(Profile profile)
    {
        if (profile.IsAdmin) return $"<color=#FFB70BFF>{Localization.Localize("ksg_contact_upper")}</color>";
        if (FacebookPlugin.userFriendsIds?.Contains(profile.FacebookId) == true) return Localization.Localize("friend_upper");
        if (!LeaguesManager.IsAvailableAndInGuild || LeaguesManager.DAO.MyGuild is not { } club || !club.members.TryGetValue(profile.ServerId, out var mate)) return "";
        return Markup.Escape(club.Name) + (mate.GuildMaster ? " LEADER" : mate.Officer ? " CO-LEADER" : " MEMBER");
    }
}
