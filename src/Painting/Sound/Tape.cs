namespace Brightwin.Painting;

/// <summary>A voice: the sample at that time since its note began, in seconds.</summary>
delegate float Tone(double time);

/// <summary>A stereo tape of a fixed length on which voices are laid.</summary>
sealed class Tape(double seconds)
{
    public const int Rate = 44100;

    readonly float[] left = new float[(int)(seconds * Rate)];
    readonly float[] right = new float[(int)(seconds * Rate)];

    public SteadyNoise Chance { get; } = new(12345);

    /// <summary>Loops run past their end into their own start, so that they have no seam.</summary>
    public bool Loop { get; init; }

    /// <param name="at">Start in seconds.</param>
    /// <param name="length">How long the voice is heard.</param>
    /// <param name="pan">-1 is left, 1 is right.</param>
    public Tape Add(double at, double length, Tone voice, float gain = 1, float pan = 0)
    {
        var start = (int)(at * Rate);
        var count = (int)(length * Rate);
        var toLeft = gain * MathF.Sqrt(1 - pan);
        var toRight = gain * MathF.Sqrt(1 + pan);
        // what sounds all through a loop goes on in its next round; all else ends softly
        var release = Loop && count == left.Length ? 0 : 200;
        for (var i = 0; i < count; i++)
        {
            var place = start + i;
            if (place >= left.Length)
            {
                if (!Loop) break;
                place %= left.Length;
            }
            var sample = voice(i / (double)Rate) * (i > count - release ? (count - i) / (float)release : 1);
            left[place] += sample * toLeft;
            right[place] += sample * toRight;
        }
        return this;
    }

    /// <summary>The echo of a room: four combs for each ear, tuned apart.</summary>
    public Tape Room(float share = 0.18f)
    {
        Echo(left, 0, share);
        Echo(right, 23, share);
        return this;
    }

    void Echo(float[] channel, int apart, float share)
    {
        var dry = (float[])channel.Clone();
        foreach (var (length, hold) in new[] { (1557, 0.78f), (1617, 0.77f), (1491, 0.76f), (1277, 0.79f) })
        {
            var comb = new float[length + apart];
            var at = 0;
            var soft = 0f;
            // a loop goes round twice: what is heard has the echo of its own end in it
            for (var pass = Loop ? 0 : 1; pass < 2; pass++)
            {
                for (var i = 0; i < dry.Length; i++)
                {
                    var heard = comb[at];
                    soft += 0.55f * (heard - soft);
                    comb[at] = dry[i] + soft * hold;
                    if (++at == comb.Length) at = 0;
                    if (pass == 1) channel[i] += heard * share * 0.35f;
                }
            }
        }
    }

    /// <summary>The finished sound, its loudest moment at that level; drive above 0 thickens it as tape does.</summary>
    public PaintedSound Finish(float peak = 0.85f, float drive = 0)
    {
        var loudest = Math.Max(1e-6f, Math.Max(left.Max(MathF.Abs), right.Max(MathF.Abs)));
        var samples = new short[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
        {
            samples[2 * i] = Sample(left[i]);
            samples[2 * i + 1] = Sample(right[i]);
        }
        return new(Rate, 2, samples);

        short Sample(float value)
        {
            value /= loudest;
            if (drive > 0) value = MathF.Tanh(value * drive) / MathF.Tanh(drive);
            return (short)(value * peak * short.MaxValue);
        }
    }
}

/// <summary>Noise that is the same every time.</summary>
sealed class SteadyNoise(uint state)
{
    /// <summary>The next value between -1 and 1.</summary>
    public float Next()
    {
        state = state * 1664525 + 1013904223;
        return (state >> 8) / 8388608f - 1;
    }
}
