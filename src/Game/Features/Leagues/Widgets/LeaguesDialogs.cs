namespace Brightwin;

/// <summary>Shows what the league's server has refused. It may also await news of the league, and then closes by itself.</summary>
public class LeaguesUIErrorPopup : Component, HasSample
{
    public Label? header;
    public Label errorBody;

    protected LeaguesNotifyType waitForNotificationtype { get; private set; } = LeaguesNotifyType.IGNORE;

    public void ShowError(string message, string title, LeaguesNotifyType type = LeaguesNotifyType.IGNORE)
    {
        if (header is not null) header.text = title;
        (errorBody.text, waitForNotificationtype) = (message.TrimEnd(), type);
    }

    public virtual void FillWithSample() => ShowError("The club is full.", Localization.Localize("leagues_error_title"));

    protected override void OnCreate() => NotificationCenter.Observe(this,
        nameof(LeaguesNotifyType.OnDataUpdate), nameof(LeaguesNotifyType.OnGuildMembersUpdate), nameof(LeaguesNotifyType.OnMyGuildUpdate), nameof(LeaguesNotifyType.OnMyProfileUpdate));

    protected void HideAndReset()
    {
        waitForNotificationtype = LeaguesNotifyType.IGNORE;
        Object.SetActive(false);
    }

    protected void OnDataUpdate() => HideAfter(LeaguesNotifyType.OnDataUpdate);

    protected void OnGuildMembersUpdate() => HideAfter(LeaguesNotifyType.OnGuildMembersUpdate);

    protected void OnMyGuildUpdate() => HideAfter(LeaguesNotifyType.OnMyGuildUpdate);

    protected void OnMyProfileUpdate() => HideAfter(LeaguesNotifyType.OnMyProfileUpdate);

    void HideAfter(LeaguesNotifyType news)
    {
        if (news == waitForNotificationtype) HideAndReset();
    }
}

/// <summary>Asks for patience while the player joins or leaves a club. It would only flash up when the answer comes at once, as it mostly does.</summary>
public sealed class LeaguesUIWaitMessagePopup : LeaguesUIErrorPopup, HasEnd
{
    const float SecondsUnasked = 0.4f;

    public bool IsOver => waitForNotificationtype == LeaguesNotifyType.IGNORE;

    /// <summary>Shows the text of this key until the news has come. The result callback that it returns ends the wait too: a request that fails brings none.</summary>
    public static Action<bool>? ShowUntilAnswered(string key, LeaguesNotifyType news)
    {
        if (UGUIWindowManager.Instance?.GetWindow<LeaguesUIWaitMessagePopup>() is not { } popup) return null;
        popup.ShowError(Localization.Localize(key), "", news);
        popup.CancelCalls();
        popup.CallLater(nameof(ComeUp), SecondsUnasked);
        return _ => popup.HideAndReset();
    }

    public override void FillWithSample() => ShowError(Localization.Localize("joining_club_wait"), "", LeaguesNotifyType.OnMyGuildUpdate);

    protected override void OnCreate()
    {
        base.OnCreate();
        NotificationCenter.Observe(this, "DisplayLeaguesErrorPopup");
    }

    void ComeUp()
    {
        if (!IsOver) ConnectionlessPopupManager.EnableWindow<LeaguesUIWaitMessagePopup>(priority: 0);
    }

    void DisplayLeaguesErrorPopup() => HideAndReset();
}

/// <summary>Asks before the player leaves his club, alone or for another. It closes when he is out of that club already.</summary>
public sealed class LeaguesUILeaveGuildConfirmDialog : LeaguesView, HasSample, HasEnd
{
    public Label interrogative, leaveButtonText;

    bool isJoiningNewGuild;
    int clubToLeave;

    public bool IsOver => LeaguesManager.DAO.MyProfile.GuildServerId != clubToLeave;

    /// <param name="isJoining">Another club, for which he leaves his.</param>
    public static void Ask(bool isJoining)
    {
        UGUIWindowManager.Instance?.GetWindow<LeaguesUILeaveGuildConfirmDialog>()?.Show(isJoining);
        ConnectionlessPopupManager.EnableWindow<LeaguesUILeaveGuildConfirmDialog>(priority: 0);
    }

    public void Show(bool isJoining)
    {
        (isJoiningNewGuild, clubToLeave) = (isJoining, LeaguesManager.DAO.MyProfile.GuildServerId);
        Redraw();
    }

    public void FillWithSample() => Show(isJoining: false);

    protected override void Redraw()
    {
        var me = LeaguesManager.DAO.MyProfile;
        var warning = isJoiningNewGuild || !me.IsLeaderOrCoLeader ? "member_leave_club" : me.GuildMaster ? "master_leave_club" : "officer_leave_club";
        interrogative.text = Localization.Localize(warning);
        leaveButtonText.text = Localization.Localize(isJoiningNewGuild ? "join_club_upper" : "leave_club_upper");
    }

    void OnLeaveGuildConfirmClick(bool leaving)
    {
        if (!Object.Active) return;
        Object.SetActive(false);
        if (leaving) LeaguesFlow.OnLeaveGuildConfirm();
        else LeaguesFlow.OnLeaveGuildCancel();
    }
}

/// <summary>Invites a player to his first club, with the bonus that it brings.</summary>
public sealed class LeaguesUIPromoPopup : Component, HasEnd
{
    public Label coinsToGetLabel;

    /// <summary>A club may take the player in meanwhile.</summary>
    public bool IsOver => LeaguesManager.DAO.HasClub;

    protected override void OnEnable() => coinsToGetLabel.text = LeaguesEconomy.FirstGuildBonus.InFull();

    void OnButtonClick()
    {
        Object.SetActive(false);
        LeaguesFlow.GoToClubs();
    }
}

/// <summary>Marks a window for members, which ends when the answer to the player's leaving comes over it.</summary>
public sealed class ClubWindowGate : Component, HasEnd
{
    bool isForMember;

    public bool IsOver => Running && isForMember && !LeaguesManager.DAO.HasClub;

    protected override void OnEnable() => isForMember = LeaguesManager.DAO.HasClub;
}
