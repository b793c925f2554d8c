namespace Brightwin;

/// <summary>The packages on the store's front, a tab for each kind that is sold. Without tab buttons all of them show.</summary>
public sealed class StoreTabs : Component
{
    readonly List<StoreTabContentsRadio> tabs = [];
    readonly List<StoreTabButton> tabButtons = [];

    public Template<StoreTabContentsRadio> tabContentsRadioPrefab;
    public SceneObject tabContentsRoot;
    public Template<StoreTabButton>? tabButtonPrefab;
    public UIGrid? tabButtonsGrid;

    public void RefreshTabContents()
    {
        if (tabs.Count == 0) CreateTabs(StoreConfig.Current.availablePurchases);
        foreach (var tab in tabs) tab.Refresh();
    }

    public void SwitchToTab(Consumable kind)
    {
        if (!tabButtons.Exists(button => button.tab.TabType == kind)) return;
        foreach (var button in tabButtons) button.ActivateTab(button.tab.TabType == kind);
    }

    void CreateTabs(IEnumerable<Consumable> kinds)
    {
        foreach (var kind in kinds)
        {
            var tab = tabContentsRadioPrefab.Copy(tabContentsRoot);
            tab.TabType = kind;
            tabs.Add(tab);
            if (tabButtonPrefab is null || tabButtonsGrid == null) continue;

            var button = tabButtonPrefab.Copy(tabButtonsGrid.Object);
            button.Setup(tab, tabButtonsGrid.Object);
            button.ActivateTab(tabButtons.Count == 0);
            tabButtons.Add(button);
        }
    }
}

/// <summary>Leads to the packages of one kind in the classic store.</summary>
public sealed class StoreTabButton : Component
{
    const int PictureScale = 3;

    public Toggle checkbox;
    public ItemDisplay itemDisplay;
    public Label caption;

    public StoreTabContentsRadio tab { get; private set; } = null!;

    public void Setup(StoreTabContentsRadio contents, SceneObject group)
    {
        tab = contents;
        checkbox.radioGroup = group;
        Object.Name = $"StoreTab_{tab.TabType}";
        itemDisplay.SetSprite(tab.TabType, PictureScale);
        caption.text = Localization.Localize($"store_{tab.TabType}");
    }

    public void ActivateTab(bool active)
    {
        checkbox.isOn = active;
        tab.Object.SetActive(active);
    }

    void OnClick() => Object.GetAbove<StoreTabs>()?.SwitchToTab(tab.TabType);
}
