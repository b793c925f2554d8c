namespace Brightwin;

/// <summary>Switches its object's button off while something goes on that it must not disturb.</summary>
public sealed class DisableButtonDuringSpins : Component
{
    public bool disableDuringSpins = true;
    public bool disableDuringFreeSpins;

    /// <summary>While a power-up runs that spins for nothing.</summary>
    public bool disableDuringFreePowerUpActive;
    public bool disableDuringAutoSpins;
    public bool disableDuringBetLocked;

    /// <summary>Brings the button in line with what goes on now; outside the machine screen it stays as it is.</summary>
    public void CheckStatus()
    {
        if (GameLevelLoadLogic.InGame) SetUsable(!ShouldIDisableNow());
    }

    public bool ShouldIDisableNow() =>
        (disableDuringSpins && ReelsManager.Instance is { spinState: not ReelsManager.SpinState.Idle })
        || (disableDuringFreeSpins && SlotMachine.Current.HasWonSpins)
        || (disableDuringAutoSpins && SlotsEngine.Instance.HasState(SlotsEngine.State.AUTOSPIN))
        || (disableDuringBetLocked && (BetLock.Holds(challengeCounts: true) || SlotsEngine.Instance.IsPaidSpinWaiting));

    public void BetLockRefresh() => CheckStatus();

    protected override void OnCreate()
    {
        if (disableDuringSpins || disableDuringBetLocked) NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSpinStarted, News.OnSpinEnded);
        if (disableDuringFreeSpins) NotificationCenter.Observe(this, News.OnFreeSpinsStart, News.OnFreeSpinsEnd);
        if (disableDuringFreePowerUpActive) NotificationCenter.Observe(this, "OnPowerUpActivated", "OnPowerUpStopped");
        if (disableDuringAutoSpins) NotificationCenter.Observe(this, News.OnAutoSpinStart, News.OnAutoSpinEnd);
        NotificationCenter.Observe(this, News.BetLockRefresh, News.CheckStatus);
    }

    protected override void OnEnable() => CheckStatus();

    // a machine may wind up for a second before its reels turn
    void OnSlotsEngine_SpinStarted() => OnSpinStarted();

    void OnSpinStarted()
    {
        if (disableDuringSpins) SetUsable(false);
    }

    void OnFreeSpinsStart() => SetUsable(false);

    void OnPowerUpActivated() => SetUsable(false);

    void OnAutoSpinStart() => SetUsable(false);

    void OnSpinEnded() => CheckStatus();

    void OnFreeSpinsEnd() => CheckStatus();

    void OnPowerUpStopped() => CheckStatus();

    void OnAutoSpinEnd() => CheckStatus();

    void SetUsable(bool usable)
    {
        if (Get<Button>() is { } button) button.interactable = usable;
    }
}
