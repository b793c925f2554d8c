namespace Brightwin.Engine;

/// <summary>
/// Pictures and sounds that are made while the game runs on: silent and invisible until they are there. What is released
/// gives its memory back and is made again at its next use, so whoever still holds it needn't know. Pictures that nobody looks
/// at are released by themselves, unless their owner is kept.
/// </summary>
public static class LateAssets
{
    /// <summary>The owner of what several scenes may show but none needs for long. It is always kept.</summary>
    public const string Passing = "passing";

    static readonly PerGame<LateOwners> owners = new(() => new(World.Current));

    /// <param name="make">Called when the picture is first drawn; its work belongs on other threads.</param>
    /// <param name="owner">The name under which it is released with others.</param>
    public static Picture Picture(string name, int width, int height, Func<Task<Picture>> make, string owner = "") =>
        Sheet(name, [(name, width, height)], async () => [await make().ConfigureAwait(false)], owner)[0];

    /// <summary>Pictures that are made together, as soon as one of them is drawn; what is made is matched by name.</summary>
    public static IReadOnlyList<Picture> Sheet(
        string name, IEnumerable<(string Name, int Width, int Height)> sprites, Func<Task<IReadOnlyList<Picture>>> make, string owner = "") =>
        Own(new LateSheet(name, sprites, make), owner).Pictures;

    /// <param name="make">Called when the sound is first played; its work belongs on other threads.</param>
    /// <param name="owner">The name under which it is released with others.</param>
    public static Waveform Sound(string name, Func<Task<Waveform>> make, string owner = "") => Own(new LateSound(name, make), owner).Sound;

    /// <summary>Makes a picture without waiting for its first use, as for what the next screen shows.</summary>
    public static void Begin(Picture picture) => picture.Late?.Begin();

    /// <summary>Has a picture made early without holding it: whoever made it can give it quickly once it is needed.</summary>
    public static void Rehearse(Picture picture) => picture.Late?.Rehearse();

    /// <summary>The way to another scene begins: what that one showed when it was left is made again meanwhile.</summary>
    /// <param name="scene">Its name; empty = not known yet.</param>
    public static void GoOver(string scene) => owners.Value.GoOver(scene);

    /// <summary>Whether a picture is worth waiting for: one that was released comes only with its next use.</summary>
    public static bool IsComing(Picture picture) => !picture.IsReady && picture.Late is not { IsBegun: false };

    /// <summary>Whether a picture is made when it is needed, and not with the program's start.</summary>
    public static bool IsLate(Picture picture) => picture.Late is not null;

    /// <summary>Frees a picture, and those that were made with it. One that wasn't made late stays.</summary>
    public static void Release(Picture picture) => picture.Late?.Release();

    /// <summary>Frees all pictures and sounds of that owner, which is kept no more.</summary>
    public static void Release(string owner) => owners.Value.Release(owner);

    /// <summary>What this owner has, or gets, stays until it is released, however seldom it shows.</summary>
    public static void Keep(string owner) => owners.Value.Keep(owner);

    static T Own<T>(T asset, string owner) where T : LateAsset
    {
        owners.Value.Add(asset, owner);
        return asset;
    }
}
