using System.Numerics;

namespace Brightwin;

/// <summary>
/// The reels presentation: builds the reel columns, runs the spin on the screen from the wind-up to the last win effect,
/// and hands control back to the spin controller at two points. It shows what the machine has drawn and decides nothing.
/// </summary>
public sealed partial class ReelsManager : MonoSingleton<ReelsManager>
{
    public enum SpinState { Idle, Windup, Spin, EndOfSpin, Nudging }

    public enum SpinStyle { Classic, Staggered }

    static readonly PerGame<bool> oldReelFX = new(false);

    public Template<Reel> reelPrefab;
    public Template<ReelSymbol> reelSymbolPrefab;
    public Template<Sprite> motionBlurSymbolPrefab;
    public Panel symbolsPanel;
    public UIGrid reelsGrid;
    public ReelAnimationConfiguration animConfig = new();
    public ReelFXRoot? reelFX;
    public bool debugLog;

    static readonly PerGame<ReelTweaks> tweaks = new(() => new());

    public static ReelTweaks Tweaks => tweaks.Value;

    /// <summary>Debug switch: the tension on a reel is a light that races around it.</summary>
    public static ref bool UseOldReelFX => ref oldReelFX.Value;

    static SlotsEngine slotsEngine => SlotsEngine.Instance;

    /// <summary>What the machine adds to the spin on the screen.</summary>
    public MachineReelsHandler currentmachineReelsHandler { get; private set; }

    public ReelsSound Sound => field ??= Object.GetOrAdd<ReelsSound>();

    WinTelling Telling => field ??= Object.GetOrAdd<WinTelling>();

    /// <summary>The reels turn, or their win is being told.</summary>
    public bool IsPlayingSpin => spinState != SpinState.Idle || WinTelling.IsOn;

    /// <summary>The first reels stand, and what they all bring is yet to be announced, or being told.</summary>
    public static bool IsTellingSpin => Instance is { spinState: SpinState.EndOfSpin } || WinTelling.IsOn;

    public Camera? reelsCamera { get; private set; }

    public Reel[] reels { get; private set; } = [];

    public SpinStyle spinStyle { get; private set; } = SpinStyle.Staggered;

    public SpinState spinState { get; private set; }

    /// <summary>True once reels, lines and win boxes are built.</summary>
    public bool IsInitialized { get; private set; }

    protected override int StartRank => -3;

    public ReelAnimationConfiguration AnimConfig => animConfig;

    /// <summary>Whether the spin belongs to a round of free spins, respins within it included.</summary>
    public bool isFreeSpin => FreeSpinUI.Instance is { status: FreeSpinStatus.InProgress or FreeSpinStatus.Ended };

    /// <summary>Whether a spin's win is celebrated by itself, and not with the sum of a series of respins; also when its screen has been left.</summary>
    public static bool CelebratesAlone(SlotMachine machine) => machine.countsWithRound || Instance is { isFreeSpin: true };

    /// <summary>Free spins that waited when a machine last looked; its handler keeps it to notice that more were won.</summary>
    public int remainFreespin { get; set; }

    public SpinState GetSpinState() => spinState;

    public ReelSymbol GetSymbolObject(int reel, int row) => reels[reel].GetSymbolObject(row);

    /// <summary>The first row in which a reel shows a symbol; 0 also when it shows none.</summary>
    public int GetPositionOfSymbolInReel(int reel, string symbolName) => reels[reel].RowsWith(symbolName).FirstOrDefault();

    public Vector3 GetReelAnchorPoint(int reel, Side side) => reels[reel].GetAnchorPoint(side);

    /// <summary>Whether a tap would stop the reels. While they wind up they stop right after it; a nudge always runs to its end.</summary>
    public bool CanBeStopped => !SlotMachine.Current.nudging && (spinState == SpinState.Windup || GetLastReelState() is Reel.ReelState.spinning or Reel.ReelState.stopping);

    /// <summary>State of the last reel that can turn.</summary>
    public Reel.ReelState GetLastReelState()
    {
        // a held reel stands while the others turn; the next machine, which is there before its reels, may have fewer
        var last = currentmachineReelsHandler.LastReel;
        while (last > 0 && SlotMachine.Current.reelsLocked.ElementAtOrDefault(last) && reels[last].GetReelState() == Reel.ReelState.idle) last--;
        return reels[last].GetReelState();
    }

    /// <inheritdoc cref="Reel2DSymbolsStrip.SwapSymbol"/>
    public void SwapSymbol(int reel, int row, string symbol, bool animated = false, AnimatedReelSymbol.AnimatedSwapStyle animatedStyle = default, bool skipAnimate = false)
    {
        Log.Info("Swappy swappy");
        reels[reel].GetSymbolStrip().SwapSymbol(row, symbol, animated, animatedStyle, skipAnimate);
    }

    /// <summary>Puts a symbol into a cell at once, on the strip and on top of its box.</summary>
    public void ShowSymbol(int reel, int row, string symbol)
    {
        reels[reel].GetSymbolStrip().SwapSymbol(row, symbol);
        var box = WinBoxes.Instance?.GetWinBoxHighlighter(reel, row);
        box?.SwapTopSprite(symbol);
        box?.HideExperience();
    }

    public void ExplodeSymbol(int reel, int row, string symbol) => reels[reel].GetSymbolStrip().ExplodeSymbol(row, symbol);

    public bool HasLockedSymbols() => SlotMachine.Current.symbolsLocked.Cast<bool>().Any(locked => locked);

    /// <summary>A reel has stopped: some machines look for rows that expand.</summary>
    public void CheckExpandingRow(int column) => currentmachineReelsHandler.CheckExpandingRow(column);

    /// <summary>A round is played once more: the wins that were given up for it go out, and what has led to them.</summary>
    public void ClearUIForRespin()
    {
        ReelWinCycler.Instance?.HideWinnings();
        ReelsEffectsManager.Instance?.ClearSpin();
        currentmachineReelsHandler.ClearUIForRespin();
    }

    /// <summary>For windows that lead into the machine's own game when they close.</summary>
    public void PlayMiniGame() => currentmachineReelsHandler.PlayMiniGame();

    protected override void InitMonoSingleton()
    {
        originalRespinWaitTime = respinWaitTime;
        NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSlotsEngine_Postspin, News.OnSlotsEngine_SpinEnded, News.OnLevelLoadingSoon);
    }

    // the machine of these reels is gone, and the next one may have fewer: a paid spin waits for the player's return
    void OnLevelLoadingSoon()
    {
        StopAllRoutines();
        CancelCalls();
        foreach (var reel in reels) reel.LeaveTurning();
    }

    protected override void OnUpdate()
    {
        if (stopQueued && spinState == SpinState.Spin) StopButtonPressed();
    }

    void SetSpinState(SpinState state)
    {
        spinState = state;
        NotificationCenter.Post(News.OnSpinStateChanged, this);
    }
}
