namespace Brightwin;

/// <summary>Knows places of the screen by name, so that what flies or hangs there needs no reference to them.</summary>
public sealed class TransformPositionManager : MonoSingleton<TransformPositionManager>
{
    /// <summary>Where coins of a win come from, where they gather and where they fly to.</summary>
    public const string baseCoinStackSpawns = "BASE_COIN_STACK_SPAWNS";
    public const string baseCoinStackCenter = "BASE_COIN_STACK_CENTER";
    public const string baseCoinDestination = "CoinDestination";

    readonly Dictionary<string, SceneObject> transforms = [];
    readonly Dictionary<string, IReadOnlyList<SceneObject>> multiTransforms = [];

    /// <summary>What takes a win in: the total of a round while that shows, else the coin of the balance, in any scene that shows one.</summary>
    public static SceneObject? CoinDestination =>
        (SlotMachine.Current.spinType == SpinType.NORMAL ? null : FreeSpinUI.Instance?.CoinDestination)
        ?? StandInForBalance?.CoinsTarget ?? Instance?.GetPosition(baseCoinDestination) ?? Find.Tagged(PlayCoinHighlight.Tag);

    static CurrencyStatView? StandInForBalance => CurrencyStatView.InSight is { IsOfScene: false } standIn ? standIn : null;

    /// <summary>Where the stacks of a win stand on the machine screen.</summary>
    public static IReadOnlyList<SceneObject> CoinStackSpawns => Instance?.GetPositions(baseCoinStackSpawns) ?? [];

    /// <summary>Names a place; the latest one of a name counts.</summary>
    public void RegisterPosition(string name, SceneObject place) => transforms[name] = place;

    public void RegisterPositions(string name, IReadOnlyList<SceneObject> places) => multiTransforms[name] = places;

    /// <summary>The place of that name, or null.</summary>
    public SceneObject? GetPosition(string name) => transforms.GetValueOrDefault(name) is { Destroyed: false } place ? place : null;

    public IReadOnlyList<SceneObject>? GetPositions(string name) => multiTransforms.GetValueOrDefault(name);

    /// <summary>A component on the place of that name, or null.</summary>
    public T? GetTransformComponent<T>(string name) where T : Component => GetPosition(name)?.Get<T>();
}

/// <summary>Makes a place known by name.</summary>
public sealed class RegisterTransformPosition : Component
{
    /// <summary>Empty = its own object.</summary>
    public SceneObject? position;

    /// <summary>Empty = the name of its object.</summary>
    public string name = "";

    protected override void OnCreate() => Register();

    protected override void OnEnable() => Register();

    void Register() =>
        TransformPositionManager.Instance?.RegisterPosition(name == "" ? Object.Name : name, position == null ? Object : position);
}

/// <summary>Makes several places known under one name.</summary>
public sealed class RegisterMultipleTransformPositions : Component
{
    public List<SceneObject> position = [];

    /// <summary>Empty = the name of its object.</summary>
    public string name = "";

    protected override void OnCreate() =>
        TransformPositionManager.Instance?.RegisterPositions(name == "" ? Object.Name : name, position);
}
