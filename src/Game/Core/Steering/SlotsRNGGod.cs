namespace Brightwin;

/// <summary>
/// What the game knows of the player's luck and habits, turned into the counters and tests that outcome control reads
/// when a spin starts.
/// </summary>
public static class SlotsRNGGod
{
    public const int maxFTUXLevel = 6;
    public const int maxFTUXDropoffLevel = 12;

    const string versionKey = "last_app_version", versionsHadKey = "app_versions_had";

    /// <summary>While one lasts, every fifth spin is boosted.</summary>
    internal static readonly QuestionTable luckyMoments = new("a fifth of the spins is boosted");

    static readonly PerGame<Luck> luck = new(() => new());

    /// <summary>Counters of this run; a restart clears them.</summary>
    sealed class Luck
    {
        public int sevens, extraNew, boosted, fifthBoosted, firstVisit;
        public int highBalance = 140, badLuckPercent, postUpdate = 30;
        public bool enabled = true, knobsLoaded, tooRich;
        public string lastVersion = "";
    }

    /// <summary>The master switch, as the remote configuration has it.</summary>
    public static bool isMasterEnabled()
    {
        if (!luck.Value.knobsLoaded) loadKnobs();
        return luck.Value.enabled;
    }

    /// <summary>The master switch as it stands, whether or not the remote configuration was read yet.</summary>
    public static bool isEnabled() => luck.Value.enabled;

    /// <summary>For staff: overrules the remote configuration until it is read again.</summary>
    public static void enableRNG(bool on) => luck.Value.enabled = on;

    /// <summary>Spins towards the next guaranteed hit of a new player on the classic machines.</summary>
    public static ref int zidazirSevensFTUX => ref luck.Value.sevens;

    /// <summary>Spins that count as those of a new player, whatever the level.</summary>
    public static ref int extraFTUXSpins => ref luck.Value.extraNew;

    /// <summary>Boosted spins that the player is owed.</summary>
    public static ref int boostedSpins => ref luck.Value.boosted;

    /// <summary>Spins on a new machine that are boosted unless they are dear. They pass together with those that the player is owed.</summary>
    public static ref int firstVisitSpins => ref luck.Value.firstVisit;

    public static bool hasBoostedSpins => boostedSpins > 0 || firstVisitSpins > 0;

    /// <summary>Spins of which one in five is boosted.</summary>
    public static ref int fifthBoostedSpins => ref luck.Value.fifthBoosted;

    /// <summary>Chance in percent of a second draw for a player with a very high balance.</summary>
    public static ref int negativeRNGPercent => ref luck.Value.badLuckPercent;

    /// <summary>The very high balance, in the size of the smallest credit pack.</summary>
    public static int negativeRNGThreshold
    {
        get
        {
            if (!luck.Value.knobsLoaded) loadKnobs();
            return luck.Value.highBalance;
        }
        set => luck.Value.highBalance = value;
    }

    /// <summary>The version that ran before this start.</summary>
    public static string lastAppVersion => luck.Value.lastVersion;

    /// <summary>The price up to which early sure wins and the luck of a first visit help a spin, and the most that saves a player from running dry.</summary>
    public static decimal dearestHelped =>
        GameVariant.Current.dearestHelped == 0 ? decimal.MaxValue : Economy.initialCredits * GameVariant.Current.dearestHelped;

    public static bool isInFTUX() => App.Player.level <= maxFTUXLevel || extraFTUXSpins > 0;

    public static bool isInFTUXDropoff() => App.Player.level <= maxFTUXDropoffLevel;

    /// <summary>How many of a new player's spins are helped, in percent.</summary>
    public static int getFTUXHitrateBoost() => App.Player.level switch
    {
        <= 6 => 100,
        <= 8 => 70,
        <= 10 => 40,
        <= 12 => 20,
        _ => 0,
    };

    /// <summary>
    /// Whether outcome control takes part at all: never while the master switch is off or at a very high balance, and never
    /// again in this run once a player who has bought nothing had one.
    /// </summary>
    public static bool isActive() => isActiveAt(App.Player.credits);

    /// <summary>The same at a balance that the player had before.</summary>
    public static bool isActiveAt(decimal balance)
    {
        if (luck.Value.tooRich || !isMasterEnabled()) return false;
        if (balance < CreditPacks.UpTo(99.99f)) return FeatureLocker.IsGameFeatureUnlocked(GameFeatureLocker.GameFeature.RNG_EFFECTS);
        luck.Value.tooRich = App.Player.NumPurchase == 0;
        return false;
    }

    public static bool nrngActive() => App.Player.credits >= CreditPacks.First * negativeRNGThreshold;

    /// <summary>Whether this spin is to be drawn a second time if it wins.</summary>
    public static bool DrawBadLuck()
    {
        var chance = nrngActive() ? negativeRNGPercent : NonPayerPolicy.npnrngInEffect() ? NonPayerPolicy.NonPayers.badLuckPercent : 0;
        return chance > 0 && RandomSet.singleInRange(0, 99) < chance;
    }

    /// <summary>Takes a boosted spin if the player is owed one; those of a lucky day come last.</summary>
    /// <param name="price">Of the spin.</param>
    public static bool TakeBoost(decimal price)
    {
        var mini = false;

        if (fifthBoostedSpins > 0 || luckyMoments.IsTrue())
        {
            fifthBoostedSpins = Math.Max(fifthBoostedSpins - 1, 0);
            mini = RandomSet.singleInRange(0, 4) == 0;
        }

        var helpsVisit = firstVisitSpins > 0 && price <= dearestHelped;
        firstVisitSpins = Math.Max(firstVisitSpins - 1, 0);

        if (boostedSpins < 1 && !helpsVisit && !mini && !LuckyDay.hasLuckySpins()) return false;
        if (boostedSpins > 0) boostedSpins--;
        else if (!helpsVisit) LuckyDay.deductLuckySpin();
        return true;
    }

    public static void SpinStart(SpinType type)
    {
        LuckyDay.BeginSpin();
        if (type == SpinType.NORMAL) PlayerEngagement.TakeEarlySpin();
    }

    public static void SpinEnd()
    {
        LuckyDay.EndSpin();
        NonPayerPolicy.npnrngCheckForProgress();
    }

    /// <summary>Reads the remote configuration again; without one the values stay.</summary>
    public static void loadKnobs()
    {
        if (App.Knobs is not { } knobs) return;
        luck.Value.knobsLoaded = true;
        enableRNG(knobs.IsRNGGodEnabled);
        negativeRNGThreshold = knobs.negativeRNGThreshold;
        negativeRNGPercent = knobs.negativeRNGPercent;
        luck.Value.postUpdate = Math.Max(knobs.rngPostUpdateSpins, 0);
        if (knobs.npnrngKnobs is { } rules) NonPayerPolicy.NonPayers.Read(new JsonDictionary(rules));
    }

    /// <summary>Grants boosted spins after an update of the app: to a version that the player has had before he only goes back.</summary>
    public static void checkNewAppVersion()
    {
        if (!luck.Value.knobsLoaded) loadKnobs();
        var version = DeviceIdPlugin.GetClientVersion();
        luck.Value.lastVersion = Prefs.GetString(versionKey);
        // earlier versions have stored only the last one
        var had = Prefs.GetString(versionsHadKey, lastAppVersion).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (had.Length > 0 && !had.Contains(version)) boostedSpins += luck.Value.postUpdate;
        Prefs.SetString(versionsHadKey, string.Join(' ', had.Append(version).Distinct()));
        Prefs.SetString(versionKey, version);
    }

    /// <summary>For the debug pages: as if the app had just been updated.</summary>
    public static void debugSetNewAppVersion()
    {
        const string other = "debugOverride";
        Prefs.SetString(versionKey, other);
        Prefs.SetString(versionsHadKey, other);
        checkNewAppVersion();
    }
}
