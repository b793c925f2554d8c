using System.Globalization;

namespace Brightwin;

/// <summary>The order in which an entry lists its pays: from the fewest symbols, or from the most.</summary>
public enum E_PAYOUT_ORDER { ASCENDING, DESCENDING }

/// <summary>
/// One entry of a pay table: a combination of symbols and what it pays at the selected bet. Combinations are written "05:04:03:ab:ANY":
/// the symbols to show, the key of the pays, and ANY for any mix or order; "ANY2" picks the third pay alone.
/// </summary>
public class PaytableSprite : Component
{
    protected const string EmptyCell = "-1", AnySymbol = "an";
    const string Any = "ANY";
    const string Raised = "[fffc00]", Plain = "[2BE915]", End = "[-]";

    /// <summary>From here on amounts are shortened to fit their column.</summary>
    const decimal ShortenFrom = 1000;

    readonly List<ReelSymbol> reelSymbols = [];
    protected string combination { get; private set; } = "";
    float factor = 1;

    public E_PAYOUT_ORDER payoutOrder = E_PAYOUT_ORDER.DESCENDING;

    public ReelSymbol? reelSymbol;

    public Label? prizeJackpot;

    /// <summary>Shows the combination in all symbol cells below the entry instead of the one.</summary>
    public bool findChildSymbolSprites;

    public bool initalizeOnStart = true;

    /// <summary>The bet may have changed since it was last shown.</summary>
    public bool reInitializeOnEnable = true;

    public bool setSymbols = true;

    /// <summary>The combination; once it is shown, the key of its pays.</summary>
    public string symbolName = "";

    /// <summary>The single pay that is shown; -1 = all.</summary>
    public int paytableIndex { get; private set; } = -1;

    /// <summary>Numbers of symbols and what they pay, one a line.</summary>
    public string countString { get; protected set; } = "";
    public string prizeString { get; protected set; } = "";

    protected virtual IEnumerable<PayRow> PayRows => SlotMachine.Current.PayRowsOf(symbolName);

    protected override void OnCreate()
    {
        if (findChildSymbolSprites) reelSymbols.AddRange(Object.GetAllBelow<ReelSymbol>(withInactive: true));
        if (prizeJackpot != null) prizeJackpot.Enabled = false;
        NotificationCenter.Observe(this, News.OnBetSelectionChange);
    }

    protected override void OnStart()
    {
        if (initalizeOnStart && combination == "") Init(symbolName, 1);
    }

    protected override void OnEnable()
    {
        if (reInitializeOnEnable) Init(combination, factor);
    }

    // the spin that ends behind the pay table may end the spins that had a bet of their own
    void OnBetSelectionChange()
    {
        if (Object.Active) OnEnable();
    }

    /// <summary>Shows a combination; its pays are multiplied.</summary>
    public virtual void Init(string symbol, float multiplier)
    {
        if (symbol == "") return;
        (combination, factor) = (symbol, multiplier);

        var parts = symbol.Split(':');
        var last = parts[^1];
        var inAnyOrder = last.Contains(Any);
        paytableIndex = inAnyOrder && last.Trim() != Any ? int.Parse(last.Replace(Any, "")) : -1;
        OnAnyFlagSet(inAnyOrder);
        symbolName = GetSpriteNameFromRank(parts[inAnyOrder ? ^2 : ^1]);

        SetUpSprites([.. parts.Select(GetSpriteNameFromRank)]);
        if (symbolName == SlotMachine.SYMBOL_JACKPOT) SetSymbolDataJP();
        else SetSymbolData(multiplier);
        // symbols make parts of their own, which must be seen by the entry's camera too
        Object.SetLayer(Object.Layer);
    }

    protected virtual void OnAnyFlagSet(bool flag) { }

    /// <summary>"highest" stands for the line symbol that pays most.</summary>
    protected virtual string GetSpriteNameFromRank(string symbol) =>
        symbol.Equals("highest", StringComparison.OrdinalIgnoreCase) ? SlotMachine.Current.lineSymbols[^1] : symbol;

    protected virtual void SetUpSprites(string[] symbols)
    {
        if (!setSymbols) return;
        if (!findChildSymbolSprites)
        {
            if (reelSymbol != null) Show(reelSymbol, symbols[0]);
            return;
        }
        for (var i = 0; i < reelSymbols.Count; i++) Show(reelSymbols[i], symbols[i < symbols.Length - 1 ? i : 0]);
    }

    static void Show(ReelSymbol cell, string symbol)
    {
        cell.Object.SetActive(symbol != EmptyCell);
        if (symbol != EmptyCell) cell.SetSprite(symbol, true, true);
    }

    protected virtual void SetSymbolData(float multiplier)
    {
        if (!SlotMachine.Current.payoutData.TryGetValue(symbolName, out var pays))
        {
            // a combination may name its pay in place of a key
            var isNumber = decimal.TryParse(symbolName, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var pay);
            if (isNumber && !SlotMachine.Current.IsLineSymbol(symbolName)) prizeString = Prize(pay, multiplier);
            return;
        }

        if (paytableIndex >= 0)
        {
            (countString, prizeString) = ("", Prize(pays[paytableIndex], multiplier));
            return;
        }
        var rows = Rows(multiplier).ToList();
        countString = string.Join('\n', rows.Select(row => row.Count));
        prizeString = string.Join('\n', rows.Select(row => row.Prize));
    }

    protected virtual void SetSymbolDataJP() => countString = prizeString = "";

    /// <summary>The numbers of symbols that pay, in the entry's order, each with its prize.</summary>
    protected IEnumerable<(string Count, string Prize)> Rows(float multiplier)
    {
        var rows = PayRows;
        if (payoutOrder == E_PAYOUT_ORDER.DESCENDING) rows = rows.Reverse();
        return rows.Select(row => (row.Count + "×", Prize(row.Pay, multiplier)));
    }

    string Prize(decimal pay, float multiplier) => (multiplier > 1 ? Raised : Plain) + AmountOf(pay * (decimal)multiplier) + End;

    /// <summary>How the entry writes a pay.</summary>
    protected virtual string AmountOf(decimal pay)
    {
        var credits = pay * SlotMachine.Current.CreditsPerPay(symbolName);
        return credits < ShortenFrom ? credits.ToString("#,##0.##") : MetricSystem.Abbreviate(credits, 4, round: false, useColor: false);
    }
}
