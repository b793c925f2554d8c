// Looks at an app for macOS as the system does before it starts one: dotnet run tools/check-mac-app.cs Brightwin.app
// All that it names must be there, nothing else, and each checksum of its seal must be true.
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;

// Faults are collected, so that one run reports them all; any of them makes the exit code 1.
var faults = new List<string>();
var contents = Path.Combine(args[0], "Contents");
var info = Read(XDocument.Load(Path.Combine(contents, "Info.plist")));
var program = Path.Combine(contents, "MacOS", info["CFBundleExecutable"].Value);
Expect(File.Exists(Path.Combine(contents, "Resources", info["CFBundleIconFile"].Value)), "the icon is missing");
// Windows keeps no Unix file mode, so the question is skipped there.
Expect(OperatingSystem.IsWindows() || File.GetUnixFileMode(program).HasFlag(UnixFileMode.OtherExecute), "the program may not be run");
// whatever else lies beside the program would need a signature of its own
Expect(Directory.GetFileSystemEntries(Path.Combine(contents, "MacOS")).Length == 1, "more than the program lies in MacOS");
// In ordinal order the underscore comes after the capital letters, hence _CodeSignature is last.
Expect(Directory.GetFileSystemEntries(contents).Select(Path.GetFileName).Order(StringComparer.Ordinal).SequenceEqual(["Info.plist", "MacOS", "Resources", "_CodeSignature"]), "Contents holds something else");

var sealing = Path.Combine(contents, "_CodeSignature", "CodeResources");
var listed = Read(Read(XDocument.Load(sealing))["files2"]);
var present = Directory.GetFiles(Path.Combine(contents, "Resources"), "*", SearchOption.AllDirectories).ToDictionary(file => Path.GetRelativePath(contents, file).Replace('\\', '/'));
// The union finds both kinds of mismatch: files listed but gone, and files present but not listed.
foreach (var name in listed.Keys.Union(present.Keys))
{
    if (!present.TryGetValue(name, out var file)) faults.Add($"{name} is gone");
    else if (!listed.TryGetValue(name, out var seal)) faults.Add($"{name} isn't sealed");
    else Expect(Convert.FromBase64String(Read(seal)["hash2"].Value).SequenceEqual(SHA256.HashData(File.ReadAllBytes(file))), $"{name} was changed");
}
CheckProgram(File.ReadAllBytes(program));

faults.ForEach(Console.Error.WriteLine);
if (faults.Count == 0) Console.WriteLine($"{args[0]}: {listed.Count} files, as they were sealed");
return faults.Count == 0 ? 0 : 1;

void Expect(bool holds, string fault)
{
    if (!holds) faults.Add(fault);
}

// In a plist's dict each value directly follows its key. A document is entered at its outermost
// dict; an element is taken to be a dict itself.
static Dictionary<string, XElement> Read(XContainer plist)
{
    var list = plist is XDocument whole ? whole.Root!.Element("dict")! : (XElement)plist;
    return list.Elements("key").ToDictionary(key => key.Value, key => (XElement)key.NextNode!);
}

void CheckProgram(ReadOnlySpan<byte> file)
{
    var (place, length, lastEnd) = (0, 0, 0L);
    // The load commands begin after the 64-bit header of 32 bytes, which holds their number at 16.
    // Each gives its own length at 4, which leads to the next.
    var at = 32;
    for (var left = BinaryPrimitives.ReadInt32LittleEndian(file[16..]); left > 0; left--)
    {
        var command = file[at..];
        var kind = BinaryPrimitives.ReadInt32LittleEndian(command);
        if (kind == 0x1D) (place, length) = (BinaryPrimitives.ReadInt32LittleEndian(command[8..]), BinaryPrimitives.ReadInt32LittleEndian(command[12..]));
        // A segment has its offset in the file at 40 and its size there at 48; the greatest sum is
        // where the last segment ends.
        if (kind == 0x19) lastEnd = Math.Max(lastEnd, BinaryPrimitives.ReadInt64LittleEndian(command[40..]) + BinaryPrimitives.ReadInt64LittleEndian(command[48..]));
        at += BinaryPrimitives.ReadInt32LittleEndian(command[4..]);
    }
    Expect(place % 16 == 0 && place + length == file.Length && lastEnd == file.Length, "the program doesn't end with its signature");

    var signature = file[place..];
    // Numbers inside the signature are big-endian, unlike those of the load commands.
    Expect(Big(signature) == 0xFADE0CC0 && Big(signature[4..]) == length, "the signature has another length");
    var parts = new Dictionary<uint, byte[]>();
    // The index starts at 12 with 8 bytes for each part: its slot, then its offset from the
    // signature's start.
    for (var i = 0; i < Big(signature[8..]); i++)
    {
        var part = signature[(int)Big(signature[(16 + 8 * i)..])..];
        parts.Add(Big(signature[(12 + 8 * i)..]), part[..(int)Big(part[4..])].ToArray());
    }
    // Slots 1 and 3 stand for files outside the program, of which the signature holds only the
    // checksums.
    parts.Add(1, File.ReadAllBytes(Path.Combine(contents, "Info.plist")));
    parts.Add(3, File.ReadAllBytes(sealing));

    ReadOnlySpan<byte> directory = parts[0];
    // The checksum of page 0 lies at hashes, with those of the special slots before it. The page
    // size is kept as a power of two: 12 means 4096 bytes.
    var (hashes, special, pages, page) = ((int)Big(directory[16..]), (int)Big(directory[24..]), (int)Big(directory[28..]), 1 << directory[39]);
    Expect(Big(directory) == 0xFADE0C02 && directory[36] == 32 && directory[37] == 2, "the checksums are of another kind");
    // A last page that is partly filled counts as well: 10000 bytes in pages of 4096 make 3.
    Expect(Big(directory[32..]) == place && pages == (place + page - 1) / page && hashes + 32 * pages == directory.Length, "the signature doesn't cover the program");
    Expect(Encoding.ASCII.GetString(directory[(int)Big(directory[20..])..]).Split('\0')[0] == info["CFBundleIdentifier"].Value, "the signature has another name");
    for (uint slot = 1; slot <= special; slot++)
    {
        // Slots count backwards from hashes, so slot 1 is 32 bytes before it and slot 3 is 96. A
        // slot without content has a checksum of zeros.
        var hash = parts.TryGetValue(slot, out var part) ? SHA256.HashData(part) : new byte[32];
        Expect(directory.Slice(hashes - 32 * (int)slot, 32).SequenceEqual(hash), $"part {slot} of the signature was changed");
    }
    // The last page is cut off at place, since the signature can't contain its own checksum.
    for (var i = 0; i < pages; i++)
        Expect(directory.Slice(hashes + 32 * i, 32).SequenceEqual(SHA256.HashData(file[(i * page)..Math.Min(place, (i + 1) * page)])), $"page {i} of the program was changed");

    static uint Big(ReadOnlySpan<byte> number) => BinaryPrimitives.ReadUInt32BigEndian(number);
}
