namespace Brightwin;

/// <summary>Lays out equal cells from the middle outwards, to both sides in turn.</summary>
public sealed class UICenterableGrid : Component
{
    /// <summary>0 = all in one row.</summary>
    public int maxPerLine;

    public float cellWidth = 200, cellHeight = 200;
    public bool hideInactive = true;

    /// <summary>Lays out in the next frame.</summary>
    public bool repositionNow = true;

    public void Reposition()
    {
        repositionNow = false;
        var children = Object.Children.Where(child => !hideInactive || child.ActiveSelf).ToList();
        var perRow = maxPerLine > 0 ? maxPerLine : children.Count;
        var hasNoMiddle = maxPerLine < 1 && children.Count % 2 == 0;
        for (var i = 0; i < children.Count; i++)
        {
            var (row, place) = Math.DivRem(i, perRow);
            var side = place % 2 == 0 ? 1 : -1;
            var cells = hasNoMiddle ? place / 2 + 0.5f : (place + 1) / 2;
            children[i].LocalPosition = new(side * cells * cellWidth, -row * cellHeight, children[i].LocalPosition.Z);
        }
    }

    protected override void OnUpdate()
    {
        if (repositionNow) Reposition();
    }
}
