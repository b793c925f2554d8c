using System.Globalization;

namespace Brightwin.Engine;

/// <summary>
/// Writes down what a silent speaker would play: FILE.wav, music and effects apart in FILE-music.wav and FILE-effects.wav, and
/// in FILE-log.txt a line with its second for each sound that begins, ends or is dropped, and for whatever else is told.
/// </summary>
public sealed class SoundRecording(string file) : IDisposable
{
    readonly WaveFile mix = new(file, Speaker.Rate), music = new(Beside(file, "-music.wav"), Speaker.Rate), effects = new(Beside(file, "-effects.wav"), Speaker.Rate);
    readonly StreamWriter log = new(Beside(file, "-log.txt"));
    readonly Limiter limiter = new();
    double seconds;
    long written;

    /// <summary>Adds a line to the log.</summary>
    public void Tell(string what) => log.WriteLine(seconds.ToString("0.000", CultureInfo.InvariantCulture) + " " + what);

    internal void Mix(IEnumerable<Voice> voices, float longer, float volume)
    {
        seconds += longer;
        var frames = (int)((long)Math.Round(seconds * Speaker.Rate) - written);
        written += frames;
        var (ofMusic, ofEffects) = (new float[frames * 2], new float[frames * 2]);
        foreach (var voice in voices) voice.Mix(voice.IsMusic ? ofMusic : ofEffects, Speaker.Rate, volume);
        music.Write(ofMusic);
        effects.Write(ofEffects);
        for (var i = 0; i < ofMusic.Length; i++) ofMusic[i] += ofEffects[i];
        limiter.Apply(ofMusic);
        mix.Write(ofMusic);
    }

    public void Dispose()
    {
        mix.Dispose();
        music.Dispose();
        effects.Dispose();
        log.Dispose();
    }

    static string Beside(string file, string ending) => Path.ChangeExtension(file, null) + ending;
}
