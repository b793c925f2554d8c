namespace Brightwin;

/// <summary>Puts its object on a point of a reel.</summary>
public sealed class AnchorToReel : ReelOfObject
{
    public enum AnchorCamera { ReelsCamera, OtherCamera }

    public Side anchorPoint;

    /// <summary>Otherwise it follows the reel.</summary>
    public bool runOnce = true;

    /// <summary>Whether the camera above the object, and not that of the reels, shows it.</summary>
    public AnchorCamera anchorThroughCamera;

    bool ranAlready;
    Camera? myCamera;

    protected override void OnStart()
    {
        if (!FindReel()) GiveUp();
    }

    protected override void OnUpdate()
    {
        if (ranAlready && runOnce) return;
        Anchor();
        ranAlready = true;
    }

    void Anchor()
    {
        var point = targetReel!.GetAnchorPoint(anchorPoint);
        if (anchorThroughCamera == AnchorCamera.OtherCamera)
        {
            if (myCamera == null) myCamera = Object.GetAbove<Camera>();
            if (myCamera == null) Log.Error("myCamera is null");
            else point = SymbolPositionManager.CalculateWorldToScreenSpace(ReelsManager.Instance!.reelsCamera!, myCamera, point);
        }
        Object.Position = point with { Z = Object.Position.Z };
    }
}
