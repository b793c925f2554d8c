namespace Brightwin;

/// <summary>What the daily reminders say and give. Each is known by its number, which the report of the login names.</summary>
static class DailyReminders
{
    public const int NewMachine = 2;

    /// <summary>What the reminder of a tournament that is about to start calls itself.</summary>
    public const string NewTournament = "9";

    const int JackpotInStartingBalances = 10;
    const string MinutesOfADay = "1440";

    /// <summary>Those that may come by themselves. None calls to what the player's level still keeps closed.</summary>
    public static IReadOnlyList<int> GetAllowedIndexes() =>
        [.. (App.Player.TotalPurchase > 0 ? new[] { 6, 7, 8, 9, 10, 11, 13, 15, 16 } : [6, 7, 8, 9, 10, 11, 14]).Where(index => index switch
        {
            9 or 15 => tournaments.IsTrue() && FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.SIM_TOURNEY_JACKPOT),
            13 => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.CLUBS),
            14 => Perks.AreSold,
            16 => tournaments.IsTrue() && FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.HOUSE_PRIZE),
            _ => true,
        })];

    internal static readonly QuestionTable tournaments = new("there are tournaments");

    static decimal Gift => CreditPacks.First;

    /// <summary>Whether a reminder that calls itself so is one of those that ask the player to collect.</summary>
    public static bool SpeakOfFreeCredits(string? type) => type is "6" or "10" or "13";

    /// <summary>Whether a machine has what the reminder says of it: a jackpot, or that it is new to the player.</summary>
    public static bool IsTrueOf(LevelDefinition machine, int index) => index switch
    {
        7 => machine.progressiveJackPot,
        8 => App.Player.Properties.MachineTotals.GetValueOrDefault(machine.levelName) <= 0,
        _ => true,
    };

    /// <param name="machine">The one that it may name and lead to.</param>
    public static Reminder Make(int index, DateTime when, LevelDefinition machine)
    {
        var (message, extras) = Content(index, machine);
        extras["notification_type"] = Json.TextOf(index);
        return new(when, message, extras);
    }

    static (string Message, Dictionary<string, object?> Extras) Content(int index, LevelDefinition machine) => index switch
    {
        NewMachine => (Localization.Localize("NM2_DAILY_2"), new() { ["credits"] = StoredText.Whole(Gift), ["scene"] = machine.levelName }),
        3 => (Localization.Localize("NM2_DAILY_3"), []),
        4 => (Localization.Localize("NM2_DAILY_4"), []),
        5 => (Localization.Localize("NM2_DAILY_5"), []),
        6 => (Localization.Localize("NM2_DAILY_6"), []),
        7 => (Localization.Format("NM2_DAILY_7", (JackpotInStartingBalances * Economy.initialCredits).InFull(), NameOf(machine)), new() { ["scene"] = machine.levelName }),
        8 => (Localization.Format("NM2_DAILY_8", NameOf(machine)), new() { ["scene"] = machine.levelName }),
        9 => (Localization.Localize("NM2_DAILY_9"), []),
        10 => (Localization.Localize("NM2_DAILY_10"), []),
        11 => (Localization.Format("NM2_DAILY_11", Gift.InFull()), new() { ["credits"] = StoredText.Whole(Gift) }),
        12 => (Localization.Localize("NM2_DAILY_12"), new() { ["perk"] = "25", ["perk_duration"] = MinutesOfADay, ["credits"] = StoredText.Whole(Gift) }),
        13 => (Localization.Localize("NM2_DAILY_13"), []),
        14 => (Localization.Localize("NM2_DAILY_15"), new() { ["promo"] = 5 }),
        15 => (Localization.Localize("NM2_DAILY_16"), new() { ["perk"] = "30", ["perk_duration"] = MinutesOfADay }),
        16 => (Localization.Localize("NM2_DAILY_17"), new() { ["perk"] = "29", ["perk_duration"] = MinutesOfADay }),
        _ => throw new ArgumentOutOfRangeException(nameof(index), index, "There is no such reminder."),
    };

    static string NameOf(LevelDefinition machine) => Localization.Localize(machine.displayName, machine.displayName);
}
