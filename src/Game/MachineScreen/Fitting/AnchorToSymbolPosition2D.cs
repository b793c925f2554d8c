using System.Numerics;
using static Brightwin.SymbolPositionManager;

namespace Brightwin;

/// <summary>Puts its object over a cell, or over the middle of a reel, as soon as the cells have their places.</summary>
public sealed class AnchorToSymbolPosition2D : Component
{
    /// <summary>The camera that shows the object.</summary>
    public E_CAMERA_SPACE cameraSpace = E_CAMERA_SPACE.GAME;
    public int reel;

    /// <summary>The row, counted from the hidden one above the window.</summary>
    public int pointIndex;
    public bool anchorToCenterOfReel;
    public Vector3 offset;

    /// <summary>Otherwise it follows the cell.</summary>
    public bool doOnce = true;

    /// <summary>The axes along which it goes there.</summary>
    public bool x = true, y = true, z = true;

    bool ranOnce;

    public static bool CanReposition => SymbolPositionManager.Instance is { IsReady: true };

    public void SetParams(int reelIndex, int rowIndex)
    {
        (reel, pointIndex) = (reelIndex, rowIndex);
        AnchorDown();
    }

    public void AnchorDown()
    {
        if (!CanReposition) return;
        var (positions, now) = (SymbolPositionManager.Instance!, Object.Position);
        var point = anchorToCenterOfReel ? positions.GetCenterOfReelPosition(cameraSpace, reel) : positions.GetPosition(cameraSpace, reel, pointIndex);
        Object.Position = new Vector3(x ? point.X : now.X, y ? point.Y : now.Y, z ? point.Z : now.Z) + offset;
    }

    protected override void OnLateUpdate()
    {
        if (!CanReposition || (doOnce && ranOnce)) return;
        ranOnce = true;
        AnchorDown();
    }
}
