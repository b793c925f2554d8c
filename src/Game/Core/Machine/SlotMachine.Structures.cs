using System.Globalization;

namespace Brightwin;

/// <summary>What follows from the machine data: boards, marks and symbol lists.</summary>
public abstract partial class SlotMachine
{
    readonly SymbolTable symbols = new();

    /// <summary>What the symbols pay; made anew with the pay table.</summary>
    protected SymbolPays pays { get; private set; } = null!;

    /// <summary>Each strip as symbol numbers, in the order of the strips' data.</summary>
    byte[][] strips = [];

    /// <summary>Strip position shown in the top row of each reel.</summary>
    [field: Remembered] public int[] stops { get; protected set; } = [];

    /// <summary>The board of the spin.</summary>
    [field: Remembered] public SymbolGrid slotResults { get; private set; }

    /// <summary>Reels that keep their symbols in the next draw.</summary>
    [field: Remembered] public bool[] reelsLocked { get; set; } = [];

    /// <summary>Single held cells; the machines that use them restore them.</summary>
    [field: Remembered] public bool[,] symbolsLocked { get; set; }

    /// <summary>Steps by which a reel moves on from its last stop instead of being drawn.</summary>
    [field: Remembered] public int[] reelNudgeSteps { get; set; } = [];

    [field: Remembered] public bool nudging { get; set; }

    public bool[] reelsExpanding { get; set; } = [];

    public int[] rowToExpandFrom { get; set; } = [];

    public bool isAnyReelExpanding { get; set; }

    public bool freeGameRespin { get; set; }

    /// <summary>Cells that win in any way.</summary>
    public bool[,] slotWinningSymbols { get; set; }

    /// <summary>Cells that win by the number of their symbol on the board.</summary>
    public bool[,] scatterWinningSymbols { get; set; }

    /// <summary>Cells that are highlighted as soon as their reel stops.</summary>
    public bool[,] excitedSymbols { get; set; }

    /// <summary>Credits won on each line, or with each winning symbol of a ways machine.</summary>
    public LineCredits lineCreditValues { get; private set; } = new(0);

    /// <summary>For each line the winning row on each reel, -1 where the line doesn't win.</summary>
    public List<int[]> lineWinningSymbols { get; set; } = [];

    /// <summary>For each winning symbol of a ways machine its winning cells.</summary>
    public List<bool[,]> waysWinningSymbols { get; set; } = [];

    /// <summary>Lines whose run covers every reel.</summary>
    public List<int> fullWinningLines { get; set; } = [];

    public ReelSpinModifier[] reelSpinModifiers { get; set; } = [];

    /// <summary>Every code of the strips in order, then the experience and jackpot symbols.</summary>
    public List<string> allSymbols { get; set; } = [];

    /// <summary>The numeric codes of the strips, in order.</summary>
    public List<string> lineSymbols { get; set; } = [];

    void InitStructuresFromMachineData()
    {
        spinType = SpinType.NONE;
        lineLevelSelection = numberOfLines;

        stops = new int[numberOfReels];
        reelsLocked = new bool[numberOfReels];
        reelNudgeSteps = new int[numberOfReels];
        symbolsLocked = NewMarks();
        slotResults = new SymbolGrid(symbols, numberOfReels, numberOfRows);
        slotWinningSymbols = NewMarks();
        scatterWinningSymbols = NewMarks();
        nudging = false;

        InitReelSpinModifiers();
        excitedSymbols = NewMarks();

        lineCreditValues = new(numberOfLines);
        lineWinningSymbols = [.. Enumerable.Range(0, numberOfLines).Select(_ => Enumerable.Repeat(-1, numberOfReels).ToArray())];
        waysWinningSymbols = [.. Enumerable.Range(0, numberOfRows).Select(_ => NewMarks())];
        fullWinningLines = [];
        followedLines.Clear();

        reelsExpanding = new bool[numberOfReels];
        rowToExpandFrom = new int[numberOfReels];
        isAnyReelExpanding = false;
        freeGameRespin = false;

        NumberSymbols();
        isBuilt = true;
        SetSlotResults(null);
        ResetSampling();
    }

    protected virtual void InitSymbols()
    {
        var known = allSymbols.ToHashSet();
        foreach (var strip in reelsData)
            foreach (var code in strip)
            {
                if (!known.Add(code)) continue;
                allSymbols.Add(code);
                if (int.TryParse(code, NumberStyles.Integer, CultureInfo.InvariantCulture, out _)) lineSymbols.Add(code);
            }

        allSymbols.Sort(StringComparer.Ordinal);
        lineSymbols.Sort(StringComparer.Ordinal);
    }

    /// <summary>A new machine of the class that is named after the type, with what it has kept of the player.</summary>
    /// <param name="levelName">Its entry in the catalogue.</param>
    public static SlotMachine CreateMachine(MachineType type, string levelName = "")
    {
        var name = ClassNameOf(type);
        if (Classes.Find(name) is not { } found) throw new ArgumentException($"There is no machine {type}: no class is called {name}.");
        var machine = (SlotMachine)Activator.CreateInstance(found)!;
        machine.levelName = levelName;
        StoredFields.Load(machine, machine.storedAs);
        machine.OnStateLoaded();
        return machine;
    }

    public static string ClassNameOf(MachineType type) => MachineOfAttribute.ClassNames.GetValueOrDefault(type) ?? type + "SlotMachine";

    bool[,] NewMarks() => new bool[numberOfReels, numberOfRows];
}
