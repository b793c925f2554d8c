namespace Brightwin;

/// <summary>A corner of the area in which the reels are seen; it goes where the machine wants it.</summary>
public class ReelViewportAdapter : Component
{
    public bool topLeft;
    public bool bottomRight;

    /// <summary>Moves the corner sideways only.</summary>
    public bool onlyX;

    public float xOffset;

    /// <summary>Lets the machine's own offset go before this one.</summary>
    public bool useMachineOffset;

    protected override void OnStart()
    {
        var level = LevelManager.CurrentLevel;
        if (!topLeft && !bottomRight) return;
        var (corner, own) = topLeft ? (level.viewportTopLeft, level.overrideLeftOffset) : (level.viewportBottomRight, level.overrideRightOffset);
        corner.X += useMachineOffset && own != 0 ? own : xOffset;
        Object.LocalPosition = onlyX ? Object.LocalPosition with { X = corner.X } : corner;
    }
}
