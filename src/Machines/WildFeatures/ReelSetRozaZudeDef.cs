namespace Brightwin.Machines;

/// <summary>The symbols of the five stars by their number on the reel.</summary>
public sealed record ReelSetRozaZudeDef : ReelSetDef
{
    protected override string[] Numbered => [.. RisingValues, Wild, Bonus, PowerUp];
}
