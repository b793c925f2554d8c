using System.Globalization;
using System.Text;

namespace Brightwin;

/// <summary>The wedges of one version of the bonus wheel: what each pays, and how often it comes.</summary>
public sealed class BonusWheelLayout
{
    public const int Versions = 5;

    readonly RandomSet bonusWheelRoller = new() { replacement = true };

    public BonusWheelLayout(int version)
    {
        Version = version;
        var shares = version switch
        {
            2 => Economy.GetBonusWheelDefaultValuesV2(),
            3 => Economy.GetBonusWheelDefaultValuesV3(),
            5 => Economy.GetBonusWheelDefaultValuesV5(),
            _ => Economy.GetBonusWheelDefaultValues(),
        };
        var order = version switch
        {
            2 => Array.ConvertAll(Economy.GetBonusWheelDefaultArrangementV2(), place => place - 1),
            5 => Array.ConvertAll(Economy.GetBonusWheelDefaultArrangementV5(), place => place - 1),
            _ => Shuffled(shares.Length),
        };
        var weights = version is 2 or 5 ? Economy.GetBonusWheelDefaultWeightsV2() : null;

        bonusWheelValues = Array.ConvertAll(order, share => shares[share] * CreditPacks.First);
        for (var wedge = 0; wedge < order.Length; wedge++) bonusWheelRoller.add(wedge, weights?[order[wedge]] ?? 1);
    }

    public int Version { get; }

    /// <summary>Credits, by wedge.</summary>
    public IReadOnlyList<decimal> bonusWheelValues { get; }

    /// <summary>Draws a wedge.</summary>
    public int spinBonusWheel() => bonusWheelRoller.roll();

    /// <summary>How many different amounts are higher: 0 for the best one.</summary>
    public int GetGradeIndexFromValue(decimal amount) => bonusWheelValues.Distinct().Count(other => other > amount);

    static int[] Shuffled(int count)
    {
        var bag = new RandomSet();
        bag.addIntRange(0, count - 1);
        return [.. bag.stream(count)];
    }
}

/// <summary>For staff: draws from the live wheel many times and reports how often each wedge came. Nothing is spent or paid.</summary>
public static class BonusWheelSampler
{
    /// <summary>The wheel that was sampled, with the hits of its wedges. The server may put another in its place.</summary>
    static readonly PerGame<(BonusWheelLayout? Wheel, OrderedDictionary<int, int> Hits)> sample = new(() => (null, []));

    public static string CurrentSample
    {
        get
        {
            var (wheel, hitsOf) = sample.Value;
            var totalSpins = hitsOf.Values.Sum();
            if (totalSpins == 0) return "not sampled";

            var report = new StringBuilder($"Total Spins Spun: {totalSpins}\n");
            foreach (var (wedge, hits) in hitsOf)
                report.Append(CultureInfo.InvariantCulture, $"amount {wheel!.bonusWheelValues[wedge]:#,##0} = {100f * hits / totalSpins:G7}%\n");
            return report.ToString();
        }
    }

    /// <summary>Adds to the draws so far; another wheel begins anew.</summary>
    public static void SampleBonusWheel(int spins)
    {
        if (BonusWheelManager.Instance is not { Layout: var layout }) return;
        if (sample.Value.Wheel != layout) sample.Value = (layout, new(layout.bonusWheelValues.Select((_, wedge) => KeyValuePair.Create(wedge, 0))));
        var hits = sample.Value.Hits;
        for (var i = 0; i < spins; i++)
        {
            var wedge = layout.spinBonusWheel();
            hits[wedge] = hits.GetValueOrDefault(wedge) + 1;
        }
    }

    /// <summary>The next sample lists the wedges in the order in which they come.</summary>
    public static void ResetSampling() => sample.Value = (BonusWheelManager.Instance?.Layout, []);
}
