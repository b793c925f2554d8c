/*
 * Draws how the machine's league event stands and lets a click lead to it in the clubs. OnStart
 * decides whether it shows at all; after that OnDataUpdate redraws or removes it, while
 * UpdateLogic polls only the power play's time. The place on the left is shared through
 * OnLeftUIUpdate: this display posts its own rank there and gives way to a lower one.
 */
using static Brightwin.LeaguesManager;
using static Brightwin.LeaguesUILobbyButton;

namespace Brightwin;

/// <summary>The club's event beside the reels of its machine, with the time that a power play has left. Once it has gone it stays away for this visit.</summary>
public sealed class LeaguesUIEventProgressSlider : FrameSkipper
{
    const int LEFT_UI_RANK = 2, EventsTab = 1;
    const float SecondsToPoll = 1;

    public LeagueEventBar bar;
    public SceneObject shown, powerPlayUI;
    public Label powerPlayLabel;

    int currentEventStage = -1;

    static LeagueEvent? currentEvent => EVENTS_API.FindEventByMachine(LevelManager.currentLevelName);

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, nameof(OnDataUpdate), nameof(OnLeftUIUpdate));
        if (IsLeagueEventActiveForMachine(LevelManager.currentLevelName)) OnDataUpdate();
        else Object.SetActive(false);
    }

    protected override void UpdateLogic()
    {
        var left = LeaguesManager.Instance!.PowerPlayRemainningTime;
        powerPlayUI.SetActive(left > 0);
        if (left > 0) powerPlayLabel.text = TimeTool.FormatTimeRemainingFlexible(TimeSpan.FromSeconds(left));
    }

    void ShowProgress()
    {
        // The event is looked up again, because a win's telling may have put this off and the
        // event may be gone by then.
        if (currentEvent is { } running) bar.Show(running);
    }

    void OnDataUpdate()
    {
        if (!Running) return;
        if (currentEvent is not { } running)
        {
            Object.SetActive(false);
            NotificationCenter.Post(nameof(OnLeftUIUpdate), this);
            return;
        }
        NotificationCenter.Post(nameof(OnLeftUIUpdate), this, new() { ["leftUIRank"] = LEFT_UI_RANK });
        shown.SetActive(true);
        // a win that is still being told doesn't fill it yet
        WinTelling.Then(this, ShowProgress);
        if (running.Stage != currentEventStage) ResetTimeToNextRefreshCycle(SecondsToPoll);
        currentEventStage = running.Stage;
    }

    void OnLeftUIUpdate(Notification claim)
    {
        // A claim of rank 1 sends it away. Its own rank 2 doesn't, so it survives its own post,
        // and a null rank compares as false.
        if (claim.Get<int?>("leftUIRank") < LEFT_UI_RANK) Object.SetActive(false);
    }

    void ShowEventInClubs()
    {
        if (DetermineState() == LeaguesButtonState.no_internet)
        {
            LeaguesFlow.Open(LeaguesEntryPoint.Not_Set);
            Object.SetActive(false);
            return;
        }
        // Only members get past this, and only while the machine still has its event.
        if (DetermineState() is not (LeaguesButtonState.has_reward or LeaguesButtonState.club_member) || currentEvent is not { } running) return;
        LeaguesFlow.GoToClubs(prepareArrival: () =>
        {
            LeaguesUIMainManager.tabIndexFromOtherScene = EventsTab;
            LeaguesUIMainManager.DoOnStart = screen => screen.ShowLeagueEventDetails(running);
        });
    }
}
