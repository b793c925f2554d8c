namespace Brightwin;

/// <summary>The ladder of achievement levels. Everybody holds the first; it has no tasks.</summary>
public sealed class AchievementLevelingDefinitions
{
    public List<AchievementLevel> levels = [];
}

/// <summary>One achievement level with its tasks, at most four.</summary>
public sealed class AchievementLevel
{
    public string name = "";
    public List<AchievementTask> tasks = [];

    public string Name => name.ToUpperInvariant();

    public bool completed => tasks.TrueForAll(task => task.completed);

    public int CompletedTasks => tasks.Count(task => task.completed);

    /// <summary>The place of the task that counts the same; the first when there is none.</summary>
    public int IndexOfTask(AchievementTask task) => Math.Max(0, tasks.FindIndex(one => one.TaskType == task.TaskType));

    public string ToText() => Json.Serialize(new Dictionary<string, object?>
    {
        ["name"] = name,
        ["completed"] = completed,
        ["tasks"] = tasks.ConvertAll(task => task.ToText()),
    });

    /// <summary>Null when the text is no level with tasks.</summary>
    public static AchievementLevel? FromText(string text)
    {
        var fields = new JsonDictionary(Json.Deserialize(text) as Dictionary<string, object?>);
        var tasks = fields.getList("tasks")?.ConvertAll(task => AchievementTask.FromText(task as string ?? ""));
        return tasks is not { Count: > 0 } || tasks.Contains(null) ? null : new() { name = fields.getString("name")!, tasks = tasks! };
    }
}
