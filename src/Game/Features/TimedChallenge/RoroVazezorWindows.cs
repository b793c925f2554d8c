using Completion = Brightwin.RoroVazezorChallengeGridItem.Completion;

namespace Brightwin;

/// <summary>A window of the timed challenge.</summary>
public abstract class RoroVazezorWindow : FrameSkipper, HasSample
{
    protected static RoroVazezorChallengeController Race => RoroVazezorChallengeController.Instance!;

    public bool SampleNeedsMachine => true;

    public void FillWithSample()
    {
        Race.PrepareOffer();
        RoroVazezorRecord.Current.prevWinnings = Race.Tiers[1].winningsGoal;
        Race.Initialize();
    }

    protected static void ShowTiers(List<RoroVazezorChallengeGridItem> items, bool showGoals)
    {
        for (var i = 0; i < items.Count; i++)
        {
            var tier = Race.Tiers[i];
            var status = i < Race.currTier ? Completion.Completed : i == Race.currTier ? Completion.InProgress : Completion.NotCompleted;
            items[i].Show(i, showGoals ? tier.winningsGoal : tier.reward, showGoals ? 1 : tier.multiplier, status);
        }
    }

    /// <summary>Closes the window and lets another follow at once, though a tournament's result may have waited longer.</summary>
    protected void GoOnTo<T>() where T : Component
    {
        ConnectionlessPopupManager.EnableWindow<T>(WindowAttributes.DefaultPriorityIndex - 1);
        Hide();
    }

    protected void Hide() => Object.SetActive(false);

    protected void ShowInfo() => ConnectionlessPopupManager.EnableWindow<RoroVazezorChallengeInfoWindow>(queue: false);
}

/// <summary>Offers a race and a last change of the bet. An offer that is left alone is accepted.</summary>
public sealed class RoroVazezorChallengePrompt : RoroVazezorWindow
{
    public float duration = 10;
    public Label timeLabel, betLabel;

    float timer;

    protected override void OnEnable()
    {
        timer = duration;
        // only now: the player may leave before its turn
        RoroVazezorOfferRule.NoteOffer();
    }

    protected override void OnUpdate()
    {
        timer -= Time.Delta;
        timeLabel.ShowAmount((int)Math.Max(timer, 0), "0");
        betLabel.ShowAmount(RoroVazezorChallengeController.CurrentBet);
        if (timer <= 0) LetsDoThis();
    }

    void LetsDoThis()
    {
        Race.Initialize();
        GoOnTo<RoroVazezorChallenge>();
    }

    void CloseThis()
    {
        Race.Decline();
        Hide();
    }

    void MinusBet() => SlotsEngine.Instance.DecrementBet(true);

    void PlusBet() => SlotsEngine.Instance.IncrementBet(true);
}

/// <summary>The goals and prizes of a race, and the button that starts it.</summary>
public sealed class RoroVazezorChallenge : RoroVazezorWindow
{
    public List<RoroVazezorChallengeGridItem> items = [];
    public Sprite goalsTab, prizesTab;
    public Label explanation;
    public SceneObject lockBetAndStartButton, continueButton, tooltipWinnings;
    bool showsGoals;

    protected override void OnEnable()
    {
        var isOffer = Race.State == RaceState.Offered;
        lockBetAndStartButton.SetActive(isOffer);
        continueButton.SetActive(!isOffer);
        tooltipWinnings.SetActive(isOffer && Race.currentTotalWins > 0);
        ToggleGoalsPrizes(true);
    }

    // a spin that ends behind the window may open a chest
    protected override void UpdateLogic() => ShowTiers(items, showsGoals);

    void ToggleGoalsPrizes(bool showGoals)
    {
        showsGoals = showGoals;
        (goalsTab.sprite, prizesTab.sprite) = showGoals ? ("tab_on", "tab_off") : ("tab_off", "tab_on");
        explanation.text = Localization.Format(showGoals ? "race_goals_text" : "race_prizes_text", Race.durationInSeconds);
        UpdateLogic();
    }

    void OnStartButtonClicked()
    {
        Race.StartingChallenge();
        Hide();
    }

    void OnCloseButtonClicked()
    {
        Race.Decline();
        Hide();
    }
}

/// <summary>The rules of the timed challenge.</summary>
public sealed class RoroVazezorChallengeInfoWindow : RoroVazezorWindow;

/// <summary>Belongs to a race that is over. Time whose payment came while the window waited for its turn, or behind another, lets the race go on.</summary>
public abstract class RoroVazezorEndWindow : RoroVazezorWindow, HasEnd
{
    public List<RoroVazezorChallengeGridItem> items = [];

    public bool IsOver => Race.IsUnderWay;

    protected override void OnEnable() => ShowTiers(items, showGoals: false);
}

/// <summary>The clock has run out: the player may buy time or take the prizes.</summary>
public sealed class RoroVazezorChallengeNoTime : RoroVazezorEndWindow
{
    public SceneObject outOfTimeGroup;

    protected override void OnEnable()
    {
        outOfTimeGroup.SetActive(true);
        base.OnEnable();
    }

    void AddTime()
    {
        outOfTimeGroup.SetActive(false);
        ConnectionlessPopupManager.EnableWindow<RoroVazezorChallengeAddTime>(queue: false);
    }

    void GiveUp() => GoOnTo<RoroVazezorChallengeSuccess>();
}

/// <summary>Offers a credit pack that also fills the clock and multiplies the next chest.</summary>
public sealed class RoroVazezorChallengeAddTime : RoroVazezorEndWindow
{
    const int BetsInPackage = 100;

    public Label chestIndexLabel, creditsAmtLabel, multLabel, priceLabel, secondsLabel;

    string packageId = "";

    protected override void OnEnable()
    {
        var wanted = RoroVazezorChallengeController.CurrentBet * BetsInPackage;
        packageId = StoreController.GetPackage_Credits_NearestToAmount(wanted, includeVipBonus: true)!.InternalId;
        UpdateLogic();
        secondsLabel.text = Localization.Format("race_more_seconds", Race.durationInSeconds);
        chestIndexLabel.text = Localization.Format("race_chest_x", Race.currTier + 1);
        multLabel.ShowAmount(Race.CurrentChallengeTier.multiplier + 1, "0", suffix: "X");
        base.OnEnable();
    }

    // once it is ordered, or a boost of the VIP level has ended, the next order brings less
    protected override void UpdateLogic()
    {
        var package = new PurchaseModel(PackagesManager.GetPackageById(packageId)!);
        priceLabel.text = package.LocalPrice;
        creditsAmtLabel.ShowAmount(PackageOffer.Of(package).Total);
    }

    void Purchase()
    {
        var targetPackage = new PurchaseModel { InternalId = packageId, TrackerPurchasePoint = TrackerPurchasePoints.Roro_Vazezor };
        targetPackage.AddInstruction(PurchaseCommands.RoroVazezorChallenge_More_Time);
        PurchaseProxy.Purchase(targetPackage);
    }

    void ShowBenefits()
    {
        Hide();
        ConnectionlessPopupManager.EnableWindow<BenefitsWindow>(queue: false)?.TitledFor(TitleLoc.offer_upper).onCloseAction = () => Object.SetActive(true);
    }

    void Back()
    {
        ConnectionlessPopupManager.GetWindow<RoroVazezorChallengeNoTime>()?.outOfTimeGroup.SetActive(true);
        Hide();
    }
}

/// <summary>The chests that a race has opened, to be collected.</summary>
public sealed class RoroVazezorChallengeSuccess : RoroVazezorEndWindow
{
    public Label amountLabel, headline;
    public Waveform? chestsSound;

    protected override void OnEnable()
    {
        base.OnEnable();
        if (Race.currTier > 0) SlotsSoundManager.PlaySound(chestsSound, SoundCaps.Win, false);
        amountLabel.ShowAmount(Race.GetTotalRewards());
        var key = Race.IsComplete ? "race_all_chests" : Race.currTier == 0 ? "race_no_chest" : "race_some_chests";
        headline.text = Localization.Format(key, Race.currTier, Race.Tiers.Count);
    }

    void OnCollectButtonClicked()
    {
        Race.Collect();
        Hide();
    }
}
