using System.Numerics;

namespace Brightwin;

/// <summary>Follows the area in which the reels are seen, which lies between two tagged corners.</summary>
public abstract class AdjustToReelDifference : FrameSkipper
{
    /// <summary>In every frame, for a window may change its shape in any.</summary>
    protected AdjustToReelDifference() => framesToSkip = -1;

    protected SceneObject? viewportTopLeft { get; private set; }

    protected SceneObject? viewportBottomRight { get; private set; }

    protected abstract void Adjust();

    protected override void OnStart()
    {
        viewportTopLeft = Corner("ViewportTopLeft");
        viewportBottomRight = Corner("ViewportBottomRight");
    }

    protected override void OnEnable() => AdjustToCorners();

    protected override void UpdateLogic() => AdjustToCorners();

    void AdjustToCorners()
    {
        if (viewportTopLeft != null && viewportBottomRight != null) Adjust();
    }

    static SceneObject? Corner(string tag)
    {
        var found = Find.Tagged(tag);
        if (found == null) Log.Error("Couldn't find " + tag);
        return found;
    }
}

/// <summary>Stands at the height of the reels.</summary>
public class PositionToReelDifference : AdjustToReelDifference
{
    protected override void Adjust() =>
        Object.Position = Object.Position with { Y = (viewportTopLeft!.Position.Y + viewportBottomRight!.Position.Y) / 2 };
}

/// <summary>Takes the size of the reels.</summary>
public class ScaleToReelDifference : AdjustToReelDifference
{
    protected override void Adjust()
    {
        if (ReelsManager.Instance?.reelFX is not { } effects || Object.Parent == null) return;
        Object.LocalScale = new Vector3(effects.Object.Scale.Y / Object.Parent.Scale.Y);
    }
}
