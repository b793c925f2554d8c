/*
 * Checks what buttons do beyond a plain click: colouring other widgets, answering one kind of
 * input, changing the speed of time, closing a flyout and keeping a switch's state. Input reaches
 * a button either as a message sent to its object or through world.Input. Most tests need just a
 * World; the switch uses a TestGame, because it also works with saved state and posted
 * notifications.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public class ButtonTests
{
    [Fact]
    public void A_button_colours_its_further_widgets_when_it_is_switched_off()
    {
        using var world = new World();
        var icon = new SceneObject("icon").Add<Sprite>();
        icon.color = new(1, 0, 0);
        var button = new SceneObject("button");
        button.Add<Sprite>();
        // The button is off while it is put together, so that otherComponents is filled before the
        // component becomes active.
        button.SetActive(false);
        var advanced = button.Add<UIButtonAdvanced>();
        advanced.otherComponents.Add(new() { tweenTarget = icon.Object });
        button.SetActive(true);
        advanced.UpdateColor(false, true);
        // No step has been run, so the switched-off colour has to be there at once. The way back
        // below is given 0.4 s and ends on the icon's own red.
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f), icon.color);
        advanced.UpdateColor(true, false);
        for (var i = 0; i < 4; i++) world.Step(0.1f);
        Assert.Equal(new Color(1, 0, 0), icon.color);
    }

    /// <summary>
    /// The expected number is the place of the matching message in the list that is sent below.
    /// </summary>
    [Theory]
    [InlineData(UIButtonEvent.Trigger.OnPress, 1)]
    [InlineData(UIButtonEvent.Trigger.OnMouseOut, 2)]
    [InlineData(UIButtonEvent.Trigger.OnClick, 3)]
    [InlineData(UIButtonEvent.Trigger.OnRelease, 4)]
    public void A_button_event_answers_only_its_own_input(UIButtonEvent.Trigger trigger, int expected)
    {
        using var world = new World();
        var button = new SceneObject("button").Add<UIButtonEvent>();
        button.trigger = trigger;
        var (step, heard) = (0, 0);
        // A second call turns the result into -1, which no case expects, so one input too many
        // fails like a wrong one. The last message, a hover that begins, must set off none of the
        // four triggers.
        button.events.Add(() => heard = heard == 0 ? step : -1);
        foreach (var (message, flag) in new (string, object?)[] { ("OnPress", true), ("OnHover", false), ("OnClick", null), ("OnPress", false), ("OnHover", true) })
        {
            step++;
            button.Object.Send(message, flag);
        }
        Assert.Equal(expected, heard);
    }

    /// <summary>
    /// The two effects differ once the pointer leaves: SpeedUp goes from 8 back to 1, while Pause
    /// stays at 0.
    /// </summary>
    [Theory]
    [InlineData(UIButtonEventSpeedUpTIme.TimeEffect.SpeedUp, 8, 1)]
    [InlineData(UIButtonEventSpeedUpTIme.TimeEffect.Pause, 0, 0)]
    public void The_time_runs_as_before_once_the_pointer_has_left_the_held_button(UIButtonEventSpeedUpTIme.TimeEffect effect, float held, float left)
    {
        using var world = new World();
        var button = new SceneObject("button").Add<UIButtonEventSpeedUpTIme>();
        button.timeEffect = effect;
        button.Object.Send("OnPress", true);
        Assert.Equal(held, Time.Scale);
        button.Object.Send("OnHover", false);
        for (var i = 0; i < 3; i++) world.Step(0.02f);
        Assert.Equal(left, Time.Scale);

        // By now the button must have let go of the time scale, so a value set from elsewhere
        // survives the next steps.
        Time.Scale = 2;
        for (var i = 0; i < 3; i++) world.Step(0.02f);
        Assert.Equal(2, Time.Scale);
    }

    [Fact]
    public void A_flyout_closes_by_itself_or_at_a_tap_beside_it()
    {
        using var world = new World();
        void Run(float seconds)
        {
            for (var i = 0; i < MathF.Round(seconds / 0.05f); i++) world.Step(0.05f);
        }
        var flyout = new SceneObject("flyout").Add<EventSystemFlyoutCloser>();
        // The flyout closes by itself between 3.1 and 3.3 s after it is shown.
        Run(3.1f);
        Assert.True(flyout.Object.Active);
        Run(0.2f);
        Assert.False(flyout.Object.Active);

        flyout.Object.SetActive(true);
        world.Input.Add(new(InputKind.PointerPressed));
        Run(0.1f);
        Assert.False(flyout.Object.Active);
    }

    [Fact]
    public void A_switch_of_two_buttons_keeps_its_state_and_speaks_for_one_kind_of_reminder()
    {
        using var game = new TestGame();

        // Makes a switch on an object of its own under the key "kept", or on the object of the
        // given reminders without a key. The buttons are assigned after the component is added,
        // and the short run lets it take them up.
        ToggleableButton Switch(PushNotifier? reminders = null)
        {
            var home = reminders == null ? new SceneObject("switch") : reminders.Object;
            var added = home.Add<ToggleableButton>();
            (added.OnButton, added.OffButton) = (new SceneObject("on").Add<Button>(), new SceneObject("off").Add<Button>());
            if (reminders == null) added.savedStateKey = "kept";
            game.Run(0.1f);
            return added;
        }

        var first = Switch();
        Assert.True(first.OnButton.Object.Active);
        first.Toggle(false);
        // A second switch with the same key starts from the state the first one saved.
        Assert.True(Switch().OffButton.Object.Active);

        // Nine days ahead, both notifications are still waiting when the switch is turned off.
        foreach (var type in (NotificationType[])[NotificationType.FREE_TIME, NotificationType.THE_VAULT])
            LocalNotificationsPlugin.PostNotification(type, DateTimeCheat.UtcNow.AddDays(9), "Come back");
        var reminders = new SceneObject("reminders").Add<PushNotifier>();
        reminders.PushType = NotificationType.THE_VAULT;
        Switch(reminders).Toggle(false);
        // One kind switched off is enough to make AllOn false, though the other kind keeps its
        // waiting notification.
        Assert.False(LocalNotificationsPlugin.AllOn);
        var waiting = StandIn.Of<NotificationsStandIn>().Waiting.Select(note => (NotificationType)note.type).ToList();
        Assert.Contains(NotificationType.FREE_TIME, waiting);
        Assert.DoesNotContain(NotificationType.THE_VAULT, waiting);
    }
}
