namespace Brightwin;

/// <summary>The measures of the map. It is a row of grids, each of square cells, with y = 0 along its middle.</summary>
public sealed class MapLayout
{
    /// <summary>Edge of a cell.</summary>
    public float gridSize = 50;

    public int gridRows = 24, challengesPerGrid = 8;

    /// <summary>Cells from one challenge to the next, and the most that one lies above or below the middle.</summary>
    public int challengeDistColumns = 10, challengeDistRowsUpper = 5, challengeDistRowsLower = 5;

    /// <summary>Distance between the dots of the path.</summary>
    public float pathDist = 55;

    /// <summary>Decorations of each size that are tried on a grid.</summary>
    public int bigElementsCount = 10, mediumElementsCount = 15, smallElementCount = 5;

    public int randomSeed = 10;

    public int gridColumns => challengesPerGrid * challengeDistColumns;

    public float GridWidth => gridSize * gridColumns;

    public float ChallengeDistance => gridSize * challengeDistColumns;

    public int RandomSeedForGrid(int index) => randomSeed + 3 * index;
}

/// <summary>A decoration of the map. Its object stands at the lower left corner of its footprint.</summary>
public sealed class MapItem : Component
{
    const int bigElementSize = 6, smallElementSize = 2;

    /// <summary>The footprint, in cells.</summary>
    public int MapWidth = 1, MapHeight = 1;

    /// <summary>How likely it is among those of its size.</summary>
    public int RandomWeight = 1;

    public bool allowInvert = true;

    public enum Size { Big, Medium, Small }

    public Size size => Math.Max(MapWidth, MapHeight) switch
    {
        >= bigElementSize => Size.Big,
        <= smallElementSize => Size.Small,
        _ => Size.Medium,
    };

    /// <summary>Mirrors each of its parts where it stands.</summary>
    public void Invert()
    {
        Object.LocalScale = Object.LocalScale with { X = -Object.LocalScale.X };
        foreach (var part in Object.Children) part.LocalPosition = part.LocalPosition with { X = -part.LocalPosition.X };
    }
}
