/*
 * Lists the club's events, each row with its progress and a button to its machine, and may add a
 * row that sells another event. SetupUI rebuilds the list when the view is enabled and on club or
 * event notifications, while a repeating call keeps the countdown current. Each row fills itself
 * from its event, or shows a price when it has none. EventDownload, which the details popup also
 * uses, ties a machine's download to the screen's spinner: Watch starts it, HasJustEnded is
 * polled, and Forget must be called when the owner is disabled.
 */
using static Brightwin.LeaguesManager;
using static Brightwin.LeagueTexts;

namespace Brightwin;

/// <summary>The club's events of the day: those that run, the furthest first; one more to buy, which is null here; those that are complete.</summary>
public sealed class LeaguesUIEventsView : ScrollingList<LeagueEvent?, LeaguesUIEventGridItem>
{
    public Label new_events_timer_text, weeks_points_text;

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnMyGuildUpdate), nameof(OnLeagueEventUpdate));

    protected override void OnEnable()
    {
        SetupUI();
        ShowCountdown();
        CallLater(nameof(ShowCountdown), 0, repeat: 0.5f);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CancelCalls();
    }

    protected override void Fill(LeaguesUIEventGridItem row, LeagueEvent? item, int index) => row.SetupUIFromEvent(item);

    void OnMyGuildUpdate() => SetupUI();

    void OnLeagueEventUpdate() => SetupUI();

    void SetupUI()
    {
        // Notifications can arrive while the view is off or the player has no club; OnEnable runs
        // this again on return.
        if (!Running || DAO.MyGuild is not { } club) return;
        weeks_points_text.text = club.EventPoints.InFull();
        var held = EVENTS_API.CurrentEvents.Count;
        // One more is offered only between none and the maximum: with 5 active machines, holding 3
        // adds the null entry, holding 0 or 5 doesn't.
        List<LeagueEvent?> forSale = held > 0 && held < EVENTS_API.ActiveEventMachinesCount ? [null] : [];
        List<LeagueEvent?> all = [.. EVENTS_API.GetSortedIncompleteEvents, .. forSale, .. EVENTS_API.GetCompletedEvents];
        // Events whose machine has no level definition are left out. The null test must come
        // first, as the offer has no machine to look up.
        ShowItems(all.FindAll(one => one is null || LevelManager.getLevelDefinition(one.Machine, false) is not null));
        // Holding no event counts as still loading, not as an empty result. The test uses the
        // count before filtering, so events that were all filtered out reach ShowResult with zero.
        if (held == 0) states.ShowLoading();
        else states.ShowResult(Items.Count);
    }

    void ShowCountdown() => new_events_timer_text.text = TimeTool.FormatClock(GetEventsTimeRemaining());
}

/// <summary>One event with its stages and the way to its machine, or the offer of one more.</summary>
public sealed class LeaguesUIEventGridItem : FrameSkipper
{
    public SceneObject buy_section, default_section, darken_bg, event_stage_object, check_object;
    public Texture machine_raw_image;
    public Label buy_price_label, machine_name_text, event_stage_text, league_points_text, coin_reward_text, spin_button_text;
    /// <summary>
    /// These three groups are indexed by stage and need at least LeagueEvent.Stages entries each.
    /// </summary>
    public Slider[] progress_fill_image_group = [];
    public Label[] progress_text_group = [];
    public SceneObject[] laurel_object_group = [];
    public Button spin_button;

    readonly EventDownload download = new();
    /// <summary>
    /// Null while the row is the offer of another event.
    /// </summary>
    LeagueEvent? leagueEvent;

    public void SetupUIFromEvent(LeagueEvent? shown)
    {
        leagueEvent = shown;
        buy_section.SetActive(shown is null);
        default_section.SetActive(shown is not null);
        if (shown is not null) Show(shown);
        else ShowPrice();
    }

    protected override void UpdateLogic()
    {
        // The end of a download redraws the whole row, to bring back the button and its text;
        // otherwise only an offer has its price written anew.
        if (download.HasJustEnded()) SetupUIFromEvent(leagueEvent);
        else if (leagueEvent is null) ShowPrice();
    }

    protected override void OnDisable()
    {
        download.Forget();
        // whoever has turned to something else in the clubs goes on with that
        if (leagueEvent is not null) MachineLoader.CallOff(leagueEvent.Machine);
    }

    // the billing service may tell it only now
    void ShowPrice()
    {
        if (DAO.MyGuild is { } club) buy_price_label.text = LeaguePackages.EventFor(club).LocalPrice;
    }

    void Show(LeagueEvent shown)
    {
        var isDone = shown.IsComplete;
        machine_name_text.text = MachineName(shown.Machine).ToUpperInvariant();
        machine_raw_image.picture = shown.Machine + "_tile";
        darken_bg.SetActive(isDone);
        check_object.SetActive(isDone);
        event_stage_object.SetActive(!isDone);
        // Stage counts from 0 but Roman from 1, so the first stage reads "I".
        event_stage_text.text = Roman(shown.Stage + 1);
        league_points_text.text = isDone ? Localization.Localize("event_complete_upper") : LeaguesEconomy.GetPointRewardForEvent(shown.Stage, shown.Level).InFull();
        coin_reward_text.text = isDone ? Localization.Localize("event_complete_upper") : LeaguesEconomy.GetCoinRewardForEvent(shown.Stage, shown.Level).InFull();
        for (var stage = 0; stage < LeagueEvent.Stages; stage++)
        {
            // A progress of 0.4 fills that stage's slider to 0.4 and reads 40%; the laurel appears
            // from 1 on.
            var progress = shown.ProgressOf(stage);
            progress_fill_image_group[stage].value = (float)progress;
            progress_text_group[stage].text = Percent(progress) + "%";
            laurel_object_group[stage].SetActive(progress >= 1);
        }

        var isLoading = MachineLoader.IsDownloading(shown.Machine);
        spin_button.Object.SetActive(!isDone);
        spin_button.interactable = !isLoading;
        spin_button_text.text = Localization.Localize(isLoading ? "loading_upper" : "go_spin_upper");
        download.Watch(shown.Machine);
    }

    /// <summary>
    /// Needs a row that holds an event, as does OnSpinButtonClicked.
    /// </summary>
    void OnEventClicked() => LeaguesUIMainManager.Instance?.ShowLeagueEventDetails(leagueEvent!);

    void OnAddEventClicked()
    {
        // Set before BuyEvent, so that the purchase starts with this button as its source.
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Leagues_Add_Event_Button;
        DAO.BuyEvent();
    }

    void OnSpinButtonClicked()
    {
        MachineLoader.Instance.TryLoadingMachine(leagueEvent!.Machine);
        // Drawn again at once, so that a download the call has started shows as loading and is
        // watched.
        Show(leagueEvent);
    }
}

/// <summary>Lets the screen's spinner turn while an event's machine is downloaded, however that ends.</summary>
sealed class EventDownload
{
    /// <summary>
    /// The download being watched, or null when there is none.
    /// </summary>
    string? machine;

    public void Watch(string name)
    {
        // A machine that isn't downloading changes nothing, so callers may call this on every
        // redraw.
        if (!MachineLoader.IsDownloading(name)) return;
        machine = name;
        LeaguesUIMainManager.Instance?.ToggleLoadingPopup(true);
    }

    public bool HasJustEnded()
    {
        // Asks only whether the download still runs, so success and failure both count as its end.
        // Forget clears the name before true is returned, so the next poll gives false.
        if (machine is null || MachineLoader.IsDownloading(machine)) return false;
        Forget();
        return true;
    }

    public void Forget()
    {
        // Turns the spinner off only if this object was watching a download, and only while the
        // screen still runs.
        if (machine is not null && LeaguesUIMainManager.Instance is { Running: true } screen) screen.ToggleLoadingPopup(false);
        machine = null;
    }
}
