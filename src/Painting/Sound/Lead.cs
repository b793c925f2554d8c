namespace Brightwin.Painting;

/// <summary>The instrument that sings a machine's melody, and that its wins are played on.</summary>
sealed class Lead(string name)
{
    public static readonly string[] Names = ["brass", "bell", "pluck", "flute", "drum", "organ", "accordion", "fiddle", "marimba", "synth", "whistle", "banjo"];

    public string Name => name;

    /// <summary>What its machine's reels are made of.</summary>
    public Knock Knock => name switch
    {
        "brass" or "synth" or "organ" => Knock.Metal,
        "bell" or "whistle" => Knock.Glass,
        "drum" or "fiddle" or "pluck" => Knock.Stone,
        _ => Knock.Wood,
    };

    /// <summary>One note.</summary>
    /// <param name="held">Seconds; struck and plucked instruments ring as long as they do.</param>
    public Scratch Play(double height, double held, SteadyNoise chance)
    {
        var pitch = Voices.Pitch(height);
        var (voice, length, gain) = name switch
        {
            "bell" => (Voices.Bell(pitch, 4), 1.1, 0.2f),
            "brass" => (Voices.Brass(pitch / 2, held), held, 0.17f),
            "flute" or "drum" => (Voices.Flute(pitch, held, chance), held, 0.12f),
            "organ" => (Voices.Held(pitch / 2, held, 0.01, 0.002, 1, 0.8f, 0.3f, 0.5f, 0, 0.2f), held, 0.1f),
            "accordion" => (Voices.Held(pitch / 2, held, 0.03, 0.008, 0.7f, 0.6f, 0.6f, 0.35f, 0.3f, 0.2f, 0.15f), held, 0.11f),
            "fiddle" => (Voices.Held(pitch, held, 0.08, 0.004, 1, 0.5f, 0.33f, 0.25f, 0.2f, 0.14f), held, 0.11f),
            "synth" => (Voices.Held(pitch, held, 0.004, 0.006, 1, 0, 0.33f, 0, 0.2f, 0, 0.14f), held, 0.11f),
            "whistle" => (Voices.Held(pitch * 2, held, 0.04, 0.001, 1, 0.04f), held, 0.1f),
            "marimba" => (Voices.Mallet(pitch), 0.6, 0.3f),
            "banjo" => (Voices.Pluck(chance, pitch, 0.85f, 0.987f), 0.5, 0.22f),
            _ => (Voices.Pluck(chance, pitch, 0.8f, 0.997f), 1.1, 0.2f),
        };
        var note = Tape.Record(length, time => gain * voice(time));
        if (name is "pluck" or "banjo") Even(note.Numbers);
        return note;
    }

    /// <summary>Each string begins with other noise, so that one would be three times as loud as the next.</summary>
    static void Even(Span<float> note)
    {
        const double usual = -28.5;
        var gain = (float)Math.Pow(10, (usual - Loudness.Of(Tape.Rate, note, note).Loudest) / 20);
        foreach (ref var sample in note) sample *= gain;
    }
}
