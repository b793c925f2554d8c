using System.Collections;

namespace Brightwin;

/// <summary>Base of lists that make their rows a few a frame. Rows are never thrown away: those beyond the data are blanked.</summary>
public abstract class UIListViewController : Component
{
    const int RowsPerFrame = 4;

    /// <summary>The parent of the rows.</summary>
    public SceneObject gridRootTransform;

    public Template memberItemPrefab;

    Routine? creating, populating;

    /// <summary>Told when the work on the rows begins and ends.</summary>
    public Action<bool>? OnToggleLoadingUI { get; set; }

    /// <summary>Told when missing rows have been made.</summary>
    public Action<bool>? OnFinishedUIUpdate { get; set; }

    /// <summary>Told when the rows that were there have been filled anew.</summary>
    public Action<bool>? OnFinishedUISetup { get; set; }

    /// <summary>The number of rows wanted; set it before each update.</summary>
    public int curr_total { get; set; }

    public List<SceneObject> memberGridItems { get; } = [];

    bool IsBusy => creating is { IsDone: false } || populating is { IsDone: false };

    /// <summary>Fills the rows. While an update runs another one is dropped: after a change of the data, stop it first.</summary>
    public void UpdateMembersGrid()
    {
        if (!Object.Active) Log.Warn("can't update members grid: not active!");
        else if (memberGridItems.Count < curr_total && creating is not { IsDone: false }) UICoroutineStart(ref creating, CreateGridItems());
        else if (!IsBusy) UICoroutineStart(ref populating, SetupExistingGridItems());
    }

    public void StopCoroutines()
    {
        UICoroutineStop(ref populating);
        UICoroutineStop(ref creating);
    }

    public void ToggleLoadingPopup(bool show)
    {
        if (OnToggleLoadingUI is null) Log.Warn($"{Object.Path}: No Loading Action");
        else OnToggleLoadingUI(show);
    }

    /// <summary>Fills a row from its item, or blanks it when there is none.</summary>
    protected abstract void SetupGridItem(int index);

    protected void UICoroutineStart(ref Routine? handle, IEnumerator steps)
    {
        StopRoutine(handle);
        handle = StartRoutine(steps);
    }

    protected void UICoroutineStop(ref Routine? handle)
    {
        StopRoutine(handle);
        handle = null;
    }

    protected override void OnDisable()
    {
        if (IsBusy) ToggleLoadingPopup(false);
        StopCoroutines();
    }

    IEnumerator CreateGridItems()
    {
        ToggleLoadingPopup(true);
        for (var i = 0; i < curr_total; i++)
        {
            var isNew = i >= memberGridItems.Count || memberGridItems[i] == null;
            if (i >= memberGridItems.Count) memberGridItems.Add(memberItemPrefab.Copy(gridRootTransform));
            else if (isNew) memberGridItems[i] = memberItemPrefab.Copy(gridRootTransform);
            SetupGridItem(i);
            LayOutSoon();
            if (isNew && i % RowsPerFrame == 0) yield return null;
        }
        OnFinishedUIUpdate?.Invoke(true);
        ToggleLoadingPopup(false);
    }

    IEnumerator SetupExistingGridItems()
    {
        ToggleLoadingPopup(true);
        // all at once, for a sentence may already stand in their place
        for (var i = curr_total; i < memberGridItems.Count; i++) SetupGridItem(i);
        LayOutSoon();
        for (var i = 0; i < curr_total; i++)
        {
            SetupGridItem(i);
            LayOutSoon();
            if (i % RowsPerFrame == 0) yield return null;
        }
        OnFinishedUISetup?.Invoke(true);
        ToggleLoadingPopup(false);
    }

    void LayOutSoon()
    {
        if (gridRootTransform.Get<UIGrid>() is { } grid) grid.repositionNow = true;
    }
}
