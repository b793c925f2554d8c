/*
 * Paces the pause after a win line by what comes next: a strike before a redraw of the winning
 * cells, or else the announcement of free spins gained during free spins.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets lightning strike between a win and the spin that replaces it.</summary>
public sealed class ZappingLinesReelsHandler : MachineReelsHandler
{
    const float SecondsBeforeStrike = 1, SecondsAfterStrike = 0.5f;

    /// <summary>It holds what has not won.</summary>
    public override bool ShowsHeldSymbolsWithWin => false;

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        var machine = SlotMachine.Current;
        var next = machine.NextToken();

        // A redraw within free spins uses the same token as an ordinary free spin, so only the
        // locked symbols tell the two apart.
        if (next == SpinType.RESPIN || (next == SpinType.FREESPIN && reelsManager.HasLockedSymbols()))
        {
            yield return reelsManager.LetBoardBeSeen(SecondsBeforeStrike);
            reelsManager.reelFX?.Play<ReelFXTypeZappingLinesLightning>(0);
            yield return Wait.Seconds(SecondsAfterStrike);
        }
        else if (machine is { spinType: SpinType.FREESPIN, freespinsGained: > 0 })
        {
            yield return reelsManager.StartRoutine(AnnounceExtraSpins());
            yield return Wait.Seconds(Round.freeSpinStatusBar!.countDelay);
        }
    }
}
