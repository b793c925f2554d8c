/*
 * Checks the controls that hold a value or fit a size: slider, radio boxes, text field, drop-down
 * and stretched objects. Each test builds its control by hand from plates, labels and plain
 * objects under one parent, then works it through a Table with clicks, keys and typed text.
 * Results are read from the control itself, from the parts it moves or writes to, and from its
 * change listeners. The steps within a test build on each other, so their order matters.
 */
namespace Brightwin.Tests;

public class ValueTests
{
    [Fact]
    public void A_slider_fills_its_foreground_and_follows_its_thumb()
    {
        using var table = new Table();
        var place = Table.Place("slider");
        var trough = Table.Plate("trough", 0, 0, 400, 40, place);
        var bar = Table.Plate("foreground", 0, 0, 400, 30, place);
        var slider = place.Add<Slider>();
        slider.foreground = bar;
        var seen = new List<object?>();
        slider.OnChange.Add(seen.Add);
        slider.value = 0.25f;
        // A quarter of 400 is 100 wide. The left edge stays at -200, so the middle of the bar
        // moves to -200 + 50 = -150.
        Assert.Equal((100, -150), (bar.Size.X, bar.Object.LocalPosition.X));
        slider.value = 7;
        Assert.Equal((400, 0), (bar.Size.X, bar.Object.LocalPosition.X));
        // Listeners hear the value after it is limited to the range 0 to 1, so 7 arrives as 1.
        Assert.Equal([0.25f, 1f], seen);

        // without a thumb, a tap changes nothing
        place.GetOrAdd<BoxCollider>().Fit();
        table.Click(-100, 0);
        Assert.Equal(1, slider.value);
        slider.thumb = Table.Place("thumb", 0, 0, place);
        table.Press(-100, 0);
        // The press lies 100 units from the left edge of a trough 400 wide, which is 0.25, and the
        // thumb jumps to the pointer.
        Assert.Equal((0.25f, -100), (MathF.Round(slider.value, 3), MathF.Round(slider.thumb.LocalPosition.X)));
        slider.steps = 3;
        // Three steps allow 0, 0.5 and 1. The pointer stands at 290 / 400 = 0.725, nearer to 0.5
        // than to 1. Its height of 300 is far off the slider, but the press still holds it.
        table.Move(90, 300);
        Assert.Equal(0.5f, slider.value);
        Assert.True(trough.Running);
    }

    [Fact]
    public void Radio_boxes_switch_each_other_off()
    {
        using var table = new Table();
        var group = Table.Place("group");
        // ToArray makes the boxes once; a lazy query would build new ones each time On reads it.
        var boxes = Enumerable.Range(0, 3).Select(i =>
        {
            var place = Table.Place("box" + i, i * 100, 0, group);
            Table.Plate("frame", 0, 0, 50, 50, place);
            var box = place.Add<Toggle>();
            (box.radioGroup, box.checkmark) = (group, Table.Place("checkmark", 0, 0, place));
            return box;
        }).ToArray();
        string On() => string.Concat(boxes.Select(b => b.isOn ? '1' : '0'));

        table.Click(0, 0);
        Assert.Equal("100", On());
        table.Click(200, 0);
        Assert.Equal("001", On());
        Assert.Equal((false, true), (boxes[0].checkmark!.Active, boxes[2].checkmark!.Active));
        // A second click on the chosen box leaves it on, because a group keeps one choice until
        // canBeNone allows none.
        table.Click(200, 0);
        Assert.Equal("001", On());
        boxes[2].canBeNone = true;
        table.Click(200, 0);
        Assert.Equal("000", On());
        boxes[1].interactable = false;
        table.Click(100, 0);
        Assert.Equal("000", On());
    }

    [Fact]
    public void A_field_takes_what_is_typed_while_it_is_selected()
    {
        using var table = new Table();
        var place = Table.Place("field");
        Table.Plate("plate", 0, 0, 300, 50, place);
        var label = Table.Place("label", 0, 0, place).Add<Label>();
        label.text = "Your name";
        var field = place.Add<InputField>();
        field.maxCharacters = 6;
        var heard = new List<string>();
        field.OnChange.Add(t => heard.Add("change " + t));
        field.OnSubmit.Add(t => heard.Add("submit " + t));
        field.OnEndEdit.Add(t => heard.Add("end " + t));

        // Nothing is selected yet, so this text is dropped and the label keeps its prompt.
        table.Type("lost");
        Assert.Equal(("", "Your name"), (field.text, label.text));
        table.Click(0, 0);
        Assert.DoesNotContain("Your", label.text);
        table.Type("Zoë😀");
        // The emoji takes two of the six UTF-16 characters, so after "Zoë😀" there is room for the
        // x alone, and y and z are dropped without a change message.
        table.Type("xyz");
        table.Key(Keys.Backspace);
        // The first Backspace took the x; this one removes the emoji whole, not half of its pair.
        table.Key(Keys.Backspace);
        table.Key(Keys.Enter);
        Assert.Equal("Zoë", field.text);
        Assert.Equal(["change Zoë😀", "change Zoë😀x", "change Zoë😀", "change Zoë", "submit Zoë", "end Zoë"], heard);

        table.Click(500, 500);
        Assert.False(field.IsSelected);
        Assert.Equal("Zoë", label.text);
        field.text = "[ff0000]a";
        // The field escapes what it shows, so typed brackets print instead of colouring the label.
        Assert.Equal(Markup.Escape("[ff0000]a"), label.text);
        (field.longestShown, field.text) = (3, "long 😀ab");
        // Three UTF-16 characters from the end would start in the middle of the emoji; the cut
        // keeps it whole.
        Assert.Equal("…😀ab", label.text);

        table.Click(0, 0);
        (field.longestShown, field.maxCharacters, field.text) = (0, 9, "long 😀ab");
        // From the end, two steps left stand before the a. Backspace removes the emoji, one more
        // step left stands before the space, and Delete removes that.
        foreach (var key in (ReadOnlySpan<int>)[Keys.Left, Keys.Left, Keys.Backspace, Keys.Left, Keys.Delete]) table.Key(key);
        Assert.Equal("longab", field.text);
        table.Type("-x");
        table.Key(Keys.Home);
        Clipboard.Text = "\n a";
        // Control goes down and stays down, so the v pastes. The line break is dropped, and since
        // "long-xab" fills eight of nine places, the space alone still fits.
        table.Send(new(InputKind.KeyPressed, Code: Keys.LeftControl));
        table.Key('v');
        Assert.Equal(" long-xab", field.text);
        // At the end of the text, Right and Delete have nothing to act on and must do no harm.
        table.Key(Keys.End);
        table.Key(Keys.Right);
        table.Key(Keys.Delete);
        (field.longestShown, field.text) = (4, "abcdefgh");
        table.Key(Keys.Home);
        // While selected, the shown part follows the caret, here to the start. Trim takes off the
        // caret's mark, so its state does not matter.
        Assert.Equal("abcd", label.text.Trim('|', ' '));
        table.Click(500, 500);
        Assert.Equal("…efgh", label.text);
        field.isPassword = true;
        field.text = "ab";
        Assert.Equal("**", label.text);
    }

    [Fact]
    public void A_drop_down_opens_chooses_and_closes()
    {
        using var table = new Table();
        var place = Table.Place("menu");
        Table.Plate("plate", 0, 0, 200, 50, place);
        var list = Table.Place("list", 0, -60, place);
        (list.Add<UIGrid>().arrangement, list.Get<UIGrid>()!.cellHeight) = (GridArrangement.Vertical, 50);
        var row = Table.Place("row", 0, 0, place);
        Table.Plate("plate", 0, 0, 200, 50, row);
        Table.Place("text", 0, 0, row).Add<Label>();
        row.Add<Button>();
        var menu = place.Add<DropDown>();
        (menu.label, menu.list, menu.row, menu.items) = (Table.Place("label", 0, 0, place).Add<Label>(), list, row, ["one", "two", "three"]);
        // The row is a pattern that is copied for each item, so it is hidden itself; it hangs
        // under the menu and does not count among the list's children.
        row.SetActive(false);
        menu.value = 0;
        place.GetOrAdd<BoxCollider>().Fit();
        object? chosen = null;
        menu.OnChange.Add(n => chosen = n);

        table.Click(0, 0);
        Assert.Equal((true, 3), (menu.IsOpen, list.Children.Count));
        // Rows are 50 apart from the list's -60 down, so -110 is the second one, with index 1. One
        // further frame passes before the emptied list is counted.
        table.Click(0, -110);
        table.Steps(1);
        Assert.Equal((false, 1, "two", 0), (menu.IsOpen, chosen, menu.label.text, list.Children.Count));

        table.Click(0, 0);
        // A click away from the menu closes it and keeps the value.
        table.Click(0, 400);
        Assert.Equal((false, 1), (menu.IsOpen, menu.value));
    }

    [Fact]
    public void Things_stretch_over_widgets_and_screens()
    {
        using var table = new Table();
        var plate = Table.Plate("plate", 0, 0, 300, 100);
        var cover = Table.Place("cover").Add<Stretch>();
        cover.widgetContainer = plate;
        table.Steps(1);
        Assert.Equal((300, 100), (cover.Object.LocalScale.X, cover.Object.LocalScale.Y));
        plate.borderSizeMultiplier = 2;
        cover.pixelOffsets = new() { left = 1, right = 2, top = 3, bottom = 4 };
        // Apply measures again at once, without waiting for a frame.
        cover.Apply();
        Assert.Equal((307, 115), (cover.Object.LocalScale.X, cover.Object.LocalScale.Y));
        (cover.widgetContainer, cover.style) = (null, StretchStyle.Horizontal);
        table.Steps(1);
        // Without a container the screen is the measure. The horizontal style sets the width
        // alone, so the height of 115 stays from before.
        Assert.Equal((1920, 115), (cover.Object.LocalScale.X, cover.Object.LocalScale.Y));

        var curtain = Table.Plate("curtain", 0, 0, 10, 10);
        // Hidden while it is set up, so the container is in place before the Stretch first runs. A
        // container on the stretched object itself gives way to the screen.
        curtain.Object.SetActive(false);
        curtain.Object.Add<Stretch>().widgetContainer = curtain;
        curtain.Object.SetActive(true);
        table.Steps(1);
        Assert.Equal((1920, 1080), (curtain.Object.LocalScale.X, curtain.Object.LocalScale.Y));
    }
}
