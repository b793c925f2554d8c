namespace Brightwin.Machines;

/// <summary>The one feature of a factory game: it watches the stopped board, and answers with further spins.</summary>
public abstract class ZidazirFeature(ZidazirFactorySlotMachine owner)
{
    public abstract ZidazirFeatureType type { get; }

    /// <summary>What its spins return, as a share of what the paid spins do, where that was measured.</summary>
    public virtual decimal rtpContribMult => 0;

    /// <summary>Whether the spins that it has granted are being played.</summary>
    [field: Remembered] public bool IsRunning { get; protected set; }

    /// <summary>Whether a symbol of the drawn board will start it, though no line has matched.</summary>
    public virtual bool IsSureToStart => false;

    /// <summary>Whether a symbol that doesn't belong to the result may lie there: it might cover the one that starts the feature.</summary>
    public virtual bool TakesIdleSymbol(int reel, int row) => !IsSureToStart;

    protected ZidazirFactorySlotMachine machine => owner;

    // bonus and tournament spins may wait behind the respins, and are no part of the feature
    protected bool RespinFollows => machine.NextToken() == SpinType.RESPIN;

    protected static bool IsForced => SlotsEngine.Instance.debugForceMinigame;

    /// <summary>Before each draw of the board.</summary>
    public virtual void Prep() { }

    /// <summary>After each draw, before the lines are judged.</summary>
    public virtual void Detect() { }

    /// <summary>The lines of the board have been judged.</summary>
    public virtual void Tally() { }

    /// <summary>The reels have stopped.</summary>
    public abstract void Actuate();

    /// <summary>The payout of the spin is known.</summary>
    public virtual void FinalizePayout() { }

    public abstract MachineFeature[] Declare();

    public sealed override string ToString() => GetType().Name;

    protected void GrantRespins(int count)
    {
        machine.InsertToken(SpinType.RESPIN, machine.spinBetLevel, count);
        if (machine.sampling) machine.sampleMG.PriTrigs++;
    }

    /// <summary>How many lines have matched a combination that starts the feature.</summary>
    internal int LinesThatTrigger()
    {
        var lines = 0;
        foreach (var won in machine.linePayouts) lines += won?.trigger == type ? 1 : 0;
        return lines;
    }

    protected bool ComesOrIsForced(int percent) => (RandomSet.singleInRange(0, 99) < percent && !machine.mustLose) || IsForced;
}
