namespace Brightwin;

/// <summary>Finds the corners between which the reels are seen, for the viewport on the same object.</summary>
public class ReelViewportFindTopLeftAndBottomRight : Component
{
    protected override void OnStart()
    {
        if (Get<UIViewport>() is not { } viewport || (viewport.topLeft != null && viewport.bottomRight != null)) return;
        if (Corner("ViewportTopLeft") is not { } topLeft || Corner("ViewportBottomRight") is not { } bottomRight) return;
        (viewport.topLeft, viewport.bottomRight) = (topLeft, bottomRight);
    }

    static SceneObject? Corner(string tag)
    {
        var found = Find.AllTagged(tag);
        if (found.Count == 0) Log.Error("Couldn't find " + tag);
        if (found.Count > 1) Log.Error("Found multiple " + tag);
        return found.FirstOrDefault();
    }
}
