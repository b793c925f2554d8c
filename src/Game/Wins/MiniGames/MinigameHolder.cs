namespace Brightwin;

/// <summary>The looks of the small games that machines can share, by the names of their kinds.</summary>
public sealed class MinigameHolder
{
    public MinigameAttributes Stairway = new(), Catch = new(), Hunt = new(), Match = new(), Scratch = new(), Wheel = new(), Tap = new(), Luck = new();

    /// <summary>The look of one kind.</summary>
    public sealed class MinigameAttributes
    {
        public Atlas? themedAtlas;
    }

    /// <summary>None for a name that is no kind, letter for letter.</summary>
    public MinigameAttributes? GetAttributeFromName(string? minigameName) => minigameName switch
    {
        nameof(Stairway) => Stairway,
        nameof(Catch) => Catch,
        nameof(Hunt) => Hunt,
        nameof(Match) => Match,
        nameof(Scratch) => Scratch,
        nameof(Wheel) => Wheel,
        nameof(Tap) => Tap,
        nameof(Luck) => Luck,
        _ => null,
    };
}
