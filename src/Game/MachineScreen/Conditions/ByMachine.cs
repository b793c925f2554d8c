namespace Brightwin;

/// <summary>Hides its object where a condition on the current machine holds. It decides once, before the first frame.</summary>
public abstract class HideByMachine : Component
{
    protected abstract bool Hides { get; }

    protected static LevelDefinition Level => LevelManager.CurrentLevel;

    protected override void OnStart()
    {
        if (Hides) Object.SetActive(false);
    }
}

/// <summary>Hides its object on some of the oldest machines, or on all but one of them.</summary>
public sealed class HideBasedOnGameMode : HideByMachine
{
    public bool hideIfReelsOne;
    public bool hideIfStacked, hideIfNotStacked;
    public bool hideIfZidazirReels, hideIfNotZidazirReels;
    public bool hideIfRozaZude, hideIfNotRozaZude;
    public bool hideIfKnight, hideIfNotKnight;
    public bool hideIfPyramid, hideIfNotPyramid;
    public bool hideIfRadizevaz, hideIfNotRadizevaz;

    protected override bool Hides =>
        Asks(MachineType.ReelsOne, hideIfReelsOne, false)
        || Asks(MachineType.Stacked, hideIfStacked, hideIfNotStacked)
        || Asks(MachineType.ZidazirSevens, hideIfZidazirReels, hideIfNotZidazirReels)
        || Asks(MachineType.RozaZude, hideIfRozaZude, hideIfNotRozaZude)
        || Asks(MachineType.Knight, hideIfKnight, hideIfNotKnight)
        || Asks(MachineType.Pyramid, hideIfPyramid, hideIfNotPyramid)
        || Asks(MachineType.Radizevaz, hideIfRadizevaz, hideIfNotRadizevaz);

    static bool Asks(MachineType type, bool onIt, bool elsewhere) => Level.machineType == type ? onIt : elsewhere;
}

/// <summary>Hides its object on machines with mechanical reels, or on all others.</summary>
public sealed class HideBasedOnIsClassicStyle : HideByMachine
{
    public bool invertNormalLogic;

    public bool HideIfSatisfied() => Level.usesMechanicalReels;

    protected override bool Hides => HideIfSatisfied() != invertNormalLogic;
}

/// <summary>Hides its object on the machines of these names, or on all others.</summary>
public sealed class HideBasedOnLevelName : HideByMachine
{
    public List<string> levelNames = [];
    public bool invertNormalLogic;

    public bool HideIfSatisfied() => levelNames.Contains(Level.levelName);

    protected override bool Hides => HideIfSatisfied() != invertNormalLogic;
}

/// <summary>Hides its object on machines of one type, or on all others.</summary>
public sealed class HideBasedOnReelSet : HideByMachine
{
    public MachineType reelSet;
    public bool invert;

    protected override bool Hides => Level.machineType == reelSet != invert;
}

/// <summary>Hides something on machines of these types and shows it on all others, or the other way round.</summary>
public sealed class HideBasedOnReelSets : Component
{
    public enum When { Awake, Start, Enable }

    /// <summary>Empty = its own object.</summary>
    public SceneObject? target;
    public List<MachineType> reelSets = [MachineType.ReelsOne];

    /// <summary>Of the factory's machines only those of these modes; empty = all.</summary>
    public List<FactoryMode> factoryModes = [];
    public bool invertNormalLogic;

    /// <summary>Lets the table and the grid around it close the gap.</summary>
    public bool sendRepositionUpwards;
    public When doWhen = When.Start;

    public bool HideIfSatisfied() => ContainsReelSet(LevelManager.CurrentLevel.machineType, LevelManager.CurrentLevel.factoryMode);

    public bool ContainsReelSet(MachineType type, FactoryMode mode) =>
        reelSets.Contains(type) && (type != MachineType.ZidazirFactory || factoryModes.Count == 0 || factoryModes.Contains(mode));

    public void DoLogic()
    {
        var hides = HideIfSatisfied() != invertNormalLogic;
        var whom = target == null ? Object : target;
        whom.SetActive(!hides);
        if (hides && sendRepositionUpwards) SendRepositionUpwards(whom);
    }

    static void SendRepositionUpwards(SceneObject from)
    {
        from.Parent?.GetAbove<UITable>()?.Reposition();
        from.Parent?.GetAbove<UIGrid>()?.Reposition();
    }

    protected override void OnCreate()
    {
        if (doWhen == When.Awake) DoLogic();
    }

    protected override void OnStart()
    {
        if (doWhen == When.Start) DoLogic();
    }

    protected override void OnEnable()
    {
        if (doWhen == When.Enable) DoLogic();
    }
}

/// <summary>Keeps its object only in some of the games that share this code.</summary>
public sealed class ShowBasedOnGameName : Component
{
    public List<GlobalGameNames.GameNames> showIfGame = [];

    /// <summary>In the others it goes for good.</summary>
    public bool destroySelf;

    protected override void OnStart()
    {
        var fits = showIfGame.Contains(App.game);
        if (!fits && destroySelf) Object.Destroy();
        else Object.SetActive(fits);
    }
}

/// <summary>Shows its children to players of some levels, as soon as the level is known.</summary>
public sealed class ShowChildrenBasedOnPlayerLevel : Component
{
    public int showIfBelowLevel = 999, showIfAboveLevel;

    bool ranOnce;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady);

    void OnDataReady()
    {
        if (ranOnce) return;
        ranOnce = true;
        if (App.Player.level >= showIfAboveLevel && App.Player.level <= showIfBelowLevel) Object.SetActiveChildren(true);
    }
}
