namespace Brightwin.Tests;

/// <summary>A small machine that can win free spins, with the windows of the round.</summary>
sealed class FreeSpinsDesk : IDisposable
{
    public FreeSpinsDesk(MachineType type = MachineType.TumbleDeleted, params string[] prefabs)
    {
        Show = new(machine =>
        {
            machine.type = type;
            _ = Ruvoveda.Instance;
            WinsDesk.Build();
            AddBalance();
            new SceneObject("controls").Add<GameControlUI>();
            var place = new SceneObject("round");
            place.SetActive(false);
            Round = place.Add<FreeSpinUI>();
            Round.fallbackMachineTypeDefinition = new()
            {
                freeSpinUIPrefabs = [.. prefabs.Append("StartBar").Append("Results").Append("StatusBar").Select(name => Resources.Load<Template>("prefabs/FreeSpins/" + name)!)],
            };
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

    public FreeSpinUI Round { get; private set; } = null!;

    public static CurrencyStatView Balance => Find.One<CurrencyStatView>()!;

    /// <summary>Wins a round and waits for its start window.</summary>
    public void WinRound()
    {
        Show.Press(4, 4, 4);
        Show.RunUntil(() => Round.freeSpinStartBar!.Object.Active);
        Show.RunUntil(() => !Show.Engine.HasState(SlotsEngine.State.OVERLAY));
    }

    /// <summary>Waits for something that may take the whole round.</summary>
    public void Await(Func<bool> condition)
    {
        for (var i = 0; i < 6 && !condition(); i++) Show.Run(15);
        Show.RunUntil(condition);
    }

    public void Dispose() => Show.Dispose();
}
