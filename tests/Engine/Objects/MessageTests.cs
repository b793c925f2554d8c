/*
 * Checks how SceneObject.Send finds methods by name on the components of one object. Two probes
 * write into one shared list, so the order of its entries shows who was reached first, and
 * clearing it between steps leaves each assertion its own messages.
 */
namespace Brightwin.Tests;

public class MessageTests
{
    [Fact]
    public void Messages_reach_every_component_with_the_method()
    {
        using var world = new World();
        List<string> seen = [];
        var a = Probe.Make("a", seen);
        a.Object.Add(new Probe { label = "b.", Seen = seen, Enabled = false });
        seen.Clear();

        a.Object.Send("Ping", 5);
        a.Object.Send("Hit", 7);
        // Without an argument Hit receives 0, hence "hit0".
        a.Object.Send("Hit");
        Assert.Equal(["a.ping", "b.ping", "a.hit7", "b.hit7", "a.hit0", "b.hit0"], seen);
        seen.Clear();

        a.Object.Send("Later");
        Assert.Equal(["a.now", "b.now"], seen);
        // Later is an iterator: Send runs it up to its first yield, and the rest needs a frame.
        world.Step();
        Assert.Contains("a.later", seen);
        seen.Clear();

        // the engine's own steps are no messages, its callbacks are
        Assert.False(a.Object.Send("Quit") || a.Object.Send("Bury"));
        a.Object.Send("OnEnable");
        Assert.Equal(["a.enable", "b.enable"], seen);

        Assert.False(a.Object.Send("NoSuch"));
        Assert.DoesNotContain(Log.Lines, l => l.Kind == LogKind.Error);
        a.Object.Send("NoSuch", required: true);
        Assert.Contains(Log.Lines, l => l.Kind == LogKind.Error && l.Text.Contains("NoSuch"));
        a.Object.Send("Fail");
        // Two lines, one for each probe: the exception of the first doesn't keep the message from
        // the second.
        Assert.Equal(2, Log.Lines.Count(l => l.Text.Contains("on purpose")));

        a.Object.SetActive(false);
        seen.Clear();
        a.Object.Send("Ping");
        Assert.Empty(seen);
    }
}
