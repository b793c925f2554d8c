/*
 * Holds named secrets in memory and mirrors each one in a file of its own, encrypted with AES-GCM
 * under a key that lies in the same folder. The constructor decrypts what it finds; afterwards
 * reads touch only the dictionary. A change marks its name as unsaved and tries to write at once,
 * and a name leaves that set only when its write or deletion succeeded. With an empty data folder
 * nothing reaches the disk.
 */
using System.Security.Cryptography;
using System.Text;

namespace Brightwin.Engine;

/// <summary>
/// Keeps the game's few secrets out of the settings: encrypted, in files that only their owner may read. All are read when
/// the store is opened; one that can't be decrypted any more counts as missing.
/// </summary>
public sealed class ProtectedStore
{
    const int NonceSize = 12;
    const int TagSize = 16;
    const int KeySize = 32;

    static readonly PerGame<ProtectedStore> ofThisGame = new(() =>
    {
        var store = new ProtectedStore(World.Current.DataFolder);
        // Ties the retries to the saving of the settings: what failed to reach the disk earlier
        // gets another chance there.
        Prefs.Store.Saving += store.SaveRest;
        return store;
    });

    readonly Dictionary<string, string> values = [];

    /// <summary>What the disk has yet to take: now, or with a later save of the settings.</summary>
    readonly HashSet<string> unsaved = [];

    readonly string folder;
    byte[]? key;

    public ProtectedStore(string dataFolder)
    {
        // Must be set before the files are read, because decrypting them looks for the key in this
        // folder.
        folder = dataFolder == "" ? "" : Path.Combine(dataFolder, "protected");
        foreach (var file in Files())
            if (NameOf(file) is { } name && SafeFile.Read(file, content => Decrypt(content, name)) is { } value) values[name] = value;
    }

    public static ProtectedStore Current => ofThisGame.Value;

    public string GetString(string name, string whenMissing = "") => values.GetValueOrDefault(name, whenMissing);

    /// <summary>Keeps the value, on disk at once; an empty one is forgotten.</summary>
    public void SetString(string name, string value)
    {
        // An unchanged value costs no write; setting a missing name to the empty string ends here
        // too.
        if (GetString(name) == value) return;
        if (value == "") values.Remove(name);
        else values[name] = value;
        if (folder == "") return;
        unsaved.Add(name);
        SaveRest();
        if (unsaved.Contains(name)) Log.Error($"The protected value \"{name}\" could not be saved.");
    }

    /// <summary>
    /// Tries all waiting names, not just the latest; those that fail again stay in the set.
    /// </summary>
    void SaveRest() => unsaved.RemoveWhere(TryToSave);

    /// <summary>
    /// Writes the value as it is now, so a name that changed several times while waiting is written
    /// once. A name without a value has its file deleted. False keeps it waiting.
    /// </summary>
    bool TryToSave(string name)
    {
        try
        {
            // File.Delete accepts a missing file but throws for a missing folder, which would
            // leave the name waiting for nothing.
            if (GetString(name) is { Length: > 0 } value) WriteSecret(PathOf(name), Encrypt(value, name));
            else if (Directory.Exists(folder)) File.Delete(PathOf(name));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>
    /// Hex digits make a valid file name of any characters: "a/B" becomes 612f42. The file "key"
    /// can't collide with one, as it isn't hex.
    /// </summary>
    string PathOf(string name) => Path.Combine(folder, Convert.ToHexStringLower(Encoding.UTF8.GetBytes(name)));

    /// <summary>Null for the key, and for what was set aside.</summary>
    static string? NameOf(string file)
    {
        try
        {
            return Encoding.UTF8.GetString(Convert.FromHexString(Path.GetFileName(file)));
        }
        catch (FormatException)
        {
            return null;
        }
    }

    string[] Files()
    {
        if (!Path.Exists(folder)) return [];
        try
        {
            return Directory.GetFileSystemEntries(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            SafeFile.SetAside(folder, e.Message);
            return [];
        }
    }

    /// <summary>
    /// Loads the key on first need, or makes one. A new key is on disk before the field takes it,
    /// so no value is encrypted with a key that failed to be written.
    /// </summary>
    byte[] Key()
    {
        if (key is not null) return key;
        var path = Path.Combine(folder, "key");
        if (SafeFile.Read(path, content => content.Length == KeySize ? content : throw new FormatException("It is no key.")) is { } stored) return key = stored;
        var made = RandomNumberGenerator.GetBytes(KeySize);
        WriteSecret(path, made);
        return key = made;
    }

    static void WriteSecret(string path, byte[] content) => SafeFile.Put(SafeFile.WriteTemporary(path, content, secret: true), path);

    /// <summary>
    /// Lays out nonce, tag and encrypted text in this order, so a value of 3 bytes takes 12 + 16 +
    /// 3 = 31. The nonce must be fresh each time, since GCM breaks when one is repeated under the
    /// same key. The name is authenticated along with the value: a file renamed to another secret's
    /// name won't decrypt.
    /// </summary>
    byte[] Encrypt(string value, string name)
    {
        var plain = Encoding.UTF8.GetBytes(value);
        var sealedValue = new byte[NonceSize + TagSize + plain.Length];
        var nonce = sealedValue.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var aes = new AesGcm(Key(), TagSize);
        aes.Encrypt(nonce, plain, sealedValue.AsSpan(NonceSize + TagSize), sealedValue.AsSpan(NonceSize, TagSize), Encoding.UTF8.GetBytes(name));
        return sealedValue;
    }

    /// <summary>
    /// Must mirror the layout and the name used by Encrypt. Each failure to decrypt becomes a
    /// FormatException, the same kind that a key of wrong length raises.
    /// </summary>
    string Decrypt(byte[] sealedValue, string name)
    {
        if (sealedValue.Length < NonceSize + TagSize) throw new FormatException("It is too short.");
        var plain = new byte[sealedValue.Length - NonceSize - TagSize];
        using var aes = new AesGcm(Key(), TagSize);
        try
        {
            aes.Decrypt(sealedValue.AsSpan(0, NonceSize), sealedValue.AsSpan(NonceSize + TagSize), sealedValue.AsSpan(NonceSize, TagSize), plain, Encoding.UTF8.GetBytes(name));
        }
        catch (CryptographicException e)
        {
            throw new FormatException("It wasn't encrypted with the present key.", e);
        }
        return Encoding.UTF8.GetString(plain);
    }
}
