/*
 * Lays one drum over each cell with a positive value and takes them all through the same steps:
 * show, slow down, stop, pop up. The drums move in their own updates, so Run only sets their flags
 * and polls ActuralStoped. The list outlives Run, which leaves the popups standing until HideAll
 * is called.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Runs a number drum over each bonus symbol that counts. They slow down and tell their values, the lowest first.</summary>
public sealed class RediruzUvazaZazuzScrollerController : Component
{
    const float Pause = 0.4f, SecondsBetweenGroups = 0.15f, SecondsBeforeStop = 0.9f, SecondsBetweenPopups = 0.08f;

    public Template<RediruzUvazaZazuzScroller> scrollerPrefab;
    public Waveform? rollSound, popupSound;

    readonly List<RediruzUvazaZazuzScroller> scrollers = [];

    /// <param name="values">For each cell its free spins, or 0.</param>
    /// <param name="count">Is told the sum whenever one has told its value.</param>
    public IEnumerator Run(int[,] values, Action<int> count)
    {
        for (var reel = 0; reel < values.GetLength(0); reel++)
            for (var row = 0; row < values.GetLength(1); row++)
                if (values[reel, row] > 0)
                    Lay(reel, row, values[reel, row]);
        // Ascending order matches the order in which the drums stop, since each begins its last
        // turn at the lowest number. Drums of equal value stop in the same turn and share a group.
        var groups = scrollers.GroupBy(scroller => scroller.destination).OrderBy(group => group.Key).ToList();
        yield return Wait.Seconds(Pause);

        foreach (var scroller in scrollers) scroller.Show();
        SlotsSoundManager.PlaySFX(rollSound);
        yield return Wait.Seconds(Pause);
        foreach (var scroller in scrollers) scroller.StartSlow();
        yield return Wait.Seconds(SecondsBeforeStop);

        foreach (var scroller in scrollers) scroller.StartStop();
        var sum = 0;
        foreach (var group in groups)
        {
            while (!group.All(static scroller => scroller.ActuralStoped)) yield return null;
            foreach (var scroller in group)
            {
                scroller.StartPopupAnimation();
                SlotsSoundManager.PlaySound(popupSound, SoundCaps.Feature, false);
                // Passes on the running sum, not the single value: drums of 2, 2 and 5 report 2, 4
                // and 9.
                count(sum += scroller.destination);
                yield return Wait.Seconds(SecondsBetweenPopups);
            }
            yield return Wait.Seconds(SecondsBetweenGroups);
        }
    }

    /// <summary>
    /// Needed between two runs: Run only adds to the list, so drums left in it would be counted
    /// again.
    /// </summary>
    public void HideAll()
    {
        foreach (var scroller in scrollers) scroller.Object.DestroyNow();
        scrollers.Clear();
    }

    void Lay(int reel, int row, int value)
    {
        var scroller = scrollerPrefab.Copy(Object);
        scroller.Object.SetLayer(Object.Layer);
        scroller.Object.StayOver(reel, row);
        // Has to be one of the drum's own numbers, or it would never stop and Run would wait
        // forever.
        scroller.destination = value;
        scrollers.Add(scroller);
    }
}
