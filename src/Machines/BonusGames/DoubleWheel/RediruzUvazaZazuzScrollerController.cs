using System.Collections;

namespace Brightwin.Machines;

/// <summary>Runs a number reel over each bonus symbol that counts. They slow down and stop value by value, the lowest first.</summary>
public sealed class RediruzUvazaZazuzScrollerController : Component
{
    const float Pause = 1, SecondsBetweenGroups = 0.3f, SecondsBeforeStop = 3, SecondsAtRest = 0.1f, SecondsBetweenPopups = 0.05f;

    public Template<RediruzUvazaZazuzScroller> scrollerPrefab;
    public Waveform? rollSound, popupSound;

    readonly List<RediruzUvazaZazuzScroller> scrollers = [];

    /// <param name="values">For each cell its free spins, or 0.</param>
    public IEnumerator Run(int[,] values)
    {
        for (var reel = 0; reel < values.GetLength(0); reel++)
            for (var row = 0; row < values.GetLength(1); row++)
                if (values[reel, row] > 0)
                    Lay(reel, row, values[reel, row]);
        var groups = scrollers.GroupBy(scroller => scroller.destination).OrderBy(group => group.Key).ToList();
        yield return Wait.Seconds(Pause);

        foreach (var scroller in scrollers) scroller.Show();
        SlotsSoundManager.PlaySFX(rollSound);
        yield return Wait.Seconds(Pause);
        foreach (var group in groups)
        {
            foreach (var scroller in group) scroller.StartSlow();
            yield return Wait.Seconds(SecondsBetweenGroups);
        }
        yield return Wait.Seconds(SecondsBeforeStop);
        foreach (var group in groups) yield return StartRoutine(Stop([.. group]));
    }

    public void HideAll()
    {
        foreach (var scroller in scrollers) scroller.Object.DestroyNow();
        scrollers.Clear();
    }

    void Lay(int reel, int row, int value)
    {
        var scroller = scrollerPrefab.Copy(Object);
        scroller.Object.SetLayer(Object.Layer);
        scroller.Object.Position = BoardSpace.Over(reel, row, scroller.Object);
        scroller.destination = value;
        scrollers.Add(scroller);
    }

    IEnumerator Stop(List<RediruzUvazaZazuzScroller> group)
    {
        foreach (var scroller in group) scroller.StartStop();
        while (!group.TrueForAll(static scroller => scroller.ActuralStoped)) yield return null;
        yield return Wait.Seconds(SecondsAtRest);
        foreach (var scroller in group)
        {
            yield return Wait.Seconds(SecondsBetweenPopups);
            scroller.StartPopupAnimation();
            SlotsSoundManager.PlaySound(popupSound, SoundCaps.Feature, false);
        }
        yield return Wait.Seconds(SecondsBetweenGroups);
    }
}
