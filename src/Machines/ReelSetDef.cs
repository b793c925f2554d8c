/*
 * Turns a symbol's number on the reel into a sprite name: a derived record lists its names in
 * Numbered, and GetSpriteName looks them up there. Names that differ from the defaults are set at
 * init.
 */
namespace Brightwin.Machines;

/// <summary>What a symbol set calls the sprites that most machines have.</summary>
public abstract record ReelSetDef
{
    public string LowValue1 { get; init; } = "nine";
    public string LowValue2 { get; init; } = "ten";
    public string LowValue3 { get; init; } = "jack";
    public string LowValue4 { get; init; } = "queen";
    public string LowValue5 { get; init; } = "king";
    public string LowValue6 { get; init; } = "ace";
    public string HighValue1 { get; init; } = "p1";
    public string HighValue2 { get; init; } = "p2";
    public string HighValue3 { get; init; } = "p3";
    public string HighValue4 { get; init; } = "p4";
    public string Wild { get; init; } = "wild";
    public string Bonus { get; init; } = "bonus";
    public string PowerUp { get; init; } = "power";

    /// <summary>
    /// Built anew on each read, so it holds the names set at init.
    /// </summary>
    protected string[] RisingValues => [LowValue1, LowValue2, LowValue3, LowValue4, LowValue5, LowValue6, HighValue1, HighValue2, HighValue3, HighValue4];

    /// <summary>The sprites by their number on the reel, from 1.</summary>
    protected abstract string[] Numbered { get; }

    /// <summary>
    /// Number 1 is index 0; zero, a negative number or one past the end gives "none".
    /// </summary>
    public string GetSpriteName(int number) => Numbered.ElementAtOrDefault(number - 1) ?? "none";
}
