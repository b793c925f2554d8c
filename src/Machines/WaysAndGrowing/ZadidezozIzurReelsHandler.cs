using static Brightwin.Machines.ZadidezozIzurSlotMachine;

namespace Brightwin.Machines;

/// <summary>Draws the middle reels out like bellows, and lets the player choose his free spins.</summary>
public sealed class ZadidezozIzurReelsHandler() : GrowingReelsHandler(LowestHeight, TallestHeight)
{
    /// <summary>By height. A lower board has larger symbols, yet every further row makes it taller.</summary>
    readonly float[] zooms = [1.74f, 1.4f, 1.175f, 1.01f];

    /// <summary>Free spins leave the room of the upper bar.</summary>
    const float GrowthInRound = 1.14f, RiseInRound = 33, SecondsToGrow = 0.4f;

    static ZadidezozIzurSlotMachine Machine => (ZadidezozIzurSlotMachine)SlotMachine.Current;

    protected override int DrawnHeight => Machine.midReelsHeight;

    protected override int ChancesAt(int height) => WaysAt(height);

    protected override BoardForm FormAt(int height) =>
        new([.. Enumerable.Range(0, Machine.numberOfReels).Select(reel => RowsOnReel(reel, height))], zooms[height - LowestHeight]);

    /// <summary>The board of the spin that has won the round may be a taller one.</summary>
    public override string StartText(int spins) => base.StartText(spins).Replace("{0}", Machine.BundleAt(Machine.bonusGameChoice).Rows.ToString());

    public override void RoundStarted() => Board.TakeRoom(GrowthInRound, RiseInRound, SecondsToGrow);

    public override void CloseRound()
    {
        Board.TakeRoom(1, 0, SecondsToGrow);
        base.CloseRound();
    }

    public override bool AwaitsChoice => Machine.awaitsChoice;

    public override void OfferChoice() => AbstractWindowsManager.Instance?.AddToQueue(Widget<BundleChoiceWindow>().Object);
}
