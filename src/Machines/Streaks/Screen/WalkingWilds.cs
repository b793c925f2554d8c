using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Wilds that step out of their cells and hop along their row.</summary>
public sealed class WalkingWilds : Component
{
    const float SecondsToWalk = 1.1f, SecondsTogether = 1.6f;

    /// <summary>How far from their middle two that meet come to stand, in cells.</summary>
    const float Apart = 0.36f;

    /// <summary>A hopping sprite in a panel.</summary>
    public Template<Panel> walkerPrefab;

    /// <summary>Plays whenever it is shown.</summary>
    public SceneObject heart;

    /// <summary>The cells that they have left, which stay empty until the reels bring something new.</summary>
    readonly List<ReelSymbol> emptied = [];

    /// <summary>Those that walk off.</summary>
    readonly List<Panel> leaving = [];

    /// <summary>One cell on, where it fades: he goes to the right and she to the left.</summary>
    public void WalkOff(string symbol, SymbolCoordinates cell)
    {
        // one that has won is still lit, and would seem to stay where it was
        if (WinBoxes.Instance?.GetWinBoxHighlighter(cell.column, cell.row) is { } box)
        {
            box.DisableTopSymbol(finalClear: true);
            box.Hide();
        }

        var way = symbol == VaveRidSlotMachine.SYMBOL_WILD_ADAM ? 1 : -1;
        var walker = Walk(symbol, cell, PlaceOf(cell).X + way * BoardSpace.Cell.X);
        leaving.Add(walker);
        Tweens.Value(1f, 0f, SecondsToWalk, alpha => walker.alpha = alpha).Ease(Ease.CubicIn).For(walker).Then(EndWalks);
    }

    /// <summary>Over the next board they would seem to be wilds of that one.</summary>
    public void EndWalks()
    {
        foreach (var walker in leaving) walker.Object.Destroy();
        leaving.Clear();
    }

    public void RefillCells()
    {
        foreach (var cell in emptied) cell.SetActiveSprite(true);
        emptied.Clear();
    }

    public IEnumerator Meet(int hisReel, int herReel, int row)
    {
        var middle = (PlaceOf(new(hisReel, row)) + PlaceOf(new(herReel, row))) / 2;
        var hisSide = Math.Sign(hisReel - herReel) * Apart * BoardSpace.Cell.X;
        WinBoxes.Instance?.DarkenReels();
        Panel[] pair =
        [
            Walk(VaveRidSlotMachine.SYMBOL_WILD_ADAM, new(hisReel, row), middle.X + hisSide),
            Walk(VaveRidSlotMachine.SYMBOL_WILD_EVE, new(herReel, row), middle.X - hisSide),
        ];
        var board = ReelsManager.Instance!;
        yield return board.LetBoardBeSeen(SecondsToWalk);

        heart.LocalPosition = middle;
        heart.SetActive(true);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        yield return board.LetSignBeRead(SecondsTogether);

        heart.SetActive(false);
        foreach (var walker in pair) walker.Object.Destroy();
        RefillCells();
    }

    Panel Walk(string symbol, SymbolCoordinates from, float toX)
    {
        var walker = walkerPrefab.Copy(Object);
        walker.Object.SetLayer(Object.Layer);
        walker.Object.GetBelow<Sprite>()!.ShowSymbol(symbol);
        walker.Object.LocalPosition = PlaceOf(from);
        walker.Object.MoveLocalXTo(toX, SecondsToWalk);
        emptied.Add(ReelsManager.Instance!.GetSymbolObject(from.column, from.row));
        emptied[^1].SetActiveSprite(false);
        return walker;
    }

    Vector3 PlaceOf(SymbolCoordinates cell) => Object.ToLocal(BoardSpace.Over(cell.column, cell.row, Object));
}
