using System.Numerics;

namespace Brightwin;

/// <summary>The reels presentation: builds the reel columns and runs the spin on the screen.</summary>
public partial class ReelsManager : MonoSingleton<ReelsManager>
{
    public enum SpinState { Idle, Windup, Spin, EndOfSpin, Nudging }

    public enum SpinStyle { Classic, Staggered }

    static readonly PerGame<bool> hideBlurLate = new(true);
    static readonly PerGame<bool> bounceOnCancel = new(true);
    static readonly PerGame<float> cancelBounce = new(0.0625f);

    public Template<Reel> reelPrefab;
    public Template<ReelSymbol> reelSymbolPrefab;
    public Template<Sprite> motionBlurSymbolPrefab;
    public UIGrid reelsGrid;
    public ReelAnimationConfiguration animConfig = new();
    public ReelFXRoot? reelFX;
    public bool debugLog;

    /// <summary>Whether the drum goes at the end of the frame in which its reel stops, so that no frame is without symbols.</summary>
    public static ref bool hideMotionBlurAtEndOfFrame => ref hideBlurLate.Value;

    public static ref bool secondaryMotionOnSpinCancel => ref bounceOnCancel.Value;

    public static ref float spinCancelSecondaryMotionStrength => ref cancelBounce.Value;

    public SpinStyle spinStyle { get; set; } = SpinStyle.Staggered;

    public SpinState spinState { get; protected set; }

    /// <summary>Whether the player has stopped the reels of this spin.</summary>
    public bool spinCancelled { get; protected set; }

    public Reel[] reels { get; protected set; } = [];

    public int ReelsSpinning { get; private set; }

    public int ReelsWindingUp { get; private set; }

    int nextReelToStop;

    public ReelAnimationConfiguration AnimConfig => animConfig;

    public SpinState GetSpinState() => spinState;

    public int GetReelsSpinning() => ReelsSpinning;

    public int GetNextReelToStop() => nextReelToStop;

    public ReelSymbol GetSymbolObject(int reel, int row) => reels[reel].GetSymbolObject(row);

    public Vector3 GetReelAnchorPoint(int reel, Side side) => reels[reel].GetAnchorPoint(side);

    /// <summary>Lays out a grid like the reels.</summary>
    public void SetUpGridForReels(UIGrid grid)
    {
        grid.cellWidth = LevelManager.CurrentLevel.gridColumnWidth;
        grid.center = GridCenter.Both;
        grid.sorted = true;
    }

    /// <summary>Makes one column for each reel of the machine.</summary>
    public void CreateReels()
    {
        SetUpGridForReels(reelsGrid);
        reels = new Reel[SlotsEngine.Instance.machine.numberOfReels];
        for (var i = 0; i < reels.Length; i++)
        {
            reels[i] = reelPrefab.Copy(reelsGrid.Object);
            reels[i].Object.Name = "reel" + i;
            reels[i].reelNumber = i;
            reels[i].Init();
        }
        reelsGrid.Reposition();
    }

    /// <summary>Tells the cell positions where every symbol stands.</summary>
    public void SetSymbolPositionManagerPositions()
    {
        if (SymbolPositionManager.Instance is not { } positions) return;
        positions.Cleanup();
        for (var reel = 0; reel < reels.Length; reel++)
        {
            var cells = reels[reel].GetSymbolStrip().getSymbols();
            for (var row = 0; row < cells.Length; row++) positions.SetItem(reel, row, cells[row].Object.Position);
        }
    }

    /// <summary>A reel has begun to move or has come to rest.</summary>
    public void ReelChangedSpinningState(bool isAnimating) => ReelsSpinning = Math.Max(0, ReelsSpinning + (isAnimating ? 1 : -1));

    /// <summary>A reel has ended its wind-up.</summary>
    public void OnReelsFinishedWindUp()
    {
        if (--ReelsWindingUp <= 0) spinState = SpinState.Spin;
    }

    /// <summary>A reel begins to stop: the next one counts its time from now on.</summary>
    public void OnReelsStopping(int reelNumber)
    {
        if (spinState == SpinState.Spin) spinState = SpinState.EndOfSpin;
        var locked = SlotsEngine.Instance.machine.reelsLocked;
        for (var next = reelNumber + 1; next < reels.Length; next++)
        {
            if (locked[next]) continue;
            nextReelToStop = next;
            reels[next].PlayAnticipationEffects(true);
            return;
        }
    }

    /// <summary>A reel has stopped: some machines look for rows that expand.</summary>
    public void CheckExpandingRow(int column) { }

    public void PlaySymbolFlashingSound() { }
}
