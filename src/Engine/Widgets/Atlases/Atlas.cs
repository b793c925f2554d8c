namespace Brightwin.Engine;

/// <summary>Named pictures in a fixed order. Another atlas can take its place, so that a machine brings its own symbols.</summary>
public sealed class Atlas(string name = "")
{
    readonly List<Picture> pictures = [];
    readonly Dictionary<string, Picture> byName = [];
    Atlas? instead;

    // nobody can know a new atlas yet, so it can be made on any thread
    public Atlas(string name, IEnumerable<Picture> pictures) : this(name) => Take(pictures);

    public string Name => name;

    /// <summary>The atlas that is shown in place of this one.</summary>
    public Atlas? replacement
    {
        get => instead;
        set
        {
            for (var at = value; at is not null; at = at.instead)
                if (at == this) throw new ArgumentException($"Atlas {name} cannot be replaced by {value!.Name}, which it replaces itself.");
            instead = value;
            Sprites.Changed();
        }
    }

    /// <summary>The end of the replacement chain.</summary>
    public Atlas Shown => instead is null ? this : instead.Shown;

    /// <summary>The pictures of the shown atlas, in order.</summary>
    public IReadOnlyList<Picture> Pictures => Shown.pictures;

    public IEnumerable<string> Names => Pictures.Select(p => p.Name);

    public bool Has(string sprite) => Find(sprite) is not null;

    public Picture? Find(string sprite) => Shown.byName.GetValueOrDefault(sprite);

    /// <summary>Cuts a picture into the sprites of a list.</summary>
    public void Fill(Picture sheet, IEnumerable<AtlasSprite> sprites) => Fill(sprites.Select(s => s.Cut(sheet)));

    /// <summary>Gives the atlas other pictures; of several with one name the first is found.</summary>
    public void Fill(IEnumerable<Picture> with)
    {
        Take(with);
        Sprites.Changed();
    }

    void Take(IEnumerable<Picture> with)
    {
        var all = with.ToArray();
        pictures.Clear();
        byName.Clear();
        foreach (var picture in all)
        {
            pictures.Add(picture);
            byName.TryAdd(picture.Name, picture);
        }
    }
}
