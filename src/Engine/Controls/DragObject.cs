using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Moves an object with the pointer, until the window takes another shape: it could lie out of reach there.</summary>
public class DragObject : Component
{
    Vector3 held, rest;
    (int, int)? movedIn;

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

    protected override void OnUpdate()
    {
        if (movedIn is not { } size || size == (Screen.Width, Screen.Height)) return;
        Moved.LocalPosition = rest;
        movedIn = null;
    }

    void OnDrag()
    {
        if (movedIn is null) (rest, movedIn) = (Moved.LocalPosition, (Screen.Width, Screen.Height));
        var now = Pointer.On(Moved.Parent);
        Moved.LocalPosition += (now - held) * scale;
        held = now;
    }
}
