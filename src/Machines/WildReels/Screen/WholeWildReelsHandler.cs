using System.Collections;

namespace Brightwin.Machines;

/// <summary>Rolls a tall wild over each reel that is wild in a spin, as soon as the reels turn.</summary>
public abstract class WholeWildReelsHandler<T> : MachineReelsHandler where T : WholeWildReelsSlotMachine
{
    protected readonly T machine = (T)SlotMachine.Current;

    ExpandingColumnHandler columns;

    public override void Init() => columns = ReelsEffectsManager.Instance!.SetupExpandingColumnHandler();

    public override IEnumerator OnSpinStart()
    {
        for (var reel = 0; reel < machine.numberOfReels; reel++)
        {
            if (!machine.IsWildReel(reel)) columns.HideWithReel(reel);
            else if (!columns.IsShowing(reel)) columns.Show(reel, doFlip: false);
        }

        yield return null;
    }

    // the row that wins a pot runs through the wild reels too, and must be seen
    public override void OnReelLanded(Reel reel)
    {
        if (reel.RowsWith(SlotMachine.SYMBOL_WILD).Count() < machine.numberOfRows) columns.Hide(reel.reelNumber);
    }
}
