namespace Brightwin;

/// <summary>Hides an object on machines of certain types, and shows it on all others.</summary>
public sealed class HideBasedOnReelSets : Component
{
    /// <summary>What is hidden; without one its own object.</summary>
    public SceneObject? target;

    public List<MachineType> reelSets = [MachineType.ReelsOne];

    /// <summary>Which of the factory machines are meant; none = all.</summary>
    public List<FactoryMode> factoryModes = [];

    /// <summary>Shows the object on those machines and hides it on all others.</summary>
    public bool invertNormalLogic;

    /// <summary>Lets the table and the grid around the object close the gap.</summary>
    public bool sendRepositionUpwards;

    public When doWhen = When.Started;

    public enum When { Created, Started, Enabled }

    public void DoLogic()
    {
        var piece = target == null ? Object : target;
        var level = LevelManager.CurrentLevel;
        var shown = ContainsReelSet(level.machineType, level.factoryMode) == invertNormalLogic;
        piece.SetActive(shown);
        if (shown || !sendRepositionUpwards) return;
        piece.GetAbove<UITable>()?.Reposition();
        piece.GetAbove<UIGrid>()?.Reposition();
    }

    public bool ContainsReelSet(MachineType type, FactoryMode mode) =>
        reelSets.Contains(type) && (type != MachineType.ZidazirFactory || factoryModes.Count == 0 || factoryModes.Contains(mode));

    protected override void OnCreate() => DoLogic(When.Created);

    protected override void OnStart() => DoLogic(When.Started);

    protected override void OnEnable() => DoLogic(When.Enabled);

    void DoLogic(When now)
    {
        if (doWhen == now) DoLogic();
    }
}
