/*
 * Drives a Button with simulated pointer input on a Table and reads the result from the colour and
 * scale of its face, from click counts and from the tweens it starts. Make builds the same button
 * for each test, 200 by 80 around the middle. Tests then move, press or click and step the table,
 * since colours and scales need several frames to arrive.
 */
namespace Brightwin.Tests;

public class ButtonTests
{
    static (Button, Sprite) Make(Table table)
    {
        var place = Table.Place("button");
        var face = Table.Plate("face", 0, 0, 200, 80, place);
        // The grey must be set before the step, as the button takes the colour it finds as its
        // resting one and goes back to it later.
        face.color = new(0.8f, 0.8f, 0.8f);
        var button = place.Add<Button>();
        table.Steps(1);
        return (button, face);
    }

    [Fact]
    public void A_button_shows_its_state_and_gives_way()
    {
        using var table = new Table();
        var (button, face) = Make(table);
        button.hover = Color.White;
        button.pressed = Color.Black;
        table.Move(90, 30);
        // The point lies inside the half size of 100 by 40. Twenty steps let the change of colour
        // run to its end before it is compared.
        table.Steps(20);
        Assert.Equal(Color.White, face.color);
        table.Press(90, 30);
        table.Steps(20);
        Assert.Equal((Color.Black, 0.95f), (face.color, button.Object.LocalScale.X));
        // The release is outside the button, so it returns to rest instead of the hover colour.
        table.Release(300, 0);
        table.Steps(20);
        Assert.Equal((new(0.8f, 0.8f, 0.8f), 1f), (face.color, button.Object.LocalScale.X));
    }

    [Fact]
    public void A_disabled_button_takes_no_taps_but_hears_code()
    {
        using var table = new Table();
        var behind = Table.Target("behind", 0, 0, 500, 500);
        var (button, face) = Make(table);
        SceneObject? sender = null;
        var clicks = 0;
        button.OnClick.Add(from =>
        {
            sender = from as SceneObject;
            clicks++;
        });
        table.Click(0, 0);
        Assert.Equal((1, button.Object), (clicks, sender));

        button.interactable = false;
        button.disabledColor = new(0.1f, 0.2f, 0.3f);
        button.UpdateColor(false, true);
        // No step lies between the call and this check, so the colour must be set at once.
        Assert.Equal(button.disabledColor, face.color);
        table.Click(0, 0);
        // A disabled button still covers what is behind it: the tap is swallowed and not passed
        // on.
        Assert.Equal((1, ""), (clicks, behind.Take()));
        // A message sent by code does not ask whether the button is interactable, so the count
        // rises to 2.
        button.Object.Send("OnClick");
        Assert.Equal(2, clicks);

        button.interactable = true;
        var group = button.Object.Add<Panel>();
        // The Panel blocks taps though the button itself is usable again; both must allow them.
        group.interactable = false;
        table.Click(0, 0);
        Assert.Equal(2, clicks);
        group.interactable = true;
        table.Click(0, 0);
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void One_that_became_usable_while_hidden_comes_back_in_its_colour()
    {
        using var table = new Table();
        var (button, face) = Make(table);
        var usual = face.color;
        button.interactable = false;
        button.UpdateColor(false, true);

        button.Object.SetActive(false);
        button.interactable = true;
        button.Object.SetActive(true);

        // No step follows, so the colour must be right as soon as the object is shown.
        Assert.Equal(usual, face.color);
    }

    [Fact]
    public void A_button_plays_the_tweens_of_its_group()
    {
        using var table = new Table();
        var (button, _) = Make(table);
        var shown = Table.Place("shown");
        var fade = shown.Add<TweenScale>();
        (fade.tweenGroup, fade.duration, fade.from, fade.to) = (3, 0.1f, new(1), new(2));
        var other = shown.Add<TweenPosition>();
        // Both are switched off so that only the player can start them. The second stays off
        // because it is not in group 3.
        other.Enabled = fade.Enabled = false;
        var player = button.Object.Add<ButtonPlayTween>();
        (player.tweenTarget, player.tweenGroup) = (shown, 3);
        table.Click(0, 0);
        table.Steps(10);
        Assert.Equal((2f, false), (shown.LocalScale.X, other.Enabled));
    }
}
