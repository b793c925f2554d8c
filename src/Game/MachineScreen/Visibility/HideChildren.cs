namespace Brightwin;

/// <summary>Hides what lies directly below its object while free spins wait.</summary>
public sealed class HideChildrenDuringFreeSpins : Component
{
    /// <summary>Shows it only then.</summary>
    public bool reverseLogic;

    public List<SceneObject> ignoreChildren = [];

    public void RefreshUI()
    {
        var waiting = SlotsEngine.Instance.machine.NextToken() == SpinType.FREESPIN;
        Object.SetChildrenActive(waiting == reverseLogic, ignoreChildren);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinEnded");

    protected override void OnEnable() => RefreshUI();

    void OnSpinEnded() => RefreshUI();
}

/// <summary>Hides what lies directly below its object while the bet can't be changed.</summary>
public sealed class HideChildrenDuringBetLock : Component
{
    /// <summary>Shows it only then.</summary>
    public bool invert;

    /// <summary>The lock of the timed challenge counts too.</summary>
    public bool checkForRoroVazezorChallengeLock;

    public List<SceneObject> ignoreChildren = [];

    /// <summary>Machines on which nothing changes.</summary>
    public List<MachineType> reelSetsIgnore = [];

    bool started;

    public void BetLockRefresh()
    {
        if (reelSetsIgnore.Contains(LevelManager.CurrentLevel.machineType)) return;
        var isLocked = SlotsEngine.Instance.betSelectionLocked || (checkForRoroVazezorChallengeLock && RoroVazezorChallengeController.LocksBet);
        Object.SetChildrenActive(isLocked == invert, ignoreChildren);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinEnded", "BetLockRefresh");

    protected override void OnEnable()
    {
        if (started) BetLockRefresh();
    }

    protected override void OnStart()
    {
        started = true;
        BetLockRefresh();
    }

    void OnSpinEnded() => BetLockRefresh();
}
