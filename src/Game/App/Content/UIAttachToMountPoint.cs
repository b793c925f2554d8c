using System.Numerics;

namespace Brightwin;

/// <summary>Hangs its object under a mount point as soon as there is one.</summary>
public sealed class UIAttachToMountPoint : Component
{
    static readonly PerGame<List<UIAttachToMountPoint>> waiting = new(() => []);
    static readonly PerGame<Action<SceneObject>?> started = new((Action<SceneObject>?)null);

    public string idToAttachTo = "";

    /// <summary>Gives the object its own scale below the mount point; else it keeps its looks.</summary>
    public bool resetScale = true;

    public Vector3 customScale = Vector3.One;
    public bool resetPos;
    public Vector3 positionOffset;

    /// <summary>Raised by each one when it starts, with its object.</summary>
    public static event Action<SceneObject> attachToMountStart
    {
        add => started.Value += value;
        remove => started.Value -= value;
    }

    public bool attached { get; private set; }

    internal static void TryAll()
    {
        foreach (var one in waiting.Value.ToArray()) one.tryAttach();
    }

    protected override void OnCreate()
    {
        waiting.Value.Add(this);
        tryAttach();
    }

    protected override void OnStart()
    {
        started.Value?.Invoke(Object);
        tryAttach();
    }

    protected override void OnDestroy() => waiting.Value.Remove(this);

    public void tryAttach()
    {
        if (attached || UIMountPoint.Find(idToAttachTo) is not { } point) return;

        attached = true;
        waiting.Value.Remove(this);
        Object.SetParent(point.Object, Pose.World);
        if (resetScale) Object.LocalScale = customScale;
        if (resetPos) Object.LocalPosition = positionOffset;
    }
}
