namespace Brightwin.Engine;

/// <summary>Finds pictures by the names that widgets use. What is missing shows as a loud checked square and is logged once.</summary>
public static class Sprites
{
    static readonly PerGame<List<Atlas>> atlases = new(() => []);
    static readonly PerGame<Dictionary<string, Picture>> found = new(() => []);
    static readonly PerGame<HashSet<string>> missed = new(() => []);
    static readonly PerGame<int> version = new(1);

    /// <summary>What stands where a picture is missing.</summary>
    public static Picture Missing { get; } = PaintMissing();

    /// <summary>Changes whenever a name may lead to another picture.</summary>
    internal static int Version => version.Value;

    /// <summary>Makes the sprites of an atlas known to all widgets that name none; of several with one name the latest counts.</summary>
    public static void Add(Atlas atlas)
    {
        atlases.Value.Add(atlas);
        Changed();
    }

    public static void Remove(Atlas atlas)
    {
        if (atlases.Value.Remove(atlas)) Changed();
    }

    /// <summary>Names of all sprites of the known atlases.</summary>
    public static IEnumerable<string> Names => atlases.Value.SelectMany(a => a.Names).Append(White);

    /// <summary>A sprite that is always there: plain white.</summary>
    public const string White = "white";

    public static bool Has(string name) => Search(name) is not null;

    public static Picture Find(string name, Atlas? atlas = null)
    {
        if (atlas is not null) return atlas.Find(name) ?? Miss(name, $" in atlas {atlas.Shown.Name}");
        if (found.Value.TryGetValue(name, out var known)) return known;
        return found.Value[name] = Search(name) ?? Miss(name, "");
    }

    /// <summary>A whole picture by its path.</summary>
    public static Picture FindPicture(string path) => Resources.Load<Picture>(path) ?? Search(path) ?? Miss(path, "");

    static Picture? Search(string name)
    {
        var all = atlases.Value;
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i].Find(name) is { } picture) return picture;
        return name == White ? Picture.Blank : Resources.Load<Picture>(name);
    }

    static Picture Miss(string name, string where)
    {
        if (missed.Value.Add(name + where)) Log.Error($"There is no picture \"{name}\"{where}.");
        return Missing;
    }

    internal static void Changed()
    {
        version.Value++;
        found.Value.Clear();
    }

    static Picture PaintMissing()
    {
        const int size = 32, check = 8;
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            var pink = (i % size / check + i / size / check) % 2 == 0;
            ReadOnlySpan<byte> color = pink ? [255, 0, 200, 255] : [40, 0, 40, 255];
            color.CopyTo(pixels.AsSpan(i * 4));
        }
        return Picture.FromPixels(size, size, pixels, "missing");
    }
}
