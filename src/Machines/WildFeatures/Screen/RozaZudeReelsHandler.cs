using System.Collections;

namespace Brightwin.Machines;

/// <summary>Sends the stars of bonus symbols to their bar, and shows the wild reel and the multiplier of the free spins.</summary>
public sealed class RozaZudeReelsHandler : MachineReelsHandler
{
    const float FlightSeconds = 0.5f, SecondsPerStar = 0.15f;

    static RozaZudeSlotMachine? Machine => SlotMachine.Current as RozaZudeSlotMachine;

    static RozaZudeFillBar Bar => Find.One<RozaZudeFillBar>() ?? throw new InvalidOperationException("The machine's meterUI has no star bar.");

    public override void SpinStarted()
    {
        if (Machine is { spinType: SpinType.FREESPIN, freespinWildReel: >= 0 and var reel }) reelsManager.reelFX?.Play<ReelFXTypeScrollingRainbow>(reel);
    }

    public override void OnReelLanded(Reel reel)
    {
        reelsManager.reelFX?.Stop<ReelFXTypeScrollingRainbow>(reel.reelNumber);
        Bar.SpinFinished(reel.reelNumber);
    }

    public override void OnReelSettled(Reel reel)
    {
        var (bar, number) = (Bar, reel.reelNumber);
        var stars = 0;
        foreach (var row in reel.RowsWith(SlotMachine.SYMBOL_FREESPIN))
        {
            if (!bar.IsFilled(number))
            {
                var seconds = row / 3f + FlightSeconds + ++stars * SecondsPerStar;
                bar.Expect(number, seconds);
                var place = bar.filledStars[number].flyToPoint.Position;
                WinBoxes.Instance?.CreateFlyingStarEffect(number, row, place, bar.Object, seconds, false, Ease.QuadInOut);
            }

            reelsManager.SwapSymbol(number, row, SlotMachine.SYMBOL_WILD, animated: true);
        }
    }

    /// <summary>A star on one of the last reels is still turning: nothing wins with it before it shows the wild.</summary>
    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        while (Array.Exists(reelsManager.reels, reel => reel.RowsWith(SlotMachine.SYMBOL_FREESPIN).Any(row => reel.GetSymbolName(row) == SlotMachine.SYMBOL_FREESPIN)))
            yield return null;
    }

    // a star that has turned on its reel stays turned, whatever lights it
    public override void AnimateTopSymbol(WinBoxHighlighter box, string symbol)
    {
        if (symbol != SlotMachine.SYMBOL_FREESPIN) return;
        if (reelsManager.GetSymbolObject(box.reelPosX, box.reelPosY).sprite.sprite == SlotMachine.SYMBOL_WILD) box.SwapTopSprite(SlotMachine.SYMBOL_WILD);
        else box.DoSwapAnimation(SlotMachine.SYMBOL_WILD);
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (Machine is { freespinFeatureTriggered: true, freespinHitCreditValue: var prize }) return PayStars(prize);
        if (Machine is { spinType: SpinType.FREESPIN, freespinWildReel: 0, freespinTotalMult: > 1 and var factor } round && (round.HasWin || round.totalFreespinPayout > 0)) return MultiplyRound(factor);
        return base.PostspinAnimsAfterTallySymbols();
    }

    // the star that completes them may still be on its way
    IEnumerator PayStars(decimal prize)
    {
        WinTelling.Instance?.AwaitBalance();
        yield return Wait.Seconds(WinBoxes.Instance?.SecondsOfStars ?? 0);
        yield return Widget<FeatureShout>().TellPay("stars_pay", prize);
    }

    // only the star that was missing stands on the board
    public override string WordsOfPay(int symbols, decimal pays) => Localization.Format("stars_pay", pays.InFull());

    // the factor is a surprise: the win field has it only once the sign has told it, beside the sum that it makes
    IEnumerator MultiplyRound(decimal factor)
    {
        yield return Widget<FeatureShout>().Tell(Localization.Format("round_total_times_x", factor), MachineSoundNormalType.specialFeatureWin);
        NotificationCenter.Post(News.RefreshMultiplier, reelsManager, new() { ["mult"] = factor });
    }
}
