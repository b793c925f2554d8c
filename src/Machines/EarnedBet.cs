using System.Text.Json.Serialization;

namespace Brightwin.Machines;

/// <summary>
/// The bet of a round whose pieces were found in several spins: the average of their bets. A piece weighs the less the more of them its
/// spin could have found. Otherwise the first spins, which find the most, would be worth a higher bet than they cost.
/// </summary>
public sealed class EarnedBet
{
    /// <summary>Can be divided by up to six.</summary>
    const int Weight = 60;

    [JsonInclude] decimal bets;
    [JsonInclude] int weights;

    public decimal Average => weights == 0 ? 0 : bets / weights;

    /// <param name="missing">Pieces that this spin could find.</param>
    public void Add(decimal bet, int missing) => (bets, weights) = (bets + bet * (Weight / missing), weights + Weight / missing);

    public void Clear() => (bets, weights) = (0, 0);
}
