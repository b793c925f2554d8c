/*
 * Sends posts over the bus to Listener components and reads back who heard them, in order. The
 * listeners write into one shared list, which Post joins and clears, so each call reports only its
 * own round.
 */
namespace Brightwin.Tests;

public class NotificationTests
{
    sealed class Listener : Component
    {
        public static readonly PerGame<List<string>> Heard = new(() => []);

        public Action? Then { get; set; }

        void OnLevelUp(Notification notification)
        {
            Heard.Value.Add(Object.Name + notification.Get<int>("level"));
            Then?.Invoke();
        }
    }

    static Listener Make(string name)
    {
        var made = new SceneObject(name).Add<Listener>();
        // The doubled name must not make a listener hear twice, and Listener has no OnOther
        // method, so that post has to pass without harm.
        NotificationCenter.Observe(made, "OnLevelUp", "OnLevelUp", "OnOther");
        return made;
    }

    static string Post()
    {
        NotificationCenter.Post("OnOther");
        NotificationCenter.Post("OnLevelUp", null, new() { ["level"] = 2 });
        var all = string.Join(" ", Listener.Heard.Value);
        Listener.Heard.Value.Clear();
        return all;
    }

    [Fact]
    public void Every_observer_that_lives_hears_a_post_once_in_order()
    {
        using var world = new World();
        var a = Make("a");
        var b = Make("b");
        // A second component on the same object is an observer of its own, hence two b2.
        var twin = b.Object.Add<Listener>();
        NotificationCenter.Observe(twin, "OnLevelUp");
        Assert.Equal("a2 b2 b2", Post());

        // Runs in the middle of a post, whose listeners stay as they were. Clearing Then keeps the
        // next post from making another late listener.
        a.Then = () =>
        {
            Make("late");
            NotificationCenter.DefaultCenter!.RemoveObserver(b, "OnLevelUp");
            a.Then = null;
        };
        Assert.Equal("a2 b2 b2", Post());
        twin.DestroyNow();
        Assert.Equal("a2 late2", Post());
        a.Object.DestroyNow();
        Assert.Equal("late2", Post());
    }

    [Fact]
    public void The_bus_outlives_scenes_and_nobody_makes_a_second_one()
    {
        using var world = new World();
        world.Scenes.Source = SceneObject.Store;
        var bus = NotificationCenter.DefaultCenter;
        var other = new SceneObject("other").Add<NotificationCenter>();
        world.Scenes.Load("Next");
        world.Step();
        // The reference itself is not null; the comparison treats a destroyed component as null.
        Assert.True(other == null);
        Assert.True(bus != null && bus == NotificationCenter.DefaultCenter);
    }
}
