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

    /// <summary>How loud what comes next is laid on it.</summary>
    float gain = 1;

    public Tape Louder(float times)
    {
        gain = times;
        return this;
    }

    public Loudness Loudness => Loudness.Of(Rate, left, right);

    /// <param name="at">Start in seconds.</param>
    /// <param name="length">How long the voice is heard.</param>
    /// <param name="pan">-1 is left, 1 is right.</param>
    public Tape Add(double at, double length, Tone voice, float gain = 1, float pan = 0) =>
        // what sounds all through a loop goes on in its next round; all else ends softly
        Lay(at, Record(length, voice, isWhole: !Loop || (int)(length * Rate) != left.Length), gain, pan);

    /// <summary>A voice by itself, to be laid on tapes as often as it is needed.</summary>
    /// <param name="isWhole">It rises from silence and ends in it.</param>
    public static float[] Record(double length, Tone voice, bool isWhole = true)
    {
        const int attack = 30, release = 200;
        var samples = new float[(int)(length * Rate)];
        for (var i = 0; i < samples.Length; i++) samples[i] = voice(i / (double)Rate);
        if (!isWhole) return samples;
        for (var i = 0; i < Math.Min(attack, samples.Length); i++) samples[i] *= i / (float)attack;
        for (var i = 0; i < Math.Min(release, samples.Length); i++) samples[^(i + 1)] *= i / (float)release;
        return samples;
    }

    public Tape Lay(double at, float[] samples, float gain = 1, float pan = 0)
    {
        var start = (int)(at * Rate);
        var toLeft = this.gain * gain * MathF.Sqrt(1 - pan);
        var toRight = this.gain * gain * MathF.Sqrt(1 + pan);
        for (var done = 0; done < samples.Length;)
        {
            var place = start + done;
            if (place >= left.Length && !Loop) break;
            place %= left.Length;
            var part = samples.AsSpan(done, Math.Min(samples.Length - done, left.Length - place));
            Put(place, part);
            done += part.Length;
        }
        return this;

        void Put(int place, ReadOnlySpan<float> part)
        {
            var ofLeft = left.AsSpan(place, part.Length);
            var ofRight = right.AsSpan(place, part.Length);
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
        Echo(left, 0, share);
        Echo(right, 23, share);
        return this;
    }

    void Echo(float[] channel, int apart, float share)
    {
        const int longestEcho = 2 * Rate;
        var dry = (float[])channel.Clone();
        foreach (var (length, hold) in new[] { (1557, 0.78f), (1617, 0.77f), (1491, 0.76f), (1277, 0.79f) })
        {
            var comb = new float[length + apart];
            var at = 0;
            var soft = 0f;
            // what is heard of a loop has the echo of its own end in it
            for (var i = Loop ? -Math.Min(dry.Length, longestEcho) : 0; i < dry.Length; i++)
            {
                var heard = comb[at];
                soft += 0.55f * (heard - soft);
                comb[at] = dry[i < 0 ? i + dry.Length : i] + soft * hold;
                if (++at == comb.Length) at = 0;
                if (i >= 0) channel[i] += heard * share * 0.35f;
            }
        }
    }

    /// <summary>The finished sound, so loud in its loudest moment; drive above 0 thickens it as tape does.</summary>
    /// <param name="level">One of <see cref="Levels"/>.</param>
    public PaintedSound Finish(double level, float drive = 0)
    {
        Thicken(drive);
        return Print(level - Loudness.Loudest);
    }

    /// <summary>The same for music, which is as loud on the whole; its strokes are rounded off.</summary>
    public PaintedSound FinishMusic(double level)
    {
        const float straight = 0.22f, highest = 0.4f, room = highest - straight;
        var gain = (float)Math.Pow(10, (level - Loudness.Whole) / 20);
        foreach (var channel in new[] { left, right })
        {
            foreach (ref var sample in channel.AsSpan())
            {
                sample *= gain;
                if (Math.Abs(sample) > straight) sample = MathF.CopySign(straight + room * MathF.Tanh((Math.Abs(sample) - straight) / room), sample);
            }
        }
        return Print(0);
    }

    void Thicken(float drive)
    {
        if (drive <= 0) return;
        var scale = drive / Loudest;
        foreach (var channel in new[] { left, right })
            for (var i = 0; i < channel.Length; i++) channel[i] = MathF.Tanh(channel[i] * scale);
    }

    float Loudest => Math.Max(1e-6f, Math.Max(left.Max(MathF.Abs), right.Max(MathF.Abs)));

    PaintedSound Print(double decibels)
    {
        const float highest = 0.88f;
        var gain = Math.Min(highest / Loudest, (float)Math.Pow(10, decibels / 20)) * short.MaxValue;
        var samples = new short[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
        {
            samples[2 * i] = (short)MathF.Round(left[i] * gain);
            samples[2 * i + 1] = (short)MathF.Round(right[i] * gain);
        }
        return new(Rate, 2, samples);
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
