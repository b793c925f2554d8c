namespace Brightwin.Painting;

/// <summary>The scenes in which families of windows stand: a data asset, content/data/Places.xml.</summary>
public sealed class Places
{
    /// <summary>Enough for the largest window: it lies dimmed behind texts.</summary>
    public const int Width = 1440, Height = 810;

    public Place[] place = [];

    static Places All => Resources.Load<Places>("data/Places") ?? new();

    public static IEnumerable<string> Names => All.place.Select(place => place.name);

    public static Place? Find(string name)
    {
        if (Array.Find(All.place, place => place.name == name) is not { } found) return null;
        return found.before == "" ? found : new() { name = name, scene = Find(found.before)!.scene + "\n" + found.scene };
    }
}

/// <summary>One of them, in the lines of <see cref="Scenery"/>.</summary>
public sealed class Place
{
    /// <summary>What the frame of a window calls it.</summary>
    public string name = "";

    /// <summary>The place that this one is at another time of the year: what it adds lies before that.</summary>
    public string before = "";

    public string scene = "";
}
