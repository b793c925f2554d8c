/*
 * Breaks the signs into lines, finds the printed size and gives each sign its place. Arrange runs
 * the steps in order: break or shrink, balance, cut to MaxLines, measure, place. Widths are kept
 * in font heights, so a size is tested by dividing the room by it and the signs need no new
 * measuring. The steps share lines and lineCount, which each call of BreakWithin overwrites;
 * whoever tries out a width or size must therefore break once more with the chosen one.
 */
using System.Numerics;

namespace Brightwin.Engine;

public sealed partial class TextLayout
{
    /// <summary>A range of signs; width in font heights, scale that of its largest sign.</summary>
    readonly record struct Line(int Start, int End, float Width, float Scale);

    /// <summary>No word and no number has more signs; what has is an address or nonsense, and may be broken.</summary>
    const int LongestWord = 30;

    /// <summary>
    /// Reused from one arrangement to the next; only the first lineCount entries are valid.
    /// </summary>
    Line[] lines = new Line[4];
    int lineCount, shownSigns;
    float printedSize;
    Vector2 measured;

    void Arrange()
    {
        printedSize = Size;
        if (Shrink)
        {
            if (MaxSize > 0) printedSize = Math.Min(printedSize, MaxSize);
            ShrinkToFit();
        }
        else
        {
            Break(printedSize, false);
        }
        Balance();

        // Cutting comes after balancing and before measuring, so left-out lines take no room.
        // Their signs are not placed and lie beyond shownSigns.
        if (MaxLines > 0 && lineCount > MaxLines) lineCount = MaxLines;
        shownSigns = lineCount > 0 ? lines[lineCount - 1].End : 0;
        measured = Cover(printedSize);
        Place();
    }

    void ShrinkToFit()
    {
        // Fits has already broken the lines at this size, so they can stay.
        if (Fits(printedSize)) return;

        if (!Wrap || Width <= 0 || MaxLines == 1)
        {
            // Here RoomFor is endless at any size, so the line breaks do not change and one
            // division is enough: 10 font heights in a width of 200 give size 20.
            var whole = Cover(1);
            if (Width > 0 && whole.X > 0) printedSize = Math.Min(printedSize, Width / whole.X);
            if (Height > 0 && whole.Y > 0) printedSize = Math.Min(printedSize, Height / whole.Y);
            return;
        }

        // Halving keeps low at a size that fits, or at 0, and high at one that does not. Nine
        // steps narrow the gap to 1/512 of the start, about 0.08 for size 40.
        var (low, high) = (0f, printedSize);
        for (var step = 0; step < 9; step++)
        {
            var middle = (low + high) / 2;
            if (Fits(middle)) low = middle;
            else high = middle;
        }
        // Low is still 0 if no tried size fitted; the smallest one tried is then taken. The last
        // try may have left lines of another size, hence the new break.
        printedSize = low > 0 ? low : high;
        Break(printedSize, true);
    }

    /// <summary>
    /// Overwrites the lines as it tests. Words are kept whole, so one that is too long makes its
    /// line too wide and the size fails.
    /// </summary>
    bool Fits(float size)
    {
        Break(size, true);
        var covered = Cover(size);
        return (Width <= 0 || covered.X <= Width * 1.0001f)
            && (Height <= 0 || covered.Y <= Height * 1.0001f)
            && (MaxLines <= 0 || lineCount <= MaxLines);
    }

    /// <summary>Makes the lines of a centred text about as long as one another, so that no last word stands alone.</summary>
    void Balance()
    {
        // Lines that will be cut off are not balanced, since evening them out would move words
        // between shown and hidden lines.
        if (Align != TextAlign.Center || lineCount < 2 || (MaxLines > 0 && lineCount > MaxLines)) return;
        var (count, room) = (lineCount, RoomFor(printedSize));
        if (room == float.MaxValue) return;

        // Looks for the narrowest room, down to half, that still gives the same number of lines
        // with no word sticking out.
        var (low, high) = (room / 2, room);
        for (var step = 0; step < 6; step++)
        {
            var middle = (low + high) / 2;
            BreakWithin(middle, true);
            if (lineCount == count && Cover(1).X <= middle) high = middle;
            else low = middle;
        }
        // If no narrower room worked, high is still the full room and the first breaking is
        // repeated, which may split words unless the text shrinks.
        BreakWithin(high, Shrink || high < room);
    }

    /// <summary>Splits the signs into lines; whole words stay whole unless they alone are too long.</summary>
    void Break(float size, bool keepWords) => BreakWithin(RoomFor(size), keepWords);

    /// <summary>Length of a line in font heights.</summary>
    float RoomFor(float size) => Wrap && Width > 0 && !(Shrink && MaxLines == 1) ? Width * 1.0001f / size : float.MaxValue;

    void BreakWithin(float room, bool keepWords)
    {
        lineCount = 0;
        var (start, wordStart) = (0, 0);
        var (width, wordWidth) = (0f, 0f);
        for (var i = 0; i < signCount; i++)
        {
            ref var sign = ref signs[i];
            if (sign.Break)
            {
                // The break sign belongs to neither line. A text that ends with one therefore gets
                // an empty last line.
                AddLine(start, i);
                start = wordStart = i + 1;
                width = wordWidth = 0;
                continue;
            }
            // Spaces may run past the end, as AddLine leaves them out of the width. The test i >
            // start gives each wrapped line at least one sign, however narrow the room.
            if (!sign.Space && width + sign.Advance > room && i > start)
            {
                var isEndless = IsEndless(wordStart, room);
                if (wordStart > start && !isEndless)
                {
                    AddLine(start, wordStart);
                    start = wordStart;
                    // The part of the word already read moves to the new line along with its
                    // width.
                    width = wordWidth;
                }
                else if (!keepWords || isEndless)
                {
                    AddLine(start, i);
                    start = i;
                    // wordStart stays where it was, no longer after start, so the rest of a split
                    // word is split again wherever the room ends.
                    width = wordWidth = 0;
                }
            }
            width += sign.Advance;
            wordWidth += sign.Advance;
            if (sign.Space || EndsWord(i))
            {
                wordStart = i + 1;
                wordWidth = 0;
            }
        }
        if (signCount > 0) AddLine(start, signCount);
    }

    /// <summary>It would make all of a text illegible that shrinks until each word fits into a line.</summary>
    bool IsEndless(int wordStart, float room)
    {
        // Measures the whole word from its first sign, even if part of it already stands on
        // earlier lines, so the answer stays the same while it is being split.
        var end = wordStart;
        while (end < signCount && signs[end] is { Space: false, Break: false } && !EndsWord(end)) room -= signs[end++].Advance;
        return room < 0 && end - wordStart > LongestWord;
    }

    // scripts without spaces may break after every sign
    bool EndsWord(int index) => signs[index].Face != Font && signs[index].Advance > 0.95f * signs[index].Size;

    void AddLine(int start, int end)
    {
        // Spaces at the end do not count for the width, or centred and right-aligned lines would
        // look shifted. They remain in the range and still count for the height.
        var (width, scale, last) = (0f, 0f, end);
        while (last > start && signs[last - 1].Space) last--;
        for (var i = start; i < end; i++)
        {
            if (i < last) width += signs[i].Advance;
            scale = Math.Max(scale, signs[i].Size);
        }
        if (lineCount == lines.Length) Array.Resize(ref lines, lineCount * 2);
        // An empty line has no sign to take a scale from and gets the full font height.
        lines[lineCount++] = new(start, end, width, scale == 0 ? 1 : scale);
    }

    /// <summary>
    /// The first line counts its own height, the others theirs times LineSpacing: three plain lines
    /// at 1.15 make 3.3, or 132 at size 40. Size 1 gives font heights.
    /// </summary>
    Vector2 Cover(float size)
    {
        var (width, height) = (0f, 0f);
        for (var i = 0; i < lineCount; i++)
        {
            width = Math.Max(width, lines[i].Width);
            height += lines[i].Scale * (i == 0 ? 1 : LineSpacing);
        }
        return new Vector2(width, height) * size;
    }

    void Place()
    {
        // Starts at the upper edge, with y pointing up, and goes down line by line. Needs measured
        // and printedSize to be final. For 132 high and pivot 0.5 it starts at 66, and a first
        // line of 40 has its lower edge at 26.
        var y = measured.Y * (1 - Pivot.Y);
        for (var i = 0; i < lineCount; i++)
        {
            var line = lines[i];
            y -= line.Scale * printedSize * (i == 0 ? 1 : LineSpacing);
            // capitals and figures stand in the middle of their line
            var baseLine = y + line.Scale * printedSize * (1 - Font.CapHeight) / 2;
            var free = measured.X - line.Width * printedSize;
            var x = -measured.X * Pivot.X + free * (Align == TextAlign.Left ? 0 : Align == TextAlign.Center ? 0.5f : 1);
            for (var at = line.Start; at < line.End; at++)
            {
                ref var sign = ref signs[at];
                sign.X = x + sign.Indent * printedSize;
                sign.Y = baseLine + sign.Rise * printedSize;
                x += sign.Advance * printedSize;
            }
        }
    }
}
