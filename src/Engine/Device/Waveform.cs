namespace Brightwin.Engine;

/// <summary>Recorded or made sound: 16-bit samples, one or two channels side by side. Games share it.</summary>
public sealed class Waveform
{
    public Waveform(short[] samples, int channels = 1, int rate = 44100, string name = "")
    {
        if (channels is not (1 or 2)) throw new ArgumentException($"Sound '{name}' has {channels} channels, only 1 or 2 can be played");
        if (rate <= 0) throw new ArgumentException($"Sound '{name}' has a rate of {rate}");

        (Samples, Channels, Rate, Name) = (samples, channels, rate, name);
    }

    public string Name { get; }

    public short[] Samples { get; }

    public int Channels { get; }

    /// <summary>Samples of one channel for each second.</summary>
    public int Rate { get; }

    public int Length => Samples.Length / Channels;

    public float Seconds => Length / (float)Rate;
}
