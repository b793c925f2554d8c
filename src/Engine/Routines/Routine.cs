using System.Collections;

namespace Brightwin.Engine;

/// <summary>An iterator method that runs in steps, on behalf of a component.</summary>
public sealed class Routine
{
    readonly IEnumerator steps;
    internal readonly Component? Owner;
    List<Parked>? waiting;
    bool inStep;

    internal Routine(Component? owner, IEnumerator steps) => (Owner, this.steps) = (owner, steps);

    internal static Routine Ended() => new(null, Array.Empty<object>().GetEnumerator()) { IsDone = true };

    public bool IsDone { get; private set; }

    /// <summary>The iterator that this routine waits for, which ends with it.</summary>
    internal Routine? Inner { get; set; }

    /// <summary>Ends the routine; the step that runs now still comes to its end.</summary>
    public void Stop()
    {
        if (IsDone) return;
        IsDone = true;
        Inner?.Stop();
        if (!inStep) Close();
    }

    /// <summary>Runs to the next wait and answers what it waits for.</summary>
    internal bool Step(out object? next)
    {
        next = null;
        inStep = true;
        var more = false;
        try
        {
            more = steps.MoveNext();
            if (more) next = steps.Current;
        }
        catch (Exception e)
        {
            Log.Exception(e, Owner == null ? "routine" : Owner.Object.Path + " " + steps.GetType().Name);
        }
        inStep = false;
        if (IsDone)
        {
            Close();
            return false;
        }
        if (more) return true;
        IsDone = true;
        return false;
    }

    // A routine that is stopped half-way still runs its "finally" blocks.
    void Close()
    {
        try
        {
            (steps as IDisposable)?.Dispose();
        }
        catch (Exception e)
        {
            Log.Exception(e, "routine " + steps.GetType().Name);
        }
    }

    /// <summary>Has a waiting routine go on in the very step in which this one ends.</summary>
    internal void AddWaiting(Parked other) => (waiting ??= []).Add(other);

    internal List<Parked>? TakeWaiting()
    {
        var all = waiting;
        waiting = null;
        return all;
    }
}
