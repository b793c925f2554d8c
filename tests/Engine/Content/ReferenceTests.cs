/*
 * Builds small scenes from XML text on a ContentDesk and checks which objects the fields of the
 * built Theatre hold and which methods its events reach. A field may be filled by its own name, by
 * a "#" reference in an attribute, or left empty with "none". xUnit makes a new instance of the
 * class for each test case, so each case writes to its own desk and disposes of it at the end.
 */
namespace Brightwin.Tests;

public sealed class ReferenceTests : IDisposable
{
    readonly ContentDesk desk = new();

    public void Dispose() => desk.Dispose();

    [Fact]
    public void Fields_find_their_objects_by_name()
    {
        desk.Write("mug.xml", "<Cup/>");
        var stage = desk.Build("""
            <Theatre cupTemplate="mug">
              <Cup/>
              <Object><Label name="caption" size="20"/></Object>
              <Object each="0..2" name="seats{i}"/>
            </Theatre>
            """).Get<Theatre>()!;

        Assert.Equal("caption", stage.caption.Name);
        Assert.Null(stage.subtitle);
        Assert.Same(stage.Get<Cup>(), stage.cup);
        // The range 0..2 includes both ends, so {i} makes three objects, and the array field
        // gathers them by its name plus the number.
        Assert.Equal(["seats0", "seats1", "seats2"], stage.seats.Select(s => s.Name));
        Assert.Equal("mug", stage.cupTemplate!.Name);
    }

    [Theory]
    [InlineData("#Title", "Title")]
    [InlineData("#Outside", "Outside")]
    [InlineData("#Right/Text", "Text")]
    public void Fields_find_what_the_file_names(string reference, string name)
    {
        var root = desk.Build($"""
            <Object>
              <Label name="Outside" size="20"/>
              <Object name="Left"><Label name="Text" size="20"/></Object>
              <Theatre name="Theatre" caption="{reference}" seats="#Title #Outside" cup="none">
                <Cup name="cup"/>
                <Label name="Title" size="20"/>
              </Theatre>
              <Object name="Right"><Label name="Text" size="20"/></Object>
            </Object>
            """);

        var stage = root.FindBelow("Theatre")!.Get<Theatre>()!;
        Assert.Equal(name, stage.caption.Name);
        Assert.Equal(2, stage.seats.Length);
        // The word none wins over the search by name, which would otherwise have a Cup named cup
        // to find.
        Assert.Null(stage.cup);
        // Two labels are called Text, so only the path through Right tells them apart; the parent
        // proves which was taken.
        if (name == "Text") Assert.Equal("Right", stage.caption.Object.Parent!.Name);
    }

    [Fact]
    public void Lists_take_all_of_a_type_and_records_take_objects()
    {
        var stage = desk.Build("""
            <Theatre seats="#*" caption="#A">
              <Cup><coins holder="#A"/><coins holder="#"/></Cup>
              <Label name="A" size="20"/><Label name="B" size="20"/>
            </Theatre>
            """).Get<Theatre>()!;

        Assert.Equal(["A", "B"], stage.seats.Select(s => s.Name));
        // A lone # stands for the object that carries the Theatre, while #A names a label.
        Assert.Equal([stage.seats[0], stage.Object], stage.Get<Cup>()!.coins.Select(c => c.holder));
    }

    [Fact]
    public void Events_call_the_nearest_method_and_keep_it_in_copies()
    {
        desk.Write("stage.xml", """
            <Theatre OnOpened="Told">
              <Label name="caption" size="20"/>
              <Object><Cup name="Cup" OnPoured="Close Pick(7) #Lamp.SetActive(false)"/></Object>
              <Object name="Lamp"/>
            </Theatre>
            """);
        var template = Resources.Load<Template<Theatre>>("stage")!;
        var stage = template.Copy();

        stage.Object.GetBelow<Cup>()!.OnPoured.Raise();
        stage.OnOpened.Raise("news");

        // The three calls in OnPoured run in the order written. Cup passes Close and Pick up to
        // the Theatre above it, and Raise hands "news" on to Told.
        Assert.Equal(["close", "pick7", "told news"], stage.Heard);
        Assert.False(stage.Object.Child("Lamp")!.ActiveSelf);
        // Only the copy has heard anything and lost its lamp: its events must point into the copy,
        // not back into the template.
        Assert.Empty(template.Value.Heard);
        Assert.True(template.Original.Child("Lamp")!.ActiveSelf);
    }
}
