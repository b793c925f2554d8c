namespace Brightwin;

/// <summary>What outlives a visit to the multiplier wheel that was cut off, and totals that the reports tell.</summary>
public sealed class MultiplierWheelRecord : StoredRecord<MultiplierWheelRecord>
{
    /// <summary>Spins that were bought and not spun, also because the golden one came first. The next visit begins with them.</summary>
    [Stored("mult_wheel_spins_left")] public int spinsLeft;

    /// <summary>What the wheel has added to a prize whose owner hasn't been told yet.</summary>
    [Stored("mult_wheel_unpaid")] public decimal unpaidGain;

    [Stored("pp_total_multWheel_Wins")] public decimal TotalMultiplierWheelWinnings;
    [Stored("pp_total_multWheel_Spins")] public int TotalMultiplierWheelSpins;

    internal static void AddTotals(Player player, Dictionary<string, object?> facts)
    {
        facts["Lifetime MultiplierWheel Spins"] = Current.TotalMultiplierWheelSpins;
        facts["Lifetime MultiplierWheel Winnings"] = Current.TotalMultiplierWheelWinnings;
    }
}

/// <summary>One prize on the multiplier wheel: each wedge multiplies it once, and all seven lead to a golden spin.</summary>
public sealed class MultiplierWheelRound(decimal prize)
{
    public const int PURCHASED_SPINS = 2, MAX_SPINS = 10, WHEEL_WEDGE_NUM = 7;

    public static readonly IReadOnlyList<decimal> wheelMultiplier = [1.25m, 1.6m, 1.25m, 1.6m, 1.25m, 1.6m, 1.25m];
    public static readonly IReadOnlyList<decimal> goldenWheelMultiplier = [2, 2, 2, 2, 3, 4, 5];

    /// <summary>How often each wedge was hit.</summary>
    readonly int[] WheelMultiplierHitArr = new int[WHEEL_WEDGE_NUM];

    public static decimal HighestMultiplier => wheelMultiplier.Aggregate(goldenWheelMultiplier[^1], (product, wedge) => product * wedge);

    public decimal InitialPrizeAmount => prize;

    public decimal TotalMultiplier { get; private set; } = 1;

    public decimal TotalPrize => prize + GainOf(TotalMultiplier);

    public int SpinsPerformed { get; private set; }

    public bool GoldenSpinDone { get; private set; }

    /// <summary>Where the golden spin lands. It is drawn with the spin that wins it, for what it adds is the player's from then on.</summary>
    public int GoldenWedge { get; private set; }

    public int SpinsLeft => GoldenAvailable ? 0 : Math.Clamp(Record.spinsLeft, 0, MAX_SPINS - SpinsPerformed);

    /// <summary>The spins bought for this prize, spun or not.</summary>
    public int TotalSpins => SpinsPerformed + SpinsLeft;

    public int WedgesHit => WheelMultiplierHitArr.Count(hits => hits > 0);

    public bool GoldenAvailable => WedgesHit == WHEEL_WEDGE_NUM;

    public bool IsDone => GoldenAvailable ? GoldenSpinDone : SpinsPerformed == MAX_SPINS;

    static MultiplierWheelRecord Record => MultiplierWheelRecord.Current;

    public bool WasHit(int wedge) => WheelMultiplierHitArr[wedge] > 0;

    /// <summary>What a hit of that wedge multiplies by: nothing when it is a repeated one.</summary>
    public decimal GetWheelMultiplier(int index) => IsWedge(index) && WheelMultiplierHitArr[index] <= 1 ? wheelMultiplier[index] : 1;

    public static decimal GetGoldenWheelMultiplier(int index) => IsWedge(index) ? goldenWheelMultiplier[index] : 1;

    /// <summary>Books a spin onto that wedge, or the golden one when it is due. False when there is none to spin.</summary>
    /// <param name="golden">Where the golden spin will land, if this one wins it.</param>
    public bool Spin(int wedge, int golden)
    {
        if (GoldenAvailable ? GoldenSpinDone : SpinsLeft == 0) return false;

        if (GoldenAvailable)
        {
            GoldenSpinDone = true;
            TotalMultiplier *= GetGoldenWheelMultiplier(GoldenWedge);
        }
        else
        {
            Record.spinsLeft--;
            SpinsPerformed++;
            WheelMultiplierHitArr[wedge]++;
            TotalMultiplier *= GetWheelMultiplier(wedge);
            GoldenWedge = golden;
        }
        Record.unpaidGain = GainOf(GoldenAvailable && !GoldenSpinDone ? TotalMultiplier * GetGoldenWheelMultiplier(GoldenWedge) : TotalMultiplier);
        Record.Save();
        return true;
    }

    /// <summary>What the wheel has added falls away with the golden spin, and its owner gets the bare prize.</summary>
    public void DropGain()
    {
        TotalMultiplier = 1;
        Array.Clear(WheelMultiplierHitArr);
    }

    /// <summary>The wheel adds whole credits, so that the player gets what he reads.</summary>
    decimal GainOf(decimal multiplier) => Math.Round(prize * (multiplier - 1), MidpointRounding.AwayFromZero);

    static bool IsWedge(int index) => index is >= 0 and < WHEEL_WEDGE_NUM;
}
