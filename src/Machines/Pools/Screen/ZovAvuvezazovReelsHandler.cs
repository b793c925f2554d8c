/*
 * Drives the screen of the bell machine: the board's two forms, and the ringing of bells that won
 * jackpots. Init offers the forms, SpinStarted and RespinsBegan pick one through Show, and
 * OnReelStop finishes a change still under way before the base handles the stop. ShowAwards pairs
 * the machine's awards with the cells that have a tier, dims those cells through Darken and sums
 * the credits on the sign. Darken and LightAll share the list of dimmed symbols, which the next
 * SpinStarted also clears.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows the three rows in play as large as the board, opens the outer ones for the respins, and rings the bells one by one at their end.</summary>
public sealed class ZovAvuvezazovReelsHandler : HoldAndRespinReelsHandler<ZovAvuvezazovSlotMachine>
{
    /// <summary>
    /// Positions in the list that Init hands to Rows.Offer, so the order there must stay closed,
    /// then open.
    /// </summary>
    const int Closed = 0, Open = 1;
    const float SecondsToOpen = 0.6f;

    const float SecondsBeforeRinging = 0.7f, SecondsPerBell = 0.55f, SecondsToAdd = 1.2f;

    /// <summary>The bells that have rung, each on its reel and in its box, until all have.</summary>
    readonly List<ReelSymbol> rung = [];

    GrowingBoard Rows => reelsManager.Get<GrowingBoard>()!;

    public override void Init()
    {
        base.Init();
        // Without the top and bottom row: of five rows, three are in play. The closed form hides
        // one row above and enlarges the cells to fill the board.
        var inPlay = machine.numberOfRows - 2;
        Rows.Offer([FormOf(inPlay, BoardLayout.UsualCellHeight / LevelManager.CurrentLevel.symbolSpacing, 1), FormOf(machine.numberOfRows, 1, 0)]);

        BoardForm FormOf(int rows, float zoom, int hiddenAbove) => new([.. Enumerable.Repeat(rows, machine.numberOfReels)], zoom, HiddenAbove: hiddenAbove);
    }

    public override void SpinStarted()
    {
        // Comes first so that no symbol goes into the new spin still dimmed; with nothing in the
        // list it does nothing.
        LightAll();
        base.SpinStarted();
        Show(machine.spinType == SpinType.RESPIN ? Open : Closed);
    }

    public override void OnReelStop(int reelNumber)
    {
        Rows.Finish();
        base.OnReelStop(reelNumber);
    }

    public override void RespinsBegan()
    {
        base.RespinsBegan();
        Show(Open);
        // The machine has blanked its top and bottom row by now, so those cells are drawn again
        // from its results before the player sees them.
        foreach (var reel in reelsManager.reels)
            foreach (var row in (int[])[0, machine.numberOfRows - 1])
                reelsManager.ShowSymbol(reel.reelNumber, row, machine.GetSymbol(reel.reelNumber, row));
    }

    void Show(int form)
    {
        // Does nothing when the board already has this form, so paid spins in a row don't start
        // the change anew.
        if (Rows.form != form) Rows.Become(form, SecondsToOpen);
    }

    void LightAll()
    {
        foreach (var bell in rung) bell.SetAlpha(1);
        rung.Clear();
    }

    void Darken(SymbolCoordinates cell)
    {
        const float left = 0.4f;

        WinBoxes.Instance?.HideWinBox(cell.column, cell.row, finalClear: true);
        // Both the symbol on the reel and, where the cell has a highlighter, the one in its box
        // are remembered, as LightAll must restore both.
        rung.Add(reelsManager.GetSymbolObject(cell.column, cell.row));
        if (WinBoxes.Instance?.GetWinBoxHighlighter(cell.column, cell.row) is { } box) rung.Add(box.GetTopReelSymbol());
        foreach (var bell in rung) bell.SetAlpha(left);
    }

    protected override IEnumerator ShowAwards()
    {
        if (machine.jackpotAwards.Count == 0) yield break;
        yield return reelsManager.LetBoardBeSeen(SecondsBeforeRinging);

        WinTelling.Instance?.AwaitBalance();
        var (sign, flights) = (Widget<JackpotWinSign>(), Widget<CellFlights>());
        // Zip pairs by position alone. The machine adds its awards reel after reel and row by row,
        // so these cells must come in that same order, or a bell would show another's tier and
        // credits.
        var bells = ReelsManager.CellsOf(machine.scatterWinningSymbols).Where(cell => machine.jackpotIndexes[cell.column, cell.row] != ZovAvuvezazovSlotMachine.NoTier).ToList();
        // Captured by the flight callbacks, which raise it as they run. Awards of 50 and 30 make
        // the sign read 50, then 80; it is complete when no flight is left, hence the wait for
        // IsFlying before it is used again.
        var total = 0m;

        foreach (var (cell, award) in bells.Zip(machine.jackpotAwards))
        {
            Darken(cell);
            flights.StickerOf(cell).stickerObject.GetBelow<Label>(withInactive: true)!.text = (award.Tier + 1).ToString();
            flights.FlyOut(cell, sign.sign.Parent!.Position, () =>
            {
                Board.Light(award.Tier);
                // the first of a tier has taken its pool
                Board.PlaqueOf(award.Tier)?.amountLabel.ShowAtOnce(award.Credits);
                sign.Tell($"{machine.JackpotName(award.Tier)}  +{award.Credits.InFull()}", total += award.Credits);
            });
            // A cancelled spin halves the pause between bells, from 0.55 to 0.275 seconds, but
            // still rings them all.
            yield return reelsManager.LetBoardBeSeen(reelsManager.spinCancelled ? SecondsPerBell / 2 : SecondsPerBell);
        }

        while (flights.IsFlying) yield return null;
        yield return reelsManager.LetBoardBeSeen(SecondsPerBell);
        var wonBefore = machine.totalRespinPayout;
        if (wonBefore > 0)
        {
            // Joins the sum after the bells: with 80 from them and 20 won before, the sign ends at
            // 100.
            sign.Tell(Localization.Format("first_spin_joins", wonBefore.InFull()), total += wonBefore);
            yield return reelsManager.LetBoardBeSeen(SecondsToAdd);
        }
        LightAll();
        // with the payout they are held no longer, and only what has a box stays lit
        foreach (var cell in bells)
            WinBoxes.Instance?.AddWinBox(cell.column, cell.row, 0, Color.White, playFullEffect: false, reelWinPropIndex: 0, cycleWithOthers: false, preHighlight: false);
        sign.Show(wonBefore > 0 ? Localization.Localize("total_win") : Localization.Format("x_bells_rung", machine.numFeatureSymbols), total, from: null, stays: false);
        Board.UpdateUI(grows: false);
        yield return AbstractWindowsManager.PassInSight(sign.SecondsOnShow);
    }
}

/// <summary>Writes its tier on a bell that has one.</summary>
public sealed class BellNumberDecoration : SymbolDecoration
{
    public Label number;

    public override void SetDecoration(string spriteName, int depth)
    {
        // NoTier hides the label; a real tier counts from 0 and is written from 1, so tier 12
        // reads 13.
        var tier = spriteName == SlotMachine.SYMBOL_MINIGAME ? TierOfCell() : ZovAvuvezazovSlotMachine.NoTier;
        number.Object.SetActive(tier != ZovAvuvezazovSlotMachine.NoTier);
        number.ShowAmount(tier + 1, "0");
        number.depth = depth + Lead;
    }

    public override void SetAlpha(float alpha) => number.alpha = alpha;

    /// <summary>
    /// A symbol on a pay table page has no cell, and one outside the rows, at -1 or 5, would index
    /// past the array; both get NoTier.
    /// </summary>
    int TierOfCell() => SlotMachine.Current is ZovAvuvezazovSlotMachine belfry && !reelSymbol.IsInPayTablePage && reelSymbol.reelPosY >= 0 && reelSymbol.reelPosY < belfry.numberOfRows
        ? belfry.jackpotIndexes[reelSymbol.reelPosX, reelSymbol.reelPosY]
        : ZovAvuvezazovSlotMachine.NoTier;
}
