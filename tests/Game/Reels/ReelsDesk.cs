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
        GameLevelLoadLogic.LoadedLevel = "Generic_Game";
        LevelManager.CurrentLevel = new() { levelName = machine.ToString(), machineType = machine, symbolSpacing = 100, motionBlurSymbolsCount = 12, motionBlurRadius = 190 };
        look?.Invoke(LevelManager.CurrentLevel);
        SlotsEngine.Instance.SetMachine(machine, FactoryMode.RizOdodorav, 1);

        GameCamera = new SceneObject("Game").Add<Camera>();
        ReelsCamera = new SceneObject("Reels").Add<Camera>();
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

    public static SlotMachine Machine => SlotsEngine.Instance.machine;

    public void Run(float seconds)
    {
        for (var left = seconds; left > 0.001f; left -= 1 / 60f) World.Step();
    }

    /// <summary>Says that cells stand a unit apart, the first one at the origin.</summary>
    public void PlaceCells()
    {
        Positions.Init(Machine.numberOfReels, Machine.numberOfRows + 2);
        for (var reel = 0; reel < Machine.numberOfReels; reel++)
            for (var row = 0; row < Machine.numberOfRows + 2; row++) Positions.SetItem(reel, row, new(reel, -row, 0));
    }

    public void Dispose() => World.Dispose();
}
