using System.Numerics;

namespace Brightwin;

/// <summary>The measures of the present board, for what is drawn over it.</summary>
public static class BoardSpace
{
    public static Vector2 Cell => new(Level.gridColumnWidth, Level.symbolSpacing);

    /// <summary>Size of the window in which the reels are seen.</summary>
    public static Vector2 Window => new(Level.viewportBottomRight.X - Level.viewportTopLeft.X, Level.viewportTopLeft.Y - Level.viewportBottomRight.Y);

    static LevelDefinition Level => LevelManager.CurrentLevel;

    /// <summary>Size of what is seen of a reel.</summary>
    public static Vector2 ReelSize(int reel) => new(Cell.X, ReelsManager.Instance!.reels[reel].shownHeight);

    /// <summary>
    /// How many rows are seen of a reel, without the halves that show beside a lone one. After a round on a taller board the machine
    /// holds that one until its next spin.
    /// </summary>
    public static int RowsInSight(int reel) => Math.Min((int)MathF.Round(ReelSize(reel).Y / Cell.Y), SlotMachine.Current.numberOfRows);

    /// <summary>The first of them, which isn't the machine's first while outer rows are closed.</summary>
    public static int FirstRowInSight(int reel) => (int)MathF.Round((SlotMachine.Current.numberOfRows - RowsInSight(reel)) / 2f - ReelMiddle(reel) / Cell.Y);

    /// <summary>Height of the middle of what is seen, in the space of an effect on the reel.</summary>
    public static float ReelMiddle(int reel) => ReelsManager.Instance!.reels[reel].shownMiddle;

    /// <summary>Height of the middle of a row, in the space of an effect on its reel.</summary>
    public static float RowMiddle(int row) => ((SlotMachine.Current.numberOfRows - 1) / 2f - row) * Cell.Y;

    /// <summary>Where an object must stand in the world to be seen over a cell, whichever camera shows it.</summary>
    public static Vector3 Over(int reel, int row, SceneObject shown) =>
        SymbolPositionManager.Instance!.GetPosition(SpaceOf(shown), reel, row + 1) with { Z = shown.Position.Z };

    /// <summary>The same over something that lies on the reels.</summary>
    public static Vector3 OverObject(SceneObject onReels, SceneObject shown) =>
        SymbolPositionManager.Instance!.Seen(SpaceOf(shown), onReels.Position) with { Z = shown.Position.Z };

    /// <summary>Puts an object over a cell, where it stays in a window of any shape. One that flies off is put there by <see cref="Over"/>.</summary>
    public static void StayOver(this SceneObject shown, int reel, int row, Vector3 offset = default) => shown.StayOverBlock(new(reel, row), new(reel, row), offset);

    /// <summary>The same over the middle of a block, from its first cell to its last.</summary>
    public static void StayOverBlock(this SceneObject shown, SymbolCoordinates first, SymbolCoordinates last, Vector3 offset = default) =>
        (shown.Get<StaysOverCells>() ?? shown.Add<StaysOverCells>()).Put(first, last, offset);

    /// <summary>Lets it go from there, and fly on.</summary>
    public static void LeaveCells(this SceneObject shown)
    {
        if (shown.Get<StaysOverCells>() is { } stays) stays.Enabled = false;
    }

    /// <summary>Lets a sprite show one of the machine's symbols, as large as on the reels.</summary>
    public static void ShowSymbol(this Sprite sprite, string code)
    {
        sprite.atlas = ReelSymbolAtlases.Get().CorrectAtlas(code);
        sprite.sprite = code;
        sprite.Size = new Vector2(Level.symbolWidth, Level.symbolHeight) * Level.PictureScale;
    }

    /// <summary>Whether the machine's art has a sprite of that name.</summary>
    public static bool HasSymbol(string code) => ReelSymbolAtlases.Get().CorrectAtlas(code).Has(code);

    static SymbolPositionManager.E_CAMERA_SPACE SpaceOf(SceneObject shown) =>
        shown.Layer == SymbolPositionManager.ReelsLayer ? SymbolPositionManager.E_CAMERA_SPACE.REELS : SymbolPositionManager.E_CAMERA_SPACE.GAME;
}
