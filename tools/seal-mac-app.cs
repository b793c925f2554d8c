// Seals an app for macOS after its last change: dotnet run tools/seal-mac-app.cs Brightwin.app
// Without a certificate the seal says only that the app is whole. Apple's processors start nothing without, and a downloaded app whose
// program alone is signed is called damaged. Its form is that of Apple's "codesign --sign -".
using System.Buffers.Binary;
using System.Security;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

// Pages have 1 << 12 = 4096 bytes. The slots number the parts of the signature; those from 1 up to
// the signer's also have a checksum in the code directory.
const int PageBits = 12, HashLength = 32, CodeDirectory = 0, InfoSlot = 1, RequirementsSlot = 2, ResourcesSlot = 3, SignerSlot = 0x10000;
const uint ForCodeDirectory = 0xFADE0C02, ForSignature = 0xFADE0CC0, ForRequirements = 0xFADE0C01, ForSigner = 0xFADE0B01;

var contents = Path.Combine(args[0], "Contents");
// The list comes first because the signature includes its checksum; the same bytes are written and
// signed.
var resources = Encoding.UTF8.GetBytes(ListResources());
Directory.CreateDirectory(Path.Combine(contents, "_CodeSignature"));
File.WriteAllBytes(Path.Combine(contents, "_CodeSignature", "CodeResources"), resources);

// The text is encoded again for its checksum, so Info.plist must be UTF-8 without a byte order
// mark for the result to match the file.
var info = File.ReadAllText(Path.Combine(contents, "Info.plist"));
// Gives the string that directly follows the key, or an empty one if there is none.
string Told(string key) => Regex.Match(info, $"<key>{key}</key>\\s*<string>(.*?)</string>").Groups[1].Value;
var program = Path.Combine(contents, "MacOS", Told("CFBundleExecutable"));
// Comes last: a later change to Info.plist, the resources or the program would no longer match the
// signature.
File.WriteAllBytes(program, Sign(File.ReadAllBytes(program), Told("CFBundleIdentifier"), Encoding.UTF8.GetBytes(info), resources));
return;

// Each file with its checksums, twice: systems before 10.9 know only the first form. The rules say what else would break the seal.
string ListResources()
{
    // Names are relative to Contents, with forward slashes on every system, and sorted ordinally
    // so that the same files give the same list.
    var files = Directory.GetFiles(Path.Combine(contents, "Resources"), "*", SearchOption.AllDirectories)
        .Select(file => (Name: SecurityElement.Escape(Path.GetRelativePath(contents, file).Replace('\\', '/')), Bytes: File.ReadAllBytes(file)))
        .OrderBy(file => file.Name, StringComparer.Ordinal).ToList();
    string Each(Func<(string Name, byte[] Bytes), string> tell) => string.Concat(files.Select(file => $"<key>{file.Name}</key>{tell(file)}\n"));
    string Data(byte[] hash) => $"<data>{Convert.ToBase64String(hash)}</data>";
    // Where several rules fit a path, the one with the greatest weight counts: Base.lproj is no
    // optional language, because 1010 outweighs 1000.
    const string languages = """
        <key>^Resources/.*\.lproj/</key><dict><key>optional</key><true/><key>weight</key><real>1000</real></dict>
        <key>^Resources/.*\.lproj/locversion.plist$</key><dict><key>omit</key><true/><key>weight</key><real>1100</real></dict>
        <key>^Resources/Base\.lproj/</key><dict><key>weight</key><real>1010</real></dict>
        """;
    return $"""
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0"><dict>
        <key>files</key><dict>
        {Each(file => Data(SHA1.HashData(file.Bytes)))}</dict>
        <key>files2</key><dict>
        {Each(file => $"<dict><key>hash2</key>{Data(SHA256.HashData(file.Bytes))}</dict>")}</dict>
        <key>rules</key><dict>
        <key>^Resources/</key><true/>
        {languages}
        <key>^version.plist$</key><true/>
        </dict>
        <key>rules2</key><dict>
        <key>.*\.dSYM($|/)</key><dict><key>weight</key><real>11</real></dict>
        <key>^(.*/)?\.DS_Store$</key><dict><key>omit</key><true/><key>weight</key><real>2000</real></dict>
        <key>^(Frameworks|SharedFrameworks|PlugIns|Plug-ins|XPCServices|Helpers|MacOS|Library/(Automator|Spotlight|LoginItems))/</key><dict><key>nested</key><true/><key>weight</key><real>10</real></dict>
        <key>^.*</key><true/>
        <key>^Info\.plist$</key><dict><key>omit</key><true/><key>weight</key><real>20</real></dict>
        <key>^PkgInfo$</key><dict><key>omit</key><true/><key>weight</key><real>20</real></dict>
        <key>^Resources/</key><dict><key>weight</key><real>20</real></dict>
        {languages}
        <key>^[^/]+$</key><dict><key>nested</key><true/><key>weight</key><real>10</real></dict>
        <key>^version\.plist$</key><dict><key>weight</key><real>20</real></dict>
        </dict>
        </dict></plist>

        """;
}

// The program, which the SDK has signed by itself, with a signature that covers the app.
static byte[] Sign(byte[] program, string name, byte[] info, byte[] resources)
{
    const uint segment = 0x19, signature = 0x1D;
    int text = 0, linkEdit = 0, place = 0;
    // Walks the load commands, which start after the header of 32 bytes. The step to the next one
    // also runs after a continue.
    for (int at = 32, left = Number(program, 16); left > 0; left--, at += Number(program, at + 4))
    {
        if (Number(program, at) == signature) place = at;
        if (Number(program, at) != segment) continue;
        var called = Encoding.ASCII.GetString(program, at + 8, 16).TrimEnd('\0');
        if (called == "__TEXT") text = at;
        if (called == "__LINKEDIT") linkEdit = at;
    }
    // Commands start at 32, so 0 can only mean that none was found.
    if (place == 0) throw new InvalidDataException("The program has no signature that could be replaced: was it published for macOS?");

    // The new signature starts where the old one did; the bytes before this point are what is
    // signed.
    var end = Number(program, place + 8);
    var parts = OtherParts(program.AsSpan(end));
    // Four zero bytes are a count of zero: a list of requirements with nothing in it.
    parts[RequirementsSlot] = Blob(ForRequirements, new byte[4]);
    // The checksums must reach the highest slot in use, and at least the resources: with a part in
    // slot 5 there are five, and slot 4 gets zeros if it is empty.
    var special = Math.Max(ResourcesSlot, parts.Keys.Max());

    // the program's head names the signature's length, and is signed itself
    var length = Whole([], parts).Length + DirectoryLength();
    BinaryPrimitives.WriteInt32LittleEndian(program.AsSpan(place + 12), length);
    // The last segment contains the signature, so its size in the file must reach the new end.
    var size = end + length - BinaryPrimitives.ReadInt64LittleEndian(program.AsSpan(linkEdit + 40));
    BinaryPrimitives.WriteInt64LittleEndian(program.AsSpan(linkEdit + 48), size);
    // The size in memory is rounded up to whole 16 KiB: 0x5001 becomes 0x8000.
    BinaryPrimitives.WriteInt64LittleEndian(program.AsSpan(linkEdit + 32), (size + 0x3FFF) & ~0x3FFF);
    // Directory may run only now that the head has its final numbers, or the first page's checksum
    // would be wrong.
    return [.. program.AsSpan(0, end), .. Whole(Directory(), parts)];

    int Pages() => (end + (1 << PageBits) - 1) >> PageBits;
    // Must agree with what Directory writes: 8 bytes of blob head, 80 of fixed fields, the name
    // with its closing zero, then the checksums.
    int DirectoryLength() => 88 + name.Length + 1 + (special + Pages()) * HashLength;

    byte[] Directory()
    {
        const uint form = 0x20400, withoutSigner = 2;
        const byte sha256 = 2;
        var hashes = new List<byte>();
        // Counts down, so that slot 1 ends up directly before the checksum of the first page.
        for (var slot = special; slot > 0; slot--)
        {
            var signed = slot switch { InfoSlot => info, ResourcesSlot => resources, _ => parts.GetValueOrDefault(slot) };
            hashes.AddRange(signed is null ? new byte[HashLength] : SHA256.HashData(signed));
        }
        for (var at = 0; at < end; at += 1 << PageBits) hashes.AddRange(SHA256.HashData(program.AsSpan(at, Math.Min(1 << PageBits, end - at))));
        var firstPage = 88 + name.Length + 1 + special * HashLength;
        // The size of the __TEXT segment in the file, which the directory states as the extent of
        // the executable code.
        var codeEnd = BinaryPrimitives.ReadInt64LittleEndian(program.AsSpan(text + 48));
        // The order and width of these fields are the format. Where a field has 64 bits, two
        // numbers of 32 make it up, the high half first, as with the 0 before codeEnd.
        return Blob(ForCodeDirectory,
        [
            .. Big(form), .. Big(withoutSigner), .. Big(firstPage), .. Big(88), .. Big(special), .. Big(Pages()), .. Big(end), HashLength, sha256, 0, PageBits,
            .. new byte[4 * 4 + 8], .. new byte[8], .. Big(0), .. Big((uint)codeEnd), .. Big(0), .. Big(1), .. Encoding.ASCII.GetBytes(name), 0, .. hashes,
        ]);
    }
}

// What the old signature allows the program, by its slot.
static SortedDictionary<int, byte[]> OtherParts(ReadOnlySpan<byte> signature)
{
    var parts = new SortedDictionary<int, byte[]>();
    for (var i = 0; i < BinaryPrimitives.ReadInt32BigEndian(signature[8..]); i++)
    {
        var slot = BinaryPrimitives.ReadInt32BigEndian(signature[(12 + 8 * i)..]);
        var part = signature[BinaryPrimitives.ReadInt32BigEndian(signature[(16 + 8 * i)..])..];
        // Slots up to 3 and the signer's are made anew, so only those between are kept. Each part
        // gives its own length at 4, head included.
        if (slot is > ResourcesSlot and < SignerSlot) parts[slot] = part[..BinaryPrimitives.ReadInt32BigEndian(part[4..])].ToArray();
    }
    return parts;
}

static byte[] Whole(byte[] directory, SortedDictionary<int, byte[]> parts)
{
    (int Slot, byte[] Blob)[] all = [(CodeDirectory, directory), .. parts.Select(part => (part.Key, part.Value)), (SignerSlot, Blob(ForSigner, []))];
    // Offsets count from the start of the finished blob: 12 bytes of kind, length and count, then
    // 8 for each index entry. With three parts the first lies at 36.
    var at = 12 + 8 * all.Length;
    var index = new List<byte>();
    foreach (var (slot, blob) in all)
    {
        index.AddRange([.. Big(slot), .. Big(at)]);
        at += blob.Length;
    }
    return Blob(ForSignature, [.. Big(all.Length), .. index, .. all.SelectMany(part => part.Blob)]);
}

// The length includes the 8 bytes of kind and length themselves, so an empty content gives 8.
static byte[] Blob(uint kind, byte[] content) => [.. Big(kind), .. Big(content.Length + 8), .. content];

// Keeps the lower 32 bits, which lets it take the kinds as well as lengths and offsets.
static byte[] Big(long number)
{
    var bytes = new byte[4];
    BinaryPrimitives.WriteUInt32BigEndian(bytes, (uint)number);
    return bytes;
}

// Little-endian, as the program's head is; the signature's numbers are written by Big.
static int Number(byte[] program, int at) => BinaryPrimitives.ReadInt32LittleEndian(program.AsSpan(at));
