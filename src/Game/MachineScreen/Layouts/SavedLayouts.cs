using System.Numerics;

namespace Brightwin;

/// <summary>Where an object stands, how it is turned and how large it is.</summary>
public sealed class SavedPose
{
    public Vector3 position, rotation;
    public Vector3 scale = Vector3.One;

    internal void CopyFrom(SceneObject it) => (position, rotation, scale) = (it.LocalPosition, it.LocalRotation, it.LocalScale);

    internal void CopyTo(SceneObject it) => (it.LocalPosition, it.LocalRotation, it.LocalScale) = (position, rotation, scale);
}

/// <summary>Gives its object another place and size in each layout.</summary>
public sealed class UISavedLayoutTransform : UISavedLayout<SavedPose>
{
    protected override void saveNow(SavedPose record) => record.CopyFrom(Object);

    protected override void Apply(SavedPose record) => record.CopyTo(Object);
}

/// <summary>Shows something in one of the layouts only.</summary>
public sealed class UISavedLayoutSetActive : UISavedLayout<UISavedLayoutSetActive.State>
{
    public SceneObject target;

    public sealed class State
    {
        public bool activeState;
    }

    protected override void saveNow(State record) => record.activeState = target.ActiveSelf;

    protected override void Apply(State record) => target.SetActive(record.activeState);
}

/// <summary>Gives its object another area for taps in each layout.</summary>
public sealed class UISavedLayoutBoxCollider : UISavedLayout<UISavedLayoutBoxCollider.Box>
{
    public sealed class Box
    {
        public Vector3 center;
        public Vector3 size = Vector3.One;
    }

    BoxCollider Collider => Get<BoxCollider>()!;

    protected override void saveNow(Box record) => (record.center, record.size) = (Collider.center, Collider.size);

    protected override void Apply(Box record) => (Collider.center, Collider.size) = (record.center, record.size);
}

/// <summary>Lets a scroll panel bring another object to its middle in each layout.</summary>
public sealed class UISavedLayoutSetCenterOnTarget : UISavedLayout<UISavedLayoutSetCenterOnTarget.Middle>
{
    /// <summary>Until then everything else has found its new place.</summary>
    const float SecondsToCentre = 0.25f;

    /// <summary>Empty = the one on its object.</summary>
    public UICenterOnTarget? centerOnTarget;

    public sealed class Middle
    {
        public SceneObject? target;
    }

    UICenterOnTarget Centring => centerOnTarget == null ? Get<UICenterOnTarget>()! : centerOnTarget;

    protected override void saveNow(Middle record) => record.target = Centring.centeredObject;

    protected override void Apply(Middle record)
    {
        CancelCalls(nameof(Recentre));
        CallLater(nameof(Recentre), SecondsToCentre);
    }

    void Recentre() => Centring.RecenterOnGameObject(currentLayout!.target);
}

/// <summary>Lets a widget grow from another of its corners in each layout.</summary>
public sealed class UISavedLayoutTransformPivot : UISavedLayout<UISavedLayoutTransformPivot.Corner>
{
    /// <summary>Puts the object on the middle line afterwards.</summary>
    public bool zeroX;

    bool mustMove;

    public sealed class Corner
    {
        public Pivot pivot = Pivot.Center;
    }

    Widget Widget => Get<Widget>()!;

    protected override void saveNow(Corner record) => record.pivot = Widget.pivot;

    protected override void Apply(Corner record)
    {
        Widget.pivot = record.pivot;
        mustMove = zeroX;
    }

    protected override void OnLateUpdate()
    {
        if (!mustMove) return;
        mustMove = false;
        Object.LocalPosition = Object.LocalPosition with { X = 0 };
    }
}

/// <summary>Lays a grid out in another way in each layout.</summary>
public sealed class UISavedLayoutUIGrid : UISavedLayout<UISavedLayoutUIGrid.Cells>
{
    public bool repositionOnLayoutChange;

    public sealed class Cells
    {
        public GridArrangement arrangement = GridArrangement.Vertical;
        public int maxPerLine;
        public float cellWidth = 160, cellHeight = 150;
    }

    UIGrid Grid => Get<UIGrid>()!;

    protected override void saveNow(Cells record) =>
        (record.arrangement, record.maxPerLine, record.cellWidth, record.cellHeight) = (Grid.arrangement, Grid.maxPerLine, Grid.cellWidth, Grid.cellHeight);

    protected override void Apply(Cells record)
    {
        (Grid.arrangement, Grid.maxPerLine, Grid.cellWidth, Grid.cellHeight) = (record.arrangement, record.maxPerLine, record.cellWidth, record.cellHeight);
        if (repositionOnLayoutChange) Grid.Reposition();
    }
}
