/*
 * Plays tweens and calls on one timeline, itself a tween. The adding methods sort parts by start
 * time and stretch the length. Each step then reaches Show, which turns the part of the way into
 * seconds and walks the parts forward or back from the time shown last. Every tween is given its
 * time relative to its own start, so it reads its start value only when reached.
 */
namespace Brightwin.Engine;

/// <summary>Tweens, pauses and calls one after another, moved as one tween.</summary>
public sealed class Sequence(EngineObject? target = null) : Tween(target, 0, Engine.Ease.Linear)
{
    sealed class Part
    {
        public double From;
        public Tween? Tween;
        public Action? Call;
        public bool Called;
    }

    readonly List<Part> parts = [];
    /// <summary>
    /// After Add of 1 s and With of 2 s, end is 2 and latest 0: the next Add begins at 2, the next
    /// With at 0.
    /// </summary>
    double end, latest, now;

    /// <summary>Adds a tween behind everything so far.</summary>
    public Sequence Add(Tween tween) => Place(end, tween);

    /// <summary>Adds a tween that begins together with the one added last.</summary>
    public Sequence With(Tween tween) => Place(latest, tween);

    /// <summary>Adds a tween that begins at a time of the sequence.</summary>
    public Sequence At(float seconds, Tween tween) => Place(seconds, tween);

    public Sequence Wait(float seconds)
    {
        GrowTo(end + Math.Max(seconds, 0));
        return this;
    }

    /// <summary>Adds a call behind everything so far.</summary>
    public Sequence Call(Action action)
    {
        Insert(new() { From = end, Call = action });
        return this;
    }

    Sequence Place(double from, Tween tween)
    {
        if (float.IsInfinity(tween.TotalLength)) throw new ArgumentException("An endless tween cannot be part of a sequence: nothing would come after it.");
        // Makes the tween step drop it from its list, so only the sequence moves it.
        tween.InSequence = true;
        latest = from;
        Insert(new() { From = from, Tween = tween });
        // Reads the length once: a delay or loop set on the tween afterwards does not push back
        // what follows.
        GrowTo(from + tween.TotalLength);
        return this;
    }

    /// <summary>
    /// Parts with equal start times keep the order in which they were added.
    /// </summary>
    void Insert(Part part)
    {
        var at = parts.Count;
        while (at > 0 && parts[at - 1].From > part.From) at--;
        parts.Insert(at, part);
    }

    void GrowTo(double length)
    {
        end = Math.Max(end, length);
        Length = (float)end;
    }

    protected override void Begin() { }

    protected override void Show(float part)
    {
        var to = part >= 1 ? end : Math.Max(part, 0) * end;
        if (to >= now) GoForward(to);
        else GoBack(to);
        now = to;
    }

    void GoForward(double to)
    {
        for (var i = 0; i < parts.Count && parts[i].From <= to + Grain && !IsStopped; i++)
        {
            var part = parts[i];
            if (part.Tween is { IsDone: false }) Move(part.Tween, to - part.From);
            if (part.Call is null || part.Called) continue;
            // Marked before the call, so one that throws is not repeated in the next step.
            part.Called = true;
            try
            {
                part.Call();
            }
            catch (Exception e)
            {
                Log.Exception(e, "a call in a sequence");
            }
        }
    }

    void GoBack(double to)
    {
        // Latest first, so that where tweens change the same value, the earliest has the last
        // word.
        for (var i = parts.Count - 1; i >= 0 && !IsStopped; i--)
        {
            var part = parts[i];
            // Going back runs no calls, but lets those passed run again on the way forward.
            if (part.From > to) part.Called = false;
            if (part.Tween is { } tween && part.From < now && part.From + tween.TotalLength > to) Move(tween, Math.Max(to - part.From, 0));
        }
    }

    static void Move(Tween tween, double to)
    {
        if (tween.IsStopped || tween.IsLost) return;
        try
        {
            tween.GoTo(to);
        }
        catch (Exception e)
        {
            Log.Exception(e, "a tween in a sequence");
            tween.Stop();
        }
    }

    protected override void Rewind()
    {
        now = 0;
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            parts[i].Called = false;
            if (parts[i].Tween is { IsLost: false } tween) tween.Restart();
        }
    }

    internal override void StopFor(EngineObject target)
    {
        base.StopFor(target);
        foreach (var part in parts) part.Tween?.StopFor(target);
    }
}
