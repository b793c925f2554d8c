namespace Brightwin;

/// <summary>One player's profile.</summary>
public static class PlayerProfileWindow
{
    public static bool CanShowProfileWindow =>
        FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.PLAYER_PROFILE)
        && FeatureLocker.FeatureCanBeShown(FeatureLockerConfig.FeatureNames.LEAGUES)
        && App.Knobs?.ProfileWindowEnabled != false;
}
