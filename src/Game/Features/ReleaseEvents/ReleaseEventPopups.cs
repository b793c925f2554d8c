/*
 * Fills the windows that lead a player through a release event: the way to the next level, the
 * rules, the lobby promotion and the payment of a final place. The base window picks the event as
 * it opens, keeps it in Shown and calls Fill then and whenever the event's list of top players is
 * replaced, so Fill must bear repetition. Level and bar are drawn by a shared progress component,
 * which Fill hands the event and which then refreshes itself. Amounts come from
 * ReleaseEventEconomy.
 */
using static Brightwin.ReleaseEventEconomy;

namespace Brightwin;

/// <summary>The player's way to the next fortune level.</summary>
public sealed class ReleaseEventPopup : ReleaseEventWindow
{
    const int LastBeginnerLevel = 2;

    public ReleaseEventProgress progress;
    public Label bubbleText;

    protected override void Fill()
    {
        progress.Show(Shown);
        // Level 2 still gets the beginners' text whatever the count. At level 3 a count of 1 takes
        // the singular, while 0 or 5 takes the plural.
        var key = Shown.myFortuneLevel <= LastBeginnerLevel ? "earn_winnings_fortune_rank"
            : Shown.rank_count == 1 ? "fortune_rank_desc_singular"
            : "fortune_rank_desc";
        // A negative count reads as 0.
        bubbleText.text = Localization.Format(key, Math.Max(Shown.rank_count, 0));
    }

    void OnInfoButtonClicked() => GiveWayTo<ReleaseEventInfoPopup>();

    void OnTop100ButtonClicked() => GiveWayTo<ReleaseEventFinalStandingsPopup>();

    /// <summary>
    /// The next window is handed no event, so unless it was given one before, it shows its own
    /// usual one.
    /// </summary>
    void GiveWayTo<T>() where T : Component
    {
        ConnectionlessPopupManager.EnableWindow<T>();
        Object.SetActive(false);
    }
}

/// <summary>The rules of the event, and what its places pay.</summary>
public sealed class ReleaseEventInfoPopup : ReleaseEventWindow
{
    public ReleaseEventProgress progress;
    public List<Label> RankPrize = [];

    /// <summary>A place for each of the prizes shown.</summary>
    public int[] places = [];

    protected override void Fill()
    {
        progress.Show(Shown, namesTopPrize: true);
        // Label and place are paired by position, and the longer list's surplus is ignored, so a
        // label without a place keeps its old text.
        foreach (var (label, place) in RankPrize.Zip(places)) label.ShowAmount(GetPrizeByRanking(place));
    }
}

/// <summary>The level reached, the next one with its prize, and the bar between them.</summary>
public sealed class ReleaseEventProgress : FrameSkipper
{
    public Label currRankLabel, nextRankLabel, nextRankCaption, nextRankPrize;
    public Slider progressSlider;

    /// <summary>
    /// Null until the first Show; refreshes before that do nothing.
    /// </summary>
    ReleaseEvent? shown;
    bool namesTopPrize;

    /// <param name="namesTopPrize">Who has reached the top reads what it pays, not that it was paid.</param>
    public void Show(ReleaseEvent one, bool namesTopPrize = false)
    {
        (shown, this.namesTopPrize) = (one, namesTopPrize);
        UpdateLogic();
    }

    // a spin may end behind the window
    protected override void UpdateLogic()
    {
        if (shown is null) return;
        nextRankCaption.text = Localization.Localize(shown.IsAtTop ? "release_event_top_rank" : "release_event_next_prize");
        currRankLabel.ShowAmount(shown.myFortuneLevel, "0");
        nextRankLabel.ShowAmount(shown.nextFortuneLevel, "0");
        progressSlider.Object.SetActive(!shown.IsAtTop);
        progressSlider.value = shown.Progress;
        // At the top the bar is hidden, and the prize gives way to a text unless the caller asked
        // for the amount.
        if (shown.IsAtTop && !namesTopPrize) nextRankPrize.text = Localization.Localize("max_fortune_level");
        else nextRankPrize.ShowAmount(GetPrizeAmountForLevel(shown.nextFortuneLevel));
    }
}

/// <summary>Tells of the event in the lobby, and leads into its machine.</summary>
public sealed class ReleaseEventPromoPopup : ReleaseEventWindow
{
    public Texture machineTile;
    public Label buttonLabel, firstPrize;

    protected override void Fill()
    {
        if (MachineStateManager_03.Instance?.GetAMachineForLevel(Shown.machineName) is null)
        {
            // Leaving here keeps PromoShown unset, so a promotion that could not lead anywhere
            // does not count as shown.
            Object.SetActive(false);
            return;
        }

        machineTile.picture = Shown.machineName + "_tile";
        firstPrize.ShowAmount(GetPrizeByRanking(1));
        ReleaseEventManager.Instance?.PromoShown = true;
    }

    // the machine may arrive meanwhile
    protected override void UpdateLogic()
    {
        base.UpdateLogic();
        buttonLabel.text = Localization.Localize(MachineLoader.MachineLoaded(Shown.machineName) ? "play_now_upper" : "download_upper");
    }

    void OnPlayButtonClicked()
    {
        Object.SetActive(false);
        // A loaded machine is entered, a running download shows its window, and otherwise the
        // download starts. Shown outlasts the closing, as it is replaced only on opening.
        if (MachineLoader.MachineLoaded(Shown.machineName)) MachineStateManager_03.Instance?.ClickAMachine(Shown.machineName);
        else if (MachineLoader.IsDownloading(Shown.machineName)) ShowDownloadingWindow();
        else MachineLoader.Instance.LoadMachineBundle(Shown.machineName);
    }

    void ShowDownloadingWindow() => ConnectionlessPopupManager.EnableWindow<DownloadInProgressWindow>()?.Init(Shown.machineName);
}

/// <summary>Pays the prize of the player's final place.</summary>
public sealed class ReleaseEventStandingsRewardPopup : ReleaseEventWindow
{
    public Label rankLabel, rewardLabel;

    /// <summary>
    /// The oldest unpaid event comes first. With none owed this is null, and the window counts as
    /// over.
    /// </summary>
    protected override ReleaseEvent? Usual => ReleaseEventPrizes.Uncollected;

    /// <summary>
    /// Prizes are owed only for ended events, so with false this window would be over before it
    /// could pay.
    /// </summary>
    protected override bool ShowsResults => true;

    protected override void Fill()
    {
        rankLabel.text = $"{Ordinal.GetOrdinalFormat(Shown.myRank)} {Localization.Localize("tournament_results_place")}";
        rewardLabel.ShowAmount(GetPrizeByRanking(Shown.myRank));
    }

    void OnClickCollectButton()
    {
        // Checks again that the prize is owed, so once it is marked as collected another click
        // pays nothing.
        ReleaseEventPrizes.CollectFinalReward(Shown);
        // The prize may belong to an earlier week, whereas the standings would by themselves show
        // the current event.
        ConnectionlessPopupManager.EnableWindow<ReleaseEventFinalStandingsPopup>()?.Given = Shown;
        Object.SetActive(false);
        ReleaseEventManager.Instance?.OfferWindow();
    }
}
