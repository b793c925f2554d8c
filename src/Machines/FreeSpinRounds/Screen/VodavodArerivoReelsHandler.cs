/*
 * Collects the wilds of a free spin in landedWilds, and derives from their count the multiplier
 * and the size of their boxes. The wind-up empties the list, each landing reel adds to it, and the
 * steps after the reels read it up to CloseRound, so it has to last until the next wind-up.
 * Outside free spins nothing is added, and the loops over it do nothing. Free spins won on the way
 * are handed to FreeSpinsVodavodArerivo, which flies the symbols to the count and shows the gain.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Writes the multiplier on the wilds of a free spin as they land, and leaves the coins of a cash back to its display.</summary>
public sealed class VodavodArerivoReelsHandler : MachineReelsHandler
{
    const float INITIAL_SCALE_MULTIPLIER = 1.5f, INCREMENT_SCALE_MULTIPLIER = 0.075f, SecondsOfLamp = 0.7f;

    readonly VodavodArerivoSlotMachine machine = (VodavodArerivoSlotMachine)SlotMachine.Current;
    readonly List<SymbolCoordinates> landedWilds = [];

    bool IsFreeSpin => machine.spinType == SpinType.FREESPIN;

    /// <summary>
    /// WildFactor to the power of the wilds so far: none gives 1, two give its square.
    /// </summary>
    decimal Multiplier => (decimal)Math.Pow(VodavodArerivoSlotMachine.WildFactor, landedWilds.Count);

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        landedWilds.Clear();
        yield return null;
    }

    public override string LandingSymbol(string mostNotable) => IsFreeSpin && mostNotable != "" ? SlotMachine.SYMBOL_MINIGAME : mostNotable;

    public override bool ShowsWordOf(string symbol) => symbol != SlotMachine.SYMBOL_WILD || IsFreeSpin;

    public override void OnReelLanded(Reel reel)
    {
        if (!IsFreeSpin) return;

        foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_WILD))
        {
            landedWilds.Add(new(reel.reelNumber, row));
            // A new wild raises the multiplier for all, so the earlier ones get their box again
            // too. It has to be in the list before, for the count sets text and size.
            foreach (var wild in landedWilds) AddClearBox(wild, preHighlight: true);
        }
    }

    // beside the win that it makes; before the last reel stands it would give that away
    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (landedWilds.Count > 0 && machine.HasWin) NotificationCenter.Post(News.RefreshMultiplier, reelsManager, new() { ["mult"] = Multiplier });
        yield break;
    }

    public override void AnimateTopSymbol(WinBoxHighlighter box, string symbol)
    {
        if (symbol != SlotMachine.SYMBOL_WILD || !IsFreeSpin) return;
        // The first wild starts at 1.5, and with three landed it is 1.5 + 0.075 * 2 = 1.65.
        box.SetTweenScaleFrom(new(INITIAL_SCALE_MULTIPLIER + INCREMENT_SCALE_MULTIPLIER * (landedWilds.Count - 1)));
        box.SetValue(Multiplier + "X");
        box.ShowLabel();
    }

    /// <summary>
    /// Spins gained in a free spin go before a cash back; the base step runs only when there is
    /// neither.
    /// </summary>
    public override IEnumerator PostspinAnimsAfterTallySymbols() =>
        IsFreeSpin && machine.freespinsGained > 0
            ? Widget<FreeSpinsVodavodArerivo>().PlayGetBonusFromReelAnimation()
            : machine.minigameHitCreditValue > 0 ? reelsManager.LetBoardBeSeen(SecondsOfLamp) : base.PostspinAnimsAfterTallySymbols();

    // a wild multiplies a win wherever it stands
    public override void DoStandardLineWinEffects()
    {
        if (machine.finalCreditPayout == 0) return;

        foreach (var wild in landedWilds)
        {
            // Wilds outside the winning cells have no box from the win, so they get a clear one
            // before their symbol is kept active.
            if (!machine.slotWinningSymbols[wild.column, wild.row]) AddClearBox(wild, preHighlight: false);
            WinBoxes.Instance?.SetTopSymbolAlwaysActive(wild.column, wild.row, true);
        }
    }

    public override void WinPost()
    {
        if (machine.numMisses == 0) base.WinPost();
    }

    // in the paid game a wild triples nothing
    public override void CloseRound()
    {
        // The list still holds the wilds of the spin that ends; a cell without a box is passed
        // over.
        foreach (var wild in landedWilds) WinBoxes.Instance?.GetWinBoxHighlighter(wild.column, wild.row)?.HideLabel();
        base.CloseRound();
    }

    static void AddClearBox(SymbolCoordinates cell, bool preHighlight) =>
        WinBoxes.Instance?.AddWinBox(cell.column, cell.row, 0, Color.Clear, true, -1, true, preHighlight);
}

/// <summary>Lets the bonus symbols that have won more spins fly to their count.</summary>
public sealed class FreeSpinsVodavodArerivo : Component
{
    public CellFlights flights;
    public SceneObject freeSpinsAddedEffect;
    public Label freeSpinsAddedEffectLabel;
    public float freeSpinsAddedEffectHideDelay = 1.5f;

    protected override void OnEnable() => HideUpdateSpinsRemaining();

    public IEnumerator PlayGetBonusFromReelAnimation()
    {
        var count = FreeSpinUI.Instance!.freeSpinStatusBar!.spinsRemainingLabel.Object;
        yield return StartRoutine(flights.Collect(SlotMachine.SYMBOL_FREESPIN, count, UpdateVodavodArerivoSpins));
        // the coins of a win would cover the sign
        yield return Wait.Seconds(freeSpinsAddedEffectHideDelay);
    }

    void UpdateVodavodArerivoSpins()
    {
        freeSpinsAddedEffectLabel.text = "+" + SlotMachine.Current.freespinsGained;
        freeSpinsAddedEffect.SetActive(true);
        FreeSpinUI.Instance?.UpdateFreeSpinsRemaining();
        // Drops a hiding that is still due from an earlier call, which would cut the new sign
        // short.
        CancelCalls();
        CallLater(nameof(HideUpdateSpinsRemaining), freeSpinsAddedEffectHideDelay);
    }

    void HideUpdateSpinsRemaining() => freeSpinsAddedEffect.SetActive(false);
}
