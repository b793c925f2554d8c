/*
 * Measures loudness by filtering each channel as the ear hears it, adding up its power in steps of
 * 0.1 seconds, and judging blocks of four steps. Hear adds to an array that the channels share, so
 * it must run for all of them before Blocks reads the sums. Blocks overlap, as a new one begins at
 * every step. Judge then takes the loudest block and a mean without pauses, while CourseOf returns
 * the level of each block.
 */
namespace Brightwin.Painting;

/// <summary>How loud a sound is to the ear, in LUFS as ITU-R BS.1770 counts them.</summary>
/// <param name="Whole">All of it but its pauses.</param>
/// <param name="Loudest">Its loudest 0.4 seconds.</param>
public readonly record struct Loudness(double Whole, double Loudest)
{
    const double Silence = -70, PauseBelowMean = 10, BlockSeconds = 0.4;
    const int StepsPerBlock = 4;

    public static Loudness Of(PaintedSound sound)
    {
        var samples = new float[sound.Samples.Length / sound.Channels];
        var power = Silent(sound.Rate, samples.Length);
        for (var channel = 0; channel < sound.Channels; channel++)
        {
            // The channels lie interleaved; dividing by 32768 brings 16-bit numbers into the range
            // from -1 to 1.
            for (var i = 0; i < samples.Length; i++) samples[i] = sound.Samples[i * sound.Channels + channel] / 32768f;
            Hear(sound.Rate, samples, power);
        }
        // one channel is played by both loudspeakers
        return Judge(Blocks(power, (sound.Channels == 1 ? 2.0 : 1) / (Step(sound.Rate) * StepsPerBlock)));
    }

    /// <summary>
    /// Lead.Even passes one note as both channels, which counts it twice, just as a sound with one
    /// channel is.
    /// </summary>
    public static Loudness Of(int rate, ReadOnlySpan<float> left, ReadOnlySpan<float> right) => Judge(Blocks(rate, left, right));

    /// <summary>Each 0.4 seconds by itself, ten of them a second.</summary>
    public static List<double> CourseOf(int rate, ReadOnlySpan<float> left, ReadOnlySpan<float> right) => Blocks(rate, left, right).ConvertAll(Level);

    /// <summary>
    /// The left channel sets the number of steps, so the right one should be just as long.
    /// </summary>
    static List<double> Blocks(int rate, ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        var power = Silent(rate, left.Length);
        Hear(rate, left, power);
        Hear(rate, right, power);
        return Blocks(power, 1.0 / (Step(rate) * StepsPerBlock));
    }

    /// <summary>
    /// Samples in a quarter of a block: 4800 at a rate of 48000.
    /// </summary>
    static int Step(int rate) => (int)(rate * BlockSeconds / StepsPerBlock);

    // a short sound is heard as if silence followed it
    static double[] Silent(int rate, int length) => new double[Math.Max(StepsPerBlock, (length + Step(rate) - 1) / Step(rate))];

    static void Hear(int rate, ReadOnlySpan<float> channel, double[] power)
    {
        var step = Step(rate);
        // Filters remember earlier samples, so each channel needs new ones.
        var (head, ear) = (Filter.Head(rate), Filter.Ear(rate));
        for (var i = 0; i < channel.Length; i++)
        {
            var heard = ear.Next(head.Next(channel[i]));
            power[i / step] += heard * heard;
        }
    }

    /// <summary>
    /// The share turns a sum of squares into a mean. Silent gives at least four steps, so there is
    /// at least one block even for an empty sound; ten steps make seven.
    /// </summary>
    static List<double> Blocks(double[] power, double share) =>
        [.. Enumerable.Range(0, power.Length - StepsPerBlock + 1).Select(i => share * (power[i] + power[i + 1] + power[i + 2] + power[i + 3]))];

    static Loudness Judge(List<double> blocks)
    {
        var heardBlocks = blocks.FindAll(block => Level(block) > Silence);
        // Average would throw on an empty list.
        if (heardBlocks.Count == 0) return new(Silence, Silence);
        // With half the blocks at -20 and half at -60 the mean is about -23, so those below -33
        // count as pauses and Whole becomes -20. The loudest block always passes, so the second
        // average has something to work on.
        var pause = Level(heardBlocks.Average()) - PauseBelowMean;
        return new(Level(heardBlocks.Where(block => Level(block) > pause).Average()), Level(blocks.Max()));
    }

    /// <summary>
    /// The tiny addend keeps the logarithm finite: no power at all gives about -120.7, well below
    /// Silence.
    /// </summary>
    static double Level(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    /// <summary>A filter of second order.</summary>
    sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        /// <summary>
        /// The last two inputs and outputs, so samples must come in order and without gaps.
        /// </summary>
        double x1, x2, y1, y2;

        /// <summary>The head makes high sounds louder.</summary>
        public static Filter Head(double rate)
        {
            // The gain is in decibels: the highest sounds grow by about 1.58 times, while the
            // deepest pass unchanged.
            const double gain = 3.999843853973347, q = 0.7071752369554196, frequency = 1681.974450955533;
            var k = Math.Tan(Math.PI * frequency / rate);
            var high = Math.Pow(10, gain / 20);
            var middle = Math.Pow(high, 0.4996667741545416);
            var a0 = 1 + k / q + k * k;
            return new((high + middle * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - middle * k / q + k * k) / a0, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        }

        /// <summary>The ear hardly hears the deepest ones.</summary>
        public static Filter Ear(double rate)
        {
            const double q = 0.5003270373238773, frequency = 38.13547087602444;
            var k = Math.Tan(Math.PI * frequency / rate);
            var a0 = 1 + k / q + k * k;
            // The weights 1, -2 and 1 add up to zero, so a constant offset in the samples fades
            // out and doesn't count as loudness.
            return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        }

        public double Next(double x)
        {
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        }
    }
}
