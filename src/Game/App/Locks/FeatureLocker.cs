using static Brightwin.FeatureLockerConfig;

namespace Brightwin;

/// <summary>Says which features are open to this player, and notices when one opens.</summary>
public sealed partial class FeatureLocker : MonoSingleton<FeatureLocker>
{
    const int LockedInt = 0, UnlockedInt = 1;

    static readonly PerGame<List<Action<bool>>> checks = new(() => []);

    /// <summary>Settings keys by feature, so that a test makes no text.</summary>
    static readonly IReadOnlyDictionary<FeatureNames, string> lockKeys = Enum.GetValues<FeatureNames>().ToDictionary(f => f, f => f + "_Locked");

    FeatureLockerConfig? config;

    /// <summary>The rules for one feature.</summary>
    public sealed class LockedFeature
    {
        /// <summary>What designers call it.</summary>
        public string featureName = "";
        public FeatureNames featureNameEnum;
        public bool enabled = true;
        public int unlockLevel;
        public PurchaseRequiredLogic purchaseLogic;
        public bool purchaseRequired;

        /// <summary>Once open, the feature stays open whatever its level becomes.</summary>
        public bool persistPreviouslyUnlocked;

        /// <summary>Platforms without this feature.</summary>
        public string[] lockedPlatformList = [];

        internal bool IsOffered => enabled && Array.IndexOf(lockedPlatformList, DeviceProperties.Platform) < 0;
    }

    /// <summary>Called with true to set up and with false after a change; what the parts of screens add.</summary>
    public static List<Action<bool>> CheckFeatureCreepers => checks.Value;

    public static GameFeatureLocker? GameFeature => Instance == null ? null : Instance.Systems;

    /// <summary>The level that the rules go by.</summary>
    public int PlayerLevel { get; private set; } = App.Player.level;

    public static bool PlayerIsPurchaser => App.Player.TotalPurchase > 0;

    GameFeatureLocker Systems { get; } = new();

    FeatureLockerConfig Config => config ??= App.Configuration?.featureLockerConfig ?? new();

    public static bool IsGameFeatureUnlocked(GameFeatureLocker.GameFeature feature) => GameFeature?.IsFeatureUnlocked(feature) ?? true;

    public static bool IsFeatureUnlocked(string feature, int defaultLevel = 0) => IsFeatureUnlocked(TranslateStringToFeatureName(feature), defaultLevel);

    /// <param name="defaultLevel">With <paramref name="forceLevel"/>, the level of the feature from now on.</param>
    public static bool IsFeatureUnlocked(FeatureNames feature, int defaultLevel = 0, bool forceLevel = false)
    {
        if (feature == FeatureNames.NONE) return true;
        if (!FeatureExists(feature)) return false;
        var rule = Instance!.GetFeatureFromName(feature)!;
        if (forceLevel) rule.unlockLevel = defaultLevel;
        if (!rule.IsOffered) return false;
        if (rule.persistPreviouslyUnlocked && WasFeatureUnlockedPreviously(feature)) return true;

        var level = Instance.PlayerLevel >= rule.unlockLevel;
        var purchase = !rule.purchaseRequired || PlayerIsPurchaser;
        var unlocked = rule.purchaseLogic == PurchaseRequiredLogic.OR ? level || purchase : level && purchase;
        Remember(feature, unlocked ? UnlockedInt : LockedInt);
        return unlocked;
    }

    // screens ask in every frame, and writing makes garbage
    static void Remember(FeatureNames feature, int state)
    {
        if (Prefs.GetInt(lockKeys[feature], -1) != state) Prefs.SetInt(lockKeys[feature], state);
    }

    /// <summary>Whether the feature is part of the game here, open or not.</summary>
    public static bool FeatureCanBeShown(FeatureNames feature) => Instance?.GetFeatureFromName(feature)?.IsOffered == true;

    /// <summary>The level at which it opens; 0 for what isn't part of the game.</summary>
    public static int LevelOf(FeatureNames feature) => Instance?.GetFeatureFromName(feature)?.unlockLevel ?? 0;

    public static bool FeatureExists(string feature) => FeatureExists(TranslateStringToFeatureName(feature));

    public static bool FeatureExists(FeatureNames feature)
    {
        if (feature == FeatureNames.NONE) return true;
        if (Instance is { } locker) return locker.HasFeature(feature);
        Log.Error($"[WARNING] No Instance of FeatureLocker present for FeatureExists() check. Returning false for {feature}");
        return false;
    }

    public static bool WasFeatureUnlockedPreviously(FeatureNames feature) => Prefs.GetInt(lockKeys[feature]) == UnlockedInt;

    public bool HasFeature(FeatureNames feature) => GetFeatureFromName(feature) is not null;

    public LockedFeature? GetFeatureFromName(FeatureNames feature)
    {
        foreach (var rule in Config.featureList)
            if (rule.featureNameEnum == feature) return rule;
        return null;
    }
}
