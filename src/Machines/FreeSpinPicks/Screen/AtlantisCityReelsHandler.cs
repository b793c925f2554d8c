using System.Collections;

namespace Brightwin.Machines;

/// <summary>Opens a chest before the round, collects the stars during it, and pays them one by one before its results.</summary>
public sealed class AtlantisCityReelsHandler : MachineReelsHandler
{
    readonly AtlantisSlotMachine machine = (AtlantisSlotMachine)SlotMachine.Current;

    public override bool HasPrizeSelection => true;

    public override bool ShowsCoinStacks => machine.bigWin || machine.finalCreditPayout > machine.finalFreespinExtraBonus;

    public override decimal WinToldLater => machine.finalFreespinExtraBonus > 0 ? Stars.StarsLeftToAdd * machine.PayOfStar : 0;

    AtlantisCityStarsBonus Stars => Widget<AtlantisCityStarsBonus>();

    public override void RoundStarted() => Stars.Show();

    public override IEnumerator BeforeResults() => Stars.PlayAllBonusAnimation();
}
