using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the board take the height that was drawn for the spin while its reels turn.</summary>
public abstract class GrowingReelsHandler(int lowest, int tallest) : MachineReelsHandler
{
    protected const float movetime = 0.3f;
    const float SecondsToGrow = 0.5f;

    Routine? growing;

    /// <summary>The height that the screen shows, or is on its way to.</summary>
    public int reelHight => lowest + Board.form;

    protected GrowingBoard Board => reelsManager.Get<GrowingBoard>()!;

    protected static BoardSign Sign => Find.One<BoardSign>()!;

    protected abstract int DrawnHeight { get; }

    protected abstract BoardForm FormAt(int height);

    /// <summary>Lines or ways.</summary>
    protected abstract int ChancesAt(int height);

    public override void Init() => Board.Offer(Enumerable.Range(lowest, tallest - lowest + 1).Select(FormAt));

    public override IEnumerator OnSpinStart()
    {
        if (reelHight != DrawnHeight) growing = reelsManager.StartRoutine(GrowSoon());
        yield return null;
    }

    // the player may have stopped the reels before the board has grown
    public override void OnReelStop(int reelNumber)
    {
        growing?.Stop();
        if (reelHight != DrawnHeight) DoChangeReelHeight(DrawnHeight, 0);
        Board.Finish();
    }

    IEnumerator GrowSoon()
    {
        yield return Wait.Seconds(SecondsToGrow);
        SlotsEngine.Instance.ResultIsSeen();
        DoChangeReelHeight(DrawnHeight, movetime);
    }

    protected virtual void DoChangeReelHeight(int height, float seconds)
    {
        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound(height > reelHight ? "expandingSound" : "collapsingSound"));
        Sign.Show(height, ChancesAt(height));
        Board.Become(height - lowest, seconds);
    }
}
