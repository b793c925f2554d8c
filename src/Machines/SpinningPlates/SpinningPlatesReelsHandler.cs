using System.Collections;

namespace Brightwin.Machines;

/// <summary>Stands the acrobat on each wild reel, and sounds plates and bonus symbols as they land.</summary>
public sealed class SpinningPlatesReelsHandler : MachineReelsHandler
{
    const float SecondsToWilds = 0.3f;
    const int RowToGrowFrom = 1;

    readonly SpinningPlatesSlotMachine machine = (SpinningPlatesSlotMachine)SlotMachine.Current;
    ExpandingWildHandler expandingWildHandler;

    public override void Init() => expandingWildHandler = ReelsEffectsManager.Instance!.SetupExpandingWildHandler();

    public override IEnumerator OnSpinStart()
    {
        for (var reel = 0; reel < machine.numberOfReels; reel++)
            if (!machine.IsWildReel(reel)) expandingWildHandler.HideWithReel(reel);

        yield return Wait.Seconds(SecondsToWilds);

        for (var reel = 0; reel < machine.numberOfReels; reel++)
            if (machine.IsWildReel(reel) && !expandingWildHandler.IsShowing(reel)) expandingWildHandler.ExpandSymbol(reel, RowToGrowFrom);
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        // the row that wins a pot runs through the wild reels too
        if (machine.jackpotHit) expandingWildHandler.HideAll();
        return base.PostspinAnimsBeforTallySymbols();
    }

    public override void OnReelStop(int reelNumber)
    {
        if (GetNumberOfSymbolInStoppedReel(reelNumber, SlotMachine.SYMBOL_FREESPIN) > 0) PlayLanding("bonusSymbol");
        if (GetNumberOfSymbolInStoppedReel(reelNumber, SlotMachine.SYMBOL_MINIGAME) > 0) PlayLanding("WildStack");

        var isLast = reelNumber == machine.numberOfReels;
        var bonusSymbols = GetNumberOfSymbolInReels(reelNumber, SlotMachine.SYMBOL_FREESPIN);
        // the third can only come on the last reel
        if (bonusSymbols == 2 && !isLast && !machine.IsWildReel(LastReel)) BeginTension("bonusAnticipation");
        else if (bonusSymbols > 2) EndTension(isLast ? "bonusWin" : "bonusObtained");
    }
}
