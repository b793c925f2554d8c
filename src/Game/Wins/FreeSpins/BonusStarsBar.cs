namespace Brightwin;

/// <summary>The stars that the free spins of one machine collect: one lights for each bonus symbol that has landed.</summary>
public sealed class BonusStarsBar : Component
{
    /// <summary>The lit stars, in order; each is hidden until it is won.</summary>
    public SceneObject[] stars;

    int visibleStars, awaitedStars;

    static SlotMachine Machine => SlotsEngine.Instance.machine;

    protected override void OnEnable()
    {
        visibleStars = awaitedStars = Machine.accumulatedFreespinSymbols;
        foreach (var star in stars) star.SetActive(false);
    }

    /// <summary>The star to which the next flight goes; more than the bar has end at its last.</summary>
    public SceneObject GetNextBonusStar() => stars[Math.Min(awaitedStars++, stars.Length - 1)];

    /// <summary>A flying star has arrived.</summary>
    void DestinationReached()
    {
        if (visibleStars < stars.Length) stars[visibleStars++].SetActive(true);
        FreeSpinUI.Instance?.RefreshStarsInBar();
    }
}
