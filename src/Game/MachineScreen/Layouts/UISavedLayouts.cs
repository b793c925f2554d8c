using System.Numerics;

namespace Brightwin;

/// <summary>Place, turn and size of an object in one layout.</summary>
public sealed class TransformLayout
{
    public Vector3 position;

    /// <summary>Degrees around each axis.</summary>
    public Vector3 rotation;

    public Vector3 scale = Vector3.One;

    public void ApplyTo(SceneObject it) => (it.LocalPosition, it.LocalRotation, it.LocalScale) = (position, rotation, scale);
}

/// <summary>Stands elsewhere in each layout.</summary>
public sealed class UISavedLayoutTransform : UISavedLayout<TransformLayout>
{
    protected override void Apply(TransformLayout layout) => layout.ApplyTo(Object);
}

/// <summary>Shows an object in some layouts only.</summary>
public sealed class UISavedLayoutSetActive : UISavedLayout<UISavedLayoutSetActive.Layout>
{
    public SceneObject target;

    public sealed class Layout
    {
        public bool activeState;
    }

    protected override void Apply(Layout layout) => target.SetActive(layout.activeState);
}

/// <summary>Takes taps in another area in each layout.</summary>
public sealed class UISavedLayoutBoxCollider : UISavedLayout<UISavedLayoutBoxCollider.Layout>
{
    public sealed class Layout
    {
        public Vector3 center;
        public Vector3 size = Vector3.One;
    }

    protected override void Apply(Layout layout)
    {
        if (Get<BoxCollider>() is { } box) (box.center, box.size) = (layout.center, layout.size);
    }
}

/// <summary>Brings another entry of a list into the middle in each layout.</summary>
public sealed class UISavedLayoutSetCenterOnTarget : UISavedLayout<UISavedLayoutSetCenterOnTarget.Layout>
{
    const float Delay = 0.25f;

    /// <summary>Empty = the one on its object.</summary>
    public CenterOnChild? centerOnTarget;

    SceneObject? target;

    public sealed class Layout
    {
        public SceneObject target;
    }

    // of several changes in a row only the last one moves the list
    protected override void Apply(Layout layout)
    {
        target = layout.target;
        CancelCalls(nameof(Recenter));
        CallLater(nameof(Recenter), Delay);
    }

    void Recenter()
    {
        var list = centerOnTarget == null ? Get<CenterOnChild>() : centerOnTarget;
        if (list != null && target != null) list.CenterOn(target);
    }
}

/// <summary>Hangs its widget by another point in each layout.</summary>
public sealed class UISavedLayoutTransformPivot : UISavedLayout<UISavedLayoutTransformPivot.Layout>
{
    /// <summary>Brings the object back to the middle of its parent's width after a change.</summary>
    public bool zeroX;

    bool moves;

    public sealed class Layout
    {
        public Pivot pivot = Pivot.Center;
    }

    protected override void Apply(Layout layout)
    {
        if (Get<Widget>() is { } widget) widget.pivot = layout.pivot;
        moves = zeroX;
    }

    protected override void OnLateUpdate()
    {
        if (!moves) return;
        moves = false;
        Object.LocalPosition = Object.LocalPosition with { X = 0 };
    }
}

/// <summary>Gives its grid another shape in each layout.</summary>
public sealed class UISavedLayoutUIGrid : UISavedLayout<UISavedLayoutUIGrid.Layout>
{
    public bool repositionOnLayoutChange;

    public sealed class Layout
    {
        public GridArrangement arrangement = GridArrangement.Vertical;
        public int maxPerLine;
        public int cellWidth = 160;
        public int cellHeight = 150;
    }

    protected override void Apply(Layout layout)
    {
        if (Get<UIGrid>() is not { } grid) return;
        (grid.arrangement, grid.maxPerLine) = (layout.arrangement, layout.maxPerLine);
        (grid.cellWidth, grid.cellHeight) = (layout.cellWidth, layout.cellHeight);
        if (repositionOnLayoutChange) grid.Reposition();
    }
}
