using System.Security.Cryptography;
using System.Text;

namespace Brightwin.Painting;

/// <summary>A short word that stands for any amount of text.</summary>
static class Checksum
{
    public const int Letters = 20;

    public static string Of(params IEnumerable<string> parts) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\0', parts))))[..Letters];
}
