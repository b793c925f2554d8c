/*
 * Paints handfuls of coins as rows of short bell tones, which differ only in time span, number and
 * climb. Pitch, time and place are scattered by sines of the index and not by chance, so a sound
 * has the same pattern each time.
 */
using static Brightwin.Painting.Voices;

namespace Brightwin.Painting;

/// <summary>Coins that pile up and fly off.</summary>
static class CoinSounds
{
    public static readonly IReadOnlyDictionary<string, Func<PaintedSound>> All = new Dictionary<string, Func<PaintedSound>>
    {
        ["coinStack"] = () => Clinks(from: 0.3, to: 1.3, count: 34, rise: 0),
        ["coinEnd"] = () => Clinks(from: 0, to: 0.12, count: 3, rise: 0.2),
        ["coinCashOut"] = () => Clinks(from: 0.2, to: 1.1, count: 22, rise: 0.6),
    };

    /// <param name="rise">By which part the pitch climbs from the first to the last.</param>
    static PaintedSound Clinks(double from, double to, int count, double rise)
    {
        const double ring = 0.3;
        var tape = new Tape(to + ring);
        for (var i = 0; i < count; i++)
        {
            var part = i / (double)count;
            // The part stays below 1: with three coins and a rise of 0.2 the last one is raised by
            // 0.133. The second factor sways by up to 18 percent.
            var pitch = 2500 * (1 + rise * part) * (1 + 0.18 * Math.Sin(i * 2.4));
            // The delay is at most 0.3 of the gap between coins, so they keep their order and the
            // last still rings out before the tape ends.
            var at = from + (to - from) * (part + 0.3 * Math.Abs(Math.Sin(i * 1.7)) / count);
            tape.Add(at, ring, Bell(pitch, 22), 0.5f, MathF.Sin(i * 1.3f) * 0.4f);
        }
        return tape.Room(0.12f).Finish(Levels.Soft);
    }
}
