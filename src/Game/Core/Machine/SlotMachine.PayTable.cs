namespace Brightwin;

/// <summary>What the pay-table pages say of the machine.</summary>
public abstract partial class SlotMachine
{
    List<FocusInfo>? focusPages;
    List<LineInfo>? linePages;

    public List<FocusInfo> paytableFocusPageInfo => Filled(ref focusPages, InitFocusPageInfo);

    public List<LineInfo> paytableLineInfo => Filled(ref linePages, InitLinePageInfo);

    /// <summary>The special symbols with which the pay table begins its explanations, in order.</summary>
    public virtual string[] explainedFirst => [SYMBOL_WILD, SYMBOL_FREESPIN, SYMBOL_MINIGAME, SYMBOL_SCATTER];

    /// <summary>Whether its pages show lines. Without any, a rule can't speak of a winning line.</summary>
    public bool explainsLines => paytableLineInfo.Exists(static page => page.maxLineCount > 0);

    /// <summary>Whether wilds that begin a line may pay their own prize though other symbols of the run follow them.</summary>
    public bool leadingWildsPay => paysLeadingWilds;

    /// <summary>Ways that lead over the reels.</summary>
    public long numberOfWays => Enumerable.Range(0, numberOfReels).Aggregate(1L, (ways, reel) => ways * ReelHeight(reel));

    /// <summary>Symbols that the first of a symbol's pays stands for.</summary>
    protected virtual int firstPayCount => 2;

    /// <summary>The numbers of a symbol or family that pay, from the fewest.</summary>
    public virtual IEnumerable<PayRow> PayRowsOf(string key) =>
        (payoutData.GetValueOrDefault(key) ?? []).Select((pay, index) => new PayRow(index + firstPayCount, pay)).Where(row => row.Pay > 0);

    /// <summary>Credits that a pay of 1 brings for this symbol at the selected bet.</summary>
    public virtual decimal CreditsPerPay(string key)
    {
        if (key is not (SYMBOL_SCATTER or SYMBOL_FREESPIN or SYMBOL_MINIGAME)) return SlotsEngine.betLevelSelection;

        // the factor goes by the lines of a spin, and there may have been none yet
        var played = spinLineLevel;
        spinLineLevel = lineLevelSelection;
        var factor = scatterPayoutMult;
        spinLineLevel = played;
        return factor * SlotsEngine.betLevelSelection;
    }

    /// <summary>Pages are made when somebody reads them: the texts of the game take longer to read than a machine to make.</summary>
    static List<T> Filled<T>(ref List<T>? pages, Action fill)
    {
        if (pages is not null) return pages;
        pages = [];
        fill();
        return pages;
    }

    protected virtual void InitFocusPageInfo()
    {
        AddJackpotPageInfo();
        paytableFocusPageInfo.Add(WildPageInfo);
    }

    protected virtual void InitLinePageInfo()
    {
        if (waysPay)
        {
            AddWaysPageInfo();
            return;
        }

        var header = Localization.Localize("x_lines", "{0} LINES", numberOfLines == 1).Replace("{0}", numberOfLines.ToString());
        paytableLineInfo.Add(new LineInfo(0, numberOfLines, "", header));
    }

    protected void AddWaysPageInfo()
    {
        var detail = LocalizeNumber("paytable_waysPay_lineInfo", "ALL {0} LEFT-TO-RIGHT COMBINATIONS PAY", numberOfWays);
        paytableLineInfo.Add(new LineInfo(0, 0, detail, LocalizeNumber("ways_pay", "{0} WAYS PAY", numberOfWays)));
    }

    protected void AddJackpotPageInfo() => paytableFocusPageInfo.Add(JackpotPageInfo);

    protected void AddFocusInfo(string symbol, string textKey, string headerKey) =>
        paytableFocusPageInfo.Add(new(symbol, Localization.Localize(textKey, textKey), Localization.Localize(headerKey, headerKey)));

    public FocusInfo JackpotPageInfo => new(
        SYMBOL_JACKPOT_STD,
        explainsLines
            ? LocalizeNumber("reel_symbol_jp_info_v2", "{0} [2BE915]Jackpot[-] Symbols on a winning line wins a Jackpot", jackpotRowLength)
            : LocalizeNumber("jackpot_ways_info", "{0} [2BE915]Jackpot[-] Symbols on neighboring reels win a Jackpot", jackpotRowLength),
        Localization.Localize("jackpot", "JACKPOT"));

    /// <summary>For a wild that stands for all but the jackpot; of any other the pay table works out what it stands for.</summary>
    public static FocusInfo WildPageInfo => new(
        SYMBOL_WILD,
        Localization.Localize("wild_symbol_definition_except_jackpot", "[66ff22]Wild[-] symbol counts as any symbol along a winning line, except for Jackpot"),
        Localization.Localize("WILD", "WILD"));

    /// <summary>A text with a number for its {0}. It is no format string: a translation may hold any brace.</summary>
    protected static string LocalizeNumber(string key, string defaultText, long number) =>
        Localization.Localize(key, defaultText).Replace("{0}", number.ToString());
}
