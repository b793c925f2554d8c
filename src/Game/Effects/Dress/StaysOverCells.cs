using System.Numerics;

namespace Brightwin;

/// <summary>Keeps its object over a block of cells, which stands elsewhere on the screen once the window has another shape.</summary>
public sealed class StaysOverCells : Component
{
    SymbolCoordinates first, last;
    Vector3 offset, place;

    Vector3 Middle => (BoardSpace.Over(first.column, first.row, Object) + BoardSpace.Over(last.column, last.row, Object)) / 2;

    /// <param name="offset">From the middle of the block, in the space of the object's parent.</param>
    internal void Put(SymbolCoordinates first, SymbolCoordinates last, Vector3 offset)
    {
        (this.first, this.last, this.offset, Enabled) = (first, last, offset, true);
        Settle();
    }

    protected override void OnLateUpdate()
    {
        if (AnchorToSymbolPosition2D.CanReposition && Middle != place) Settle();
    }

    void Settle()
    {
        Object.Position = place = Middle;
        Object.LocalPosition += offset;
    }
}
