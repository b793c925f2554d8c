using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>The head of the clubs scene: the player's club, or an invitation to find one.</summary>
public sealed class LeaguesUIMainHeader : LeaguesView
{
    public SceneObject noGuildGroup, guildGroup;

    protected override void Redraw()
    {
        if (Logger.Leagues) Log.Warn($"LeaguesUIMainHeader.OnDataUpdate(): DAO True, PROFILE {DAO.MyId != GuildMember.None}, GUILD {DAO.MyGuild is not null}");
        noGuildGroup.SetActive(!DAO.HasClub);
        guildGroup.SetActive(DAO.HasClub);
    }

    void OnLeaveGuildInitialClick() => LeaguesFlow.OnLeaveGuildClicked();
}

/// <summary>Leads back to the lobby. The back key presses it too, but not over a reward: that is collected first, and put away it would only come again.</summary>
public sealed class LeaguesUIHomeButton : Component
{
    void OnClick()
    {
        if (Object.Root.GetAllBelow<LeaguesScreenPopup>().Count == 0) NavigationTracker.Instance?.BackToLobby();
    }
}

/// <summary>The help, one matter a tab.</summary>
public sealed class LeaguesUIHelpPopup : LeaguesScreenPopup
{
    public LeaguesUITabManager helpTabManager;

    public void SelectTab(int index) => helpTabManager.EnableTab(index);
}

/// <summary>The help's page on points, with what one of them takes.</summary>
public sealed class LeaguesUIHelpPopupLeaguesTab4 : Component
{
    public Label labelText;

    protected override void OnEnable()
    {
        var ofAPoint = Brief(LeaguesEconomy.GetWinningsFromLeaguePoints(1), useColor: false);
        labelText.text = Localization.Format("league_help_four", ofAPoint, ofAPoint);
    }
}

/// <summary>Tells the player of a change in his club, after the rewards and windows that come with it; a later message replaces an earlier one.</summary>
public sealed class LeaguesUIMessagePopup : LeaguesScreenPopup
{
    public Label messageBody;

    public void ShowMessage(string message)
    {
        messageBody.text = message;
        AbstractWindowsManager.Instance?.AddToQueue(Object, WindowAttributes.DefaultPriorityIndex + 1);
    }
}

/// <summary>Shows something to the club's leader and co-leaders only.</summary>
public sealed class HideOrShowBasedOnLeagueLeader : LeaguesView
{
    public SceneObject target;

    protected override void Redraw() => target.SetActive(DAO.MyProfile.IsLeaderOrCoLeader);
}

/// <summary>The view of a player without a club; it counts his invitations.</summary>
public sealed class LeaguesUINoGuildContainer : LeaguesView
{
    public Label invitesTabLabel;
    public SceneObject invitesCountGroup;

    protected override void Redraw()
    {
        invitesTabLabel.text = DAO.GuildsInvited.Count.InFull();
        invitesCountGroup.SetActive(DAO.GuildsInvited.Count > 0);
    }
}

/// <summary>The view of a club's member. Its leaders have a bar of tabs of their own, with one more.</summary>
public sealed class LeaguesUIHasGuildContainer : LeaguesView
{
    public LeaguesUITabManager normalTabManager, officerTabManager;
    public Label officersMemberTabLabel;
    public Label[] chatTabsLabels = [];

    /// <summary>The chat's tab says how many lines there are.</summary>
    public bool countChats = true;

    LeaguesUITabManager GetTabManager => DAO.MyProfile.IsLeaderOrCoLeader ? officerTabManager : normalTabManager;

    public void ResetContainerTabs() => GetTabManager.EnableTab(null);

    public void SetContainerTab(int index) => GetTabManager.EnableTab(index);

    protected override void OnCreate()
    {
        base.OnCreate();
        (normalTabManager.SiblingTabManager, officerTabManager.SiblingTabManager) = (officerTabManager, normalTabManager);
        normalTabManager.OnTabEnabled = officerTabManager.OnTabEnabled = _ => LeaguesFlow.CheckLeagueProBonusReady();
    }

    protected override void Redraw()
    {
        var bar = GetTabManager;
        normalTabManager.Object.SetActive(bar == normalTabManager);
        officerTabManager.Object.SetActive(bar == officerTabManager);
        if (bar.Selected >= bar.tabs.Length) ResetContainerTabs();
        if (DAO.MyGuild is not { } club) return;
        officersMemberTabLabel.text = Counted("members_upper", club.pendingRequests.Count);
        foreach (var label in chatTabsLabels) label.text = Counted("CHAT", countChats ? club.chat.Count : 0);
    }

    static string Counted(string key, int count) => count > 0 ? $"{Localization.Localize(key)} ({count})" : Localization.Localize(key);
}
