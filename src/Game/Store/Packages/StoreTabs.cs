namespace Brightwin;

/// <summary>The packages on the store's front, a tab for each kind that is sold. Without tab buttons all of them show.</summary>
public sealed class StoreTabs : Component
{
    readonly List<StoreTabContentsRadio> tabs = [];
    readonly List<StoreTabButton> tabButtons = [];
    int lastTabIndex;

    public Template<StoreTabContentsRadio> tabContentsRadioPrefab;
    public SceneObject tabContentsRoot;
    public Template<StoreTabButton>? tabButtonPrefab;
    public UIGrid? tabButtonsGrid;

    /// <summary>Kinds that are sold elsewhere only.</summary>
    public Consumable[] hideInStore = [];

    /// <summary>Show with the credits and with no other tab.</summary>
    public SceneObject[] creditTabActivePartners = [];

    public void RefreshTabContents(bool keepsSelection)
    {
        if (tabs.Count == 0) CreateTabs(StoreConfig.Current.availablePurchases);
        foreach (var tab in tabs) tab.Refresh(keepsSelection);
    }

    public void SwitchToTab(Consumable kind)
    {
        if (!tabButtons.Exists(button => button.tab.TabType == kind)) return;
        foreach (var button in tabButtons) button.ActivateTab(button.tab.TabType == kind);
        lastTabIndex = tabs.FindIndex(tab => tab.TabType == kind);
        foreach (var partner in creditTabActivePartners) partner.SetActive(kind == Consumable.credits);
    }

    /// <summary>"multiplier" chooses the cheapest package of the open tab for the multiplier wheel, which in a store without a buy button buys it.</summary>
    public void UpdateForSpecialMode(string mode)
    {
        if (mode == StoreViewUI.Multiplier && tabs.ElementAtOrDefault(lastTabIndex) is { } tab) tab.TagAsMultiplierUnlock(tab.numButtonsToMake - 1);
    }

    public void ClearSpecialMode()
    {
        foreach (var tab in tabs) tab.ClearSpecialMode();
    }

    void CreateTabs(IEnumerable<Consumable> kinds)
    {
        foreach (var kind in kinds.Except(hideInStore))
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
