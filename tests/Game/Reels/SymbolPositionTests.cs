/*
 * Checks that a cell placed for the reels' camera is also found for the game's camera, and where
 * win lines begin and end.
 */
using System.Numerics;

namespace Brightwin.Tests;

using static SymbolPositionManager.E_CAMERA_SPACE;

public class SymbolPositionTests
{
    [Fact]
    public void Cells_are_known_to_both_cameras()
    {
        using var desk = new ReelsDesk();
        Assert.False(desk.Positions.IsReady);
        desk.PlaceCells();

        Assert.True(desk.Positions.IsReady);
        Assert.Equal(new(2, -1, 0), desk.Positions.GetPosition(REELS, 2, 1));
        Assert.Equal(0, Vector3.Distance(new Vector3(2, -1, 0) + ReelsDesk.Offset, desk.Positions.GetPosition(GAME, 2, 1)), 4);
        // Reels -1 and 5 lie outside the five: a line reaches two units beyond the outer cells, to
        // x = -2 and x = 6.
        Assert.Equal(new(-2, -2, 0), desk.Positions.GetLinePosition(-1, 2, 2));
        Assert.Equal(new(6, -2, 0), desk.Positions.GetLinePosition(5, 2, 2));
    }
}
