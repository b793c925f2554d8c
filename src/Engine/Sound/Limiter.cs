namespace Brightwin.Engine;

/// <summary>
/// Keeps the sum of many sounds below full scale. It knows each sample a moment before the player hears it, and lets all of it step back
/// in time: whatever is cut off or bent instead crackles, and rises again between two samples.
/// </summary>
sealed class Limiter
{
    /// <summary>Pairs by which the sound comes later: a thousandth of a second and a half.</summary>
    internal const int Ahead = 64;

    const float Highest = 0.75f, SecondsBack = 0.08f;

    static readonly float back = 1 - MathF.Exp(-1 / (SecondsBack * Speaker.Rate));

    // rings of the same length: the waiting pairs, how loud each may be, and how loud all was then
    readonly float[] left = new float[Ahead], right = new float[Ahead], allowed = Ones(), levels = Ones();
    double sum = Ahead;
    float level = 1, least = 1;
    int at, leastLasts;

    /// <summary>Takes pairs of left and right samples, and puts those in their place that came a moment earlier.</summary>
    public void Apply(Span<float> pairs)
    {
        for (var i = 0; i < pairs.Length; i += 2)
        {
            var loud = Math.Max(Height(left, pairs[i]), Height(right, pairs[i + 1]));
            Allow(loud > Highest ? Highest / loud : 1);
            level = Math.Min(least, level + (1 - level) * back);
            // their average falls evenly, and is down when the loud sample comes
            sum += level - levels[at];
            levels[at] = level;
            var heard = (float)(sum / Ahead);
            (pairs[i], left[at]) = (left[at] * heard, pairs[i]);
            (pairs[i + 1], right[at]) = (right[at] * heard, pairs[i + 1]);
            at = Before(-1);
        }
    }

    static float[] Ones() => [.. Enumerable.Repeat(1f, Ahead)];

    int Before(int samples) => (at - samples) & (Ahead - 1);

    /// <summary>Of the next sample, or of the wave between the two before it.</summary>
    float Height(float[] side, float next)
    {
        var between = (9 * (side[Before(1)] + side[Before(2)]) - next - side[Before(3)]) / 16;
        return Math.Max(Math.Abs(next), Math.Abs(between));
    }

    /// <summary>Keeps the least of what the waiting samples allow.</summary>
    void Allow(float most)
    {
        allowed[at] = most;
        if (most <= least) (least, leastLasts) = (most, Ahead);
        else if (--leastLasts <= 0) FindLeast();
    }

    void FindLeast()
    {
        least = 1;
        for (var ago = 0; ago < Ahead; ago++)
            if (allowed[Before(ago)] < least) (least, leastLasts) = (allowed[Before(ago)], Ahead - ago);
    }
}
