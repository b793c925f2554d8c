/*
 * Steps a World by hand and checks how scenes replace, join and release one another. Tests set
 * Scenes.Source, which turns a name into a scene object or null, request a scene with Load or
 * LoadAdditive, and then call Step, which carries the request out. The first test logs events and
 * component calls into one list to pin their order; the others look at the load's state or at what
 * is still alive.
 */
using System.Runtime.CompilerServices;

namespace Brightwin.Tests;

public class SceneTests
{
    [Fact]
    public void The_new_scene_comes_with_the_next_frame_and_kept_objects_stay()
    {
        using var world = new World();
        List<string> seen = [];
        world.Scenes.All = ["Boot", "Lobby"];
        world.Scenes.Source = name =>
        {
            if (name == "None") return null;
            var scene = SceneObject.Store(name);
            var child = SceneObject.Store(name + "Root");
            child.Add(new Probe { label = name + ".", Seen = seen });
            scene.Adopt(child);
            return scene;
        };
        world.Scenes.Loaded += s => seen.Add($"loaded {s.Name} {s.Index} {s.Mode}");
        world.Scenes.Unloaded += s => seen.Add("unloaded " + s);
        world.Scenes.Load("Boot");
        world.Step();
        Assert.Equal(["Boot.create", "Boot.enable", "loaded Boot 0 Single", "Boot.start", "Boot.update", "Boot.late"], seen);

        var kept = new SceneObject("kept");
        kept.Keep();
        var part = new SceneObject("part", kept);
        // Made under the kept object, the part survives the load although it is a root of its own
        // by then.
        part.SetParent(null);
        seen.Clear();
        world.Scenes.Load("None");
        world.Scenes.Load("Lobby");
        Assert.Empty(seen);
        world.Step();
        Assert.Equal(["Boot.disable", "Boot.destroy", "unloaded Boot", "Lobby.create", "Lobby.enable", "loaded Lobby 1 Single", "Lobby.start", "Lobby.update", "Lobby.late"], seen);
        Assert.True(kept != null);
        Assert.Equal(["kept", "part", "LobbyRoot"], world.Roots.Select(r => r.Name));
    }

    [Fact]
    public void A_scene_beside_another_holds_until_it_may_open()
    {
        using var world = new World();
        world.Scenes.Source = SceneObject.Store;
        var load = world.Scenes.LoadAdditive("Lobby");
        load.AllowActivation = false;
        // Progress halts at 0.9 however many steps pass; one step after permission takes it to 1.
        for (var i = 0; i < 9; i++) world.Step();
        Assert.Equal((0.9f, false), (load.Progress, load.IsDone));
        load.AllowActivation = true;
        world.Step();
        Assert.Equal((1f, true, null), (load.Progress, load.IsDone, load.Error));
    }

    [Fact]
    public void A_missing_scene_says_so_and_changes_nothing()
    {
        using var world = new World();
        world.Scenes.Source = _ => null;
        var here = new SceneObject("here");
        world.Scenes.Load("None");
        var load = world.Scenes.LoadAdditive("None");
        for (var i = 0; i < 9; i++) world.Step();
        Assert.True(here != null && load.IsDone);
        Assert.Contains("None", load.Error);
    }

    [Fact]
    public void Whoever_still_knows_one_object_of_a_scene_that_was_left_holds_nothing_else_of_it()
    {
        using var world = new World();
        world.Scenes.Source = SceneObject.Store;
        var (chair, table) = Furnish();
        world.Scenes.Load("Next");
        world.Step();
        GC.Collect();
        Assert.False(table.IsAlive);
        // Keeps the chair reachable past the check. Otherwise both objects could be collected
        // together, and the test would pass without proving that the chair lets go of the table.
        GC.KeepAlive(chair);
    }

    /// <summary>
    /// Without inlining, no reference to the table lingers in the caller's frame, where it could
    /// keep the table from the collector.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static (SceneObject Chair, WeakReference Table) Furnish()
    {
        var room = new SceneObject("room");
        return (new("chair", room), new(new SceneObject("table", room)));
    }
}
