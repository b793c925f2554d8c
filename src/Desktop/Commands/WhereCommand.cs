using System.Text.RegularExpressions;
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

    /// <param name="code">Its class and its reels handler, each with the classes of its family that it derives from.</param>
    /// <param name="content">What is named after it or its type; these files name the rest.</param>
    public sealed record MachineFiles(string lobbyName, string levelName, string type, string[] code, string[] content, string[] pictures);

    public static MachineFiles FilesOf(string machine)
    {
        using var world = new World();
        var level = MachineNames.Level(machine);
        var (name, type) = (level.levelName, level.machineType.ToString());
        string[] classes = [SlotMachine.ClassNameOf(level.machineType), type + "ReelsHandler", name + "Game"];

        return new(level.displayName, name, type,
            Declaring("src/Machines", classes.Select(Classes.Find).SelectMany(WithBases)),
            Files("content", "*", file => Path.GetFileName(file).Split('.', '_').Intersect([name, type]).Any()),
            Declaring("src/Painting", Proofs.ThemesOf(Resources.Load<MachineArt>("art/" + name)!)));
    }

    static IEnumerable<Type> WithBases(Type? type)
    {
        for (; type is not null; type = type.BaseType) yield return type;
    }

    static string[] Declaring(string folder, IEnumerable<Type> types)
    {
        var declarations = types.Select(type => new Regex($@"\bclass {type.Name.Split('`')[0]}\b")).ToList();
        return Files(folder, "*.cs", file => File.ReadAllText(file) is var text && declarations.Exists(declaration => declaration.IsMatch(text)));
    }

    static string[] Files(string folder, string pattern, Func<string, bool> isWanted)
    {
        var root = Path.GetDirectoryName(ContentFolder.Own.Path)!;
        var files = Directory.EnumerateFiles(Path.Combine(root, folder), pattern, SearchOption.AllDirectories).Where(isWanted);
        return [.. files.Select(file => Path.GetRelativePath(root, file).Replace('\\', '/')).Order(StringComparer.Ordinal)];
    }
}
