using System.Numerics;

namespace Brightwin;

/// <summary>Works out a machine's window, cells and drums from its reels and rows. Symbols shrink; what stands around the reels never moves.</summary>
public static class BoardLayout
{
    /// <summary>The cell for which symbols and the effects of a reel are painted.</summary>
    public const float UsualCellWidth = 225, UsualCellHeight = 210, UsualReelHeight = 3 * UsualCellHeight;

    const float RoomWidth = 1125, RoomHeight = 632;

    /// <summary>A board of so many rows reaches up into the strip, unless the machine has a meter there.</summary>
    const int TallRows = 5;
    const float TallRoomHeight = 728;

    /// <summary>A cell is at most so much wider than high, in whole steps.</summary>
    const float WidestCell = 1.29f, WidthStep = 10;

    /// <summary>Symbols of so low cells, beside the usual ones, leave less air around them.</summary>
    const float LowCell = 0.8f, ZoomInLowCells = 1.12f;

    /// <summary>What a column's background leaves free for the ribs between the reels.</summary>
    const float Rib = 8;

    /// <summary>A drum's radius in heights of the window, and how far a blurred symbol is drawn out.</summary>
    const float DrumRadius = 0.85f, BlurStretch = 1.4f;

    /// <summary>Fills in the measures of the machine's entry in the catalogue.</summary>
    public static void Apply(LevelDefinition level, SlotMachine machine)
    {
        var columns = level.reelsPerLine > 0 ? level.reelsPerLine : machine.numberOfReels;
        var stacked = machine.numberOfReels / columns;
        var rows = Enumerable.Range(0, columns).Select(reel => stacked * (int)CellsSeen(level, machine.RowsLaidOut(reel))).ToArray();

        var isTall = rows.Max() >= TallRows && level.meterUI.Length == 0;
        var cell = level.cell != Vector2.Zero ? level.cell : CellFor(columns, rows.Max(), isTall ? TallRoomHeight : RoomHeight);
        var window = cell * new Vector2(columns, rows.Max());

        level.boardRise = isTall ? (TallRoomHeight - RoomHeight) / 2 : 0;
        (level.viewportTopLeft, level.viewportBottomRight) = (new(-window.X / 2, window.Y / 2, 0), new(window.X / 2, -window.Y / 2, 0));
        (level.gridColumnWidth, level.symbolSpacing) = (cell.X, cell.Y);
        (level.reelColumnBGWidth, level.reelColumnBGHeight) = (cell.X - Rib, window.Y / stacked);
        level.symbolScale = Math.Min(cell.X, cell.Y) / UsualCellHeight;
        level.PictureScale = level.symbolScale * (level.symbolZoom > 0 ? level.symbolZoom : level.symbolScale < LowCell ? ZoomInLowCells : 1);
        level.framePicture = FramePicture(level, cell, rows, stacked);
        ApplyDrum(level, Math.Max(window.Y, machine.numberOfRows * cell.Y));
    }

    /// <summary>The name under which the painter offers the machine's frame around columns of so many cells.</summary>
    public static string FramePicture(LevelDefinition level, Vector2 cell, IEnumerable<int> rows, int stacked = 1) =>
        $"{level.levelName}_frame-{(int)cell.X}-{stacked}-{string.Join('-', rows.Select(count => (int)(count * cell.Y)))}";

    /// <summary>How many cells high a reel of so many rows is seen. A lone row shows half of each of its neighbours, as on an old machine.</summary>
    public static float CellsSeen(LevelDefinition level, float rows) => rows == 1 && level.reelsPerLine == 0 ? 2 : rows;

    static Vector2 CellFor(int columns, int rows, float roomHeight)
    {
        var height = MathF.Floor(roomHeight / rows);
        var widest = MathF.Floor(height * WidestCell / WidthStep) * WidthStep;
        return new(Math.Min(MathF.Floor(RoomWidth / columns), widest), height);
    }

    // symbols lie as far apart on the drum as on the strip
    static void ApplyDrum(LevelDefinition level, float windowHeight)
    {
        level.motionBlurSymbolsCount = (int)MathF.Round(MathF.Tau * DrumRadius * windowHeight / level.symbolSpacing);
        level.motionBlurRadius = level.motionBlurSymbolsCount * level.symbolSpacing / MathF.Tau;
        level.motionBlurWidth = level.symbolWidth * level.PictureScale;
        level.motionBlurHeight = level.symbolHeight * level.PictureScale * BlurStretch;
    }
}
