namespace Brightwin;

/// <summary>Shows what the league's server has refused.</summary>
public sealed class LeaguesUIErrorPopup : Component, HasSample
{
    public Label header, errorBody;

    public void ShowError(string message, string title) => (header.text, errorBody.text) = (title, message.TrimEnd());

    public void FillWithSample() => ShowError("The club is full.", Localization.Localize("leagues_error_title"));
}

/// <summary>Asks for patience while the player joins or leaves a club.</summary>
public sealed class LeaguesUIWaitMessagePopup : Component, HasSample
{
    public Label errorBody;

    bool isAwaiting;

    /// <summary>Shows the text of this key. The result callback that it returns ends the wait, however the request has ended.</summary>
    public static Action<bool>? ShowUntilAnswered(string key)
    {
        if (UGUIWindowManager.Instance?.GetWindow<LeaguesUIWaitMessagePopup>() is not { } popup) return null;
        popup.Await(key);
        UGUIWindowManager.Instance.ShowUGUIMonolith<LeaguesUIWaitMessagePopup>(priority: 0);
        return popup.HideAndReset;
    }

    public void FillWithSample() => Await("joining_club_wait");

    protected override void OnCreate() => NotificationCenter.Observe(this, "DisplayLeaguesErrorPopup");

    // the answer may have come before its turn
    protected override void OnEnable() => Object.SetActive(isAwaiting);

    void Await(string key) => (errorBody.text, isAwaiting) = (Localization.Localize(key), true);

    void DisplayLeaguesErrorPopup() => HideAndReset(isDone: false);

    void HideAndReset(bool isDone)
    {
        isAwaiting = false;
        Object.SetActive(false);
    }
}

/// <summary>Asks before the player leaves his club, alone or for another.</summary>
public sealed class LeaguesUILeaveGuildConfirmDialog : Component, HasSample
{
    public Label interrogative, leaveButtonText;

    public void Show(bool isJoiningNewGuild)
    {
        var me = LeaguesManager.DAO.MyProfile;
        var warning = isJoiningNewGuild || !me.IsLeaderOrCoLeader ? "member_leave_club" : me.GuildMaster ? "master_leave_club" : "officer_leave_club";
        interrogative.text = Localization.Localize(warning);
        leaveButtonText.text = Localization.Localize(isJoiningNewGuild ? "join_club_upper" : "leave_club_upper");
    }

    public void FillWithSample() => Show(isJoiningNewGuild: false);

    void OnLeaveGuildConfirmClick(bool leaving)
    {
        if (!Object.Active) return;
        Object.SetActive(false);
        if (leaving) LeaguesFlow.OnLeaveGuildConfirm();
        else LeaguesFlow.OnLeaveGuildCancel();
    }
}

/// <summary>Invites a player to his first club, with the bonus that it brings.</summary>
public sealed class LeaguesUIPromoPopup : Component
{
    public Label coinsToGetLabel;

    protected override void OnEnable() => coinsToGetLabel.text = LeaguesEconomy.FirstGuildBonus.ToString(Game.numberFormatInt);

    void OnButtonClick()
    {
        Object.SetActive(false);
        LeaguesFlow.GoToClubs();
    }
}
