namespace Brightwin;

/// <summary>The progressive jackpots' own draw, which follows the draw of a paid spin.</summary>
public abstract partial class SlotMachine
{
    /// <summary>Debug switch: every jackpot draw is a forced hit.</summary>
    public static bool EasyJackpotHack { get => easyJackpotHack.Value; set => easyJackpotHack.Value = value; }

    static readonly PerGame<bool> easyJackpotHack = new(false);
    static readonly PerGame<int> debugNumJackpotSymbs = new(0);

    /// <summary>The tier that a full row would win.</summary>
    public ProgressiveJackpot.Names selectedJackpot { get; set; }

    public bool jackpotHit { get; set; }

    protected static bool forcesJackpot => SlotsEngine.Instance.debugForceJackpot || EasyJackpotHack;

    protected static bool guaranteesSymbols => SlotsEngine.Instance.debugGuaranteeJackpotSymbols;

    /// <summary>Whether jackpot symbols fill the reels from the first on, as the debug switch wants it.</summary>
    protected virtual bool linesUpJackpotSymbols => guaranteesSymbols;

    public virtual void RunJackpotSystem()
    {
        SelectJackpot();
        RunJackpot5Reel();
    }

    protected void SelectJackpot()
    {
        selectedJackpot = SlotsEngine.Instance.debugForceJackpotLevel switch
        {
            "RNG" => RandomSet.singleInRange(0, 99) switch
            {
                < 90 => ProgressiveJackpot.Names.Standard,
                < 99 => ProgressiveJackpot.Names.Mega,
                _ => ProgressiveJackpot.Names.Epic,
            },
            "STD" => ProgressiveJackpot.Names.Standard,
            "MEGA" => ProgressiveJackpot.Names.Mega,
            "EPIC" => ProgressiveJackpot.Names.Epic,
            _ => selectedJackpot,
        };
    }

    /// <summary>Whether the spin shows jackpot symbols at all; the chance is in ten thousandths.</summary>
    protected static bool GotSymbols(int chance) =>
        RandomSet.singleInRange(0, 9999) < chance || guaranteesSymbols || forcesJackpot;

    protected void RunJackpot5Reel()
    {
        if (!GotSymbols(625)) return;
        var draw = DrawJackpot(175);

        var (count, onLine) = draw switch
        {
            < 0 => (5, true),
            < 4_149_825 => (1, false),
            < 6_249_825 => (2, false),
            < 7_249_825 => (3, false),
            < 7_449_825 => (4, false),
            < 9_449_825 => (2, true),
            < 9_799_825 => (3, true),
            < 9_999_825 => (4, true),
            _ => (1, false),
        };

        ShowJackpotSymbols(count, onLine || guaranteesSymbols, fullRow: 5);
    }

    /// <summary>The draw of machines with three reels and one line.</summary>
    protected void RunJackpot3Reel1Line()
    {
        if (!GotSymbols(350)) return;
        var draw = DrawJackpot(300);
        ShowJackpotSymbols(draw < 0 ? 3 : draw is >= 7_999_700 and < 9_999_700 ? 2 : 1, onLine: true, fullRow: 3);
    }

    /// <summary>The draw of machines with three reels and several lines.</summary>
    protected void RunJackpot3ReelMultiLine()
    {
        if (!GotSymbols(350)) return;
        var draw = DrawJackpot(300);
        var count = draw < 0 ? 3 : draw is >= 6_999_700 and < 9_999_700 ? 2 : 1;
        var onLine = count != 2 || RandomSet.singleInRange(0, 1) == 1;
        ShowJackpotSymbols(count, onLine && !guaranteesSymbols, fullRow: 3);
    }

    /// <summary>Below 0 for a full row, which so many of ten million draws bring.</summary>
    protected static int DrawJackpot(int fullRows)
    {
        var isDoubled = Perks.IsOn(SaleType.TimedSale7_2xChanceToWinJackpot);
        return RandomSet.singleInRange(0, 10_000_000) - (isDoubled ? 2 * fullRows : fullRows);
    }

    /// <param name="fullRow">The count that wins in this draw, however many reels the machine has.</param>
    protected void ShowJackpotSymbols(int count, bool onLine, int fullRow)
    {
        var isFull = !guaranteesSymbols && (count == fullRow || forcesJackpot);
        var longest = Math.Min(fullRow, numberOfReels);

        if (isFull)
            (count, onLine) = (longest, true);
        else if (guaranteesSymbols)
            count = debugNumJackpotSymbs.Value = Math.Max((debugNumJackpotSymbs.Value + 1) % longest, 1);
        else
            count = Math.Min(count, longest - 1);

        jackpotHit = isFull && ProgressiveJackpot.IsAvailableForTotalBet(currentPlayPrice);
        AddJackpotSymbols(count, onLine);
        if (jackpotHit) jackpotCreditValue = ProgressiveJackpot.Win(selectedJackpot);
    }

    /// <summary>Puts jackpot symbols on the board, at most one a reel; without a hit they spare the winning cells.</summary>
    protected virtual void AddJackpotSymbols(int count, bool onLine)
    {
        var line = linesInPlay[RandomSet.singleInRange(0, Math.Min(numberOfLines, linesInPlay.Length) - 1)];
        var reels = new RandomSet();
        var rows = new RandomSet();
        reels.addIntRange(0, reelsInPlay - 1);

        for (var placed = 0; placed < count; placed++)
        {
            var reel = jackpotHit ? firstOfJackpotRow + placed : linesUpJackpotSymbols ? placed : reels.roll();

            rows.clear();
            for (var row = 0; row < ReelHeight(reel); row++)
                if (jackpotHit || TakesIdleSymbol(reel, row))
                    rows.add(row, 1);

            if (rows.count == 0) continue;
            var target = rows.roll();
            if (jackpotHit || (onLine && TakesIdleSymbol(reel, line[reel]))) target = line[reel];
            PlaceJackpotSymbol(reel, target);
        }

        if (jackpotHit) TallyAnew();
        AnticipateJackpot();
    }

    protected void PlaceJackpotSymbol(int reel, int row)
    {
        SetSymbol(reel, row, GetJackpotSymbol(reel == numberOfReels / 2));
        if (!jackpotHit) return;
        slotWinningSymbols[reel, row] = true;
        scatterWinningSymbols[reel, row] = true;
    }

    /// <summary>The blank between rows so close that a symbol in its place would touch both its neighbours.</summary>
    protected virtual string? crowdedBlank => null;

    /// <summary>
    /// Whether a symbol that doesn't belong to the result may land on this cell: one of a jackpot that isn't won, or of experience. Wilds
    /// stay, for they may have won a respin that begins only when the reels have stopped.
    /// </summary>
    protected internal virtual bool TakesIdleSymbol(int reel, int row) =>
        !slotWinningSymbols[reel, row] && !symbolsLocked[reel, row] && !IsKnownAhead(reel) && slotResults[reel, row] is var shown
        && shown != crowdedBlank && !IsWild(shown) && !StartsAtStop(reel, row);

    /// <summary>Whether the reels would begin nothing when they have stopped, such as respins for a full reel, if another symbol lay there.</summary>
    bool StartsAtStop(int reel, int row)
    {
        if (!changesAtStop) return false;
        var shown = slotResults[reel, row];
        // only for the question: what a machine does when a symbol is written over stays undone
        Replace(reel, row, SYMBOL_JACKPOT_STD);
        var isLost = !changesAtStop;
        Replace(reel, row, shown);
        return isLost;
    }

    protected float jackpotTension => selectedJackpot switch
    {
        ProgressiveJackpot.Names.Epic => 1.5f,
        ProgressiveJackpot.Names.Standard => 0.6f,
        _ => 1f,
    };

    /// <summary>The row that wins stands on neighboring reels, so that the middle one, which tells the pot, is among them.</summary>
    int firstOfJackpotRow => Math.Max(reelsInPlay - jackpotRowLength, 0);

    protected void AnticipateJackpot() => AnticipateJackpot(firstOfJackpotRow, reelsInPlay - 1);

    /// <summary>Lets the last reel of the row spin longer when jackpot symbols stand on all before it, the more so for the rarer tiers.</summary>
    protected void AnticipateJackpot(int first, int last)
    {
        if (!isWatched) return;
        AnticipateAnew();

        for (var reel = first; reel <= last; reel++)
        {
            if (reel == last && MayWinJackpot(first, last)) AnticipateFeature(reel, ((2 << (reel - first)) - 1) * jackpotTension, ReelSpinEffect.JACKPOT);
            if (!ExciteJackpotSymbols(reel)) return;
        }
    }

    /// <summary>Whether one more jackpot symbol could win: the bet is high enough, and a line that is played leads through those before the last reel.</summary>
    bool MayWinJackpot(int first, int last) => ProgressiveJackpot.IsAvailableForTotalBet(currentPlayPrice)
        && (!explainsLines || linesInPlay.Take(numberOfLines).Any(line => !Enumerable.Range(first, last - first).Any(reel => !IsJackpotSymbol(slotResults[reel, line[reel]]))));

    bool ExciteJackpotSymbols(int reel)
    {
        var found = false;
        foreach (var symbol in (ReadOnlySpan<string>)[SYMBOL_JACKPOT, SYMBOL_JACKPOT_STD, SYMBOL_JACKPOT_MEGA, SYMBOL_JACKPOT_EPIC])
            found |= ExciteSymbols(reel, symbol);
        return found;
    }
}
