using System.Numerics;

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

/// <summary>A player's card: his own, which follows him, another's, or that of a fixed level.</summary>
public sealed class AchievementLevelDisplay : Component
{
    const int None = -1;
    const float SecondsToRefresh = 1;

    public AchievementLevelIcon? levelIcon;
    public Label? levelNameLabel;

    /// <summary>Shows the level of whoever plays.</summary>
    public bool fromLocal;

    /// <summary>A tap shows what the next level takes.</summary>
    public bool inLobby;

    int fixedLevelIndex = None;
    Profile? cachedProfile;

    /// <summary>The player whose card it is.</summary>
    public Profile? Profile
    {
        get => cachedProfile;
        set
        {
            cachedProfile = value;
            UpdateProfile();
        }
    }

    /// <param name="levelIndex">Shows that level from now on, without its name.</param>
    public void UpdateProfile(int levelIndex = None)
    {
        if (levelIndex > None) fixedLevelIndex = levelIndex;
        if (AchievementLevelingManager.Instance is not { } ladder) return;
        if (fixedLevelIndex > None) Refresh("", fixedLevelIndex);
        else if (ShowsOwn) Refresh(ladder.CurrentLevelDefinition.Name, ladder.CurrentLevelIndex);
        else if (cachedProfile is { } shown) Refresh(ladder.GetLevelNameForIndex(shown.AchievementLevel), shown.AchievementLevel);
    }

    /// <summary>Also on the page of his own profile, under which a level may be reached.</summary>
    bool ShowsOwn => fromLocal || (cachedProfile is not null && cachedProfile == ProfilesManager.PROFILES.MyProfile);

    protected override void OnCreate() => NotificationCenter.Observe(this, AchievementLevelingManager.OnTaskCompleted, AchievementLevelingManager.OnServerUpdate);

    // a level may be reached while something hides the card, such as the bonus wheel
    protected override void OnEnable() => UpdateOwn();

    void OnTaskCompleted() => CallLater(nameof(UpdateOwn), SecondsToRefresh);

    void OnServerUpdate() => OnTaskCompleted();

    void UpdateOwn() => UpdateProfile();

    void Refresh(string name, int level)
    {
        if (levelNameLabel != null) levelNameLabel.text = name;
        if (levelIcon != null) levelIcon.SetLevel(level);
    }

    void OnClick()
    {
        if (inLobby && AchievementLevelingManager.Instance is { LevelInProgress.tasks.Count: > 0 }) AchievementLevelUIHandler.ShowFlyout(FlyoutPoint.Lobby);
    }
}

/// <summary>Where the list of tasks can hang: below the lobby's card, beside a profile, or over a banner.</summary>
public enum FlyoutPoint { Lobby, Profile, Banner }

/// <summary>How a flyout stands in one of its places, and where its pointer is.</summary>
public sealed record LogicTransform(bool withCloseButton, bool withPointer, Vector3 position, Vector3 scale, Vector3 tabPosition);

/// <summary>Opens the list of tasks in the place from which it is asked for.</summary>
public static class AchievementLevelUIHandler
{
    /// <summary>By <see cref="FlyoutPoint"/>, measured from the place in the lobby. A banner has no card to point at, and so needs a button to close.</summary>
    internal static readonly IReadOnlyList<LogicTransform> flyoutSetup =
    [
        new(withCloseButton: false, withPointer: true, Vector3.Zero, Vector3.One, Vector3.Zero),
        new(withCloseButton: false, withPointer: true, new(348, -20, 0), Vector3.One, new(642, -20, 0)),
        new(withCloseButton: true, withPointer: false, new(400, -60, 0), new(1.2f), Vector3.Zero),
    ];

    public static void ShowFlyout(FlyoutPoint point) => ConnectionlessPopupManager.EnableWindow<AchievementFlyout>()?.Place(point);
}

/// <summary>The window that hangs from the player's card and holds the list of tasks.</summary>
public sealed class AchievementFlyout : Component
{
    public SceneObject Content, Pointer, CloseButton;

    (Vector3 Content, Vector3 Pointer)? inLobby;

    public void Place(FlyoutPoint point)
    {
        var lobby = inLobby ??= (Content.LocalPosition, Pointer.LocalPosition);
        var place = AchievementLevelUIHandler.flyoutSetup[(int)point];
        Content.LocalPosition = lobby.Content + place.position;
        Pointer.LocalPosition = lobby.Pointer + place.tabPosition;
        Content.LocalScale = place.scale;
        Pointer.SetActive(place.withPointer);
        CloseButton.SetActive(place.withCloseButton);
    }
}

/// <summary>A window with one task of the level in progress, for a button that names it.</summary>
public sealed class AchievementToast : FrameSkipper, HasEnd
{
    public Label NumberLabel, DescriptionLabel;

    /// <summary>Which task, from 1. A shorter level shows its last one, and the highest has none to show.</summary>
    public int achvNum = 1;

    public bool IsOver => Tasks.Count == 0;

    static List<AchievementTask> Tasks => AchievementLevelingManager.Instance?.LevelInProgress.tasks ?? [];

    protected override void OnEnable() => UpdateLogic();

    // a spin behind it may pass the level
    protected override void UpdateLogic()
    {
        var number = Math.Min(achvNum, Tasks.Count);
        (NumberLabel.text, DescriptionLabel.text) = ($"{number}.", Tasks.ElementAtOrDefault(number - 1)?.GetDescriptionForTask() ?? "");
    }
}

/// <summary>The level in progress with its tasks; the plate behind them is as long as they need.</summary>
public sealed class AchievementTaskList : FrameSkipper
{
    const float bgScaleStep = 90;

    public Label ProgressLabel, NextLevelLabel, NextLevelName;
    public AchievementLevelIcon iconDisplay;
    public List<AchievementTaskPlate> levelTasks = [];

    /// <summary>Made for all plates; it hangs from its upper edge.</summary>
    public SceneObject BG;

    float? fullHeight;

    protected override void OnEnable() => UpdateLogic();

    // tasks are done under the open list, and the server may know of a higher level
    protected override void UpdateLogic()
    {
        if (AchievementLevelingManager.Instance is not { LevelInProgress: var level } ladder) return;
        // none is left above the highest: it stands here itself
        NextLevelLabel.text = level.tasks.Count > 0 ? Localization.Format("abl_next_level", ladder.LevelInProgressIndex) : Localization.Localize("abl_highest_level");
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
