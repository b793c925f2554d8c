namespace Brightwin.Engine;

/// <summary>A custom order of a grid's children: negative when a goes first, positive when b does.</summary>
public delegate int CustomUIGridSortingFunction(SceneObject a, SceneObject b);

/// <summary>Lays out its children in cells of one size.</summary>
public class UIGrid : Component
{
    public GridArrangement arrangement;

    /// <summary>Centres the block on the grid's origin along these axes.</summary>
    public GridCenter center;

    /// <summary>Entries of a line; 0 = one endless line.</summary>
    public int maxPerLine;

    public float cellWidth = 200;

    public float cellHeight = 200;

    /// <summary>Lays out at the next late update.</summary>
    public bool repositionNow;

    /// <summary>Orders the children by the custom function, or by name without one.</summary>
    public bool sorted;

    /// <summary>Moves sorted children to their place among the siblings as well.</summary>
    public bool setSiblingIndexWhenSorting;

    public bool hideInactive = true;

    /// <summary>Takes a child for visible when its first child is active.</summary>
    public bool useGrandChildren;

    /// <summary>Lays out when the grid starts, not at its first late update.</summary>
    public bool runOnStart;

    /// <summary>Several functions may be added up; the answer of the last one counts.</summary>
    public CustomUIGridSortingFunction? customSortingFunction;

    /// <summary>Raised after every layout.</summary>
    public Event onReposition = new();

    protected override void OnCreate() => Additions.ApplyTo(this);

    protected override void OnStart()
    {
        if (runOnStart) Reposition();
        else repositionNow = true;
    }

    protected override void OnLateUpdate()
    {
        if (!repositionNow) return;

        repositionNow = false;
        Reposition();
    }

    /// <summary>Lays out now.</summary>
    public void Reposition()
    {
        var children = Object.Children.ToList();
        var cells = new GridCells(arrangement, maxPerLine, cellWidth, cellHeight);
        if (sorted) PlaceSorted(children, cells);
        else cells.Place(children.Where(IsShown));

        cells.Center(center, children.Where(c => !hideInactive || c.ActiveSelf));
        Object.GetAbove<ScrollPanel>()?.UpdateScrollBars(true);
        onReposition.Raise();
    }

    void PlaceSorted(List<SceneObject> children, GridCells cells)
    {
        Comparison<SceneObject> order = customSortingFunction is { } custom ? (a, b) => custom(a, b) : ByName;
        var inOrder = children.Where(IsShown).Order(Comparer<SceneObject>.Create(order)).ToList();
        if (setSiblingIndexWhenSorting)
            for (var i = 0; i < inOrder.Count; i++) inOrder[i].SiblingIndex = i;
        cells.Place(inOrder.Where(c => !hideInactive || c.ActiveSelf));
    }

    bool IsShown(SceneObject child)
    {
        if (!hideInactive) return true;
        return useGrandChildren ? child.Children.Count > 0 && child.Children[0].ActiveSelf : child.ActiveSelf;
    }

    public static int ByName(SceneObject a, SceneObject b) => string.Compare(a.Name, b.Name, StringComparison.CurrentCulture);
}
