namespace Brightwin.Engine;

/// <summary>Recorded or made sound: 16-bit samples, one or two channels side by side. Games share it.</summary>
public sealed class Waveform
{
    readonly Action? begin;
    volatile bool ready = true;

    public Waveform(short[] samples, int channels = 1, int rate = 44100, string name = "")
    {
        if (channels is not (1 or 2)) throw new ArgumentException($"Sound '{name}' has {channels} channels, only 1 or 2 can be played");
        if (rate <= 0) throw new ArgumentException($"Sound '{name}' has a rate of {rate}");

        (Samples, Channels, Rate, Name) = (samples, channels, rate, name);
    }

    /// <summary>Long music, which plays as it is packed.</summary>
    public Waveform(PackedSamples packed, int rate, string name = "") : this([], packed.Channels, rate, name) => Packed = packed;

    /// <summary>A sound still to be made, see <see cref="LateAssets"/>.</summary>
    internal Waveform(string name, Action begin)
    {
        (Samples, Channels, Rate, Name) = ([], 1, 44100, name);
        this.begin = begin;
        ready = false;
    }

    public string Name { get; }

    /// <summary>Its name without the folder.</summary>
    public ReadOnlySpan<char> Title => Name.AsSpan(Name.LastIndexOf('/') + 1);

    /// <summary>The channels take turns; empty where they are packed.</summary>
    public short[] Samples { get; private set; }

    public PackedSamples? Packed { get; private set; }

    public int Channels { get; private set; }

    /// <summary>Samples of one channel for each second.</summary>
    public int Rate { get; private set; }

    /// <summary>False while the sound is still being made; whoever plays it hears it from its start once it is there.</summary>
    public bool IsReady => ready;

    /// <summary>How often it was released; a voice ends with the release.</summary>
    internal int Releases { get; private set; }

    public int Length => Packed?.Length ?? Samples.Length / Channels;

    public float Seconds => Length / (float)Rate;

    /// <summary>Starts the making of a sound that comes later.</summary>
    public void Begin() => begin?.Invoke();

    internal void Become(Waveform made)
    {
        (Samples, Packed, Channels, Rate) = (made.Samples, made.Packed, made.Channels, made.Rate);
        ready = true;
    }

    /// <summary>Lets go of the samples until it is made again.</summary>
    internal void Unmake()
    {
        Releases++;
        ready = false;
        (Samples, Packed) = ([], null);
    }
}
