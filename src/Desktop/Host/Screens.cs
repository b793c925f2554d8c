namespace Brightwin.Desktop;

/// <summary>Opens what a command names: a scene, whose name may be written small.</summary>
static class Screens
{
    const string Folder = "scenes/";

    public static void Open(GameHost host, string what, Display? display)
    {
        var scenes = ContentFolder.Own.Paths.Where(p => p.StartsWith(Folder, StringComparison.Ordinal)).Select(p => p[Folder.Length..]).ToArray();
        var scene = scenes.FirstOrDefault(s => s.Equals(what, StringComparison.OrdinalIgnoreCase))
            ?? throw new ArgumentException($"There is no screen \"{what}\". Scenes: {string.Join(", ", scenes)}.");
        host.Open(Beginning.OfScene(scene), display);
    }

    /// <summary>Lets a screen show the most that it ever shows at once.</summary>
    public static void MakeBusy()
    {
        if (Find.One<Gallery>() is { } gallery) gallery.Show("Crowd");
    }
}
