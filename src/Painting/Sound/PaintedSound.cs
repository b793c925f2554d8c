namespace Brightwin.Painting;

/// <summary>A sound as 16-bit samples, the channels taking turns.</summary>
public sealed record PaintedSound(int Rate, int Channels, short[] Samples)
{
    public float Seconds => Samples.Length / (float)(Rate * Channels);
}
