namespace Brightwin.Engine;

/// <summary>What the game does to every component of a kind when it is created.</summary>
public static class Additions
{
    static readonly PerGame<List<(Type Kind, Action<Component> Add)>> all = new(() => []);

    public static void For<T>(Action<T> add) where T : Component => all.Value.Add((typeof(T), made => add((T)made)));

    internal static void ApplyTo(Component made)
    {
        foreach (var (kind, add) in all.Value)
            if (kind.IsInstanceOfType(made)) add(made);
    }
}
