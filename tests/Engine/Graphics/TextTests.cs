/*
 * Checks how text is broken, shrunk, marked up, measured and drawn. Most tests set up a TextLayout
 * and read its measures, which needs no display and follows later changes to its properties. The
 * last two draw layouts through a display's Text, one to read colours back, the other to prove
 * that changing numbers allocate nothing. Widths are compared with each other or with wide limits,
 * not with exact figures of a font.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class TextTests
{
    const string Long = "Collect every bonus of the day before midnight";

    [Fact]
    public void A_message_of_the_system_breaks_between_words()
    {
        var path = "/" + new string('x', 90);
        var lines = Display.InLines($"{string.Concat(Enumerable.Repeat("word ", 30))}end\nnext {path} last").Split('\n');
        // Sixteen words of five characters less the last space make 79; the other fourteen and
        // "end" make 73. The path of 91 has no space to break at, so it stays whole on its own
        // line.
        Assert.Equal([79, 73, 4, 91, 4], lines.Select(line => line.Length));
    }

    [Fact]
    public void Wraps_to_its_width_and_keeps_words()
    {
        var text = new TextLayout { Text = Long, Size = 20 };
        var whole = text.Measured;
        Assert.Equal(1, text.LineCount);
        Assert.Equal(20, whole.Y);

        text.Width = whole.X * 0.4f;
        // At 0.4 of the full width the text needs at least 2.5 lines, so 3, or 4 when breaks
        // between words waste room.
        Assert.InRange(text.LineCount, 3, 4);
        Assert.True(text.Measured.X <= text.Width * 1.001f);

        text.MaxLines = 2;
        Assert.Equal(2, text.LineCount);
        text.Text = "one\ntwo\n\nfour";
        text.MaxLines = 0;
        // Zero lifts the limit, and the empty line counts as one.
        Assert.Equal(4, text.LineCount);
    }

    [Theory]
    [InlineData(1, true, 0)]
    [InlineData(2, true, 0)]
    [InlineData(0, false, 0)]
    [InlineData(2, true, 9)]
    public void Shrinks_until_it_fits_but_never_grows(int maxLines, bool wrap, float cap)
    {
        var text = new TextLayout { Text = Long, Size = 40, Shrink = true, Width = 300, MaxLines = maxLines, Wrap = wrap, MaxSize = cap };
        Assert.True(text.Measured.X <= 300.1f, $"{text.Measured}");
        Assert.True(text.LineCount <= Math.Max(1, maxLines));
        if (cap > 0) Assert.Equal(cap, text.PrintedSize);
        else Assert.True(text.Measured.X > 240, $"Smaller than needed: {text.Measured}");

        text.Text = "Go";
        // The same layout sizes itself anew for the short text: back to 40, or to the cap of 9,
        // but not larger to fill the width.
        Assert.Equal(cap > 0 ? cap : 40, text.PrintedSize);
    }

    [Theory]
    [InlineData(TextAlign.Left, 80)]
    [InlineData(TextAlign.Center, 80)]
    [InlineData(TextAlign.Left, 45)]
    public void An_endless_word_is_broken_before_it_gets_illegible(TextAlign align, int length)
    {
        var text = new TextLayout { Text = "Look at this: " + new string('o', length), Size = 20, Shrink = true, Width = 300, MaxLines = 2, Align = align };
        Assert.Equal(2, text.LineCount);
        // The smallest size allowed falls with the length: about 9.4 for 80 letters and 16.7 for
        // 45. Both lines are used, so the word is broken rather than shrunk on.
        Assert.True(text.PrintedSize > 750f / length, $"{text.PrintedSize}");
        Assert.InRange(text.Measured.X, 200, 300.1f);
    }

    [Theory]
    [InlineData(TextMarkup.Brackets, "a[ff0000]b[-]c", "abc")]
    [InlineData(TextMarkup.Brackets, "[day] [12] <b>", "[day] [12] <b>")]
    [InlineData(TextMarkup.None, "[ff0000]b[-]", "[ff0000]b[-]")]
    [InlineData(TextMarkup.Tags, "<color=#00ff00>a</color><i>b</i><voffset=0.2em>c</voffset>", "abc")]
    [InlineData(TextMarkup.Tags, "1 < 2 <u>a</u> <color=red>", "1 < 2 <u>a</u> <color=red>")]
    public void Markup_takes_no_room_and_unknown_marks_print(TextMarkup markup, string text, string shown)
    {
        var marked = new TextLayout { Text = text, Markup = markup, Size = 30 };
        var plain = new TextLayout { Text = shown, Size = 30 };
        // kerning across a change of font may differ
        Assert.Equal(plain.Measured.X, marked.Measured.X, 1f);

        // Escaped text must print every sign of the original, so it is measured against the raw
        // text without markup. This holds with markup switched off too, so the escape itself takes
        // no room.
        var escaped = new TextLayout { Text = Markup.Escape(text), Markup = markup, Size = 30 };
        Assert.Equal(new TextLayout { Text = text, Size = 30 }.Measured.X, escaped.Measured.X, 1f);
    }

    [Fact]
    public void Kerns_pairs_and_keeps_figures_equally_wide()
    {
        float Width(string text) => new TextLayout { Text = text, Size = 100 }.Measured.X;

        Assert.True(Width("AV") < Width("A") + Width("V") - 1);
        // Equal figures keep a running number from shaking as its digits change.
        Assert.Equal(Width("111,111"), Width("888,888"), 0.01f);
        Assert.Equal(Width("a") + Width("ж") + Width("λ"), Width("aжλ"), 3f);
    }

    [Fact]
    public void Draws_with_a_gradient_an_outline_and_a_place()
    {
        using var display = Display.OffScreen(200, 100);
        var bar = new TextLayout { Text = "I", Font = FontFace.Bold, Size = 100 };
        var look = new TextLook(Color.Rgb(0xff0000), Color.Rgb(0x0000ff)) { OutlineColor = Color.Rgb(0x00ff00), OutlineWidth = 5 };
        display.Text.Draw(bar, Matrix4x4.CreateTranslation(100, 50, 0), look);

        // The letter's middle lies at (100, 50), so both points are 33 pixels from it, one near
        // each end of the gradient.
        var top = display.PixelAt(100, 17);
        var bottom = display.PixelAt(100, 83);
        Assert.True(top.R > 0.85f && top.B < 0.15f, $"{top}");
        Assert.True(bottom.B > 0.85f && bottom.R < 0.15f, $"{bottom}");
        var half = bar.Measured.X / 2;
        // Walks from five pixels outside the letter's left edge to its middle; somewhere on the
        // way the outline must be pure green.
        var edges = Enumerable.Range(100 - (int)half - 5, (int)half + 5).Select(x => display.PixelAt(x, 50));
        Assert.Contains(edges, color => color.G > 0.95f && color.R < 0.05f);
    }

    [Fact]
    public void Running_numbers_cost_nothing()
    {
        using var display = Display.OffScreen(400, 200);
        var texts = Enumerable.Range(0, 10).Select(_ => new TextLayout { Size = 16 }).ToList();
        Span<char> number = stackalloc char[16];
        var (painted, before) = (0, 0L);
        for (var frame = 0; frame < 300; frame++)
        {
            // The first 200 frames fill caches and paint all the signs needed. From here on, 100
            // frames may neither allocate on this thread nor paint a new sign.
            if (frame == 200) (painted, before) = (display.Text.PaintedSigns, GC.GetAllocatedBytesForCurrentThread());
            for (var i = 0; i < texts.Count; i++)
            {
                (123456 + frame * 7717).TryFormat(number, out var length, "N0", System.Globalization.CultureInfo.InvariantCulture);
                // Passed as a span from the stack, since a string for each number would count as
                // allocated memory.
                texts[i].SetText(number[..length]);
                display.Text.Draw(texts[i], Matrix4x4.CreateTranslation(200, i * 18, 0), new(Color.White));
                display.Batcher.Quad(null, Matrix4x4.CreateRotationZ(frame), Extent.Unit, Color.White);
            }
            display.Present();
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal(painted, display.Text.PaintedSigns);
    }
}
