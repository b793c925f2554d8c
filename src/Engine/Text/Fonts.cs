using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>The typefaces that ship inside the program; they are read once and never change, so every thread may use them.</summary>
public static class Fonts
{
    static readonly Lazy<IReadOnlyDictionary<string, SKData>> faces = new(FindFaces);
    static readonly Lazy<SKTypeface> regular = new(() => Face("Inter-Regular"));
    static readonly Lazy<SKTypeface> medium = new(() => Face("Inter-Medium"));
    static readonly Lazy<SKTypeface> semiBold = new(() => Face("Inter-SemiBold"));
    static readonly Lazy<SKTypeface> bold = new(() => Face("Inter-Bold"));
    static readonly Lazy<SKTypeface> icons = new(ReadIcons);

    public static SKTypeface Regular => regular.Value;

    public static SKTypeface Medium => medium.Value;

    public static SKTypeface SemiBold => semiBold.Value;

    public static SKTypeface Bold => bold.Value;

    /// <summary>Pictures as glyphs, in the private area from U+E000 and at some signs of the plain alphabet.</summary>
    public static SKTypeface Icons => icons.Value;

    /// <summary>Fails with a clear message when the program was built without its fonts.</summary>
    public static void Check()
    {
        _ = SemiBold;
        _ = Icons;
    }

    /// <summary>Whether a typeface ships with the game, and so looks the same on every machine.</summary>
    internal static bool IsOurs(SKTypeface face) => face == Regular || face == Medium || face == SemiBold || face == Bold || face == Icons;

    static SKTypeface Face(string name) =>
        faces.Value.TryGetValue(name, out var data)
            ? SKTypeface.FromData(data)
            : throw new InvalidDataException($"The text fonts hold no face '{name}', only: {string.Join(", ", faces.Value.Keys)}");

    static unsafe SKTypeface ReadIcons()
    {
        using var resource = Resource("icons.ttf");
        return SKTypeface.FromData(SKData.Create((nint)resource.PositionPointer, (int)resource.Length));
    }

    /// <summary>It stays where the program was loaded, so that the typefaces need no copies.</summary>
    static UnmanagedMemoryStream Resource(string name) =>
        (UnmanagedMemoryStream?)typeof(Fonts).Assembly.GetManifestResourceStream(name) ?? throw new InvalidDataException($"The program was built without its font '{name}': restore the packages and build it again.");

    // The text faces lie in one resource of the font package: length of the index, version, count, then path, offset and size of each file.
    static unsafe IReadOnlyDictionary<string, SKData> FindFaces()
    {
        using var stream = Resource("inter.dll");
        using var package = new PEReader(stream.PositionPointer, (int)stream.Length);
        var metadata = package.GetMetadataReader();
        var resource = metadata.ManifestResources
            .Select(metadata.GetManifestResource)
            .First(each => metadata.GetString(each.Name) == "!AvaloniaResources");

        var section = package.GetSectionData(package.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress).GetReader();
        section.Offset = (int)resource.Offset;
        var length = section.ReadInt32();
        var bytes = section.CurrentPointer;

        using var reader = new BinaryReader(new UnmanagedMemoryStream(bytes, length));
        var start = reader.ReadInt32() + 4;
        reader.ReadInt32();
        var count = reader.ReadInt32();
        var found = new Dictionary<string, SKData>();
        for (var i = 0; i < count; i++)
        {
            var path = reader.ReadString();
            var offset = reader.ReadInt32();
            var size = reader.ReadInt32();
            if (path.EndsWith(".ttf", StringComparison.Ordinal)) found[Path.GetFileNameWithoutExtension(path)] = SKData.Create((nint)(bytes + start + offset), size);
        }
        return found;
    }
}
