namespace Brightwin.Machines;

/// <summary>The rules that the machines of the Age series share: a fixed price and free spins on strips of their own.</summary>
public abstract class AgeSlotMachine : SlotMachine
{
    public override decimal betBaseMult => 50;

    public override decimal scatterPayoutMult => 1;

    internal static void SetDesignFigures(SlotMachine machine)
    {
        machine.hitrateAvg = 0.3754m;
        machine.freespinHitrate = 90.43m;
        machine.freespinRTP = 0.1042m;
        machine.minigameHitrate = 85.33m;
        machine.minigameRTP = 0.1271m;
    }

    protected override int freespinReelData => 3;

    public override void AddMinigameScatter() { }

    public override void AddFreespinScatter()
    {
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, [1, 2, 3], freespinSymbolsToTrigger);
    }
}
