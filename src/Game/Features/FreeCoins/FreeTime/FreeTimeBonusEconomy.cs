namespace Brightwin;

/// <summary>The numbers of free time: built in at first, then as the knobs say. Bets are shares of the first credit pack.</summary>
public sealed record FreeTimeBonusEconomy
{
    /// <summary>The server may mean "never" by any large number of days.</summary>
    const int MostDays = 3650;

    static readonly PerGame<FreeTimeBonusEconomy> current = new(() => new());

    int minDaysInactive = 3, maxDaysInactive = 5;
    decimal retriggerMinBetMultiplier = 0.003125m;

    public static FreeTimeBonusEconomy Current => current.Value;

    /// <summary>Length of a run; 0 or less switches free time off.</summary>
    public float FreeTimeSeconds { get; private init; } = 60;

    public decimal BetMultiplier { get; private init; } = 0.0015625m;

    /// <summary>Paid spins that earn a run back, and how many more each further run takes.</summary>
    public int RetriggerSpinsCount { get; private init; } = 250;

    public int RetriggerSpinsIncrement { get; private init; } = 15;

    /// <summary>The time within which these spins must be made.</summary>
    public float RetriggerTimeSeconds { get; private init; } = 2400;

    /// <summary>The least that such a spin must cost.</summary>
    public decimal RetriggerMinBet => retriggerMinBetMultiplier * CreditPacks.First;

    /// <summary>Draws how many days the player must stay away.</summary>
    public int RandomDaysToAdd() => Chance.Range(Math.Min(minDaysInactive, maxDaysInactive), Math.Max(minDaysInactive, maxDaysInactive) + 1);

    public static void GetValueFromKnobs()
    {
        if (App.Knobs is not { } knobs) return;
        current.Value = new()
        {
            minDaysInactive = Math.Clamp(knobs.GetFreeTimeInactiveDaysMin(), 0, MostDays),
            maxDaysInactive = Math.Clamp(knobs.GetFreeTimeInactiveDaysMax(), 0, MostDays),
            FreeTimeSeconds = knobs.GetFreeTimeDuration(),
            BetMultiplier = knobs.GetFreeTimeBetValue(),
            RetriggerSpinsCount = knobs.GetFreeTimeRetriggerSpinsInitial(),
            RetriggerSpinsIncrement = knobs.GetFreeTimeRetriggerSpinsInc(),
            retriggerMinBetMultiplier = knobs.GetFreeTimeRetriggerMinBet(),
            RetriggerTimeSeconds = knobs.GetFreeTimeReTriggerWindow(),
        };
    }
}
