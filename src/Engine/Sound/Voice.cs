namespace Brightwin.Engine;

/// <summary>One sound while it plays. Its values may change at any time.</summary>
public sealed class Voice
{
    readonly int releases;
    double position;
    volatile bool stopped;
    float leaving, leavesIn;

    // what the mixer plays from
    short[]? samples;
    PackedSamples? packed;
    int channels, rateOfSamples, length;
    short[]? page;
    int pageNumber = -1;
    Fade fade = new();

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

    /// <summary>Whether it was cut off in the middle, so that a rest of it is still to be heard.</summary>
    internal bool IsFading => !IsPlaying && !RanOut && samples is not null && !fade.IsOver && (Loop || position < length);

    float Speed => Math.Max(0, Pitch * ChannelPitch);

    internal bool IsLeaving => leaving > 0;

    /// <summary>How loud it still is on its way out.</summary>
    float Remaining => IsLeaving ? Math.Clamp(leavesIn / leaving, 0, 1) : 1;

    public void Stop() => stopped = true;

    /// <summary>Lets it die away within so many seconds. One that hasn't begun never does.</summary>
    public void FadeOut(float seconds)
    {
        if (!IsHeard || seconds <= 0) Stop();
        else if (leaving == 0) (leavesIn, leaving) = (seconds, seconds);
    }

    /// <summary>Once a frame.</summary>
    internal void Leave(float seconds)
    {
        if (IsLeaving && (leavesIn -= seconds) <= 0) Stop();
    }

    /// <summary>Lets time pass without making a sound.</summary>
    internal void Skip(float seconds)
    {
        if (!IsPlaying || !Sound.IsReady) return;

        var begun = seconds - Delay;
        Delay = Math.Max(0, Delay - seconds);
        if (begun > 0) Go(position + begun * Sound.Rate * Speed);
    }

    /// <summary>Adds this sound to pairs of left and right samples. One that was stopped fades within a few milliseconds.</summary>
    internal void Mix(Span<float> pairs, int rate, float volume)
    {
        if (samples is null && !TakeUp()) return;

        var waiting = Math.Min(pairs.Length / 2, (int)(Delay * rate));
        Delay = waiting < pairs.Length / 2 ? 0 : Delay - waiting / (float)rate;
        pairs = pairs[(waiting * 2)..];
        if (pairs.Length == 0) return;

        var isPlaying = IsPlaying;
        var loud = isPlaying ? volume * Volume * ChannelVolume * Remaining / 32768 : 0;
        fade.To(loud * Math.Min(1, 1 - Pan), loud * Math.Min(1, 1 + Pan));
        var step = rateOfSamples / (double)rate * Speed;
        var at = position;
        // what is silent now may be heard again, further on
        if (fade.IsOver) at += step * pairs.Length / 2;
        for (var i = 0; i < pairs.Length && !fade.IsOver;)
        {
            if (at >= length)
            {
                if (!Loop || length == 0) break;
                at %= length;
            }
            i = MixStretch(pairs, i, ref at, step);
        }
        if (isPlaying) Go(at);
        else position = at;
    }

    /// <summary>Takes what there is now: the game may release the sound while it still fades.</summary>
    bool TakeUp()
    {
        if (!IsPlaying || !Sound.IsReady) return false;
        var taken = Sound.Samples;
        (packed, channels, rateOfSamples, length) = (Sound.Packed, Sound.Channels, Sound.Rate, Sound.Length);
        if (!IsPlaying) return false;
        samples = taken;
        return true;
    }

    /// <summary>Mixes to the end of what is unfolded.</summary>
    int MixStretch(Span<float> pairs, int i, ref double at, double step)
    {
        var (from, first, end) = (samples!, 0, length);
        if (packed is not null)
        {
            page ??= new short[(PackedSamples.PageLength + 1) * channels];
            var wanted = (int)at / PackedSamples.PageLength;
            if (wanted != pageNumber) packed.Read(pageNumber = wanted, page);
            (from, first, end) = (page, wanted * PackedSamples.PageLength, Math.Min(length, (wanted + 1) * PackedSamples.PageLength));
        }

        var last = from.Length / channels - 1;
        for (; i < pairs.Length && at < end; i += 2, at += step)
        {
            var index = (int)at;
            var part = (float)(at - index);
            index -= first;
            var next = index < last ? index + 1 : Loop ? 0 : index;
            var (left, right) = fade.Next();
            if (channels == 1)
            {
                var value = from[index] + (from[next] - from[index]) * part;
                pairs[i] += value * left;
                pairs[i + 1] += value * right;
            }
            else
            {
                pairs[i] += (from[index * 2] + (from[next * 2] - from[index * 2]) * part) * left;
                pairs[i + 1] += (from[index * 2 + 1] + (from[next * 2 + 1] - from[index * 2 + 1]) * part) * right;
            }
        }
        return i;
    }

    void Go(double to)
    {
        var length = samples is null ? Sound.Length : this.length;
        if (to >= length && Loop && length > 0) to %= length;
        Volatile.Write(ref position, Math.Min(to, length));
        if (to < length) return;

        RanOut = true;
        stopped = true;
    }
}
