namespace Brightwin.Engine;

/// <summary>One sound while it plays. Its values may change at any time.</summary>
public sealed class Voice
{
    readonly int releases;
    double position;
    volatile bool stopped;

    internal Voice(Waveform sound) => (Sound, releases) = (sound, sound.Releases);

    public Waveform Sound { get; }

    /// <summary>Whether it is a song, not an effect.</summary>
    internal bool IsMusic { get; init; }

    public float Volume { get; set; } = 1;

    /// <summary>Speed and height at once; 1 = as recorded.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; set; }

    /// <summary>What its channel leaves of its volume and pitch.</summary>
    internal float ChannelVolume { get; set; } = 1;

    internal float ChannelPitch { get; set; } = 1;

    public bool Loop { get; set; }

    public bool Paused { get; set; }

    /// <summary>Seconds until it begins.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds from the start of the recording.</summary>
    public float Position
    {
        get => (float)(Volatile.Read(ref position) / Sound.Rate);
        set => Volatile.Write(ref position, Math.Clamp(value, 0, Sound.Seconds) * Sound.Rate);
    }

    public bool IsPlaying => !stopped && releases == Sound.Releases;

    /// <summary>Whether it has begun to sound.</summary>
    internal bool IsHeard => IsPlaying && Delay <= 0 && Sound.IsReady;

    /// <summary>Called by <see cref="Speaker.Update"/> when the sound has run out, not when it was stopped.</summary>
    public Action<Voice>? Ended { get; set; }

    internal bool RanOut { get; private set; }

    float Speed => Math.Max(0, Pitch * ChannelPitch);

    public void Stop() => stopped = true;

    /// <summary>Lets time pass without making a sound.</summary>
    internal void Skip(float seconds)
    {
        if (!IsPlaying || Paused || !Sound.IsReady) return;

        var begun = seconds - Delay;
        Delay = Math.Max(0, Delay - seconds);
        if (begun > 0) Go(position + begun * Sound.Rate * Speed);
    }

    /// <summary>Adds this sound to pairs of left and right samples.</summary>
    internal void Mix(Span<float> pairs, int rate, float volume)
    {
        if (!IsPlaying || Paused || !Sound.IsReady) return;

        var waiting = Math.Min(pairs.Length / 2, (int)(Delay * rate));
        Delay = waiting < pairs.Length / 2 ? 0 : Delay - waiting / (float)rate;
        pairs = pairs[(waiting * 2)..];

        // read once: the game may release the sound meanwhile
        var samples = Sound.Samples;
        var length = samples.Length / Sound.Channels;
        var step = Sound.Rate / (double)rate * Speed;
        var loud = volume * Volume * ChannelVolume / 32768;
        var (left, right) = (loud * Math.Min(1, 1 - Pan), loud * Math.Min(1, 1 + Pan));
        var at = position;
        for (var i = 0; i < pairs.Length; i += 2)
        {
            if (at >= length)
            {
                if (!Loop || length == 0) break;
                at %= length;
            }
            var index = (int)at;
            var next = index + 1 < length ? index + 1 : Loop ? 0 : index;
            var part = (float)(at - index);
            if (Sound.Channels == 1)
            {
                var value = samples[index] + (samples[next] - samples[index]) * part;
                pairs[i] += value * left;
                pairs[i + 1] += value * right;
            }
            else
            {
                pairs[i] += (samples[index * 2] + (samples[next * 2] - samples[index * 2]) * part) * left;
                pairs[i + 1] += (samples[index * 2 + 1] + (samples[next * 2 + 1] - samples[index * 2 + 1]) * part) * right;
            }
            at += step;
        }
        Go(at);
    }

    void Go(double to)
    {
        var length = Sound.Length;
        if (to >= length && Loop && length > 0) to %= length;
        Volatile.Write(ref position, Math.Min(to, length));
        if (to < length) return;

        RanOut = true;
        stopped = true;
    }
}
