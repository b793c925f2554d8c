namespace Brightwin;

/// <summary>The player's rank on the ladder of achievement levels. It rises when all tasks of the next level are done, and pays nothing.</summary>
public sealed class AchievementLevelingManager : MonoSingleton<AchievementLevelingManager>, IFeature
{
    /// <summary>Posted with the task under <see cref="TaskKey"/>; without one when all begin anew.</summary>
    public const string OnTaskCompleted = "OnTaskCompleted";

    public const string OnServerUpdate = "OnServerUpdate", TaskKey = "task";

    const string KEY_current_save = "abl_current_level", KEY_level_current = "abl_curr_level_key", KEY_level_inprogress = "ach_level_key";

    public AchievementLevelingDefinitions achievementsDefinition;

    /// <summary>The level that the player holds.</summary>
    public int CurrentLevelIndex { get; private set; }

    public int LevelInProgressIndex => Math.Min(CurrentLevelIndex + 1, LastIndex);

    /// <summary>The player's own copy of that level; without tasks once the top is held.</summary>
    public AchievementLevel LevelInProgress { get; private set; } = new();

    public AchievementLevel CurrentLevelDefinition => GetDefinitionForIndex(CurrentLevelIndex);

    public bool IsAvailable => true;

    /// <summary>The first answer after a reset may still tell of the level before it.</summary>
    bool hasReset;

    int LastIndex => achievementsDefinition.levels.Count - 1;

    /// <summary>An index beyond the ladder gives its nearest end.</summary>
    public AchievementLevel GetDefinitionForIndex(int index) => achievementsDefinition.levels[Math.Clamp(index, 0, LastIndex)];

    public string GetLevelNameForIndex(int index) => GetDefinitionForIndex(index).Name;

    public string GetProgress() => $"{LevelInProgress.CompletedTasks}/{LevelInProgress.tasks.Count}";

    /// <summary>-1 when no level has such a task.</summary>
    public int LevelIndexOfTask(AchievementTask task) => achievementsDefinition.levels.FindIndex(level => level.tasks.Exists(task.AsksTheSameAs));

    /// <summary>Takes over the level that the server knows, if that is higher.</summary>
    public void AdoptLevel(int level)
    {
        var isStale = hasReset;
        hasReset = false;
        if (isStale || Math.Min(level, LastIndex) <= CurrentLevelIndex) return;
        Hold(level);
        NotificationCenter.Post(OnServerUpdate, this);
    }

    /// <summary>Another progress has taken the place of the one that held the level. The server tells the new one's with its profile.</summary>
    internal void BeginAnew()
    {
        hasReset = false;
        Hold(0);
        NotificationCenter.Post(OnServerUpdate, this);
    }

    /// <summary>For staff: back to the first level, also on the server.</summary>
    public void ResetLevel()
    {
        Hold(0);
        hasReset = SocialManager.Instance.IsAvailable;
        NotificationCenter.Post(OnTaskCompleted, this);
        if (SocialManager.Instance.IsAvailable) SocialManager.Instance.ResetPlayer(["achievement_level"]);
    }

    /// <summary>For staff: completes what is left of the level in progress.</summary>
    public void CompleteLevel(bool oneTaskOnly)
    {
        foreach (var task in LevelInProgress.tasks.FindAll(task => !task.completed).Take(oneTaskOnly ? 1 : int.MaxValue))
            CompleteTask(task);
    }

    /// <summary>For staff: completes whatever tasks of that type the level has.</summary>
    /// <returns>False when it has none.</returns>
    public bool CompleteTask(ChallengeType type)
    {
        var found = LevelInProgress.tasks.FindAll(task => task.TaskType == type && !task.completed);
        found.ForEach(CompleteTask);
        return found.Count > 0;
    }

    public static void CompleteTask(AchievementTask task) => ChallengeTracker.Instance.CompleteChallenge(task.taskId);

    internal static void AddAchievementLevel(Player player, Dictionary<string, object?> facts)
    {
        if (Instance is { } ladder) facts["achievement_based_leveling"] = ladder.LevelInProgressIndex;
    }

    protected override void InitMonoSingleton()
    {
        FD.RegisterManager(this);
        NotificationCenter.Observe(this, nameof(GainedProgressCallback));
        CurrentLevelIndex = Math.Clamp(Prefs.GetInt(KEY_level_current), 0, LastIndex);
        hasReset = ServerHandler.OwesReset;
    }

    protected override void OnStart()
    {
        var stored = CurrentLevelIndex < LastIndex && Prefs.HasKey(KEY_current_save) ? AchievementLevel.FromText(Prefs.GetString(KEY_current_save)) : null;
        WorkOn(stored ?? NextLevel());
    }

    void Hold(int index)
    {
        using var write = Prefs.InOneWrite();
        foreach (var task in LevelInProgress.tasks) ChallengeTracker.Instance.removeChallenge(task.taskId);
        CurrentLevelIndex = Math.Min(index, LastIndex);
        WorkOn(NextLevel());
    }

    AchievementLevel NextLevel()
    {
        var definition = GetDefinitionForIndex(LevelInProgressIndex);
        var tasks = CurrentLevelIndex == LastIndex ? [] : definition.tasks.FindAll(CanBeDone);
        return new() { name = definition.name, tasks = tasks.ConvertAll(task => task.Copy()) };
    }

    static bool CanBeDone(AchievementTask task) => task.TaskType != ChallengeType.RecordHousePrizeLevel || HousePrizeManager.IsUnlocked;

    /// <summary>A task that the tracker has lost is registered anew; it is never taken for done.</summary>
    void WorkOn(AchievementLevel level)
    {
        using var write = Prefs.InOneWrite();
        var tracker = ChallengeTracker.Instance;
        LevelInProgress = level;

        foreach (var task in level.tasks.Where(task => !task.completed && tracker.getChallenge(task.taskId)?.notif != nameof(GainedProgressCallback)))
            task.taskId = tracker.addChallenge(task.TaskType, nameof(GainedProgressCallback), task.TargetValue, task.ParamValue, accumulate: task.IsCumulative);
        if (FacebookPlugin.TaskComplete(FBTasks.TASK_LOGIN) && level.tasks.Find(task => task.TaskType == ChallengeType.FacebookTask) is { } signIn)
            tracker.CompleteChallenge(signIn.taskId);
        GainedProgressCallback();
    }

    void GainedProgressCallback()
    {
        var level = LevelInProgress;

        foreach (var task in level.tasks.FindAll(task => !task.completed && ChallengeTracker.Instance.isChallengeComplete(task.taskId)))
        {
            (task.completed, task.index) = (true, level.IndexOfTask(task));
            NotificationCenter.Post(OnTaskCompleted, this, new() { [TaskKey] = task });
        }

        if (level is { completed: true, tasks.Count: > 0 }) Hold(CurrentLevelIndex + 1);
        else Save();
    }

    void Save()
    {
        Prefs.SetInt(KEY_level_current, CurrentLevelIndex);
        Prefs.SetInt(KEY_level_inprogress, LevelInProgressIndex);
        Prefs.SetString(KEY_current_save, LevelInProgress.ToText());
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
