/*
 * Three independent components adjust a grid when something around it changes. The first listens
 * to the grid's reposition callback, hides surplus entries and lays the grid out a second time.
 * The second compares the child count with the one it remembers and lays out when it has grown.
 * The third copies one of two settings into grid, clip and scroll panel, at its start and on each
 * layout event while it is enabled.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>Hides the last entries of its grid when too many show.</summary>
public sealed class UIGridMaxLimit : Component
{
    public UIGrid grid;
    public int maxChildren = 8;

    /// <summary>An entry is the first child of a cell.</summary>
    public bool useGrandchildren;

    bool ignoreNextReposition;

    protected override void OnCreate() => grid.onReposition.Add(OnReposition);

    void OnReposition()
    {
        // The second Reposition below comes back to this callback; the flag lets that one pass, or
        // the two would call each other without end.
        if (ignoreNextReposition)
        {
            ignoreNextReposition = false;
            return;
        }
        var entries = useGrandchildren ? Object.Children.SelectMany(cell => cell.Children.Take(1)) : Object.Children;
        // Hidden entries don't count towards the limit: with 10 active and a limit of 8, the last
        // 2 are switched off.
        entries.Where(entry => entry.ActiveSelf).Skip(maxChildren).ToArray().SetActiveAll(false);
        grid.hideInactive = true;
        grid.useGrandChildren = useGrandchildren;
        // Must be set before the call, which may run the callback before it returns.
        ignoreNextReposition = true;
        grid.Reposition();
    }
}

/// <summary>Lays its grid out again when it has got more children.</summary>
public sealed class RepositionOnChildAdded : FrameSkipper
{
    const int FramesBetweenLooks = 7;

    public UIGrid gridToReposition;

    int numChildren;

    protected override void OnStart() => (numChildren, framesToSkip) = (Object.Children.Count, FramesBetweenLooks);

    protected override void UpdateLogic()
    {
        // Only growth counts: going from 5 children to 6 lays out, going from 5 to 4 does not.
        if (Object.Children.Count <= numChildren) return;
        numChildren = Object.Children.Count;
        gridToReposition.Reposition();
    }
}

/// <summary>Gives a grid and its scroll panel other settings in the upright layout.</summary>
public sealed class UIGridOrientation : Component
{
    public UIGrid grid;
    public ScrollPanel? dragPanel;
    public Panel? panel;

    public Settings landscape = new() { view = GridArrangement.Horizontal, dragScale = Vector3.UnitX };
    public Settings portrait = new() { view = GridArrangement.Vertical, dragScale = Vector3.UnitY };

    bool initialized;

    /// <summary>Grid and panel in one layout.</summary>
    public sealed class Settings
    {
        public int maxPerLine = 3;
        public float width, height;
        public GridArrangement view;
        public Vector3 dragScale;
        public Vector4 clip;
    }

    public void OnLayoutChange()
    {
        var now = UISavedLayoutsManager.currentLayoutType == UISavedLayoutType.Portrait ? portrait : landscape;
        (grid.maxPerLine, grid.arrangement) = (now.maxPerLine, now.view);
        (grid.cellWidth, grid.cellHeight) = (now.width, now.height);
        if (panel != null) panel.clip = now.clip;
        grid.Reposition();
        grid.repositionNow = true;
        if (dragPanel == null) return;
        dragPanel.dragScale = now.dragScale;
        dragPanel.ResetPosition();
    }

    protected override void OnStart()
    {
        OnLayoutChange();
        initialized = true;
    }

    protected override void OnEnable()
    {
        UISavedLayoutsManager.OnLayoutChanged.Add(OnLayoutChange);
        // The first enabling comes before OnStart, which applies the settings itself; later ones
        // catch up on a change missed while unsubscribed.
        if (initialized && dragPanel != null) OnLayoutChange();
    }

    protected override void OnDisable() => UISavedLayoutsManager.OnLayoutChanged.Remove(OnLayoutChange);
}
