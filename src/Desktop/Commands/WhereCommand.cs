using Brightwin.Painting;

namespace Brightwin.Desktop;

/// <summary>Leads from the name on a lobby tile to the files of that machine, which go by its level name or its type.</summary>
public static class WhereCommand
{
    [Command("where MACHINE", "the files that make a machine: its classes, its content and its pictures")]
    public static CommandResult Run(Arguments arguments)
    {
        var machine = arguments.Word("The machine");
        arguments.End();
        return new(FilesOf(machine));
    }

    /// <param name="Code">Its class and its reels handler, each with the classes of its family that it derives from.</param>
    /// <param name="Content">What is named after it or its type; these files name the rest.</param>
    public sealed record MachineFiles(string LobbyName, string LevelName, string Type, string[] Code, string[] Content, string[] Pictures);

    public static MachineFiles FilesOf(string machine)
    {
        using var world = new World();
        var level = MachineNames.Level(machine);
        var (name, type) = (level.levelName, level.machineType.ToString());
        var root = Path.GetDirectoryName(ContentFolder.Own.Path)!;

        string[] classes = [SlotMachine.ClassNameOf(level.machineType), type + "ReelsHandler", name + "Game"];
        var code = Named(root, "src/Machines", "*.cs", [.. classes.Select(Classes.Find).SelectMany(WithBases)]);
        var themes = Proofs.ThemesOf(Resources.Load<MachineArt>("art/" + name)!);
        var pictures = Named(root, "src/Painting", "*.cs", [.. themes.Select(theme => theme.Name)]);
        return new(level.displayName, name, type, code, Named(root, "content", "*", [name, type]), pictures);
    }

    static IEnumerable<string> WithBases(Type? type)
    {
        for (; type is not null; type = type.BaseType) yield return type.Name;
    }

    /// <summary>The files that have one of the names as a word between dots and underscores.</summary>
    static string[] Named(string root, string folder, string pattern, HashSet<string> names) =>
    [
        .. Directory.EnumerateFiles(Path.Combine(root, folder), pattern, SearchOption.AllDirectories)
            .Where(file => Path.GetFileName(file).Split('.', '_').Any(names.Contains))
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal),
    ];
}
