/*
 * Sends the stickers of each stopping reel into a bucket and counts them up on a label as they
 * land. A routine per reel reads the machine's reelStickers, hides the sticker on each symbol and
 * launches a flight, whose arrival raises the shown count. That count runs apart from the
 * machine's collectedCurrency; CatchUp drops pending routines and flights and sets the two equal
 * when a spin or free spins start and when the free spin results close. The symbol decoration
 * decides which cells show a sticker while reels turn.
 */
using System.Collections;
using System.Numerics;
using static Brightwin.Machines.RuzuRuvuSlotMachine;

namespace Brightwin.Machines;

/// <summary>The bucket to which the stickers fly, with their count and the button that spends it.</summary>
public sealed class RuzuRuvuStickerCollectorHandler : BaseMachineAnimationEffects
{
    const float SecondsBeforeFlight = 0.5f, MostSecondsApart = 0.1f;

    public CellFlights flights;
    public SceneObject stickerCollectPos;
    public TweenScale collectBucketScaleTween;
    public TweenPosition collectBucketPosTween;

    /// <summary>How far from the middle of the bucket stickers may land.</summary>
    public Vector2 flyingStickersEndPositionRange = new(10, 7);

    public Button redeemBtn;

    /// <summary>Says that a feature can be bought, and redeems as well.</summary>
    public SceneObject redeemBtnBanner;

    public Label redeemBtnTxt, collectRewardLabel;
    public Waveform? stickerAppearSound;

    /// <summary>Where the sticker of each cell lands, in the bucket's space.</summary>
    Vector3[,] landingPoints = new Vector3[0, 0];

    /// <summary>What the label shows: it counts up as stickers arrive, and meets the machine at the next spin.</summary>
    public int currentCollectedCurrency { get; private set; }

    static RuzuRuvuSlotMachine Mint => (RuzuRuvuSlotMachine)SlotMachine.Current;

    public void OnRedeemBtnClicked()
    {
        // The click does nothing while the button is disabled, while another machine's handler is
        // in place, or while hasChoice is already true.
        if (!redeemBtn.interactable || ReelsManager.Instance is not { currentmachineReelsHandler: RuzuRuvuReelsHandler { hasChoice: false } handler } reels) return;
        Game.StopAutoSpin();
        reels.StopButtonPressed();
        AbstractWindowsManager.Instance?.AddToQueue(handler.Offer);
    }

    protected override void Init()
    {
        SetCollectRewardLabel(Mint.collectedCurrency);
        DrawLandingPoints();
        NotificationCenter.Observe(this, nameof(OnLocalize));
        OnLocalize();
    }

    void OnLocalize() => redeemBtnTxt.text = Localization.Localize("redeem_currency_upper").Replace("{0}", Localization.Localize("mint_coins_upper"));

    void DrawLandingPoints()
    {
        var range = flyingStickersEndPositionRange;
        // Indexed by reel and row like reelStickers. The points are drawn once, at Init, so a
        // cell's stickers land on the same spot in every spin; a range of (10, 7) gives x from -10
        // to 10 and y from -7 to 7.
        landingPoints = new Vector3[Mint.numberOfReels, Mint.numberOfRows];
        for (var reel = 0; reel < Mint.numberOfReels; reel++)
            for (var row = 0; row < Mint.numberOfRows; row++)
                landingPoints[reel, row] = new(Chance.Range(-range.X, range.X), Chance.Range(-range.Y, range.Y), 0);
    }

    protected override void OnSlotsEngine_SpinStarted(Notification notification) => CatchUp();

    /// <summary>
    /// The notification counts reels from 1 and the arrays from 0, so reel 1 becomes index 0.
    /// </summary>
    protected override void OnEngineReelStopping(Notification notification) => StartRoutine(StartFlyingStickers((int)notification.data!["reel"]! - 1));

    protected override void OnSpinEnded(Notification notification)
    {
        // Raises only the shown count; the next CatchUp replaces it with the machine's own.
        if (SlotsEngine.Instance.debugForceFreespin) SetCollectRewardLabel(currentCollectedCurrency + ForcedCurrency);
    }

    protected override void StartFreeSpin(Notification notification)
    {
        // Must come before CatchUp, which reads the button's state to decide whether the banner
        // shows.
        redeemBtn.interactable = false;
        CatchUp();
    }

    protected override void OnCloseFreeSpinResults(Notification notification)
    {
        redeemBtn.interactable = true;
        CatchUp();
    }

    // a flight that went on would take the stickers of the next spin, or count its own twice
    void CatchUp()
    {
        // Routines stop before the flights are called off, so none can launch another afterwards.
        // A stopped routine may not have hidden its stickers yet, hence the loop over all cells.
        StopAllRoutines();
        flights.CallOff();
        for (var reel = 0; reel < Mint.numberOfReels; reel++)
            for (var row = 0; row < Mint.numberOfRows; row++)
                DecorationOf(reel, row)?.HideSticker();
        SetCollectRewardLabel(Mint.collectedCurrency);
    }

    IEnumerator StartFlyingStickers(int reel)
    {
        // ToList fixes the rows now; a lazy query would read reelStickers again during the waits
        // below.
        var rows = Enumerable.Range(0, Mint.numberOfRows).Where(row => Mint.reelStickers[reel, row]).ToList();
        if (rows.Count == 0) yield break;
        WinBoxes.Instance?.AwaitArrival(SecondsBeforeFlight);
        yield return Wait.Seconds(SecondsBeforeFlight);
        SlotsSoundManager.PlaySFX(stickerAppearSound);
        foreach (var row in rows)
        {
            var decoration = DecorationOf(reel, row);
            decoration?.HideSticker();
            flights.FlyOut(new(reel, row), stickerCollectPos.ToWorld(landingPoints[reel, row]), PlayCollectAnimation, decoration?.stickerGo);
            // Staggers the launches: with three stickers the last leaves about 0.5 to 0.7 seconds
            // after the routine began.
            yield return Wait.Seconds(Chance.Range(0, MostSecondsApart));
        }
    }

    /// <summary>
    /// Null without a reels manager or when the symbol carries another kind of decoration, so
    /// callers use ?. on the result.
    /// </summary>
    static RuzuRuvuSymbolDecoration? DecorationOf(int reel, int row) => ReelsManager.Instance?.GetSymbolObject(reel, row).symbolDecoration as RuzuRuvuSymbolDecoration;

    void PlayCollectAnimation()
    {
        SetCollectRewardLabel(currentCollectedCurrency + STICKER_VALUE);
        collectBucketScaleTween.Replay();
        collectBucketPosTween.Replay();
    }

    void SetCollectRewardLabel(int count)
    {
        currentCollectedCurrency = count;
        collectRewardLabel.text = MetricSystem.Abbreviate(count, useColor: false, maxValueWithoutAbbr: 10000);
        // Needs both the price and a usable button, so a change of interactable shows on the
        // banner only after this runs again.
        redeemBtnBanner.SetActive(count >= LOW_FEATURE_COST && redeemBtn.interactable);
    }
}

/// <summary>The sticker on a symbol of a strip, from its reel's stop until it flies.</summary>
public sealed class RuzuRuvuSymbolDecoration : SymbolDecoration
{
    public SceneObject stickerGo;
    public Sprite seal;
    public Label valueLabel;

    public void HideSticker() => stickerGo.SetActive(false);

    protected override void Init()
    {
        valueLabel.text = STICKER_VALUE.ToString();
        HideSticker();
    }

    public override void SetDecoration(string spriteName, int depth)
    {
        if (reelSymbol.Mode != ReelSymbol.ReelSymbolMode.INSTRIP || SlotMachine.Current is not RuzuRuvuSlotMachine mint) return;
        var (reel, row) = (reelSymbol.reelPosX, reelSymbol.reelPosY);
        (seal.depth, valueLabel.depth) = (depth + Lead, depth + Lead + 1);
        // The row is tested before the array is read, because a strip also has symbols outside the
        // window, where row may be -1. With no reel spinning the sticker is switched off.
        stickerGo.SetActive(ReelsManager.Instance is { ReelsSpinning: > 0 } && row >= 0 && row < mint.numberOfRows && mint.reelStickers[reel, row]);
    }
}
