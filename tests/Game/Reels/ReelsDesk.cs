/*
 * Builds a slot machine's reels in a world of their own and moves time on frame by frame, so that
 * tests can watch them. The constructor sets the shared level and machine and puts up the cameras.
 * OpenReels then adds a ReelsManager and waits for it, and Spin draws a result and posts the
 * notification that sets it turning. Nothing moves by itself: time passes only while Run or
 * RunUntil steps the world. Level, engine and machine are static, so a new desk replaces them for
 * everyone.
 */
using System.Numerics;

namespace Brightwin.Tests;

/// <summary>A machine's reels without the machine screen around them: a camera each for reels and game, and the game's own templates.</summary>
class ReelsDesk : IDisposable
{
    /// <summary>Where the reels' camera sees them on the screen: its middle shows what stands there in the game's world.</summary>
    public static readonly Vector3 Offset = new(0, 0.25f, 0);

    public ReelsDesk(MachineType machine = MachineType.Knight, Action<LevelDefinition>? look = null)
    {
        World = new();
        RandomSet.Seed(1);
        GameLevelLoadLogic.LoadedLevel = "Generic_Game";
        LevelManager.CurrentLevel = new() { levelName = machine.ToString(), machineType = machine, symbolSpacing = 100, motionBlurSymbolsCount = 12, motionBlurRadius = 190 };
        // The level is already the current one but the machine isn't set yet, so what a test
        // changes here is in place when SetMachine runs.
        look?.Invoke(LevelManager.CurrentLevel);
        SlotsEngine.Instance.SetMachine(machine, FactoryMode.RizOdodorav, 1);

        GameCamera = new SceneObject("Game").Add<Camera>();
        ReelsCamera = new SceneObject("Reels").Add<Camera>();
        // A camera moved by minus Offset sees everything shifted by plus Offset: a cell at (2, -1,
        // 0) appears where (2, -0.75, 0) lies for the game's camera.
        ReelsCamera.Object.Position = -Offset;
        Root = new SceneObject("Root", ReelsCamera.Object);
        Root.Add<UIRoot>();

        Positions = new SceneObject("Positions").Add<SymbolPositionManager>();
        (Positions.reelsCamera, Positions.gameCamera) = (ReelsCamera, GameCamera);
    }

    public World World { get; }

    public Camera GameCamera { get; }

    public Camera ReelsCamera { get; }

    public SceneObject Root { get; }

    public SymbolPositionManager Positions { get; }

    public void Run(float seconds)
    {
        // Each step counts as a sixtieth of a second, so 0.2 seconds make 12 steps. The small
        // limit keeps a rounding remainder from adding another one; zero seconds make none.
        for (var left = seconds; left > 0.001f; left -= 1 / 60f) World.Step();
    }

    /// <summary>Builds the machine's reels and waits until they can turn.</summary>
    public ReelsManager OpenReels()
    {
        var symbols = SlotMachine.Current.allSymbols.SelectMany(code => new[] { code, code + " BLUR" });
        ReelSymbolAtlases.Get().symbolsAtlas.replacement = new("symbols", symbols.Select(name => Picture.FromPixels(2, 2, new byte[16], name)));

        if (WinBoxes.Instance is null) new SceneObject("WinBoxes", Root).Add<WinBoxes>();
        var holder = new SceneObject("ReelsManager", Root);
        // The holder stays off until templates, timings, panel and grid are set, so that the
        // manager doesn't start up without them.
        holder.SetActive(false);
        var reels = holder.Add<ReelsManager>();
        reels.reelPrefab = Resources.Load<Template<Reel>>("prefabs/Reels/Reel")!;
        reels.reelSymbolPrefab = Resources.Load<Template<ReelSymbol>>("prefabs/Reels/ReelSymbol")!;
        reels.motionBlurSymbolPrefab = Resources.Load<Template<Sprite>>("prefabs/Reels/BlurSymbol")!;
        reels.animConfig = new() { windUpAmt = 30, stopBounceAmt = 400, spinTime = 0.5f, decelerationTime = 0.1f, spinTimeIncrement = 0.2f, normalSpinTimeIncrements = [], scatterSpinTimeIncrements = [] };
        reels.symbolsPanel = holder.Add<Panel>();
        reels.reelsGrid = new SceneObject("grid", holder).Add<UIGrid>();
        holder.SetActive(true);
        RunUntil(() => reels.IsInitialized);
        return reels;
    }

    /// <summary>Draws a result and lets the reels turn for it.</summary>
    public void Spin(Action<SlotMachine>? change = null)
    {
        var machine = SlotMachine.Current;
        machine.InsertToken(SpinType.NORMAL, 1, 1);
        machine.RunMachineReelsSpinning();
        // Comes after the draw and before the notification, so a test can alter the result before
        // the reels hear of the spin.
        change?.Invoke(machine);
        NotificationCenter.Post("OnSlotsEngine_SpinStarted");
    }

    public void RunUntil(Func<bool> condition)
    {
        // The condition is checked before each step, so one that already holds costs no time.
        // After 1200 steps, 20 seconds at 60 a second, the test fails instead of hanging.
        for (var frames = 0; !condition(); frames++)
        {
            Assert.True(frames < 1200, "It didn't happen within 20 seconds.");
            World.Step();
        }
    }

    /// <summary>Says that cells stand a unit apart, the first one at the origin.</summary>
    public void PlaceCells()
    {
        var machine = SlotMachine.Current;
        // Two more rows than the machine shows get a position. Reels go to the right and rows
        // down, so reel 2, row 1 stands at (2, -1, 0).
        Positions.Init(machine.numberOfReels, machine.numberOfRows + 2);
        for (var reel = 0; reel < machine.numberOfReels; reel++)
            for (var row = 0; row < machine.numberOfRows + 2; row++) Positions.SetItem(reel, row, new(reel, -row, 0));
    }

    public void Dispose() => World.Dispose();
}
