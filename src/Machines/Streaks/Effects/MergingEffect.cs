using System.Numerics;

namespace Brightwin.Machines;

/// <summary>
/// One large symbol over a block of cells, with their number in its corner. A rank stands on a plate that hides the others
/// of its kind; a picture stands among them.
/// </summary>
public sealed class MergingEffect : LargeSymbol
{
    /// <summary>Suffix of a symbol's larger picture, where the art has one.</summary>
    const string Large = "_22";

    const float SymbolShare = 0.92f, BackLightShare = 0.95f, DrawnCell = 200;

    /// <summary>By then the flash hides what is below.</summary>
    const float SecondsToFlash = 0.15f;

    /// <summary>The symbols whose plates take the colours of the machine's scheme, in its order.</summary>
    static readonly IReadOnlyList<string> tinted = ["02", "03", "04", "05"];

    public StretchingPlate plate;

    /// <summary>The layer of the plate that takes the colour.</summary>
    public Sprite MergedSpritesBack;

    public Sprite mergedSprites;

    /// <summary>Grows behind the block.</summary>
    public TweenScale BackLight;

    /// <summary>Stands in the upper left corner.</summary>
    public SceneObject multiplierScaleNumberTran;
    public Label multiplierNumber;

    /// <summary>Holds the shine that sweeps over the block, drawn for a cell of <see cref="DrawnCell"/>.</summary>
    public SceneObject highLightTran;

    public ParticleSystem particleSystem;

    readonly List<ReelSymbol> covered = [];

    SymbolCoordinates first, last;

    static bool HasPlates => LevelManager.CurrentLevel.colorScheme.Length > 0;

    static bool IsPicture(string symbol) => symbol is "07" or "08" or "09" or "10" || (HasPlates && symbol is "06" or SlotMachine.SYMBOL_WILD);

    /// <summary>The colour of a symbol's plate, in a look that gives it one.</summary>
    public static Color? TintOf(string symbol) =>
        tinted.Zip(LevelManager.CurrentLevel.colorScheme).Where(pair => pair.First == symbol).Select(pair => (Color?)pair.Second).FirstOrDefault();

    public void SetUp(int startRow, int startColumn, int endRow, int endColumn, string symbol)
    {
        var cells = new Vector2(endColumn - startColumn + 1, endRow - startRow + 1);
        var size = cells * BoardSpace.Cell;
        (first, last) = (new(startColumn, startRow), new(endColumn, endRow));
        Object.StayOverBlock(first, last);
        plate.Fit(size);
        highLightTran.LocalScale = new(size / DrawnCell, 1);

        MergedSpritesBack.color = TintOf(symbol) ?? LevelManager.CurrentLevel.reelsBG;
        mergedSprites.ShowSymbol(BoardSpace.HasSymbol(symbol + Large) ? symbol + Large : symbol);
        mergedSprites.Size = new(Math.Min(size.X, size.Y) * SymbolShare);
        mergedSprites.Object.LocalPosition = Vector3.Zero;
        MergedSpritesBack.Object.SetActive(!IsPicture(symbol));
        if (IsPicture(symbol)) TakePlace(startRow, startColumn, cells);
        BackLight.to = new(cells * BackLightShare, 1);
        BackLight.Replay();

        multiplierScaleNumberTran.LocalPosition = new(-size.X / 2, size.Y / 2, 0);
        multiplierNumber.text = (int)(cells.X * cells.Y) + "x";
        particleSystem.OwnEffect.area = size;
        particleSystem.Play();
    }

    // around a picture the boxes can be seen
    protected override bool LiesOver(int reel, int row) =>
        MergedSpritesBack.Object.ActiveSelf && reel >= first.column && reel <= last.column && row >= first.row && row <= last.row;

    protected override void OnDisable()
    {
        base.OnDisable();
        CancelCalls();
        // at the end of a scene some have gone before
        foreach (var cell in covered.Where(cell => cell.sprite != null)) cell.SetActiveSprite(true);
        covered.Clear();
    }

    /// <summary>A picture stands on no plate, so the symbols in its place must go, also from the boxes of a win. Where the block is no square, the last ones of its kind stay beside it.</summary>
    void TakePlace(int startRow, int startColumn, Vector2 cells)
    {
        var side = (int)Math.Min(cells.X, cells.Y);
        var (left, above) = ((int)(cells.X - side) / 2, (int)(cells.Y - side) / 2);
        mergedSprites.Object.LocalPosition = new(new Vector2(left - (cells.X - side) / 2, (cells.Y - side) / 2 - above) * BoardSpace.Cell, 0);
        for (var reel = startColumn + left; reel < startColumn + left + side; reel++)
        {
            for (var row = startRow + above; row < startRow + above + side; row++)
            {
                covered.Add(ReelsManager.Instance!.GetSymbolObject(reel, row));
                if (WinBoxes.Instance?.GetWinBoxHighlighter(reel, row) is { } box) covered.Add(box.GetTopReelSymbol());
            }
        }
        CallLater(nameof(HideCovered), SecondsToFlash);
    }

    void HideCovered()
    {
        foreach (var cell in covered) cell.SetActiveSprite(false);
    }
}
