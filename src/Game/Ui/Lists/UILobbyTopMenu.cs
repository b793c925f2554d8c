namespace Brightwin;

/// <summary>Base of the buttons in the lobby's top menu, which come and go with their features.</summary>
public class UILobbyTopMenuButton : Component
{
    public int sortOrder;

    /// <summary>What comes and goes: the button's first child, for the button itself must stay awake.</summary>
    public SceneObject UIObject;

    public int GetSortOrder() => sortOrder;

    public bool GetActiveState() => UIObject.ActiveSelf;

    /// <summary>Shows or hides the button and lets the menu close up.</summary>
    public void SetActiveStateAndHanldeGrid(bool state)
    {
        if (UIObject.ActiveSelf == state) return;
        UIObject.SetActive(state);
        if (Object.Parent?.Get<UIGrid>() is { } grid) grid.repositionNow = true;
    }
}

/// <summary>A button of the top menu that follows a clock: it looks at its feature twice a second.</summary>
public abstract class TimedTopMenuButton : UILobbyTopMenuButton
{
    const float SecondsBetweenLooks = 0.5f;

    protected override void OnStart() => CallLater(nameof(UpdateLogic), 0, SecondsBetweenLooks);

    protected abstract void UpdateLogic();
}

/// <summary>Orders the top menu: the buttons on show first, each by its rank.</summary>
public sealed class UILobbyTopMenuController : Component
{
    public UIGrid myGrid;

    public static int SortMenuItems(SceneObject a, SceneObject b)
    {
        if (a.Get<UILobbyTopMenuButton>() is { } first && b.Get<UILobbyTopMenuButton>() is { } second)
            return (!first.GetActiveState(), first.GetSortOrder()).CompareTo((!second.GetActiveState(), second.GetSortOrder()));
        Log.Error($"Can't Sort Top Menu Buttons {a.Name} or {b.Name} is missing UILobbyTopMenuButton");
        return 0;
    }

    protected override void OnCreate() => myGrid.customSortingFunction += SortMenuItems;
}
