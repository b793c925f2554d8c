namespace Brightwin.Machines;

/// <summary>A machine whose bonus symbols stand on certain reels, and whose free spins need one on each of them.</summary>
public abstract class BonusReelsSlotMachine : SlotMachine
{
    readonly int[] bonusReels;
    readonly int freeSpins;
    readonly float tensionPerReel;

    /// <param name="tensionPerReel">While the bonus can still come, a reel spins longer by this times its number.</param>
    protected BonusReelsSlotMachine(int[] bonusReels, int freeSpins, float tensionPerReel)
    {
        (this.bonusReels, this.freeSpins, this.tensionPerReel) = (bonusReels, freeSpins, tensionPerReel);
        freespinSymbolsToTrigger = bonusReels.Length;
    }

    protected override void TallyFreespinFeature()
    {
        base.TallyFreespinFeature();
        if (freespinsGained > 0) freespinsGained = freeSpins;
    }

    /// <summary>By how much a reel spins longer while the bonus can still come; null for one that shows no tension.</summary>
    protected virtual float? TensionOf(int reel) => reel > 0 ? tensionPerReel * reel : null;

    protected override void SetNearHit()
    {
        foreach (var reel in bonusReels)
        {
            if (TensionOf(reel) is { } tension) AnticipateBonus(reel, tension);
            if (!ExciteSymbols(reel, SYMBOL_FREESPIN)) return;
        }
    }

    protected override void SetFreespinNearMiss() => AddBonusSymbols(bonusReels, bonusReels.Length - 1);

    public override void AddFreespinScatter() => AddBonusSymbols(bonusReels, bonusReels.Length);

    protected int RandomRow() => RandomSet.singleInRange(0, numberOfRows - 1);
}
