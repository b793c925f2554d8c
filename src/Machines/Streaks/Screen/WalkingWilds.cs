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

    /// <summary>One cell on, where it fades: he goes to the right and she to the left.</summary>
    public void WalkOff(string symbol, SymbolCoordinates cell)
    {
        var way = symbol == VaveRidSlotMachine.SYMBOL_WILD_ADAM ? 1 : -1;
        var walker = Walk(symbol, cell, PlaceOf(cell).X + way * BoardSpace.Cell.X);
        Tweens.Value(1f, 0f, SecondsToWalk, alpha => walker.alpha = alpha).Ease(Ease.CubicIn).For(walker).Then(() => Leave(walker, cell));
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
        yield return Wait.Seconds(SecondsToWalk);

        heart.LocalPosition = middle;
        heart.SetActive(true);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        yield return Wait.Seconds(SecondsTogether);

        heart.SetActive(false);
        Leave(pair[0], new(hisReel, row));
        Leave(pair[1], new(herReel, row));
    }

    Panel Walk(string symbol, SymbolCoordinates from, float toX)
    {
        var walker = walkerPrefab.Copy(Object);
        walker.Object.SetLayer(Object.Layer);
        walker.Object.GetBelow<Sprite>()!.ShowSymbol(symbol);
        walker.Object.LocalPosition = PlaceOf(from);
        walker.Object.MoveLocalXTo(toX, SecondsToWalk);
        CellOf(from).SetActiveSprite(false);
        return walker;
    }

    static void Leave(Panel walker, SymbolCoordinates from)
    {
        walker.Object.Destroy();
        CellOf(from).SetActiveSprite(true);
    }

    static ReelSymbol CellOf(SymbolCoordinates cell) => ReelsManager.Instance!.GetSymbolObject(cell.column, cell.row);

    Vector3 PlaceOf(SymbolCoordinates cell) => Object.ToLocal(BoardSpace.Over(cell.column, cell.row, Object));
}
