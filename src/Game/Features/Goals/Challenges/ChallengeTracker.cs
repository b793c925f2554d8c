namespace Brightwin;

/// <summary>
/// Turns what the player does into progress on registered tasks, and posts each task that completes. It knows nothing of goals
/// or rewards: a client registers a task, keeps its id and observes the name it chose. Every change is stored at once.
/// </summary>
public sealed partial class ChallengeTracker : MonoSingletonSelfGenerating<ChallengeTracker>
{
    /// <summary>The entry of a completion's notification that holds the task.</summary>
    public const string TaskKey = "ChallengeTask";

    const string TasksKey = "ChallengeTrackerData";
    const float SecondsToStatusCheck = 1;

    readonly List<ChallengeTask> taskList = [], none = [];

    [Stored("ChallengeTrackerNextId")] int nextId = 1;
    [Stored("ChallengeTrackerWin")] decimal recordWinAmount;
    [Stored("ChallengeTrackerBalance")] decimal recordCreditBalance;

    public LoginStreak Streak { get; } = new();

    /// <summary>Registers a task and gives its id. One that the player has already met completes a second later.</summary>
    public int addChallenge(ChallengeType subject, string notif, decimal target, decimal param = 0, string extra = "", bool sticky = true, bool accumulate = true)
    {
        var task = new ChallengeTask
        {
            id = nextId++,
            subject = subject,
            notif = notif,
            target = target,
            param = param,
            extra = extra,
            sticky = sticky,
            accumulate = accumulate,
        };

        if (subject == ChallengeType.ReturnDaysInARow) CountDay();
        task.Begin();
        taskList.Add(task);
        storeData();
        CheckStatusSoon();
        return task.id;
    }

    public ChallengeTask? getChallenge(int id) => taskList.Find(task => task.id == id);

    public float getChallengePercent(int id) => getChallenge(id)?.getPercent() ?? 0;

    public bool isChallengeComplete(int id) => getChallenge(id)?.isComplete() ?? false;

    public void removeChallenge(int id)
    {
        if (taskList.RemoveAll(task => task.id == id) > 0) storeData();
    }

    /// <summary>Lets a task count on another machine.</summary>
    public void SetExtra(int id, string extra)
    {
        if (getChallenge(id) is not { } task) return;
        task.extra = extra;
        storeData();
    }

    /// <summary>Completes a task whatever the player has done.</summary>
    public void CompleteChallenge(int id) => Walk(taskList.FindAll(task => task.id == id), 0, static (task, _) => task.gainProgress(task.target));

    /// <summary>For staff: starts every task anew that may be. Its owner keeps its id.</summary>
    public void resetData()
    {
        CountDay();
        foreach (var task in taskList) task.reset();
        storeData();
        CheckStatusSoon();
    }

    /// <summary>They belong to a progress that another one has replaced.</summary>
    internal void ForgetRecords()
    {
        (recordWinAmount, recordCreditBalance) = (0, 0);
        storeData();
    }

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, News.OnDataReady, News.OnEmailAdded, News.OnDoubleUpWon);
        Load();
    }

    void OnEmailAdded() => EmailAdded();

    void OnDoubleUpWon() => WonDoubleUp();

    void OnDataReady() => CheckStatusSoon();

    void CheckStatusSoon()
    {
        if (!IsCallWaiting(nameof(setInitialChallengeStatus))) CallLater(nameof(setInitialChallengeStatus), SecondsToStatusCheck);
    }

    void gainProgress(ChallengeType type, decimal amount = 1) => Walk(TasksOf(type), amount, static (task, amount) => task.gainProgress(amount));

    void gainProgressIfAbove(ChallengeType type, decimal value) =>
        Walk(TasksOf(type), value, static (task, value) => value >= task.param && task.gainProgress(1));

    void gainProgressIfInExtra(ChallengeType type, string entry) =>
        Walk(TasksOf(type), entry, static (task, entry) => task.extra == entry && task.gainProgress(1));

    void gainProgressIfNotInExtra(ChallengeType type, string entry) => Walk(TasksOf(type), entry, static (task, entry) =>
    {
        if (entry == "" || task.extra.Split(',').Contains(entry)) return false;
        task.extra += entry + ",";
        return task.gainProgress(1);
    });

    void setProgress(ChallengeType type, decimal value) => Walk(TasksOf(type), value, static (task, value) => task.setProgress(value));

    void clearProgress(ChallengeType type) => TasksOf(type).ForEach(task => task.progress = 0);

    /// <summary>Every spin asks a dozen times, and mostly there are none.</summary>
    List<ChallengeTask> TasksOf(ChallengeType type)
    {
        List<ChallengeTask>? found = null;
        foreach (var task in taskList)
            if (task.subject == type)
                (found ??= []).Add(task);
        return found ?? none;
    }

    /// <summary>Observers may register and remove tasks; what they store reaches the disk in one write with the completion.</summary>
    /// <param name="update">Answers whether it has completed the task.</param>
    void Walk<T>(List<ChallengeTask> tasks, T value, Func<ChallengeTask, T, bool> update)
    {
        if (tasks.Count == 0) return;
        using var write = Prefs.InOneWrite();

        foreach (var task in tasks)
        {
            if (!taskList.Contains(task)) continue;
            var before = (task.progress, task.extra);
            var completed = update(task, value);
            if (before != (task.progress, task.extra)) storeData();
            if (completed) NotificationCenter.Post(task.notif, this, new() { [TaskKey] = task });
        }
    }

    void Load()
    {
        if (!Prefs.HasKey(TasksKey)) return;
        StoredFields.Load(this);
        StoredFields.Load(Streak);

        if (Json.Deserialize(Prefs.GetString(TasksKey)) is not List<object?> stored)
        {
            Log.Warn($"The stored value \"{TasksKey}\" is no list of tasks; the tracker begins without any.");
            return;
        }

        foreach (var entry in stored)
        {
            if (ChallengeTask.deserialize(entry) is { } task) taskList.Add(task);
            else Log.Warn($"A stored task can't be read and is skipped: {Json.Serialize(entry)}");
        }

        foreach (var task in taskList) nextId = Math.Max(nextId, task.id + 1);
    }

    void storeData()
    {
        if (App.Player.IsOnlyMeasured) return;
        Prefs.SetString(TasksKey, Json.Serialize(taskList.ConvertAll(task => task.serialize())));
        StoredFields.Save(this);
        StoredFields.Save(Streak);
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
