namespace Brightwin;

/// <summary>Lets a grid of places close up whenever what stands in one of them is shown or hidden.</summary>
public sealed class ClosingGrid : Component
{
    public UIGrid grid;

    /// <summary>One bit for each place that is taken.</summary>
    int laidOutFor;

    protected override void OnLateUpdate()
    {
        var taken = 0;
        for (var i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i].Children is [{ ActiveSelf: true }, ..]) taken |= 1 << i;
        if (taken == laidOutFor) return;

        laidOutFor = taken;
        grid.Reposition();
    }
}
