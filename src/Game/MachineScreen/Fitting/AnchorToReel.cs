using System.Numerics;

namespace Brightwin;

/// <summary>Stands at an edge of a reel.</summary>
public sealed class AnchorToReel : Component
{
    public Reel? targetReel;
    public Side anchorPoint;

    /// <summary>Stays where it then is.</summary>
    public bool runOnce = true;

    public AnchorCamera anchorThroughCamera;

    bool ranAlready;

    /// <summary>Whether the object stands before the reels' camera or before another one.</summary>
    public enum AnchorCamera { ReelsCamera, OtherCamera }

    public void SetTargetReel(int reelNumber) => targetReel = ReelsManager.Instance!.reels[reelNumber];

    protected override void OnStart()
    {
        if (targetReel == null) targetReel = ReelAbove.Find(this);
        if (targetReel == null) ReelAbove.ReportMissing(this);
    }

    protected override void OnUpdate()
    {
        if ((ranAlready && runOnce) || targetReel == null) return;
        ranAlready = true;
        var point = targetReel.GetAnchorPoint(anchorPoint);
        if (anchorThroughCamera == AnchorCamera.OtherCamera) point = Seen(point);
        Object.Position = point with { Z = Object.Position.Z };
    }

    Vector3 Seen(Vector3 point)
    {
        if (Camera.Showing(Object) is { } myCamera && ReelsManager.Instance?.reelsCamera is { } reelsCamera)
            return SymbolPositionManager.CalculateWorldToScreenSpace(reelsCamera, myCamera, point);
        Log.Error("myCamera is null");
        return point;
    }
}

/// <summary>Stands where a symbol stands, or in the middle of a reel.</summary>
public sealed class AnchorToSymbolPosition2D : Component
{
    public SymbolPositionManager.E_CAMERA_SPACE cameraSpace = SymbolPositionManager.E_CAMERA_SPACE.GAME;
    public int reel;

    /// <summary>The row, counted with the hidden one above.</summary>
    public int pointIndex;

    public bool anchorToCenterOfReel;
    public Vector3 offset;

    /// <summary>Stays where it then is.</summary>
    public bool doOnce = true;

    /// <summary>The directions in which it follows.</summary>
    public bool x = true;
    public bool y = true;
    public bool z = true;

    bool ranOnce;

    public bool CanReposition => SymbolPositionManager.Instance is { IsReady: true };

    public void SetParams(int reelIndex, int rowIndex)
    {
        (reel, pointIndex) = (reelIndex, rowIndex);
        AnchorDown();
    }

    public void AnchorDown()
    {
        if (SymbolPositionManager.Instance is not { IsReady: true } positions) return;
        var place = anchorToCenterOfReel ? positions.GetCenterOfReelPosition(cameraSpace, reel) : positions.GetPosition(cameraSpace, reel, pointIndex);
        var own = Object.Position;
        Object.Position = offset + new Vector3(x ? place.X : own.X, y ? place.Y : own.Y, z ? place.Z : own.Z);
    }

    protected override void OnLateUpdate()
    {
        if (!CanReposition || (doOnce && ranOnce)) return;
        ranOnce = true;
        AnchorDown();
    }
}
