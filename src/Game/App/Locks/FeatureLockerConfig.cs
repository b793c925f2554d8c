namespace Brightwin;

/// <summary>The table of features that open with the player's level or purchases.</summary>
public sealed class FeatureLockerConfig
{
    public List<FeatureLocker.LockedFeature> featureList = [];

    public enum FeatureNames
    {
        NONE = 0,
        ADS = 1,
        MORE_GAMES_BONUS = 2,
        CLUBS = 3,
        DAILYGOALS = 4,
        DOUBLE_UP = 5,
        RORO_VAZEZOR_CHALLENGE = 6,
        HIGH_ROLLER_BUTTON = 7,
        MORE_GAMES_LOGIN = 8,
        REMOVE_ADS = 9,
        SECRET_GIFT = 10,
        REVIEW_PROMPT_C = 11,
        AMBASSADOR_PROGRAM = 13,
        CLUB_CHALLENGES = 14,
        HOUSE_PRIZE = 15,
        FEATURE_PERK_BANNER = 16,
        RELEASE_EVENTS = 17,
        SIM_TOURNEY_JACKPOT = 18,
        LEAGUES = 19,
        FRIENDSHIP_PRIZE = 20,
        PLAYER_PROFILE = 21,
        SPINATHON = 23,
        COMPS = 24,
        ADVENTURE_MODE = 25,
        LEAGUE_EXCLUSIVE = 26,
        FREE_TIME = 27,
        PLAYER_LEVEL_STAR_JACKPOT = 28,
    }

    /// <summary>The table for a spreadsheet, a feature a line.</summary>
    public string GetFeaturesAsTsv() => "Enum\tName\tEnabled\tUnlock Level\tPurchase Logic\tPurchase Required\tPersist Unlocked\tLocked Platforms"
        + string.Concat(featureList.Select(rule => "\n" + string.Join('\t',
            (int)rule.featureNameEnum, rule.featureNameEnum, rule.enabled, rule.unlockLevel, rule.purchaseLogic, rule.purchaseRequired,
            rule.persistPreviouslyUnlocked, string.Concat(rule.lockedPlatformList.Select(platform => platform + ",")))));

    /// <summary>How the level and the purchase that a feature asks for go together.</summary>
    public enum PurchaseRequiredLogic { AND, OR }

    /// <summary>The feature of that name, in which blanks may stand for underscores.</summary>
    public static FeatureNames TranslateStringToFeatureName(string text)
    {
        var name = text.Replace(' ', '_');
        return Enum.GetNames<FeatureNames>().Contains(name) ? Enum.Parse<FeatureNames>(name) : FeatureNames.NONE;
    }
}
