namespace Brightwin;

/// <summary>
/// Two wheels of twenty wedges that an economy carries as tables: one that multiplies, and its own bonus wheel in credits. In both
/// the first wedge is the great one, which comes about once in a thousand spins.
/// </summary>
public static partial class Economy
{
    sealed class Wheel
    {
        public readonly List<decimal> Values = [], Wedges = [];
        public readonly List<int> Weights = [];
        public RandomSet? Roller;
        public int ResultIndex;

        public void Fill(IReadOnlyList<decimal> values, IReadOnlyList<int> weights)
        {
            Values.Clear();
            Weights.Clear();
            Values.AddRange(values);
            Weights.AddRange(weights.Take(values.Count));
        }
    }

    const int WeightOfGreatWedge = 10, WeightOfOthers = 526;

    static readonly IReadOnlyList<decimal> defaultMultipliers = [10, 5, 4.5m, 4, 3.5m, 3.5m, 3, 3, 2.5m, 2.5m, 2.5m, 2, 2, 2, 2, 1.5m, 1.5m, 1.5m, 1.5m, 1.5m];

    static readonly IReadOnlyList<decimal> defaultCredits =
    [
        10_000_000, 750_000, 500_000, 250_000, 250_000, 200_000, 200_000, 200_000, 150_000, 150_000,
        150_000, 150_000, 100_000, 100_000, 100_000, 75_000, 75_000, 75_000, 50_000, 50_000,
    ];

    static readonly IReadOnlyList<int> defaultWeights = [WeightOfGreatWedge, .. Enumerable.Repeat(WeightOfOthers, defaultMultipliers.Count - 1)];

    static readonly PerGame<Wheel> multipliers = new(() => new());
    static readonly PerGame<Wheel> ownBonusWheel = new(MakeOwnBonusWheel);

    public static IReadOnlyList<decimal> multiplierWheelValues => multipliers.Value.Values;

    public static IReadOnlyList<int> multiplierWheelWeights => multipliers.Value.Weights;

    /// <summary>The wedges in their order on the wheel; none before it is built.</summary>
    public static IReadOnlyList<decimal> multiplierWheel => multipliers.Value.Wedges;

    public static bool multiplierWheelConstructed => multipliers.Value.Roller is not null;

    /// <summary>The wedge on which the wheel has stopped last.</summary>
    public static int multiplierWheelResultIndex => multipliers.Value.ResultIndex;

    /// <summary>The economy's own bonus wheel, in credits; none where the packs decide.</summary>
    public static IReadOnlyList<decimal> bonusWheelValues => ownBonusWheel.Value.Values;

    public static IReadOnlyList<int> bonusWheelWeights => ownBonusWheel.Value.Weights;

    public static void initBonusWheelValues(IReadOnlyList<decimal> values, IReadOnlyList<int> weights) => ownBonusWheel.Value.Fill(values, weights);

    public static void initBonusWheelValuesDefault() => initBonusWheelValues(defaultCredits, defaultWeights);

    /// <summary>The wheel takes them on when it is built next.</summary>
    public static void initMultiplierWheelValues(IReadOnlyList<decimal> values, IReadOnlyList<int> weights) => multipliers.Value.Fill(values, weights);

    public static void initMultiplierWheelDefaultValues() => initMultiplierWheelValues(defaultMultipliers, defaultWeights);

    /// <summary>Puts the wedges in a new order. Values that don't fit their weights give way to the built-in ones.</summary>
    public static void constructMultiplierWheel()
    {
        var wheel = multipliers.Value;
        if (wheel.Values.Count == 0 || wheel.Values.Count != wheel.Weights.Count) initMultiplierWheelDefaultValues();

        var order = new RandomSet();
        order.addIntRange(0, wheel.Values.Count - 1);
        var roller = new RandomSet { replacement = true };
        wheel.Wedges.Clear();
        foreach (var (place, entry) in order.stream(wheel.Values.Count).Index())
        {
            wheel.Wedges.Add(wheel.Values[entry]);
            roller.add(place, wheel.Weights[entry]);
        }
        (wheel.Roller, wheel.ResultIndex) = (roller, 0);
    }

    public static void spinMultiplierWheel()
    {
        if (!multiplierWheelConstructed) constructMultiplierWheel();
        multipliers.Value.ResultIndex = multipliers.Value.Roller!.roll();
    }

    static Wheel MakeOwnBonusWheel()
    {
        var wheel = new Wheel();
        if (Flavour.BonusWheelScale > 0) wheel.Fill([.. defaultCredits.Select(credits => credits * Flavour.BonusWheelScale)], defaultWeights);
        return wheel;
    }
}
