namespace Brightwin;

/// <summary>The staff's panel: one page at a time, and the rows that are pinned over the game.</summary>
public sealed class OptionsPanel : StaffWindow
{
    const float PinScale = 0.6f, RoomForPins = 940;

    readonly List<Option> pinned = [];

    public Label title, backLabel;
    public SceneObject backButton;
    public ScrollPanel scroll;
    public OptionBoard board, pinnedBoard;
    public SceneObject pinnedRoot;

    public OptionPage Page { get => field ??= BrightwinSROptionsMain.Instance; private set; }

    public IReadOnlyList<Option> Pinned => pinned;

    public void Open(OptionPage page)
    {
        Page = page;
        if (IsVisible) Fill();
    }

    public void Toggle() => Object.SetActive(!IsVisible);

    /// <summary>Pins a category of the page on show, or takes it off the screen again.</summary>
    public void TogglePins(string category)
    {
        var rows = Page.Options.Where(option => option.Category == category).ToList();
        if (pinned.RemoveAll(rows.Contains) == 0) pinned.AddRange(rows);
        ShowPins();
        Hide();
    }

    public void ClearPinnedOptions()
    {
        pinned.Clear();
        ShowPins();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // the player may have left the machine that the page was about
        if (!Page.IsAvailable) Page = BrightwinSROptionsMain.Instance;
        Fill();
    }

    void Fill()
    {
        title.text = Page.Title;
        backButton.SetActive(Page.Parent is not null);
        backLabel.text = Page.BackTitle;
        board.Show(Page.Options);
        Measure();
        scroll.ResetPosition();
    }

    void ShowPins()
    {
        pinnedRoot.SetActive(pinned.Count > 0);
        pinnedBoard.Show(pinned);
    }

    /// <summary>Where a machine has much to tell of its features, all rows get a little smaller: the last ones lay below the screen.</summary>
    void FitPins() => pinnedBoard.Object.Parent!.LocalScale = new(Math.Min(PinScale, RoomForPins / pinnedBoard.Height));

    void Measure() => scroll.UpdateScrollBars(recalculate: true);

    void Back() => Page.Back();

    void ShowTools() => Open(ToolsPage.Instance);

    void ShowSystem() => Open(SystemPage.Instance);

    void ShowConsole() => Open(ConsolePage.Instance);
}
