namespace Brightwin;

/// <summary>What the debug pages force on the next spins, and what they show of the last one.</summary>
public sealed partial class SlotsEngine
{
    static readonly PerGame<bool> anticipates = new(false);

    /// <summary>The last spin that was paid out. The next one, or another machine, must not mix with it.</summary>
    (decimal Start, decimal Cost, SpinType Kind, decimal Bet, decimal Payout, string? Breakdown, decimal End) lastSpin;

    /// <summary>The later reels always show their anticipation.</summary>
    public static ref bool alwaysAnticipate => ref anticipates.Value;

    /// <summary>The reels stop where debugReelStops says.</summary>
    public bool debugForceFixed;

    /// <summary>The strip position for each reel's top row, -1 to draw it.</summary>
    public int[] debugReelStops = [-1, -1, -1, -1, -1];

    /// <summary>Strip set of fixed stops, -1 for the one that the machine chooses.</summary>
    public int debugReelData = -1;

    /// <summary>"RNG", "STD", "MEGA" or "EPIC".</summary>
    public string debugForceJackpotLevel = "RNG";

    /// <summary>Wilds to show on every board; 0 = as drawn.</summary>
    public int debugForceWildCount;

    /// <summary>Bring a feature with every spin; the setters below also tell the machine.</summary>
    public bool debugForceMinigame, debugForceFreespin, debugForceFeature3, debugForceFeature4, debugForceFeature5, debugForceScatter;

    /// <summary>An experience symbol comes with every paid spin, in a game that has them.</summary>
    public bool debugForceRubies;

    /// <summary>The board shows every symbol that the machine has.</summary>
    public bool debugShowAllSymbols;

    public bool debugForceJackpot, debugGuaranteeJackpotSymbols;

    public bool debugGetBigWins, debugForceLoss, debugForceDoubleUp;

    public string debugStartBalance => lastSpin.Start.InFull();

    /// <summary>Empty where a spin that is usually paid has cost nothing, as in free time.</summary>
    public string debugSpinCost => lastSpin.Kind is not (SpinType.NORMAL or SpinType.NONE) ? $"FREE ({lastSpin.Kind})" : lastSpin.Cost > 0 ? lastSpin.Cost.InFull() : "";

    public string debugBetLevel => lastSpin.Bet.InFull();

    public string debugTotalPayout => lastSpin.Payout.InFull();

    public string debugBreakdown => lastSpin.Breakdown ?? "";

    public string debugEndBalance => lastSpin.End.InFull();

    public void SetDebugForceMinigame(bool value) => Switch(ref debugForceMinigame, value);

    public void SetDebugForceFreespin(bool value) => Switch(ref debugForceFreespin, value);

    public void SetDebugForceFeature3(bool value) => Switch(ref debugForceFeature3, value);

    public void SetDebugForceFeature4(bool value) => Switch(ref debugForceFeature4, value);

    public void SetDebugForceFeature5(bool value) => Switch(ref debugForceFeature5, value);

    public void SetDebugForceScatter(bool value) => Switch(ref debugForceScatter, value);

    public void SetDebugForceRubies(bool value) => Switch(ref debugForceRubies, value);

    public void SetDebugShowAllSymbols(bool value) => Switch(ref debugShowAllSymbols, value);

    public void SetDebugForceFixed(bool value) => Switch(ref debugForceFixed, value);

    public void SetDebugForceJackpot(bool value) => Switch(ref debugForceJackpot, value);

    public void SetDebugGuaranteeJackpotSymbols(bool value) => Switch(ref debugGuaranteeJackpotSymbols, value);

    public void SetDebugGetBigWins(bool value) => Switch(ref debugGetBigWins, value);

    public void SetDebugForceLoss(bool value) => Switch(ref debugForceLoss, value);

    public void SetDebugForceDoubleUp(bool value) => Switch(ref debugForceDoubleUp, value);

    /// <summary>Tells the machine whether anything is forced.</summary>
    public void CheckDebugOverrides() => machine.SetDebugOverride(debugForceFixed
        || debugForceMinigame || debugForceFreespin || debugForceFeature3 || debugForceFeature4 || debugForceFeature5
        || debugForceScatter || debugForceRubies || debugShowAllSymbols || debugForceJackpot || debugGuaranteeJackpotSymbols
        || debugGetBigWins || debugForceLoss || debugForceDoubleUp);

    /// <summary>Lets chance decide what nobody sees: a feature that comes with every spin would keep a round from ending.</summary>
    void PlayUnforced(Action play)
    {
        var forced = (debugForceFixed, debugShowAllSymbols, debugGetBigWins, debugForceScatter,
            debugForceMinigame, debugForceFreespin, debugForceFeature3, debugForceFeature4, debugForceFeature5);
        debugForceFixed = debugShowAllSymbols = debugGetBigWins = debugForceScatter
            = debugForceMinigame = debugForceFreespin = debugForceFeature3 = debugForceFeature4 = debugForceFeature5 = false;
        play();
        (debugForceFixed, debugShowAllSymbols, debugGetBigWins, debugForceScatter,
            debugForceMinigame, debugForceFreespin, debugForceFeature3, debugForceFeature4, debugForceFeature5) = forced;
    }

    void Switch(ref bool flag, bool value)
    {
        flag = value;
        CheckDebugOverrides();
    }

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
