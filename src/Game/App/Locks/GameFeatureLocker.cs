namespace Brightwin;

/// <summary>Switches whole systems of the game off while a special kind of machine is played. Nothing of it is stored.</summary>
public sealed class GameFeatureLocker
{
    readonly HashSet<GameFeature> locked = [];

    public enum GameFeature { HOUSE_PRIZE, SIM_TOURNEY, PROGRESSIVE_JACKPOT, RNG_EFFECTS, DONATIONS, GAME_EVENT, DOUBLE_UP, LEAGUE_EVENTS }

    public bool IsFeatureUnlocked(GameFeature feature) => !locked.Contains(feature);

    public void LockFeature(GameFeature feature) => locked.Add(feature);

    public void UnlockFeature(GameFeature feature) => locked.Remove(feature);

    public void UnlockAllFeatures() => locked.Clear();
}
