/*
 * Checks how content files become live objects: which elements make an object or a component, how
 * attribute words turn into field values, and where edges, fill sizes and layouts put things. Most
 * tests hand a text to the desk's Build and look at the stored object that comes back. Those that
 * need copies, a screen or scenes write a named file first and load it through Resources or the
 * desk's World. Expected places are centre points in the parent's units, with y upwards.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class ElementTests : IDisposable
{
    readonly ContentDesk desk = new();

    public void Dispose() => desk.Dispose();

    [Fact]
    public void Elements_make_objects_and_components()
    {
        var root = desk.Build("""
            <Theatre tag="Main" layer="Reels">
              <Curtain/>
              <Sprite name="caption0" sprite="x" size="40 20" pos="5 6 7" turn="90" active="false"/>
              <Cup name="Holder" count="3" scale="2"><Label name="caption" text="Hi" size="300 44"/></Cup>
            </Theatre>
            """);

        // The nameless Curtain joins the Theatre's own object, while the Sprite and the named Cup
        // become children.
        Assert.Equal(["Theatre", "Curtain"], root.Components.Select(c => c.GetType().Name));
        Assert.Equal(["caption0", "Holder"], root.Children.Select(c => c.Name));
        // Nothing in the text switches the root off; it is inactive because Curtain is marked
        // StartsInactive.
        Assert.Equal(("Main", "Reels", false), (root.Tag, root.Layer, root.ActiveSelf));

        var sprite = root.Children[0];
        Assert.Equal((new Vector3(5, 6, 7), new Vector3(40, 20, 1), new Vector3(0, 0, 90)), (sprite.LocalPosition, sprite.LocalScale, sprite.LocalRotation));
        // The layer comes down from the root, as the sprite gives none itself.
        Assert.Equal(("Reels", false), (sprite.Layer, sprite.ActiveSelf));

        var holder = root.Children[1];
        Assert.Equal((3, new Vector3(2, 2, 1)), (holder.Get<Cup>()!.count, holder.LocalScale));
        var label = holder.Children[0].Get<Label>()!;
        // A label's size is read as line width and letter height: 300 goes to lineWidth and 44 to
        // the scale.
        Assert.Equal(("Hi", 300f, 44f), (label.text, label.lineWidth, label.Object.LocalScale.Y));
    }

    [Fact]
    public void Copies_of_a_template_wake_in_the_scene()
    {
        desk.Write("cup.xml", """<Cup count="2"><Object name="Handle"/></Cup>""");
        var template = Resources.Load<Template<Cup>>("cup")!;

        var cup = template.Copy();

        Assert.True(cup.Running);
        Assert.Equal(("cup(Clone)", 2, 2), (cup.Name, cup.count, template.Value.count));
        // The copy has children of its own, so changing them leaves the template as it was.
        Assert.NotSame(template.Original.Children[0], cup.Object.Children[0]);
    }

    [Fact]
    public void Values_of_every_kind_are_read()
    {
        KnownNames.Register("gem", name => name == "ruby", () => ["ruby"]);
        desk.Write("texts/en.txt", "// words\nhello=Good = day\\nall\n");
        var cup = desk.Build("""
            <Cup count="-3" weight="1.5" full="true" price="2.50" label="@hello" mood="Merry" tint="#FF000080" flat="1 2" spot="4" area="1 2 3 4"
                numbers="1 2 3" points="1 2, 3 4" words="a b" made="2024-03-14" gem="ruby">
              <coin metal="gold" value="5"><years>1999 2001</years><twin metal="silver"/></coin>
              <coins metal="gold"/>
              <coins each="3 4" value="{it}"/>
            </Cup>
            """).Get<Cup>()!;

        Assert.Equal((-3, 1.5f, true, 2.50m, "Good = day\nall", Mood.Merry), (cup.count, cup.weight, cup.full, cup.price, cup.label, cup.mood));
        Assert.Equal((new Vector2(1, 2), new Vector3(4), new Vector4(1, 2, 3, 4)), (cup.flat, cup.spot, cup.area));
        // The last two digits of #FF000080 are the alpha: hexadecimal 80 is 128 of 255.
        Assert.Equal((1f, 128 / 255f), (cup.tint.R, cup.tint.A));
        Assert.Equal([1, 2, 3], cup.numbers);
        Assert.Equal([new(1, 2), new(3, 4)], cup.points);
        Assert.Equal(["a", "b"], cup.words);
        Assert.Equal((new DateTime(2024, 3, 14), "ruby"), (cup.made, cup.gem));
        Assert.Equal(("gold", 5, "silver"), (cup.coin!.metal, cup.coin.value, cup.coin.twin!.metal));
        Assert.Equal([1999, 2001], cup.coin.years);
        // The first coin keeps the default value 1, and the repeated element adds one coin for 3
        // and one for 4.
        Assert.Equal([1, 3, 4], cup.coins.Select(c => c.value));
    }

    /// <summary>
    /// The parent reaches from -200 to 200 and from -50 to 50. "TopRight -28 -8" first sets the 100
    /// by 20 sprite flush in the corner at (150, 40) and then moves it to (122, 32). With pivot
    /// Left the position is that of the sprite's left side, hence -200 without half its width.
    /// </summary>
    [Theory]
    [InlineData("pos=\"10 20\"", 10, 20)]
    [InlineData("pos=\"Top\"", 0, 40)]
    [InlineData("pos=\"TopRight -28 -8\"", 122, 32)]
    [InlineData("pos=\"BottomLeft 5 5\"", -145, -35)]
    [InlineData("pos=\"Left\" pivot=\"Left\"", -200, 0)]
    public void Edges_lie_on_the_parents_edges(string words, float x, float y)
    {
        var root = desk.Build($"""<Object size="400 100"><Sprite size="100 20" {words}/></Object>""");

        Assert.Equal(new Vector3(x, y, 0), root.Children[0].LocalPosition);
    }

    [Fact]
    public void What_lies_at_an_edge_of_the_screen_follows_it()
    {
        desk.Write("hud.xml", """
            <Object>
              <Object name="Bar" size="1920 100" pos="Top"/>
              <Object name="Box" size="400 400"><Sprite name="Inner" size="100 100" pos="Top"/></Object>
            </Object>
            """);
        Screen.Resize(1920, 1080);
        var hud = Resources.Load<Template>("hud")!.Copy();
        // Half the screen less half the bar: 540 - 50 = 490.
        Assert.Equal(490, hud.Child("Bar")!.LocalPosition.Y);

        // a square screen shows 420 units more above and below, from the first callback on
        Screen.Resize(1000, 1000);

        Assert.Equal(910, hud.Child("Bar")!.LocalPosition.Y);
        // The inner sprite hangs on its sized box and not on the screen, so it stays at 200 - 50 =
        // 150.
        Assert.Equal(150, hud.Child("Box/Inner")!.LocalPosition.Y);
    }

    /// <summary>
    /// One word serves both directions, so fill-40 takes 40 from width and height alike. The object
    /// between has no size and passes on the 400 by 100 from above it.
    /// </summary>
    [Theory]
    [InlineData("fill", 400, 100)]
    [InlineData("fill-40", 360, 60)]
    [InlineData("fill-40 fill+10", 360, 110)]
    [InlineData("fill-40 30", 360, 30)]
    public void Sizes_fill_the_parent(string size, float width, float height)
    {
        var root = desk.Build($"""<Object size="400 100"><Object><Sprite size="{size}"/></Object></Object>""");

        Assert.Equal(new Vector3(width, height, 1), root.Children[0].Children[0].LocalScale);
    }

    /// <summary>
    /// Three sprites of 45 by 30 are centred around the layout. A gap of 10 makes steps of 55
    /// across and 40 down; a given cell replaces both. The last row of a grid is centred by itself,
    /// so a lone third sprite stands at x 0. Ring angles run clockwise from the top: 90 is (100,
    /// 0), 210 is (-50, -86.603).
    /// </summary>
    [Theory]
    [InlineData("<Row gap=\"10\">", "-55 0, 0 0, 55 0")]
    [InlineData("<Column gap=\"10\">", "0 40, 0 0, 0 -40")]
    [InlineData("<Grid columns=\"2\" gap=\"10\">", "-27.5 20, 27.5 20, 0 -20")]
    [InlineData("<Grid columns=\"2\" cell=\"100 50\">", "-50 25, 50 25, 0 -25")]
    [InlineData("<Ring radius=\"100\" from=\"90\">", "100 0, -50 -86.603, -50 86.603")]
    public void Layouts_place_their_children(string layout, string places)
    {
        // The closing tag is cut from the opening one: "<Row gap..." gives "Row".
        var root = desk.Build($"""<Object>{layout}<Sprite each="0..2" size="45 30"/></{layout[1..].Split(' ')[0]}></Object>""");

        // Adding 0f turns a negative zero into a plain one, which would otherwise print as "-0".
        var found = root.Children[0].Children.Select(c => FormattableString.Invariant($"{MathF.Round(c.LocalPosition.X, 3) + 0f} {MathF.Round(c.LocalPosition.Y, 3) + 0f}"));
        Assert.Equal(places, string.Join(", ", found));
    }

    [Fact]
    public void A_layout_is_as_large_as_what_it_holds()
    {
        var root = desk.Build("""
            <Object size="400 200"><Row gap="10" pos="TopLeft"><Sprite size="50 20"/><Sprite size="40 30" pos="0 5"/></Row></Object>
            """);

        var row = root.Children[0];
        // The row is 50 + 10 + 40 = 100 wide and 30 high, so its centre lies at -200 + 50 and 100
        // - 15.
        Assert.Equal(new Vector3(-150, 85, 0), row.LocalPosition);
        // A child's own pos is added to the place the row gives it, here 5 upwards, and doesn't
        // make the row higher.
        Assert.Equal(new Vector3(30, 5, 0), row.Children[1].LocalPosition);
    }

    [Fact]
    public void Scenes_put_their_children_at_the_top()
    {
        desk.Write("scenes/Hall.xml", """<Scene><Object each="a b" name="{it}"/><Cup name="Cup"/></Scene>""");
        desk.Write("scenes/Room.xml", """<Cup/>""");

        desk.World.Scenes.Load("Hall");
        desk.World.Step();
        Assert.Equal(["a", "b", "Cup"], desk.World.Roots.Select(o => o.Name));

        desk.World.Scenes.Load("Room");
        desk.World.Step();
        // A file whose root is no Scene gives a single object named after the file, and the
        // objects of Hall are gone after the step.
        Assert.Equal(["Room"], desk.World.Roots.Select(o => o.Name));
        Assert.True(desk.World.Roots[0].Get<Cup>()!.Running);
    }
}
