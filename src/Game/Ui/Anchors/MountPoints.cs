using System.Numerics;

namespace Brightwin;

/// <summary>A named place below which objects hang that are loaded apart from it.</summary>
public sealed class UIMountPoint : Component
{
    static readonly PerGame<Dictionary<string, UIMountPoint>> mountPointDictionary = new(() => []);

    public string id = "";

    /// <summary>The first living point of that name.</summary>
    public static UIMountPoint? Find(string id) => mountPointDictionary.Value.GetValueOrDefault(id) is { } point && point != null ? point : null;

    /// <summary>Makes the point known; of several with one name the first counts.</summary>
    public void cacheMountPoint() => mountPointDictionary.Value.TryAdd(id, this);

    /// <summary>Calls everything that waits for a point.</summary>
    public void forceMount() => UIAttachToMountPoint.mountPointStart();

    protected override void OnCreate() => cacheMountPoint();

    protected override void OnStart() => forceMount();

    protected override void OnDestroy() => mountPointDictionary.Value.Remove(id);
}

/// <summary>Hangs its object below a mount point, whichever of the two comes first.</summary>
public sealed class UIAttachToMountPoint : Component
{
    static readonly PerGame<Calls> calls = new(() => new());

    public string idToAttachTo = "";

    /// <summary>Takes <see cref="customScale"/> below the point.</summary>
    public bool resetScale = true;

    public Vector3 customScale = Vector3.One;

    /// <summary>Takes <see cref="positionOffset"/> below the point, instead of staying where it was in the world.</summary>
    public bool resetPos;

    public Vector3 positionOffset;

    public bool attached { get; private set; }

    /// <summary>Called when a point is there.</summary>
    public static ref Action mountPointStart => ref calls.Value.Start;

    /// <summary>Called with the object that wakes, starts or has found its place.</summary>
    public static ref Action<SceneObject> attachToMountAwake => ref calls.Value.Awake;

    public static ref Action<SceneObject> attachToMountStart => ref calls.Value.Started;

    public static ref Action<SceneObject> attachToMountSuccess => ref calls.Value.Success;

    sealed class Calls
    {
        public Action Start = static () => { };
        public Action<SceneObject> Awake = static _ => { }, Started = static _ => { }, Success = static _ => { };
    }

    public void tryAttach()
    {
        if (attached || UIMountPoint.Find(idToAttachTo) is not { } point) return;
        Object.SetParent(point.Object, Pose.World);
        if (resetScale) Object.LocalScale = customScale;
        if (resetPos) Object.LocalPosition = positionOffset;
        attached = true;
        StopWaiting();
        attachToMountSuccess(Object);
    }

    protected override void OnCreate()
    {
        mountPointStart += tryAttach;
        attachToMountAwake(Object);
        tryAttach();
    }

    protected override void OnStart()
    {
        attachToMountStart(Object);
        tryAttach();
    }

    protected override void OnDestroy() => StopWaiting();

    void StopWaiting() => mountPointStart = mountPointStart - tryAttach ?? (static () => { });
}
