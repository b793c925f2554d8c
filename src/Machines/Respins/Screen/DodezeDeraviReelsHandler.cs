using System.Collections;

namespace Brightwin.Machines;

/// <summary>Turns the secret symbols over, slides the stacks onto the outer reels when respins begin, and opens the wheel.</summary>
public sealed class DodezeDeraviReelsHandler : MachineReelsHandler
{
    const float SecondsCovered = 0.5f, SecondsToFlip = 1, SecondsToSeeBonus = 0.8f, SecondsToSeeStacks = 1;
    const int WheelPriority = 5;

    readonly DodezeDeraviSlotMachine machine = (DodezeDeraviSlotMachine)SlotMachine.Current;

    DodezeDeraviSymbolShiftHandler dodezeDeraviSymbolShiftHandler;

    /// <summary>After the last respin only what wins stays lit.</summary>
    public override bool KeepsBoxesAtSpinEnd => machine.respinFeatureSpins != 0;

    // the respins have taken the bonus symbols off the board
    public override bool ShowsTriggerAlone => machine.spinType != SpinType.RESPIN && base.ShowsTriggerAlone;

    public override void Init() => dodezeDeraviSymbolShiftHandler = ReelsEffectsManager.Instance!.SetupEffects<DodezeDeraviSymbolShiftHandler>();

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        yield return reelsManager.LetBoardBeSeen(SecondsCovered);
        foreach (var reel in reelsManager.reels) reel.UpdateEdges();

        var secrets = ReelsManager.CellsOf(machine.flippingSymbols).ToList();
        foreach (var (reel, row) in secrets) WinBoxes.Instance?.GetWinBoxHighlighter(reel, row)?.DoSwapAnimation(machine.GetSymbol(reel, row));
        if (secrets.Count > 0) SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("uncoverStacks"));
        if (secrets.Count > 0 && !reelsManager.spinCancelled) yield return Wait.Seconds(SecondsToFlip);

        // the boxes that came up while the reels stopped promise wins that are withheld
        if (machine.respinFeatureSpins > 0) WinBoxes.Instance?.HideAll(true);
        if (!machine.minigameFeatureTriggered) yield break;
        if (machine.freeGamesDelayedTrigger) yield return PromiseFreeSpins();
        dodezeDeraviSymbolShiftHandler.Show();
        NotificationCenter.Post(News.RefreshMultiplier, reelsManager);
    }

    /// <summary>The respins take the bonus symbols off the board, long before the wheel comes.</summary>
    IEnumerator PromiseFreeSpins()
    {
        for (var reel = 0; reel < machine.numberOfReels; reel++)
            for (var row = 0; row < machine.numberOfRows; row++)
                if (machine.GetSymbol(reel, row) == SlotMachine.SYMBOL_FREESPIN)
                    WinBoxes.Instance?.AddWinBox(reel, row, 0, Color.White, true, -1, true, false);
        yield return Wait.Seconds(SecondsToSeeBonus);
        yield return Widget<FeatureShout>().Tell(Localization.Localize("respins_before_free_spins"), MachineSoundNormalType.specialFeatureWin);
        WinBoxes.Instance?.HideAll(true);
    }

    /// <summary>Only the last respin pays, and it may pay nothing. That is said before the wheel or the results of a round cover it.</summary>
    public override IEnumerator OnSpinEndedBeforeWinLine()
    {
        if (machine is not { respinFeatureSpins: 0, finalCreditPayout: 0 }) yield break;
        yield return Widget<FeatureShout>().Tell(Localization.Localize("respins_won_nothing"), MachineSoundNormalType.betUnlocked);
    }

    /// <summary>The wheel covers the board: it waits until what the lines pay has been told. A replayed round keeps what it has drawn.</summary>
    public override void OpenRound() =>
        Round.ShowStartWindow(machine.freespinRetryCount > 0 ? null : () => ConnectionlessPopupManager.EnableWindow<DodezeDeraviBonusWheelPopup>(WheelPriority));

    public override void SpinEnded()
    {
        // the first respin waits for the last reel to be back; whoever had a window over the slide still sees what it has brought
        if (machine.minigameFeatureTriggered)
            reelsManager.AddExtraWaitTimeAfterResults(Math.Max(dodezeDeraviSymbolShiftHandler.SecondsLeft(LastReel), SecondsToSeeStacks));
        if (machine.respinFeatureSpins == 0) reelsManager.BrightenSymbols();
    }
}
