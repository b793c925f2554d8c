/*
 * Draws particles, lines and trails on a test stage and compares single pixels with the expected
 * colours. Each test builds its own stage, steps it so that a frame is drawn, and then reads
 * points measured from the middle. A changed property shows only after another step, so every
 * change is followed by one before the next reading.
 */
using System.Numerics;

namespace Brightwin.Tests;

public class EffectDrawingTests
{
    const int Red = 0xff0000, Green = 0x00ff00, Black = 0;

    [Fact]
    public void Particles_take_their_place_between_widgets()
    {
        using var stage = new TestStage(draws: true);
        TestStage.Square("behind", 60, Color.Rgb(Red));
        var particles = TestStage.Add<ParticleSystem>("particles");
        particles.effect = new() { sprites = [Sprites.White], size = new(40), speed = default, life = new(0.5f), color = Color.Rgb(Green), turn = new(45) };
        TestStage.Square("before", 10, Color.Rgb(Red));
        particles.Emit(1);
        stage.Step();
        // The particle, 40 wide and turned by 45 degrees, reaches 40 / √2 = 28.3 along the axes.
        // So (26, 0) is green, while (18, 18) lies outside because 18 + 18 is more than 28.3.
        Assert.Equal([Red, Green, Red, Green], new[] { stage.At(0, 0), stage.At(15, 0), stage.At(18, 18), stage.At(26, 0) });
        for (var i = 0; i < 40; i++) stage.Step();
        Assert.Equal(Red, stage.At(15, 0));
    }

    [Fact]
    public void A_line_has_its_width_and_colours_and_fades_with_its_panel()
    {
        using var stage = new TestStage(draws: true);
        var panel = TestStage.Add<Panel>("panel");
        var line = TestStage.Add<LineRenderer>("line", panel.Object);
        line.SetPoints(new(-40, 0, 0), new(0, 0, 0), new(0, 40, 0));
        (line.widthMultiplier, line.softness, line.colors) = (10, 0, ColorCurve.Parse("0:#FF0000 0.45:#FF0000 0.55:#00FF00"));
        stage.Step();
        // Width 10 means 5 to each side, so 4 is inside and 6 outside. Of the 80 units of length,
        // the first point lies at 20 / 80 = 0.25 and the second at 60 / 80 = 0.75, clear of the
        // colour change around 0.5.
        Assert.Equal([Red, Green, Black, Black], new[] { stage.At(-20, 4), stage.At(-4, 20), stage.At(-20, 6), stage.At(20, 0) });
        // This point belongs to neither straight piece; it is black unless the outer corner is
        // filled.
        Assert.NotEqual(Black, stage.At(4, -4));
        panel.alpha = 0.5f;
        stage.Step();
        // The shift leaves the red channel: half of 255 is 127.5, with some room for rounding.
        Assert.InRange(stage.At(-20, 0) >> 16, 126, 129);
    }

    [Fact]
    public void A_trail_follows_its_object_and_thins_out()
    {
        using var stage = new TestStage(draws: true);
        var it = TestStage.Add<TrailRenderer>("it", at: new(-40, 0, 0));
        (it.softness, it.widthMultiplier, it.time) = (0, 20, 0.5f);
        for (var i = 0; i < 20; i++)
        {
            it.Object.LocalPosition += new Vector3(4, 0, 0);
            stage.Step();
        }
        Assert.True(stage.At(35, 8) > stage.At(-10, 0));
        Assert.Equal(Black, stage.At(-10, 8));
        Assert.NotEqual(Black, stage.At(-10, 0));
        it.Clear();
        stage.Step();
        Assert.Equal(Black, stage.At(0, 0));
    }
}
