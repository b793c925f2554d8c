namespace Brightwin.Machines;

/// <summary>A machine on which three, four or five bonus symbols anywhere bring 7, 10 or 15 free spins with strips of their own.</summary>
public abstract class ScatteredBonusSlotMachine : SlotMachine
{
    protected override int freespinReelData => 1;

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        if (freespinsGained > 0) freespinsGained = numFreespinSymbols switch { 3 => 7, 4 => 10, _ => 15 };
    }

    protected override void InitReelSpinModifiers()
    {
        base.InitReelSpinModifiers();
        AnticipateLines(11, 3, 3);
    }

    // a bonus symbol must not cover a scatter that has paid
    protected override void AddNearMisses()
    {
        if (scatterCreditValue == 0) AddFreespinNearMissToLoss();
    }

    protected override void SetFreespinNearMiss() => AddBonusSymbols([0, 1], 2);

    public override void AddFreespinScatter() => AddBonusSymbols([0, 1, 2], numberOfReels);
}
