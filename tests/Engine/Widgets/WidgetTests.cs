/*
 * Checks panels, sprites and labels through the values they report, without drawing a pixel.
 * TestStage supplies the world and camera, and most tests set properties and read the result at
 * once, so visibility, tints and text measurements must follow a change without a Step. Several
 * tests set a property back or leave it set on purpose, to show that nothing stale remains or that
 * a setting is kept.
 */
namespace Brightwin.Tests;

public class WidgetTests
{
    [Fact]
    public void A_panel_tells_only_of_real_changes_of_its_alpha()
    {
        using var stage = new TestStage();
        var panel = TestStage.Add<Panel>("panel");
        var seen = new List<float>();
        panel.AlphaChangedCallback += seen.Add;
        foreach (var alpha in new[] { 1, 0.5f, 0.5f, 1.5f, 1, -1 }) panel.alpha = alpha;
        // The alpha starts at 1 and is held between 0 and 1: the first 1 and the second 0.5 change
        // nothing, 1.5 becomes 1, the next 1 is no change, and -1 becomes 0.
        Assert.Equal([0.5f, 1, 0], seen);
    }

    [Fact]
    public void A_panel_knows_which_widgets_it_shows()
    {
        using var stage = new TestStage();
        var panel = TestStage.Add<Panel>("panel", at: new(100, 0, 0));
        panel.Object.LocalScale = new(2, 2, 1);
        var sprite = TestStage.Square("a", 10, Color.White, panel.Object, new(30, 0, 0));
        Assert.True(panel.IsVisible(sprite));
        panel.clip = new(0, 0, 40, 40);
        // Measured in the panel's own space, whatever its position and scale: the sprite spans 25
        // to 35, and the clip ends at 20.
        Assert.False(panel.IsVisible(sprite));
        sprite.pivot = Pivot.Right;
        // Hung from its right edge at 30, a width of 11 reaches back to 19, one unit inside the
        // clip.
        sprite.Size = new(11, 10);
        Assert.True(panel.IsVisible(sprite));
        panel.alpha = 0;
        Assert.False(panel.IsVisible(sprite));
    }

    [Fact]
    public void Gradients_give_each_corner_its_colour()
    {
        using var stage = new TestStage();
        var sprite = TestStage.Square("a", 10, Color.Rgb(0xff0000));
        sprite.color01 = Color.Rgb(0x0000ff);
        // With the gradient off, color01 reads as the main colour, but the blue is kept and
        // appears once BeGradient is set.
        Assert.Equal(sprite.color, sprite.color01);
        Assert.Equal(new Corners(Color.Rgb(0xff0000).Pack()), sprite.Tint(1));

        var (red, blue, middle) = (Color.Rgb(0xff0000).Pack(), Color.Rgb(0x0000ff).Pack(), Color.Rgb(0x7f007f).Pack());
        sprite.BeGradient = E_Check.Yes;
        Check(E_Direction.Vertical, blue, blue, red, red);
        Check(E_Direction.Horizontal, blue, red, red, blue);
        // On a diagonal, two corners hold the pure colours and the other two the halfway mix,
        // 0x7f007f.
        Check(E_Direction.Rotate45, middle, blue, middle, red);
        Check(E_Direction.Rotate135, blue, middle, red, middle);

        void Check(E_Direction direction, uint topLeft, uint topRight, uint bottomRight, uint bottomLeft)
        {
            sprite.GradientDir = direction;
            // Check takes the corners clockwise, while Corners wants the lower left before the
            // lower right.
            Assert.Equal(new Corners(topLeft, topRight, bottomLeft, bottomRight), sprite.Tint(1));
        }
    }

    [Fact]
    public void A_label_that_shrinks_to_fit_stays_below_its_largest_size()
    {
        using var stage = new TestStage();
        var label = TestStage.Add<Label>("label");
        (label.Size, label.text) = (new(400, 60), "Jackpot");
        Assert.Equal(60, label.PrintedSize);
        label.shrinkToFit = true;
        // Shrinking brings in maxFontSize as an upper limit, 40 unless set; a value of 0 lifts it,
        // and the label's height of 60 decides again.
        Assert.Equal(40, label.PrintedSize);
        label.maxFontSize = 0;
        Assert.Equal(60, label.PrintedSize);

        label.lineWidth = 100;
        // The line width now forces a smaller print; the half unit allows for rounding in the
        // measured width.
        Assert.True(label.PrintedSize < 60 && label.Measured.X <= 100.5f);
        Assert.Equal(label.Measured.X, label.Area.Width * 60, 2);
    }

    [Fact]
    public void One_word_stays_on_one_line_and_two_may_take_two()
    {
        using var stage = new TestStage();
        var label = TestStage.Add<Label>("label");
        (label.Size, label.maxLines, label.singleLineSingleWord, label.shrinkToFit) = (new(90, 30), 2, true, true);
        label.text = "Congratulations";
        // A single word is shrunk to the width of 90 instead of being broken, although two lines
        // are allowed. The limit itself stays at 2, so the two words that follow can still use
        // both.
        Assert.Equal(1, label.LineCount);
        label.text = "Abracadabra";
        Assert.Equal(1, label.LineCount);
        label.text = "Free spins";
        Assert.Equal((2, 2), (label.LineCount, label.maxLines));
    }

    [Fact]
    public void Labels_take_numbers_patterns_and_breaks()
    {
        using var stage = new TestStage();
        var label = TestStage.Add<Label>("label");
        label.Size = new(0, 20);
        label.text = "?";
        var narrowest = label.Measured.X;
        label.SetText("1234");
        var narrow = label.Measured.X;
        Assert.True(narrow > narrowest);
        label.text = "?";
        // Going back to the earlier text must measure as before, so neither text nor SetText may
        // leave the other's width behind.
        Assert.Equal(narrowest, label.Measured.X);
        label.SetText("1234");
        Assert.Equal("1234", label.text);
        label.format = "{0} credits";
        label.text = "5";
        // The pattern counts in what is measured, while text still gives back the bare value.
        Assert.True(label.Measured.X > narrow);
        Assert.Equal("5", label.text);
        label.text = "one\ntwo";
        Assert.Equal(2, label.LineCount);
    }

    [Fact]
    public void Copies_keep_what_a_widget_shows()
    {
        using var stage = new TestStage();
        var atlas = new Atlas("symbols", [Picture.Blank.Part("a", 0, 0, 1, 1)]);
        var sprite = TestStage.Square("a", 10, Color.Black);
        (sprite.atlas, sprite.sprite, sprite.type) = (atlas, "a", SpriteKind.Sliced);
        sprite.OwnMaterial.SetFloat("_Progress", 0.5f);

        var copy = sprite.Object.Copy().Get<Sprite>()!;
        Assert.Equal((atlas, "a", SpriteKind.Sliced, Color.Black), (copy.atlas, copy.sprite, copy.type, copy.color));
        // The copy must have a material of its own; with a shared one, this would change the first
        // sprite's value of 0.5 too.
        copy.OwnMaterial.SetFloat("_Progress", 1);
        Assert.Equal(0.5f, sprite.OwnMaterial.GetFloat("_Progress"));
    }
}
