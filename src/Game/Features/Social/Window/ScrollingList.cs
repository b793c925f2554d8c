namespace Brightwin;

/// <summary>What stands in a list's place while it has no rows: a spinner, a sentence, or a failure with a way to try again.</summary>
public sealed class ListStates : Component
{
    public SceneObject loading, empty, failed;
    public Label emptyText;

    public void ShowLoading() => ShowOnly(loading);

    /// <summary>Rows that are known stay on show after a failure.</summary>
    public void ShowResult(int rows, bool hasCome = true) => ShowOnly(rows > 0 ? null : hasCome ? empty : failed);

    void ShowOnly(SceneObject? shown)
    {
        foreach (var state in new[] { loading, empty, failed }) state.SetActive(state == shown);
        if (shown == failed) ServerHandler.RegisterNow();
    }
}

/// <summary>A list of items in a scroll panel, one row each.</summary>
public abstract class ScrollingList<TItem, TRow> : UIListViewController where TRow : Component
{
    public ScrollPanel scroll;
    public ListStates states;

    bool isPlaced, showsAnother;
    int addedAbove;

    protected List<TItem> Items { get; private set; } = [];

    protected abstract void Fill(TRow row, TItem item, int index);

    protected void ShowItems(List<TItem> items)
    {
        // rows take some frames to make and to fill: those of another list would come in beside the last one's, or out of place
        if (showsAnother || Items.Count == 0) scroll.Panel!.alpha = 0;
        showsAnother = false;
        // an answered request makes way for the next one, whose buttons then lie under the finger
        if (!items.SequenceEqual(Items)) Pointer.Renew(Object);
        isPlaced &= items.Count == Items.Count || (StaysInPlace && Items.Count > 0);
        if (NewestFirst && !scroll.ShowsBeginning) addedAbove += Math.Max(0, items.Count - Items.Count);
        (Items, curr_total) = (items, items.Count);
        scroll.verticalScrollBar?.Object.SetActive(items.Count > 0);
        OnToggleLoadingUI = static _ => { };
        OnFinishedUIUpdate = OnFinishedUISetup = _ => Settle();
        StopCoroutines();
        UpdateMembersGrid();
    }

    /// <summary>Where the list stands after its length has changed: 0 is its beginning, 1 its end.</summary>
    protected virtual float RestsAt => 0;

    /// <summary>As single rows come and go it stays where the player has pulled it. It must say when it shows something else.</summary>
    protected virtual bool StaysInPlace => true;

    /// <summary>Whoever has pulled it down reads on where he was as new rows come in above.</summary>
    protected virtual bool NewestFirst => false;

    /// <summary>What it shows from now on is something else, and is read from where it rests.</summary>
    /// <param name="isSame">The player has tapped the tab that is open: its rows stay in sight.</param>
    protected void ShowAnother(bool isSame = false)
    {
        showsAnother |= !isSame;
        ReturnToRest();
    }

    /// <summary>The same list is read from where it rests, where the player's own words are to come in.</summary>
    protected void ReturnToRest()
    {
        isPlaced = false;
        scroll.SetDragAmount(0, RestsAt);
    }

    /// <summary>All rows are there and in place.</summary>
    protected virtual void OnSettled() { }

    protected sealed override void SetupGridItem(int index)
    {
        var row = memberGridItems[index];
        row.Name = "Row" + index;
        row.SetActive(index < Items.Count);
        // those left over from a longer list are put away before any other is filled
        if (index >= Items.Count) return;
        Fill(row.Get<TRow>()!, Items[index], index);
        if (!isPlaced && RestsAt == 0 && scroll.Panel!.alpha == 0 && gridRootTransform.Get<UIGrid>() is { } grid && FillsSight(grid, index + 1)) ComeIntoSight(grid);
    }

    bool FillsSight(UIGrid grid, int rows)
    {
        var goesDown = grid.maxPerLine > 0 == (grid.arrangement == GridArrangement.Horizontal) && grid.center is GridCenter.None or GridCenter.Horizontal;
        return goesDown && rows / Math.Max(1, grid.maxPerLine) * grid.cellHeight >= scroll.Panel!.clip.W;
    }

    /// <summary>The beginning of a long list is read while its other rows are still being filled, further down.</summary>
    void ComeIntoSight(UIGrid grid)
    {
        grid.Reposition();
        scroll.UpdateScrollBars(recalculate: true);
        scroll.SetDragAmount(0, 0);
        (isPlaced, addedAbove) = (true, 0);
        scroll.Panel!.alpha = 1;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // whoever follows one of its rows elsewhere finds the list on his way back as he has left it
        isPlaced = Pointer.IsHeard && Pointer.Selected?.GetAbove<TRow>() is not null;
        scroll.Panel!.alpha = 0;
    }

    void Settle()
    {
        gridRootTransform.Get<UIGrid>()?.Reposition();
        scroll.UpdateScrollBars(recalculate: true);
        if (!isPlaced) scroll.SetDragAmount(0, RestsAt);
        else if (StaysInPlace && !scroll.IsDragging)
        {
            if (addedAbove > 0) scroll.Move(memberGridItems[0].LocalPosition - memberGridItems[addedAbove].LocalPosition);
            scroll.RestrictWithinBounds(instant: false);
        }
        (isPlaced, addedAbove) = (true, 0);
        scroll.Panel!.alpha = 1;
        OnSettled();
    }
}
