namespace Brightwin;

/// <summary>A badge that is looked at anew after every reply of the league.</summary>
public abstract class LeaguesBadge : Component
{
    protected abstract void UpdateNotif();

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(LeaguesNotifyType.OnDataUpdate));

    protected override void OnEnable() => UpdateNotif();

    protected void OnDataUpdate() => UpdateNotif();
}

/// <summary>On the button to the clubs: a first club, an event or unread chat waits there.</summary>
public sealed class LeaguesUILobbyNotif : LeaguesBadge
{
    public FeatureButtonFace face;

    static bool HasIncompleteEvent => LeaguesManager.EVENTS_API.CurrentEvents.Exists(one => !one.IsComplete);

    protected override void UpdateNotif() => face.ShowBadge(LeaguesManager.DAO is { HasNeverJoined: true } or { UnreadChatLines: > 0 } || HasIncompleteEvent ? "!" : "");
}

/// <summary>On the chat's tab: there are unread lines.</summary>
public sealed class LeaguesUIChatNotif : LeaguesBadge
{
    public SceneObject chatsNotifObject;

    protected override void UpdateNotif() => chatsNotifObject.SetActive(LeaguesManager.DAO.UnreadChatLines > 0);
}

/// <summary>On the events' tab: how many are still to be completed.</summary>
public sealed class LeaguesUIEventNotif : LeaguesBadge
{
    public SceneObject eventNotifObject;
    public Label incompleteEventCount;

    protected override void UpdateNotif()
    {
        var incomplete = LeaguesManager.EVENTS_API.GetSortedIncompleteEvents.Count;
        eventNotifObject.SetActive(incomplete > 0);
        incompleteEventCount.text = incomplete.InFull();
    }
}
