namespace Brightwin.Tests;

/// <summary>A game with a content folder of a test's own.</summary>
sealed class ContentDesk : IDisposable
{
    readonly TemporaryFolder folder = new();

    public ContentDesk() => Resources.Folder = ContentFolder.At(folder.Path);

    public World World { get; } = new();

    public void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(folder.File(path))!);
        File.WriteAllText(folder.File(path), text);
    }

    /// <summary>The stored object of a file with this text.</summary>
    public SceneObject Build(string text)
    {
        var path = "file" + Guid.NewGuid().ToString("N");
        Write(path + ".xml", text);
        return Resources.Load<Template>(path)!.Original;
    }

    /// <summary>What is wrong with a file of this text, without the file's name.</summary>
    public string FaultsOf(string text)
    {
        Write("bad.xml", text);
        var faults = Assert.Throws<ContentError>(() => Resources.Load<Template>("bad")!.Original).Faults;
        return string.Join("\n", faults).Replace("bad.xml:", "");
    }

    public void Dispose()
    {
        World.Dispose();
        folder.Dispose();
    }
}
