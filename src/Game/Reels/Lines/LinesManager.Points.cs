using System.Numerics;

namespace Brightwin;

/// <summary>The points through which the lines run.</summary>
public partial class LinesManager
{
    SceneObject[,] linePoints = new SceneObject[0, 0];

    // nine reels of one symbol each, set out as a square
    static bool IsSquare => Level.reelsPerLine > 0;

    void PlacePoints()
    {
        foreach (var old in linePoints) old.Destroy();
        var positions = SymbolPositionManager.Instance!;
        var beside = IsSquare ? 0 : 1;
        var machine = SlotMachine.Current;
        linePoints = new SceneObject[machine.numberOfReels + 2 * beside, machine.numberOfRows];
        for (var column = 0; column < linePoints.GetLength(0); column++)
            for (var row = 0; row < linePoints.GetLength(1); row++)
                linePoints[column, row] = Point($"point{column}{row}", positions.GetLinePosition(column - beside, row + 1, extendLineDistance));
    }

    SceneObject Point(string name, Vector3 place)
    {
        var point = new SceneObject(name, linesRoot);
        point.Position = place with { Z = linesRoot!.Position.Z };
        return point;
    }

    /// <summary>
    /// Lets all lines end at this reel until their places are reset: those behind it had no part in the spin. Where those before
    /// another had none either, the lines begin there, and else beside the board.
    /// </summary>
    public void EndAtReel(int reel, int first = -1)
    {
        foreach (var line in lines) line.points = line.points[(first + 1)..(reel + 2)];
    }

    SceneObject?[] PointsOf(int line)
    {
        if (SlotMachine.Current.linesInPlay.ElementAtOrDefault(line) is not { } rows) return [];
        return IsSquare ? SquarePoints(line, rows) : StandardPoints(line, rows);
    }

    SceneObject?[] StandardPoints(int line, int[] rows)
    {
        var points = new SceneObject?[rows.Length + 2];
        for (var i = 0; i < points.Length; i++)
        {
            var row = rows[Math.Clamp(i - 1, 0, rows.Length - 1)];
            if (i < linePoints.GetLength(0) && row < linePoints.GetLength(1)) points[i] = linePoints[i, row];
            else Log.Error($"linePoints[{i}, {row}] was null: line {line} runs on without it.");
        }
        return points;
    }

    SceneObject?[] SquarePoints(int line, int[] cells)
    {
        var (start, end) = line switch
        {
            < 3 => (new Vector2(-2, 0), new Vector2(2, 0)),
            3 => (new Vector2(-3.5f, 2), new Vector2(3.5f, -2)),
            4 => (new Vector2(-3.5f, -2), new Vector2(3.5f, 2)),
            _ => (new Vector2(0, 2), new Vector2(0, -2)),
        };
        var inside = cells.Select(cell => linePoints[cell, 0]).ToArray();
        return [Beyond(inside[0], start), .. inside, Beyond(inside[^1], end)];
    }

    SceneObject Beyond(SceneObject point, Vector2 offset) => Point("point", point.Position + new Vector3(offset, 0));
}
