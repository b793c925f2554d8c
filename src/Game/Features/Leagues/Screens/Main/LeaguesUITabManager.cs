namespace Brightwin;

/// <summary>One tab with its page.</summary>
public sealed class LeaguesUITab : Component
{
    public Button tabButton;
    public Sprite face;
    public Label tabLabel;
    public SceneObject tabContents;

    /// <summary>Named after the state of the button: that of the chosen tab is off.</summary>
    public Color labelEnabledColor = Color.White, labelDisabledColor = Color.White;

    internal void Show(bool isChosen)
    {
        tabButton.interactable = !isChosen;
        face.sprite = isChosen ? "tab_on" : "tab_off";
        tabLabel.color = isChosen ? labelDisabledColor : labelEnabledColor;
        tabLabel.effect = isChosen ? TextEffect.Outline : TextEffect.None;
        tabContents.SetActive(isChosen);
    }

    void OnClick() => Object.GetAbove<LeaguesUITabManager>()!.EnableTab(this);
}

/// <summary>A bar of tabs, of which one is chosen and lies in front. A sibling bar follows it.</summary>
public sealed class LeaguesUITabManager : Component
{
    public LeaguesUITab[] tabs = [];

    public LeaguesUITabManager? SiblingTabManager { get; set; }

    public Action<int>? OnTabEnabled { get; set; }

    /// <summary>Beyond the last tab while a longer sibling has one chosen that this bar lacks.</summary>
    public int Selected { get; private set; }

    /// <param name="tab">Null chooses the first.</param>
    public void EnableTab(LeaguesUITab? tab) => EnableTab(tab is null ? 0 : Array.IndexOf(tabs, tab));

    public void EnableTab(int index)
    {
        if (index < 0 || index >= tabs.Length)
        {
            Log.Error($"{index} tabIndex would be out of range for {Name}. Not enabling tab.");
            return;
        }
        Select(index);
        SiblingTabManager?.Select(index);
        OnTabEnabled?.Invoke(index);
    }

    protected override void OnEnable() => Select(Selected);

    void Select(int index)
    {
        Selected = index;
        var (chosen, place) = (tabs.ElementAtOrDefault(index), 0);
        foreach (var tab in tabs.Where(tab => tab != chosen))
        {
            tab.Show(isChosen: false);
            tab.Object.SiblingIndex = place++;
        }
        chosen?.Show(isChosen: true);
    }
}
