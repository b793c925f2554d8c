using System.Collections;

namespace Brightwin.Machines;

/// <summary>Opens the window of a wheel that the spin has won. The spin is paid meanwhile; the window holds the next one back.</summary>
public abstract class BonusWheelReelsHandler<TPopup> : MachineReelsHandler where TPopup : BonusWheelPopup
{
    const int Priority = 0;
    const float SecondsAfterWinLine = 1.2f;

    protected readonly ZadovivavIdedeSlotMachine machine = (ZadovivavIdedeSlotMachine)SlotMachine.Current;

    // a jackpot won beside it is told by its own window, and the sum only then
    public override bool HasShownWinItself => machine.wheelMinigameHit && !machine.jackpotHit;

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (!machine.wheelMinigameHit) yield break;
        yield return reelsManager.StartRoutine(AnnounceWheel());

        machine.hasUntoldWin = true;
        ConnectionlessPopupManager.EnableWindowInTurn<TPopup>(Priority, window => window.machine = machine);
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (machine.wheelMinigameHit) yield return Wait.Seconds(SecondsAfterWinLine);
    }

    /// <summary>The balance would have risen behind the wheel, unseen.</summary>
    public override void WinPost()
    {
        if (!machine.hasUntoldWin) base.WinPost();
    }

    /// <summary>Shows why the wheel comes, before it covers the reels.</summary>
    protected abstract IEnumerator AnnounceWheel();
}

/// <summary>The bonus symbol is a small wheel, which turns in its box.</summary>
public sealed class ZadovivavIdedeReelsHandler : BonusWheelReelsHandler<ZadovivavIdedePopup>
{
    const float SecondsOfTurn = 1.5f;

    public override float WinLabelDelay => 0.25f;

    /// <summary>Boxes the bonus symbol, with the prize once that is known.</summary>
    public static void MarkWheelCell(ZadovivavIdedeSlotMachine machine, decimal prize) =>
        ReelWinCycler.Instance?.AddWinProperty([machine.WheelCell], new Color(1, 0, 0), false, "", prize, true);

    public override void AnimateTopSymbol(WinBoxHighlighter box, string symbol)
    {
        if (symbol == SlotMachine.SYMBOL_MINIGAME) box.DoSpinAnimation();
    }

    protected override IEnumerator AnnounceWheel()
    {
        MarkWheelCell(machine, 0);
        yield return reelsManager.LetBoardBeSeen(SecondsOfTurn);
    }
}

/// <summary>A call is heard before the wheel comes.</summary>
public sealed class DazizozavOreru2ReelsHandler : BonusWheelReelsHandler<DazizozavOreru2Popup>
{
    const float SecondsOfCall = 1;

    protected override IEnumerator AnnounceWheel()
    {
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.customWheelTrigger);
        yield return reelsManager.LetBoardBeSeen(SecondsOfCall);
    }
}
