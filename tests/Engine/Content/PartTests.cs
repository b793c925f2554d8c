/*
 * Checks parts, which are files used like elements. The constructor writes a Frame that contains a
 * Knob, and the tests build texts that use them, looking at how parameters, content, added
 * components and changes to inner pieces arrive in the finished object. The repeating and leaving
 * out of elements is checked here as well.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class PartTests : IDisposable
{
    readonly ContentDesk desk = new();

    public PartTests()
    {
        // An empty title or close drops its element through the if, so a plain Frame has a Close
        // but no Title.
        desk.Write("parts/Frame.xml", """
            <Part size="200 100" title="" titleName="Title" close="Close">
              <Cup/>
              <Label if="{title}" name="{titleName}" text="{title}: {w}" size="fill-20 30" pos="Top"/>
              <Knob if="{close}" name="{close}" face="X" pos="TopRight"/>
              <Object name="Inside"><Content/></Object>
            </Part>
            """);
        desk.Write("parts/Knob.xml", """<Part size="20 20" face=""><Label name="Face" text="{face}" size="fill"/></Part>""");
    }

    public void Dispose() => desk.Dispose();

    [Fact]
    public void Parts_take_parameters_content_and_components()
    {
        var root = desk.Build("""
            <Object>
              <Frame name="First" title="Hi" size="300 100" pos="0 5" count="4"><Curtain/><Label name="Text" text="{0} of 5" size="20"/></Frame>
              <Frame close=""/>
            </Object>
            """);

        var first = root.Child("First")!;
        // {w} is the width the user gave, 300, and not the part's own 200.
        Assert.Equal("Hi: 300", first.Child("Title")!.Get<Label>()!.text);
        Assert.Equal(new Vector3(0, 35, 0), first.Child("Title")!.LocalPosition);
        // The corner of 300 by 100 less half the knob: 150 - 10 and 50 - 10.
        Assert.Equal(new Vector3(140, 40, 0), first.Child("Close")!.LocalPosition);
        // Braces in the user's text that name no parameter stay as they are.
        Assert.Equal("{0} of 5", first.Child("Inside/Text")!.Get<Label>()!.text);
        // Frame has no parameter called count, so the value goes to the field of its Cup.
        Assert.Equal((4, true), (first.Get<Cup>()!.count, first.Get<Curtain>() is not null));
        Assert.Equal(["Inside"], root.Children[1].Children.Select(c => c.Name));
    }

    [Fact]
    public void A_user_changes_inner_pieces()
    {
        var root = desk.Build("""<Frame title="Hi" Title.size="80 16" Title.text="Other" Close.face="Y" Close.pos="0 0"/>""");

        var title = root.Child("Title")!.Get<Label>()!;
        Assert.Equal(("Other", new Vector2(80, 16)), (title.text, title.Size));
        // Close.face sets the parameter of the inner Knob, which hands it on to its own label.
        Assert.Equal("Y", root.Child("Close/Face")!.Get<Label>()!.text);
        Assert.Equal(Vector3.Zero, root.Child("Close")!.LocalPosition);
    }

    [Fact]
    public void Each_repeats_an_element_and_if_leaves_it_out()
    {
        var root = desk.Build("""
            <Object>
              <Object each="grand:3 mini:0" name="{it}{it1}{i}"><Object each="1..2" name="{it}"/></Object>
              <Object if="!false" name="kept"/>
              <Object if="0" name="dropped"/>
            </Object>
            """);

        // For "grand:3", {it} is grand, {it1} is 3 and {i} is 0. In the inner loop {it} means the
        // inner value.
        Assert.Equal(["grand30", "mini01", "kept"], root.Children.Select(c => c.Name));
        Assert.Equal(["1", "2"], root.Children[1].Children.Select(c => c.Name));
    }
}
