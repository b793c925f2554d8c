namespace Brightwin;

/// <summary>An achievement level as a playing card, from the two of diamonds to the ace of spades.</summary>
public sealed class AchievementLevelIcon : Component
{
    static readonly IReadOnlyList<string> rankNumPrint = ["2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K", "A"];
    static readonly IReadOnlyList<string> suitIconSpriteName = ["Diamond", "Club", "Heart", "Spade"];

    public Label SuitRankLabel;
    public Sprite SuitType;
    public Label? LevelNameLabel;

    /// <summary>Of the rank: for the red suits, and for the black ones.</summary>
    public Color red, black;

    public int currentLevel { get; private set; }

    public void SetLevel(int level)
    {
        var suits = suitIconSpriteName.Count;
        currentLevel = Math.Clamp(level, 0, rankNumPrint.Count * suits - 1);
        SuitRankLabel.text = rankNumPrint[currentLevel / suits];
        SuitRankLabel.color = currentLevel % 2 == 0 ? red : black;
        SuitType.sprite = "abl-" + suitIconSpriteName[currentLevel % suits];
        if (LevelNameLabel != null) LevelNameLabel.text = AchievementLevelingManager.Instance?.GetLevelNameForIndex(currentLevel) ?? "";
    }
}

/// <summary>The player's own card in the lobby; a tap shows what the next one takes.</summary>
public sealed class AchievementLevelDisplay : Component
{
    const float SecondsToRefresh = 1;

    public AchievementLevelIcon levelIcon;

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, AchievementLevelingManager.OnTaskCompleted, AchievementLevelingManager.OnServerUpdate);
        Refresh();
    }

    void OnTaskCompleted() => CallLater(nameof(Refresh), SecondsToRefresh);

    void OnServerUpdate() => OnTaskCompleted();

    void Refresh() => levelIcon.SetLevel(AchievementLevelingManager.Instance?.CurrentLevelIndex ?? 0);

    void OnClick()
    {
        if (AchievementLevelingManager.Instance is { LevelInProgress.tasks.Count: > 0 }) ConnectionlessPopupManager.EnableWindow<AchievementFlyout>();
    }
}

/// <summary>The window that hangs from the player's card and holds the list of tasks.</summary>
public sealed class AchievementFlyout : Component;

/// <summary>The level in progress with its tasks; the plate behind them is as long as they need.</summary>
public sealed class AchievementTaskList : Component
{
    const float bgScaleStep = 90;

    public Label ProgressLabel, NextLevelLabel, NextLevelName;
    public AchievementLevelIcon iconDisplay;
    public List<AchievementTaskPlate> levelTasks = [];

    /// <summary>Made for all plates; it hangs from its upper edge.</summary>
    public SceneObject BG;

    float? fullHeight;

    protected override void OnCreate() => NotificationCenter.Observe(this, AchievementLevelingManager.OnTaskCompleted);

    protected override void OnEnable() => Refresh();

    // the level may be passed right after its last task is told
    void OnTaskCompleted() => CallLater(nameof(Refresh), 0);

    void Refresh()
    {
        if (AchievementLevelingManager.Instance is not { LevelInProgress: var level } ladder) return;
        NextLevelLabel.text = string.Format(Localization.Localize("abl_next_level"), ladder.LevelInProgressIndex);
        NextLevelName.text = level.Name;
        ProgressLabel.text = level.tasks.Count > 0 ? ladder.GetProgress() : "";
        iconDisplay.SetLevel(ladder.LevelInProgressIndex);
        foreach (var (i, plate) in levelTasks.Index()) plate.Setup(level.tasks.ElementAtOrDefault(i));

        fullHeight ??= BG.LocalScale.Y;
        BG.LocalScale = BG.LocalScale with { Y = fullHeight.Value - bgScaleStep * Math.Max(levelTasks.Count - level.tasks.Count, 0) };
    }
}

/// <summary>One task in that list.</summary>
public sealed class AchievementTaskPlate : Component
{
    public Label descriptionLabel;
    public SceneObject checkmark;
    public Sprite BgSprite;

    /// <summary>Without a task it hides.</summary>
    public void Setup(AchievementTask? task)
    {
        Object.SetActive(task is not null);
        if (task is null) return;
        descriptionLabel.text = task.GetDescriptionForTask();
        checkmark.SetActive(task.completed);
        BgSprite.sprite = task.completed ? "PurpleButton" : "BrownButton";
    }
}
