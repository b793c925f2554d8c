namespace Brightwin;

/// <summary>Loads the content of this game by the names that the game uses.</summary>
public static class SlotsResources
{
    /// <summary>The folder of this game's own content.</summary>
    public static string gameResourcesPath => Resources.GameRoot;

    /// <summary>The asset of that kind, or null without a word.</summary>
    public static T? Load<T>(string fileName) where T : class => Resources.Load<T>(gameResourcesPath + fileName);

    /// <summary>All templates or data assets of that kind in a folder, ordered by name.</summary>
    public static List<T> LoadAll<T>(string path) where T : class => Resources.LoadAll<T>(gameResourcesPath + path);
}
