namespace Brightwin.Machines;

/// <summary>The symbols of the classic sevens by their number on the reel.</summary>
public sealed record ReelSetZidazirSevensDef
{
    public string Value1 { get; init; } = "bl";
    public string Value2 { get; init; } = "1b";
    public string Value3 { get; init; } = "2b";
    public string Value4 { get; init; } = "3b";
    public string Value5 { get; init; } = "r7";
    public string Value6 { get; init; } = "b7";

    /// <summary>The wild that doubles.</summary>
    public string Double { get; init; } = "dj";

    public string GetSpriteName(int number) => number switch
    {
        1 => Value1,
        2 => Value2,
        3 => Value3,
        4 => Value4,
        5 => Value5,
        6 => Value6,
        7 => Double,
        _ => "none",
    };
}
