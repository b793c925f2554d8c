using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightwin.Painting;

/// <summary>A voice: the sample at that time since its note began, in seconds.</summary>
delegate float Tone(double time);

/// <summary>A stereo tape of a fixed length on which voices are laid.</summary>
sealed class Tape(double seconds) : IDisposable
{
    public const int Rate = 44100;

    readonly Scratch left = new((int)(seconds * Rate)), right = new((int)(seconds * Rate));

    public SteadyNoise Chance { get; } = new(12345);

    /// <summary>Loops run past their end into their own start, so that they have no seam.</summary>
    public bool Loop { get; init; }

    /// <summary>How loud what comes next is laid on it.</summary>
    float gain = 1;

    public Tape Louder(float times)
    {
        gain = times;
        return this;
    }

    public Loudness Loudness => Loudness.Of(Rate, left.Numbers, right.Numbers);

    /// <param name="at">Start in seconds.</param>
    /// <param name="length">How long the voice is heard.</param>
    /// <param name="pan">-1 is left, 1 is right.</param>
    public Tape Add(double at, double length, Tone voice, float gain = 1, float pan = 0)
    {
        // what sounds all through a loop goes on in its next round; all else ends softly
        using var recorded = Record(length, voice, isWhole: !Loop || (int)(length * Rate) != left.Length);
        return Lay(at, recorded, gain, pan);
    }

    /// <summary>A voice by itself, to be laid on tapes as often as it is needed.</summary>
    /// <param name="isWhole">It rises from silence and ends in it.</param>
    [MethodImpl(Loops.AtOnce)]
    public static Scratch Record(double length, Tone voice, bool isWhole = true)
    {
        const int attack = 30, release = 200;
        var recorded = new Scratch((int)(length * Rate));
        var samples = recorded.Numbers;
        for (var i = 0; i < samples.Length; i++) samples[i] = voice(i / (double)Rate);
        if (!isWhole) return recorded;
        for (var i = 0; i < Math.Min(attack, samples.Length); i++) samples[i] *= i / (float)attack;
        for (var i = 0; i < Math.Min(release, samples.Length); i++) samples[^(i + 1)] *= i / (float)release;
        return recorded;
    }

    [MethodImpl(Loops.AtOnce)]
    public Tape Lay(double at, Scratch recorded, float gain = 1, float pan = 0)
    {
        var samples = recorded.Numbers;
        var start = (int)(at * Rate);
        var toLeft = this.gain * gain * MathF.Sqrt(1 - pan);
        var toRight = this.gain * gain * MathF.Sqrt(1 + pan);
        for (var done = 0; done < samples.Length;)
        {
            var place = start + done;
            if (place >= left.Length && !Loop) break;
            place %= left.Length;
            var part = samples.Slice(done, Math.Min(samples.Length - done, left.Length - place));
            Put(place, part);
            done += part.Length;
        }
        return this;

        [MethodImpl(Loops.AtOnce)]
        void Put(int place, ReadOnlySpan<float> part)
        {
            var ofLeft = left.Numbers.Slice(place, part.Length);
            var ofRight = right.Numbers.Slice(place, part.Length);
            for (var i = 0; i < part.Length; i++)
            {
                ofLeft[i] += part[i] * toLeft;
                ofRight[i] += part[i] * toRight;
            }
        }
    }

    /// <summary>The echo of a room: four combs for each ear, tuned apart.</summary>
    public Tape Room(float share = 0.18f)
    {
        Echo(left.Numbers, 0, share);
        Echo(right.Numbers, 23, share);
        return this;
    }

    [MethodImpl(Loops.AtOnce)]
    void Echo(Span<float> channel, int apart, float share)
    {
        const int longestEcho = 2 * Rate;
        Comb first = new(1557 + apart, 0.78f), second = new(1617 + apart, 0.77f), third = new(1491 + apart, 0.76f), fourth = new(1277 + apart, 0.79f);
        // what is heard of a loop has the echo of its own end in it
        for (var i = Loop ? -Math.Min(channel.Length, longestEcho) : 0; i < channel.Length; i++)
        {
            var dry = channel[i < 0 ? i + channel.Length : i];
            var heard = first.Next(dry) + second.Next(dry) + third.Next(dry) + fourth.Next(dry);
            if (i >= 0) channel[i] = dry + heard * share * 0.35f;
        }
    }

    /// <summary>Says again what it heard a moment ago, softer and darker each time.</summary>
    struct Comb(int length, float hold)
    {
        readonly float[] kept = new float[length];
        int at;
        float soft;

        public float Next(float dry)
        {
            var heard = kept[at];
            soft += 0.55f * (heard - soft);
            kept[at] = dry + soft * hold;
            if (++at == kept.Length) at = 0;
            return heard;
        }
    }

    /// <summary>The finished sound, so loud in its loudest moment; drive above 0 thickens it as tape does. The tape is used up.</summary>
    /// <param name="level">One of <see cref="Levels"/>.</param>
    public PaintedSound Finish(double level, float drive = 0)
    {
        Thicken(drive);
        if (!Loop) Fade();
        return Print(level - Loudness.Loudest, highest: 0.7f);
    }

    /// <summary>Finished music, so loud on the whole. The tape is used up.</summary>
    public PaintedSound FinishMusic(double level) => Print(level - Loudness.Whole, highest: 0.4f);

    void Thicken(float drive)
    {
        if (drive <= 0) return;
        var scale = drive / Math.Max(1e-6f, Math.Max(Highest(left.Numbers), Highest(right.Numbers)));
        foreach (var channel in new[] { left, right })
            foreach (ref var sample in channel.Numbers) sample = MathF.Tanh(sample * scale);

        static float Highest(ReadOnlySpan<float> channel)
        {
            var highest = 0f;
            foreach (var sample in channel) highest = Math.Max(highest, Math.Abs(sample));
            return highest;
        }
    }

    /// <summary>The echo of a short sound lasts longer than its tape, and would end in a click.</summary>
    void Fade()
    {
        const int longest = Rate / 20;
        var fading = Math.Min(longest, left.Length / 4);
        foreach (var channel in new[] { left, right })
            for (var i = 0; i < fading; i++) channel.Numbers[^(i + 1)] *= i / (float)fading;
    }

    public void Dispose()
    {
        left.Dispose();
        right.Dispose();
    }

    /// <param name="highest">Strokes that rise above it are rounded off.</param>
    [MethodImpl(Loops.AtOnce)]
    PaintedSound Print(double decibels, float highest)
    {
        var gain = (float)Math.Pow(10, decibels / 20);
        Span<float> ofLeft = left.Numbers, ofRight = right.Numbers;
        // both channels fit where the left one lies: a tune takes megabytes
        var samples = MemoryMarshal.Cast<float, short>(ofLeft);
        for (var i = 0; i < ofLeft.Length; i++)
        {
            var sample = Round(ofLeft[i] * gain);
            samples[2 * i + 1] = Round(ofRight[i] * gain);
            samples[2 * i] = sample;
        }
        right.Dispose();
        return new(Rate, 2, left);

        short Round(float value)
        {
            var straight = highest * 0.55f;
            if (Math.Abs(value) > straight) value = MathF.CopySign(straight + (highest - straight) * MathF.Tanh((Math.Abs(value) - straight) / (highest - straight)), value);
            return (short)MathF.Round(value * short.MaxValue);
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
