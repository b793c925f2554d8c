using System.Numerics;

namespace Brightwin;

/// <summary>Lets a grid of places close up whenever what stands in one of them is shown or hidden.</summary>
public sealed class ClosingGrid : Component
{
    /// <summary>How far the plate reaches beyond its lines, above and below together.</summary>
    const float PlateRim = 16;

    public UIGrid grid;

    /// <summary>Lies behind the places, its upper edge above them, and is as high as their lines.</summary>
    public Widget? plate;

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
        if (plate != null) FitPlate(BitOperations.PopCount((uint)taken));
    }

    void FitPlate(int places)
    {
        var lines = (places + grid.maxPerLine - 1) / grid.maxPerLine;
        plate!.Object.SetActive(lines > 0);
        plate.Size = plate.Size with { Y = lines * grid.cellHeight + PlateRim };
    }
}
