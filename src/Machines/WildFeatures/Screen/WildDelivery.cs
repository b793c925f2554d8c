/*
 * Plays the arrival of wilds from a grid of landings. The vehicle moves on a tween of its own,
 * while Deliver counts out the same time reel by reel and throws each wild from wherever the
 * vehicle then is. A symbol changes only when its flight lands, and Deliver waits for the flights,
 * so a caller that waits for it finds the wilds in place. Big wilds then throw a second round from
 * their own cells.
 */
using System.Collections;
using System.Numerics;
using static Brightwin.Machines.LandingWildsSlotMachine;

namespace Brightwin.Machines;

/// <summary>A vehicle that races along the top of the stopped reels and throws the wilds that land. Charges go off behind it.</summary>
public sealed class WildDelivery : Component
{
    const float SecondsPerReel = 0.22f, SecondsToBurst = 0.5f, SecondsToLook = 0.35f, HurriedShare = 0.5f;

    /// <summary>Widths of a reel that the vehicle runs before the board, and again behind it.</summary>
    const int RunUp = 3;

    public SceneObject vehicle;
    public CellFlights flights;
    public Waveform? sound, blastSound;

    static ReelsManager Board => ReelsManager.Instance!;

    /// <summary>
    /// Read again for each wait, so cancelling the spin halves the waits still to come.
    /// </summary>
    static float Pace => Board.spinCancelled ? HurriedShare : 1;

    public IEnumerator Deliver(WildLanding[,] landings)
    {
        Drive();
        yield return Wait.Seconds(RunUp * SecondsPerReel * Pace);

        for (var reel = 0; reel < landings.GetLength(0); reel++)
        {
            foreach (var cell in CellsWith(landings, WildLanding.Wild, WildLanding.BigWild).Where(cell => cell.column == reel))
                Throw(vehicle.Position, cell, landings[reel, cell.row]);
            yield return Wait.Seconds(SecondsPerReel * Pace);
        }

        yield return StartRoutine(flights.AwaitArrivals());
        if (CellsWith(landings, WildLanding.BigWild).Any()) yield return StartRoutine(Splash(landings));
        yield return Wait.Seconds(SecondsToLook);
    }

    void Drive()
    {
        var first = BoardSpace.Over(0, 0, vehicle);
        var step = BoardSpace.Over(1, 0, vehicle) - first;
        // Starts 0.8 of a row off the first row, on the side away from the second, and three reels
        // before the board.
        var start = first + (first - BoardSpace.Over(0, 1, vehicle)) * 0.8f - RunUp * step;
        // Five reels make 4 + 6 = 10 steps, or 2.2 seconds at full pace. The first wait in Deliver
        // covers the three steps of the run-up, so its loop begins with the vehicle at reel 0.
        var steps = Board.reels.Length - 1 + 2 * RunUp;

        vehicle.StopTweens();
        vehicle.Position = start;
        vehicle.SetActive(true);
        vehicle.MoveTo(start + steps * step, steps * SecondsPerReel * Pace).Ease(Ease.Linear).Then(() => vehicle.SetActive(false));
        SlotsSoundManager.PlaySFX(sound);
    }

    IEnumerator Splash(WildLanding[,] landings)
    {
        yield return Wait.Seconds(SecondsToBurst);
        SlotsSoundManager.PlaySFX(blastSound);

        var charges = CellsWith(landings, WildLanding.BigWild).ToList();
        foreach (var cell in CellsWith(landings, WildLanding.BigWildSplash))
        {
            // Each splash cell needs a big wild within one cell, diagonals included, or First
            // throws. Where two are near, the one on the lower reel number, then the lower row, is
            // taken.
            var charge = charges.First(near => Math.Abs(near.column - cell.column) <= 1 && Math.Abs(near.row - cell.row) <= 1);
            Throw(BoardSpace.Over(charge.column, charge.row, vehicle), cell, WildLanding.BigWildSplash);
        }

        yield return StartRoutine(flights.AwaitArrivals());
    }

    void Throw(Vector3 from, SymbolCoordinates cell, WildLanding landing) => flights.FlyIn(from, cell, () =>
    {
        if (landing == WildLanding.BigWild) Board.ExplodeSymbol(cell.column, cell.row, SlotMachine.SYMBOL_WILD);
        else Board.ShowSymbol(cell.column, cell.row, SlotMachine.SYMBOL_WILD);
    });

    static IEnumerable<SymbolCoordinates> CellsWith(WildLanding[,] landings, params WildLanding[] kinds) =>
        from reel in Enumerable.Range(0, landings.GetLength(0))
        from row in Enumerable.Range(0, landings.GetLength(1))
        where kinds.Contains(landings[reel, row])
        select new SymbolCoordinates(reel, row);
}
