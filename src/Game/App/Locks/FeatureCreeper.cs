namespace Brightwin;

/// <summary>Hides a part of a screen until its feature is open, or the other way round.</summary>
public sealed class FeatureCreeper : Component
{
    /// <summary>Name of the feature; blanks may stand for underscores.</summary>
    public string featureName = "";

    /// <summary>Shown while the feature is locked, hidden afterwards.</summary>
    public bool hidesInstead;

    /// <summary>With a level the check waits until the player's data is ready.</summary>
    public int unlockLevel;

    /// <summary>Only follows the feature and changes nothing.</summary>
    public bool doNotDisable;

    bool hasSetUp;

    public FeatureLockerConfig.FeatureNames Feature { get; private set; }

    public bool AlreadyUnlocked { get; private set; }

    protected override void OnCreate() => FeatureLocker.CheckFeatureCreepers.Add(FeatureCheck);

    protected override void OnDestroy() => FeatureLocker.CheckFeatureCreepers.Remove(FeatureCheck);

    protected override void OnStart()
    {
        if (unlockLevel == 0) FeatureCheck(init: true);
    }

    public void FeatureCheck(bool init)
    {
        if (init && !hasSetUp) SetUp(FeatureLockerConfig.TranslateStringToFeatureName(featureName));
        CheckLock();
    }

    void SetUp(FeatureLockerConfig.FeatureNames feature)
    {
        Feature = feature;
        hasSetUp = FeatureLocker.FeatureExists(feature);
        if (hasSetUp) return;
        Log.Warn($"{Name}'s bound featureName ({feature}) was not found in the FeatureLocker. Disabling the FeatureCreeper if NONE, destroying object if something other than NONE");
        Object.Destroy();
    }

    void CheckLock()
    {
        if (AlreadyUnlocked || !hasSetUp) return;
        AlreadyUnlocked = FeatureLocker.IsFeatureUnlocked(Feature);
        if (AlreadyUnlocked) FeatureLocker.CheckFeatureCreepers.Remove(FeatureCheck);
        if (!doNotDisable) Object.SetActive(AlreadyUnlocked != hidesInstead);
    }
}
