namespace Brightwin.Engine;

/// <summary>How a movement speeds up and slows down.</summary>
public enum Ease
{
    Linear,
    QuadIn, QuadOut, QuadInOut,
    CubicIn, CubicOut, CubicInOut,
    QuartIn, QuartOut, QuartInOut,
    ExpoIn, ExpoOut, ExpoInOut,
    CircIn, CircOut, CircInOut,
    BackIn, BackOut, BackInOut,
    ElasticIn, ElasticOut, ElasticInOut,
    BounceIn, BounceOut, BounceInOut,
}

/// <summary>Works out eases: from the part of the time that has passed to the part of the way.</summary>
public static class Easing
{
    /// <summary>Makes "Back" eases swing past their end by a tenth of the way.</summary>
    public const float Overshoot = 1.70158f;

    /// <summary>The place on the way, 0 to 1 and for some eases beyond; overshoot counts for "Back" eases only.</summary>
    public static float At(this Ease ease, float t, float overshoot = Overshoot)
    {
        if (ease == Ease.Linear) return t;
        if (t <= 0) return 0;
        if (t >= 1) return 1;

        var family = (Ease)(((int)ease - 1) / 3 * 3 + 1);
        return (((int)ease - 1) % 3) switch
        {
            0 => In(family, t, overshoot),
            1 => 1 - In(family, 1 - t, overshoot),
            _ => BothWays(family, t, overshoot),
        };
    }

    static float BothWays(Ease family, float t, float overshoot)
    {
        if (family == Ease.BackIn) overshoot *= 1.525f;
        return t < 0.5f ? In(family, t * 2, overshoot) / 2 : 1 - In(family, 2 - t * 2, overshoot) / 2;
    }

    static float In(Ease family, float t, float overshoot) => family switch
    {
        Ease.QuadIn => t * t,
        Ease.CubicIn => t * t * t,
        Ease.QuartIn => t * t * t * t,
        Ease.ExpoIn => MathF.Pow(2, 10 * (t - 1)) - 0.001f * (1 - t),
        Ease.CircIn => 1 - MathF.Sqrt(1 - t * t),
        Ease.BackIn => t * t * ((overshoot + 1) * t - overshoot),
        Ease.ElasticIn => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - 0.075f) * MathF.Tau / 0.3f),
        Ease.BounceIn => 1 - Bounce(1 - t),
        _ => t,
    };

    static float Bounce(float t)
    {
        const float strength = 7.5625f;
        if (t < 1 / 2.75f) return strength * t * t;
        if (t < 2 / 2.75f) return strength * (t -= 1.5f / 2.75f) * t + 0.75f;
        if (t < 2.5f / 2.75f) return strength * (t -= 2.25f / 2.75f) * t + 0.9375f;
        return strength * (t -= 2.625f / 2.75f) * t + 0.984375f;
    }
}
