using System.Numerics;

namespace Brightwin;

/// <summary>Lets a grid of places close up whenever what stands in one of them is shown or hidden.</summary>
public sealed class ClosingGrid : Component
{
    /// <summary>How far the plate reaches beyond its places, on two sides together; captions of two lines end close above its lower edge.</summary>
    static readonly Vector2 PlateRim = new(16, 22);

    public UIGrid grid;

    /// <summary>Lies behind the places, with its upper edge above them, and is as large as they need; few places stand at its right.</summary>
    public Widget? plate;

    /// <summary>One bit for each place that is taken. It begins with what can't be, so that a grid which starts empty hides its plate.</summary>
    int laidOutFor = -1;

    /// <summary>By how much few places stand further right than the first of a full line.</summary>
    float shift;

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
        var across = Math.Min(places, grid.maxPerLine);
        plate!.Object.SetActive(lines > 0);
        plate.Size = new Vector2(across * grid.cellWidth, lines * grid.cellHeight) + PlateRim;

        var wanted = (grid.maxPerLine - across) * grid.cellWidth;
        Object.LocalPosition += new Vector3(wanted - shift, 0, 0);
        plate.Object.LocalPosition += new Vector3((wanted - shift) / 2, 0, 0);
        shift = wanted;
    }
}
