using System.Collections;

namespace Brightwin;

/// <summary>Does pieces of work one after another, each in a frame of its own. What still waits when its scene goes is never done.</summary>
public sealed class GameThreadingHandler : MonoSingletonSelfGenerating<GameThreadingHandler>
{
    const string TAG = "[GameThreadingHandler]";

    readonly Queue<GameTask> pendingTasks = [];

    /// <summary>The work that was taken last.</summary>
    public GameTask? Task { get; private set; }

    /// <summary>Logs what joins and what runs.</summary>
    public bool Debugging { private get; set; } = true;

    public void Execute(Action<object?[]>? function, params object?[] parameters) => Execute(function, null, null, parameters);

    /// <param name="successEvent">Called after the work.</param>
    /// <param name="failedEvent">Gets what the work threw; the next one runs all the same.</param>
    public void Execute(Action<object?[]>? function, Action? successEvent, Action<Exception>? failedEvent, params object?[] parameters)
    {
        if (function is null) return;
        var task = GameTask.getInstance(function, successEvent, failedEvent, parameters);
        task.Debugging = Debugging;
        Tell($"Adding function {task} to queue for execution");
        pendingTasks.Enqueue(task);
    }

    protected override void OnUpdate()
    {
        if (Task is { State: not GameTask.StateHandler.Finished } || !pendingTasks.TryDequeue(out var next)) return;
        Task = next;
        StartRoutine(RunInNextFrame(next));
    }

    IEnumerator RunInNextFrame(GameTask task)
    {
        Tell($"Running coroutine for task {task}");
        yield return null;
        task.Invoke();
        Tell($"Finished running coroutine for task {task}");
    }

    void Tell(string what)
    {
        if (Debugging) Log.Info($"{TAG} {what}");
    }
}
