namespace Brightwin;

/// <summary>What the debug pages force on the next spins, and what they show of the last one.</summary>
public sealed partial class SlotsEngine
{
    static readonly PerGame<bool> anticipates = new(false);

    /// <summary>The last spin that was paid out. The next one, or another machine, must not mix with it.</summary>
    (decimal Start, decimal Cost, SpinType Kind, decimal Bet, decimal Payout, string? Breakdown, decimal End) lastSpin;

    /// <summary>The later reels always show their anticipation.</summary>
    public static ref bool alwaysAnticipate => ref anticipates.Value;

    /// <summary>All that is forced now.</summary>
    DebugSwitch forced;

    /// <summary>The strip position for each reel's top row, -1 to draw it.</summary>
    public int[] debugReelStops = [-1, -1, -1, -1, -1];

    /// <summary>Strip set of fixed stops, -1 for the one that the machine chooses.</summary>
    public int debugReelData = -1;

    /// <summary>"RNG", "STD", "MEGA" or "EPIC".</summary>
    public string debugForceJackpotLevel = "RNG";

    /// <summary>Wilds to show on every board; 0 = as drawn.</summary>
    public int debugForceWildCount;

    internal bool forcesAnything => forced != DebugSwitch.None;

    public bool debugForceFreespin { get => (forced & DebugSwitch.Freespin) != 0; set => Force(DebugSwitch.Freespin, value); }
    public bool debugForceMinigame { get => (forced & DebugSwitch.Minigame) != 0; set => Force(DebugSwitch.Minigame, value); }
    public bool debugForceFeature3 { get => (forced & DebugSwitch.Feature3) != 0; set => Force(DebugSwitch.Feature3, value); }
    public bool debugForceFeature4 { get => (forced & DebugSwitch.Feature4) != 0; set => Force(DebugSwitch.Feature4, value); }
    public bool debugForceFeature5 { get => (forced & DebugSwitch.Feature5) != 0; set => Force(DebugSwitch.Feature5, value); }
    public bool debugForceScatter { get => (forced & DebugSwitch.Scatter) != 0; set => Force(DebugSwitch.Scatter, value); }
    public bool debugForceJackpot { get => (forced & DebugSwitch.Jackpot) != 0; set => Force(DebugSwitch.Jackpot, value); }
    public bool debugGuaranteeJackpotSymbols { get => (forced & DebugSwitch.JackpotSymbols) != 0; set => Force(DebugSwitch.JackpotSymbols, value); }
    public bool debugForceFixed { get => (forced & DebugSwitch.FixedStops) != 0; set => Force(DebugSwitch.FixedStops, value); }
    public bool debugForceRubies { get => (forced & DebugSwitch.Rubies) != 0; set => Force(DebugSwitch.Rubies, value); }
    public bool debugShowAllSymbols { get => (forced & DebugSwitch.AllSymbols) != 0; set => Force(DebugSwitch.AllSymbols, value); }
    public bool debugGetBigWins { get => (forced & DebugSwitch.BigWins) != 0; set => Force(DebugSwitch.BigWins, value); }
    public bool debugForceLoss { get => (forced & DebugSwitch.Loss) != 0; set => Force(DebugSwitch.Loss, value); }
    public bool debugForceDoubleUp { get => (forced & DebugSwitch.DoubleUp) != 0; set => Force(DebugSwitch.DoubleUp, value); }

    public string debugStartBalance => lastSpin.Start.InFull();

    /// <summary>Empty where a spin that is usually paid has cost nothing, as in free time.</summary>
    public string debugSpinCost => lastSpin.Kind is not (SpinType.NORMAL or SpinType.NONE) ? $"FREE ({lastSpin.Kind})" : lastSpin.Cost > 0 ? lastSpin.Cost.InFull() : "";

    public string debugBetLevel => lastSpin.Bet.InFull();

    public string debugTotalPayout => lastSpin.Payout.InFull();

    public string debugBreakdown => lastSpin.Breakdown ?? "";

    public string debugEndBalance => lastSpin.End.InFull();

    internal void Force(DebugSwitch which, bool on) => forced = on ? forced | which : forced & ~which;

    internal static void BeginForcing(SlotsEngine engine, SlotMachine machine) => machine.forcing.Forced?.BeforeDraw();

    internal static void ChangeForcedBoard(SlotsEngine engine, SlotMachine machine) => machine.forcing.Forced?.AfterDraw();

    internal static void JudgeForcing(SlotsEngine engine, SlotMachine machine) => machine.forcing.Forced?.AfterPayout();

    /// <summary>Writes what is forced into the drawn board.</summary>
    internal static void SetDebugOverrides(SlotsEngine engine, SlotMachine machine)
    {
        var changed = Force(engine.debugForceMinigame, machine.AddMinigameScatter)
            | Force(engine.debugForceFreespin, machine.AddFreespinScatter)
            | Force(engine.debugForceFeature3, machine.AddFeature3)
            | Force(engine.debugForceFeature4, machine.AddFeature4)
            | Force(engine.debugForceFeature5, machine.AddFeature5)
            | Force(engine.debugForceScatter, machine.AddScatter)
            | Force(engine.debugForceWildCount > 0, () => machine.SetWildCount(engine.debugForceWildCount));

        if (engine.debugShowAllSymbols) ShowAllSymbols(machine);
        if (changed) machine.RetallyAfterMod();
    }

    /// <summary>Row by row, in their order. Cells that are left show the first two in turn.</summary>
    static void ShowAllSymbols(SlotMachine machine)
    {
        List<string> symbols = [.. machine.allSymbols.Order(StringComparer.Ordinal)];
        if (Economy.rubySymbolsPerSpinPercent == 0) symbols.RemoveAll(symbol => symbol == SlotMachine.SYMBOL_XP);

        for (var row = 0; row < machine.numberOfRows; row++)
        {
            for (var reel = 0; reel < machine.numberOfReels; reel++)
            {
                var place = row * machine.numberOfReels + reel;
                machine.SetSymbol(reel, row, symbols[place < symbols.Count ? place : (place + 1) % 2]);
            }
        }
    }

    static bool Force(bool wanted, Action change)
    {
        if (wanted) change();
        return wanted;
    }
}
