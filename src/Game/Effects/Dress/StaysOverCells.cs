using System.Numerics;

namespace Brightwin;

/// <summary>Keeps its object over a block of cells. In a window of another shape they stand elsewhere, or what the object hangs on does.</summary>
public sealed class StaysOverCells : Component
{
    const float SamePlace = 0.1f;

    SymbolCoordinates first, last;
    Vector3 offset, place;

    /// <summary>In the space of the object's parent.</summary>
    Vector3 Middle
    {
        get
        {
            var middle = (BoardSpace.Over(first.column, first.row, Object) + BoardSpace.Over(last.column, last.row, Object)) / 2;
            return Object.Parent?.ToLocal(middle) ?? middle;
        }
    }

    /// <param name="offset">From the middle of the block, in the space of the object's parent.</param>
    internal void Put(SymbolCoordinates first, SymbolCoordinates last, Vector3 offset)
    {
        (this.first, this.last, this.offset, Enabled) = (first, last, offset, true);
        Settle();
    }

    protected override void OnLateUpdate()
    {
        if (AnchorToSymbolPosition2D.CanReposition && Vector3.Distance(Middle, place) > SamePlace) Settle();
    }

    void Settle()
    {
        place = Middle;
        Object.LocalPosition = place + offset;
    }
}
