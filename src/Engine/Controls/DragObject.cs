using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Moves an object with the pointer.</summary>
public class DragObject : Component
{
    Vector3 held;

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
        else if (keepWithinPanel && Moved.GetAbove<Panel>() is { } panel) panel.Constrain(Moved);
    }

    void OnDrag()
    {
        var now = Pointer.On(Moved.Parent);
        Moved.LocalPosition += (now - held) * scale;
        held = now;
    }
}
