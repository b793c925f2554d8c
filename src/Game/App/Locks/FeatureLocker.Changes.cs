namespace Brightwin;

public sealed partial class FeatureLocker
{
    protected override void InitMonoSingleton()
    {
        World.Current.Scenes.Loaded += OnSceneLoaded;
        NotificationCenter.Observe(this, "OnDataReady", "OnLevelUp", "OnPurchaseCompleted");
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
        NoticeUnlocks();
        TellCreepers(init: false);
    }

    void OnPurchaseCompleted()
    {
        NoticeUnlocks();
        TellCreepers(init: false);
    }

    void OnSceneLoaded(LoadedScene scene) => NoticeUnlocks();

    static void TellCreepers(bool init)
    {
        foreach (var check in CheckFeatureCreepers.ToArray()) check(init);
    }

    void UpdateFeatureStates()
    {
        foreach (var rule in Config.featureList) featureUnlockedStates[rule.featureNameEnum] = IsFeatureUnlocked(rule.featureNameEnum);
    }

    void NoticeUnlocks()
    {
        foreach (var rule in Config.featureList)
        {
            var feature = rule.featureNameEnum;
            if (featureUnlockedStates.GetValueOrDefault(feature, true) || !IsFeatureUnlocked(feature)) continue;
            if (!recentlyUnlocked.Contains(feature)) recentlyUnlocked.Add(feature);
        }
        UpdateFeatureStates();
        if (GameLevelLoadLogic.InLobby) recentlyUnlocked.Clear();
    }
}
