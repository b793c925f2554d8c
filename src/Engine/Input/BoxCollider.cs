using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Makes its object a target of the pointer, which covers all targets behind it.</summary>
public class BoxCollider : Component
{
    const float SecondsToReact = 0.2f;

    static readonly PerGame<List<BoxCollider>> live = new(() => []);

    /// <summary>Size in the object's units: 1 x 1 is a widget's whole area.</summary>
    public Vector3 size = Vector3.One;

    public Vector3 center;

    WorldBounds bounds = WorldBounds.None;
    double shownAt, hiddenAt = double.NegativeInfinity;

    /// <summary>Where it lies in the world, roughly.</summary>
    internal ref readonly WorldBounds Bounds
    {
        get
        {
            if (!bounds.AreOf(this)) bounds = new(this);
            return ref bounds;
        }
    }

    /// <summary>The colliders that are switched on.</summary>
    internal static List<BoxCollider> Live => live.Value;

    /// <summary>It is there for so short a time that nobody can have tapped it for what it is.</summary>
    internal bool IsNew => World.Current.Seen - shownAt < SecondsToReact;

    protected override void OnEnable()
    {
        Live.Add(this);
        // one that only flickers is known
        if (World.Current.Seen - hiddenAt > SecondsToReact) shownAt = World.Current.Seen;
    }

    protected override void OnDisable()
    {
        Live.Remove(this);
        hiddenAt = World.Current.Seen;
    }

    /// <summary>Makes the collider as large as the visible widgets on and below its object.</summary>
    public void Fit()
    {
        if (WidgetArea.Of(Object, Object) is not { } area) return;

        center = new(area.Centre, center.Z);
        size = new(area.Width, area.Height, 1);
    }
}
