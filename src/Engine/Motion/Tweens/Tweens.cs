namespace Brightwin.Engine;

/// <summary>Tweens of plain values, and what concerns all tweens of an object.</summary>
public static class Tweens
{
    /// <summary>Hands on a number that moves from one value to another.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> show) => Value(() => from, to, seconds, show);

    /// <summary>Hands on a number that moves from a start which is asked for when the movement begins.</summary>
    public static Tween Value(Func<float> from, float to, float seconds, Action<float> show) =>
        new ValueTween<Action<float>, float>(show, seconds, _ => from(), static (show, value) => show(value), to, Mix.Floats);

    public static Tween Value(double from, double to, float seconds, Action<double> show) =>
        new ValueTween<Action<double>, double>(show, seconds, _ => from, static (show, value) => show(value), to, Mix.Doubles);

    /// <summary>Does nothing for a while, then what is asked of it with "Then".</summary>
    public static Tween Pause(float seconds) => Value(0f, 1f, seconds, static _ => { });

    /// <summary>Ends all tweens of an object or a component where they stand, without end values and callbacks.</summary>
    public static void StopTweens(this EngineObject target)
    {
        var all = Motion.Current.Tweens;
        for (var i = 0; i < all.Count; i++) all[i].StopFor(target);
    }

    /// <summary>Brings all tweens of an object or a component to their end values now, and calls back.</summary>
    public static void CompleteTweens(this EngineObject target)
    {
        var all = Motion.Current.Tweens;
        var count = all.Count;
        for (var i = 0; i < count; i++)
            if (ReferenceEquals(all[i].Target, target) && !all[i].InSequence) all[i].Complete();
    }

    public static bool IsTweening(this EngineObject target)
    {
        var all = Motion.Current.Tweens;
        for (var i = 0; i < all.Count; i++)
            if (!all[i].IsDone && ReferenceEquals(all[i].Target, target)) return true;
        return false;
    }
}
