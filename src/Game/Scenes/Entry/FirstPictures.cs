namespace Brightwin;

/// <summary>The pictures that the lobby shows first. Each start notes them, and the next has them made while the lobby is still being built.</summary>
static class FirstPictures
{
    const string Key = "PicturesSeenFirst";
    const char Between = '|';

    public static void Begin()
    {
        foreach (var name in Prefs.GetString(Key, "").Split(Between, StringSplitOptions.RemoveEmptyEntries))
            if (Resources.Load<Picture>(name) is { } picture) LateAssets.Begin(picture);
    }

    public static void Note(IEnumerable<Picture> pictures, IEnumerable<string> sprites)
    {
        Picture[] ofSprites = [.. sprites.Distinct().Where(Sprites.Has).Select(name => Sprites.Find(name)).Where(LateAssets.IsLate)];
        // nothing is drawn behind the loader that would ask for them
        Array.ForEach(ofSprites, LateAssets.Begin);
        Prefs.SetString(Key, string.Join(Between, pictures.Concat(ofSprites).Select(picture => picture.Name).Distinct()));
    }
}
