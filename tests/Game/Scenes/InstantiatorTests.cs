/*
 * Checks how InstantiatorManager hands out one instance for each type name. An instance is
 * registered, created when missing or loaded from resources, and a callback given too early is
 * kept until one arrives. The tests collect the names that callbacks receive in served, so both
 * the order and the number of calls can be compared.
 */
namespace Brightwin.Tests;

public sealed class InstantiatorTests : IDisposable
{
    readonly World world = new();
    readonly List<string> served = [];

    public InstantiatorTests() => new SceneObject("Instantiator").Add<InstantiatorManager>();

    public void Dispose() => world.Dispose();

    static Component New(string name) => new SceneObject(name).Add<Rotate>();

    void Serve(Component component) => served.Add(component.Name);

    [Fact]
    public void Who_asks_early_is_told_once()
    {
        Assert.Null(InstantiatorManager.GetInstanceOfType("Rotate", false, Serve));
        var first = New("first");
        InstantiatorManager.RegisterInstance("Rotate", first);
        // What exists is returned directly and the callback is not run, or served would hold the
        // first name twice.
        Assert.Same(first, InstantiatorManager.GetInstanceOfType("Rotate", true, Serve));

        var second = New("second");
        InstantiatorManager.RegisterInstance("Rotate", second);
        world.Step();
        // The newcomer is destroyed and the first stays. The variable still holds a reference, but
        // a destroyed component compares equal to null.
        Assert.True(second == null && first != null);

        // Once the first is gone its name is free again, so a new request waits and the next to
        // register serves it.
        first.Object.DestroyNow();
        Assert.Null(InstantiatorManager.GetInstanceOfType("Rotate", false, Serve));
        InstantiatorManager.RegisterInstance("Rotate", New("third"));
        Assert.Equal(["first", "third"], served);
    }

    [Fact]
    public void What_is_missing_is_made_or_loaded()
    {
        var made = InstantiatorManager.GetInstanceOfType("Rotate", true, null)!;
        // The suffix, spelt as it is, comes from the manager and tells created instances from
        // loaded ones.
        Assert.Equal("Rotate(InstantiatorManager Createad)", made.Name);
        world.Step();
        Assert.Equal("Instantiator (Persistent)", made.Object.Parent!.Name);

        // this one registers itself
        var display = InstantiatorManager.GetInstanceOfType("GlobalTournamentStatsUI", true, null)!;
        world.Step();
        Assert.Same(made.Object.Parent, display.Object.Parent);

        made.Object.DestroyNow();
        Resources.Sources.Add(new Shelf());
        // Loading takes time, so both requests return null at first and the result comes through
        // the callback.
        Assert.Null(InstantiatorManager.GetInstanceOfTypeFromResources("FreezeScale", true, Serve));
        Assert.Null(InstantiatorManager.GetInstanceOfTypeFromResources("DragonOrb", true, Serve));
        // Places are tried one after another, so each turn waits for an answer and then lets the
        // manager act on it. A resource found nowhere is logged and its callback never runs.
        for (var i = 0; i < 40; i++)
        {
            Resources.Arrived.Wait();
            world.Step();
        }
        Assert.Equal(["Template(Clone)(InstantiatorManager Loaded)"], served);
        Assert.Contains(Log.Lines, line => line.Text.Contains("Could not find resource: DragonOrb"));
    }

    /// <summary>Has one template, at the fifth of the places where it is looked for.</summary>
    sealed class Shelf : AssetSource
    {
        public override object? Load(Type type, string path)
        {
            // Null means that nothing lies here, which sends the manager on to the next place.
            if (type != typeof(Template) || path != "prefabs/FreezeScale") return null;
            var template = SceneObject.Store("Template");
            template.Add<FreezeScale>();
            return new Template(template);
        }
    }
}
