namespace Brightwin;

/// <summary>The rules of the card gamble. A card is the bit of its suit, a choice the bits of all suits that win.</summary>
public static class DoubleUpState
{
    public const int SPADE = 1, HEART = 2, CLUB = 4, DIAMOND = 8, BLACK = SPADE | CLUB, RED = HEART | DIAMOND;
    public const int ColourFactor = 2, SuitFactor = 4;

    /// <summary>A player who has won more than this share of the bets of a kind has to win each card twice.</summary>
    public const float TwoMaxRatio = 0.45f, FourMaxRatio = 0.22f;

    static readonly PerGame<decimal> lastAward = new(0);
    static readonly PerGame<bool> alwaysWins = new(false);
    static readonly PerGame<List<int>> drawn = new(() => []);
    static readonly PerGame<RandomSet> deck = new(() => Fill(new() { replacement = true }));

    /// <summary>The win that the player may put at stake; it lies in the balance until then.</summary>
    public static decimal last_awarded_amount { get => lastAward.Value; set => lastAward.Value = value; }

    /// <summary>For staff: every draw wins.</summary>
    public static bool cheat { get => alwaysWins.Value; set => alwaysWins.Value = value; }

    /// <summary>All cards drawn since the game was started.</summary>
    public static List<int> cardList => drawn.Value;

    /// <summary>The deck: the place of each suit's bit.</summary>
    static RandomSet randomChances => deck.Value;

    public static void CheatToggle() => cheat = !cheat;

    /// <summary>Lays out a whole deck.</summary>
    public static void reset()
    {
        randomChances.clear();
        Fill(randomChances);
    }

    public static int AnyCard() => 1 << randomChances.roll();

    /// <summary>Draws a card, and stores what has become of the stake before anybody sees it.</summary>
    public static int draw(int choice)
    {
        var (counts, stake) = (DoubleUpCounts.Current, DoubleUpStake.Current);
        var is2X = choice is BLACK or RED;
        ref var bets = ref is2X ? ref counts.DoubleUp2XTotal : ref counts.DoubleUp4XTotal;
        ref var wins = ref is2X ? ref counts.DoubleUp2XWins : ref counts.DoubleUp4XWins;

        bets++;
        var card = AnyCard();
        if ((float)wins / (float)bets > (is2X ? TwoMaxRatio : FourMaxRatio) && Wins(card, choice)) card = AnyCard();
        if (cheat) card = choice switch { BLACK => SPADE, RED => HEART, _ => choice };
        cardList.Add(card);

        if (Wins(card, choice))
        {
            stake.amount *= is2X ? ColourFactor : SuitFactor;
            NotificationCenter.Post(News.OnDoubleUpWon);
            wins++;
        }
        else stake.amount = 0;

        CountChoice(counts, choice);
        AccumulateCardResult(counts, card);
        App.Player.SaveState(true);
        return card;
    }

    /// <summary>A spin's win is the next stake; respins and free spins add to it.</summary>
    internal static void RunDoubleUpSystem(SlotsEngine engine, SlotMachine machine) => last_awarded_amount = machine.spinType switch
    {
        SpinType.NORMAL => machine.finalCreditPayout,
        SpinType.RESPIN or SpinType.FREESPIN => last_awarded_amount + machine.finalCreditPayout,
        _ => 0,
    };

    static RandomSet Fill(RandomSet cards)
    {
        cards.addIntRange(0, 3);
        return cards;
    }

    static bool Wins(int card, int choice) => (card & choice) != 0;

    static void CountChoice(DoubleUpCounts counts, int choice)
    {
        switch (choice)
        {
            case BLACK: counts.timesBlack++; break;
            case RED: counts.timesRed++; break;
            case SPADE: counts.timesSpade++; break;
            case HEART: counts.timesHeart++; break;
            case CLUB: counts.timesClub++; break;
            default: counts.timesDiamond++; break;
        }
    }

    static void AccumulateCardResult(DoubleUpCounts counts, int card)
    {
        if (Wins(card, BLACK)) counts.resultsBlack++;
        else counts.resultsRed++;

        switch (card)
        {
            case SPADE: counts.resultsSpade++; break;
            case HEART: counts.resultsHeart++; break;
            case CLUB: counts.resultsClub++; break;
            default: counts.resultsDiamond++; break;
        }
    }
}
