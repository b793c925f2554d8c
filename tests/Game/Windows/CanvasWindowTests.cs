/*
 * Drives the window queue and the canvas window manager in a bare World and checks order,
 * exclusivity and clean-up. Show asks for a canvas window and Widget queues a plain one;
 * world.Step then lets the managers act, and Open lists what is on screen. Next closes the one
 * open window and returns its name, so a test can read the order of turns as a list of names. The
 * last test replaces fixed steps by random ones and checks the same rules after each frame.
 */
namespace Brightwin.Tests;

public class CanvasWindowA : Component;

public class CanvasWindowB : Component;

public class CanvasWindowC : Component;

/// <summary>What a window speaks of, and whether it has heard that it lost its turn.</summary>
sealed class WindowReason : Component, HasEnd, DroppableWindow
{
    public bool IsOver { get; set; }

    public bool WasDropped { get; private set; }

    public void OnDroppedFromQueue() => WasDropped = true;
}

public sealed class CanvasWindowTests : IDisposable
{
    readonly World world = new();
    readonly OtherWindowsManager queue;
    readonly UGUIWindowManager canvas;

    public CanvasWindowTests()
    {
        // Touched first, because the two managers read below are taken as non-null.
        _ = Ruvoveda.Instance;
        queue = OtherWindowsManager.Instance!;
        canvas = UGUIWindowManager.Instance!;
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Injects a template only the first time T is asked for; later calls go straight to the
    /// manager. The object returned may still be inactive, which is how Act tells a window that
    /// waits from one that is already up.
    /// </summary>
    SceneObject Show<T>(int priority = 128) where T : Component, new()
    {
        if (!canvas.IsWindowLoaded<T>())
        {
            var template = SceneObject.Store(typeof(T).Name);
            template.SetActive(false);
            template.Add<T>();
            canvas.InjectWindow<T>(new Template(template));
        }
        return canvas.ShowUGUIMonolith<T>(priority)!.Object;
    }

    SceneObject Widget(string name, int priority = 128)
    {
        var window = new SceneObject(name, ConnectionlessPopupManager.Instance!.Object);
        // A widget is queued inactive and the queue switches it on, so Open does not list it while
        // it waits.
        window.SetActive(false);
        window.Add<QueuedWindow>();
        queue.AddToQueue(window, priority);
        return window;
    }

    /// <summary>Everything that a player would call an open window.</summary>
    List<SceneObject> Open =>
    [
        .. Find.All<QueuedWindow>().Where(w => w.Get<UGUIMonolithTrigger>() is null).Select(w => w.Object),
        .. Find.All<UGUIMonolithWindow>().Select(w => w.Object),
    ];

    /// <summary>
    /// Fails unless exactly one window is open. It closes that window without stepping afterwards,
    /// so whatever the test does next happens before a frame has run since the close.
    /// </summary>
    string Next()
    {
        world.Step();
        world.Step();
        var open = Assert.Single(Open);
        open.SetActive(false);
        return open.Name;
    }

    [Fact]
    public void What_belongs_to_a_spin_comes_first_and_the_others_have_a_turn_of_their_own()
    {
        Show<CanvasWindowA>();
        // The flag stays on the window after it closes. The second Show of A therefore goes ahead
        // of B, although B was asked for first at the same priority of 128.
        canvas.GetWindow<CanvasWindowA>()!.Object.Get<UGUIMonolithWindow>()!.ofSpin = true;
        Next();

        Show<CanvasWindowB>();
        Show<CanvasWindowA>();
        Widget("last", 200);
        Assert.Equal("CanvasWindowA", Next());
        // Lower numbers go first: 5 passes both B at 128 and the widget at 200, though it is
        // queued last.
        Widget("level", 5);
        Assert.Equal(["level", "CanvasWindowB", "last"], [Next(), Next(), Next()]);
    }

    [Fact]
    public void What_nobody_asked_for_waits_for_the_win_also_behind_a_window_that_the_player_has_opened()
    {
        var telling = new SceneObject("telling").Add<WinTelling>();
        // A window asked for while IsHeard is true counts as opened by the player. A is one of
        // those, B below is not.
        Pointer.State.IsHeard = true;
        Show<CanvasWindowA>();
        Pointer.State.IsHeard = false;
        telling.AwaitBalance();
        Show<CanvasWindowB>();
        world.Step();
        // A is closed while the pointer is heard, and even that must not let B through before the
        // balance is told.
        Pointer.State.IsHeard = true;
        Assert.Equal("CanvasWindowA", Next());
        Pointer.State.IsHeard = false;
        Show<CanvasWindowC>();
        for (var frame = 0; frame < 60; frame++) world.Step();
        Assert.Empty(Open);
        Pointer.State.IsHeard = true;
        // C already waits unasked from the call above. Asking again with the pointer heard brings
        // it up at once, while B goes on waiting.
        Show<CanvasWindowC>();
        Assert.Equal("CanvasWindowC", Next());
        Pointer.State.IsHeard = false;
        for (var frame = 0; frame < 60; frame++) world.Step();
        Assert.Empty(Open);
        telling.TellBalance();
        // Stops at the first frame with an open window; the limit of 300 turns an endless wait
        // into a failure in Next.
        for (var frame = 0; frame < 300 && Open.Count == 0; frame++) world.Step();
        Assert.Equal("CanvasWindowB", Next());
    }

    [Fact]
    public void Canvas_windows_take_one_turn_together_and_a_close_counts_once()
    {
        Widget("before", 1);
        var a = Show<CanvasWindowA>();
        Widget("after");
        Show<CanvasWindowB>(5);
        Show<CanvasWindowA>();

        Assert.Equal(["before", "CanvasWindowA"], [Next(), Next()]);
        // A is switched on and closed a second time. That close must not use up the turn of B,
        // which would then be missing from the list below.
        a.SetActive(true);
        a.Get<UGUIMonolithWindow>()!.CloseWindow();
        Show<CanvasWindowC>(0);
        // B and C come before the widget named after, which was queued ahead of them, because they
        // share the turn that A took. B also keeps its place before C, whose priority of 0 is
        // lower.
        Assert.Equal(["CanvasWindowB", "CanvasWindowC", "after"], [Next(), Next(), Next()]);
        world.Step();
        world.Step();
        Assert.Empty(Open);
        Assert.Equal(0, queue.GetActiveWindowsCount());
    }

    [Fact]
    public void A_window_whose_reason_ends_closes_and_one_that_waits_is_passed_over()
    {
        SceneObject[] windows = [Widget("first"), Widget("second"), Show<CanvasWindowA>(), Show<CanvasWindowB>(), Widget("last")];
        var reasons = windows.Select(window => window.Add<WindowReason>()).ToArray();

        Assert.Equal("first", Shown());
        // Ends the reason of the window that shows and of the two next in line, so first closes,
        // second and A are skipped and B comes up.
        foreach (var reason in reasons[..3]) reason.IsOver = true;
        Assert.Equal("CanvasWindowB", Shown());
        reasons[3].IsOver = true;
        Assert.Equal("last", Shown());
        // Only those that lost their turn unseen are told. First and B had shown and were simply
        // closed.
        Assert.Equal([false, true, true, false, false], reasons.Select(reason => reason.WasDropped));

        string Shown()
        {
            // Unlike Next, this leaves the window open, so that nothing but the end of its reason
            // can close it.
            for (var frame = 0; frame < 10; frame++) world.Step();
            return Assert.Single(Open).Name;
        }
    }

    [Fact]
    public void None_follows_below_what_the_button_of_the_one_before_has_opened()
    {
        var a = Show<CanvasWindowA>();
        Show<CanvasWindowB>();
        world.Step();
        a.SetActive(false);
        // Set after A has closed but before a frame runs, so B has to be held back at the point
        // where it would come up.
        Native.CoversGame = true;
        for (var frame = 0; frame < 60; frame++) world.Step();
        Assert.Empty(Open);
        Native.CoversGame = false;
        Assert.Equal("CanvasWindowB", Next());
    }

    [Fact]
    public void What_nobody_asked_for_waits_until_the_coins_of_the_window_before_have_landed()
    {
        var a = Show<CanvasWindowA>();
        Show<CanvasWindowB>();
        world.Step();
        // The coins start before A closes. B must stay away for the 60 frames below and then
        // appear within another 120.
        CoinsEffects.Instance.PlayCountUp(hideBank: true);
        a.SetActive(false);
        for (var frame = 0; frame < 60; frame++) world.Step();
        Assert.Empty(Open);
        for (var frame = 0; frame < 120 && Open.Count == 0; frame++) world.Step();
        Assert.Equal("CanvasWindowB", Next());
    }

    [Fact]
    public void An_offer_that_is_withdrawn_as_the_window_before_it_closes_leaves_its_turn_to_the_others()
    {
        Show<CanvasWindowA>();
        Show<CanvasWindowB>();
        Widget("after");
        Assert.Equal("CanvasWindowA", Next());
        // No frame has run since A closed, so the offer goes in the gap between two windows; the
        // shared canvas turn must then end and not block the widget.
        canvas.Withdraw<CanvasWindowB>();
        Assert.Equal("after", Next());
    }

    [Fact]
    public void Clearing_or_leaving_the_scene_closes_what_shows_and_brings_up_nothing_else()
    {
        world.Scenes.Source = SceneObject.Store;
        world.Scenes.Load("One");
        world.Step();
        // The three ways run one after another in the same world, so anything that one leaves
        // behind would upset the next.
        foreach (var clear in new[] { canvas.ClearQueueAndDisableCurrentWindow, queue.ClearQueueAndDisableCurrentWindow, () => world.Scenes.Load("Two") })
        {
            Show<CanvasWindowA>();
            Show<CanvasWindowB>();
            world.Step();
            Assert.Single(Open);
            clear();
            world.Step();
            world.Step();
            Assert.Empty(Open);
            Assert.False(canvas.HasQueuedWindows);
            Assert.Equal(0, queue.GetActiveWindowsCount());
        }
    }

    [Fact]
    public void Whatever_opens_closes_and_vanishes_one_window_shows_at_a_time_and_all_get_their_turn()
    {
        // The seed in a failure message is enough to replay its random choices. All seeds share
        // one world, so each run has to end with empty queues before the next begins.
        for (var seed = 0; seed < 100; seed++)
        {
            var random = new Random(seed);
            var waiting = new HashSet<SceneObject>();
            for (var frame = 0; frame < 60; frame++)
            {
                for (var n = random.Next(3); n > 0; n--) Act(random, waiting);
                Look(seed, waiting);
            }
            // Closes one window per frame until nothing is left. The limit of 200 makes a queue
            // that is stuck fail the assertion below instead of looping for ever.
            for (var left = 200; left > 0 && (Open.Count > 0 || queue.GetQueuedWindowsCount() > 0 || queue.GetActiveWindowsCount() > 0); left--)
            {
                if (Open.Count > 0) Open[0].SetActive(false);
                Look(seed, waiting);
            }
            // A window destroyed while it waited can never show, so it does not count as one that
            // missed its turn.
            waiting.RemoveWhere(w => w.Destroyed);
            Assert.True(waiting.Count == 0 && Open.Count == 0 && !canvas.HasQueuedWindows && queue.GetActiveWindowsCount() == 0,
                $"seed {seed}: {string.Join(" ", waiting)} never showed; open: {string.Join(" ", Open)}");
        }
        Assert.DoesNotContain(Log.Lines, line => line.Kind >= LogKind.Error);
    }

    /// <summary>
    /// Makes one random change. Cases 5 to 8 do nothing when no window is open or waiting, and
    /// priorities drawn from 0 to 3 go ahead of the default 128.
    /// </summary>
    void Act(Random random, HashSet<SceneObject> waiting)
    {
        var open = Open.FirstOrDefault();
        // a canvas window comes up in the very moment in which the one before it closes
        if (open is not null) waiting.Remove(open);
        switch (random.Next(9))
        {
            case 0: waiting.Add(Widget("w", random.Next(4))); break;
            case 1: waiting.Add(Widget("w")); break;
            case 2: Ask(Show<CanvasWindowA>(random.Next(4))); break;
            case 3: Ask(Show<CanvasWindowB>()); break;
            case 4: Ask(Show<CanvasWindowC>()); break;
            case 5 when open is not null: open.SetActive(false); break;
            case 6 when open is not null: open.Destroy(); break;
            case 7 when open is not null: open.DestroyNow(); break;
            case 8 when waiting.FirstOrDefault(w => w != null) is { } one: one.DestroyNow(); break;
        }

        void Ask(SceneObject window)
        {
            // An active window is having its turn already. Asking for a waiting one again adds
            // nothing, since the set holds each object once.
            if (!window.Active) waiting.Add(window);
        }
    }

    /// <summary>
    /// Runs one frame, then uses a single reading of Open both to check that at most one window
    /// shows and to strike it off the waiting set.
    /// </summary>
    void Look(int seed, HashSet<SceneObject> waiting)
    {
        world.Step();
        var open = Open;
        Assert.True(open.Count <= 1, $"seed {seed}: {string.Join(" and ", open)} show together");
        waiting.ExceptWith(open);
    }
}
