using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the wilds that the machine names grow over their reels, and announces each spin for which those are held.</summary>
public abstract class ExpandingWildsReelsHandler : MachineReelsHandler
{
    const float SecondsToGrow = 0.5f;

    protected readonly SlotMachine machine = SlotMachine.Current;
    protected ExpandingWildHandler expandingWildHandler;

    protected abstract bool IsHeld(int reel);

    /// <summary>Whether a reel's symbols are drawn anew from the result once the wilds have grown.</summary>
    protected virtual bool IsRedrawn(int reel) => machine.reelsExpanding[reel];

    public override void Init() => expandingWildHandler = ReelsEffectsManager.Instance!.SetupExpandingWildHandler();

    public override IEnumerator OnSpinStart()
    {
        for (var reel = 0; reel < machine.numberOfReels; reel++)
            if (!IsHeld(reel)) expandingWildHandler.HideWithReel(reel);

        yield return null;
    }

    public override bool AnnouncesNextSpin => machine.NextToken() == SpinType.RESPIN || machine.freeGameRespin;

    public override void SpinStarted()
    {
        if (machine.spinType != SpinType.RESPIN && !machine.freeGameRespin) return;
        Widget<WildReSpinPopup>().ShowEffect();
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin);
    }

    public override void RespinsEnded() => Widget<WildReSpinPopup>().HideEffect();

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        var growing = Array.FindAll(reelsManager.reels, reel => machine.reelsExpanding[reel.reelNumber]);
        foreach (var reel in growing) expandingWildHandler.ExpandSymbol(reel.reelNumber, machine.rowToExpandFrom[reel.reelNumber]);
        if (growing.Length > 0) yield return Wait.Seconds(SecondsToGrow);

        foreach (var reel in reelsManager.reels)
            if (IsRedrawn(reel.reelNumber)) reel.UpdateNextSymbolStripSprites();
    }
}

/// <summary>The wild reels of a series keep their light until its last spin has been shown.</summary>
public sealed class RadizevazReelsHandler : ExpandingWildsReelsHandler
{
    protected override bool IsHeld(int reel) => machine.reelsLocked[reel];

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (!machine.HasWonSpins) expandingWildHandler.HideAllEnergyBG();
        yield return null;
    }
}

/// <summary>The two stacks are held cell by cell, and stand as tall wilds meanwhile.</summary>
public sealed class VuzazEradazReelsHandler : ExpandingWildsReelsHandler
{
    protected override bool IsHeld(int reel) => machine.symbolsLocked[reel, 0];

    protected override bool IsRedrawn(int reel) =>
        base.IsRedrawn(reel) || (machine.spinType == SpinType.FREESPIN && HeldWildsSlotMachine.wildReels.Contains(reel));
}
