namespace Brightwin;

/// <summary>What the game adds to the widgets of the engine: themed tints for all buttons, and screen shakes that the bus announces.</summary>
public sealed class WidgetAdditions : Component
{
    /// <summary>To be called once, before the first scene.</summary>
    public static void Install()
    {
        Additions.For<Button>(button => button.Object.GetOrAdd<ButtonColorMultiplierWebGL>());
        new SceneObject("Widget additions").Add<WidgetAdditions>().Object.Keep();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnShakeUI");

    void OnShakeUI() => Sprite.ShakeRegistered();
}
