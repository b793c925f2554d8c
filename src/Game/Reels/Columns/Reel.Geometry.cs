using System.Numerics;

namespace Brightwin;

/// <summary>Where the reel stands and how large it is, in the world.</summary>
public sealed partial class Reel
{
    Vector3 CellScale => reel2DSymbolStrip.symbolsRoot.Scale;

    /// <summary>Height of a symbol on the strip.</summary>
    public float GetSymbolScale() => Level.symbolScale * Level.symbolHeight;

    public float GetReelWidth() => Level.symbolScale * Level.symbolWidth * CellScale.X;

    /// <summary>Height of the visible rows.</summary>
    public float GetReelHeight()
    {
        var margin = Machine.type == MachineType.ZidazirSevens ? 1.1f : 1;
        return margin * GetSymbolScale() * Machine.numberOfRows * CellScale.Y;
    }

    /// <summary>A point on the edge of the reel, or its centre.</summary>
    public Vector3 GetAnchorPoint(Side side)
    {
        var centre = Object.Position;
        if (side is < Side.BottomLeft or > Side.Center) side = Side.BottomLeft;
        var area = Extent.Around(new(centre.X, centre.Y), new(GetReelWidth(), GetReelHeight()));
        return new(area.PointOf(side), centre.Z);
    }
}
