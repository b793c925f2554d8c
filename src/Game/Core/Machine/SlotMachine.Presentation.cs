namespace Brightwin;

/// <summary>What the reels on the screen ask of single machines.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Rows that the machine shows in this spin, where the height of its board changes.</summary>
    public virtual int currentReelsHeight => numberOfRows;

    /// <summary>Spins left of a feature that dims what doesn't belong to it; below 0 while it doesn't run.</summary>
    public virtual int respinFeatureSpins => -1;

    /// <summary>Bonus symbols collected in the running round of free spins.</summary>
    public int accumulatedFreespinSymbols { get; protected set; }

    /// <summary>Credits and multiplier that come with the free spins, for the machines that let the player uncover them.</summary>
    public virtual decimal freespinPrize => 0;

    public virtual int freespinPrizeMult => 0;
}
