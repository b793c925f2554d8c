namespace Brightwin.Painting;

/// <summary>Sprites as the cache has them: their pages are still packed.</summary>
public sealed record StoredAtlas(IReadOnlyList<PackedPicture> Pages, IReadOnlyList<PaintedSprite> Sprites)
{
    /// <summary>The sprites as the engine draws them, on sheets of their own, which take the pages over.</summary>
    public IReadOnlyList<Picture> ToPictures(string sheetName = "")
    {
        var sheets = Pages.Select(page => Picture.FromPacked(page, sheetName)).ToArray();
        return [.. Sprites.Select(sprite => sprite.On(sheets[sprite.Page]))];
    }

    /// <summary>Its only picture, so many times smaller.</summary>
    public StoredAtlas Shrunk(float times)
    {
        var page = Pages[0].Shrunk(times);
        return new([page], [new("", 0, 0, page.Width, page.Height)]);
    }
}
