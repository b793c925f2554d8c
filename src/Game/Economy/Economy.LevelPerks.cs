namespace Brightwin;

/// <summary>What the last level has brought beside its reward. Only some of the maker's economies have such levels.</summary>
public static partial class Economy
{
    static readonly PerGame<LevelPerk> perks = new(LevelPerk.None);
    static readonly PerGame<decimal> maxRuby = new(0), lastMaxRuby = new(0);

    public static LevelPerk levelPerks { get => perks.Value; set => perks.Value = value; }

    public static bool incLevelCreditBonus => levelPerks.HasFlag(LevelPerk.LevelCreditBonus);

    public static bool incLevelCreditAvalanche => levelPerks.HasFlag(LevelPerk.LevelCreditAvalanche);

    public static bool incPeriodicBonus => levelPerks.HasFlag(LevelPerk.PeriodicBonus);

    public static bool incRubyPerSpin => levelPerks.HasFlag(LevelPerk.RubyPerSpin);

    public static bool incRubyPerSymbol => levelPerks.HasFlag(LevelPerk.RubyPerSymbol);

    public static bool doubleXP20Spins => levelPerks.HasFlag(LevelPerk.DoubleXP20Spins);

    public static bool doubleCredits => levelPerks.HasFlag(LevelPerk.DoubleCredits);

    public static bool bonusGame => levelPerks.HasFlag(LevelPerk.BonusGame);

    public static bool nextPurchase2X => levelPerks.HasFlag(LevelPerk.NextPurchase2X);

    /// <summary>The most that an experience symbol is worth, with the last level and before it.</summary>
    public static decimal maxRubyPerSymbol { get => maxRuby.Value; set => maxRuby.Value = value; }

    public static decimal lastMaxRubyPerSymbol { get => lastMaxRuby.Value; set => lastMaxRuby.Value = value; }

    static void GrantPerks(int reached)
    {
        levelPerks = Flavour.HasLevelPerks ? LevelPerks.At(reached, App.Player.credits) : LevelPerk.None;
        if (doubleXP20Spins) Game.double_xp_spins = LevelPerks.DoubleExperienceSpins;
    }
}
