using System.Numerics;

namespace Brightwin.Engine;

public enum SliderDirection { Horizontal, Vertical }

/// <summary>The rectangle along which a part of a slider or scroll bar moves: as large as the widget was at first.</summary>
sealed class SlideWay
{
    readonly Widget widget;
    readonly Vector2 size, low;
    readonly bool vertical;

    public SlideWay(Widget widget, SliderDirection direction)
    {
        this.widget = widget;
        vertical = direction == SliderDirection.Vertical;
        size = widget.Size;
        low = Flat(widget.Object.LocalPosition) - widget.pivot.Place() * size;
    }

    public float Length => vertical ? size.Y : size.X;

    /// <summary>Makes the widget cover a part of the way, from 0 to 1.</summary>
    public void Cover(float from, float to)
    {
        var (start, end) = vertical ? (new Vector2(0, from), new Vector2(1, to)) : (new Vector2(from, 0), new Vector2(to, 1));
        var covered = (end - start) * size;
        widget.Size = covered;
        Put(widget.Object, low + start * size + widget.pivot.Place() * covered);
    }

    /// <summary>Moves another object of the same parent to a place on the way.</summary>
    public void Carry(SceneObject thumb, float to)
    {
        var now = Flat(thumb.LocalPosition);
        Put(thumb, vertical ? now with { Y = low.Y + to * size.Y } : now with { X = low.X + to * size.X });
    }

    /// <summary>The place on the way under the pointer; below 0 and above 1 outside it.</summary>
    public float UnderPointer()
    {
        var point = Pointer.On(widget.Object.Parent);
        return Length == 0 ? 0 : vertical ? (point.Y - low.Y) / size.Y : (point.X - low.X) / size.X;
    }

    static Vector2 Flat(Vector3 position) => new(position.X, position.Y);

    static void Put(SceneObject thing, Vector2 at) => thing.LocalPosition = new(at, thing.LocalPosition.Z);
}
