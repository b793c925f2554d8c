/*
 * Paints pictures of pay lines and compares their size with the one that PayLinesPainter tells
 * without painting.
 */
using Brightwin.Painting;

namespace Brightwin.Tests;

public class PayLinesTests
{
    [Theory]
    [InlineData("lines_333_111")]
    [InlineData("lines_23432_00000_12321_01110")]
    [InlineData("lines_33333")]
    [InlineData("lines_456654")]
    public void The_picture_has_the_size_that_is_announced(string name)
    {
        var art = PayLinesArt.Named(name)!;
        using var picture = PayLinesPainter.Paint(art);
        // Saved before the checks, so that a picture that fails them can be looked at.
        Preview.Save(name, picture);
        Assert.Equal((PayLinesPainter.Width, PayLinesPainter.HeightOf(art)), (picture.Width, picture.Height));
        Assert.InRange(picture.Height, 200, 640);
    }
}
