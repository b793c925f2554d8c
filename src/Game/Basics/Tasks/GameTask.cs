using System.Diagnostics;

namespace Brightwin;

public enum StateHandler { Idle, Running, Finished }

/// <summary>A piece of work for the task queue, with what to do after it.</summary>
public sealed class GameTask(Action<object?[]> task, Action? successEvent, Action<Exception>? failedEvent, object?[] parameters)
{
    const string Tag = "[GameTask]";

    public StateHandler State { get; private set; }

    public bool Debugging { get; set; } = true;

    public static GameTask getInstance(Action<object?[]> task, params object?[] parameters) => new(task, null, null, parameters);

    public void Invoke()
    {
        Tell(": Invoking task.");
        State = StateHandler.Running;
        var watch = Stopwatch.StartNew();
        try
        {
            task(parameters);
        }
        catch (Exception e)
        {
            Tell($": Invoke failed. Finished task in {watch.Elapsed.TotalSeconds:0.###} seconds.");
            Log.Error($"{Tag} Function > {this} : Invoke failed. {e}");
            State = StateHandler.Finished;
            failedEvent?.Invoke(e);
            return;
        }
        Tell($": Invoke successful. Finished task in {watch.Elapsed.TotalSeconds:0.###} seconds.");
        State = StateHandler.Finished;
        successEvent?.Invoke();
    }

    void Tell(string what)
    {
        if (Debugging) Log.Info($"{Tag} Function > {this} {what}");
    }

    public override string ToString() =>
        $"{task.Method.Name}( {string.Concat(parameters.Select(p => (p?.GetType().Name ?? "null") + " "))});";
}
