namespace Brightwin;

/// <summary>A button that signs in to the social network, or fetches name and picture anew. It hides when it has nothing left to do.</summary>
public sealed class ConnectToFacebook : Component
{
    /// <summary>Also for a player who has signed in but has no picture from there.</summary>
    public bool checkFacebookPic;

    /// <summary>Shows in the place of a button that has nothing left to do.</summary>
    public SceneObject? facebookButton;

    /// <summary>Stays, and takes name and picture from there in place of the player's choice.</summary>
    public bool forceUpdatePlayer;

    public static bool hasFBProfilePic => OwnProfileRecord.Current.offline_fb_id != "";

    bool FetchesInfo => forceUpdatePlayer || (checkFacebookPic && !hasFBProfilePic);

    protected override void OnCreate() => NotificationCenter.Observe(this, FacebookPlugin.OnFacebookPluginUpdate);

    protected override void OnEnable() => DisableButton();

    void OnFacebookPluginUpdate() => DisableButton();

    void DisableButton()
    {
        if (FetchesInfo || !FacebookPlugin.IsLoggedIn) return;
        if (facebookButton is null) Object.SetActive(false);
        else facebookButton.SetActive(true);
    }

    void OnClick()
    {
        if (!Network.IsReachable) LeaveForConnection();
        else if (!FacebookPlugin.IsLoggedIn) FacebookPlugin.PerformTask(FBTasks.TASK_LOGIN);
        else if (FetchesInfo) FacebookPlugin.RetrieveBasicInfo(forceUpdateInfo: true);
    }

    /// <summary>The button's window makes way for the message, and comes back after it.</summary>
    void LeaveForConnection()
    {
        if (Object.GetAbove<PlayerProfileWindow>() is { } profile)
        {
            profile.LeaveFor(Tell);
            return;
        }
        Object.GetAbove<FacebookLoginPopup>()!.Object.SetActive(false);
        Tell(() => ConnectionlessPopupManager.EnableWindow<FacebookLoginPopup>());

        static void Tell(Action back) =>
            NoConnectionPopup.ShowPopup("FacebookConnect", Localization.Format("this_requires_internet", Localization.Localize("facebook")), _ => back());
    }
}

/// <summary>Offers the player his picture from the social network.</summary>
public sealed class FacebookPhotoPopup : Component
{
    void Close() => Object.SetActive(false);
}

/// <summary>Tells what a sign-in brings, and goes once the player has signed in.</summary>
public sealed class FacebookLoginPopup : Component, HasEnd
{
    public Label creditsAmountLabel;

    public bool IsOver => FacebookPlugin.IsLoggedIn;

    protected override void OnEnable() => creditsAmountLabel.text = SignInReward.Text;
}

/// <summary>Asks the player to invite his contacts, or to share the game with all his friends.</summary>
public sealed class FacebookInvitePopup : FrameSkipper
{
    public Label likesLabel;

    protected override void OnEnable()
    {
        FacebookPlugin.GetGamePageLikes();
        UpdateLogic();
    }

    protected override void UpdateLogic() =>
        likesLabel.text = FacebookPlugin.PageLikesCount > 0 ? Localization.Format("social_page_likes", FacebookPlugin.PageLikesCount) : "";

    void Share()
    {
        Object.SetActive(false);
        FacebookPlugin.ShareDialog();
    }

    void Invite()
    {
        Object.SetActive(false);
        Native.Call(FacebookPlugin.Plugin, "invite", SocialReceipt.Instance.Name, App.Configuration!.gameConfig.recommenderUrl);
    }
}

/// <summary>Hears how an invitation of contacts has ended.</summary>
public sealed class SocialReceipt : MonoSingletonSelfGenerating<SocialReceipt>
{
    const string viralsSentKey = "date_virals_sent";

    static readonly TimeSpan sinceNoInvitation = TimeSpan.FromDays(30);

    /// <summary>An invitation has ended, whether or not it reached anybody.</summary>
    public event EventHandler? InviteSucceeded;

    /// <summary>When the player has last invited somebody; a month ago before his first time.</summary>
    public static DateTime GetLastViralDate() => Prefs.HasKey(viralsSentKey) ? StoredTimes.StoredTime(viralsSentKey) : DateTimeCheat.UtcNow - sinceNoInvitation;

    public static TimeSpan GetTimeSinceLastViral() => DateTimeCheat.UtcNow - GetLastViralDate();

    public static int GetDaysSinceLastViral() => GetTimeSinceLastViral().Days;

    /// <summary>The same outcome without a network's reply. It counts towards no goal.</summary>
    public static void EditorInviteResult(int numberInvited)
    {
        if (numberInvited < 1) TellOfNoContacts();
        Instance.NoteInvitation();
    }

    protected override void OnCreate() => Object.Keep();

    void inviteResult(string jsonResult)
    {
        if (Json.Deserialize(jsonResult) is not Dictionary<string, object?> fields) return;
        var result = new JsonDictionary(fields);
        if (result.Contains("no_contacts"))
        {
            TellOfNoContacts();
            InviteSucceeded?.Invoke(this, EventArgs.Empty);
            return;
        }
        if (result.getInt("sms") + result.getInt("email") > 0) ChallengeTracker.Instance.FacebookAction();
        NoteInvitation();
    }

    static void TellOfNoContacts() => UpdateAppPrompt.Show(Localization.Localize("social_no_contacts"), Localization.Localize("OK"));

    void NoteInvitation()
    {
        InviteSucceeded?.Invoke(this, EventArgs.Empty);
        Prefs.SetString(viralsSentKey, StoredText.Of(DateTimeCheat.UtcNow));
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
