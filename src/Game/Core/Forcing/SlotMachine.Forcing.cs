namespace Brightwin;

/// <summary>What a machine can do, and what is written into its drawn board: forced results, near misses, symbols of features.</summary>
public abstract partial class SlotMachine
{
    internal MachineForcing forcing => field ??= new(this);

    BoardWriter board => field ??= new(this);

    /// <summary>
    /// The machine's features. Free spins and a mini-game that symbols of the strips start are known here; a machine
    /// adds its others, and of two with one name the later counts.
    /// </summary>
    protected virtual IEnumerable<MachineFeature> DeclareFeatures()
    {
        if (freespinSymbolsToTrigger > 0 && IsOnStrips(SYMBOL_FREESPIN)) yield return new("free-spins", () => freespinFeatureTriggered);
        if (minigameSymbolsToTrigger > 0 && IsOnStrips(SYMBOL_MINIGAME)) yield return new("mini-game", () => minigameFeatureTriggered);
    }

    /// <summary>For a machine whose free spins can win more of them.</summary>
    protected MachineFeature ExtraSpins => new("extra-spins", () => spinType == SpinType.FREESPIN && freespinsGained > 0) { Inside = "free-spins" };

    public MachineFeature[] Features => [.. DeclareFeatures().GroupBy(feature => feature.Name, (_, namesakes) => namesakes.Last())];

    /// <summary>Whether a feature will rewrite the drawn board when the reels stop, so that its payout isn't known yet.</summary>
    protected internal virtual bool changesAtStop => false;

    /// <summary>
    /// Whether the spin that was drawn does anything but pay for lines, ways or the game's jackpots. What a machine collects counts only if it is a
    /// feature, or if the machine says so here.
    /// </summary>
    public virtual bool bringsMoreThanLines =>
        anyFeatureHit || changesAtStop || LightsOrHolds || CountLanded(SYMBOL_XP) > 0
        || scatterCreditValue > 0 || freespinHitCreditValue > 0 || minigameHitCreditValue > 0 || minigameCreditValue > 0
        || Array.Exists(Features, forcing.WouldBring);

    /// <summary>Lets the next paid spin bring a feature.</summary>
    public ForcedFeature ForceFeature(string feature) => forcing.Force(feature);

    /// <inheritdoc cref="MachineForcing.ForceLostRespins"/>
    public ForcedFeature ForceLostRespins(string feature) => forcing.ForceLostRespins(feature);

    /// <summary>Changes one cell and keeps the symbol counts right; a code that the machine lacks changes nothing.</summary>
    public virtual void SetSymbol(int reel, int row, string symbol)
    {
        if (IsSymbolAvailable(symbol)) Replace(reel, row, symbol);
    }

    void Replace(int reel, int row, string symbol)
    {
        if (IsOnBoard(reel, row))
        {
            CounterOf(slotResults[reel, row])--;
            CounterOf(symbol)++;
        }
        slotResults[reel, row] = symbol;
    }

    /// <summary>Replaces everything that would start a feature.</summary>
    protected virtual void WipeBonusSymbols()
    {
        for (var reel = 0; reel < numberOfReels; reel++)
            for (var row = 0; row < numberOfRows; row++)
                if (slotResults[reel, row] is SYMBOL_FREESPIN or SYMBOL_MINIGAME)
                    SetSymbol(reel, row, RandomLineSymbol());
    }

    /// <summary>Fills the board so that no line shows one symbol on its first two reels.</summary>
    public virtual void SetLoss() => board.SetLoss();

    public virtual void SetMaxLineLength(int n) => board.SetMaxLineLength(n);

    public virtual void AddLineWin(int length, int minSymbolIndex, int maxSymbolIndex, float wildRate) =>
        board.AddLineWin(length, minSymbolIndex, maxSymbolIndex, wildRate);

    public virtual bool AddGameFeatureSymbol(string symbol)
    {
        if (!board.AddGameFeatureSymbol(symbol)) return false;
        AnticipateAnew();
        return true;
    }

    public virtual void AddMinigameScatter() => board.FillTo(SYMBOL_MINIGAME, minigameSymbolsToTrigger);

    public virtual void AddFreespinScatter()
    {
        if (spinType != SpinType.FREESPIN) board.FillTo(SYMBOL_FREESPIN, freespinSymbolsToTrigger);
    }

    public virtual void AddScatter() => board.FillTo(SYMBOL_SCATTER, 3);

    public virtual void SetWildCount(int count) => board.FillTo(SYMBOL_WILD, count);

    public virtual void AddFeature3() { }

    public virtual void AddFeature4() { }

    public virtual void AddFeature5() { }

    /// <summary>Puts a symbol on each of these reels that shows none, until the board shows the wanted number.</summary>
    protected void AddOnePerReel(string symbol, IEnumerable<int> reels, int wanted, int rows = int.MaxValue) =>
        board.AddOnePerReel(symbol, reels, wanted, rows);

    /// <summary>Adds bonus symbols, one a reel, for near misses and forcing; free spins get none.</summary>
    protected void AddBonusSymbols(IEnumerable<int> reels, int wanted, int rows = int.MaxValue)
    {
        if (spinType != SpinType.FREESPIN) AddOnePerReel(SYMBOL_FREESPIN, reels, wanted, rows);
    }

    /// <summary>Shows the near miss on a losing paid spin of a player who may see one.</summary>
    protected void AddFreespinNearMissToLoss()
    {
        if (sampling || spinType != SpinType.NORMAL || freespinFeatureTriggered) return;
        if (lineCreditValues.Total > 0) return;
        // the day's only one isn't there any more when the spin comes back, and must leave the numbers after it as they are
        if (!NearMissPolicy.TakeNearMiss(lowestPlayPrice)) return;
        using var aside = generator.Aside();
        SetFreespinNearMiss();
    }

    protected virtual void SetFreespinNearMiss() => board.SpreadOverReels(SYMBOL_FREESPIN, freespinSymbolsToTrigger - 1);

    protected virtual void SetMinigameNearMiss() => board.SpreadOverReels(SYMBOL_MINIGAME, minigameSymbolsToTrigger - 1);

    protected virtual void SetScatterNearMiss() => board.SpreadOverReels(SYMBOL_SCATTER, 2);

    /// <summary>Lets a line show one symbol on all reels but the first or the second.</summary>
    protected virtual void SetLineNearMiss() => board.SetLineNearMiss();

    bool IsOnStrips(string symbol) => reelsData.Any(strip => strip.Contains(symbol));
}
