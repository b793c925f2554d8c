namespace Brightwin.Machines;

/// <summary>Lets bonus and golden symbols be heard as their reels stop, and tells the ornaments when free spins are certain.</summary>
public sealed class VedozoVivivovReelsHandler : MachineReelsHandler
{
    public override void OnReelStop(int reelNumber)
    {
        var machine = SlotMachine.Current;
        var isLast = reelNumber == machine.numberOfReels;
        var missing = machine.freespinSymbolsToTrigger - GetNumberOfSymbolInReels(reelNumber, SlotMachine.SYMBOL_FREESPIN);
        if (missing == 1 && !isLast) BeginTension("bonusAnticipation");
        else if (missing <= 0)
        {
            EndTension(isLast ? "bonusWin" : "BonusObtained");
            NotificationCenter.Post("VedozoVivivovFreegameBonusTriggered");
        }
        if (GetNumberOfSymbolInStoppedReel(reelNumber, VedozoVivivovSlotMachine.SYMBOL_GOLDEN) > 0) PlayLanding("GoldenSymbol");
    }
}
