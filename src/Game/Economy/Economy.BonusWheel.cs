namespace Brightwin;

/// <summary>
/// The twenty wedges of the bonus wheel in each of its versions, as shares of the first credit pack. Every call makes
/// a new array, which the caller may change.
/// </summary>
public static partial class Economy
{
    public static decimal[] GetBonusWheelDefaultValues() =>
    [
        0.5m, 0.375m, 0.25m, 0.125m, 0.125m, 0.125m, 0.01m, 0.01m, 0.01m, 0.075m,
        0.075m, 0.075m, 0.05m, 0.05m, 0.05m, 0.0375m, 0.0375m, 0.0375m, 0.025m, 0.025m,
    ];

    public static decimal[] GetBonusWheelDefaultValuesV2() =>
    [
        0.5m, 0.375m, 0.25m, 0.125m, 0.125m, 0.125m, 0.075m, 0.075m, 0.075m, 0.05m,
        0.05m, 0.05m, 0.0375m, 0.0375m, 0.0375m, 0.025m, 0.025m, 0.025m, 0.01m, 0.01m,
    ];

    public static decimal[] GetBonusWheelDefaultValuesV3() => Array.ConvertAll(GetBonusWheelDefaultValuesV2(), share => share / 2);

    public static decimal[] GetBonusWheelDefaultValuesV5() => GetBonusWheelDefaultValuesV3();

    /// <summary>The weight of each share in versions 2 and 5.</summary>
    public static int[] GetBonusWheelDefaultWeightsV2() => [1, 2, 2, 4, 4, 4, 5, 5, 5, 5, 5, 5, 5, 5, 5, 10, 10, 10, 4, 4];

    /// <summary>Which share each wedge shows, counted from 1.</summary>
    public static int[] GetBonusWheelDefaultArrangementV2() => [1, 20, 15, 9, 6, 18, 2, 12, 8, 14, 5, 19, 17, 7, 11, 4, 13, 3, 16, 10];

    public static int[] GetBonusWheelDefaultArrangementV5() => GetBonusWheelDefaultArrangementV2();
}
