using System.Numerics;

namespace Brightwin;

/// <summary>Where challenges, path and decorations stand on one grid. It follows from the grid's number alone, so a grid looks the same each time.</summary>
public sealed class MapGridPlan
{
    const int B_SEGMENTS = 15;

    /// <summary>The cells that a challenge keeps free, and how many of them lie to its left and below it.</summary>
    const int MarkerColumns = 4, MarkerRows = 5, MarkerReach = 2;

    readonly MapLayout layout;
    readonly bool[,] taken;

    /// <param name="count">Markers on this grid.</param>
    public MapGridPlan(MapLayout layout, int gridIndex, int count, List<MapItem> decorations)
    {
        (this.layout, this.gridIndex) = (layout, gridIndex);
        taken = new bool[layout.gridColumns, layout.gridRows];

        // whatever is drawn after the map must not be the same for everybody
        var before = Chance.State;
        var distance = layout.ChallengeDistance;
        Vector2[] previous = gridIndex > 0 ? [ChallengePositions(gridIndex - 1, layout.challengesPerGrid)[^1] with { X = -distance / 2 }] : [];
        var next = ChallengePositions(gridIndex + 1, 1)[0] with { X = distance * (count + 0.5f) };
        Challenges = ChallengePositions(gridIndex, count);

        foreach (var place in Challenges) SetElement(CellOf(place - new Vector2(MarkerReach * layout.gridSize)), MarkerColumns, MarkerRows);
        DrawPath([.. previous, .. Challenges, next], firstSlot: -previous.Length);
        PlaceRandomElement(decorations.FindAll(item => item.size == MapItem.Size.Big), layout.bigElementsCount);
        PlaceRandomElement(decorations.FindAll(item => item.size == MapItem.Size.Medium), layout.mediumElementsCount);
        PlaceRandomElement(decorations.FindAll(item => item.size == MapItem.Size.Small), layout.smallElementCount);
        itemsToPlace.Sort((a, b) => a.pos.X.CompareTo(b.pos.X));
        Chance.State = before;
    }

    /// <param name="LeadsTo">The slot of the challenge that its stretch of the path ends at.</param>
    public readonly record struct Dot(Vector2 Place, int LeadsTo);

    public readonly record struct MapItemPosition(MapItem mapItem, Vector2 pos, bool invert);

    public int gridIndex { get; }

    public Vector2[] Challenges { get; }

    /// <summary>From the last challenge of the grid before to the last one of this.</summary>
    public List<Dot> Dots { get; } = [];

    /// <summary>From left to right.</summary>
    public List<MapItemPosition> itemsToPlace { get; } = [];

    float Bottom => -layout.gridSize * (layout.gridRows / 2);

    /// <summary>They lie above and below the middle in turn.</summary>
    Vector2[] ChallengePositions(int index, int count)
    {
        Chance.Seed(layout.RandomSeedForGrid(index));
        return [.. Enumerable.Range(0, count).Select(slot => new Vector2(
            layout.ChallengeDistance * (slot + 0.5f),
            layout.gridSize * (slot % 2 == 0 ? Chance.Range(0f, layout.challengeDistRowsUpper) : Chance.Range(-layout.challengeDistRowsLower, 0f))))];
    }

    /// <summary>The stretch to the next grid only keeps its cells free: that grid draws it.</summary>
    void DrawPath(Vector2[] points, int firstSlot)
    {
        for (var stretch = 0; stretch < points.Length - 1; stretch++)
        {
            var (from, to) = (points[stretch] + new Vector2(layout.gridSize, 0), points[stretch + 1] - new Vector2(layout.gridSize, 0));
            var pull = new Vector2(layout.ChallengeDistance / 2, 0);
            Vector2 At(float t) => CalculateCubicBezierPoint(t, from, from + pull, to - pull, to);

            var length = Enumerable.Range(1, B_SEGMENTS - 1).Sum(piece => Vector2.Distance(At((piece - 1f) / B_SEGMENTS), At((float)piece / B_SEGMENTS)));
            var dots = (int)(length / layout.pathDist);
            for (var dot = 0; dot < dots; dot++)
            {
                var place = At((float)dot / dots);
                SetElement(CellOf(place), 1, 1);
                if (stretch < points.Length - 2) Dots.Add(new(place, firstSlot + stretch + 1));
            }
        }
    }

    static Vector2 CalculateCubicBezierPoint(float t, Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    void PlaceRandomElement(List<MapItem> templates, int count)
    {
        if (templates.Count == 0) return;
        var bag = new RandomSet { replacement = true };
        foreach (var (index, template) in templates.Index()) bag.add(index, template.RandomWeight);

        Span<(int X, int Y)> free = stackalloc (int, int)[taken.Length];
        for (var attempt = 0; attempt < count; attempt++)
        {
            var item = templates[bag.rollUnityRandom()];
            var spots = GetFreeSpace(item.MapWidth, item.MapHeight, free);
            if (spots == 0) continue;

            var spot = free[Chance.Range(0, spots)];
            SetElement(spot, item.MapWidth, item.MapHeight);
            itemsToPlace.Add(new(item, new(layout.gridSize * spot.X, layout.gridSize * spot.Y + Bottom), item.allowInvert && Chance.Range(0, 2) > 0));
        }
    }

    /// <summary>Answers how many spots it has listed. Nothing reaches the last column or the last row.</summary>
    int GetFreeSpace(int width, int height, Span<(int X, int Y)> free)
    {
        var count = 0;
        for (var x = 0; x + width < layout.gridColumns; x++)
            for (var y = 0; y + height < layout.gridRows; y++)
                if (isFree(x, y, width, height)) free[count++] = (x, y);
        return count;
    }

    bool isFree(int left, int bottom, int width, int height)
    {
        for (var x = left; x < left + width; x++)
            for (var y = bottom; y < bottom + height; y++)
                if (taken[x, y]) return false;
        return true;
    }

    void SetElement((int X, int Y) cell, int width, int height)
    {
        for (var x = Math.Max(cell.X, 0); x < Math.Min(cell.X + width, layout.gridColumns); x++)
            for (var y = Math.Max(cell.Y, 0); y < Math.Min(cell.Y + height, layout.gridRows); y++) taken[x, y] = true;
    }

    (int X, int Y) CellOf(Vector2 place) => ((int)(place.X / layout.gridSize), (int)((place.Y - Bottom) / layout.gridSize));
}
