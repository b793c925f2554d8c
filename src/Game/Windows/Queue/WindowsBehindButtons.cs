namespace Brightwin;

/// <summary>Notes which window the click on a button opens, and fetches its pictures as soon as a finger lies on such a button again.</summary>
public sealed class WindowsBehindButtons : MonoSingleton<WindowsBehindButtons>
{
    /// <summary>By the button's name, which it has on every screen.</summary>
    readonly Dictionary<string, SceneObject> windows = [];

    /// <summary>A window comes up; that of a click does so in the same frame.</summary>
    public void Note(SceneObject window)
    {
        // what stands for the canvas windows has no looks of its own
        if (Pointer.WasReleased && Pointer.Selected is { } button && window.Get<UGUIMonolithTrigger>() is null) windows[button.Name] = window;
    }

    protected override void OnUpdate()
    {
        if (Pointer.WasPressed && Pointer.Selected is { } button && windows.TryGetValue(button.Name, out var window) && window is { Destroyed: false, Active: false })
            ComingPictures.Fetch(window);
    }
}
