namespace Brightwin;

/// <summary>A small menu that closes at a tap on one of its items or anywhere else.</summary>
public sealed class OptionsFlyoutManager : Component
{
    public List<FlyOutItem> FlyOutItems = [];

    /// <summary>The things to tap in the menu; used when there are no items of their own.</summary>
    public BoxCollider[] ButtonBoxColliders;

    public SceneObject FlyoutMenu;

    protected override void OnCreate()
    {
        if (FlyOutItems.Count < ButtonBoxColliders.Length)
            FlyOutItems = [.. ButtonBoxColliders.Select(button => new FlyOutItem { collider = button })];
        foreach (var item in FlyOutItems) ClickListener.Of(item.collider.Object).OnClick.Add(OnFlyoutButtonPressed);
    }

    protected override void OnUpdate()
    {
        if (Pointer.TouchCount > 0) ProcessInput();
    }

    void ProcessInput()
    {
        if (!FlyOutItems.Exists(item => item.collider.Object == Pointer.Over)) FlyoutMenu.SetActive(false);
    }

    void OnFlyoutButtonPressed(object? sender)
    {
        if (FlyOutItems.Exists(item => item.closeFlyoutOnClick && ReferenceEquals(item.collider.Object, sender))) FlyoutMenu.SetActive(false);
    }

    public sealed class FlyOutItem
    {
        public BoxCollider collider;
        public bool closeFlyoutOnClick = true;
    }
}
