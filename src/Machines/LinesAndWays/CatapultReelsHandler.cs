using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the covers over the reels follow the stage of the free spins.</summary>
public sealed class CatapultReelsHandler : MachineReelsHandler
{
    const float SecondsToOpen = 1.6f;

    readonly CatapultSlotMachine machine = (CatapultSlotMachine)SlotMachine.Current;
    CatapultReelEffectHandler catapultReelEffectHandler;
    int seenSets;

    public override int LastReel => machine.reelsInPlay - 1;

    public override void Init() => catapultReelEffectHandler = ReelsEffectsManager.Instance!.SetupEffects<CatapultReelEffectHandler>();

    public override void ClearUIForRespin() => catapultReelEffectHandler.SetState(machine.cannonSets);

    public override void OnReelLanded(Reel reel) => catapultReelEffectHandler.FinishReveal(reel.reelNumber);

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        yield return null;

        // the last free spin's wins on the opened reels must be seen before those are covered again
        if (machine.cannonSets > 0) catapultReelEffectHandler.SetState(machine.cannonSets);
    }

    /// <summary>A gate that opens has its time before the sum of the spin.</summary>
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        var opens = machine.cannonSets > Math.Max(seenSets, 1);
        seenSets = machine.cannonSets;
        if (!opens) yield break;

        // the new reel comes into play with the next spin: a symbol on it that fits would seem to lengthen the win
        LinesManager.Instance?.EndAtReel(LastReel - 1);
        yield return Wait.Seconds(SecondsToOpen);
    }

    public override IEnumerator OnSpinStart()
    {
        LinesManager.Instance?.ResetLinesPosition();
        if (!machine.bonusCounts) catapultReelEffectHandler.EndCollecting();
        yield return null;
    }

    // on the reels that stay open the last free spin's wins go on to shine
    public override void CloseRound()
    {
        for (var reel = LastReel + 1; reel < machine.numberOfReels; reel++) WinBoxes.Instance?.HideAllOnColumn(reel, finalClear: true);
        catapultReelEffectHandler.SetState(0);
        base.CloseRound();
    }
}
