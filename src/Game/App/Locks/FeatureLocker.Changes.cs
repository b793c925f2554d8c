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
        UpdateFeatureStates();
        TellCreepers(init: false);
    }

    void OnPurchaseCompleted()
    {
        UpdateFeatureStates();
        TellCreepers(init: false);
    }

    void OnSceneLoaded(LoadedScene scene) => UpdateFeatureStates();

    static void TellCreepers(bool init)
    {
        foreach (var check in CheckFeatureCreepers.ToArray()) check(init);
    }

    /// <summary>Asking stores the answer, and some features stay open once they were.</summary>
    void UpdateFeatureStates()
    {
        foreach (var rule in Config.featureList) IsFeatureUnlocked(rule.featureNameEnum);
    }
}
