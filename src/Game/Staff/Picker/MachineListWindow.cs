using System.Collections;

namespace Brightwin;

/// <summary>A staff window with an entry for each machine, which a search line thins out as it is typed into.</summary>
public abstract class MachineListWindow : StaffWindow
{
    readonly List<(SceneObject Entry, string Words)> entries = [];

    public InputField searchInput;
    public SceneObject cancelSearchButton;
    public UIGrid grid;
    public ScrollPanel scroll;

    /// <summary>Makes the entries, when the window first shows.</summary>
    protected abstract void Fill();

    protected void List(SceneObject entry, string searchableString) => entries.Add((entry, searchableString));

    protected override void OnStart()
    {
        Fill();
        FilterList("");
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        StartRoutine(FocusSoon());
    }

    // the tap that has opened the window comes first; the game may be paused
    IEnumerator FocusSoon()
    {
        yield return null;
        FocusSearch();
    }

    void FocusSearch() => Pointer.Selected = searchInput.Object;

    void FilterList(string search)
    {
        cancelSearchButton.SetActive(search != "");
        foreach (var (entry, words) in entries) entry.SetActive(words.Contains(search, StringComparison.OrdinalIgnoreCase));
        grid.Reposition();
        scroll.UpdateScrollBars(recalculate: true);
        scroll.ResetPosition();
    }

    void OnCancelSearch()
    {
        FilterList(searchInput.text = "");
        FocusSearch();
    }
}
