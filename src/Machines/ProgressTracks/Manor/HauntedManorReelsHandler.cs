using System.Collections;

namespace Brightwin.Machines;

/// <summary>Makes a round of the spins that lockets win, which come without the trigger of free spins.</summary>
public sealed class HauntedManorReelsHandler : MachineReelsHandler
{
    const float SecondsOfLockets = 0.75f;

    readonly HauntedManorSlotMachine machine = (HauntedManorSlotMachine)SlotMachine.Current;

    bool IsItemCollect => machine.featureMode == HauntedManorSlotMachine.FeatureMode.ItemCollect;

    /// <summary>The lockets' round has no starting count from which it could be played again.</summary>
    public override bool OffersReplay => !IsItemCollect;

    public override string StartText(int spins) => Localization.Localize(IsItemCollect ? "manor_item_collect" : "manor_spirit_collect");

    // what the lines win comes only when the lockets have been seen, as it does with the spirits
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine.minigameFeatureTriggered) yield return Wait.Seconds(SecondsOfLockets);
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (!machine.minigameFeatureTriggered || machine.freespinFeatureTriggered) yield break;
        SlotsEngine.Instance.CancelSpinInvoke();
        Round.ShowFreeSpinWindow();
    }
}
