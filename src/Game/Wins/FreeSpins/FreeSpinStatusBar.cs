namespace Brightwin;

/// <summary>Shows during free spins how many are left and what the round has won.</summary>
public sealed class FreeSpinStatusBar : Component
{
    public Label spinsRemainingLabel;

    /// <summary>Seconds by which the spins left follow late within a round, for a machine whose effects bring them.</summary>
    public float countDelay;

    /// <summary>What the present spin has won.</summary>
    public LastWinLabel? spinWinLabel;

    public CountUpLabel[] spinsTotalWonLabel = [];

    /// <summary>Slides the bar out forwards and in backwards.</summary>
    public TweenPosition spinHUDTween;

    /// <summary>Their parents show that wins count twice or three times.</summary>
    public SceneObject? freeSpin2XLabel, freeSpin3XLabel;

    /// <summary>Where the coins of a win fly during the round.</summary>
    public SceneObject? freeSpinCoinDestination;

    /// <summary>Takes in what the machine type adds to the bar.</summary>
    public SceneObject? UXContainer;

    /// <summary>Spins left and total as most machines show them.</summary>
    public SceneObject[] commonCounts = [];

    /// <summary>Carries everything that slides.</summary>
    public SceneObject? edge;

    readonly List<Label> moreSpinsRemainingLabel = [];
    readonly List<CountUpLabel> moreTotalWonLabel = [];
    bool initialized;

    /// <summary>The count of spins left that the player sees.</summary>
    public int SpinsShown { get; private set; }

    protected override void OnEnable()
    {
        SetSpinWinLabel(0);
        if (initialized) return;
        initialized = true;
        InitializeForCurrentReelset();
    }

    void InitializeForCurrentReelset()
    {
        var path = $"prefabs/FreeSpins/{LevelManager.CurrentLevel.machineType}_StatusBar";
        if (UXContainer is null || Resources.Load<Template<FreeSpinMachineStatusBar>>(path) is not { } template) return;
        var addition = template.Copy(UXContainer);
        (addition.Object.LocalScale, addition.Object.LocalPosition) = (template.Original.LocalScale, template.Original.LocalPosition);
        addition.RegisterLabels(this);
        addition.Object.SetActive(true);
    }

    public void SetSpinsRemainingLabel(int count)
    {
        SpinsShown = count;
        if (countDelay > 0 && FreeSpinUI.Instance is { status: FreeSpinStatus.InProgress }) CallLater(nameof(SetLabel), countDelay);
        else SetLabel();
    }

    void SetLabel()
    {
        var text = SpinsShown.ToString();
        spinsRemainingLabel.text = text;
        foreach (var label in moreSpinsRemainingLabel) label.text = text;
    }

    /// <summary>Nothing is shown for 0.</summary>
    public void SetSpinWinLabel(decimal credits) => spinWinLabel?.UpdateLastWin(credits, "", "");

    public void SetTotalWinLabel(decimal credits)
    {
        foreach (var label in spinsTotalWonLabel) label.SetText(credits);
        foreach (var label in moreTotalWonLabel) label.SetText(credits);
    }

    /// <summary>Lets a machine's own counts take the place of the common ones.</summary>
    public void TakeCounts(SceneObject counts)
    {
        foreach (var common in commonCounts) common.SetActive(false);
        counts.SetParent(edge);
        counts.LocalPosition = default;
    }

    public void RegisterSpinsRemainingLabel(Label label) => moreSpinsRemainingLabel.Add(label);

    public void RegisterTotalWonLabel(CountUpLabel label) => moreTotalWonLabel.Add(label);
}

/// <summary>What one machine type adds to the bar of the free spins.</summary>
public class FreeSpinMachineStatusBar : Component
{
    public Label[] freespinsLabels = [];
    public CountUpLabel[] amountLabels = [];

    /// <summary>Their parents show that wins count twice or three times.</summary>
    public SceneObject? freeSpin2XLabel, freeSpin3XLabel;

    /// <summary>Holds those labels where they stand in for the common ones.</summary>
    public SceneObject? counts;

    public void RegisterLabels(FreeSpinStatusBar bar)
    {
        if (counts != null) bar.TakeCounts(counts);
        bar.freeSpin2XLabel ??= freeSpin2XLabel;
        bar.freeSpin3XLabel ??= freeSpin3XLabel;
        foreach (var label in freespinsLabels) bar.RegisterSpinsRemainingLabel(label);
        foreach (var label in amountLabels) bar.RegisterTotalWonLabel(label);
    }

    protected virtual void Setup() { }

    protected override void OnStart() => Setup();
}
