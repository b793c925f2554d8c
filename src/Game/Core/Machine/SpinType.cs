namespace Brightwin;

/// <summary>Why a spin is played, and so who pays for it.</summary>
public enum SpinType
{
    /// <summary>No spin is waiting.</summary>
    NONE = 0,

    /// <summary>A paid spin.</summary>
    NORMAL = 1,

    /// <summary>A free spin granted by the game; it follows the player to another machine.</summary>
    BONUS = 2,

    /// <summary>A free spin won in this machine.</summary>
    FREESPIN = 3,

    RESPIN = 4,

    TOURNAMENT = 5,
}
