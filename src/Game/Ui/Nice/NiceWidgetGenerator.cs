/*
 * Each call makes a new scene object under the parent, adds the widget to it and returns that
 * component.
 */
namespace Brightwin;

/// <summary>Makes themed buttons and window backgrounds in code.</summary>
public static class NiceWidgetGenerator
{
    const float ButtonDrop = 144;

    public static NiceButton GenerateNiceButton(SceneObject parent, string text)
    {
        var button = new SceneObject("Button", parent) { LocalPosition = new(0, -ButtonDrop, 0) }.Add<NiceButton>();
        button.ToggleLabel(true);
        // A button that has no label is still returned, and the text is dropped.
        if (button.label != null) button.label.text = text;
        return button;
    }

    public static NiceWindow GenerateNiceWindow(SceneObject parent) => new SceneObject("Window Background", parent).Add<NiceWindow>();
}
