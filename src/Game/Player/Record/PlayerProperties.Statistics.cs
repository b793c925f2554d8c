/*
 * Keeps the player's running totals of spins, bets, wins and bonuses, and works out averages and
 * return rates from them. The totals are read in LoadFromLocal and written by Save only when the
 * save is full; the ratios are computed at each read and not stored.
 */
namespace Brightwin;

public sealed partial class PlayerProperties
{
    [Stored("pp_total_spins")] public decimal TotalSpins;
    [Stored("pp_paid_spins")] public decimal PaidSpins;
    [Stored("pp_total_spent")] public decimal TotalSpent;
    [Stored("pp_average_normalized_bet")] public decimal AverageNormalizedBet;
    [Stored("pp_total_won")] public decimal TotalWon;
    [Stored("pp_freespin_won")] public decimal FreespinWon;
    [Stored("pp_big_wins")] public decimal BigWins;
    [Stored("pp_freespin_feature_hits")] public decimal FreespinFeatureHits;
    [Stored("pp_jackpot_wins")] public decimal JackpotWins;
    [Stored("pp_tournaments_wins")] public decimal TournamentWins;
    [Stored("pp_credits_purchas")] decimal credits_purchased;

    [Stored("pp_total_multWheel_Wins")] public decimal TotalMultiplierWheelWinnings;
    [Stored("pp_total_multWheel_Spins")] public int TotalMultiplierWheelSpins;
    [Stored("pp_received_donation")] public bool ReceivedNewbDonation;
    [Stored("pp_num_donations_collected", AsText = true)] public int NumDonationsCollected;
    [Stored("pp_total_luck_taps", AsText = true)] public int TotalLuckTaps;
    [Stored("pp_total_videos_watched")] public int TotalVideosWatched;
    /// <summary>
    /// Encode sends the count of PlayStatistics as nrng_times, not this one.
    /// </summary>
    [Stored("pp_total_nrng_times")] public int TotalNRNGTimes;

    /// <summary>Credits bought and not spent yet; never below 0.</summary>
    public decimal CreditsPurchased
    {
        get => credits_purchased;
        set => credits_purchased = Math.Max(0, value);
    }

    /// <summary>
    /// Decimal division by zero throws, hence 0 before the first paid spin. 1000 spent over 3 spins
    /// gives 333.3; a midpoint goes to the even digit, so 0.25 gives 0.2.
    /// </summary>
    public decimal AverageBet => PaidSpins == 0 ? 0 : Math.Round(TotalSpent / PaidSpins, 1);

    /// <summary>
    /// A fraction, not a percentage: 950 won of 1000 spent gives 0.95.
    /// </summary>
    public decimal RTP => TotalSpent == 0 ? 0 : Math.Round(TotalWon / TotalSpent, 4);

    /// <summary>
    /// Divides by the whole spending, as RTP does, so the two can be compared directly.
    /// </summary>
    public decimal FreespinRTP => TotalSpent == 0 ? 0 : Math.Round(FreespinWon / TotalSpent, 4);
}
