/*
 * Starts a player at level 1 with the economy's initial credits.
 */
namespace Brightwin;

/// <summary>The player record.</summary>
public sealed class Player
{
    public decimal credits { get; set; } = Economy.initialCredits;

    public int level { get; set; } = 1;
}
