/*
 * Connects the birthday machine with its multiplier panel and its window for choosing free spins.
 * Wilds that land in a free spin raise an event for the panel, and the tally waits while the panel
 * rolls a multiplier above 1. After a trigger, OpenRound reopens the choice, OfferChoice queues
 * its window, and AwaitsChoice stays true until a click is taken.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the player choose his free spins, and tells the panel of the wilds that land in them.</summary>
public sealed class BirthdayPartyReelsHandler : AddedSpinsReelsHandler
{
    readonly BirthdaySlotMachine machine = (BirthdaySlotMachine)SlotMachine.Current;

    BirthdayPartyWildMultiplierPanel Panel => Widget<BirthdayPartyWildMultiplierPanel>();

    BirthdayPartyChoiceSelection Choice => Widget<BirthdayPartyChoiceSelection>();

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

    // the amount of a win would give its multiplier away, and the next spin would stop the glow before it has settled
    IEnumerator AwaitMultiplier()
    {
        while (machine.creditWinningsMult > 1 && Panel.IsRolling) yield return null;
    }

    public override void OpenRound()
    {
        // Forgets the answer given for an earlier round; otherwise AwaitsChoice would be false at
        // once.
        if (machine.freespinFeatureTriggered) Choice.Reopen();
        base.OpenRound();
    }

    public override bool AwaitsChoice => machine.freespinFeatureTriggered && !Choice.isAnswered;

    public override void OfferChoice() => AbstractWindowsManager.Instance?.AddToQueue(Choice.Object);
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
        // Buttons are matched to feature sets by position, so their order must be that of
        // spinCounts and wildMultipliersValues.
        foreach (var (set, button) in choiceButtons.Index()) button.Offer(Machine.spinCounts[set], Machine.wildMultipliersValues[set]);
        randomPick.interactable = Get<Panel>()!.interactable = !isAnswered;
        if (isAnswered) CallLater(nameof(Hide), 0);
    }

    public void onChoiceClicked(int chosenIndex)
    {
        // The window stays up for a second after the choice, and further clicks in that time must
        // not change it.
        if (isAnswered) return;
        isAnswered = true;
        randomPick.interactable = Get<Panel>()!.interactable = false;
        // The choice is handed over as a callback, so the engine decides when the machine takes
        // it.
        SlotsEngine.Instance.ChooseAfterSpin(() => Machine.SelectFeatureSet(chosenIndex));
        RoundOffer.PointAt(choiceButtons, chosenIndex);
        choiceButtons[chosenIndex].Celebrate();
        CallLater(nameof(Hide), SecondsShown);
    }

    /// <summary>
    /// Draws nothing itself: it confirms the set that the machine already has selected.
    /// </summary>
    public void onRandomPickClicked() => onChoiceClicked(Machine.selectedFeatureSet);

    void Hide() => Object.SetActive(false);
}
