namespace Brightwin;

/// <summary>Sits on a screen with a camera of its own and lets it cover the rest of the scene.</summary>
public sealed class CameraOperator : Component
{
    static readonly PerGame<StaffTrace> trace = new(() => new(most: 50));

    public float openDelay = 0.7f;
    public float closeDelay = 0.1f;

    /// <summary>The screen doesn't open by being shown.</summary>
    public bool ignoreOnEnable;

    public static StaffTrace Trace => trace.Value;

    protected override void OnCreate() => CameraButtonActivate.onOperatorActivatorAwake.Add(OnCalled);

    protected override void OnDestroy() => CameraButtonActivate.onOperatorActivatorAwake.Remove(OnCalled);

    void OnCalled(object? name)
    {
        if (Name == name as string || Name == name + "(Clone)") Toggle();
    }

    protected override void OnEnable()
    {
        if (!ignoreOnEnable) TurnOn();
    }

    protected override void OnDisable()
    {
        Trace.Add($"<color=#ffd75f>- OFF:</color> {Time.Frame} {Object.Path}");
        CameraManager.Instance?.Uncover(Object);
    }

    public void TurnOn()
    {
        if (Manager(nameof(TurnOn)) is not { } manager) return;
        Trace.Add($"<color=#ccccff>+ ON:</color> {Time.Frame} {Object.Path}");
        manager.DisableCamerasExcept(CameraManager.GetCameraInTransform(Object), openDelay, Object);
    }

    /// <summary>False when the screen can't close now.</summary>
    public bool TurnOff() => Manager(nameof(TurnOff))?.EnableCamerasExcept(closeDelay, Object) == true;

    public void TurnOffImmediate() => Manager(nameof(TurnOffImmediate))?.EnableCamerasExcept(0, Object);

    /// <summary>Opens the screen, or closes an open one.</summary>
    public void Toggle()
    {
        if (Object.Active) TurnOff();
        else TurnOn();
    }

    static CameraManager? Manager(string caller)
    {
        if (CameraManager.Instance is { } manager) return manager;
        Log.Error($"CameraManager is missing from {World.Current.Scenes.Current}. Please check if it exists and/or add one. :3 [{caller}()]");
        return null;
    }
}
