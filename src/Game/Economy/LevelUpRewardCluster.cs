namespace Brightwin;

/// <summary>What a new level has unlocked beside its reward, shown with it: a higher maximum bet.</summary>
public sealed class LevelUpRewardCluster : Component
{
    public SceneObject maxBetGroup;
    public CountUpLabel maxBetRewardLabel;

    public void Init() => SetActiveMaxBet(Economy.incMaxBet);

    public void SetActiveMaxBet(bool active)
    {
        maxBetGroup.SetActive(active);
        if (active) maxBetRewardLabel.SetText(Economy.getBet(Economy.getBetCount() - 1) * SlotsEngine.Instance.machine.lineLevelSelection, 0);
    }
}
