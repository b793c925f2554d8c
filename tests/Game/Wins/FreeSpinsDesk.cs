/*
 * Sets up a ReelsShow with a balance display, win boxes and the free-spin UI, so that a test can
 * win a round of free spins and follow it. The constructor hands ReelsShow a callback that sets
 * the machine type, builds the objects and assigns Round. WinRound must come first, as it brings
 * up the start window; Await then runs the show until a condition holds. Handler casts the current
 * reels handler, so it throws for a machine type that has another one.
 */
namespace Brightwin.Tests;

/// <summary>A small machine that can win free spins, with the windows of the round.</summary>
sealed class FreeSpinsDesk : IDisposable
{
    const string Folder = "prefabs/FreeSpins/";

    public FreeSpinsDesk(MachineType type = MachineType.TumbleDeleted)
    {
        Show = new(machine =>
        {
            machine.type = LevelManager.CurrentLevel.machineType = type;
            _ = Ruvoveda.Instance;
            WinsDesk.Build();
            AddBalance();
            new SceneObject("controls").Add<GameControlUI>();
            var place = new SceneObject("round");
            // The object stays inactive until all four templates are assigned, so that FreeSpinUI
            // doesn't become active without them.
            place.SetActive(false);
            Round = place.Add<FreeSpinUI>();
            Round.standardStartBar = Resources.Load<Template<FreeSpinStartBar>>(Folder + "StartBar");
            Round.standardResults = Resources.Load<Template<FreeSpinResults>>(Folder + "Results");
            Round.standardStatusBar = Resources.Load<Template<FreeSpinStatusBar>>(Folder + "StatusBar");
            Round.standardExtraSpins = Resources.Load<Template<WinMessage>>(Folder + "ExtraSpins");
            place.SetActive(true);
        });
    }

    static void AddBalance()
    {
        var display = new SceneObject("credits") { Tag = "PlayerCreditsStatView" };
        display.SetActive(false);
        display.Add<Label>();
        display.Add<CurrencyStatView>().tickLabel = display.Add<TickUpLabel>();
        display.SetActive(true);
    }

    public ReelsShow Show { get; }

    /// <summary>
    /// Null until the callback given to ReelsShow has run.
    /// </summary>
    public FreeSpinUI Round { get; private set; } = null!;

    /// <summary>That of the small machine.</summary>
    public TumbleDeletedReelsHandler Handler => (TumbleDeletedReelsHandler)Show.Reels.currentmachineReelsHandler;

    public static CurrencyStatView Balance => Find.One<CurrencyStatView>()!;

    /// <summary>Wins a round and waits for its start window.</summary>
    public void WinRound()
    {
        Show.Press(4, 4, 4);
        Show.RunUntil(() => Round.freeSpinStartBar!.Object.Active);
        // The start bar can be active while the engine is still in its OVERLAY state, so that is
        // waited out too.
        Show.RunUntil(() => !Show.Engine.HasState(SlotsEngine.State.OVERLAY));
    }

    /// <summary>Waits for something that may take the whole round.</summary>
    public void Await(Func<bool> condition)
    {
        // Takes up to 6 × 15 = 90 in coarse steps before RunUntil does the rest. The condition is
        // looked at between steps, so one that holds for a moment within a step can be missed.
        for (var i = 0; i < 6 && !condition(); i++) Show.Run(15);
        Show.RunUntil(condition);
    }

    public void Dispose() => Show.Dispose();
}
