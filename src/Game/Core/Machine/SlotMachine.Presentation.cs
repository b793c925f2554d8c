namespace Brightwin;

/// <summary>What the reels on the screen ask of single machines.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Rows that the machine shows in this spin, where the height of its board changes.</summary>
    public virtual int currentReelsHeight => numberOfRows;

    /// <summary>Whether a feature runs in which this symbol plays no part.</summary>
    public virtual bool DimsSymbol(string code) => false;

    /// <summary>The tint of such symbols.</summary>
    public virtual Color dimmedSymbolColor => new(0.3f, 0.3f, 0.3f);

    /// <summary>Asked after each spin, if the machine's art has a second background.</summary>
    public virtual bool showsFeatureBackground => NextToken() == SpinType.FREESPIN;

    /// <summary>The sprite that stands for a ground behind symbols in this spin.</summary>
    public virtual string SymbolGround(string sprite) => sprite;

    /// <summary>Bonus symbols collected in the running round of free spins.</summary>
    [field: Remembered] public int accumulatedFreespinSymbols { get; protected set; }

    /// <summary>Symbols that pay when the round ends, on a machine that counts such; null elsewhere.</summary>
    public virtual int? payingSymbolsOfRound => null;

    /// <summary>A win has been paid that a window has yet to show: nothing else may give it away.</summary>
    public bool hasUntoldWin { get; set; }

    /// <summary>The number of lines that the displays name.</summary>
    public virtual int linesPlayed => lineLevelSelection;

    /// <summary>The factor on wins that the displays name. That of a round stands there before its first spin.</summary>
    public virtual decimal shownMultiplier => isInRound ? Math.Max(creditWinningsMult, freespinPrizeMult) : creditWinningsMult;

    /// <summary>The cells of each win, where wins lie on no lines, such as ways or clusters; null where they do.</summary>
    public virtual IEnumerable<bool[,]>? winningCells => waysPay ? waysWinningSymbols : null;

    /// <summary>Whether a winning line is drawn over the reels.</summary>
    public virtual bool drawsWinLines => true;

    /// <summary>The number by which the player knows a line.</summary>
    public virtual int NumberOfLine(int line) => line + 1;

    /// <summary>What a line pays, with all that the machine adds to it.</summary>
    public virtual decimal PayOfLine(int line) => lineCreditValues[line] * creditWinningsMult;

    /// <summary>What a special symbol pays by its number. Without a row in the pay table it has only led to a prize.</summary>
    public virtual decimal PayOfScatter(string symbol) => creditWinningsMult * symbol switch
    {
        _ when payoutData.GetValueOrDefault(symbol)?.Sum() is null or 0 => 0,
        SYMBOL_SCATTER => scatterCreditValue,
        SYMBOL_FREESPIN => freespinHitCreditValue,
        SYMBOL_MINIGAME => minigameHitCreditValue,
        _ => 0,
    };

    /// <summary>Credits and multiplier that come with the free spins, for the machines that let the player uncover them.</summary>
    public virtual decimal freespinPrize => 0;

    public virtual int freespinPrizeMult => 0;

    /// <summary>What the analytics call its mathematics.</summary>
    public virtual string MathTypeName => type.ToString();

    /// <summary>What the staff's HUD shows of this machine alone.</summary>
    public virtual IEnumerable<(string Name, string Value)> DebugFacts => [];

    /// <summary>Adds to the report of a visit how far the player has come in what only this machine has.</summary>
    public virtual void AddSessionFacts(Dictionary<string, object?> facts) { }

    /// <summary>Adds, further down in that report, what he has chosen there.</summary>
    public virtual void AddSessionChoices(Dictionary<string, object?> facts) { }
}
