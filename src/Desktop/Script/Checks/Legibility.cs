/*
 * Draws the same moment three times and compares the pixels: with the texts, without them, and
 * without the places' scenery too. Where the first two pictures differ there are letters, and at
 * those pixels the colour of each label is set against both backgrounds. The step fails when a
 * text reads noticeably worse in its place than on the plate. Labels and scenery are switched off
 * only between the pictures and no frame is stepped there, so that all three show the same state.
 */
using System.Numerics;

namespace Brightwin.Desktop;

/// <summary>Measures how well the texts of windows stand out from the place behind them, and how well they would from the plate.</summary>
static class Legibility
{
    /// <summary>A text is as hard to read as where its ground suits it least; single pixels don't count.</summary>
    const float WorstShare = 0.05f;

    /// <summary>What a text loses or gains without anybody seeing it.</summary>
    const float Unseen = 0.97f;

    public readonly record struct Reading(Label Text, float InPlace, float OnPlate)
    {
        /// <summary>
        /// With 4.0 on the plate the limit is 3.88: 3.9 in place still passes, 3.8 is poorer.
        /// </summary>
        public bool IsPoorer => InPlace < OnPlate * Unseen;

        public override string ToString() => FormattableString.Invariant($"\"{Text.text}\" {InPlace:0.0} in place of {OnPlate:0.0}");
    }

    [Step("expect-legible [FILE]", "looks whether each text of a window in a place of its own reads as well as it would on the plate; adds the contrasts to a table")]
    static string? ExpectLegible(DriveRun run, string file)
    {
        var all = Measure(run);
        if (file != "") File.AppendAllLines(file, all.Select(reading => FormattableString.Invariant($"{reading.InPlace:0.00},{reading.OnPlate:0.00},{reading.Text.Object.Path}")));
        var poor = all.Where(reading => reading.IsPoorer).ToList();
        return poor.Count == 0 ? null : "the contrast is too low: " + string.Join(", ", poor);
    }

    /// <summary>The contrast of each text in sight whose window stands in a place.</summary>
    public static List<Reading> Measure(DriveRun run)
    {
        const float longestPainting = 30;
        var places = Find.All<PlaceScenery>().FindAll(place => place.Running);
        if (places.Count == 0) return [];

        run.UseDisplay();
        // Scenery that is still fading in would be measured half transparent, so each place must
        // have reached full alpha first.
        if (!run.Until(() => places.TrueForAll(place => place.scenery.alpha >= 1), longestPainting)) throw new ArgumentException("a place doesn't show.");
        var grounds = places.ConvertAll(place => place.Object);
        var texts = Find.All<Label>().Where(text => text is { Running: true, alpha: > 0, text: not "" }).ToList();
        // The order matters: the texts must still be on here and the grounds still on in the next
        // picture, or the letters couldn't be told from the scenery.
        var whole = run.Host.DrawWhole().ReadPixels();
        texts.ForEach(text => text.Enabled = false);
        var inPlace = run.Host.DrawWhole().ReadPixels();
        grounds.ForEach(ground => ground.SetActive(false));
        var onPlate = run.Host.DrawWhole().ReadPixels();
        grounds.ForEach(ground => ground.SetActive(true));
        texts.ForEach(text => text.Enabled = true);
        // A text without a visible letter gets 0 on the plate and drops out here. Both contrasts
        // use the same letter pixels, so they differ only by the background.
        return [.. texts.Select(text => new Reading(text, Contrast(text, inPlace, IsLetter), Contrast(text, onPlate, IsLetter))).Where(reading => reading.OnPlate > 0)];

        bool IsLetter(int at) => !whole.AsSpan(at, 3).SequenceEqual(inPlace.AsSpan(at, 3));
    }

    /// <summary>The contrast to what lies behind the letters; 0 where none can be seen.</summary>
    static float Contrast(Label text, byte[] screen, Func<int, bool> isLetter)
    {
        // A gradient counts as the mean luminance of its two colours.
        var own = text.BeGradient == E_Check.Yes ? (Luminance(text.color) + Luminance(text.color01)) / 2 : Luminance(text.color);
        var camera = Camera.Of(text.Object.Layer)!;
        Vector3 Corner(float x, float y) => camera.WorldToScreen(text.Object.ToWorld(new(x, y, 0)));
        var (from, to) = (Corner(text.Area.Left, text.Area.Bottom), Corner(text.Area.Right, text.Area.Top));

        var found = new List<float>();
        for (var y = Math.Max(0, (int)from.Y); y < Math.Min(Screen.Height, to.Y); y++)
        {
            for (var x = Math.Max(0, (int)from.X); x < Math.Min(Screen.Width, to.X); x++)
            {
                // Rows are stored from the top while y counts from the bottom, with four bytes to
                // a pixel: at 1920 x 1080 the lower left corner begins at byte 8286720.
                var at = ((Screen.Height - 1 - y) * Screen.Width + x) * 4;
                if (!isLetter(at)) continue;
                var pixel = screen.AsSpan(at, 3);
                var ground = Luminance(new(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f));
                // The lighter one goes on top, so the ratio is at least 1, and 21 for white on
                // black.
                found.Add((Math.Max(own, ground) + 0.05f) / (Math.Min(own, ground) + 0.05f));
            }
        }
        found.Sort();
        // Sorted from the worst up: of 200 letter pixels the one at index 10 counts, and the ten
        // before it are ignored.
        return found.Count == 0 ? 0 : found[(int)(found.Count * WorstShare)];
    }

    static float Luminance(Color colour)
    {
        // Undoes the sRGB curve, as luminance must be summed from linear light.
        static float Linear(float channel) => channel <= 0.04045f ? channel / 12.92f : MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);
        return 0.2126f * Linear(colour.R) + 0.7152f * Linear(colour.G) + 0.0722f * Linear(colour.B);
    }
}
