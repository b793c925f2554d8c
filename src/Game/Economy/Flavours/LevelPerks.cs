namespace Brightwin;

/// <summary>What a level can bring beside its reward and a higher bet.</summary>
[Flags]
public enum LevelPerk
{
    None = 0,
    LevelCreditBonus = 1,

    /// <summary>The level's credits come as an avalanche.</summary>
    LevelCreditAvalanche = 2,

    /// <summary>The timed bonus grows.</summary>
    PeriodicBonus = 4,

    /// <summary>More spins bring experience symbols, or each symbol is worth more.</summary>
    RubyPerSpin = 8,
    RubyPerSymbol = 16,

    DoubleXP20Spins = 32,
    DoubleCredits = 64,
    BonusGame = 128,
    NextPurchase2X = 256,
}

/// <summary>The perks of an economy whose levels have some. From the second level on they repeat in a cycle.</summary>
static class LevelPerks
{
    public const int DoubleExperienceSpins = 20, PeriodicBonusStep = 15;

    const int FirstLevel = 2, Cycle = 30, RichFrom = 10_000;

    static readonly IReadOnlyList<int> periodicPlaces = [2, 13, 22];

    /// <summary>What a level brings to a player with that balance.</summary>
    public static LevelPerk At(int level, decimal credits) => ((level - FirstLevel) % Cycle, level) switch
    {
        ( < 0, _) => LevelPerk.None,
        (2 or 13 or 22, _) => LevelPerk.PeriodicBonus,
        (4 or 14 or 24, _) or (_, 12) => LevelPerk.DoubleXP20Spins,
        (7 or 20, _) => credits > RichFrom ? LevelPerk.LevelCreditBonus : LevelPerk.DoubleCredits,
        (8 or 18 or 28, _) => LevelPerk.BonusGame,
        (10 or 25, not 27) => LevelPerk.NextPurchase2X,
        _ => LevelPerk.LevelCreditBonus,
    };

    /// <summary>What all levels up to one have added to the timed bonus.</summary>
    public static int PeriodicBonusAt(int level) =>
        PeriodicBonusStep * Enumerable.Range(FirstLevel, Math.Max(0, level - FirstLevel + 1)).Count(one => periodicPlaces.Contains((one - FirstLevel) % Cycle));

    /// <summary>The worth of a mini-game's win, which grows with every tenth level.</summary>
    public static decimal? MinigameValueAt(int level) => level < 10 ? null : Math.Min(level / 10 * 10 * 100, 10_000);
}
