namespace Brightwin.Machines;

/// <summary>A machine whose mini game is the prize wheel. The wedge is drawn with the board, and paid with the spin.</summary>
public abstract class PrizeWheelSlotMachine : SlotMachine
{
    /// <summary>The wedges in total bets, clockwise; all are equally likely.</summary>
    public abstract IReadOnlyList<int> WheelPrizes { get; }

    /// <summary>The wedge that the last triggering board has won.</summary>
    public int WheelIndex { get; private set; }

    /// <summary>What a wedge adds to this spin, with the multiplier of its free spins.</summary>
    public decimal WheelCredits(int wedge) => PlainCredits(wedge) * creditWinningsMult;

    protected override IEnumerable<MachineFeature> DeclareFeatures() =>
    [
        .. base.DeclareFeatures(),
        new("free-wheel", () => minigameFeatureTriggered && spinType == SpinType.FREESPIN) { Inside = "free-spins" },
    ];

    protected override void TallyMinigameFeature()
    {
        base.TallyMinigameFeature();
        if (!minigameFeatureTriggered) return;
        WheelIndex = RandomSet.singleInRange(0, WheelPrizes.Count - 1);
        minigameCreditValue = PlainCredits(WheelIndex);
    }

    decimal PlainCredits(int wedge) => WheelPrizes[wedge] * spinBetLevel * scatterPayoutMult;
}
