namespace Brightwin;

/// <summary>Lets the camera of a viewport see as much more as the frame around the reels shrinks on a high screen.</summary>
public sealed class ViewportMatchReelFrame : Component
{
    /// <summary>Finds the frame, among all that the shape of the screen scales.</summary>
    public string matchTag = "ReelFrame";
    public ScaleBasedOnAspectRatio? reelFrame;

    /// <summary>Empty = the one on its object.</summary>
    public UIViewport? viewport;

    protected override void OnStart()
    {
        if (viewport == null) viewport = Get<UIViewport>();
        if (Find.All<ScaleBasedOnAspectRatio>().Find(scaler => scaler.Object.Tag == matchTag) is { } tagged) reelFrame = tagged;
        if (reelFrame == null) Enabled = false;
    }

    protected override void OnLateUpdate() => viewport!.fullSize = 1 / reelFrame!.scale;
}
