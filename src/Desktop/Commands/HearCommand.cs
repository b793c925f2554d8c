/*
 * Judges how loud a recorded play is from three files that lie together: the full recording, a
 * second one of the effects, and a log. Run measures the whole mix first, then lets HeardSpins
 * match the log with the loudness course of the effects, and reports levels by size of win. Read
 * decodes the samples, and Share compares two neighbouring sizes.
 */
using System.Runtime.InteropServices;
using Brightwin.Painting;

namespace Brightwin.Desktop;

/// <summary>Measures a recording of play: a player must hear without looking whether he has won, and how much.</summary>
public static class HearCommand
{
    /// <summary>
    /// Neither value is read from the file: Read skips the header without looking at it, so both
    /// must match how the recording was written.
    /// </summary>
    const int HeaderLength = 44, Rate = 44100;

    [Command("hear RUN.wav", "tells how loud what drive --sound has recorded is: all of it, what losses and wins of each size come to, how many are louder than those of the size below, and what sounds in the loudest loss")]
    public static CommandResult Run(Arguments arguments)
    {
        var file = arguments.Word("The recording");
        arguments.End();
        // The names of the other files are built from this: run.wav leads to run-log.txt and
        // run-effects.wav.
        var run = Path.ChangeExtension(file, null);
        if (!File.Exists(run + "-log.txt")) throw new ArgumentException($"{file} has no log beside it.");

        var (left, right) = Read(file);
        var mix = Loudness.Of(Rate, left, right);
        (left, right) = Read(run + "-effects.wav");
        // By now left and right hold the effects, so the levels of the spins leave out whatever
        // else is in the mix.
        var heard = new HeardSpins(File.ReadLines(run + "-log.txt"), Loudness.CourseOf(Rate, left, right));
        // The median is the upper middle one, the third of four values. Zip with Skip(1) pairs
        // each size with the next one, so the order of BySize decides what is compared.
        return new(new
        {
            whole = Rounded(mix.Whole),
            loudest = Rounded(mix.Loudest),
            spins = heard.BySize.ToDictionary(size => size.Key, size => new { count = size.Value.Count, median = Rounded(size.Value.Order().ElementAt(size.Value.Count / 2)) }),
            louder = heard.BySize.Zip(heard.BySize.Skip(1)).ToDictionary(pair => $"{pair.Second.Key} than {pair.First.Key}", pair => Share(pair.First.Value, pair.Second.Value)),
            loudestLoss = heard.LoudestLoss is { Sounds: not "" } loss ? FormattableString.Invariant($"{loss.Level:0.0} after {loss.At:0.0} s: {loss.Sounds}") : null,
            endless = heard.Endless,
            dropped = heard.Dropped,
        });
    }

    static double Rounded(double level) => Math.Round(level, 1);

    /// <summary>
    /// Takes for each smaller one the share of the greater ones that are louder, then averages.
    /// With 1 and 3 against 2 and 4 the shares are 1 and 0.5, which gives 0.75. Equal levels don't
    /// count as louder.
    /// </summary>
    static double Share(List<double> smaller, List<double> greater) => Math.Round(smaller.Average(one => greater.Count(other => other > one) / (double)greater.Count), 2);

    /// <summary>
    /// Expects 16-bit samples in turn for left and right. Dividing by 32768 maps them to -1 up to
    /// just below 1, so 16384 becomes 0.5.
    /// </summary>
    static (float[] Left, float[] Right) Read(string file)
    {
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file).AsSpan(HeaderLength));
        var (left, right) = (new float[samples.Length / 2], new float[samples.Length / 2]);
        for (var i = 0; i < left.Length; i++) (left[i], right[i]) = (samples[2 * i] / 32768f, samples[2 * i + 1] / 32768f);
        return (left, right);
    }
}
