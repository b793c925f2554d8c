namespace Brightwin.Machines;

/// <summary>Its four named prizes: two multiples of the bet, and two pots. A pot that isn't loaded stands at the Minor.</summary>
public sealed partial class ZuveRizudozaroSlotMachine
{
    const decimal MiniBets = 100, MinorBets = 500;

    /// <summary>Those that are yet to be paid, and what they are worth.</summary>
    readonly List<(ProgressiveJackpot Pot, decimal Worth)> wonPots = [];

    public decimal miniBonus => MiniBets * spinBetLevel;

    public decimal minorBonus => MinorBets * spinBetLevel;

    public decimal majorJackpot => ProgressiveJackpot.CC_Major?.TotalValue ?? minorBonus;

    public decimal grandJackpot => ProgressiveJackpot.CC_Grand?.TotalValue ?? minorBonus;

    /// <summary>The texts go by the bet that is selected, the amounts by that of the spin.</summary>
    public static string miniBonusText => AtSelectedBet(MiniBets);

    public static string minorBonusText => AtSelectedBet(MinorBets);

    public static string majorJackpotText => ProgressiveJackpot.CC_Major?.TotalText ?? minorBonusText;

    public static string grandJackpotText => ProgressiveJackpot.CC_Grand?.TotalText ?? minorBonusText;

    /// <summary>What a named prize pays now; 0 for any other. A pot starts anew, unless the spin is one of a sample.</summary>
    public decimal awardBonusOrJackpot(PrizeDisplay prize)
    {
        switch (prize)
        {
            case PrizeDisplay.MINI_BONUS_LABEL:
                return miniBonus;
            case PrizeDisplay.MINOR_BONUS_LABEL:
                return minorBonus;
            case PrizeDisplay.MAJOR_JACKPOT_LABEL:
                sample_MajorJackpotHits++;
                return Win(majorJackpot, ProgressiveJackpot.CC_Major);
            case PrizeDisplay.GRAND_JACKPOT_LABEL:
                sample_GrandJackpotHits++;
                return Win(grandJackpot, ProgressiveJackpot.CC_Grand);
            default:
                return 0;
        }
    }

    decimal Win(decimal worth, ProgressiveJackpot? pot)
    {
        if (sampling || pot is null) return worth;
        wonPots.Add((pot, worth));
        pot.StartAnewUnclaimed();
        return worth;
    }

    /// <summary>A collection is paid at its end, and lost when the program is killed before: its pots aren't.</summary>
    protected override void SetFinalPayout()
    {
        base.SetFinalPayout();
        if (NextToken() == SpinType.RESPIN) return;
        foreach (var (pot, worth) in wonPots) pot.ClaimPartnerJackpot(worth);
        wonPots.Clear();
    }

    static string AtSelectedBet(decimal bets) => (bets * SlotsEngine.betLevelSelection).InFull();
}
