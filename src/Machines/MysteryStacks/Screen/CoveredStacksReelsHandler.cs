using System.Collections;

namespace Brightwin.Machines;

/// <summary>Uncovers the mystery cells once all reels stand: by the machine's own door if it has one, else with a flip.</summary>
public abstract class CoveredStacksReelsHandler : MachineReelsHandler
{
    const float SecondsCovered = 0.5f, SecondsToUncover = 1.3f, SecondsWhenHurried = 0.6f;

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        var machine = (MysteryStacksSlotMachine)SlotMachine.Current;
        yield return reelsManager.LetBoardBeSeen(SecondsCovered);
        foreach (var reel in reelsManager.reels) reel.UpdateEdges();

        var any = false;
        foreach (var (reel, row) in ReelsManager.CellsOf(machine.flippingSymbols))
        {
            any = true;
            Uncover(WinBoxes.Instance?.GetWinBoxHighlighter(reel, row), machine.GetSymbol(reel, row));
        }
        if (!any) yield break;

        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("uncoverStacks"));
        yield return Wait.Seconds(reelsManager.spinCancelled ? SecondsWhenHurried : SecondsToUncover);
    }

    static void Uncover(WinBoxHighlighter? box, string symbol)
    {
        if (LevelManager.CurrentLevel.AnimatedReelSymbol is null) box?.DoSwapAnimation(symbol);
        else box?.PlayOpenDoor(symbol);
    }
}

/// <summary>The boxes that came up on covered cells have turned with them, and stay.</summary>
public sealed class ViduzodAduruz2ReelsHandler : CoveredStacksReelsHandler
{
    public override bool FlipsAfterEarlyStop => true;

    public override bool KeepsBoxesAtSpinEnd => true;

    public override bool HidesSymbolUnderBoxAtOnce => true;
}

public sealed class VolatilitySliderReelsHandler : CoveredStacksReelsHandler;
