using System.Collections;

namespace Brightwin;

/// <summary>Base of lists that keep their rows: those beyond the data are blanked. A very long list makes its rows in several frames.</summary>
public abstract class UIListViewController : Component
{
    // two milliseconds' work; filling a row takes a tenth of making it
    const int RowsPerFrame = 60;

    /// <summary>The parent of the rows.</summary>
    public SceneObject gridRootTransform;

    public Template memberItemPrefab;

    Routine? creating;

    /// <summary>Told when the work on the rows begins and ends.</summary>
    public Action<bool>? OnToggleLoadingUI { get; set; }

    /// <summary>Told when missing rows have been made.</summary>
    public Action<bool>? OnFinishedUIUpdate { get; set; }

    /// <summary>Told when the rows that were there have been filled anew.</summary>
    public Action<bool>? OnFinishedUISetup { get; set; }

    /// <summary>The number of rows wanted; set it before each update.</summary>
    public int curr_total { get; set; }

    public List<SceneObject> memberGridItems { get; } = [];

    bool IsBusy => creating is { IsDone: false };

    /// <summary>Fills the rows. While some are still being made another update is dropped: after a change of the data, stop it first.</summary>
    public void UpdateMembersGrid()
    {
        if (!Object.Active) Log.Warn("can't update members grid: not active!");
        else if (IsBusy) return;
        else if (memberGridItems.Count < curr_total) UICoroutineStart(ref creating, CreateGridItems());
        else SetupExistingGridItems();
    }

    public void StopCoroutines() => UICoroutineStop(ref creating);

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
            if (isNew && i > 0 && i % RowsPerFrame == 0) yield return null;
            if (i >= memberGridItems.Count) memberGridItems.Add(memberItemPrefab.Copy(gridRootTransform));
            else if (isNew) memberGridItems[i] = memberItemPrefab.Copy(gridRootTransform);
            SetupGridItem(i);
            LayOutSoon();
        }
        OnFinishedUIUpdate?.Invoke(true);
        ToggleLoadingPopup(false);
    }

    void SetupExistingGridItems()
    {
        ToggleLoadingPopup(true);
        for (var i = 0; i < memberGridItems.Count; i++) SetupGridItem(i);
        LayOutSoon();
        OnFinishedUISetup?.Invoke(true);
        ToggleLoadingPopup(false);
    }

    void LayOutSoon()
    {
        if (gridRootTransform.Get<UIGrid>() is { } grid) grid.repositionNow = true;
    }
}
