namespace Brightwin;

/// <summary>
/// The mathematics of one slot machine: its board, strips, lines and pays, the spins that wait and the spin in
/// progress. A subclass that only fills the machine data is already a complete machine.
/// </summary>
public abstract partial class SlotMachine
{
    public const string SYMBOL_WILD = "wi";
    public const string SYMBOL_SCATTER = "sc";
    public const string SYMBOL_FREESPIN = "bo";
    public const string SYMBOL_MINIGAME = "mg";
    public const string SYMBOL_XP = "xp";
    public const string SYMBOL_JACKPOT = "jp";
    public const string SYMBOL_JACKPOT_STD = "js";
    public const string SYMBOL_JACKPOT_MEGA = "jm";
    public const string SYMBOL_JACKPOT_EPIC = "je";

    static readonly PerGame<Random> sharedRandom = new(() => new Random(RandomSet.singleInRange(0, int.MaxValue - 1)));

    /// <summary>The machine that is being played, or else the one played last.</summary>
    public static SlotMachine Current => SlotsEngine.Instance.machine;

    protected SlotMachine()
    {
        numbers = new(this);
        InitMachineData();
        InitStructuresFromMachineData();
    }

    /// <summary>Second generator, for prizes that are no draw of the reels.</summary>
    protected internal static Random rand => sharedRandom.Value;

    public MachineType type { get; set; }

    /// <summary>Pays equal symbols on neighbouring reels anywhere, not lines.</summary>
    public bool waysPay { get; set; }

    /// <summary>Wins are shown all at once and not one after another.</summary>
    public bool alwaysShowAllWins { get; set; }

    public string[] paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02"];

    /// <summary>Bonus symbols that start the free spins; below 1 the machine has none.</summary>
    public int freespinSymbolsToTrigger { get; set; }

    /// <summary>Mini-game symbols that start the mini-game; below 1 the machine has none.</summary>
    public int minigameSymbolsToTrigger { get; set; }

    public decimal hitrateAvg { get; set; }

    /// <summary>Paid spins for one free-spin trigger, by design.</summary>
    public decimal freespinHitrate { get; set; }

    public decimal freespinRTP { get; set; }

    public decimal minigameHitrate { get; set; }

    public decimal minigameRTP { get; set; }

    public string? freespinSymbolInfo { get; set; }

    public string? minigameSymbolInfo { get; set; }

    public string? feature3Info { get; set; }

    public string? feature4Info { get; set; }

    public string? feature5Info { get; set; }

    /// <summary>Prizes of a mini-game in steps, for a machine that has one.</summary>
    public int[][]? stairwayData { get; set; }

    public decimal bigWinSmallFactor { get; set; } = 4;

    public decimal bigWinMediumFactor { get; set; } = 8;

    public decimal bigWinLargeFactor { get; set; } = 12;

    public virtual int numberOfLines => lineStrings.Length;

    /// <summary>Play price in bets per line.</summary>
    public virtual decimal betBaseMult => Math.Max(lineLevelSelection, 1);

    /// <summary>What scatter and trigger pays are multiplied by, beside the bet per line.</summary>
    public virtual decimal scatterPayoutMult => spinLineLevel;

    /// <summary>Whether its spins cost no credits.</summary>
    public virtual bool noCharge => false;

    /// <summary>Whether a new spin may begin. A machine of earned spins offers more to a player who holds none.</summary>
    public virtual bool CanSpin() => true;

    /// <summary>Spins that the player holds of a machine that costs no credits; none on any other.</summary>
    public virtual int? heldSpins => null;

    /// <summary>The source under which its wins are booked.</summary>
    public virtual CreditSource payoutSource => CreditSource.Untracked("Spin");

    public virtual decimal expectedRTP => 0.95m;

    public virtual decimal expectedRTPDeviation => 0.0125m;

    /// <summary>What its strips and pays return in the long run, where that is known to differ from the declared return.</summary>
    public virtual decimal tableRTP => expectedRTP;

    public virtual bool supportsJackpot => true;

    /// <summary>Whether double-up and the like are offered; not by a machine that sells spins of its own.</summary>
    public virtual bool allowsSideOffers => true;

    /// <summary>
    /// Earlier spins have promised something for the next one, which another visit would lack and mostly another bet too. So that spin is
    /// played out whenever the player leaves, and free time neither begins nor ends meanwhile.
    /// </summary>
    public virtual bool owesNextSpin => holdsBet;

    /// <summary>What it says of its special symbols where it has no rule text for them; a text can stand alone as <see cref="SymbolTransitionInfo.AdditionalInfo"/>.</summary>
    public virtual (string Symbol, string TextKey)[] symbolHints => [];

    /// <summary>What it says of its special symbols in a few words, for its page in the lobby. A symbol without a text has its rule's; the rules fill what is left.</summary>
    public virtual (string Symbol, string TextKey)[] symbolsInShort => symbolHints;

    /// <summary>How many jackpot symbols on a line win a pot.</summary>
    public virtual int jackpotRowLength => Math.Min(numberOfReels, 5);

    public virtual string[] paytableOrder => paytableStrings;

    protected abstract void InitMachineData();

    /// <summary>Chooses the game of a machine that can be several.</summary>
    public virtual void SetFactoryMode(FactoryMode mode) { }

    public virtual bool IsLineSymbol(string symbol) => lineSymbols.Contains(symbol);

    public virtual bool IsWild(string symbol) => symbol == SYMBOL_WILD;

    public virtual bool IsSymbolAvailable(string symbol) => allSymbols.Contains(symbol);

    public virtual string RandomLineSymbol() => lineSymbols[RandomSet.singleInRange(0, lineSymbols.Count - 1)];

    public static bool IsJackpotSymbol(string symbol) =>
        symbol is SYMBOL_JACKPOT or SYMBOL_JACKPOT_STD or SYMBOL_JACKPOT_MEGA or SYMBOL_JACKPOT_EPIC;

    /// <summary>The jackpot symbol of a reel: the special one, the middle, shows the tier.</summary>
    public string GetJackpotSymbol(bool specialReel) => !specialReel ? SYMBOL_JACKPOT_STD : selectedJackpot switch
    {
        ProgressiveJackpot.Names.Mega => SYMBOL_JACKPOT_MEGA,
        ProgressiveJackpot.Names.Epic => SYMBOL_JACKPOT_EPIC,
        _ => SYMBOL_JACKPOT_STD,
    };
}
