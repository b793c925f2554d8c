namespace Brightwin.Machines;

/// <summary>A hand of cards that never goes over 21: it stands before the card that would take it there.</summary>
/// <param name="Length">Cards that it has used.</param>
public readonly record struct CardHand(int Total, int Length)
{
    public const int Best = 21;
    public const string Ace = "01", Jack = "11";

    /// <summary>What an ace gains by counting 11.</summary>
    const int AceBoost = 10;

    /// <summary>The best hand that the cards make when they are taken in their order.</summary>
    public static CardHand Of(params ReadOnlySpan<string> cards)
    {
        var (total, length, isBoosted) = (0, 0, false);
        var lastBoosted = new CardHand(0, 0);
        foreach (var card in cards)
        {
            var value = ValueOf(card);
            if (total + value > Best)
            {
                if (!isBoosted) break;
                (total, isBoosted) = (total - AceBoost, false);
            }
            total += value;
            length++;
            if (!isBoosted && card == Ace && total + AceBoost <= Best) (total, isBoosted) = (total + AceBoost, true);
            if (isBoosted) lastBoosted = new(total, length);
            if (length == 2 && total == Best) break;
        }
        return lastBoosted.Total > total ? lastBoosted : new(total, length);
    }

    /// <summary>A card as one letter.</summary>
    public static char dispCard(string code) => int.TryParse(code, out var card) && card is >= 1 and <= 13 ? "0A23456789TJQK"[card] : '0';

    /// <summary>Codes run from "01" for the ace to "13" for the king.</summary>
    static int ValueOf(string card) => card[0] == '0' ? card[1] - '0' : 10;
}
