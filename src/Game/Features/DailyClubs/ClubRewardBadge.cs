namespace Brightwin;

/// <summary>Stands on the way to the daily club while a reward waits there, which is lost at the end of the next day.</summary>
public sealed class ClubRewardBadge : FrameSkipper
{
    public SceneObject badge;
    public Label count;

    bool hasAsked;

    protected override void OnEnable() => hasAsked = false;

    protected override void UpdateLogic()
    {
        if (!hasAsked && ClubManager.IsUnlocked)
        {
            hasAsked = true;
            ClubManager.Instance.sync(force: false);
        }

        var waiting = hasAsked ? ClubManager.Instance.Rewards.numRewards : 0;
        badge.SetActive(waiting > 0);
        count.ShowAmount(waiting, "0");
    }
}
