using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Moves an object with the pointer, until the window takes another shape: it could lie out of reach there.</summary>
public class DragObject : Component
{
    Vector3 held, moved;
    (int, int) shape;

    /// <summary>What moves; empty = this object.</summary>
    public SceneObject? target;

    /// <summary>How far it follows along each axis.</summary>
    public Vector3 scale = new(1, 1, 0);

    /// <summary>Leaves no empty edge in the panel around the target when the player lets go.</summary>
    public bool keepWithinPanel;

    SceneObject Moved => target == null ? Object : target;

    void OnPress(bool isHeld)
    {
        if (isHeld)
        {
            Pointer.HoldDrag();
            held = Pointer.On(Moved.Parent);
        }
        else if (keepWithinPanel && Moved.GetAbove<Panel>() is { } panel)
        {
            var place = Moved.LocalPosition;
            panel.Constrain(Moved);
            moved += Moved.LocalPosition - place;
        }
    }

    protected override void OnUpdate()
    {
        if (shape == (Screen.Width, Screen.Height)) return;
        shape = (Screen.Width, Screen.Height);
        // it may hang at an edge, and has followed that
        Moved.LocalPosition -= moved;
        moved = default;
    }

    void OnDrag()
    {
        var now = Pointer.On(Moved.Parent);
        var step = (now - held) * scale;
        Moved.LocalPosition += step;
        moved += step;
        held = now;
    }
}
