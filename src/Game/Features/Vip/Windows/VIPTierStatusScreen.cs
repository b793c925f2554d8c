/*
 * A strip holds one card per official tier and slides sideways to bring the chosen one to the
 * middle. RefreshUI creates and fills the cards and notes the player's standing and tier; Centre
 * then scales them, moves the strip and sets the arrows, so it has to come second. UpdateLogic
 * renews the badges and buttons whenever it runs, but refills the cards only when the standing has
 * changed. Clicks move the strip, open the help or the gifts within the screen, or lead elsewhere.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>The tiers as a strip of cards around the player's own, and the way to the help, the gifts and a waiting perk.</summary>
public sealed class VIPTierStatusScreen : FrameSkipper, HasSample
{
    /// <summary>
    /// Reaches level 7, which starts at 4601 points; level 8 starts at 6362.
    /// </summary>
    const int SamplePoints = 5400;

    readonly List<VIPTierStatusItem> statusGridItems = [];

    /// <summary>
    /// The standing that the cards were last filled from; UpdateLogic compares it with the present
    /// one to see whether they are out of date.
    /// </summary>
    object? shownStanding;
    /// <summary>
    /// The tier's enum value, used as the place of its card. This holds only while the enum's
    /// values follow the order of OfficialTierOrderList.
    /// </summary>
    int ownTier;

    public UIGrid statusTierGridGroup;
    public Template<VIPTierStatusItem> statusItemPrefab;
    public SceneObject leftButton, rightButton, statusBoostTimerGroup, perkButton, giftsBadge;
    public Button statusBoostButton;
    public Label giftsCount;
    public VIPInfoPopup vipInfoPopup;
    public VipGiftsPage giftsPage;
    public float tweenDuration = 0.15f;

    /// <summary>The card in the middle.</summary>
    public int currTierShown { get; private set; }

    internal static void ShowFromStore(StoreViewUI store, bool withTable)
    {
        if (Show() is { } screen && withTable) screen.OpenVIPInfoPopup(VIPInfoPopup.VIP_TIERS_TABLE_PAGE);
    }

    public static VIPTierStatusScreen? Show() => ConnectionlessPopupManager.EnableWindow<VIPTierStatusScreen>();

    public void FillWithSample() => App.Player.VipPonts = SamplePoints;

    public void OpenVIPInfoPopup(int pageNum)
    {
        vipInfoPopup.Object.SetActive(true);
        vipInfoPopup.SetPage(pageNum);
    }

    protected override void OnEnable()
    {
        // Must come first, as Centre needs the cards and ownTier. The direct call of UpdateLogic
        // fills the badges at once, and gifts fetched by the exchange reach the badge when it runs
        // later.
        RefreshUI();
        Centre(ownTier, seconds: 0);
        UpdateLogic();
        VipGiftExchange.Instance.Exchange();
    }

    protected override void OnDisable()
    {
        // Both pages close with the screen, so that it opens again on the cards.
        vipInfoPopup.Object.SetActive(false);
        giftsPage.Object.SetActive(false);
    }

    protected override void UpdateLogic()
    {
        // as on the lobby's button: the notices of his own gifts ask for nothing
        var waiting = VipGifts.Current.WaitingCount;
        giftsBadge.SetActive(waiting > 0);
        giftsCount.ShowAmount(waiting, "0");
        perkButton.SetActive(VipTierPerks.Current.Waiting > 0);
        statusBoostTimerGroup.SetActive(VipHandler.IsStatusBoostLTOActive);
        statusBoostButton.interactable = SalesHandler.IsEnabled;
        if (VipHandler.Standing.Equals(shownStanding)) return;

        // whoever looks at another tier goes on with that one
        var looksAtOwn = currTierShown == ownTier;
        // Changes ownTier, which is why the comparison above comes before it. A player of tier 2
        // who looks at card 2 and rises to tier 3 is moved to card 3; had he been looking at card
        // 4, he would stay there.
        RefreshUI();
        if (looksAtOwn) Centre(ownTier, seconds: 0);
    }

    void RefreshUI()
    {
        shownStanding = VipHandler.Standing;
        var tiers = VipTiers.OfficialTierOrderList;
        while (statusGridItems.Count < tiers.Count) statusGridItems.Add(statusItemPrefab.Copy(statusTierGridGroup.Object));
        // Gives newly copied cards their places. Later calls find enough cards and only fill them
        // again.
        statusTierGridGroup.Reposition();
        foreach (var (tier, card) in tiers.Zip(statusGridItems)) card.SetupUI(tier);
        ownTier = (int)VipTiers.GetTierNameFromVipLevel(VipHandler.GetVIPLevel());
    }

    void Centre(int tier, float seconds)
    {
        // Lets the arrow handlers add or subtract one without a check of their own; at either end
        // the strip stays where it is.
        currTierShown = Math.Clamp(tier, 0, statusGridItems.Count - 1);
        for (var i = 0; i < statusGridItems.Count; i++) statusGridItems[i].TweenScale(isBig: i == currTierShown, seconds);
        leftButton.SetActive(currTierShown > 0);
        rightButton.SetActive(currTierShown < statusGridItems.Count - 1);

        var strip = statusTierGridGroup.Object;
        // The strip moves against the direction of the cards: at a cell width of 300, card 2 comes
        // to the middle when the strip stands at x = -600. Its height is kept.
        var place = new Vector3(-currTierShown * statusTierGridGroup.cellWidth, strip.LocalPosition.Y, 0);
        // A move still running from an earlier click would otherwise go on pulling the strip
        // towards the old card.
        strip.StopTweens();
        if (seconds > 0) strip.MoveLocalTo(place, seconds);
        else strip.LocalPosition = place;
    }

    void OnLeftButtonClicked() => Centre(currTierShown - 1, tweenDuration);

    void OnRightButtonClicked() => Centre(currTierShown + 1, tweenDuration);

    void OnInfoButtonClicked() => OpenVIPInfoPopup(0);

    /// <summary>
    /// Activation runs the page's OnEnable, which marks the sent gifts as read and fills the rows.
    /// </summary>
    void OnGiftsButtonClicked() => giftsPage.Object.SetActive(true);

    void OnStoreButtonClicked() => PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.VipTier_Lobby_Button;

    void OnStatusBoostButtonClicked()
    {
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.VIPStatusTier_Status_Boost;
        SaleWindowManager.Instance?.SetSaleAndShow(SaleType.TimedSale13_VipStatusBoost);
        Object.SetActive(false);
    }

    void OnPerkButtonClicked()
    {
        // Opened this way the window isn't for staff, so it offers the perks that VipTierPerks
        // keeps for the player.
        ConnectionlessPopupManager.EnableWindow<VIPComplimentaryPerkWindow>();
        Object.SetActive(false);
    }
}

/// <summary>The card of a tier: the player's own shows his level and progress, every other its first level.</summary>
public sealed class VIPTierStatusItem : Component
{
    const float ScaleNormal = 0.88f, ScaleBig = 1, RoomOfBar = 20;

    /// <summary>A card outside of the strip shows this tier by itself.</summary>
    public bool updateOnEnable;

    public VipTiers.TierName tierToSet;

    public SceneObject currStatusGroup, boostedStatusGroup;

    /// <summary>They stand beside the first and the last card, where no other follows.</summary>
    public SceneObject entrance, bestPlace;

    /// <summary>The tier and its level; without a progress bar below they stand lower.</summary>
    public SceneObject emblem;

    public Label vipRankText, progressText;
    public VipTiersSprite tierSprite;
    public Slider progressBar;
    public VipBenefitsDisplay benefits;

    public void SetupUI(VipTiers.TierName tier)
    {
        var player = VipProgress.OfPlayer;
        entrance.SetActive(tier == VipTiers.OfficialTierOrderList[0]);
        bestPlace.SetActive(tier == VipTiers.OfficialTierOrderList[^1]);
        var isCurrent = tier == VipTiers.GetTierNameFromVipLevel(player.Level);
        var level = isCurrent ? player.Level : VipTiers.FirstLevelOf(tier);
        currStatusGroup.SetActive(isCurrent);
        // While a boost runs, the mark goes to the tier above that of the player's level, not to
        // his own card.
        boostedStatusGroup.SetActive(VipHandler.IsStatusBoostLTOActive && tier == VipTiers.GetNextHighestTierName(player.Level));
        progressBar.Object.SetActive(isCurrent);
        progressBar.value = player.Share;
        progressText.text = VipTexts.Progress(player);
        // Comes after the progress bar has been switched, because the emblem's height depends on
        // whether the bar is active.
        SetVIPBenefitsUI(tier, level);
    }

    protected override void OnEnable()
    {
        // Such a card is filled without SetupUI, so its groups and progress bar stay as they were
        // set up.
        if (updateOnEnable) SetVIPBenefitsUI(tierToSet, VipTiers.GetMinLevelForTier(tierToSet));
    }

    void SetVIPBenefitsUI(VipTiers.TierName tier, int level)
    {
        // With the bar hidden the emblem drops by 20 into the room that the bar leaves.
        emblem.LocalPosition = new(0, progressBar.Object.ActiveSelf ? 0 : -RoomOfBar, 0);
        vipRankText.text = VipTexts.Level(level);
        tierSprite.UpdateSprite(tier);
        benefits.Show(level);
    }

    public void TweenScale(bool isBig, float seconds)
    {
        var scale = isBig ? ScaleBig : ScaleNormal;
        // Ends an earlier scaling first, so that quick clicks don't leave two of them working on
        // one card. With seconds at 0 the size is set at once.
        Object.StopTweens();
        if (seconds > 0) Object.ScaleTo(scale, seconds);
        else Object.LocalScale = new(scale, scale, 1);
    }
}
