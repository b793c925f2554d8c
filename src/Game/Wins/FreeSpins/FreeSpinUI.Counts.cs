using System.Collections;

namespace Brightwin;

/// <summary>The numbers on the screen while the round runs.</summary>
public sealed partial class FreeSpinUI
{
    const float TIME_FOR_COINS_TO_FLY_IN = 0.35f, SecondsToReadSign = 0.6f;

    /// <summary>Where the coins of a win fly while a display of the round shows.</summary>
    public SceneObject? CoinDestination =>
        freeSpinStatusUI is { Object.Active: true, freeSpinCoinDestination: { } place } ? place
        : freeSpinStatusBar is { Object.Active: true } bar ? bar.freeSpinCoinDestination
        : null;

    /// <summary>Slides the displays of the round in or out.</summary>
    public void SpinHUDSetActive(bool active)
    {
        if (freeSpinStatusBar is { } bar) StartRoutine(Slide(bar.Object, bar.spinHUDTween, active));
        if (freeSpinStatusUI is { spinHUDTween: { } slide } second) StartRoutine(Slide(second.Object, slide, active));
        else freeSpinStatusUI?.EndFreeSpin();
        if (active) RefreshStarsInBar();
    }

    IEnumerator Slide(SceneObject display, TweenPosition tween, bool active)
    {
        if (active) display.SetActive(true);
        tween.Play(!active);
        if (active) tween.Reset();
        yield return Wait.Seconds(tween.duration + tween.delay);
        // it may have come in again meanwhile
        if (!active && tween.IsForward) display.SetActive(false);
    }

    /// <param name="areSpinsTold">False before the player has been told of spins that were added: the count follows the sign that tells of them.</param>
    public void UpdateFreeSpinsText(bool areSpinsTold = true)
    {
        if (GameControlUI.Instance is not { showCoinStacks: GameControlUI.InGameCoinStacksOption.AllWins }) UpdateFreeSpinsPayout();
        else
        {
            CancelCalls(nameof(UpdateFreeSpinsPayout));
            CallLater(nameof(UpdateFreeSpinsPayout), TIME_FOR_COINS_TO_FLY_IN);
        }
        UpdateFreeSpinsRemaining(areSpinsTold);
    }

    /// <summary>A spin of the round has won: its win comes up together with its lines, the new total with its coins.</summary>
    public void ShowSpinWin() => freeSpinStatusBar?.SetSpinWinLabel(SlotMachine.Current.finalCreditPayout - Handler.WinToldLater);

    /// <inheritdoc cref="UpdateFreeSpinsText"/>
    public void UpdateFreeSpinsRemaining(bool areSpinsTold = true)
    {
        var machine = SlotMachine.Current;
        if (machine.nudging || machine.freeGameRespin) return;
        var left = machine.GetTokenCount(SpinType.FREESPIN);
        if (!areSpinsTold && left > freeSpinStatusBar?.SpinsShown) return;
        freeSpinStatusBar?.SetSpinsRemainingLabel(left);
        freeSpinStatusUI?.SetSpinsRemainingLabel(left);
    }

    public void UpdateFreeSpinsPayout()
    {
        var total = SlotMachine.Current.totalFreespinPayout - Handler.WinToldLater;
        freeSpinStatusBar?.SetTotalWinLabel(total);
        freeSpinStatusUI?.SetTotalWinLabel(total);
    }

    /// <summary>Shows by which factor the machine multiplies its wins.</summary>
    public void RefreshStarsInBar()
    {
        Spin2xLabelSetActive(SlotMachine.Current.shownMultiplier >= 2);
        Spin3xLabelSetActive(SlotMachine.Current.shownMultiplier >= 3);
    }

    public void Spin2xLabelSetActive(bool active) => freeSpinStatusBar?.freeSpin2XLabel?.Parent?.SetActive(active);

    public void Spin3xLabelSetActive(bool active) => freeSpinStatusBar?.freeSpin3XLabel?.Parent?.SetActive(active);

    /// <summary>Tells of spins that a running round has won, and then lets their count follow.</summary>
    public void freeSpinReachedBonusStar(int spins)
    {
        if (additionalSpinsMessage == null)
        {
            Log.Error("No additionalSpinsMessage loaded in machine type " + SlotMachine.Current.type);
            return;
        }
        // on a machine without room for a sign over its title both would stand on the lower beam
        Find.One<FiveOfAKind>()?.GiveWay();
        additionalSpinsMessage.messageLabel.format = Localization.TextOrNone("added_free_spins_" + SlotMachine.Current.type)
            ?? Localization.Localize(spins == 1 ? "added_free_spin" : "added_free_spins");
        additionalSpinsMessage.ShowMessage("+" + spins);
        CallLater(nameof(CountAddedSpins), SecondsToReadSign);
    }

    void CountAddedSpins()
    {
        UpdateFreeSpinsRemaining();
        Handler.OnAddedSpinsCounted();
    }

    /// <summary>The free spin has added others, and nothing of the machine has told of them. Its win comes first.</summary>
    internal bool HasAddedSpinsToTell =>
        SlotMachine.Current is { spinType: SpinType.FREESPIN, freespinsGained: > 0 } machine && status == FreeSpinStatus.InProgress
        && startingAgain is not { IsActive: true } && !IsCallWaiting(nameof(CountAddedSpins)) && machine.GetTokenCount(SpinType.FREESPIN) > freeSpinStatusBar?.SpinsShown;

    /// <summary>The common sign does, or stars that bring it.</summary>
    void TellOfAddedSpins()
    {
        if (!HasAddedSpinsToTell || Handler.SendStarsOfAddedSpins()) return;
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.freespinsStart);
        freeSpinReachedBonusStar(SlotMachine.Current.freespinsGained);
        ReelsManager.Instance?.AddExtraWaitTimeAfterResults(MachineReelsHandler.SecondsToTell);
    }
}
