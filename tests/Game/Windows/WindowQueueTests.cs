/*
 * Drives the game's window queue frame by frame and checks which window is up, what shade lies
 * behind it and whether a spin must wait. The constructor sets up the scene and fetches the shared
 * queue. The tests build windows that are switched off, hand them to the queue, let frames pass
 * with Wait and end a turn with Close, then compare Showing with the name they expect. Nothing
 * moves between calls on its own, so the count of frames between two steps is part of what is
 * tested.
 */
namespace Brightwin.Tests;

public sealed class WindowQueueTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the world exists by the time the
    /// shared instances are read there.
    /// </summary>
    readonly World world = new();
    readonly OtherWindowsManager queue;

    public WindowQueueTests()
    {
        // Read for its effect alone, as the value is dropped; it has to come before the queue's
        // own instance is fetched.
        _ = Ruvoveda.Instance;
        queue = OtherWindowsManager.Instance!;
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The object is switched off before it gets its component and is returned unqueued, so showing
    /// it is left to the queue. What prepare sets is in place before the queue first sees the
    /// window.
    /// </summary>
    static SceneObject Window(string name, WindowDarkenType behind = WindowDarkenType.Full, Action<QueuedWindow>? prepare = null)
    {
        var window = new SceneObject(name, ConnectionlessPopupManager.Instance!.Object);
        window.SetActive(false);
        var queued = window.Add<QueuedWindow>();
        queued.DarkenBackgroundType = behind;
        prepare?.Invoke(queued);
        return window;
    }

    string Showing => queue.GetActiveWindowNames();

    /// <summary>
    /// Ends a turn the way a window does, by switching itself off, then gives the queue one frame
    /// to notice. It needs a window that is up and throws without one, so a call to it also proves
    /// that something was showing.
    /// </summary>
    void Close()
    {
        queue.CurrentActiveWindow!.SetActive(false);
        world.Step();
    }

    /// <summary>
    /// Counts the time down in frames of 1/60 s and rounds up: 0.04 s leaves 0.023, then 0.007,
    /// then less than nothing, which makes three steps. Zero or less makes none.
    /// </summary>
    void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= 1 / 60f) world.Step();
    }

    bool IsUp(WindowBackground background) => background.Object.Active;

    [Fact]
    public void Windows_that_want_the_whole_screen_pass_it_on_and_give_it_back()
    {
        GameLevelLoadLogic.LoadedLevel = "Generic_Game";
        var border = new SceneObject("border") { Tag = "ReelFG" };
        new SceneObject("view").Add<FullScreenManager>();
        queue.AddToQueue(Window("first", prepare: it => it.useFullScreen = true));
        queue.AddToQueue(Window("second", prepare: it => it.useFullScreen = true));
        Wait(0.5f);
        Close();
        Wait(0.1f);
        // Taken 0.1 s after the handover, so a border that had begun to shrink back between the
        // two windows would no longer be at exactly 1.3.
        Assert.Equal(("second", true, 1.3f), (Showing, FullScreenManager.isFullScreenView, border.LocalScale.X));
        Close();
        Wait(0.5f);
        Assert.Equal((false, 1f), (FullScreenManager.isFullScreenView, border.LocalScale.X));
    }

    [Fact]
    public void The_second_of_two_quick_taps_leaves_the_next_window_of_the_same_kind_open()
    {
        var window = Window("level");
        window.Add<BoxCollider>().size = new(400, 300, 1);
        ClickListener.Of(window).OnClick.Add(() => window.SetActive(false));
        var turns = 0;
        // The same object is queued twice with a callback and gets two turns, unlike a window
        // given twice to AddToQueue.
        for (var i = 0; i < 2; i++) queue.AddTurn(window, 1, () => turns++);
        Wait(1);
        // The place is measured once while the window is up, so the later taps land there whatever
        // is showing by then.
        var at = Taps.On(window)!.Value.At;
        Taps.Click(at);
        Wait(0.15f);
        Taps.Click(at);
        Wait(0.4f);
        // Two turns prove that the first tap closed the window and the second turn began; the name
        // still showing proves that the second tap, 0.15 s later, did not close it. The same tap
        // 0.4 s on does.
        Assert.Equal((2, "level"), (turns, Showing));
        Taps.Click(at);
        Wait(0.1f);
        Assert.Equal("", Showing);
    }

    [Fact]
    public void Each_win_has_its_own_time_to_be_told_before_a_window_may_come()
    {
        var telling = new SceneObject("telling").Add<WinTelling>();
        telling.AwaitBalance();
        // Marked as belonging to the spin, it comes up although the balance is still awaited.
        // Close below would throw if it had not.
        queue.AddToQueue(Window("celebration", prepare: it => it.ofSpin = true));
        Wait(1);
        Close();
        telling.TellBalance();
        // Longer than the 5 to 7 s limit tried below. If the time ran on from the first win,
        // "level" would come up at once instead of staying back for 5 s.
        Wait(10);

        telling.AwaitBalance();
        queue.AddToQueue(Window("level"));
        Wait(5);
        Assert.Equal("", Showing);
        Wait(2);
        Assert.Equal("level", Showing);
    }

    [Fact]
    public void A_window_comes_up_with_its_pictures_also_past_one_that_waits_for_the_win()
    {
        using var display = Display.OffScreen(8, 8);
        Screen.Use(display, everyFrame: false);
        var painted = new TaskCompletionSource<Picture>();
        new SceneObject("telling").Add<WinTelling>().AwaitBalance();
        queue.AddToQueue(Window("new level"), QConsts.priority_level_up);
        // One second is well within the time a win has to be told, so "new level" is still held
        // back when the choice is queued behind it.
        Wait(1);
        var choice = Window("choice", prepare: it => it.ofSpin = true);
        new SceneObject("plate", choice).Add<Texture>().mainTexture = LateAssets.Picture("late", 1, 1, () => painted.Task);
        queue.AddToQueue(choice);
        Wait(0.1f);
        // Both are held back for different reasons: "new level" by the win, "choice" by the
        // picture that its plate still lacks.
        Assert.Equal("", Showing);
        painted.SetResult(Picture.Blank);
        // The picture arrives outside the frame loop. Without this wait the three frames below
        // could pass before it is there.
        Resources.Arrived.Wait();
        Wait(0.04f);
        Assert.Equal("choice", Showing);
    }

    [Fact]
    public void The_most_urgent_window_comes_first_and_the_others_in_their_order()
    {
        var (a, b, urgent, first) = (Window("a"), Window("b"), Window("urgent"), Window("first"));
        queue.AddToQueue(a);
        queue.AddToQueue(urgent, 5);
        queue.AddToQueue(b, 128);
        // A second entry for a waiting window neither moves it nor adds a turn: with priority 1 it
        // would come before "urgent" at 5, yet it comes after it, and once.
        queue.AddToQueue(a, 1);
        queue.AddToQueue(first, -7);
        // Queuing shows nothing by itself; the next frame picks the window, so the lowest number
        // wins even though it was added last.
        Assert.Equal("", Showing);

        world.Step();
        Assert.Equal("first", Showing);
        // The window that is up gets no further turn either, while "later" at 0 goes ahead of all
        // that wait.
        queue.AddToQueue(first, 0);
        var later = Window("later");
        queue.AddToQueue(later, 0);
        var order = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            order.Add(Showing);
            Close();
        }
        Assert.Equal(["first", "later", "urgent", "a", "b"], order);
        Assert.Equal(0, queue.GetActiveWindowsCount() + queue.GetQueuedWindowsCount());
    }

    [Fact]
    public void A_background_stays_between_windows_that_share_it_and_comes_back_while_it_fades()
    {
        foreach (var (name, behind) in new[] { ("a", WindowDarkenType.Full), ("b", WindowDarkenType.Full), ("c", WindowDarkenType.VignetteDark) })
            queue.AddToQueue(Window(name, behind));
        Wait(0.3f);
        var shade = queue.backgroundFull.Get<Widget>()!;
        Assert.Equal(0.75f, shade.alpha, 3);
        Assert.True(queue.backgroundClickStop.Active);

        Close();
        // Compared without tolerance one frame after the change, so a shade that faded for even a
        // single frame would fail here.
        Assert.Equal(("b", 0.75f), (Showing, shade.alpha));
        Close();
        Wait(0.3f);
        Assert.True(!IsUp(queue.backgroundFull) && IsUp(queue.backgroundVignetteDark));
        Close();
        Wait(0.5f);
        Assert.True(!IsUp(queue.backgroundVignetteDark) && !queue.backgroundClickStop.Active);

        queue.AddToQueue(Window("d"));
        Wait(0.3f);
        Close();
        // Much shorter than the 0.3 s in which the shade was seen to go above, so that "e" arrives
        // while it is on its way out and has to bring it back to 0.75.
        Wait(0.08f);
        queue.AddToQueue(Window("e"));
        Wait(0.5f);
        Assert.True(IsUp(queue.backgroundFull));
        Assert.Equal(0.75f, shade.alpha, 3);
    }

    [Fact]
    public void A_blocked_queue_holds_its_windows_and_clearing_leaves_nothing_behind()
    {
        queue.AddToQueue(Window("a"));
        world.Step();
        queue.Blocked = true;
        queue.AddToQueue(Window("b"));
        Close();
        Wait(0.3f);
        Assert.Equal("", Showing);
        // The shade stays up because "b" is still waiting behind the block.
        Assert.True(IsUp(queue.backgroundFull));

        queue.Blocked = false;
        world.Step();
        Assert.Equal("b", Showing);
        queue.AddToQueue(Window("c"));
        queue.ClearQueueAndDisableCurrentWindow();
        Wait(0.1f);
        Assert.Equal(0, queue.GetActiveWindowsCount() + queue.GetQueuedWindowsCount());
        Assert.True(!IsUp(queue.backgroundFull) && !queue.backgroundClickStop.Active);
    }

    /// <summary>
    /// Switches its own object off from its creation hook, so a window that carries it does not
    /// stay up for its turn.
    /// </summary>
    sealed class Refusing : Component
    {
        protected override void OnCreate() => Object.SetActive(false);
    }

    /// <summary>
    /// Writes down the order in which focus is taken and given back. The notification centre is
    /// given the method names as strings, so renaming a method here breaks the link without a
    /// compile error.
    /// </summary>
    sealed class FocusWatch : Component
    {
        public static readonly PerGame<string> Heard = new("");

        void OnShowOtherWindowFocus() => Heard.Value += "+";

        void OnCloseOtherWindowFocus() => Heard.Value += "-";
    }

    [Fact]
    public void What_cannot_show_does_not_hold_up_the_others()
    {
        NotificationCenter.Observe(new SceneObject("watch").Add<FocusWatch>(), "OnShowOtherWindowFocus", "OnCloseOtherWindowFocus");
        var refusing = new SceneObject("refusing", ConnectionlessPopupManager.Instance!.Object);
        refusing.SetActive(false);
        refusing.Add<Refusing>();
        refusing.Add<QueuedWindow>();
        var hidden = new SceneObject("hidden");
        hidden.SetActive(false);
        // Its parent is switched off, so it cannot be seen even when it is switched on itself.
        var below = new SceneObject("below", hidden);
        below.SetActive(false);
        var gone = Window("gone");
        var plain = new SceneObject("plain");
        plain.SetActive(false);
        foreach (var window in new[] { refusing, gone, below, plain, Window("last") }) queue.AddToQueue(window);
        // Destroyed after it was queued and before the first frame, so the queue meets an entry
        // whose object is gone.
        gone.DestroyNow();

        Wait(0.1f);
        Assert.Equal("plain", Showing);
        plain.Destroy();
        Wait(0.1f);
        Assert.Equal("last", Showing);
        Close();
        Wait(0.1f);
        // Focus is given back once, after the last window, and not in the gap between "plain" and
        // "last".
        Assert.Equal("++-", FocusWatch.Heard.Value);
    }

    [Fact]
    public void A_window_that_leaves_the_player_to_the_screen_below_gives_him_back_when_it_follows_another()
    {
        NotificationCenter.Observe(new SceneObject("watch").Add<FocusWatch>(), "OnShowOtherWindowFocus", "OnCloseOtherWindowFocus");
        var slide = Window("slide");
        slide.Get<QueuedWindow>()!.sendTakeFocusNotification = false;
        queue.AddToQueue(Window("first"));
        queue.AddToQueue(slide);
        Wait(0.1f);
        Close();
        Wait(0.1f);
        // "slide" takes no focus, so the "-" comes as it replaces "first", while a window is still
        // showing.
        Assert.Equal(("slide", "+-"), (Showing, FocusWatch.Heard.Value));
    }

    [Fact]
    public void A_proxy_keeps_its_turn_as_long_as_its_condition_holds()
    {
        var (turns, ended, wanted) = (0, 0, true);
        QueuedWindowProxy.GenerateAndQueueProxy("spins", new()
        {
            ActivatedAction = () => turns++,
            CheckActiveCondition = () => wanted ? true : throw new InvalidOperationException("on purpose"),
            DeactivatedAction = () => ended++,
            Priority = 5,
        });
        queue.AddToQueue(Window("after"));
        Wait(0.2f);
        Assert.Equal((1, 0, "PROXY_spins"), (turns, ended, Showing));
        wanted = false;
        Wait(0.1f);
        Assert.Equal((1, 1, "after"), (turns, ended, Showing));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_spin_waits_for_a_window_behind_the_sign_of_a_win_but_not_behind_one_that_stays(bool tellsOfWin)
    {
        queue.AddToQueue(Window("in front", prepare: it => (it.holdsSpin, it.ofSpin) = (false, tellsOfWin)), priority: 1);
        Wait(0.3f);
        Assert.False(queue.HoldsSpin);
        queue.AddToQueue(Window("new level"), QConsts.priority_level_up);
        Wait(0.1f);
        // Something waits in both cases; what decides is whether the window in front belongs to
        // the spin. The one that does makes the spin wait for "new level", the other lets it go.
        Assert.Equal(("in front", tellsOfWin), (Showing, queue.HoldsSpin));
    }

    [Fact]
    public void What_lies_over_a_window_goes_with_it_when_the_queue_is_cleared()
    {
        queue.AddToQueue(Window("games"));
        Wait(0.1f);
        var over = Window("game of the week");
        // Switched on directly and never queued, so the queue has no entry for it and must find it
        // by other means. No frame passes before the check.
        over.SetActive(true);
        queue.ClearQueueAndDisableCurrentWindow();
        Assert.Equal(("", false), (Showing, over.Active));
    }

    [Fact]
    public void A_proxy_that_never_had_its_turn_goes_with_the_queue()
    {
        QueuedWindowProxy.GenerateAndQueueProxy("spins", new());
        queue.ClearQueueAndDisableCurrentWindow();
        Wait(0.1f);
        // Inactive objects are searched too, since a proxy that was left behind without a turn
        // could otherwise be overlooked.
        Assert.Empty(ConnectionlessPopupManager.Instance!.Object.GetAllBelow<QueuedWindowProxy>(withInactive: true));
    }

    [Fact]
    public void A_placeholder_keeps_its_turn_as_long_as_another_object_shows()
    {
        var other = new SceneObject("other");
        var holder = Window("holder").Add<WindowQueueOccupier>();
        // The holder is never passed to AddToQueue here; this call gets it its turn, which then
        // lasts until "other" is switched off.
        holder.SetProxyAndEnable(other);
        queue.AddToQueue(Window("after"));
        Wait(0.3f);
        Assert.Equal("holder", Showing);
        other.SetActive(false);
        Wait(0.3f);
        Assert.Equal("after", Showing);
    }

    [Fact]
    public void A_scene_shows_its_own_windows_in_turn()
    {
        var own = new SceneObject("own").Add<WindowsManager>();
        var (first, second) = (new SceneObject("first", own.Object), new SceneObject("second", own.Object));
        first.SetActive(false);
        second.SetActive(false);
        own.AddToQueue(first);
        own.AddToQueue(second);
        Wait(0.1f);
        // The count covers the window that is up and not the one that waits, so it stays at 1
        // across the change.
        Assert.Equal((first, 1), (own.currentWindow, own.GetActiveWindowsCount()));
        first.SetActive(false);
        Wait(0.1f);
        Assert.Equal((second, 1), (own.currentWindow, own.GetActiveWindowsCount()));
    }
}
