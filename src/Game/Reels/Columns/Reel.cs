using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>
/// One reel: a strip of standing symbols, and a drum of blurred ones that is seen while the reel turns. It shows what the
/// machine has drawn and decides nothing.
/// </summary>
public sealed partial class Reel : Component
{
    public enum ReelState { idle, spinning, stopping }

    /// <summary>Holds the strip; wind-up and bounce move it.</summary>
    public SceneObject symbolsRoot;

    /// <summary>Shows the drum, and is active only with it.</summary>
    public Panel motionBlurPanel;

    /// <summary>The drum's axis.</summary>
    public SceneObject motionBlurRoot;

    public Template<Reel2DSymbolsStrip> reel2DSymbolsStripPrefab;

    /// <summary>Added to the place of every symbol.</summary>
    public Vector3 foregroundOffset;

    /// <summary>Added to the place of every tile behind a symbol.</summary>
    public Vector3 backgroundOffset = new(0, 0, 10);

    /// <summary>Raised whenever the reel stops.</summary>
    public Event onStopped = new();

    ReelsManager manager;
    ReelDrum drum;
    Routine? lateSwitch;
    WinBoxHighlighter[] winBoxes = [];

    /// <summary>Number of the reel from the left, from 0.</summary>
    public int reelNumber { get; set; }

    public ReelState currentReelState { get; private set; }

    /// <summary>This reel's own timing.</summary>
    public ReelAnimationConfiguration animConfig { get; private set; } = new();

    /// <summary>Seconds that the reel still turns, counted while it is the next one to stop.</summary>
    public float spinTimeRemaining { get; private set; }

    /// <summary>True during a wind-up and a nudge: the drum doesn't turn, and the reel can't be stopped.</summary>
    public bool inWindup { get; private set; }

    public Reel2DSymbolsStrip reel2DSymbolStrip { get; private set; }

    static LevelDefinition Level => LevelManager.CurrentLevel;

    /// <summary>Builds strip and drum. The number of the reel must be set.</summary>
    public void Init()
    {
        manager = ReelsManager.Instance!;
        animConfig = manager.AnimConfig.Copy();
        CreateStrip();
        drum = new(reelNumber, motionBlurRoot, manager.motionBlurSymbolPrefab);
        drum.CreateDrum();
        ShowSymbolStrip(true);
    }

    void CreateStrip()
    {
        reel2DSymbolStrip = reel2DSymbolsStripPrefab.Copy(symbolsRoot);
        reel2DSymbolStrip.Init(this);
        UpdateNextSymbolStripSprites();
        reel2DSymbolStrip.Object.Name = reel2DSymbolsStripPrefab.Name + " 1";
        reel2DSymbolStrip.Object.SetActive(false);
    }

    /// <summary>Looks up the win boxes over this reel, once they are built.</summary>
    public void CacheWinBoxes()
    {
        if (WinBoxes.Instance is not { } boxes) return;
        winBoxes = [.. Enumerable.Range(0, SlotMachine.Current.numberOfRows).Select(row => boxes.GetWinBoxHighlighter(reelNumber, row)).OfType<WinBoxHighlighter>()];
    }

    protected override void OnUpdate()
    {
        if (inWindup || currentReelState == ReelState.idle) return;

        if (manager.GetNextReelToStop() == reelNumber) spinTimeRemaining -= Time.Delta;
        if (spinTimeRemaining <= 0) Stop();
        else TurnDrum();
    }

    /// <summary>Writes the machine's present symbols into the strip.</summary>
    public void UpdateNextSymbolStripSprites()
    {
        var machine = SlotMachine.Current;
        for (var row = 0; row < machine.numberOfRows; row++) SetSymbol(machine.GetSymbol(reelNumber, row), row);
        UpdateEdges();
    }

    /// <summary>Writes the cells above and below the window anew.</summary>
    public void UpdateEdges()
    {
        var machine = SlotMachine.Current;
        foreach (var row in new[] { -1, machine.numberOfRows }) SetSymbol(machine.GetEdgeSymbol(reelNumber, row), row);
    }

    /// <summary>Shows a symbol at a row; -1 is the hidden cell above the window.</summary>
    public void SetSymbol(string symbol, int position) => reel2DSymbolStrip.SetSymbol(symbol, position);

    public Reel2DSymbolsStrip GetSymbolStrip() => reel2DSymbolStrip;

    public ReelState GetReelState() => currentReelState;

    public ReelSymbol GetSymbolObject(int row) => reel2DSymbolStrip.GetSymbolByIndex(row + 1);

    public string GetSymbolName(int row) => GetSymbolObject(row).sprite.sprite;

    public void SetSpinTime(float seconds) => spinTimeRemaining = seconds;

    public float GetSpinTime() => spinTimeRemaining;

    /// <summary>Shows the standing symbols, or the drum instead. Behind the drum the strip takes on the result.</summary>
    void ShowSymbolStrip(bool show)
    {
        StopRoutine(lateSwitch);
        if (ReelsManager.Tweaks.hideMotionBlurAtEndOfFrame && Running) lateSwitch = StartRoutine(SwitchAtFrameEnd(show));
        else SwitchStrip(show);
    }

    IEnumerator SwitchAtFrameEnd(bool show)
    {
        if (show) reel2DSymbolStrip.Object.SetActive(true);
        yield return Wait.FrameEnd;
        SwitchStrip(show);
    }

    void SwitchStrip(bool show)
    {
        reel2DSymbolStrip.Object.SetActive(show);
        motionBlurPanel.Object.SetActive(!show && !IsHeld);
        if (show) return;
        UpdateNextSymbolStripSprites();
        CenterSymbols();
    }

    /// <summary>Every symbol in sight is held: what turned behind them would peek out between their boxes.</summary>
    public bool IsHeld => winBoxes.Length > 0 && winBoxes.Take(SlotMachine.Current.ReelHeight(reelNumber)).All(box => box.locked);

    void CenterSymbols() => symbolsRoot.LocalPosition = new(0, 0, symbolsRoot.LocalPosition.Z);
}
