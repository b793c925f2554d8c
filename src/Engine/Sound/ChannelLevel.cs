namespace Brightwin.Engine;

/// <summary>How loud and high all sounds of a channel are. Behind a sound that ducks them they step back quickly, and return slowly.</summary>
sealed class ChannelLevel
{
    const float SecondsDown = 0.15f, SecondsUp = 0.8f;

    static readonly Ducking alone = new(DuckingSetting.DoNotDuck, 1);

    float ducked = 1, pitch = 1;

    /// <summary>Loudness of the whole mixer.</summary>
    public float Overall { get; set; } = 1;

    public void Move(Ducking? behind, float seconds)
    {
        var to = behind ?? alone;
        ducked = Towards(ducked, to.Volume, seconds);
        pitch = Towards(pitch, to.Pitch, seconds);
    }

    public void ApplyTo(Voice voice, bool isDucked = true) => (voice.ChannelVolume, voice.ChannelPitch) = isDucked ? (Overall * ducked, pitch) : (Overall, 1);

    static float Towards(float from, float to, float seconds) =>
        to < from ? Math.Max(to, from - seconds / SecondsDown) : Math.Min(to, from + seconds / SecondsUp);
}
