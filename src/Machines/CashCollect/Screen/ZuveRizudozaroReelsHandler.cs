using System.Collections;
using static Brightwin.Machines.UIZuveRizudozaroWins;

namespace Brightwin.Machines;

/// <summary>
/// Takes the screen into the collect feature and out again. The spin that ends the feature is over only after its windows
/// and its pick; free spins begin, go on or end after that.
/// </summary>
public sealed class ZuveRizudozaroReelsHandler : MachineReelsHandler
{
    const float SecondsBeforeFeature = 2, SecondsAfterWilds = 0.5f, SecondsToReadWin = 1.2f;

    readonly ZuveRizudozaroSlotMachine machine = (ZuveRizudozaroSlotMachine)SlotMachine.Current;

    TwoThreeColumnExpansionEffectHandler? twoThreeColumnExpansionEffectHandler;
    ZuveRizudozaroCollectLastSymbolFX? lastSymbolFX;

    public override bool HoldsBackFreeSpins => machine.collectFeatureEnd;

    public override bool ShowsCoinStacks => !machine.collectFeatureEnd;

    public override bool CountsWinItself => machine.minigameHitCreditValue > 0;

    /// <summary>What the respins collect has a window of its own.</summary>
    public override bool RespinsAreOneWin => false;

    public override bool DarkensReelsForWins => false;

    // the bonus symbols of free spins that have waited for the feature's end left the board long ago
    public override bool ShowsTriggerAlone => machine.spinType != SpinType.RESPIN && base.ShowsTriggerAlone;

    public override void Init() => twoThreeColumnExpansionEffectHandler = ReelsEffectsManager.Instance!.SetupEffects<TwoThreeColumnExpansionEffectHandler>();

    public override IEnumerator OnSpinStart()
    {
        twoThreeColumnExpansionEffectHandler?.HideAllWithReels();
        yield return null;
        if (machine.spinType != SpinType.RESPIN) yield break;
        lastSymbolFX ??= LevelManager.CurrentLevel.LastSymbolFX!.Copy(WinBoxes.Instance!.Object).Get<ZuveRizudozaroCollectLastSymbolFX>()!;
        lastSymbolFX.MarkLastFreeCell(machine.symbolsLocked);
    }

    /// <summary>A new star stands out from the dimmed reels as soon as it has landed.</summary>
    public override void OnReelLanded(Reel reel)
    {
        foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_MINIGAME).Where(row => !machine.symbolsLocked[reel.reelNumber, row]))
        {
            WinBoxes.Instance?.AddWinBox(reel.reelNumber, row, 0, Color.White, false, -1, true, true);
            reelsManager.Sound.PlayLanding(SlotsSoundManager.rewards.getStar, SoundCaps.Feature);
        }
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        var next = machine.NextToken();
        if (machine.spinType == SpinType.RESPIN || next == machine.spinType || next is not (SpinType.FREESPIN or SpinType.RESPIN)) yield break;
        yield return Wait.Seconds(SecondsBeforeFeature);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.freespinsStart);
    }

    /// <summary>
    /// Of all wins only the express bonus has a window at this point. Respins pay no lines, and what they have collected has a
    /// window later, with a fanfare of its own.
    /// </summary>
    public override bool PlayOwnWinEffects()
    {
        if (machine.minigameHitCreditValue > 0) Widget<UIZuveRizudozaroExpressBonus>().ShowFor(WinTelling.Instance!);
        else if (machine.spinType != SpinType.RESPIN && !machine.collectFeatureEnd) WinTelling.Instance!.PlaySoundOfWin();
        return true;
    }

    public override IEnumerator? OnWinLinesLit() => machine.collectFeatureStart ? LeadToCollect() : null;

    IEnumerator LeadToCollect()
    {
        if (machine.finalCreditPayout > 0) yield return Wait.Seconds(SecondsToReadWin);
        // the bars go before the first star flies to the panel that takes their place
        BeginCollect();
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        twoThreeColumnExpansionEffectHandler?.CheckExpension();
        yield return Wait.Seconds(SecondsAfterWilds);

        if (machine is { spinType: SpinType.FREESPIN, freespinsGained: > 0 }) Round.RetriggerFreeSpin();
        if (machine.collectFeatureEnd) yield return reelsManager.StartRoutine(EndCollect());
    }

    public override void ShowResults(decimal amount) => Widget<UIZuveRizudozaroWins>().OnOpenWinType(WinType.FREE, amount, Round.CollectResults);

    void BeginCollect()
    {
        FreeSpinUI.HideControls();
        Round.HoldBalance(true);
        if (machine.collectInFree) Round.SpinHUDSetActive(false);
        SlotsSoundManager.PlayMachineSound(MachineSoundNormalType.bgMusicMinigame1, true);
        Widget<UIZuveRizudozaroRespin>().MoveIn();
    }

    IEnumerator EndCollect()
    {
        var isOver = false;
        var panel = Widget<UIZuveRizudozaroRespin>();
        yield return reelsManager.StartRoutine(panel.AwaitStars());
        panel.MoveOut();
        Widget<UIZuveRizudozaroWins>().OnOpenWinType(WinType.COLLECT, machine.collectFeatureRunningTotal, () => PlayPrizePick(() => isOver = true));
        while (!isOver) yield return null;

        // the outlines of a full board would run together to one white light
        ReelWinCycler.Instance?.HideWinnings();
        if (machine.collectInFree)
        {
            // after the last spin too: the round's total counts in sight before its results
            Round.SpinHUDSetActive(true);
            Round.UpdateFreeSpinsText();
        }
        reelsManager.OnRespinDelayedFinished();
    }

    void PlayPrizePick(Action onComplete)
    {
        if (machine.isBoardFull && MiniGameManager.Instance is { minigame: not null } games) games.OpenMiniGame(onComplete);
        else onComplete();
    }
}
