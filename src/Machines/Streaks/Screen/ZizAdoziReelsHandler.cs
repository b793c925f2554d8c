/*
 * Shows the extra wins and the hot streak of one slot machine on the screen. The test for a board
 * of one kind divides the work: when it holds, AnnounceWin opens the window with that win, and
 * coin stacks and the count sign are left out; otherwise DoStandardLineWinEffects shows the count
 * sign. A streak's banner opens in RespinsBegan and closes once the next token is no longer a
 * respin.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Flips the bonus symbols, says what the board as a whole has paid, and keeps the banner of a streak up.</summary>
public sealed class ZizAdoziReelsHandler : MachineReelsHandler
{
    const float SecondsToFlip = 1;

    readonly ZizAdoziSlotMachine machine = (ZizAdoziSlotMachine)SlotMachine.Current;

    public override bool ShowsCoinStacks => !IsBoardOfOneKind;

    public override bool CountsWinItself => IsBoardOfOneKind;

    /// <summary>Such a win has a window with coins of its own.</summary>
    bool IsBoardOfOneKind => !machine.jackpotHit && machine.PayOfBoard(machine.GetSymbolSimilar()) > 0;

    /// <summary>
    /// The index in bonusSymbols is the reel number, and the box goes to row 0, where the swap
    /// after the spin looks for it.
    /// </summary>
    public override void OnReelLanded(Reel reel)
    {
        if (!machine.bonusSymbols[reel.reelNumber]) return;

        WinBoxes.Instance?.AddWinBox(reel.reelNumber, 0, 0, Color.White, false, -1, true, true);
        reelsManager.reelFX?.Play<ReelFXTypeColorOscilate>(reel.reelNumber);
        reelsManager.Sound.PlayLanding(SlotsSoundManager.GetGrenadeSound(), SoundCaps.Feature);
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        foreach (var (cell, isBonus) in machine.bonusSymbols.Index())
            if (isBonus)
                WinBoxes.Instance?.GetWinBoxHighlighter(cell, 0)?.DoSwapAnimation(machine.GetSymbol(cell, 0));

        if (machine.bonusSymbols.Contains(true) && !reelsManager.spinCancelled) yield return Wait.Seconds(SecondsToFlip);
    }

    public override void DoStandardLineWinEffects()
    {
        // Without a bonus win there are no cells to cycle through and no count to show.
        if (machine.minigameHitCreditValue <= 0) return;

        ReelWinCycler.Instance?.AddWinProperty([.. ReelsManager.CellsOf(machine.scatterWinningSymbols)], new Color(0, 1, 0), true, "", 0, true, machine.minigameHitCreditValue);
        if (!IsBoardOfOneKind) Widget<CountWinSign>().Show(ZizAdoziSlotMachine.SYMBOL_SEVEN, machine.numSevens, machine.minigameHitCreditValue);
    }

    public override IEnumerator? AnnounceWin() =>
        IsBoardOfOneKind && ConnectionlessPopupManager.GetWindow<ZizAdoziAllPayoutEffect>() is { } window ? Announce(window) : null;

    /// <summary>
    /// SetPayout comes first because the window's OnEnable shows the words that it stores. The
    /// routine then waits until the big win effect is over.
    /// </summary>
    IEnumerator Announce(ZizAdoziAllPayoutEffect window)
    {
        var kind = machine.GetSymbolSimilar();
        window.SetPayout(kind, machine.PayOfBoard(kind));
        window.ShowFor(WinTelling.Instance!);
        while (WinTelling.Instance!.playingBigWinEffect) yield return null;
    }

    public override bool AnnouncesNextSpin => RespinsBegin;

    public override void RespinsBegan()
    {
        // the rule of the streak takes its place
        Widget<CountWinSign>().sign.SetActive(false);
        Widget<ZizAdoziHotStreakUI>().Open();
        Round.PlayFreeSpinMusic();
        // Half of the banner's 2.25 seconds, 1.125, is added to the wait before play goes on.
        reelsManager.AddExtraWaitTimeAfterResults(ZizAdoziHotStreakUI.HOTSTREAK_EFFECT_END / 2);
    }

    // it promises another respin, and goes before the last win is told
    public override IEnumerator OnSpinEndedBeforeWinLine()
    {
        if (machine.NextToken() != SpinType.RESPIN) Widget<ZizAdoziHotStreakUI>().Close();
        yield return null;
    }

    public override void RespinsEnded() => FreeSpinUI.PlayMachineMusic();
}
