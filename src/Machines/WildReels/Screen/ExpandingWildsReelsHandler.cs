using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the wilds that the machine names grow over their reels, and announces each spin for which those are held.</summary>
public abstract class ExpandingWildsReelsHandler : MachineReelsHandler
{
    const float SecondsToGrow = 0.5f;

    protected readonly SlotMachine machine = SlotsEngine.Instance.machine;
    protected ExpandingWildHandler expandingWildHandler;

    protected abstract bool IsHeld(int reel);

    public override void Init() => expandingWildHandler = ReelsEffectsManager.Instance!.SetupExpandingWildHandler();

    public override void ClearUIForRespin() => expandingWildHandler.HideAll();

    public override IEnumerator OnSpinStart()
    {
        for (var reel = 0; reel < machine.numberOfReels; reel++)
            if (!IsHeld(reel)) expandingWildHandler.Hide(reel);

        yield return null;
    }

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
        if (growing.Length == 0) yield break;

        foreach (var reel in growing) expandingWildHandler.ExpandSymbol(reel.reelNumber, machine.rowToExpandFrom[reel.reelNumber]);
        yield return Wait.Seconds(SecondsToGrow);
        foreach (var reel in growing) reel.UpdateNextSymbolStripSprites();
    }
}

/// <summary>The wild reels of a series keep their light until its last spin has been shown.</summary>
public sealed class RadizevazReelsHandler : ExpandingWildsReelsHandler
{
    protected override bool IsHeld(int reel) => machine.reelsLocked[reel];

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (machine.NextToken() is not (SpinType.RESPIN or SpinType.FREESPIN)) expandingWildHandler.HideAllEnergyBG();
        yield return null;
    }
}

/// <summary>The two stacks are held cell by cell, and stand as tall wilds meanwhile.</summary>
public sealed class VuzazEradazReelsHandler : ExpandingWildsReelsHandler
{
    protected override bool IsHeld(int reel) => machine.symbolsLocked[reel, 0];
}
