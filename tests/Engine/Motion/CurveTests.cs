/*
 * Checks that curves survive being read from text, evaluated and written back, and that the ease
 * functions keep their end points and have no breaks.
 */
namespace Brightwin.Tests;

public class CurveTests
{
    [Fact]
    public void A_curve_goes_through_its_keys_and_stays_level_outside()
    {
        // Keys may come out of order and with extra blanks; ToString gives them back sorted by
        // time.
        var curve = Curve.Parse("0.5:2  0:1 1:0");
        Assert.Equal([1, 1, 1.5f, 2, 1, 0, 0], new[] { -1, 0, 0.25f, 0.5f, 0.75f, 1, 9 }.Select(curve.At));
        Assert.Equal("0:1 0.5:2 1:0", curve.ToString());

        var smooth = Curve.Parse("smooth 0:0 1:1 2:1 3:5");
        Assert.Equal([0, 1, 1, 1, 5], new[] { 0, 1, 1.5f, 2, 3 }.Select(smooth.At));
        // Straight interpolation would give 0.1 here, so the upper bound of 0.09 proves the slow
        // departure from the first key.
        Assert.InRange(smooth.At(0.1f), 0.001f, 0.09f);

        foreach (var wrong in new[] { "", "1", "0:x", ":1", "0:NaN" })
            Assert.Throws<FormatException>(() => Curve.Parse(wrong));
    }

    [Fact]
    public void Every_ease_leads_from_0_to_1_without_jumps()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0f, 1f), (ease.At(0), ease.At(1)));
            for (var i = 0; i < 1000; i++)
                Assert.True(Math.Abs(ease.At((i + 1) / 1000f) - ease.At(i / 1000f)) < 0.07f, $"{ease} jumps at {i / 1000f}");
        }
        Assert.True(Ease.QuadIn.At(0.3f) < 0.3f && Ease.QuadOut.At(0.3f) > 0.3f);
        Assert.Equal(0.75f, Ease.QuadOut.At(0.5f));
        Assert.True(Ease.BackOut.At(0.6f) > 1.05f && Ease.BackInOut.At(0.2f) < 0);
    }
}
