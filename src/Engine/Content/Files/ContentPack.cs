using System.IO.Compression;
using System.Text;

namespace Brightwin.Engine;

/// <summary>
/// Content files that travel together, as a zip. It is read into memory and never unpacked, so no name in it becomes a
/// place on the disk.
/// </summary>
public sealed class ContentPack
{
    /// <summary>Ends the address of a pack.</summary>
    public const string Extension = ".pack";

    /// <summary>Of the zip, and of all that is in it.</summary>
    public const int MostBytes = 8 << 20;

    const string Elements = ".xml", Words = ".txt";

    /// <summary>Where files lie that may belong to one owner; rules, texts and scenes are always built in.</summary>
    static readonly IReadOnlyList<string> lookFolders = ["art/", "effects/", "prefabs/", "sounds/"];

    readonly Dictionary<string, ContentNode> nodes = [];
    readonly Dictionary<string, string> texts = [];

    /// <summary>Reads all of it; whatever is wrong with it throws an <see cref="InvalidDataException"/>.</summary>
    public ContentPack(byte[] zip)
    {
        using var archive = new ZipArchive(new MemoryStream(zip));
        long room = MostBytes;
        foreach (var entry in archive.Entries)
        {
            if (entry.Length < 0 || (room -= entry.Length) < 0) throw new InvalidDataException($"The pack holds more than {MostBytes} bytes.");
            Take(entry.FullName, Read(entry));
        }
    }

    /// <summary>Its element files, without extension.</summary>
    public IEnumerable<string> Paths => nodes.Keys;

    /// <summary>Whether a file is part of somebody's look: a folder or a word of its name, between underscores, is called like the owner.</summary>
    public static bool BelongsTo(string path, string owner) =>
        lookFolders.Any(folder => path.StartsWith(folder, StringComparison.Ordinal)) && path.Split('/', '_').Skip(1).Contains(owner);

    /// <summary>Makes a pack of element files of a folder, with a text "DLC_Info" that says what it is.</summary>
    public static byte[] Zip(ContentFolder folder, IEnumerable<string> paths, string info)
    {
        using var zip = new MemoryStream();
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create))
        {
            foreach (var path in paths) archive.CreateEntryFromFile(folder.File(path, Elements)!, path + Elements);
            using var writer = new StreamWriter(archive.CreateEntry("DLC_Info" + Words).Open());
            writer.Write(info);
        }
        return zip.ToArray();
    }

    /// <summary>The element file at a path without extension, or null.</summary>
    public ContentNode? Find(string path) => nodes.GetValueOrDefault(path);

    public string? Text(string path) => texts.GetValueOrDefault(path);

    static string Read(ZipArchiveEntry entry)
    {
        var bytes = new byte[entry.Length];
        using var packed = entry.Open();
        if (packed.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) < bytes.Length) throw new InvalidDataException($"{entry.FullName} is cut off.");
        return Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
    }

    void Take(string file, string text)
    {
        if (file.EndsWith(Words, StringComparison.Ordinal)) texts[file[..^Words.Length]] = text;
        if (!file.EndsWith(Elements, StringComparison.Ordinal)) return;
        try
        {
            nodes[file[..^Elements.Length]] = ContentNode.Read(new StringReader(text), file);
        }
        catch (ContentError e)
        {
            throw new InvalidDataException(e.Message, e);
        }
    }
}
