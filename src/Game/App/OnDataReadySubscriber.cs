namespace Brightwin;

/// <summary>A component that initialises once and hears "OnDataReady".</summary>
public abstract class OnDataReadySubscriber : Component
{
    bool initialized;

    protected virtual void DoAwake() { }

    protected virtual void DoOnDataReady() { }

    /// <summary>Initialises without listening to the bus.</summary>
    public void InitializeSelf()
    {
        if (initialized) return;
        DoAwake();
        initialized = true;
    }

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, News.OnDataReady);
        InitializeSelf();
    }

    void OnDataReady()
    {
        if (initialized) DoOnDataReady();
    }
}
