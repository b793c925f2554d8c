using System.Collections;
using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>The league's notifications, each posted under its name.</summary>
public enum LeaguesNotifyType
{
    /// <summary>Last after every reply.</summary>
    OnDataUpdate,
    OnMyProfileUpdate,
    OnMyGuildUpdate,
    OnGuildMembersUpdate,
    OnMyGuildChatUpdate,
    OnMyGuildLogsUpdate,

    /// <summary>Also when rewards of events have come.</summary>
    OnLeagueEventUpdate,

    /// <summary>A list of clubs, or a club other than the player's, has come.</summary>
    OnGuildListUpdate,

    /// <summary>Never posted: what a popup awaits that only the player closes.</summary>
    IGNORE,
    OnError_Null_Response,
    OnLeagueEventRewardsUpdate,
    OnPowerPlayStarted,
    OnPowerPlayfinish,
}

/// <summary>Posts the league's notifications.</summary>
public static class LeaguesNotifyController
{
    public static void Notify(LeaguesNotifyType type) => NotificationCenter.Post(type.ToString(), LeaguesManager.Instance);
}

/// <summary>Deals with the league's failed requests: some errors have an answer of their own, the others are shown.</summary>
public static class LeaguesErrors
{
    public static void HandleError(string apiCall, Reply? reply)
    {
        if (reply is null)
        {
            LeaguesNotifyController.Notify(LeaguesNotifyType.OnError_Null_Response);
            return;
        }

        var errors = reply.Listed<string>("errors").ToList();
        switch (errors.FirstOrDefault())
        {
            case null:
                return;
            case "Forbidden":
                LeaguesManager.DAO.RecoverFromRefusal();
                return;
            case "Nothing to collect":
                NotificationCenter.Post("NothingToCollectError", LeaguesManager.Instance);
                return;
            case "Private club" or "Vip level required" when reply.Whole("guild") is { } club and not GuildMember.None:
                LeaguesManager.DAO.GetGuildAndMembers(club);
                break;
        }
        var suffix = CompanyDevices.CompanyDevice ? "API Call: " + apiCall : "";
        DisplayError($"{string.Concat(errors.Select(error => error + "\n"))}\n{suffix}", Localization.Localize("leagues_error_title"));
    }

    public static void DisplayError(string message, string title) => LeaguesManager.Instance!.StartRoutine(Show(message, title));

    static IEnumerator Show(string message, string title)
    {
        // a window that joins the queue now would go with the old scene
        while (TransitionUI.CoversScreen) yield return null;
        NotificationCenter.Post("DisplayLeaguesErrorPopup", LeaguesManager.Instance);
        ConnectionlessPopupManager.EnableWindow<LeaguesUIErrorPopup>()?.ShowError(message, title);
    }
}
