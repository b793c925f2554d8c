namespace Brightwin.Engine;

/// <summary>Shows the chosen one of several texts, and all of them in a list while it is open.</summary>
[FromContent(nameof(value))]
public class DropDown : Control
{
    readonly List<SceneObject> rows = [];
    int chosen;

    /// <summary>Shows the chosen text.</summary>
    public Label? label;

    /// <summary>Holds the rows; seen while the list is open. A grid on it lays them out.</summary>
    public SceneObject? list;

    /// <summary>The pattern of a row, with a label and a button; itself it stays hidden.</summary>
    public SceneObject? row;

    public List<string> items = [];

    /// <summary>Raised with the number of the text that the player has chosen.</summary>
    public Event OnChange = new();

    /// <summary>Number of the chosen text, from 0.</summary>
    public int value
    {
        get => chosen;
        set
        {
            chosen = value;
            Show();
        }
    }

    public string Selection => chosen >= 0 && chosen < items.Count ? items[chosen] : "";

    public bool IsOpen => rows.Count > 0;

    protected override void OnCreate()
    {
        if (row != null) row.SetActive(false);
        if (list != null) list.SetActive(false);
        // a collider below may be that of the rows
        if (Object.Get<BoxCollider>() is null) Object.Add<BoxCollider>().Fit();
        Show();
    }

    protected override void OnUpdate()
    {
        if (IsOpen && Pointer.WasPressed && !IsOwn(Pointer.Over)) Close();
    }

    protected override void OnDisable() => Close();

    public void Open()
    {
        if (IsOpen || list == null || row == null) return;

        list.SetActive(true);
        for (var i = 0; i < items.Count; i++) rows.Add(MakeRow(row, list, i));
        if (list.Get<UIGrid>() is { } grid) grid.Reposition();
    }

    public void Close()
    {
        foreach (var made in rows)
            if (made != null) made.Destroy();
        rows.Clear();
        if (list != null) list.SetActive(false);
    }

    SceneObject MakeRow(SceneObject pattern, SceneObject parent, int index)
    {
        var made = pattern.Copy(parent);
        if (made.GetBelow<Label>(withInactive: true) is { } text) text.text = items[index];
        made.SetActive(true);
        ClickListener.Of(made.GetBelow<BoxCollider>() is { } target ? target.Object : made).OnClick.Add(() => Choose(index));
        return made;
    }

    void Choose(int index)
    {
        Close();
        if (index == chosen) return;

        value = index;
        OnChange.Raise(index);
    }

    void Show()
    {
        if (label != null) label.text = Selection;
    }

    bool IsOwn(SceneObject? touched)
    {
        for (var at = touched; at != null; at = at.Parent)
            if (at == Object || at == list) return true;
        return false;
    }

    void OnClick()
    {
        if (IsOpen) Close();
        else Open();
    }
}
