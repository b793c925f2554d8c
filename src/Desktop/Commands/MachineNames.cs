namespace Brightwin.Desktop;

/// <summary>Finds the machine that a command or a script names: by its level name or its name in the lobby, else the first one of that type.</summary>
public static class MachineNames
{
    /// <summary>The level names of the whole catalogue, in its order.</summary>
    public static List<string> All() => WithoutGame(() => Catalogue.ConvertAll(level => level.levelName));

    /// <summary>The mathematics behind a name. A type counts even before it stands in the catalogue.</summary>
    public static MachineKind Kind(string name) => WithoutGame(() =>
        Find(name) is { } level ? new(level.machineType, level.factoryMode) : new MachineKind(TypeOf(name) ?? throw Unknown(name)));

    /// <summary>The entry in the catalogue of the running game.</summary>
    public static LevelDefinition Level(string name) => Find(name) ?? throw Unknown(name);

    static List<LevelDefinition> Catalogue => LevelManager.Instance!.AllMachines;

    static LevelDefinition? Find(string name) =>
        Catalogue.Find(level => level.levelName.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? Catalogue.Find(level => level.displayName.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? Catalogue.Find(level => level.machineType == TypeOf(name));

    static MachineType? TypeOf(string name) => Enum.TryParse<MachineType>(name, ignoreCase: true, out var type) && Enum.IsDefined(type) ? type : null;

    static ArgumentException Unknown(string name) =>
        new($"There is no machine \"{name}\". Known: {string.Join(", ", Catalogue.Select(level => level.levelName))}.");

    static T WithoutGame<T>(Func<T> read)
    {
        using var world = new World();
        return read();
    }
}
