namespace Brightwin;

/// <summary>Hides a part of a screen until its feature is open, or the other way round.</summary>
public sealed class FeatureCreeper : Component
{
    public FeatureLockerConfig.FeatureNames featureName;

    /// <summary>Shown while the feature is locked, hidden afterwards.</summary>
    public bool hidesInstead;

    /// <summary>With a level the check waits until the player's data is ready.</summary>
    public int unlockLevel;

    /// <summary>Only follows the feature and changes nothing.</summary>
    public bool doNotDisable;

    bool hasSetUp;

    public bool AlreadyUnlocked { get; private set; }

    protected override void OnCreate() => FeatureLocker.CheckFeatureCreepers.Add(FeatureCheck);

    protected override void OnDestroy() => FeatureLocker.CheckFeatureCreepers.Remove(FeatureCheck);

    protected override void OnStart()
    {
        if (unlockLevel == 0) FeatureCheck(init: true);
    }

    public void FeatureCheck(bool init)
    {
        if (init && !hasSetUp) SetUp();
        CheckLock();
    }

    void SetUp()
    {
        hasSetUp = FeatureLocker.FeatureExists(featureName);
        if (hasSetUp) return;
        Log.Warn($"{Name} is left out: {featureName} has no line in FeatureLockerConfig.xml.");
        Object.Destroy();
    }

    void CheckLock()
    {
        if (AlreadyUnlocked || !hasSetUp) return;
        AlreadyUnlocked = FeatureLocker.IsFeatureUnlocked(featureName);
        if (AlreadyUnlocked) FeatureLocker.CheckFeatureCreepers.Remove(FeatureCheck);
        if (!doNotDisable) Object.SetActive(AlreadyUnlocked != hidesInstead);
    }
}
