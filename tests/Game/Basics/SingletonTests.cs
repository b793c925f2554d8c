/*
 * Tests two singleton bases: one is found only while a component of its type lives in the scene,
 * the other makes itself when asked for. Leaver probes the second one during the teardown of the
 * world.
 */
namespace Brightwin.Tests;

public class SingletonTests
{
    sealed class Manager : MonoSingleton<Manager>;

    sealed class Maker : MonoSingletonSelfGenerating<Maker>;

    /// <summary>Asks for the maker as it hears of the end, and again as it is taken down.</summary>
    sealed class Leaver(List<bool> found) : Component
    {
        protected override void OnQuit() => Ask();

        protected override void OnDisable() => Ask();

        void Ask()
        {
            found.Add(Maker.Instance != null);
            // With the maker gone, the second question could only be answered by making a new one,
            // which must not happen by then.
            if (Maker.Exists) Maker.Instance!.Object.DestroyNow();
        }
    }

    [Fact]
    public void A_scene_singleton_is_found_once_it_lives_and_drives_out_a_second_one()
    {
        using var world = new World();
        Assert.Null(Manager.Instance);
        var first = new SceneObject("first").Add<Manager>();
        Assert.Same(first, Manager.Instance);
        var second = new SceneObject("second").Add<Manager>();
        world.Step();
        Assert.True(second == null);
        first.Object.DestroyNow();
        Assert.Null(Manager.Instance);
    }

    [Fact]
    public void A_self_made_singleton_appears_on_demand_but_never_while_the_game_is_taken_down()
    {
        using var world = new World();
        // Exists only looks, whereas Instance creates.
        Assert.False(Maker.Exists);
        Assert.Equal("Maker_(self-generated)", Maker.Instance.Object.Name);
        Maker.Instance.Object.DestroyNow();
        new SceneObject("one").Add<Maker>();
        var last = new SceneObject("two").Add<Maker>();
        // Two makers are both left in place: the later one is returned and their number is logged.
        Assert.Same(last, Maker.Instance);
        Assert.Contains(Log.Lines, l => l.Text.Contains("Maker found: 2"));
        foreach (var one in Find.All<Maker>()) one.Object.DestroyNow();
        var found = new List<bool>();
        new SceneObject("leaver").Add(new Leaver(found));
        // The using declaration disposes the world once more at the end, so a second call has to
        // be harmless.
        world.Dispose();
        Assert.Equal([true, false], found);
    }
}
