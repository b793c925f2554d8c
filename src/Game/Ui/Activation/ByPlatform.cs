namespace Brightwin;

/// <summary>Switches other components on only on some devices.</summary>
public sealed class EnableComponentBasedOnPlatform : Component
{
    public Component[] components = [];
    public bool onAndroid, onIphone;

    /// <summary>On every other device.</summary>
    public bool onDefault;

    protected override void OnCreate()
    {
        var on = DeviceProperties.Platform switch { "android" => onAndroid, "ios" => onIphone, _ => onDefault };
        foreach (var component in components) component.Enabled = on;
    }
}

/// <summary>Hides its object on some devices.</summary>
public sealed class HideByPlatform : Component
{
    public bool hideOnAndroid, hideOnIphone;

    protected override void OnEnable()
    {
        if (DeviceProperties.Platform switch { "android" => hideOnAndroid, "ios" => hideOnIphone, _ => false }) Object.SetActive(false);
    }
}
