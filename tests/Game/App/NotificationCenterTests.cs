/*
 * Posts notifications through the default center of a fresh world and counts who hears them. Each
 * Ear registers by the name of its OnBell handler, and its callback lets a test change the list of
 * observers in the middle of a post.
 */
namespace Brightwin.Tests;

public sealed class NotificationCenterTests : IDisposable
{
    readonly World world = new();
    readonly NotificationCenter center = NotificationCenter.DefaultCenter!;

    public void Dispose() => world.Dispose();

    sealed class Ear : Component
    {
        public int heard;

        public Action? WhenHeard { get; set; }

        void OnBell(Notification bell)
        {
            // A post without data or without "times" counts as 1, so heard is either a sum of
            // amounts or a plain count of posts.
            heard += (int)(bell.data?["times"] ?? 1);
            WhenHeard?.Invoke();
        }
    }

    static Ear Listen(SceneObject? on = null) => (on ?? new SceneObject("ear")).Add<Ear>();

    [Fact]
    public void Two_observers_on_one_object_hear_a_post_once_each()
    {
        var both = new SceneObject("both");
        var (one, other) = (Listen(both), Listen(both));
        // The first ear is registered twice but ends at 5, not 10.
        foreach (var ear in new[] { one, other, one }) center.AddObserver(ear, "OnBell");
        center.PostNotification(null, "OnBell", new() { ["times"] = 5 });
        Assert.Equal((5, 5), (one.heard, other.heard));
    }

    [Fact]
    public void Observers_that_come_and_go_during_a_post_dont_change_who_hears_it()
    {
        var (first, last, late, dead) = (Listen(), Listen(), Listen(), Listen());
        first.WhenHeard = () =>
        {
            // Both changes count only from the next post: last still hears this one, and late
            // first hears the second.
            center.RemoveObserver(last, "OnBell");
            center.AddObserver(late, "OnBell");
        };
        foreach (var ear in new[] { dead, first, last }) center.AddObserver(ear, "OnBell");
        // Destroyed while registered, and first in line, so the post has to get past it to reach
        // the others.
        dead.Object.DestroyNow();
        center.PostNotification(null, "OnBell");
        Assert.Equal((1, 1, 0, 0), (first.heard, last.heard, late.heard, dead.heard));
        center.PostNotification(null, "OnBell");
        Assert.Equal((2, 1, 1), (first.heard, last.heard, late.heard));
    }

    [Fact]
    public void The_bus_survives_a_change_of_the_scene()
    {
        world.Scenes.Source = name => SceneObject.Store(name);
        world.Scenes.Load("next");
        world.Step();
        Assert.True(NotificationCenter.DefaultCenter == center);
    }
}
