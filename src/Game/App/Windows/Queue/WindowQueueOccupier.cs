namespace Brightwin;

/// <summary>Keeps a turn in the window queue for as long as some other object shows.</summary>
public sealed class WindowQueueOccupier : Component
{
    SceneObject? myProxy;

    public void SetProxyAndEnable(SceneObject shown)
    {
        myProxy = shown;
        Object.SetActive(true);
    }

    protected override void OnUpdate()
    {
        if (myProxy == null || !myProxy.Active) Object.SetActive(false);
    }
}
