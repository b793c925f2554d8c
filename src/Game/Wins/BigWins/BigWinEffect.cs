/*
 * Enabling the window starts Celebrate, which runs the climb of words and, beside it, CountUp for
 * the number. BuildLadder must have filled the ladder and FinalCreditPayout must hold the win
 * before that; without a win the window closes at once. The count's own end and Skip both go
 * through FinishCountUp, which acts once per showing. Both ways end by deactivating the object, so
 * OnDisable does the closing work: it records the win and passes on to the coins.
 */
using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>The window of the largest big wins: a ladder of ever greater words is climbed while the win counts up.</summary>
public sealed class BigWinEffect : WinShow, HasSample
{
    const int PUNCH_VIBRATRO = 11, PackagesShown = 6;
    const float PUNCH_ELASTICITY = 1.5f;
    const float PunchSeconds = 0.4f, GlowSeconds = 0.5f, SmallGlow = 0.1f, FlashHold = 0.35f, FlashFade = 0.6f;
    const float HoldSeconds = 1.5f, SkipHoldSeconds = 0.5f, SkipFadeSeconds = 0.6f;

    static readonly PerGame<decimal> finalCreditPayout = new(0m);
    static readonly Vector3 amountJump = new(0, 15, 0), amountSwell = new(0.25f);

    /// <summary>Whether stacks of coins fall after the window.</summary>
    public bool showCoinStack = true;

    public Label coinLabel;

    /// <summary>Lights up around the final amount.</summary>
    public Widget amountFlash;

    /// <summary>Seconds by which the count outlasts the climb.</summary>
    public float finalResultsDuration = 1.5f;

    public Panel panel;
    public BigWinCrescendo crescendo;
    public ParticleSystem coinParticles;
    public SceneObject coinSourceGlow;
    public CoinStacks3D[] coinStacks = [];

    /// <summary>Goes off with the final amount.</summary>
    public ParticleSystem finale;

    /// <summary>Path of the ladder.</summary>
    public string bigWinCrescendoData = "data/bigWinCrescendoData";

    public Label biggestBigWinLabel;
    public SceneObject skipButton;

    /// <summary>
    /// Empty until BuildLadder has run; FillWithSample and Celebrate index into it and would throw
    /// before that.
    /// </summary>
    List<BigWinCrescendoItem> crescendoDataList = [];
    WinCounter counter;
    /// <summary>
    /// Both are reset on enabling: skipping lets Skip run once, hasCounted does the same for
    /// FinishCountUp.
    /// </summary>
    bool skipping, hasCounted;

    /// <summary>The win that the next of the big-win windows counts up to.</summary>
    public static ref decimal FinalCreditPayout => ref finalCreditPayout.Value;

    public bool SampleNeedsMachine => true;

    /// <summary>Measures the words against the cheapest package that the store shows this player. They hold for one visit to a machine.</summary>
    public void BuildLadder()
    {
        var json = Resources.Load<string>(bigWinCrescendoData) ?? throw new FileNotFoundException($"There is no {bigWinCrescendoData}.");
        var cheapest = StoreController.GetDisplayPurchases(Consumable.credits, PackagesShown).MinBy(pack => pack.SalePrice)
            ?? throw new InvalidOperationException("The store sells no credits by which big wins could be measured.");
        // The package's credits are the unit of each threshold: with 1000 credits, a multiplier of
        // 2.5 asks for a win of 2500.
        crescendoDataList = BigWinCrescendoItem.ReadAll(json, cheapest.Credits);
    }

    /// <summary>The words that a win climbs through.</summary>
    public IEnumerable<Picture> WordsOf(decimal win) =>
        crescendoDataList.Take(BigWinCrescendoItem.Reached(crescendoDataList, win) + 1)
            .Select(static tier => Headline.PictureOf(tier.Text, tier.color)).OfType<Picture>();

    /// <summary>
    /// A quarter above the top threshold, so the sample climbs the whole ladder: 1000 gives 1250.
    /// </summary>
    public void FillWithSample() => FinalCreditPayout = crescendoDataList[^1].creditThreshold * 1.25m;

    /// <summary>Jumps to the last word and the full amount, and fades away.</summary>
    public void Skip()
    {
        if (skipping) return;
        skipping = true;
        skipButton.SetActive(false);
        // Stops Celebrate and CountUp first, or they would go on moving the bar and the number,
        // and close the window in the middle of the fade.
        StopAllRoutines();
        crescendo.JumpToEnd();
        FinishCountUp();
        StartRoutine(FadeAway());
    }

    protected override void OnCreate() => counter = new(coinLabel);

    protected override void OnEnable()
    {
        (skipping, hasCounted) = (false, false);
        if (FinalCreditPayout > 0) StartRoutine(Celebrate());
        else Object.SetActive(false);
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        // Tweens are completed, not just stopped, so that the punched amount and the glow are at
        // their end values when the window shows again.
        foreach (var moved in (ReadOnlySpan<EngineObject>)[this, coinLabel.Object.Parent!, coinSourceGlow]) moved.CompleteTweens();
        if (!Quitting.HasBegun) BigWinComplete();
        base.OnDisable();
    }

    IEnumerator Celebrate()
    {
        biggestBigWinLabel.text = Localization.Localize("bigWin");
        // Without a CoinStackManager no stacks can fall, and BigWinComplete then posts the stats
        // news itself.
        showCoinStack &= CoinStackManager.Instance != null;
        skipButton.SetActive(true);
        coinSourceGlow.LocalScale = new(SmallGlow);
        coinSourceGlow.ScaleTo(1, GlowSeconds).Ease(Ease.Linear);
        ShowFlash(0);

        var reached = BigWinCrescendoItem.Reached(crescendoDataList, FinalCreditPayout);
        var ownSound = ReelsManager.Instance?.currentmachineReelsHandler.HasOwnBigWinSound == true;
        // A machine with its own big-win sound mutes the climb's sounds, and that sound plays with
        // the count instead.
        crescendo.Begin(crescendoDataList, reached, isSilent: ownSound);
        var sound = ownSound ? SlotsSoundManager.GetMachineSound(MachineSoundNormalType.customWinSound) : SlotsSoundManager.wins.bigWinCountUp;
        // Runs beside the climb, not after it: with an animationTime of 6 and the default 1.5, the
        // number counts for 7.5 seconds.
        StartRoutine(CountUp(crescendoDataList[reached].animationTime + finalResultsDuration, sound));

        yield return StartRoutine(crescendo.Climb());
        // Once the top word is reached, the rest can't be skipped any more.
        if (crescendo.EndsAtTop) skipButton.SetActive(false);
        yield return StartRoutine(crescendo.FillTowardsNext(FinalCreditPayout, finalResultsDuration));
        yield return Wait.Seconds(HoldSeconds);
        Object.SetActive(false);
    }

    IEnumerator CountUp(float seconds, Waveform? sound)
    {
        coinLabel.text = "";
        // what lies in the window wakes after it
        yield return null;
        coinParticles.Play();
        foreach (var stack in coinStacks) stack.Play();
        yield return StartRoutine(counter.CountUp(FinalCreditPayout, seconds, sound));
        FinishCountUp();
    }

    void FinishCountUp()
    {
        // A skip during the final hold comes after the count has ended by itself; without this
        // check the finale would go off twice.
        if (hasCounted) return;
        hasCounted = true;
        counter.Finish(FinalCreditPayout);
        coinParticles.Stop();
        finale.Play();
        coinSourceGlow.ScaleTo(SmallGlow, GlowSeconds).Ease(Ease.Linear);
        coinLabel.Object.Parent!.PunchPosition(amountJump, PunchSeconds, PUNCH_VIBRATRO, PUNCH_ELASTICITY);
        coinLabel.Object.Parent!.PunchScale(amountSwell, PunchSeconds, PUNCH_VIBRATRO, PUNCH_ELASTICITY);
        ShowFlash(1);
        // Full brightness holds for 0.35 seconds, then fades over 0.6.
        Tweens.Value(1f, 0f, FlashFade, ShowFlash).Delay(FlashHold).Ease(Ease.Linear).For(this);
        crescendo.FadeGlow();
    }

    void ShowFlash(float alpha) => amountFlash.alpha = alpha;

    IEnumerator FadeAway()
    {
        yield return Wait.Seconds(SkipHoldSeconds);
        yield return Tweens.Value(1f, 0f, SkipFadeSeconds, alpha => panel.alpha = alpha).Ease(Ease.Linear).For(this);
        Object.SetActive(false);
    }

    void BigWinComplete()
    {
        var machine = BigWinCollectionsManager.lastMachineName;
        // A window that closed itself for lack of a win passes here too, so zero must not be
        // saved. A win equal to the saved one is saved again.
        if (FinalCreditPayout > 0 && FinalCreditPayout >= BigWinCollectionsManager.getLastSavedBigWin(machine))
            BigWinCollectionsManager.saveWin(machine, FinalCreditPayout);

        if (!showCoinStack) NotificationCenter.Post(News.UpdatePlayerStats, this);
        // after a spin the coins of its win will tell
        else if (!WinTelling.IsSpinWinUntold) WinCoins.FlyHome();
        // Comes last on both ways out, so the count's sound doesn't outlive a window closed
        // midway.
        counter.Silence();
    }
}
