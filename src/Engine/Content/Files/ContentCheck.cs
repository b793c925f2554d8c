namespace Brightwin.Engine;

/// <summary>Builds files of a content folder and gathers what is wrong.</summary>
public static class ContentCheck
{
    const string Scenes = "scenes/";

    /// <summary>All faults of this game's content folder, each with path and line.</summary>
    public static IReadOnlyList<string> Run()
    {
        var faults = Run(Resources.Folder.Paths).ToList();
        var used = new HashSet<string>();
        foreach (var path in Resources.Folder.Paths) Try(() => NoteElements(Resources.Folder.Find(path)!, used), faults);
        foreach (var path in Resources.Folder.Paths.Where(ContentFolder.IsPart)) Try(() => BuildPart(path, used, faults), faults);
        return faults.Distinct().ToArray();
    }

    /// <summary>The faults of these files and of all texts. Parts are built with the files that they stand in.</summary>
    internal static IReadOnlyList<string> Run(IEnumerable<string> paths)
    {
        var faults = TextTable.Faults().ToList();
        foreach (var path in paths.Where(path => !ContentFolder.IsPart(path))) Try(() => Build(path), faults);
        return faults.Distinct().ToArray();
    }

    static void Try(Action step, List<string> faults)
    {
        try
        {
            step();
        }
        catch (ContentError e)
        {
            faults.AddRange(e.Faults);
        }
    }

    static void BuildPart(string path, HashSet<string> used, List<string> faults)
    {
        var name = ContentFolder.NameOf(path);
        if (Classes.Find(name) is not null) faults.Add($"{Resources.Folder.Find(path)!.Place}: the class {name} hides this part: give it another name");
        // a part that stands in other files is built with them
        else if (!used.Contains(name)) TreeBuilder.Build(ContentNode.Read(new StringReader($"<{name}/>"), path), name);
    }

    static void Build(string path)
    {
        if (path.StartsWith(Scenes, StringComparison.Ordinal)) Resources.BuildScene(path[Scenes.Length..]);
        else if (TemplateStore.IsData(Resources.Folder.Find(path)!)) DataAssets.Load(path);
        else _ = Resources.Load<Template>(path)!.Original;
    }

    static void NoteElements(ContentNode node, HashSet<string> used)
    {
        used.Add(node.Name);
        foreach (var child in node.Children) NoteElements(child, used);
    }
}
