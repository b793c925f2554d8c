using static Brightwin.FeatureLockerConfig;

namespace Brightwin;

public sealed partial class FeatureLocker
{
    /// <summary>Whether each feature was open when it was last asked.</summary>
    public Dictionary<FeatureNames, bool> FeatureUnlockedStates { get; } = [];

    /// <summary>What has opened since the player was in the lobby.</summary>
    public List<FeatureNames> RecentlyUnlockedFeatures { get; } = [];

    /// <summary>The player had bought something when that was last looked at.</summary>
    public bool wasPurchaserBefore { get; private set; }

    protected override void InitMonoSingleton()
    {
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, News.OnDataReady, News.OnLevelUp, News.OnLevelShown, News.OnPurchaseCompleted);
        wasPurchaserBefore = PlayerIsPurchaser;
        UpdateFeatureStates();
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    void OnDataReady()
    {
        PlayerLevel = App.Player.level;
        UpdateFeatureStates();
        TellCreepers(init: true);
    }

    void OnLevelUp()
    {
        PlayerLevel = App.Player.level;
        NoteNewFeatures();
        // what opens beside the reels comes after the win that has brought the level
        if (!GameLevelLoadLogic.InGame || SlotsEngine.Instance.IsIdle) TellCreepers(init: false);
    }

    void OnLevelShown() => TellCreepers(init: false);

    void OnPurchaseCompleted()
    {
        wasPurchaserBefore = PlayerIsPurchaser;
        NoteNewFeatures();
        TellCreepers(init: false);
    }

    void OnSceneLoaded(LoadedScene scene) => NoteNewFeatures();

    void NoteNewFeatures()
    {
        CheckFeatureStates();
        TryShowingUnlockPopups();
    }

    void CheckFeatureStates()
    {
        foreach (var (feature, wasOpen) in FeatureUnlockedStates)
        {
            if (wasOpen || !IsFeatureUnlocked(feature) || RecentlyUnlockedFeatures.Contains(feature)) continue;
            RecentlyUnlockedFeatures.Add(feature);
            D.Log(DFilters.dev.NA, DFilters.s.FEATURE_LOCKER, D.vLog, Object, feature, " is open");
        }
        UpdateFeatureStates();
    }

    /// <summary>Each feature celebrates itself; in the lobby the player sees the new ones, and the list begins anew.</summary>
    void TryShowingUnlockPopups()
    {
        if (GameLevelLoadLogic.InLobby) RecentlyUnlockedFeatures.Clear();
    }

    static void TellCreepers(bool init)
    {
        foreach (var check in CheckFeatureCreepers.ToArray()) check(init);
    }

    /// <summary>Asking stores the answer, and some features stay open once they were.</summary>
    void UpdateFeatureStates()
    {
        foreach (var rule in Config.featureList) FeatureUnlockedStates[rule.featureNameEnum] = IsFeatureUnlocked(rule.featureNameEnum);
    }
}
