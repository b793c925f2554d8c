using System.Collections;

namespace Brightwin.Machines;

/// <summary>Turns each reel that a winning streak takes wild: with one tall wild where the machine's art has one, else cell by cell.</summary>
public class CasinoReelsHandler : MachineReelsHandler
{
    const float SecondsToCover = 0.7f;

    readonly WinningStreakSlotMachine machine = (WinningStreakSlotMachine)SlotMachine.Current;
    ExpandingColumnHandler expandingColumnHandler = null!;

    public override void Init() => expandingColumnHandler = ReelsEffectsManager.Instance!.SetupExpandingColumnHandler();

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        if (machine.winningStreak >= 2) TurnWild(machine.numberOfReels - machine.winningStreak);
        yield return null;
    }

    void TurnWild(int reel)
    {
        if (TallWild.ContainsWiEx)
        {
            expandingColumnHandler.Show(reel, doFlip: false);
            reelsManager.StartRoutine(ChangeCoveredCells(reel));
            return;
        }

        for (var row = 0; row < machine.numberOfRows; row++) reelsManager.SwapSymbol(reel, row, SlotMachine.SYMBOL_WILD, animated: true);
        reelsManager.reelFX?.Play<ReelFXTypeStreakParticleBurst>(reel);
        SlotsSoundManager.PlaySound(SlotsSoundManager.reels.stackStreak, SoundCaps.Feature, false);
    }

    // a held reel never lands, so its cells change under the tall wild; before that is whole they would be seen to
    IEnumerator ChangeCoveredCells(int reel)
    {
        yield return Wait.Seconds(SecondsToCover);
        for (var row = 0; row < machine.numberOfRows && expandingColumnHandler.IsShowing(reel); row++) reelsManager.SwapSymbol(reel, row, SlotMachine.SYMBOL_WILD);
    }

    // a cell that has turned wild on a reel of its own stays
    public override void OnSymbolFlipped(int reel, int row)
    {
        if (!machine.reelsLocked[reel]) WinBoxes.Instance?.LockSymbol(reel, row, true, true, true);
    }

    public override IEnumerator OnSpinStart()
    {
        if (machine.winningStreak < 1) expandingColumnHandler.HideAllWithReels();
        yield return null;
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (machine.winningStreak == 1 && TallWild.ContainsWiEx) expandingColumnHandler.Show(LastReel, doFlip: false);
        yield return null;
    }

    public override bool AnnouncesNextSpin => machine.winningStreak == 1;

    public override void SpinEnded()
    {
        var banner = Widget<WildStreakMessage>();
        if (machine.winningStreak == 0 && banner.Object.Active) banner.Hide();
        if (!AnnouncesNextSpin) return;

        banner.Show();
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin);
    }
}

/// <summary>The machine of four rows shows its streaks alike.</summary>
public sealed class CasinoDeluxeReelsHandler : CasinoReelsHandler;
