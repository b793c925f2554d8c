namespace Brightwin.Machines;

/// <summary>The symbols of the stacked wilds by their number on the reel.</summary>
public sealed record ReelSetStackedDef : ReelSetDef
{
    /// <summary>No number on the reel stands for it.</summary>
    public string Scatter { get; init; } = "scatter";

    public string[] Minigame { get; init; } = ["gates"];

    protected override string[] Numbered => [Wild, .. RisingValues, Minigame[0], Bonus, PowerUp];
}
