/*
 * Packs 16-bit samples into four-bit steps and unfolds them again a page at a time. Pack walks
 * through each channel from start to end, and PackBlock picks a guess and a step size for every 64
 * samples. Read repeats the same arithmetic, so the two must change together, and data already
 * packed fits only the present table of guesses. Each page begins with the two samples before it,
 * so Read can start at any page.
 */
using System.Buffers.Binary;

namespace Brightwin.Engine;

/// <summary>
/// Samples in a quarter of their memory, for long music. Each is stored as four bits: how far it lies from a guess that the two
/// before it allow. They are unfolded page by page while they play.
/// </summary>
public sealed class PackedSamples
{
    /// <summary>Samples of one channel in a page.</summary>
    public const int PageLength = 2048;

    /// <summary>
    /// One channel's page takes 4 bytes of state and 32 blocks of 33 bytes, 1060 in all instead of
    /// 4096.
    /// </summary>
    const int BlockLength = 64, StateLength = 2 * sizeof(short), BlockBytes = 1 + BlockLength / 2, ChannelBytes = StateLength + PageLength / BlockLength * BlockBytes;
    const int GuessUnit = 64;

    /// <summary>What the last sample and the one before it weigh in a guess.</summary>
    static readonly (int Last, int Before)[] guesses = [(0, 0), (60, 0), (115, -52), (98, -55), (122, -60)];

    readonly byte[] bytes;

    /// <param name="bytes">What <see cref="Pack"/> has made.</param>
    /// <param name="length">Samples of each channel.</param>
    public PackedSamples(byte[] bytes, int channels, int length)
    {
        // A begun page counts as a whole one: 2049 samples in two channels need 2 * 1060 * 2 =
        // 4240 bytes.
        if (bytes.Length != (length + PageLength - 1) / PageLength * ChannelBytes * channels) throw new InvalidDataException($"{bytes.Length} bytes are not {length} packed samples");
        (this.bytes, Channels, Length) = (bytes, channels, length);
    }

    public int Channels { get; }

    public int Length { get; }

    public ReadOnlySpan<byte> Bytes => bytes;

    /// <param name="samples">The channels take turns.</param>
    public static PackedSamples Pack(ReadOnlySpan<short> samples, int channels)
    {
        var length = samples.Length / channels;
        var pages = (length + PageLength - 1) / PageLength;
        var bytes = new byte[pages * ChannelBytes * channels];
        var own = new short[PageLength];
        for (var channel = 0; channel < channels; channel++)
        {
            // These run on across pages and hold what Read will get, not the true samples.
            var (last, before) = (0, 0);
            for (var page = 0; page < pages; page++)
            {
                for (var i = 0; i < PageLength; i++)
                {
                    var at = page * PageLength + i;
                    // Zeros fill up the last page, since all pages must have one size to be found
                    // by multiplication.
                    own[i] = at < length ? samples[at * channels + channel] : (short)0;
                }
                var to = bytes.AsSpan((page * channels + channel) * ChannelBytes, ChannelBytes);
                BinaryPrimitives.WriteInt16LittleEndian(to, (short)last);
                BinaryPrimitives.WriteInt16LittleEndian(to[sizeof(short)..], (short)before);
                for (var block = 0; block < PageLength / BlockLength; block++)
                    PackBlock(own.AsSpan(block * BlockLength, BlockLength), to.Slice(StateLength + block * BlockBytes, BlockBytes), ref last, ref before);
            }
        }
        return new(bytes, channels, length);
    }

    /// <summary>
    /// Chooses the guess whose worst miss in the block is smallest, measured on the true samples,
    /// then packs with it. The bytes must be zero beforehand, as the steps are only or-ed in.
    /// </summary>
    static void PackBlock(ReadOnlySpan<short> samples, Span<byte> to, ref int last, ref int before)
    {
        var (best, farthest) = (0, int.MaxValue);
        for (var guess = 0; guess < guesses.Length; guess++)
        {
            var far = 0;
            var (one, two) = (last, before);
            foreach (var sample in samples)
            {
                far = Math.Max(far, Math.Abs(sample - Guess(guess, one, two)));
                (one, two) = (sample, one);
            }
            if (far < farthest) (best, farthest) = (guess, far);
        }

        // A worst miss of 100 gives shift 4, as 100 >> 3 is 12 but 100 >> 4 is 6. It stays at 14
        // or below for 16-bit samples, so four bits hold it.
        var shift = 0;
        while (farthest >> shift > 7) shift++;
        to[0] = (byte)(best << 4 | shift);
        for (var i = 0; i < samples.Length; i++)
        {
            // Guessing from unfolded samples keeps rounding errors from adding up in Read.
            var guess = Guess(best, last, before);
            // Half a step is added to round to the nearest: at shift 4, 100 becomes 6 and unfolds
            // as 96.
            var step = Math.Clamp((samples[i] - guess + (1 << shift >> 1)) >> shift, -8, 7);
            to[1 + i / 2] |= (byte)((step & 15) << i % 2 * 4);
            (last, before) = (Math.Clamp(guess + (step << shift), short.MinValue, short.MaxValue), last);
        }
    }

    static int Guess(int guess, int last, int before) => (guesses[guess].Last * last + guesses[guess].Before * before) / GuessUnit;

    /// <summary>Unfolds a page, and the sample that follows it: behind the last page the first one of all.</summary>
    public void Read(int page, Span<short> samples)
    {
        var length = Math.Min(PageLength, Length - page * PageLength);
        // The extra sample lets a caller blend across the page's end, or from the end to the start
        // in a loop; the span needs room for it in each channel.
        var next = (page + 1) * PageLength < Length ? page + 1 : 0;
        for (var channel = 0; channel < Channels; channel++)
        {
            Read(page, channel, samples[channel..], length);
            Read(next, channel, samples[(length * Channels + channel)..], 1);
        }
    }

    void Read(int page, int channel, Span<short> to, int count)
    {
        var from = bytes.AsSpan((page * Channels + channel) * ChannelBytes, ChannelBytes);
        int last = BinaryPrimitives.ReadInt16LittleEndian(from), before = BinaryPrimitives.ReadInt16LittleEndian(from[sizeof(short)..]);
        for (var i = 0; i < count; i++)
        {
            var block = from.Slice(StateLength + i / BlockLength * BlockBytes, BlockBytes);
            // Restores the sign of four bits: 15 becomes 7, then -1, while 7 becomes 15, then 7.
            var step = (block[1 + i % BlockLength / 2] >> i % 2 * 4 & 15 ^ 8) - 8;
            var sample = Math.Clamp(Guess(block[0] >> 4, last, before) + (step << (block[0] & 15)), short.MinValue, short.MaxValue);
            (last, before) = (sample, last);
            to[i * Channels] = (short)sample;
        }
    }
}
