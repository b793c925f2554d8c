namespace Brightwin.Painting;

/// <summary>The instruments.</summary>
static class Voices
{
    public static double Pitch(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    public static float Wave(double turns) => MathF.Sin((float)((turns - Math.Floor(turns)) * Math.Tau));

    public static float Fade(double power) => MathF.Exp((float)power);

    public static Tone Bell(double pitch, double decay = 5) => time =>
        Fade(-decay * time) * Math.Min(1, (float)time * 900)
        * (Wave(pitch * time + 0.9 * Fade(-9 * time) * Wave(pitch * 3.5 * time))
            + 0.35f * Fade(-decay * time) * Wave(pitch * 2.76 * time)
            + 0.18f * Fade(-decay * 2 * time) * Wave(pitch * 5.4 * time));

    public static Tone Pad(double pitch, double length) => time =>
    {
        var swell = Math.Min(1, time / 0.12) * Math.Min(1, (length - time) / 0.25);
        if (swell <= 0) return 0;
        return (float)swell * (0.5f * Wave(pitch * time) + 0.5f * Wave(pitch * 1.004 * time) + 0.24f * Wave(pitch * 2 * time) + 0.12f * Wave(pitch * 2.996 * time));
    };

    public static Tone Brass(double pitch, double length) => time =>
    {
        var blow = Math.Min(1, time / 0.025) * Math.Min(1, Math.Max(0, (length - time) / 0.08));
        var bright = 0.5f + 0.45f * (float)Math.Min(1, time / 0.06);
        var turns = pitch * time + 0.00045 * pitch * Wave(5.5 * time) * Math.Min(1, time * 3);
        var sum = 0f;
        var strength = 1f;
        for (var overtone = 1; overtone < 9; overtone++)
        {
            sum += strength / overtone * Wave(turns * overtone);
            strength *= bright;
        }
        return (float)blow * sum * 0.7f;
    };

    public static Tone Flute(double pitch, double length, SteadyNoise chance) => time =>
    {
        var blow = Math.Min(1, time / 0.05) * Math.Min(1, Math.Max(0, (length - time) / 0.1));
        var turns = pitch * time + 0.0008 * pitch * Wave(5 * time) * Math.Min(1, time * 2);
        return (float)blow * (Wave(turns) + 0.22f * Wave(2 * turns) + 0.08f * Wave(3 * turns) + 0.05f * chance.Next());
    };

    /// <summary>A held note out of overtones of these strengths; a second voice, a little out of tune, makes it shimmer.</summary>
    public static Tone Held(double pitch, double length, double attack, double detune, params float[] overtones) => time =>
    {
        var swell = Math.Min(1, time / attack) * Math.Clamp((length - time) / 0.07, 0, 1);
        var sum = 0f;
        for (var i = 0; i < overtones.Length; i++) sum += overtones[i] * (Wave(pitch * (i + 1) * time) + Wave(pitch * (1 + detune) * (i + 1) * time));
        return (float)swell * sum / 2;
    };

    /// <summary>A struck bar of wood.</summary>
    public static Tone Mallet(double pitch) => time =>
        Math.Min(1, (float)time * 900) * (Fade(-9 * time) * Wave(pitch * time) + 0.4f * Fade(-30 * time) * Wave(pitch * 4 * time));

    /// <param name="held">A long note dies away more slowly.</param>
    public static Tone Bass(double pitch, double held = 0.5) => time =>
        (float)Math.Clamp((held - time) / 0.06, 0, 1) * Fade(-Math.Min(3.2, 2 / held) * time) * Math.Min(1, (float)time * 400) * MathF.Tanh(1.8f * (Wave(pitch * time) + 0.4f * Wave(2 * pitch * time) + 0.15f * Wave(3 * pitch * time)));

    public static float Kick(double time) => Fade(-9 * time) * Wave(48 * time + 4.25 * (1 - Fade(-28 * time))) + 0.3f * Fade(-300 * time);

    public static Tone Tom(double pitch) => time => Fade(-7 * time) * Wave(pitch * time + 1.4 * (1 - Fade(-22 * time)));

    /// <summary>
    /// Noise that dies away; the sharper, the less of its low part is left. Nobody hears its highest part, whose waves only
    /// rise far above the samples.
    /// </summary>
    public static Tone Noise(SteadyNoise chance, double decay, float sharpness)
    {
        float kept = 0, last = 0;
        return time =>
        {
            var (next, before) = (chance.Next(), kept);
            kept = sharpness * (kept + next - last);
            last = next;
            return (kept + before) / 2 * Fade(-decay * time);
        };
    }

    /// <summary>Air that rushes by, louder and brighter to the middle of its length.</summary>
    public static Tone Swoosh(SteadyNoise chance, double length)
    {
        float low = 0, lower = 0;
        return time =>
        {
            var swell = MathF.Sin((float)(Math.Min(1, time / length) * Math.PI));
            low += (0.03f + 0.32f * swell * swell) * (chance.Next() - low);
            lower += 0.02f * (low - lower);
            return (low - lower) * swell * 1.6f;
        };
    }

    /// <summary>A plucked string: noise going round in a loop of the pitch's length, softened each time.</summary>
    public static Tone Pluck(SteadyNoise chance, double pitch, float brightness = 0.5f, float hold = 0.996f)
    {
        var period = Tape.Rate / pitch + 0.5;
        var length = Math.Max(2, (int)(period - 0.1));
        // an all-pass keeps high strings in tune, whose period is no whole number of samples
        var rest = (float)(period - length);
        var pass = (1 - rest) / (1 + rest);
        var loop = new float[length];
        var soft = 0f;
        for (var i = 0; i < length; i++) loop[i] = soft += brightness * (chance.Next() - soft);
        var mean = loop.Average();
        for (var i = 0; i < length; i++) loop[i] -= mean;

        var at = 0;
        float lastIn = 0, lastOut = 0, lastHeard = 0, centred = 0;
        return _ =>
        {
            var next = at + 1 == length ? 0 : at + 1;
            var heard = loop[at];
            var averaged = hold * 0.5f * (heard + loop[next]);
            lastOut = pass * (averaged - lastOut) + lastIn;
            lastIn = averaged;
            loop[at] = lastOut;
            at = next;
            // what lies to one side dies away last of all
            centred = heard - lastHeard + 0.995f * centred;
            lastHeard = heard;
            return centred * 1.6f;
        };
    }
}
