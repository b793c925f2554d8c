/*
 * Holds a delegate with its parameters and two optional callbacks, so that it can be queued now
 * and run later. GameThreadingHandler gets one from getInstance, sets Debugging, and calls Invoke
 * in the frame after it took the task from its queue. It reads State to learn when the next task
 * may start, so Invoke has to reach Finished whether the work succeeds or throws.
 */
using System.Globalization;
using System.Diagnostics;

namespace Brightwin;

/// <summary>A piece of work for the game's own thread, and who hears how it went.</summary>
public sealed class GameTask
{
    const string TAG = "[GameTask]";

    readonly Action<object?[]>? task;
    readonly object?[] parameters;
    readonly Action? successEvent;
    readonly Action<Exception>? failedEvent;

    GameTask(Action<object?[]>? task, Action? successEvent, Action<Exception>? failedEvent, object?[] parameters) =>
        (this.task, this.successEvent, this.failedEvent, this.parameters) = (task, successEvent, failedEvent, parameters);

    public enum StateHandler { Idle, Running, Finished }

    public StateHandler State { get; private set; }

    /// <summary>Logs how the work goes; a failure is always logged.</summary>
    public bool Debugging { private get; set; } = true;

    public static GameTask getInstance(Action<object?[]>? task, params object?[] parameters) => new(task, null, null, parameters);

    public static GameTask getInstance(Action<object?[]>? task, Action? successEvent, Action<Exception>? failedEvent, params object?[] parameters) =>
        new(task, successEvent, failedEvent, parameters);

    /// <summary>Does the work. A failure goes no further than the log and who asked to hear of it.</summary>
    public void Invoke()
    {
        // Without work the state stays Idle and neither callback is called.
        if (task is null) return;
        Tell("Invoking task.");
        State = StateHandler.Running;
        var began = Stopwatch.GetTimestamp();
        string Seconds() => Stopwatch.GetElapsedTime(began).TotalSeconds.ToString(CultureInfo.InvariantCulture);
        try
        {
            task(parameters);
        }
        catch (Exception e)
        {
            Tell($"Invoke failed. Finished task in {Seconds()} seconds.");
            Log.Exception(e, $"{TAG} Function > {this} : Invoke failed. ");
            // Set before the callback, so that one which throws can't hold up a queue waiting for
            // this state.
            State = StateHandler.Finished;
            failedEvent?.Invoke(e);
            return;
        }
        Tell($"Invoke successful. Finished task in {Seconds()} seconds.");
        State = StateHandler.Finished;
        // Stands outside the try: what this callback throws goes to the caller of Invoke, and
        // failedEvent doesn't hear of it.
        successEvent?.Invoke();
    }

    /// <summary>
    /// Gives the types of the parameters, not their values; a null leaves only a space.
    /// </summary>
    public override string ToString() => $"{task?.Method.Name}( {string.Concat(parameters.Select(value => value?.GetType().Name + " "))});";

    void Tell(string what)
    {
        if (Debugging) Log.Info($"{TAG} Function > {this} : {what}");
    }
}
