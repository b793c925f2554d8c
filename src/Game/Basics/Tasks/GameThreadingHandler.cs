using System.Collections;

namespace Brightwin;

/// <summary>Runs queued tasks one after another, at most one in two frames.</summary>
public sealed class GameThreadingHandler : MonoSingletonSelfGenerating<GameThreadingHandler>
{
    const string Tag = "[GameThreadingHandler]";

    readonly Queue<GameTask> pendingTasks = new();

    public GameTask? Task { get; private set; }

    public bool Debugging { get; set; } = true;

    public void Execute(Action<object?[]> function, params object?[] parameters) => Execute(function, null, null, parameters);

    public void Execute(Action<object?[]> function, Action? successEvent, Action<Exception>? failedEvent, params object?[] parameters)
    {
        var task = new GameTask(function, successEvent, failedEvent, parameters) { Debugging = Debugging };
        if (Debugging) Log.Info($"{Tag} Adding function {task} to queue for execution");
        pendingTasks.Enqueue(task);
    }

    protected override void OnUpdate()
    {
        if (pendingTasks.Count == 0 || Task is { State: not StateHandler.Finished }) return;
        Task = pendingTasks.Dequeue();
        if (Debugging) Log.Info($"{Tag} Running coroutine for task {Task}");
        StartRoutine(RunTask(Task));
    }

    IEnumerator RunTask(GameTask task)
    {
        yield return null;
        task.Invoke();
        if (Debugging) Log.Info($"{Tag} Finished running coroutine for task {task}");
    }
}
