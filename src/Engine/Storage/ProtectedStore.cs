using System.Security.Cryptography;
using System.Text;

namespace Brightwin.Engine;

/// <summary>
/// Keeps the game's few secrets out of the settings: encrypted, in files that only their owner may read.
/// A secret that can't be decrypted any more counts as missing.
/// </summary>
public sealed class ProtectedStore
{
    const int NonceSize = 12;
    const int TagSize = 16;

    static readonly PerGame<ProtectedStore> ofThisGame = new(() => new ProtectedStore(World.Current.DataFolder));

    readonly Dictionary<string, string> inMemory = [];
    readonly string folder;
    byte[]? key;

    public ProtectedStore(string dataFolder) => folder = dataFolder == "" ? "" : Path.Combine(dataFolder, "protected");

    public static ProtectedStore Current => ofThisGame.Value;

    public string GetString(string name, string whenMissing = "")
    {
        if (inMemory.TryGetValue(name, out var known)) return known;
        if (folder == "" || !File.Exists(PathOf(name))) return whenMissing;
        try
        {
            return inMemory[name] = Decrypt(File.ReadAllBytes(PathOf(name)), name);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or CryptographicException)
        {
            Log.Error($"The protected value \"{name}\" can't be read: {e.GetType().Name}");
            return whenMissing;
        }
    }

    /// <summary>Keeps the value, on disk at once; an empty one is forgotten.</summary>
    public void SetString(string name, string value)
    {
        if (GetString(name) == value) return;
        if (value == "") inMemory.Remove(name);
        else inMemory[name] = value;
        if (folder == "") return;
        try
        {
            if (value == "") File.Delete(PathOf(name));
            else WriteSecret(PathOf(name), Encrypt(value, name));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The protected value \"{name}\" could not be saved: {e.GetType().Name}");
        }
    }

    string PathOf(string name) => Path.Combine(folder, Convert.ToHexStringLower(Encoding.UTF8.GetBytes(name)));

    byte[] Key()
    {
        if (key is not null) return key;
        var path = Path.Combine(folder, "key");
        if (File.Exists(path) && File.ReadAllBytes(path) is { Length: 32 } stored) return key = stored;
        var made = RandomNumberGenerator.GetBytes(32);
        WriteSecret(path, made);
        return key = made;
    }

    void WriteSecret(string path, byte[] content)
    {
        Directory.CreateDirectory(folder);
        File.Move(SafeFile.WriteTemporary(path, content, secret: true), path, overwrite: true);
    }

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

    string Decrypt(byte[] sealedValue, string name)
    {
        if (sealedValue.Length < NonceSize + TagSize) throw new CryptographicException("too short");
        var plain = new byte[sealedValue.Length - NonceSize - TagSize];
        using var aes = new AesGcm(Key(), TagSize);
        aes.Decrypt(sealedValue.AsSpan(0, NonceSize), sealedValue.AsSpan(NonceSize + TagSize), sealedValue.AsSpan(NonceSize, TagSize), plain, Encoding.UTF8.GetBytes(name));
        return Encoding.UTF8.GetString(plain);
    }
}
