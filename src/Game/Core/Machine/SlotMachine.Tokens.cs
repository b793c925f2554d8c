namespace Brightwin;

/// <summary>The spins that wait, the line selection and the play price.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Where a machine keeps the spins that it has sold ahead.</summary>
    protected internal const string soldSpinsKey = "en_sp_save";

    readonly Stack<Token> tokens = new();

    /// <summary>How many spins waited when the one in progress began.</summary>
    int waitingBehind;

    /// <summary>One waiting spin: its type, its bet per line and the lines played, and whether it has been drawn and counted before.</summary>
    public readonly record struct Token(SpinType spinType, decimal betLevel, int lineLevel, bool isCounted);

    /// <summary>Type of the spin in progress.</summary>
    public SpinType spinType { get; set; }

    /// <summary>
    /// The spin is one of the main game: paid for, or a bonus spin, which brings all that a paid one does. Only what is
    /// collected from spin to spin, such as meters, pots and currency, counts paid spins alone.
    /// </summary>
    public bool isMainSpin => spinType is SpinType.NORMAL or SpinType.BONUS;

    /// <summary>Bet per line of the spin.</summary>
    [field: Remembered] public decimal spinBetLevel { get; set; }

    /// <summary>Lines played in the spin.</summary>
    public int spinLineLevel { get; set; }

    /// <summary>Lines that the player has chosen for the next paid spins.</summary>
    [field: Remembered] public int lineLevelSelection { get; set; }

    /// <summary>What one paid spin costs at the selected bet.</summary>
    public decimal currentPlayPrice => PlayPriceForBetLevel(SlotsEngine.betLevelSelection);

    /// <summary>What it costs at the player's lowest bet.</summary>
    public decimal lowestPlayPrice => PlayPriceForBetLevel(Economy.getBet(0));

    public virtual decimal PlayPriceForBetLevel(decimal betLevel) => betLevel * betBaseMult;

    /// <summary>Lets spins wait; what is inserted last runs first.</summary>
    public void InsertToken(SpinType spinType, decimal betLevel, int count)
    {
        for (var i = 0; i < count; i++) tokens.Push(new Token(spinType, betLevel, lineLevelSelection, isCounted: false));
    }

    /// <summary>Lets a paid spin wait that has come back.</summary>
    internal void InsertResumed(UnfinishedSpin spin)
    {
        tokens.Push(new(SpinType.NORMAL, spin.Bet, lineLevelSelection, isCounted: true));
        numbers.Resumed = spin.Origin;
    }

    public SpinType NextToken() => tokens.TryPeek(out var token) ? token.spinType : SpinType.NONE;

    /// <summary>Free spins or respins wait to be played: the round goes on. Given bonus spins may still wait when it is over.</summary>
    public bool HasWonSpins => NextToken() is SpinType.FREESPIN or SpinType.RESPIN;

    /// <summary>No spin waits that the player has won or been given.</summary>
    public bool IsNextSpinPaid => NextToken() is SpinType.NONE or SpinType.NORMAL;

    internal bool isNextCounted => tokens.TryPeek(out var token) && token.isCounted;

    /// <summary>The board belongs to a round of free spins, or has just won one.</summary>
    public bool isInRound => spinType == SpinType.FREESPIN || (spinType != SpinType.RESPIN && NextToken() == SpinType.FREESPIN);

    public decimal NextTokenBetLevel() => tokens.TryPeek(out var token) ? token.betLevel : 1;

    public int GetTokenCount(SpinType type)
    {
        var count = 0;
        foreach (var token in tokens) count += token.spinType == type ? 1 : 0;
        return count;
    }

    /// <summary>The bet of the first waiting spin of that type; others, such as a paid one that came back, may wait before it.</summary>
    public decimal BetOfWaiting(SpinType type) => tokens.First(token => token.spinType == type).betLevel;

    protected virtual bool LoadNextToken()
    {
        if (!tokens.TryPop(out var token)) return false;
        waitingBehind = tokens.Count;
        spinType = token.spinType;
        spinBetLevel = token.betLevel;
        spinLineLevel = token.lineLevel;
        return spinType != SpinType.NONE;
    }

    /// <summary>Lets the spin in progress wait again, to be drawn anew: the machine has failed at it. What it has won so far is void.</summary>
    public void ReturnToken()
    {
        while (tokens.Count > waitingBehind) tokens.Pop();
        tokens.Push(new Token(spinType, spinBetLevel, spinLineLevel, isCounted: true));
        finalCreditPayout = 0;
        freespinsGained = 0;
        bigWin = freespinFeatureTriggered = anyFeatureHit = false;
    }

    /// <summary>Puts the free spins that the player has chosen in the place of those that the payout has let wait for him.</summary>
    protected void ReplaceFreeSpins(int count)
    {
        while (NextToken() == SpinType.FREESPIN) DropToken();
        InsertToken(SpinType.FREESPIN, spinBetLevel, count);
        startingFreespinCount = freespinsGained = count;
    }

    /// <summary>Takes the next waiting spin away unplayed.</summary>
    public void DropToken() => tokens.TryPop(out _);

    /// <summary>Plays one line more, and after the last a single one.</summary>
    public void IncrementLines() => SetLineLevel(lineLevelSelection + 1);

    /// <summary>Selects the lines to play; one above the last wraps to 1.</summary>
    public void SetLineLevel(int level)
    {
        if (SlotsEngine.Instance.betSelectionLocked) return;
        lineLevelSelection = Math.Max(level % (numberOfLines + 1), 1);
        NotificationCenter.Post(News.OnLineSelectionChange);
    }
}
