using System.Numerics;

namespace Brightwin.Machines;

/// <summary>One large symbol on a plate over a block of cells, with their number in its corner.</summary>
public sealed class MergingEffect : Component
{
    /// <summary>Suffix of a symbol's larger picture, where the art has one.</summary>
    const string Large = "_22";

    const float SymbolShare = 0.92f, DrawnCell = 200;

    /// <summary>The symbols whose plates take the colours of the machine's scheme, in its order.</summary>
    static readonly IReadOnlyList<string> tinted = ["02", "03", "04", "05"];

    public StretchingPlate plate;

    /// <summary>The layer of the plate that takes the colour.</summary>
    public Sprite MergedSpritesBack;

    public Sprite mergedSprites;

    /// <summary>Stands in the upper left corner.</summary>
    public SceneObject multiplierScaleNumberTran;
    public Label multiplierNumber;

    /// <summary>Holds the shine that sweeps over the block, drawn for a cell of <see cref="DrawnCell"/>.</summary>
    public SceneObject highLightTran;

    public ParticleSystem particleSystem;

    /// <summary>The colour of a symbol's plate, in a look that gives it one.</summary>
    public static Color? TintOf(string symbol) =>
        tinted.Zip(LevelManager.CurrentLevel.colorScheme).Where(pair => pair.First == symbol).Select(pair => (Color?)pair.Second).FirstOrDefault();

    public void SetUp(int startRow, int startColumn, int endRow, int endColumn, string symbol)
    {
        var cells = new Vector2(endColumn - startColumn + 1, endRow - startRow + 1);
        var size = cells * BoardSpace.Cell;
        Object.Position = (BoardSpace.Over(startColumn, startRow, Object) + BoardSpace.Over(endColumn, endRow, Object)) / 2;
        plate.Fit(size);
        highLightTran.LocalScale = new(size / DrawnCell, 1);

        MergedSpritesBack.color = TintOf(symbol) ?? LevelManager.CurrentLevel.reelsBG;
        mergedSprites.ShowSymbol(BoardSpace.HasSymbol(symbol + Large) ? symbol + Large : symbol);
        mergedSprites.Size = new(Math.Min(size.X, size.Y) * SymbolShare);

        multiplierScaleNumberTran.LocalPosition = new(-size.X / 2, size.Y / 2, 0);
        multiplierNumber.text = (int)(cells.X * cells.Y) + "x";
        particleSystem.OwnEffect.area = size;
        particleSystem.Play();
    }
}
