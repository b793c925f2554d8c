namespace Brightwin;

/// <summary>What a new level has unlocked beside its reward, shown with it: stacks of its coins, a higher maximum bet.</summary>
public sealed class LevelUpRewardCluster : Component
{
    public SceneObject? maxBetGroup;
    public CountUpLabel? maxBetRewardLabel;
    public GeneralCoinStackManager? coinStackManager;

    /// <summary>Stands in the place of the stacks while they don't.</summary>
    public SceneObject? regularCoinGroup;

    public void Init() => SetActiveMaxBet(Economy.incMaxBet);

    public void PlayCoinStack()
    {
        SetActiveCoinStackManager(true);
        if (coinStackManager != null) coinStackManager.PlayDefaultStackAnimation();
    }

    public void CashOutStacks()
    {
        if (coinStackManager is { Running: true }) coinStackManager.CashOutStacks();
    }

    public void SetActiveCoinStackManager(bool active)
    {
        if (coinStackManager != null) coinStackManager.Object.SetActive(active);
        if (regularCoinGroup != null) regularCoinGroup.SetActive(!active);
    }

    public void SetActiveMaxBet(bool active)
    {
        if (maxBetGroup == null || maxBetRewardLabel == null) return;
        maxBetGroup.SetActive(active);
        if (active) maxBetRewardLabel.SetText(Economy.getBet(Economy.getBetCount() - 1) * SlotsEngine.Instance.machine.lineLevelSelection, 0);
    }
}
