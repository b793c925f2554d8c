namespace Brightwin.Engine;

/// <summary>Passes on what the pointer does to its object. Listeners for clicks get the object as sender, the others the value of the message.</summary>
public class ClickListener : Component
{
    public Event OnClick = new();
    public Event OnDoubleClick = new();
    public Event OnPress = new();
    public Event OnHover = new();
    public Event OnDrag = new();
    public Event OnScroll = new();
    public Event OnSelect = new();

    /// <summary>The listener on an object, added when there is none.</summary>
    public static ClickListener Of(SceneObject target) => target.GetOrAdd<ClickListener>();
}
