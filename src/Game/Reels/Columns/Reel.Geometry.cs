using System.Numerics;

namespace Brightwin;

/// <summary>Where the reel stands and how large it is, in the world.</summary>
public sealed partial class Reel
{
    /// <summary>Cuts off what lies above and below a reel that doesn't fill the window.</summary>
    public Panel opening;

    /// <summary>Rounds the reel towards its upper and lower edge.</summary>
    public SceneObject shade;

    /// <summary>Raised whenever more or fewer rows are seen.</summary>
    public Event onResized = new();

    /// <summary>Height of what is seen of the reel, in its own units.</summary>
    public float shownHeight { get; private set; }

    /// <summary>How far the middle of that lies above the middle of the strip.</summary>
    public float shownMiddle { get; private set; }

    Vector3 CellScale => reel2DSymbolStrip.symbolsRoot.Scale;

    /// <summary>Shows only so many rows of the strip, and moves them to the middle of the board.</summary>
    /// <param name="hiddenAbove">How many rows lie above the first that is seen.</param>
    public void ShowRows(float rows, float hiddenAbove = 0)
    {
        var middle = new Vector3(0, ((SlotMachine.Current.numberOfRows - rows) / 2 - hiddenAbove) * Level.symbolSpacing, 0);
        Object.LocalPosition += new Vector3(0, shownMiddle, 0) - middle;
        shownMiddle = middle.Y;
        shownHeight = BoardLayout.CellsSeen(Level, rows) * Level.symbolSpacing;

        motionBlurPanel.Object.LocalPosition = middle;
        shade.LocalPosition = middle;
        shade.LocalScale = new(Level.gridColumnWidth / BoardLayout.UsualCellWidth, shownHeight / BoardLayout.UsualReelHeight, 1);

        // the glow of a winning symbol may reach over to its neighbours
        var fillsWindow = shownHeight >= Level.viewportTopLeft.Y - Level.viewportBottomRight.Y;
        opening.clip = fillsWindow ? Vector4.Zero : new(0, middle.Y, 2 * Level.gridColumnWidth, shownHeight);
        onResized.Raise();
    }

    /// <summary>Where a cell of the strip stands when the reel neither winds up nor bounces.</summary>
    public Vector3 RestingPlaceOf(ReelSymbol cell) => cell.Object.Position - new Vector3(0, symbolsRoot.Position.Y - Object.Position.Y, 0);

    /// <summary>Height of a symbol on the strip.</summary>
    public float GetSymbolScale() => Level.symbolScale * Level.symbolHeight;

    public float GetReelWidth() => Level.symbolScale * Level.symbolWidth * CellScale.X;

    /// <summary>Height of the visible rows.</summary>
    public float GetReelHeight() => Level.reelHeightMargin * GetSymbolScale() * SlotMachine.Current.numberOfRows * CellScale.Y;

    /// <summary>A point on the edge of the reel, or its centre.</summary>
    public Vector3 GetAnchorPoint(Side side)
    {
        var centre = Object.Position;
        if (side is < Side.BottomLeft or > Side.Center) side = Side.BottomLeft;
        var area = Extent.Around(new(centre.X, centre.Y), new(GetReelWidth(), GetReelHeight()));
        return new(area.PointOf(side), centre.Z);
    }
}
