namespace Brightwin;

/// <summary>Bets that follow the balance: in some games the ladder is made of shares of what the player owns.</summary>
public static partial class Economy
{
    const decimal minBetPercentageBalance = 100, maxBetPercentageBalance = 100_000_000_000_000_000;

    static readonly IReadOnlyList<decimal> betPercentages = [0.02m, 0.03m, 0.045m, 0.1m, 0.25m, 0.45m, 1];

    static readonly PerGame<bool> usesPercentages = new(() => GameVariant.Current.percentageBets);
    static readonly PerGame<List<decimal>> percentageBets = new(() => []);

    public static ref bool usingPercentageBets => ref usesPercentages.Value;

    public static int getPercentageBetCount() => percentageBets.Value.Count;

    /// <summary>One of the bets that the balance gave when they were made last, ascending; 1 before that.</summary>
    public static decimal getPercentageBet(int index) => At(percentageBets.Value, index) ?? 1;

    /// <summary>
    /// Makes them anew, for the present balance and machine. The selected bet is always among them, and so is the one that the player
    /// has left since his last spin: his machine may have promised something for it.
    /// </summary>
    public static void recalcPercentageBets()
    {
        // a small balance on many lines would come to nothing, and a bet of nothing to free spins
        var bets = betPercentages.Select(share => Math.Max(1, GetBetFromPercentage(share, minBetPercentageBalance, maxBetPercentageBalance)));
        var selected = SlotsEngine.SelectedBet;
        percentageBets.Value = [.. bets.Append(selected).Append(SlotsEngine.Instance.knownBet ?? selected).Distinct().Order()];
    }

    /// <summary>A bet that costs this share of the balance, within these limits, in its two first digits.</summary>
    public static decimal GetBetFromPercentage(decimal percent, decimal minCreds, decimal maxCreds)
    {
        var bet = Math.Max(Math.Min(App.Player.credits, maxCreds), minCreds) * percent / SlotMachine.Current.betBaseMult;
        var scale = 1m;
        for (; bet >= 100; bet /= 10) scale *= 10;
        return decimal.Truncate(bet) * scale;
    }

    static decimal? At(List<decimal> ladder, int index) => ladder.Count == 0 ? null : ladder[Math.Clamp(index, 0, ladder.Count - 1)];
}
