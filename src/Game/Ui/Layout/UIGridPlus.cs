using System.Numerics;

namespace Brightwin;

/// <summary>A grid that can order its children by when they were first seen, and lets them slide to their new places.</summary>
public class UIGridPlus : Component
{
    public GridArrangement arrangement;
    public GridCenter center;

    /// <summary>Entries of a line; 0 = one endless line.</summary>
    public int maxPerLine;

    public float cellWidth = 200;
    public float cellHeight = 200;

    /// <summary>Lays out at the next update.</summary>
    public bool repositionNow;

    /// <summary>Places the children by name.</summary>
    public bool sorted;

    /// <summary>A child that was first seen later comes later.</summary>
    public bool sortByVisibility;

    public bool hideInactive = true;
    public bool tweenToSpot;
    public float tweenDuration = 0.5f;

    /// <summary>Forgets who was seen first whenever the grid is enabled.</summary>
    public bool resetOnEnable = true;

    readonly Dictionary<SceneObject, int> transformToVizIndex = [];
    int vizOrderIndex;
    bool started;

    protected override void OnEnable()
    {
        if (!resetOnEnable) return;
        transformToVizIndex.Clear();
        vizOrderIndex = 0;
    }

    protected override void OnStart()
    {
        started = true;
        Reposition();
    }

    protected override void OnUpdate()
    {
        if (!repositionNow) return;
        repositionNow = false;
        Reposition();
    }

    /// <summary>Lays out now; before the grid has started only when that is allowed.</summary>
    public void Reposition(bool evenBeforeStart = false)
    {
        if (!started && !evenBeforeStart)
        {
            repositionNow = true;
            return;
        }

        // a child that still slides goes on from where it is
        this.StopTweens();
        var before = tweenToSpot ? Shown().ConvertAll(child => (child, child.LocalPosition)) : [];
        if (sortByVisibility) SortByValue();

        var children = Shown();
        if (sorted) children = [.. children.Order(Comparer<SceneObject>.Create(UIGrid.ByName))];
        var cells = new GridCells(arrangement, maxPerLine, cellWidth, cellHeight);
        cells.Place(children);
        cells.Center(center, children);
        Object.GetAbove<ScrollPanel>()?.UpdateScrollBars(true);

        foreach (var (child, from) in before) Slide(child, from);
    }

    List<SceneObject> Shown() => Object.Children.Where(child => !hideInactive || child.ActiveSelf).ToList();

    void SortByValue()
    {
        var children = Shown();
        foreach (var child in children)
            if (transformToVizIndex.TryAdd(child, vizOrderIndex)) vizOrderIndex++;
        // behind all others, the first seen first
        foreach (var child in children.OrderBy(child => transformToVizIndex[child])) child.SiblingIndex = Object.Children.Count - 1;
    }

    void Slide(SceneObject child, Vector3 from)
    {
        var to = child.LocalPosition;
        if (to == from) return;
        child.LocalPosition = from;
        child.MoveLocalTo(to, tweenDuration).For(this);
    }
}
