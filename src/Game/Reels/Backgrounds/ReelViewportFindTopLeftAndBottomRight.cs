namespace Brightwin;

/// <summary>Finds the two corners between which the camera on this object shows, where they stand in another file.</summary>
public sealed class ReelViewportFindTopLeftAndBottomRight : Component
{
    protected override void OnStart()
    {
        if (Get<UIViewport>() is not { } viewport || (viewport.topLeft != null && viewport.bottomRight != null)) return;
        if (Corner("ViewportTopLeft") is not { } topLeft || Corner("ViewportBottomRight") is not { } bottomRight) return;
        (viewport.topLeft, viewport.bottomRight) = (topLeft, bottomRight);
    }

    /// <summary>The corner of the reels' window with that tag; of several the first.</summary>
    internal static SceneObject? Corner(string tag)
    {
        var found = Find.AllTagged(tag);
        if (found.Count == 0) Log.Error("Couldn't find " + tag);
        if (found.Count > 1) Log.Error("Found multiple " + tag);
        return found.FirstOrDefault();
    }
}
