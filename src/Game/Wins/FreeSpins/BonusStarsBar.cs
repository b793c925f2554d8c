using System.Collections;

namespace Brightwin;

/// <summary>The stars that the free spins of one machine collect: one lights for each bonus symbol that has landed.</summary>
public sealed class BonusStarsBar : Component
{
    /// <summary>The lit stars, in order; each is hidden until it is won.</summary>
    public SceneObject[] stars;

    int visibleStars, awaitedStars;

    protected override void OnEnable() => ResetVisibleStars();

    /// <summary>Puts all stars out; the count goes on from what the round has collected.</summary>
    public void ResetVisibleStars()
    {
        visibleStars = awaitedStars = SlotMachine.Current.accumulatedFreespinSymbols;
        foreach (var star in stars) star.SetActive(false);
    }

    /// <summary>Lights stars until so many shine; none puts all out.</summary>
    public void SetVisibleStars(int count, float delay = 0)
    {
        if (Object.Active) StartRoutine(Light(count, delay));
    }

    IEnumerator Light(int count, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        if (count == 0) ResetVisibleStars();
        else if (count > visibleStars && count > stars.Length) Log.Warn($"Tried to set star to {count} (too high? max = {stars.Length})");
        else while (visibleStars < count) stars[visibleStars++].SetActive(true);
    }

    /// <summary>The star to which the next flight goes; more than the bar has end at its last.</summary>
    public SceneObject GetNextBonusStar() => stars[Math.Min(awaitedStars++, stars.Length - 1)];

    /// <summary>A flying star has arrived.</summary>
    void DestinationReached()
    {
        if (visibleStars < stars.Length) SetVisibleStars(visibleStars + 1);
        FreeSpinUI.Instance?.RefreshStarsInBar();
    }
}
