/*
 * Fills the part of a level-up window that shows the gains, as Economy reports them at the time of
 * the call. Init sets the amount and the stack flag first, then a setter for each group shows or
 * hides its gain. An avalanche, a higher bet or a dearer ruby clears the flag; only if it still
 * stands does a delayed PlayCoinStack put the stacks in place of the regular coins. InitMapReward
 * leaves the groups alone and schedules the stacks without asking the flag.
 */
namespace Brightwin;

/// <summary>What a new level has brought, shown with its reward: the coins as stacks or as an avalanche, a higher bet, dearer symbols.</summary>
public sealed class LevelUpRewardCluster : Component
{
    const string NoStacks = "coinStackManager is null. Please check if this is intentional as not all levelup windows have coinstacks";

    public GeneralCoinStackManager? coinStackManager;

    /// <summary>Seconds until the stacks drop.</summary>
    public float coinstackDelay = 0.5f;

    /// <summary>Counts the level's credits up.</summary>
    public CountUpLabel? rewardCountUpLabel;

    public Label? freeCurrencyLabel;

    /// <summary>Stands in the place of the stacks while they don't.</summary>
    public SceneObject? regularCoinGroup;

    /// <summary>
    /// A window may lack any of these groups: the setter of a missing one returns at once and
    /// leaves the stack flag as it was.
    /// </summary>
    public SceneObject? avalancheGroup, maxBetGroup, rubyGroup, bonusCollectGroup;
    public CountUpLabel? avalancheRewardLabel, maxBetRewardLabel, rubyWorthLabel, bounsCollectRewardLabel;
    public Label? rubyPreviousWorthLabel;

    /// <summary>Closes up around the groups that aren't there.</summary>
    public UIGrid? groups;

    /// <summary>
    /// Must be set before the avalanche or the regular group is switched on, as both count up to
    /// it.
    /// </summary>
    decimal currentReward;

    /// <summary>Something better takes the place of the stacks.</summary>
    public bool IsShowingCoinStacks { get; private set; } = true;

    public void Init()
    {
        currentReward = Economy.levelCreditBonus * SpecialsManager.Times(2, SpecialsManager.double_levelup_reward);
        IsShowingCoinStacks = true;
        if (freeCurrencyLabel != null) freeCurrencyLabel.text = Localization.Format("free_currency_x", GameCurrencyTheme.Current.MainCurrencyPrettyName);
        // Where there is a regular group, the counting is left to SetActiveRegularCoinGroup, which
        // SetActiveAvalanche calls if the window has an avalanche group.
        if (regularCoinGroup == null) CountUp(rewardCountUpLabel, currentReward);

        SetActiveAvalanche(Economy.incLevelCreditAvalanche);
        SetActiveMaxBet(Economy.incMaxBet && Economy.mustDisplayMaxBetIncrease);
        SetActiveRubyWorth(Economy.incRubyPerSymbol);
        SetActiveBonusCollect(Economy.incPeriodicBonus);
        if (groups != null) groups.Reposition();
        if (IsShowingCoinStacks) DropStacksLater();
    }

    /// <summary>Shows the reward on a map, where a level brings only its credits.</summary>
    public void InitMapReward()
    {
        DropStacksLater();
        CountUp(rewardCountUpLabel, currentReward = Economy.levelCreditBonus);
    }

    public void PlayCoinStack()
    {
        if (coinStackManager == null)
        {
            Log.Warn("LevelUpRewardCluster.InitMapReward():PlayCoinStack()::" + NoStacks);
            return;
        }
        SetActiveCoinStackManager(true);
        coinStackManager.PlayDefaultStackAnimation();
    }

    public void CashOutStacks()
    {
        // Stacks that aren't running are left alone without a warning.
        if (coinStackManager == null) Log.Warn(NoStacks + ".");
        else if (coinStackManager.Running) coinStackManager.CashOutStacks();
    }

    public void SetActiveCoinStackManager(bool active)
    {
        // Returning here also keeps the regular group as it is, for there are no stacks to take
        // its place.
        if (coinStackManager == null)
        {
            Log.Warn(NoStacks);
            return;
        }
        coinStackManager.Object.SetActive(active);
        if (regularCoinGroup != null) regularCoinGroup.SetActive(!active);
    }

    public void SetActiveRegularCoinGroup(bool active)
    {
        if (regularCoinGroup == null) return;
        regularCoinGroup.SetActive(active);
        if (active) CountUp(rewardCountUpLabel, currentReward);
    }

    public void SetActiveAvalanche(bool active)
    {
        if (avalancheGroup == null) return;
        SetActiveRegularCoinGroup(!active);
        avalancheGroup.SetActive(active);
        if (active) ShowInsteadOfStacks(avalancheRewardLabel, currentReward);
    }

    public void SetActiveMaxBet(bool active)
    {
        if (maxBetGroup == null) return;
        maxBetGroup.SetActive(active);
        // Bets are counted from 0, so with 8 of them this is the price of getBet(7), the last one,
        // on the current machine.
        if (active) ShowInsteadOfStacks(maxBetRewardLabel, SlotMachine.Current.PlayPriceForBetLevel(Economy.getBet(Economy.getBetCount() - 1)));
    }

    public void SetActiveRubyWorth(bool active)
    {
        if (rubyGroup == null) return;
        rubyGroup.SetActive(active);
        if (!active) return;
        ShowInsteadOfStacks(rubyWorthLabel, Economy.maxRubyPerSymbol);
        if (rubyPreviousWorthLabel != null) rubyPreviousWorthLabel.ShowAmount(Economy.lastMaxRubyPerSymbol);
    }

    /// <summary>The coin stacks fall beside it.</summary>
    public void SetActiveBonusCollect(bool active)
    {
        if (bonusCollectGroup == null) return;
        bonusCollectGroup.SetActive(active);
        if (active) CountUp(bounsCollectRewardLabel, Economy.periodicCreditBonus);
    }

    /// <summary>
    /// Init sets the flag back to true and reads it once, after its setters. A gain that is
    /// switched on later no longer holds back stacks that are already scheduled.
    /// </summary>
    void ShowInsteadOfStacks(CountUpLabel? label, decimal amount)
    {
        IsShowingCoinStacks = false;
        CountUp(label, amount);
    }

    void DropStacksLater()
    {
        // Without this, a second call within the delay would leave two drops waiting.
        CancelCalls();
        if (coinStackManager != null) CallLater(nameof(PlayCoinStack), coinstackDelay);
    }

    static void CountUp(CountUpLabel? label, decimal amount)
    {
        if (label != null) label.SetText(amount, 0);
    }
}
