namespace Brightwin;

/// <summary>The stars that are collected during a round of free spins.</summary>
public class BonusStarsBar : Component
{
    public SceneObject[] stars;

    /// <summary>The star that lights up next.</summary>
    public SceneObject GetNextBonusStar() => stars[^1];
}
