namespace Brightwin;

/// <summary>Hides what lies directly below its object while free spins are to come.</summary>
public sealed class HideChildrenDuringFreeSpins : Component
{
    /// <summary>Shows it only then.</summary>
    public bool reverseLogic;
    public List<SceneObject> ignoreChildren = [];

    public void RefreshUI() =>
        Object.SetActiveChildren(SlotMachine.Current.NextToken() == SpinType.FREESPIN == reverseLogic, ignoreChildren);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinEnded);

    protected override void OnEnable() => RefreshUI();

    void OnSpinEnded() => RefreshUI();
}

/// <summary>Hides what lies directly below its object while the bet can't be changed.</summary>
public sealed class HideChildrenDuringBetLock : Component
{
    /// <summary>Shows it only then.</summary>
    public bool invert;
    public List<SceneObject> ignoreChildren = [];

    /// <summary>Heeds the timed challenge, too, which may hold the bet.</summary>
    public bool checkForRoroVazezorChallengeLock;

    /// <summary>Machines on which it does nothing.</summary>
    public List<MachineType> reelSetsIgnore = [];

    bool started;

    public void BetLockRefresh()
    {
        if (reelSetsIgnore.Contains(LevelManager.CurrentLevel.machineType)) return;
        Object.SetActiveChildren(BetLock.Holds(checkForRoroVazezorChallengeLock) == invert, ignoreChildren);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinEnded, News.BetLockRefresh);

    protected override void OnStart()
    {
        started = true;
        BetLockRefresh();
    }

    protected override void OnEnable()
    {
        if (started) BetLockRefresh();
    }

    void OnSpinEnded() => BetLockRefresh();
}

/// <summary>Who may hold the bet as it is.</summary>
static class BetLock
{
    public static bool Holds(bool challengeCounts) =>
        SlotsEngine.Instance.betSelectionLocked || (challengeCounts && (SlotsEngine.IsBetHeld || SlotsEngine.Instance.PlaysOtherBet));
}

/// <summary>Hides some of its children on some machines.</summary>
public sealed class HideChildrenDuringMachines : Component
{
    public List<MahcineChildren> machines = [];

    public sealed class MahcineChildren
    {
        public MachineType machine;
        public List<SceneObject> hidingChildren = [];
    }

    protected override void OnCreate()
    {
        foreach (var entry in machines)
            if (entry.machine == SlotMachine.Current.type)
                foreach (var child in entry.hidingChildren) child.SetActive(false);
    }
}
