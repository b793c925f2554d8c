namespace Brightwin;

/// <summary>Stands on the way to the daily club while a reward waits there, which is lost at the end of the next day.</summary>
public sealed class ClubRewardBadge : FrameSkipper
{
    const float SecondsToTryAgain = 30;

    public SceneObject badge;
    public Label count;

    DateTime? askedOn;

    protected override void OnEnable()
    {
        askedOn = null;
        CallLater(nameof(TryAgain), SecondsToTryAgain, SecondsToTryAgain);
    }

    protected override void OnDisable() => CancelCalls();

    protected override void UpdateLogic()
    {
        // a day's end brings rewards, also to who stays in the lobby
        if (askedOn != ClubManager.ClubDay && ClubManager.IsUnlocked)
        {
            ClubManager.Instance.sync(force: askedOn is not null);
            askedOn = ClubManager.ClubDay;
        }

        var waiting = askedOn is not null ? ClubManager.Instance.Rewards.numRewards : 0;
        badge.SetActive(waiting > 0);
        count.ShowAmount(waiting, "0");
    }

    /// <summary>The player wasn't registered, or the server was away.</summary>
    void TryAgain()
    {
        if (ClubManager.IsUnlocked && !ClubManager.Instance.responseSuccessSync) ClubManager.Instance.sync(force: false);
    }
}
