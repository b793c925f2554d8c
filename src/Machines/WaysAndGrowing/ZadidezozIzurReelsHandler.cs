using System.Collections;
using static Brightwin.Machines.ZadidezozIzurSlotMachine;

namespace Brightwin.Machines;

/// <summary>Draws the middle reels out like bellows, and lets the player choose his free spins before the spin is paid out.</summary>
public sealed class ZadidezozIzurReelsHandler() : GrowingReelsHandler(LowestHeight, TallestHeight)
{
    /// <summary>By height. A lower board has larger symbols, yet every further row makes it taller.</summary>
    readonly float[] zooms = [1.66f, 1.37f, 1.16f, 1];

    static ZadidezozIzurSlotMachine Machine => (ZadidezozIzurSlotMachine)SlotsEngine.Instance.machine;

    protected override int DrawnHeight => Machine.midReelsHeight;

    protected override int ChancesAt(int height) => WaysAt(height);

    protected override BoardForm FormAt(int height) =>
        new([.. Enumerable.Range(0, Machine.numberOfReels).Select(reel => RowsOnReel(reel, height))], zooms[height - LowestHeight]);

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (!Machine.awaitsChoice) yield break;
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        yield return Wait.Seconds(0.8f);

        // it is asked for again should the queue drop it unanswered
        var window = Widget<BundleChoiceWindow>().Object;
        while (Machine.awaitsChoice || window.ActiveSelf)
        {
            AbstractWindowsManager.Instance?.AddToQueue(window);
            yield return Wait.Seconds(0.2f);
        }
    }
}
