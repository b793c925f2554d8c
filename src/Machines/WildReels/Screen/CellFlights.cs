using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>One flying thing for each cell of the board, which comes to its cell or leaves it.</summary>
public sealed class CellFlights : Component
{
    public Template<FlyingSticker> stickerPrefab;

    /// <summary>Heard at each arrival.</summary>
    public Waveform? landingSound;

    public float secondsToSound;

    FlyingSticker[] stickers = [];
    int rows;

    public bool IsFlying => Array.Exists(stickers, sticker => sticker.IsFlying);

    protected override void OnCreate()
    {
        var machine = SlotMachine.Current;
        rows = machine.numberOfRows;
        stickers = [.. Enumerable.Range(0, machine.numberOfReels * rows).Select(_ => stickerPrefab.Copy(Object))];
    }

    public FlyingSticker StickerOf(SymbolCoordinates cell) => stickers[cell.column * rows + cell.row];

    public ArraySegment<FlyingSticker> StickersOf(int reel) => new(stickers, reel * rows, rows);

    public void FlyIn(Vector3 from, SymbolCoordinates cell, Action onArrival) => Fly(cell, from, Over(cell), () =>
    {
        // where it sparkles for a while, and a window that has taken another shape may have ended its flight
        StickerOf(cell).Object.StayOver(cell.column, cell.row);
        onArrival();
    });

    /// <param name="sticker">What lies on the cell's symbol and flies off from there; else it is the symbol itself.</param>
    public void FlyOut(SymbolCoordinates cell, Vector3 to, Action onArrival, SceneObject? sticker = null)
    {
        Fly(cell, sticker != null ? BoardSpace.OverObject(sticker, Object) : Over(cell), to, onArrival);
        WinBoxes.Instance?.AwaitArrival(StickerOf(cell).durationMax);
    }

    /// <summary>Lets something fly from each cell that shows the symbol, one shortly after another, and waits for them all.</summary>
    public IEnumerator Collect(string symbol, SceneObject to, Action onArrival)
    {
        const float secondsApart = 0.15f;

        // the next spin may draw its board before the last one has set out
        var cells = Enumerable.Range(0, stickers.Length).Select(cell => new SymbolCoordinates(cell / rows, cell % rows))
            .Where(cell => SlotMachine.Current.GetSymbol(cell.column, cell.row) == symbol).ToList();

        foreach (var cell in cells)
        {
            FlyOut(cell, to.Position, onArrival);
            yield return Wait.Seconds(secondsApart);
        }

        while (IsFlying) yield return null;
    }

    /// <summary>Ends all flights without their arrival.</summary>
    public void CallOff()
    {
        foreach (var sticker in stickers) sticker.CallOff();
    }

    public IEnumerator AwaitArrivals()
    {
        while (IsFlying) yield return null;
    }

    Vector3 Over(SymbolCoordinates cell) => BoardSpace.Over(cell.column, cell.row, Object);

    void Fly(SymbolCoordinates cell, Vector3 from, Vector3 to, Action onArrival)
    {
        StickerOf(cell).Object.SetLayer(Object.Layer);
        StickerOf(cell).FlyTo(from, to, () =>
        {
            if (secondsToSound > 0) CallLater(nameof(PlayLanding), secondsToSound);
            else PlayLanding();
            onArrival();
        });
    }

    void PlayLanding() => SlotsSoundManager.PlaySound(landingSound, SoundCaps.Feature, false);
}
