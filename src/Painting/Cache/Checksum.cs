using System.Security.Cryptography;
using System.Text;

namespace Brightwin.Painting;

/// <summary>A short word that stands for any amount of text.</summary>
static class Checksum
{
    public const int Letters = 20;

    /// <summary>Goes through the parts piece by piece: joined they would be megabytes, in each thread that paints.</summary>
    public static string Of(params IEnumerable<string> parts)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var encoder = Encoding.UTF8.GetEncoder();
        Span<byte> bytes = stackalloc byte[4096];
        var isFirst = true;
        foreach (var part in parts)
        {
            if (!isFirst) sum.AppendData([0]);
            isFirst = false;
            for (var left = part.AsSpan(); left.Length > 0;)
            {
                encoder.Convert(left, bytes, flush: true, out var read, out var written, out _);
                sum.AppendData(bytes[..written]);
                left = left[read..];
            }
        }
        return Convert.ToHexString(sum.GetHashAndReset())[..Letters];
    }
}
