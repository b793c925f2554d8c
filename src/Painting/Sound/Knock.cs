namespace Brightwin.Painting;

/// <summary>What a reel sounds like as it stops, by what it seems to be made of.</summary>
/// <param name="Low">The lower of its two tones, in octaves above the middle of the music.</param>
/// <param name="High">The higher one.</param>
/// <param name="Ring">How fast they die away.</param>
/// <param name="Grit">How much of it is noise.</param>
sealed record Knock(double Low, double High, double Ring, float Grit)
{
    public static readonly Knock
        Wood = new(1, 1.58, 34, 0.45f),
        Metal = new(1.3, 2.05, 17, 0.35f),
        Glass = new(1.9, 2.4, 24, 0.25f),
        Stone = new(0.5, 1.42, 44, 0.7f);

    /// <param name="pitch">Of the machine's key.</param>
    public PaintedSound Strike(double pitch, double level)
    {
        var tape = new Tape(0.35);
        // small loudspeakers leave out the thump: the tones and the noise alone must be enough
        tape.Add(0, 0.2, time => Voices.Fade(-26 * time) * Voices.Wave(90 * time + 0.7 * (1 - Voices.Fade(-50 * time))), 0.55f);
        tape.Add(0, 0.03, Voices.Noise(tape.Chance, 140, 0.75f), Grit);
        tape.Add(0, 0.3, Tone(pitch * Math.Pow(2, Low), Ring), 0.75f);
        tape.Add(0, 0.3, Tone(pitch * Math.Pow(2, High), Ring * 1.4), 0.55f);
        return tape.Finish(level, drive: 2);
    }

    static Tone Tone(double pitch, double decay) => time => Math.Min(1, (float)time * 1500) * Voices.Fade(-decay * time) * Voices.Wave(pitch * time);
}
