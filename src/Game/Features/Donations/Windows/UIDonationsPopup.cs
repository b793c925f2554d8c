/*
 * Lets the player pick who receives his donations, from tabs of club members, donors and players
 * online, beside a tab of information. Handler supplies the profiles and keeps the target, so a
 * click only tells it the choice. The popup draws anew through Setup, either from
 * OnNewDonationSelected or when FollowMeasure finds that Handler.Measure differs from what was
 * last drawn. Each row works out its own share of the monthly limit.
 */
using static Brightwin.Donations25Manager;

namespace Brightwin;

/// <summary>A player with how much of his monthly limit he has had, and a mark when he is the target.</summary>
public sealed class UIDonorPlayerGridItem : PlayerGridItem
{
    public SceneObject? isDonatingBar;
    public Slider percentSlider;
    public Label percentText;
    public Label? donatingText;
    public Sprite sliderBarToSwap;

    /// <summary>What the row tells besides the name: the share, that it is full, and who is the target.</summary>
    public bool showPercent = true, showMax = true, showDonating = true;

    protected override void UpdateMoreFromProfile(Profile profile)
    {
        var share = Handler.GetDonationPercentOfMonthlyLimit(profile);
        isDonatingBar?.SetActive(showDonating && profile.ServerId == Handler.DonorTarget);
        if (donatingText is { } label) label.text = Localization.Format("donating_upper", ADonationsHandler.PercentOfWins);
        percentSlider.value = (float)share;
        sliderBarToSwap.sprite = share >= 1 ? "bar_fill_blue" : "bar_fill_red";
        percentText.Object.SetActive(share >= 1 ? showMax : showPercent);
        // A share of 1 is the full limit and shows a word instead of a number. Halves round to the
        // even neighbour: 0.125 gives 12.5 and shows 12%, 0.375 gives 37.5 and shows 38%.
        if (share >= 1) percentText.text = Localization.Localize("donations_max");
        else percentText.ShowAmount(Math.Round(share * 100, MidpointRounding.ToEven), "0", suffix: "%");
    }
}

/// <summary>Lets the player choose whom he donates to, or end it.</summary>
public sealed class UIDonationsPopup : PlayerTabsPopup<UIDonorPlayerGridItem>, HasSample
{
    public const string Closed = "OnUIDonationsPopupClosed";

    const int tab_donors = 1, tab_online = 2, tab_info = 3;

    public SceneObject information, info_vip_varying_amount;
    public Label info_vip_and_donation_amount, info_percent_donation_explanation;

    bool enteringLeagues;
    (decimal Limit, int Month) shown;

    protected override LeaguesEntryPoint WayToClubs => LeaguesEntryPoint.Leagues_Donation_Button;

    public static void Show() => ConnectionlessPopupManager.EnableWindow<UIDonationsPopup>();

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, NOTIFICATION_DONOR_UPDATE);
        // The popup is no FrameSkipper itself, so it takes the one on its object, or adds one, to
        // have FollowMeasure called again and again.
        Object.GetOrAdd<FrameSkipper>().updateLogic.Add(FollowMeasure);
    }

    protected override void OnEnable()
    {
        (selectedTab, enteringLeagues) = (ClubTab, false);
        // Comes before TryAgain draws the rows, so that a target dropped here is no longer marked
        // in them.
        Handler.SelectNoTargetIfCurrentlyMaxxed();
        UpdateInfoText();
        TryAgain();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (!enteringLeagues) NotificationCenter.Post(News.OnBonusMenuReturnCheck);
    }

    protected override void ShowTab()
    {
        // Noted with each drawing for FollowMeasure to compare. A new month with the same limit
        // already counts as a difference, and without this line the popup would be set up again on
        // each check.
        shown = Handler.Measure;
        information.SetActive(selectedTab == tab_info);
        switch (selectedTab)
        {
            case ClubTab: ShowClub(Handler.GetProfiles(FilterType.CLUB), Handler.Server.HasSynced); break;
            case tab_donors: ShowPlayers(Handler.GetProfiles(FilterType.DONORS), Handler.Server.HasSynced, "donations_no_donors"); break;
            case tab_online: ShowPlayers(Handler.GetProfiles(FilterType.ONLINE), Handler.Server.HasSynced, "online_nobody"); break;
            default: ShowNoPlayers(); break;
        }
    }

    /// <summary>
    /// A click on the current target passes null and so ends the donating. With target 12, a click
    /// on 12 clears it and a click on 15 moves it to 15.
    /// </summary>
    protected override void OnPlayerClicked(Profile player) => Handler.SelectDonorTarget(player.ServerId == Handler.DonorTarget ? null : player);

    protected override void ClickJoinClub()
    {
        // Set before the base call, so that OnDisable finds it if joining closes the popup, and
        // posts no return check.
        enteringLeagues = true;
        base.ClickJoinClub();
    }

    void OnNewDonationSelected() => Setup();

    void TryAgain()
    {
        Handler.Server.SyncDonations();
        Setup();
    }

    void FollowMeasure()
    {
        // The texts also hold the VIP level, which Measure lacks, so they are refreshed even when
        // the rows need no new drawing.
        UpdateInfoText();
        if (shown != Handler.Measure) Setup();
    }

    void UpdateInfoText()
    {
        info_vip_varying_amount.SetActive(Handler.DonationVersion == 3);
        info_vip_and_donation_amount.text = Localization.Format("donations_info_pct", ADonationsHandler.PercentOfWins);
        info_percent_donation_explanation.text =
            Localization.Format("donations_info_vip", VipHandler.GetVIPLevel(), Handler.BaseMonthlyDonationLimit.InFull());
    }

    void OnCloseClicked()
    {
        Object.SetActive(false);
        NotificationCenter.Post(Closed);
    }
}
