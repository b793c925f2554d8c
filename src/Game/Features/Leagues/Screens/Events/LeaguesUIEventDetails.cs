/*
 * Draws the popup for one event: stage rewards, a progress bar, the best players and a button that
 * opens or downloads the event's machine. Show keeps only the machine's name, and Redraw looks the
 * event up again by it, closing the popup if the event is gone. Redraw hands the event to
 * LeagueEventBar and ShowMvps, and the machine to an EventDownload. UpdateLogic polls that
 * download and redraws once it ends, which is how the button leaves its loading state.
 */
using System.Numerics;
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>A bar over all stages of an event, with a mark where each ends: its number, or a tick once it is complete.</summary>
public sealed class LeagueEventBar : Component
{
    const float SecondsOfRise = 0.3f;

    public Slider progressSlider;
    public SceneObject[] sliderGoalTransforms = [], sliderGoalCheckboxes = [], sliderGoalNumbers = [];
    public Vector3 sliderProgressGoalStart, sliderProgressGoalEnd;

    public void Show(LeagueEvent shown)
    {
        for (var stage = 0; stage < LeagueEvent.Stages; stage++)
        {
            // The stage's requirement as a part of the whole goal places its mark: 30 of 120 gives
            // 0.25, a quarter of the way from start to end. A goal of zero would be divided by, so
            // the mark then goes to the end.
            var share = shown.Goal > 0 ? Math.Clamp(LeaguesEconomy.GetReqForEvent(stage, shown.Level) / shown.Goal, 0, 1) : 1;
            sliderGoalTransforms[stage].LocalPosition = Vector3.Lerp(sliderProgressGoalStart, sliderProgressGoalEnd, (float)share);
            // Stage counts from 0 and names the stage in progress: at 1, the first mark has a tick
            // and the later ones keep their numbers.
            sliderGoalCheckboxes[stage].SetActive(stage < shown.Stage);
            sliderGoalNumbers[stage].SetActive(stage >= shown.Stage);
        }
        // A complete event fills the bar whatever its computed progress says.
        progressSlider.RiseTo(shown.IsComplete ? 1 : (float)shown.GetFullProgressPercent, SecondsOfRise);
    }
}

/// <summary>One event: what each stage takes and pays, and the way to its machine.</summary>
public sealed class LeaguesUIEventDetails : LeaguesScreenPopup
{
    public Label descriptionText, infoText, playNowButtonText;
    public Texture machineImage;
    public LeagueEventBar bar;
    public Label[] stageRewardPoints = [], stageRewardCoins = [], sliderRewardTipsTexts = [];
    public SceneObject[] sliderRewardTips = [];
    public Button playNowButton;

    /// <summary>The best players, and the group around them that an event without any leaves out.</summary>
    public LeaguesUIEventMvpGridItem[] mvpItems = [];
    public SceneObject mvpGroup;

    readonly EventDownload download = new();
    /// <summary>
    /// The name outlives a changed or removed event object, so each Redraw works from the current
    /// one.
    /// </summary>
    string eventToShowMachine = "";

    public void Show(LeagueEvent shown)
    {
        eventToShowMachine = shown.Machine;
        Open();
    }

    protected override void Redraw()
    {
        if (EVENTS_API.FindEventByMachine(eventToShowMachine) is not { } shown)
        {
            Close();
            return;
        }
        // The label and tip arrays are indexed by stage, so each needs at least LeagueEvent.Stages
        // entries.
        for (var stage = 0; stage < LeagueEvent.Stages; stage++)
        {
            stageRewardPoints[stage].text = LeaguesEconomy.GetPointRewardForEvent(stage, shown.Level).ToString();
            stageRewardCoins[stage].text = Brief(LeaguesEconomy.GetCoinRewardForEvent(stage, shown.Level));
            sliderRewardTipsTexts[stage].text = BriefCredits(LeaguesEconomy.GetReqForEvent(stage, shown.Level));
            sliderRewardTips[stage].SetActive(stage == shown.Stage);
        }
        bar.Show(shown);
        infoText.text = Localization.Localize(shown.IsComplete ? "club_event_details_complete" : "club_event_details_info");
        ShowMvps(shown);

        // Without a level definition the machine can't be offered: its picture is hidden, the
        // button is off and MachineName gives a "not found" text.
        var (isKnown, isLoading) = (LevelManager.getLevelDefinition(shown.Machine, false) is not null, MachineLoader.IsDownloading(shown.Machine));
        descriptionText.text = MachineName(shown.Machine);
        machineImage.Enabled = isKnown;
        if (isKnown) machineImage.picture = shown.Machine + "_tile";
        playNowButton.interactable = isKnown && !isLoading;
        // A running download is tested first, so "loading" wins; after that a loaded machine
        // offers play and any other a download.
        playNowButtonText.text = Localization.Localize(isLoading ? "loading_upper" : MachineLoader.MachineLoaded(shown.Machine) ? "play_now" : "download_upper");
        download.Watch(shown.Machine);
    }

    protected override void UpdateLogic()
    {
        // HasJustEnded is true only once for a watched download, so this doesn't redraw on every
        // update.
        if (download.HasJustEnded()) Redraw();
    }

    protected override void OnDisable() => download.Forget();

    void ShowMvps(LeagueEvent shown)
    {
        // Missing Mvps count as none, and entries that aren't dictionaries are dropped. Players
        // without a coin figure sort last.
        var best = (shown.Mvps ?? []).Values.OfType<Dictionary<string, object?>>().OrderByDescending(player => player.Number("coins")).ToList();
        mvpGroup.SetActive(best.Count > 0);
        foreach (var (i, item) in mvpItems.Index())
        {
            // Slots beyond the number of players are hidden: with two players, the third slot and
            // those after it stay empty.
            item.Object.SetActive(i < best.Count);
            if (i >= best.Count) continue;
            var player = new JsonDictionary(best[i]);
            var contribution = LeaguesEconomy.GetCreditsForCoinsMultiplier(best[i].Number("coins") ?? 0);
            item.SetUp(player.getInt("avatar"), player.getString("name") ?? "", contribution, player.getString("fbid"));
        }
    }

    void PlayNowClicked()
    {
        if (!playNowButton.interactable) return;
        if (MachineLoader.MachineLoaded(eventToShowMachine)) MachineLoader.Instance.TryLoadingMachine(eventToShowMachine);
        else MachineLoader.Instance.LoadMachineBundle(eventToShowMachine);
        // Redrawing after the call lets a download that has just begun show on the button and be
        // picked up by Watch.
        Redraw();
    }
}

/// <summary>One member's share in an event.</summary>
public sealed class LeaguesUIEventMvpGridItem : Component
{
    public AvatarSlot avatar;
    public Label userNameText, contributionText;

    /// <param name="contribution">In credits.</param>
    /// <param name="networkId">Of one who shows his picture from the social network.</param>
    public void SetUp(int avatarId, string userName, decimal contribution, string? networkId = null)
    {
        avatar.SetAvatarSprite(!string.IsNullOrEmpty(networkId), avatarId, networkId);
        userNameText.text = userName;
        contributionText.text = Brief(contribution);
    }
}
