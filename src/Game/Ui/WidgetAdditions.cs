namespace Brightwin;

/// <summary>What the game adds to the widgets of the engine: themed tints for all buttons, and what the bus has all of them do.</summary>
public sealed class WidgetAdditions : Component
{
    /// <summary>To be called once, before the first scene.</summary>
    public static void Install()
    {
        Additions.For<Button>(button => button.Object.GetOrAdd<ButtonColorMultiplierWebGL>());
        new SceneObject("Widget additions").Add<WidgetAdditions>().Object.Keep();
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnShakeUI, "Reposition");

    void OnShakeUI() => Sprite.ShakeRegistered();

    void Reposition()
    {
        foreach (var grid in Find.All<UIGrid>()) grid.Reposition();
    }
}
