/*
 * Checks the four text faces by the weight each reports and by glyphs for a few sample characters,
 * and the icon face by one code point.
 */
using SkiaSharp;

namespace Brightwin.Tests;

public class FontsTests
{
    [Fact]
    public void Every_face_holds_the_glyphs_it_is_for()
    {
        SKTypeface[] faces = [Fonts.Regular, Fonts.Medium, Fonts.SemiBold, Fonts.Bold];
        Assert.Equal([400, 500, 600, 700], faces.Select(face => face.FontStyle.Weight));
        Assert.All(faces, face => Assert.True(new SKFont(face).ContainsGlyphs("Ag7é–€")));
        Assert.True(new SKFont(Fonts.Icons).ContainsGlyphs("\uf005"));
    }
}
