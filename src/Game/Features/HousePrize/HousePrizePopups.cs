/*
 * Two windows of the house prize: one shows how the ladder stands or sells its reset, the other
 * hands out the prize of a finished cycle. Both derive from FrameSkipper and fill their labels in
 * UpdateLogic from HousePrizeRecord.Current, so a change of the record shows at the next pass.
 * Apart from the reset offer they hold no state of their own. Payment is left to others: the reset
 * goes through PurchaseProxy, the prize through HousePrizeManager.
 */
namespace Brightwin;

/// <summary>Beside the bar: what is left to win, or for a master the credit pack that lets the ladder begin again.</summary>
public sealed class HousePrizePopup : FrameSkipper
{
    const float LowestResetPrice = 49.99f;

    /// <summary>Its clip "close" ends with <see cref="Hide"/>.</summary>
    public Animator motion;

    public SceneObject activeGroup, masteredGroup, MasterCrownGroup;
    public Label masterCrownCount, earnWinningsAddToPrizeLabel, rewardAmountLabel, collectPrizeAfterLabel;
    public Label purchaseCreditsAmtLabel, purchasePriceAmtLabel, lvl100ExplainLabel;

    /// <summary>As the player reads it: a payment that arrives at his tap would make it a dearer one.</summary>
    PurchaseModel resetOffer = null!;

    public static PurchaseModel ResetOffer()
    {
        // The last price counts only above the floor: after a purchase at 9.99 the search starts
        // from 49.99, after one at 99.99 from 99.99. The first package found is taken, so an empty
        // list would throw here.
        var price = Math.Max(App.Player.LastPurchasePrice, LowestResetPrice);
        var offer = StoreController.GetPackageList_NearestToPrice(Consumable.credits, price, 1, nearestHigher: true)[0];
        offer.TrackerPurchasePoint = TrackerPurchasePoints.House_Prize_Reset;
        offer.AddInstruction(PurchaseCommands.Do_HousePrize_Reset);
        offer.Good = "house prize";
        return offer;
    }

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        var (record, isMaster) = (HousePrizeRecord.Current, HousePrizeManager.IsMaxLevel);
        activeGroup.SetActive(!isMaster);
        masteredGroup.SetActive(isMaster);
        // The crowns depend on the count and not on the level, so they stay in sight for a master
        // who has begun the ladder again.
        MasterCrownGroup.SetActive(record.playerMasters >= 1);
        masterCrownCount.ShowAmount(record.playerMasters);
        lvl100ExplainLabel.text = Localization.Localize(isMaster ? "reach_house_prize_level_100_alt" : "reach_house_prize_level_100");
        if (isMaster) SetPurchase();
        else SetUpActiveGroup(record);
    }

    static string Short(decimal credits) => MetricSystem.Abbreviate(credits, useColor: false, maxValueWithoutAbbr: 1000);

    void SetUpActiveGroup(HousePrizeRecord record)
    {
        earnWinningsAddToPrizeLabel.text = Localization.Format("earn_winnings_to_add_house_prize",
            Short(HousePrizeManager.WinningsRequired), Short(HousePrizeManager.Instance!.CurrentLevelReward));
        rewardAmountLabel.ShowAmount(record.rewardsThisSession);
        collectPrizeAfterLabel.text = Localization.Format("collect_prize_after_spins", record.spinsLeft, HousePrizeRecord.FEATURE_SPIN_COUNT);
    }

    void SetPurchase()
    {
        // Each pass replaces the offer and then writes both labels from that same object, so
        // credits, price and purchase belong together.
        resetOffer = ResetOffer();
        purchaseCreditsAmtLabel.ShowAmount(PackageOffer.Of(resetOffer).Total);
        purchasePriceAmtLabel.text = Localization.Format("for_price", resetOffer.LocalPrice);
    }

    void OnPurchaseClicked() => PurchaseProxy.Purchase(resetOffer);

    void OnCloseClicked()
    {
        // A second tap leaves the running clip alone; starting it again would put off its end, and
        // with it Hide.
        if (motion.CurrentState != "close") motion.Play("close");
    }

    void Hide()
    {
        Object.SetActive(false);
        NotificationCenter.Post("ToggleProgressBarGroup", this);
    }
}

/// <summary>The prize of a cycle, to collect or to take to the multiplier wheel.</summary>
public sealed class HousePrizeRewardPopup : FrameSkipper, HasSample, HasEnd
{
    public Label initialLevelLabel, currentLevelLabel, rewardAmountLabel;
    public SceneObject increaseRewardButton;
    public UIGrid buttons;

    public bool SampleNeedsMachine => true;

    /// <summary>A reset has paid it, or another player's progress has taken its place.</summary>
    public bool IsOver => !Record.prizePending;

    static HousePrizeRecord Record => HousePrizeRecord.Current;

    /// <summary>
    /// The sample prize is 0.02 of a first credit pack: the five goal steps 0.5 + 0.5 + 1 + 1 + 1
    /// make 4, times the share of 0.005. Without the pending flag IsOver would be true at once.
    /// </summary>
    public void FillWithSample() => (HousePrizeRecord.Level, Record.rewardsThisSession, Record.prizePending) = (4, HousePrizeRecord.RewardOf(5), true);

    protected override void OnEnable()
    {
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        increaseRewardButton.SetActive(!LevelManager.IsChallengeRunning && MultiplierWheelManager.Instance.IsAvailable(Record.rewardsThisSession));
        // Comes after the switch above, so that the grid is laid out for the buttons now active.
        buttons.Reposition();
        initialLevelLabel.ShowAmount(Record.startingPlayerLevel, "0");
        currentLevelLabel.text = HousePrizeManager.IsMaxLevel ? Localization.Localize("master_upper") : $"{HousePrizeManager.PlayerLevel}";
        rewardAmountLabel.ShowAmount(Record.rewardsThisSession);
    }

    void OnCollectClicked()
    {
        if (!Running) return;
        // The callback reads the amount when it runs, not at the tap.
        CoinsEffects.Collect(rewardAmountLabel.Object, () => HousePrizeManager.CollectRewards(Record.rewardsThisSession));
        Object.SetActive(false);
    }

    void OnIncreaseRewardClicked()
    {
        if (!Running) return;
        HousePrizeManager.Instance?.ShowMultiplierWheel();
        Object.SetActive(false);
    }
}
