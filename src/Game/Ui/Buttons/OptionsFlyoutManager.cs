namespace Brightwin;

/// <summary>A menu that closes at a tap beside it, and at a tap on most of its items.</summary>
public sealed class OptionsFlyoutManager : Component
{
    public List<FlyOutItem> FlyOutItems = [];

    /// <summary>Items that close the menu, where the list above names none of its own.</summary>
    public BoxCollider[] ButtonBoxColliders = [];

    public SceneObject FlyoutMenu;

    protected override void OnCreate()
    {
        if (FlyOutItems.Count < ButtonBoxColliders.Length) FlyOutItems = [.. ButtonBoxColliders.Select(area => new FlyOutItem { collider = area })];
        foreach (var item in FlyOutItems) ClickListener.Of(item.collider.Object).OnClick.Add(() => OnFlyoutButtonPressed(item.collider.Object));
    }

    protected override void OnUpdate()
    {
        if (Pointer.TouchCount > 0) ProcessInput();
    }

    public void ProcessInput()
    {
        if (!IsMatch(Pointer.Over)) FlyoutMenu.SetActive(false);
    }

    /// <summary>Whether an object is one of the items.</summary>
    public bool IsMatch(SceneObject? it) => it != null && FlyOutItems.Exists(item => item.collider.Object == it);

    public void OnFlyoutButtonPressed(SceneObject sender)
    {
        if (FlyOutItems.Find(item => item.collider.Object == sender) is { closeFlyoutOnClick: true }) FlyoutMenu.SetActive(false);
    }
}

/// <summary>One line of a menu.</summary>
public sealed class FlyOutItem
{
    public BoxCollider collider;
    public bool closeFlyoutOnClick = true;
}
