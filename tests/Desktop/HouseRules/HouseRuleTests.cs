/*
 * Enforces rules on the built programs rather than on their source. Types() loads the Brightwin
 * assemblies beside the tests and reflects over them, while the JSON rule reads just their
 * metadata. Each test gathers its breaches as sentences and hands them to HouseRule.HasNo, which
 * fails with the whole list.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;

namespace Brightwin.Tests;

/// <summary>Rules that hold for all code of the game.</summary>
public class HouseRuleTests
{
    /// <summary>The engine's lowest layer talks to the window system and the drawing library, which know no games.</summary>
    static readonly string[] lowestLayer = ["Display", "FontFace", "Log", "PerGameSlots", "PixelSheet", "World"];

    /// <summary>
    /// The tests' own assembly lies in the same folder and is left out, as the rules are not meant
    /// for it.
    /// </summary>
    static IEnumerable<string> Programs() => Directory.GetFiles(AppContext.BaseDirectory, "Brightwin*.dll").Where(f => !f.EndsWith(".Tests.dll"));

    static IEnumerable<Type> Types() => Programs()
        .SelectMany(f => Assembly.Load(Path.GetFileNameWithoutExtension(f)).GetTypes())
        .Where(t => !t.IsDefined(typeof(CompilerGeneratedAttribute)) && !t.Name.Contains('<'));

    [Fact]
    public void Class_names_are_unique()
    {
        // Nested types may share a name, since their outer type tells them apart.
        var doubles = Types().Where(t => !t.IsNested).GroupBy(t => t.Name).Where(g => g.Count() > 1);
        HouseRule.HasNo(doubles.Select(g => string.Join(" and ", g.Select(t => t.FullName)) + " need names of their own"));
    }

    [Fact]
    public void State_belongs_to_the_running_game()
    {
        const BindingFlags all = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Constants and readonly fields pass, even if the object a readonly field holds can
        // change; what is caught is a static field that can be assigned anew.
        var mutable = Types()
            .Where(t => !lowestLayer.Contains(t.Name))
            .SelectMany(t => t.GetFields(all))
            .Where(f => !f.IsInitOnly && !f.IsLiteral && !f.Name.StartsWith("<>") && !f.Name.Contains("__"));
        HouseRule.HasNo(mutable.Select(f => $"{f.DeclaringType!.FullName}.{f.Name} must be a PerGame<T>"));
    }

    /// <summary>The serializer makes code for each type while it runs, which the native game of Linux can't: it fails there and nowhere else.</summary>
    [Fact]
    public void Records_become_JSON_through_RecordJson()
    {
        var users = Programs().Where(file =>
        {
            using var program = new PEReader(File.OpenRead(file));
            var names = program.GetMetadataReader();
            // Compares the bare type name without its namespace, so a reference to any type called
            // JsonSerializer counts.
            return names.TypeReferences.Any(type => names.StringComparer.Equals(names.GetTypeReference(type).Name, "JsonSerializer"));
        });
        HouseRule.HasNo(users.Select(file => Path.GetFileName(file) + " uses the JsonSerializer: take RecordJson"));
    }

    /// <summary>A table reads as a list of names, and a failure is logged under one.</summary>
    [Fact]
    public void Tables_are_filled_with_named_methods()
    {
        // A field counts as a table if its type derives from LineTable<> and has Lines; only then
        // is its value read, which may run the declaring type's static initializer.
        var tables = Types()
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Select(field => (Name: $"{field.DeclaringType!.Name}.{field.Name}", Lines: field.FieldType.GetProperty("Lines") is { } lines && IsTable(field.FieldType)
                ? (Delegate[])lines.GetValue(field.GetValue(null))! : null))
            .Where(table => table.Lines is not null)
            .ToList();

        // A known table must turn up, or the two rules below would pass on an empty list if the
        // search ever stopped finding any.
        Assert.Contains(tables, table => table.Name == "SlotsEngine.spinEnd");
        HouseRule.HasNo(tables.Where(table => table.Lines!.Length == 0).Select(table => table.Name + " is empty"));
        // The method behind a lambda gets a name with '<' in it, which no method named in C#
        // source can have.
        HouseRule.HasNo(tables.Where(table => table.Lines!.Any(line => line.Method.Name.Contains('<'))).Select(table => table.Name + " has a lambda"));
    }

    /// <summary>
    /// Climbs the base types, so a class derived from a LineTable&lt;&gt; counts too; past the
    /// topmost type it ends with false.
    /// </summary>
    static bool IsTable(Type? type) => type is not null && (type is { IsGenericType: true } && type.GetGenericTypeDefinition() == typeof(LineTable<>) || IsTable(type.BaseType));
}
