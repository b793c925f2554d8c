using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>A long list in a scroll panel: every item has an empty cell, and only the cells in view carry a row.</summary>
public sealed class DynamicGrid : Component
{
    /// <summary>The row, with a <see cref="DynamicGridObject"/> at its root.</summary>
    public Template dynamicObject;

    public UIGrid mgrid;

    /// <summary>Follows the panel itself, for lists without a scroll bar.</summary>
    public bool UpdateOnPanelChange;

    public bool UpdateOnScrollBarChange = true;

    readonly Stack<SceneObject> reuseStack = [];
    IList? _dataGridInfo;
    DynamicGridContainer? gridContainer;
    Vector4 lastClip;
    bool updateNow, updateContiners = true;

    /// <summary>The items, each an <see cref="IProfileCellData"/>; they show in the next frame.</summary>
    public IList? dataInfo
    {
        get => _dataGridInfo;
        set
        {
            ClearData();
            _dataGridInfo = value;
            updateNow = updateContiners = true;
        }
    }

    // whoever fills the list as it appears comes before its OnCreate
    Panel? mpanel => field ??= Object.GetAbove<Panel>();

    ScrollPanel? mdrag => field ??= Object.GetAbove<ScrollPanel>();

    DynamicGridContainer Container
    {
        get
        {
            if (gridContainer != null) return gridContainer;
            gridContainer = new SceneObject("GridSizeContiner", Object.Parent).Add<DynamicGridContainer>();
            gridContainer.Object.LocalPosition = Object.LocalPosition + new Vector3(-mgrid.cellWidth, mgrid.cellHeight, 0) / 2;
            return gridContainer;
        }
    }

    /// <summary>Shows at once how the items are now, and leaves the list where the player has pulled it.</summary>
    public void Renew(IList items)
    {
        var place = _dataGridInfo is null ? null : mdrag?.VerticalPosition;
        dataInfo = items;
        UpdateNow();
        if (place is null) return;
        mdrag!.VerticalPosition = place.Value;
        UpdateNow();
    }

    public void AddData<T>(T? item) where T : class
    {
        if (item is null) return;
        _dataGridInfo ??= new List<T>();
        _dataGridInfo.Add(item);
        updateNow = updateContiners = true;
    }

    /// <summary>Forgets the items; cells and rows are kept for the next ones.</summary>
    public void ClearData()
    {
        _dataGridInfo = null;
        foreach (var cell in Object.Children) TakeRow(cell);
        if (mdrag != null) mdrag.ResetPosition();
    }

    /// <summary>Throws away the items, the cells and all rows.</summary>
    public void DestroyChildren()
    {
        _dataGridInfo = null;
        reuseStack.Clear();
        Object.DestroyChildrenImmediate();
        if (gridContainer != null) gridContainer.Object.DestroyChildrenImmediate();
    }

    /// <summary>Gives the cells in view a row and takes it from the others.</summary>
    public void UpdateNow()
    {
        if (_dataGridInfo is not { } items) return;
        if (updateContiners || items.Count != Object.Children.Count) FitCells(items.Count);

        var cells = Object.Children;
        for (var i = 0; i < cells.Count; i++)
            if (!IsInView(cells[i])) TakeRow(cells[i]);
        for (var i = 0; i < cells.Count; i++)
            if (cells[i].Children.Count == 0 && IsInView(cells[i])) Fill(cells[i], (IProfileCellData)items[i]!);
    }

    protected override void OnCreate()
    {
        if (UpdateOnScrollBarChange && mdrag is { verticalScrollBar: { } bar }) bar.OnChange.Add(() => updateNow = true);
    }

    // in every frame that moves it: a quick pull would else uncover cells that have no row yet
    protected override void OnUpdate()
    {
        if (UpdateOnPanelChange && mpanel != null && mpanel.clip != lastClip) (lastClip, updateNow) = (mpanel.clip, true);
        if (!updateNow) return;
        updateNow = false;
        UpdateNow();
    }

    void FitCells(int count)
    {
        updateContiners = false;
        var cells = Object.Children;
        while (cells.Count < count) _ = new SceneObject("DG_" + cells.Count, Object);
        while (cells.Count > count)
        {
            TakeRow(cells[^1]);
            cells[^1].DestroyNow();
        }

        var perLine = Math.Max(1, mgrid.maxPerLine);
        Container.SetGridSize(mgrid.cellWidth * perLine, MathF.Ceiling(count / (float)perLine) * mgrid.cellHeight);
        mgrid.Reposition();
        if (mdrag == null) return;
        // it begins with its first cell, whatever stands out of a row
        mdrag.Bounds = WidgetArea.Of(Container.Object, mdrag.Object);
        mdrag.ResetPosition();
    }

    /// <summary>A cell counts from one row before it comes into view.</summary>
    bool IsInView(SceneObject cell) => mpanel == null || Shows(cell, mgrid.cellHeight) || Shows(cell, 0) || Shows(cell, -mgrid.cellHeight);

    bool Shows(SceneObject cell, float height) => mpanel!.Shows(cell.ToWorld(new(0, height, 0)));

    void Fill(SceneObject cell, IProfileCellData item)
    {
        var row = AddDynamicObject(cell);
        row.Get<DynamicGridObject>()?.UpdateInfo(item);
        if (row.Get<DragObject>() is { } drag) drag.target = Object;
    }

    SceneObject AddDynamicObject(SceneObject cell)
    {
        if (!reuseStack.TryPop(out var row)) return dynamicObject.Copy(cell);
        row.SetParent(cell);
        row.SetActive(true);
        return row;
    }

    void TakeRow(SceneObject cell)
    {
        if (cell.Children.Count == 0) return;
        var row = cell.Children[0];
        row.SetActive(false);
        row.SetParent(Container.Object);
        reuseStack.Push(row);
    }
}
