/*
 * Draws the electric links of a scatter feature with a pool of CracklingLine objects. Play waits
 * briefly, then ActualPlay looks for locked cells that aren't linked yet: the first time
 * OnJustTrigger draws the frame and a chain, later OnAddMoreMG ties in the newcomers. What is
 * linked is remembered from one Play to the next, until Stop clears it and the frame is drawn
 * again.
 */
using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>
/// Sparks around the reels and between the held scatters: first one chain through all of them from corner to corner, then
/// a link from each new one to its nearest.
/// </summary>
public sealed class ReelFXTypeScatterLinkElectricityConnection : ReelFXType
{
    const float CONNECTTIME = 0.05f, SecondsToBegin = 0.3f;

    /// <summary>Among cells that are equally near, the first that is reached in this order is taken.</summary>
    static readonly IReadOnlyList<(int Reels, int Rows)> neighbours = [(-1, 0), (-1, -1), (1, 0), (1, -1), (0, -1), (1, 1), (0, 1), (-1, 1)];

    public Template<CracklingLine> lineRenderPrefab;
    public Waveform? linkSound;

    readonly List<CracklingLine> connectors = [];
    readonly HashSet<SymbolCoordinates> lockedSymbol = [];
    /// <summary>
    /// The first connectorCounter entries of connectors are in use; the rest wait to be used again.
    /// </summary>
    int connectorCounter;

    public override void Play()
    {
        base.Play();
        CallLater(nameof(ActualPlay), SecondsToBegin);
    }

    public override void Stop()
    {
        // Pending calls and routines end first, or a late Link would light up a line after the
        // reset.
        CancelCalls();
        StopAllRoutines();
        foreach (var line in connectors) line.Object.SetActive(false);
        lockedSymbol.Clear();
        connectorCounter = 0;
        base.Stop();
    }

    // the lines count from the middle of the board, and so follow it
    protected override void UpdateLogic() =>
        Object.Position = (BoardSpace.Over(0, 0, Object) + BoardSpace.Over(SlotMachine.Current.numberOfReels - 1, SlotMachine.Current.numberOfRows - 1, Object)) / 2;

    void ActualPlay()
    {
        var cells = ReelsManager.CellsOf(SlotMachine.Current.symbolsLocked).Where(cell => !lockedSymbol.Contains(cell)).ToList();
        if (cells.Count == 0) return;

        // PlaceOf gives places relative to this object, so it has to be in position before they
        // are taken.
        UpdateLogic();
        SlotsSoundManager.PlaySFX(linkSound);
        StartRoutine(lockedSymbol.Count == 0 ? OnJustTrigger(cells) : OnAddMoreMG(cells));
    }

    IEnumerator OnJustTrigger(List<SymbolCoordinates> cells)
    {
        var topRight = new Vector3(BoardSpace.Window / 2, 0);
        var topLeft = topRight with { X = -topRight.X };
        // Negating a corner gives the opposite one. With a window of 1000 by 600, topRight is
        // (500, 300) and -topRight is (-500, -300), the lower left.
        Vector3[] corners = [topLeft, topRight, -topLeft, -topRight, topLeft];
        foreach (var (from, to) in corners.Zip(corners.Skip(1))) Link(from, to);

        // All cells count as linked before the chain is drawn, so a Play in the meantime brings in
        // only new ones.
        lockedSymbol.UnionWith(cells);
        Vector3[] chain = [topLeft, .. cells.Select(PlaceOf), -topLeft];
        foreach (var (from, to) in chain.Zip(chain.Skip(1)))
        {
            Link(from, to);
            yield return Wait.Seconds(CONNECTTIME);
        }
    }

    IEnumerator OnAddMoreMG(List<SymbolCoordinates> cells)
    {
        foreach (var cell in cells)
        {
            var end = FindAEnd(cell, lockedSymbol, SlotMachine.Current.numberOfReels, SlotMachine.Current.numberOfRows) ?? cell;
            // Links run from left to right; within one column they start at the linked cell.
            if (cell.column < end.column) Link(PlaceOf(cell), PlaceOf(end));
            else Link(PlaceOf(end), PlaceOf(cell));
            lockedSymbol.Add(cell);
            yield return Wait.Seconds(CONNECTTIME);
        }
    }

    /// <summary>The linked cell that is nearest to another one; null when none is linked.</summary>
    public static SymbolCoordinates? FindAEnd(SymbolCoordinates start, IReadOnlySet<SymbolCoordinates> linked, int reels, int rows)
    {
        // A breadth-first search in which this list is both the queue and the record of visited
        // cells. The first linked cell it meets is the fewest steps away, a diagonal step counting
        // as one. From (2, 1), a linked (3, 2) is found before (0, 1).
        List<SymbolCoordinates> reached = [start];
        for (var next = 0; next < reached.Count; next++)
        {
            foreach (var step in neighbours)
            {
                var cell = new SymbolCoordinates(reached[next].column + step.Reels, reached[next].row + step.Rows);
                if (cell.column < 0 || cell.column >= reels || cell.row < 0 || cell.row >= rows || reached.Contains(cell)) continue;
                if (linked.Contains(cell)) return cell;

                reached.Add(cell);
            }
        }

        return null;
    }

    Vector3 PlaceOf(SymbolCoordinates cell) => Object.ToLocal(BoardSpace.Over(cell.column, cell.row, Object));

    void Link(Vector3 from, Vector3 to)
    {
        if (connectorCounter == connectors.Count) connectors.Add(lineRenderPrefab.Copy(Object));
        var line = connectors[connectorCounter++];
        line.Object.SetLayer(Object.Layer);
        line.Grow(from, to, CONNECTTIME);
    }
}
