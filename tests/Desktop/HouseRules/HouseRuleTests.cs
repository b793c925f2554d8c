using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brightwin.Tests;

/// <summary>Rules that hold for all code of the game.</summary>
public class HouseRuleTests
{
    /// <summary>The engine's lowest layer talks to the window system and the drawing library, which know no games.</summary>
    static readonly string[] lowestLayer = ["Display", "FontFace", "Log", "PerGameSlots", "PixelSheet", "World"];

    static IEnumerable<Type> Types() => Directory.GetFiles(AppContext.BaseDirectory, "Brightwin*.dll")
        .Select(f => Path.GetFileNameWithoutExtension(f))
        .Where(f => !f.EndsWith(".Tests"))
        .SelectMany(f => Assembly.Load(f).GetTypes())
        .Where(t => !t.IsDefined(typeof(CompilerGeneratedAttribute)) && !t.Name.Contains('<'));

    [Fact]
    public void Class_names_are_unique()
    {
        var doubles = Types().Where(t => !t.IsNested).GroupBy(t => t.Name).Where(g => g.Count() > 1);
        Assert.Empty(doubles.Select(g => string.Join(", ", g.Select(t => t.FullName))));
    }

    [Fact]
    public void State_belongs_to_the_running_game()
    {
        const BindingFlags all = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var mutable = Types()
            .Where(t => !lowestLayer.Contains(t.Name))
            .SelectMany(t => t.GetFields(all))
            .Where(f => !f.IsInitOnly && !f.IsLiteral && !f.Name.StartsWith("<>") && !f.Name.Contains("__"));
        Assert.Empty(mutable.Select(f => $"{f.DeclaringType!.FullName}.{f.Name} must be a PerGame<T>"));
    }
}
