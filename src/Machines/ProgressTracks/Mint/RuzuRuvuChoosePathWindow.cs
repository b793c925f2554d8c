namespace Brightwin.Machines;

/// <summary>Offers the two features that the stickers' currency buys.</summary>
public sealed class RuzuRuvuChoosePathWindow : Component
{
    /// <summary>The low-cost card, then the high-cost one.</summary>
    public RuzuRuvuChooseItem[] chooseItems = [];

    static RuzuRuvuSlotMachine Mint => (RuzuRuvuSlotMachine)SlotMachine.Current;

    public void Choose(int card)
    {
        if (!chooseItems[card].isAvailable) return;
        Object.SetActive(false);
        ((RuzuRuvuReelsHandler)ReelsManager.Instance!.currentmachineReelsHandler).Choose(PathOf(card));
    }

    static FeaturePath PathOf(int card) => card == 0 ? Mint.lowPath : Mint.highPath;

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSlotsEngine_SpinEnded));

    protected override void OnEnable() => ShowOffers();

    // the window may have opened before the spin's stickers were counted
    void OnSlotsEngine_SpinEnded() => ShowOffers();

    void ShowOffers()
    {
        if (SlotMachine.Current is not RuzuRuvuSlotMachine mint) return;
        for (var card = 0; card < chooseItems.Length; card++) chooseItems[card].Setup(PathOf(card), mint.collectedCurrency);
    }
}

/// <summary>What the next purchase of one feature gives and costs, and how far its finale is.</summary>
public sealed class RuzuRuvuChooseItem : Component
{
    /// <summary>The pictures of one, two and three wild reels.</summary>
    public SceneObject[] wildColumns = [];

    public OnOffSwitcher[] levelBallSwitchers = [];
    public Button goBtn;

    /// <summary>Opens the tip that says how much is missing.</summary>
    public SceneObject tipBtn;

    public SceneObject tips;
    public Label tipsLabel, rewardLabel, spinCountLabel, wildReelsLabel, finaleLabel;

    public bool isAvailable { get; private set; }

    public void Setup(FeaturePath path, int currency)
    {
        var (_, spins, wildStacks) = path.Next;
        isAvailable = currency >= path.Cost;
        for (var i = 0; i < wildColumns.Length; i++) wildColumns[i].SetActive(wildStacks == i + 1);
        for (var i = 0; i < levelBallSwitchers.Length; i++) levelBallSwitchers[i].Setup(i <= path.Completed);
        rewardLabel.text = path.Cost.InFull();
        spinCountLabel.text = Localization.Localize("mint_x_spins").Replace("{0}", spins.ToString());
        wildReelsLabel.text = Localization.Localize(wildStacks == 1 ? "mint_one_wild_reel" : "mint_x_wild_reels").Replace("{0}", wildStacks.ToString());
        finaleLabel.text = Localization.Localize(path.Completed < FeaturePath.PurchasesBeforeFinale ? "mint_finale_hint" : "mint_finale_now");
        tipsLabel.text = Localization.Localize("not_enough_currency").Replace("{0}", (path.Cost - currency).ToString());
        goBtn.interactable = isAvailable;
        tipBtn.SetActive(!isAvailable);
        if (isAvailable) tips.SetActive(false);
    }

    public void ShowTip() => tips.SetActive(!isAvailable);

    protected override void OnDisable() => tips.SetActive(false);
}
