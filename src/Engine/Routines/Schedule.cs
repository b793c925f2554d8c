/*
 * Routines run inside Start or Continue until their next wait, and Park then files them in the
 * list for that wait. Run takes what is due out of a list into the shared "due" list and only then
 * executes it, so whatever is filed meanwhile waits for a later run. Entries are called off by
 * flags (Gone, or IsDone of the routine) and drop out of their list at its next run.
 */
using System.Collections;

namespace Brightwin.Engine;

/// <summary>Holds all routines that wait and all calls to come, and runs what is due in the order in which it began to wait.</summary>
sealed class Schedule(World world)
{
    readonly List<Parked> frameWaits = [], endWaits = [], fixedWaits = [];

    // What the present step still has to run; it can be called off until its turn comes.
    readonly List<Parked> due = [];

    // Routines in the middle of a step, the innermost last.
    readonly List<Routine> stepping = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        Continue(routine);
        return routine;
    }

    /// <param name="spare">An entry that nothing refers to any more; a routine that steps in every frame gets by with one.</param>
    void Continue(Routine routine, Parked? spare = null)
    {
        if (routine.IsDone) return;
        // While listed here the routine can be stopped by StopRoutines from within its own step;
        // Step then closes it once the step returns.
        stepping.Add(routine);
        var goesOn = routine.Step(out var next);
        stepping.RemoveAt(stepping.Count - 1);
        if (goesOn)
        {
            Park(routine, next, spare);
            return;
        }
        if (routine.TakeWaiting() is not { } waiting) return;
        foreach (var other in waiting)
        {
            if (other.Gone) continue;
            // The same entry also stands in frameWaits; the flag keeps it from running a second
            // time there.
            other.Gone = true;
            Continue(other.Routine!);
        }
    }

    void Park(Routine routine, object? next, Parked? spare)
    {
        // The inner iterator runs to its first wait right here; if it ends at once, the outer
        // routine still waits until a later frame.
        if (next is IEnumerator inner) next = routine.Inner = Start(routine.Owner!, inner);
        if (routine.IsDone) return;
        var parked = spare ?? new Parked { Routine = routine };
        (parked.Until, parked.Since, parked.Gone) = (next, world.Frame, false);
        switch (next)
        {
            case Wait.ForFrameEnd:
                endWaits.Add(parked);
                return;
            case Wait.ForFixedStep:
                fixedWaits.Add(parked);
                return;
            case Wait.ForSeconds seconds:
                parked.Due = world.Now + seconds.Length;
                break;
            case Wait.ForRealSeconds seconds:
                parked.Due = world.RealNow + seconds.Length;
                break;
            case Routine { IsDone: false } other:
                other.AddWaiting(parked);
                break;
        }
        // Waits for another routine are filed here too, so that one stopped between steps, which
        // never hands over its waiting list, is noticed by IsDue.
        frameWaits.Add(parked);
    }

    public void Call(Component owner, string method, float delay, float repeat) =>
        frameWaits.Add(new Parked { Owner = owner, Method = method, Due = world.Now + delay, Repeat = repeat, Since = world.Frame });

    public bool IsCallWaiting(Component owner, string? method) =>
        frameWaits.Exists(e => e.IsCallOf(owner, method)) || due.Exists(e => e.IsCallOf(owner, method));

    public void CancelCalls(Component owner, string? method)
    {
        foreach (var parked in frameWaits)
            if (parked.IsCallOf(owner, method)) parked.Gone = true;
        foreach (var parked in due)
            if (parked.IsCallOf(owner, method)) parked.Gone = true;
    }

    public void StopRoutines(Component owner)
    {
        Stop(frameWaits, owner);
        Stop(endWaits, owner);
        Stop(fixedWaits, owner);
        Stop(due, owner);
        foreach (var routine in stepping)
            if (ReferenceEquals(routine.Owner, owner)) routine.Stop();
    }

    // By index: the "finally" blocks of a stopped routine may start others.
    static void Stop(List<Parked> all, Component owner)
    {
        // Count is read anew each round, so routines appended meanwhile are visited too.
        for (var i = 0; i < all.Count; i++)
            if (!all[i].Gone && all[i].Routine is { } routine && ReferenceEquals(routine.Owner, owner)) routine.Stop();
    }

    public void RunDue() => Run(frameWaits, all: false);

    public void RunFixed() => Run(fixedWaits, all: true);

    public void RunFrameEnd() => Run(endWaits, all: true);

    void Run(List<Parked> from, bool all)
    {
        var kept = 0;
        var count = from.Count;
        for (var i = 0; i < count; i++)
        {
            var parked = from[i];
            if (parked.Gone || parked.Routine is { IsDone: true }) continue;
            // Since holds an entry back until a later frame, so even a delay of 0 does not run in
            // the frame of the call.
            if (all || (parked.Since < world.Frame && IsDue(parked))) due.Add(parked);
            else from[kept++] = parked;
        }
        // Conditions may have appended entries while they were asked; with count 4 and kept 1,
        // only places 1 to 3 go and later ones move up.
        from.RemoveRange(kept, count - kept);
        for (var i = 0; i < due.Count; i++)
        {
            var parked = due[i];
            if (parked.Gone) continue;
            if (parked.Routine is { } routine)
            {
                parked.Gone = true;
                // Only an entry that waited for null is reused: one that waited for a routine may
                // still be in its waiting list, where clearing Gone would revive it.
                Continue(routine, spare: parked.Until is null ? parked : null);
            }
            else Ring(parked);
        }
        due.Clear();
    }

    bool IsDue(Parked parked) => parked switch
    {
        { Routine: null } or { Until: Wait.ForSeconds } => world.Now >= parked.Due && world.TimeScale > 0,
        { Until: Wait.ForRealSeconds } => world.RealNow >= parked.Due,
        { Until: Wait.ForCondition condition } => IsMet(condition),
        { Until: Routine other } => other.IsDone,
        { Until: Operation operation } => operation.IsDone,
        _ => true,
    };

    static bool IsMet(Wait.ForCondition condition)
    {
        try
        {
            return condition.Met();
        }
        catch (Exception e)
        {
            Log.Exception(e, "the condition that a routine waits for");
            // Counts as met, so the routine goes on instead of failing again in each frame.
            return true;
        }
    }

    void Ring(Parked call)
    {
        if (call.Owner!.Destroyed) return;
        if (call.Repeat > 0)
        {
            // Counted from the last due time, not from now: due at 10 with repeat 0.5 but run at
            // 10.2, it comes next at 10.5. Filing it before the call lets the method cancel its
            // own repetition.
            call.Due += call.Repeat;
            call.Since = world.Frame;
            frameWaits.Add(call);
        }
        else call.Gone = true;
        Messages.Call(call.Owner, call.Method);
    }
}
