using System.Numerics;

namespace Brightwin;

/// <summary>Base of what brings an object to the middle of the scroll panel around it.</summary>
public abstract class PanelCentring : Component
{
    /// <summary>Aims at half the way from the world's origin to the middle of the panel.</summary>
    public bool halfOffset = true;

    ScrollPanel? mDrag;

    /// <summary>The scroll panel above; without one the component complains and switches itself off.</summary>
    public ScrollPanel? draggablePanel
    {
        get
        {
            if (mDrag == null) mDrag = Object.GetAbove<ScrollPanel>();
            if (mDrag != null) return mDrag;
            Log.Warn($"{GetType().Name} requires {nameof(ScrollPanel)} on a parent object in order to work");
            Enabled = false;
            return null;
        }
    }

    protected static Vector3 MiddleOf(ScrollPanel panel) => panel.Object.ToWorld(panel.Middle);

    /// <summary>How far an object lies off the middle, along the axes on which the panel moves.</summary>
    protected Vector3 OffsetOf(SceneObject target, ScrollPanel panel)
    {
        var middle = MiddleOf(panel) / (halfOffset ? 2 : 1);
        var offset = panel.Object.ToLocal(target.Position) - panel.Object.ToLocal(middle);
        return new(panel.dragScale.X == 0 ? 0 : offset.X, panel.dragScale.Y == 0 ? 0 : offset.Y, 0);
    }
}

/// <summary>Lets a scroll panel glide until a given object stands in its middle.</summary>
public sealed class UICenterOnTarget : PanelCentring
{
    public float springStrength = 8;

    public SceneObject? centeredObject { get; private set; }

    /// <summary>The shown child that is nearest to the middle of the panel.</summary>
    /// <param name="parent">Empty = its own object.</param>
    public SceneObject? GetClosestToCenter(SceneObject? parent = null)
    {
        if (draggablePanel is not { } panel) return null;
        var middle = MiddleOf(panel);
        return (parent == null ? Object : parent).Children.Where(child => child.ActiveSelf).MinBy(child => Vector3.DistanceSquared(child.Position, middle));
    }

    /// <summary>A panel that keeps its content within bounds goes only as far as that reaches.</summary>
    public void RecenterOnGameObject(SceneObject? target)
    {
        if (draggablePanel is not { Panel: { } clipping } panel) return;
        panel.Momentum = Vector3.Zero;
        centeredObject = target;
        if (target == null) return;

        var way = -OffsetOf(target, panel);
        if (panel.keepWithinPanel)
        {
            var all = panel.Content;
            var back = clipping.ConstrainOffset(new(all.Left + way.X, all.Bottom + way.Y, all.Right + way.X, all.Top + way.Y));
            way += new Vector3(panel.dragScale.X == 0 ? 0 : back.X, panel.dragScale.Y == 0 ? 0 : back.Y, 0);
        }
        panel.SpringTo(panel.Object.LocalPosition + way * panel.Object.LocalScale, springStrength);
    }
}
