using System.Security.Cryptography;
using System.Text;

namespace Brightwin.Platform;

/// <summary>
/// The codes with which progress is restored. A code follows from the player's secret and a salt, so the server can tell
/// it to the holder of the secret at any time, and keeps only its hash.
/// </summary>
static class LinkCodes
{
    const string Letters = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
    const int Length = 8;
    const int SaltSize = 16;
    const int Rounds = 20_000;

    public static byte[] NewSalt() => RandomNumberGenerator.GetBytes(SaltSize);

    public static string Of(string secret, byte[] salt) =>
        string.Concat(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), salt).Take(Length).Select(value => Letters[value % Letters.Length]));

    // short enough to be typed, so guessing must cost time
    public static byte[] Hash(string code, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(code.Trim().ToUpperInvariant(), salt, Rounds, HashAlgorithmName.SHA256, SHA256.HashSizeInBytes);
}
