/*
 * Checks the order, duration and removal of toasts in a bare World. Ask queues a message, Wait
 * runs a number of seconds as steps of a sixtieth, and Shown joins the texts on screen with a
 * plus, so that two toasts at once would fail a comparison. SecondsOf measures how much longer a
 * text stays. Nothing shows until a test sets CanShowToasts.
 */
namespace Brightwin.Tests;

public sealed class ToastTests : IDisposable
{
    readonly World world = new();
    readonly ToastNotificationManager toasts;

    public ToastTests()
    {
        _ = Ruvoveda.Instance;
        toasts = ToastNotificationManager.Instance!;
    }

    public void Dispose() => world.Dispose();

    void Ask(string text, int priority = 50, string kind = ToastNotificationManager.SIMPLE_MESSAGE) =>
        toasts.AddNotificationToQueue(new(null, kind, new() { [ToastNotificationManager.SIMPLE_MESSAGE] = text }), priority);

    void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= 1 / 60f) world.Step();
    }

    string Shown => string.Join("+", Find.All<SimpleMessageToast>().Select(t => t.messageLabel.text));

    /// <summary>Seconds until another text shows; at the end the toast must have taken itself away.</summary>
    float SecondsOf(string text)
    {
        Assert.Equal(text, Shown);
        // Counts from now, not from when the toast appeared, so time that a test has waited before
        // is missing from the result. The limit of ten seconds in the loop ends a toast that never
        // leaves.
        var start = world.Now;
        while (toasts.IsShowing && Shown.EndsWith(text) && world.Now - start < 10) world.Step();
        return (float)(world.Now - start);
    }

    [Fact]
    public void Toasts_wait_until_they_may_show_and_come_by_rank_a_little_faster_when_there_are_more()
    {
        var completed = 0;
        toasts.onNotifsComplete += () => completed++;
        Ask("a");
        Ask("b");
        Ask("first", ToastNotificationManager.PRIORITY_FIRST);
        Ask("gone");
        // This toast and the next have the best rank but cannot show here; they must be skipped
        // without holding up the others.
        Ask("unknown", 0, ToastNotificationManager.ACHIEVEMENT);
        Ask("only beside a machine", 0, ToastNotificationManager.DAILY_GOAL);
        toasts.EmergencyRemoveFromQueue(ToastNotificationManager.SIMPLE_MESSAGE, ToastNotificationManager.SIMPLE_MESSAGE, "gone");
        Wait(1);
        Assert.Equal("", Shown);

        toasts.CanShowToasts = true;
        world.Step();
        Assert.Equal(3.5f, SecondsOf("first"), 0.1f);
        world.Step();
        Wait(0.3f);
        // Each toast of the batch lasts 3.5 seconds, of which 0.3 have passed in the wait above.
        Assert.Equal(3.2f, SecondsOf("a"), 0.1f);
        world.Step();
        Wait(0.3f);
        // The tuple is evaluated from left to right, so completed is read after b has gone. It is
        // 1 because the event comes once for the whole batch.
        Assert.Equal((3.2f, 1), (MathF.Round(SecondsOf("b"), 1), completed));
        Wait(0.5f);
        Assert.Equal("", Shown);

        Ask("alone");
        world.Step();
        // A toast with none queued beside it stays a second longer than those of the batch.
        Assert.Equal(4.5f, SecondsOf("alone"), 0.1f);
    }

    [Fact]
    public void A_tap_ends_a_toast_and_one_that_vanishes_holds_up_nothing()
    {
        toasts.CanShowToasts = true;
        Ask("tapped");
        Wait(0.5f);
        Find.One<SimpleMessageToast>()!.Send("OnClick");
        // Long before its normal 4.5 seconds are over, the tap has removed it.
        Wait(0.6f);
        Assert.Equal("", Shown);

        Ask("destroyed");
        world.Step();
        Ask("next");
        // Destroyed from outside, the toast cannot report its end, yet next must show within a
        // tenth of a second.
        Find.One<SimpleMessageToast>()!.Object.DestroyNow();
        Wait(0.1f);
        Assert.Equal("next", Shown);
    }

    [Fact]
    public void Who_taps_again_and_again_reads_the_answer_once()
    {
        static void Tap() => ToastNotificationManager.Tell("wait", stillHolds: static () => true);
        toasts.CanShowToasts = true;
        Tap();
        Tap();
        Wait(1);
        Tap();
        // The third tap comes after one second. 4.5 less 1 leaves 3.5, so repeated taps neither
        // prolong the toast nor queue another.
        Assert.Equal(3.5f, SecondsOf("wait"), 0.1f);
        Wait(0.6f);
        Assert.Equal("", Shown);
    }

    /// <summary>
    /// Half a second on screen is too short to count as read, so the toast returns; after 3 seconds
    /// it does not.
    /// </summary>
    [Theory]
    [InlineData(0.5f, "hello", "window")]
    [InlineData(3f, "", "window")]
    [InlineData(0.5f, "hello", "store")]
    [InlineData(0.5f, "hello", "streak")]
    public void Whatever_takes_its_place_sends_a_toast_away_and_one_that_was_not_read_comes_again(float secondsShown, string afterwards, string cover)
    {
        var controls = new SceneObject("controls").Add<GameControlUI>();
        toasts.CanShowToasts = true;
        Ask("hello");
        Wait(secondsShown);
        Cover(true);
        Wait(1);
        Assert.Equal("", Shown);

        Cover(false);
        // Time enough for an unread toast to return, and for a read one to prove that it stays
        // away.
        Wait(1.5f);
        Assert.Equal(afterwards, Shown);

        void Cover(bool covers)
        {
            // the store is no window, but keeps them back; a streak's sign stands where the top bar was
            if (cover == "store") OtherWindowsManager.Instance!.Blocked = covers;
            else if (cover == "streak" && covers) controls.HideAllControls();
            else if (cover == "streak") controls.ShowAllControls();
            else if (covers) ConnectionlessPopupManager.EnableWindow<QuitConfirmPopup>();
            else Find.One<QuitConfirmPopup>()!.Object.SetActive(false);
        }
    }
}
