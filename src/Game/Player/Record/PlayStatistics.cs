namespace Brightwin;

/// <summary>What the player has played so far, on all machines together.</summary>
public sealed class PlayStatistics : StoredRecord<PlayStatistics>
{
    [Stored("pp_total_spins")] public decimal TotalSpins;
    [Stored("pp_paid_spins")] public decimal PaidSpins;
    [Stored("pp_total_spent")] public decimal TotalSpent;
    [Stored("pp_average_normalized_bet")] public decimal AverageNormalizedBet;
    [Stored("pp_total_won")] public decimal TotalWon;
    [Stored("player_biggest_win")] public decimal biggest_win;
    [Stored("pp_freespin_won")] public decimal FreespinWon;
    [Stored("pp_big_wins")] public decimal BigWins;
    [Stored("pp_freespin_feature_hits")] public decimal FreespinFeatureHits;
    [Stored("pp_jackpot_wins")] public decimal JackpotWins;
    [Stored("pp_total_luck_taps", AsText = true)] public int TotalLuckTaps;

    /// <summary>How often a high balance has begun to bring a player who buys nothing bad luck.</summary>
    [Stored("pp_total_nrng_times")] public int TotalNRNGTimes;

    public decimal AverageBet => PaidSpins == 0 ? 0 : Math.Round(TotalSpent / PaidSpins, 1);

    public decimal RTP => TotalSpent == 0 ? 0 : Math.Round(TotalWon / TotalSpent, 4);

    public decimal FreespinRTP => TotalSpent == 0 ? 0 : Math.Round(FreespinWon / TotalSpent, 4);
}
