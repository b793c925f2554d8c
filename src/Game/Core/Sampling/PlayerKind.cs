namespace Brightwin;

/// <summary>Players whom outcome control treats in different ways, as a visit to a machine begins.</summary>
public enum PlayerKind
{
    /// <summary>Has just installed the game.</summary>
    New,

    /// <summary>Has played for long and can afford twenty more spins.</summary>
    Losing,

    /// <summary>Has played for long and owns almost as much as outcome control cares for.</summary>
    Winning,

    /// <summary>Has played for long and has just bought the smallest credit pack.</summary>
    Paying,
}
