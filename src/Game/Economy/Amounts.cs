using System.Globalization;
using System.Numerics;

namespace Brightwin;

/// <summary>How amounts are written.</summary>
public static class Amounts
{
    /// <summary>Every digit and no fraction: 1,234,567. Labels have ShowAmount for it.</summary>
    public static string InFull<T>(this T amount) where T : INumber<T> => amount.ToString(Game.numberFormatInt, CultureInfo.InvariantCulture);
}
