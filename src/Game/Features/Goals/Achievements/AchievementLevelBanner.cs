/*
 * Turns each task-completed note into a queued toast and, once the toast queue reports that it is
 * done, queues one more for the first open task. The manager class only files requests, with the
 * task in their data under one of two keys. The banner class later reads that task back and looks
 * up its level and number on the ladder.
 */
using static Brightwin.ToastNotificationManager;

namespace Brightwin;

/// <summary>Asks for a toast for each completed task, and after them for one with the next open task. The queue's filter decides whether they show.</summary>
public sealed class AchievementBasedLevelingUIManager : Component
{
    /// <summary>Those that have been told of.</summary>
    readonly HashSet<AchievementTask> completedTasks = [];

    /// <summary>Tells of all tasks anew.</summary>
    public void ClearGroups() => completedTasks.Clear();

    protected override void OnCreate() => NotificationCenter.Observe(this, AchievementLevelingManager.OnTaskCompleted);

    void OnTaskCompleted(Notification note)
    {
        // A reset posts this note without a task and is passed over. Add comes last, so a task
        // counts as told of only when there is a queue to take it.
        if (note.Get<AchievementTask>(AchievementLevelingManager.TaskKey) is not { } task || ToastNotificationManager.Instance is not { } toasts || !completedTasks.Add(task)) return;
        // Removing before adding keeps a single subscription when several tasks complete before
        // the queue ends.
        toasts.onNotifsComplete -= AnnounceNextTask;
        toasts.onNotifsComplete += AnnounceNextTask;
        toasts.AddNotificationToQueue(new(this, ACHIEVEMENT, note.data), PRIORITY_LAST);
    }

    void AnnounceNextTask()
    {
        var toasts = ToastNotificationManager.Instance!;
        toasts.onNotifsComplete -= AnnounceNextTask;
        // The ladder may have moved up by now, so the open task can belong to the next level; at
        // the top there is none.
        if (AchievementLevelingManager.Instance?.LevelInProgress.tasks.Find(task => !task.completed) is { } open)
            toasts.AddNotificationToQueue(new(this, ACHIEVEMENT, new() { [AchievementLevelBanner.OpenKey] = open }), PRIORITY_LAST + PRIORITY_SHIFTBACK);
    }
}

/// <summary>The toast of an achievement task, done or open.</summary>
public sealed class AchievementLevelBanner : QueuedToast, HasSample
{
    public const string OpenKey = "incomplete";

    public Label descriptionLabel, indexLabel;
    public AchievementLevelIcon levelIcon;
    public SceneObject checkMark;

    static AchievementLevelingManager Ladder => AchievementLevelingManager.Instance!;

    public override void Setup(Notification request)
    {
        if ((request.Get<AchievementTask>(AchievementLevelingManager.TaskKey) ?? request.Get<AchievementTask>(OpenKey)) is { } task) Show(task);
    }

    public void FillWithSample() => Show(Ladder.LevelInProgress.tasks[0]);

    void Show(AchievementTask task)
    {
        var level = Ladder.LevelIndexOfTask(task);
        checkMark.SetActive(task.completed);
        descriptionLabel.text = task.GetDescriptionForTask();
        // A task third in its level has index 2 and shows "3."; one found in no level shows "1.".
        indexLabel.text = $"{Ladder.GetDefinitionForIndex(level).IndexOfTask(task) + 1}.";
        levelIcon.SetLevel(level < 0 ? Ladder.CurrentLevelIndex : level);
    }
}
