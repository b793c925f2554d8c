/*
 * Runs the choice of a free perk for a level reward. Offer queues the window with its reward, and
 * OnEnable takes up to two perks from RolledPerks, fills the displays and preselects the first.
 * Activating collects the reward, grants the selected perk and clears the saved pair, so the next
 * opening draws anew. Closing without activating leaves that pair stored. Each display keeps its
 * perk type and rereads its texts on every update.
 */
using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>Lets the player choose one of two perks as a level's reward. The level stays pending until one is activated.</summary>
public sealed class BonusPerkAwardWindow : Component, HasSample
{
    public BonusPerkDisplay perkA, perkB;
    public Button activateButton;

    LevelUpReward? reward;
    IReadOnlyList<SaleType> offered = [];
    SaleType current;

    public static void Offer(LevelUpReward reward) =>
        ConnectionlessPopupManager.EnableWindowInTurn<BonusPerkAwardWindow>(WindowAttributes.DefaultPriorityIndex, window => window.reward = reward);

    public void FillWithSample() => reward = GetRewardForLevel(15);

    protected override void OnEnable()
    {
        offered = RolledPerks.Among(SalesHandler.GameTimedSalesPerks);
        // With one perk offered, index 1 fails the test, so perkB is hidden and never refreshed.
        foreach (var (i, display) in new[] { perkA, perkB }.Index())
        {
            display.Object.SetActive(i < offered.Count);
            if (i < offered.Count) display.Refresh(offered[i]);
        }
        activateButton.interactable = offered.Count > 0;
        Select(0);
    }

    /// <summary>Whatever he has chosen, the player sees which perks run.</summary>
    protected override void OnDisable()
    {
        if (!Quitting.HasBegun) ConnectionlessPopupManager.EnableWindow<LimitedTimePerksWindow>();
    }

    void Select(int index)
    {
        // An empty offer yields the default type instead of throwing; the count check on
        // activation keeps it from being granted.
        current = offered.ElementAtOrDefault(index);
        perkA.SetCheckStatus(index == 0);
        perkB.SetCheckStatus(index == 1);
    }

    void OnClickActivateFreePerk()
    {
        if (offered.Count == 0) return;
        if (reward is not null) Activate(reward);
        // Once cleared, another press can't collect the same reward again.
        reward = null;
        Object.SetActive(false);
    }

    void Activate(LevelUpReward due)
    {
        using var write = Prefs.InOneWrite();
        // A reward that isn't accepted ends here, before any perk is granted or the saved pair
        // cleared.
        if (!PlayerLevelUpController.Instance.HandleCollectedReward(due)) return;
        // The price is read before the grant: that of a stored perk of this type, else the usual
        // one.
        TimedSalesHandler.Instance.GrantSale(current, salePrice: TimedSalesHandler.Instance.GetPricePointForLTO(current));
        RolledPerks.ClearSavedPerks();
        TrackerManager.Instance.track(Events.FREE_PERK_AWARDED, new()
        {
            ["Current Level"] = App.Player.level,
            ["perk a"] = offered[0].ToString(),
            ["perk b"] = offered[^1].ToString(),
            ["choice"] = current.ToString(),
        });
        if (BonusPerk.ConfirmGranted()) ConnectionlessPopupManager.EnableWindow<LimitedTimePerksWindow>(0);
    }
}

/// <summary>One of the two perks to choose from.</summary>
public sealed class BonusPerkDisplay : FrameSkipper
{
    SaleType shown;

    public Sprite iconSprite;
    public Label titleLabel, detailLabel, timeLabel;

    /// <summary>The tick and the shine of the chosen one.</summary>
    public SceneObject chosenGroup;

    public void Refresh(SaleType type)
    {
        shown = type;
        UpdateLogic();
    }

    // the server may change what a power play brings
    protected override void UpdateLogic()
    {
        var look = PerkLook.Of(shown);
        (iconSprite.sprite, titleLabel.text, detailLabel.text) = (look.Icon, PerkTitles.InList(shown), look.Detail);
        // This is the usual length, not time left: a type of 120 minutes shows two hours.
        timeLabel.text = TimeTool.FormatClock(TimeSpan.FromMinutes(TimedSalesHandler.ChooseDurationForSaleType(shown)));
    }

    public void SetCheckStatus(bool isChosen) => chosenGroup.SetActive(isChosen);
}
