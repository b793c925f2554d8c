using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Brings the child that is nearest to the middle of the scroll panel into it, whenever a drag ends.</summary>
public class CenterOnChild : Component
{
    ScrollPanel? scroller;

    public float springStrength = 8;

    /// <summary>Raised with the child that has arrived in the middle.</summary>
    public Event OnFinished = new();

    public SceneObject? centeredObject { get; private set; }

    protected override void OnStart()
    {
        scroller = Object.GetAbove<ScrollPanel>();
        if (scroller == null)
        {
            Log.Warn($"{Object.Path} CenterOnChild needs a ScrollPanel on an object above it.");
            Enabled = false;
            return;
        }
        scroller.OnDragFinished.Add(Recenter);
        Recenter();
    }

    protected override void OnDestroy()
    {
        if (scroller != null) scroller.OnDragFinished.Remove(Recenter);
    }

    /// <summary>Centres the child next to where the panel would come to rest.</summary>
    public void Recenter()
    {
        if (!Running || scroller == null) return;

        var middle = scroller.Middle - scroller.RollsOnBy;
        var nearest = Object.Children.Where(c => c.ActiveSelf).MinBy(c => Vector3.DistanceSquared(PlaceOf(c), middle));
        if (nearest != null) CenterOn(nearest);
    }

    public void CenterOn(SceneObject child)
    {
        if (scroller == null) return;

        centeredObject = child;
        var way = (scroller.Middle - PlaceOf(child)) * scroller.Object.LocalScale;
        if (scroller.dragScale.X == 0) way.X = 0;
        if (scroller.dragScale.Y == 0) way.Y = 0;
        scroller.SpringTo(scroller.Object.LocalPosition + way with { Z = 0 }, springStrength, () => OnFinished.Raise(child));
    }

    Vector3 PlaceOf(SceneObject child) => scroller!.Object.ToLocal(child.Position);
}
