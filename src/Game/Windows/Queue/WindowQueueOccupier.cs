namespace Brightwin;

/// <summary>Keeps its turn in the window queue for as long as something else shows.</summary>
[ShowsNothing]
public sealed class WindowQueueOccupier : Component
{
    SceneObject? myProxy;

    /// <summary>Queues the placeholder, which goes with the object it stands for.</summary>
    public void SetProxyAndEnable(SceneObject standsFor)
    {
        myProxy = standsFor;
        AbstractWindowsManager.Instance?.AddToQueue(Object, priority: 0);
    }

    protected override void OnUpdate()
    {
        if (myProxy == null || !myProxy.Active) Object.SetActive(false);
    }
}
