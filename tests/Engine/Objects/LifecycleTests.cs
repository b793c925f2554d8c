/*
 * Checks when components hear that they are created, enabled, started, updated, disabled and
 * destroyed, and what copies and destroyed objects are like. Probes write their label and the
 * event into the shared list. Take returns what was written since the last call and empties the
 * list, so each expected text covers only the actions just before it, and a forgotten Take would
 * spoil the next comparison.
 */
namespace Brightwin.Tests;

public class LifecycleTests
{
    readonly List<string> seen = [];

    string Take()
    {
        var all = string.Join(" ", seen);
        seen.Clear();
        return all;
    }

    [Fact]
    public void Callbacks_follow_the_flags_in_order()
    {
        using var world = new World();
        var a = Probe.Make("a", seen);
        // Create and enable come inside the call that adds the component, while start waits for
        // the next step.
        Assert.Equal("a.create a.enable", Take());
        var b = Probe.Make("b", seen, a.Object, active: false);
        Assert.Equal("", Take());
        world.Step();
        Assert.Equal("a.start a.update a.late", Take());

        b.Object.SetActive(true);
        Assert.Equal("b.create b.enable", Take());
        a.Object.SetActive(false);
        Assert.Equal("a.disable b.disable", Take());
        a.Object.SetActive(true);
        // Create comes only once in a life; switching on again brings just enable.
        Assert.Equal("a.enable b.enable", Take());
        // This turns off the component, not its object, so the child goes on and gets its first
        // start.
        a.Enabled = false;
        Assert.Equal("a.disable", Take());
        world.Step();
        Assert.Equal("b.start b.update b.late", Take());
    }

    [Fact]
    public void An_object_that_hides_itself_when_created_keeps_its_children_waiting()
    {
        using var world = new World();
        var stored = SceneObject.Store("window");
        stored.Add(new Probe { label = "a." });
        stored.Adopt(SceneObject.Store("child"));
        stored.Children[0].Add(new Probe { label = "b." });
        stored.Get<Probe>()!.Seen = seen;
        // Things put in store do not run, so adding a component there calls nothing.
        Assert.Empty(seen);

        var copy = stored.Copy();
        Assert.Equal("window(Clone)", copy.Name);
        var hider = new SceneObject("hider");
        hider.SetActive(false);
        var probe = (Probe)hider.Add(new Probe { Seen = seen, OnCreated = () => hider.SetActive(false) });
        var child = Probe.Make("c", seen, hider);
        hider.SetActive(true);
        // The object hides itself inside create, so its own enable does not follow and the child
        // is not even created. The second activation makes up for both, without another create.
        Assert.Equal("create", Take());
        Assert.False(child.Running);
        hider.SetActive(true);
        Assert.Equal("enable c.create c.enable", Take());
        Assert.True(probe.Running);
    }

    [Fact]
    public void Destroyed_things_count_until_the_end_of_the_frame_and_equal_null_after()
    {
        using var world = new World();
        var a = Probe.Make("a", seen);
        var b = Probe.Make("b", seen, a.Object);
        Take();
        b.Object.Destroy();
        // Destroy only marks the object: it stays among the children, and both probes still get
        // their start and update in this frame. DestroyNow, further down, does not wait for a
        // step.
        Assert.Single(a.Object.Children);
        Assert.True(b.Object == b.Object && b != null);
        world.Step();
        Assert.Equal("a.start b.start a.update b.update a.late b.late b.disable b.destroy", Take());
        Assert.Empty(a.Object.Children);
        // The variable still holds a reference; the engine's own comparison makes a destroyed
        // thing equal to null. That is why ToString can still be called on it.
        Assert.True(b == null);
        Assert.Equal("null", b!.ToString());
        Assert.Throws<DestroyedException>(() => b.Object.SetActive(true));

        a.Object.DestroyNow();
        Assert.Equal("a.disable a.destroy", Take());
        Assert.Empty(world.Roots);
    }

    [Fact]
    public void On_quit_all_hear_it_before_anything_is_destroyed()
    {
        // There is no using here, because Dispose itself is what is tested.
        var world = new World();
        Probe.Make("a", seen);
        Probe.Make("b", seen);
        Take();
        world.Dispose();
        Assert.Equal("a.quit b.quit a.disable a.destroy b.disable b.destroy", Take());
    }

    [Theory]
    [InlineData(false, "a.pause a.quit a.disable a.destroy")]
    [InlineData(true, "a.quit a.disable a.destroy")]
    public void Closing_the_window_pauses_quits_and_saves(bool minimised, string expected)
    {
        using var folder = new TemporaryFolder();
        var world = new World(folder.Path);
        Probe.Make("a", seen);
        // Minimising has paused the game already, so closing must not pause it again. The Take
        // after the step throws that earlier pause away.
        if (minimised) world.Input.Add(new(InputKind.Minimised));
        world.Step();
        Take();
        Prefs.SetInt("level", 5);
        world.Close();
        Assert.Equal(expected, Take());
        // A second world on the same folder reads the value back, which proves that Close wrote it
        // to disk.
        using var next = new World(folder.Path);
        Assert.Equal(5, Prefs.GetInt("level"));
    }

    [Fact]
    public void A_copy_has_its_own_references_and_lists()
    {
        using var world = new World();
        var a = Probe.Make("a", seen);
        var b = Probe.Make("b", seen, a.Object);
        var outside = new SceneObject("outside");
        a.mate = b;
        a.friends = [b.Object, outside];
        // GetMethod finds only public methods, so Touch has to stay public and keep its name.
        a.OnTouched.Bind(new BoundCall(b, typeof(Probe).GetMethod("Touch")!, null));
        a.Object.LocalPosition = new(3, 4, 5);

        var copy = a.Object.Copy().Get<Probe>()!;
        Assert.Equal("b", copy.mate!.Object.Name);
        Assert.True(copy.mate != b && copy.mate.Object.Parent == copy.Object);
        // References into the copied tree lead to the copies, those to outside objects stay as
        // they are. The bound call is redirected in the same way, so raising it touches the copied
        // mate alone.
        Assert.True(copy.friends[0] == copy.mate.Object && copy.friends[1] == outside);
        Assert.Equal(a.Object.LocalPosition, copy.Object.LocalPosition);
        copy.OnTouched.Raise();
        Assert.Equal(["b.touch"], copy.mate.Seen.Where(s => s == "b.touch"));
        Assert.DoesNotContain("b.touch", seen);
    }

    [Fact]
    public void The_first_callback_of_a_tree_finds_all_that_is_active()
    {
        using var world = new World();
        var window = new SceneObject("window");
        window.SetActive(false);
        SceneObject hidden = new("hidden", window), shown = new("shown", window), moved = new("moved", window);
        hidden.SetActive(false);
        window.Add(new Probe
        {
            Seen = seen,
            OnCreated = () =>
            {
                seen.AddRange(window.GetAllBelow<Probe>().Select(p => p.label));
                shown.Get<Probe>()!.Enabled = false;
                shown.Send("Ping");
                // Out of the inactive window, this child becomes active at once, so its create and
                // enable run inside the window's create.
                moved.SetParent(null);
            },
        });
        foreach (var child in window.Children) child.Add(new Probe { label = child.Name + ".", Seen = seen });
        window.SetActive(true);
        // The double blank comes from the window's own empty label. The hidden child is not found,
        // and the disabled one gets its message and later its create, but no enable.
        Assert.Equal("create  shown. moved. shown.ping moved.create moved.enable enable shown.create", Take());
    }
}
