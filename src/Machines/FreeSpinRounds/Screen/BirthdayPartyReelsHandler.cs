using System.Collections;

namespace Brightwin.Machines;

/// <summary>Holds the payout back until the player has chosen his free spins, and tells the panel of the wilds that land in them.</summary>
public sealed class BirthdayPartyReelsHandler : AddedSpinsReelsHandler
{
    const float SecondsToSeeSymbols = 0.3f, SecondsBetweenCalls = 0.2f, SecondsAfterChoice = 0.2f;

    readonly BirthdaySlotMachine machine = (BirthdaySlotMachine)SlotMachine.Current;

    BirthdayPartyWildMultiplierPanel Panel => Widget<BirthdayPartyWildMultiplierPanel>();

    public override void OnReelLanded(Reel reel)
    {
        if (machine.spinType != SpinType.FREESPIN) return;

        foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_WILD))
        {
            WinBoxes.Instance?.AddWinBox(reel.reelNumber, row, 0, Color.Clear, false, -1, true, true);
            BirthdayPartyWildMultiplierPanel.wildRevealed.Raise();
        }
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols() => AwaitMultiplier();

    // the symbols that have won the round are lit by then
    public override IEnumerator PostspinAnimsAfterTallySymbols() => machine.freespinFeatureTriggered ? ShowBirthdayPartyChoice() : base.PostspinAnimsAfterTallySymbols();

    // the amount of a win would give its multiplier away, and the next spin would stop the glow before it has settled
    IEnumerator AwaitMultiplier()
    {
        while (machine.creditWinningsMult > 1 && Panel.IsRolling) yield return null;
    }

    static IEnumerator ShowBirthdayPartyChoice()
    {
        if (Round.GetFreeSpinWindow<BirthdayPartyChoiceSelection>() is not { } birthdayPartyChoice)
        {
            Log.Error("No BirthdayPartyChoiceSelection is among the free-spin windows; the round is played with the set that was drawn.");
            yield break;
        }

        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        yield return Wait.Seconds(SecondsToSeeSymbols);
        birthdayPartyChoice.Reopen();

        // it is asked for again should the queue drop it unanswered
        while (!birthdayPartyChoice.isAnswered)
        {
            AbstractWindowsManager.Instance?.AddToQueue(birthdayPartyChoice.Object);
            yield return Wait.Seconds(SecondsBetweenCalls);
        }
        while (birthdayPartyChoice.Object.ActiveSelf) yield return null;
        yield return Wait.Seconds(SecondsAfterChoice);
    }
}

/// <summary>Offers the three feature sets, or the one that chance has drawn.</summary>
public sealed class BirthdayPartyChoiceSelection : Component
{
    const float SecondsShown = 1;

    public RoundOffer[] choiceButtons = [];
    public Button randomPick;

    public bool isAnswered { get; private set; }

    static BirthdaySlotMachine Machine => (BirthdaySlotMachine)SlotMachine.Current;

    public void Reopen() => isAnswered = false;

    protected override void OnEnable()
    {
        foreach (var (set, button) in choiceButtons.Index()) button.Offer(Machine.spinCounts[set], Machine.wildMultipliersValues[set]);
        randomPick.interactable = Get<Panel>()!.interactable = !isAnswered;
        if (isAnswered) CallLater(nameof(Hide), 0);
    }

    public void onChoiceClicked(int chosenIndex)
    {
        if (isAnswered) return;
        isAnswered = true;
        randomPick.interactable = Get<Panel>()!.interactable = false;
        Machine.SelectFeatureSet(chosenIndex);
        RoundOffer.PointAt(choiceButtons, chosenIndex);
        choiceButtons[chosenIndex].Celebrate();
        CallLater(nameof(Hide), SecondsShown);
    }

    public void onRandomPickClicked() => onChoiceClicked(Machine.selectedFeatureSet);

    void Hide() => Object.SetActive(false);
}
