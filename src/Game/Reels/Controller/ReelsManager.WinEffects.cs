using System.Collections;

namespace Brightwin;

/// <summary>How a win is celebrated.</summary>
public sealed partial class ReelsManager
{
    /// <summary>How a big win is celebrated; WinSteps has the list.</summary>
    internal static readonly StepTable<ReelsManager, BigWin> bigWinSteps = new("a big win is shown");

    static readonly PerGame<ReelTweaks> tweaks = new(() => new());

    /// <summary>What the last spin has paid, and the price at which it was played.</summary>
    decimal payout, bet;

    /// <summary>The big win that is on show.</summary>
    decimal payoutForMW;

    Routine? runningBlink;

    /// <summary>Null where the reels stand without the game's windows around them.</summary>
    BigWinWindows? winWindows;

    // no balance display, nor the store, gives a win away that is still being celebrated
    readonly SecretCredits secret = new();

    int openWinShows;
    bool celebrationIsComing, winIsComing;
    float winToldAt;

    public static ReelTweaks Tweaks => tweaks.Value;

    bool HasFiveOfAKindWindow => SlotMachine.Current is { bigWin: false, fullWinningLines.Count: > 0 } && currentmachineReelsHandler.ShowsFiveOfAKind;

    bool HasBigWinWindow => SlotMachine.Current.bigWin && !jackpotWonThisSet && !Tweaks.sparesBigWinPopups && winWindows is not null;

    /// <summary>For staff: every big win of this visit has the window of this tier; 0 = of its own.</summary>
    public int bigWinOverride { get; set; }

    /// <summary>True while windows show a big win; the end of the spin waits for the last of them.</summary>
    public bool playingBigWinEffect => openWinShows > 0;

    /// <summary>The win has a celebration, which runs or is about to begin.</summary>
    public bool IsCelebrating => playingBigWinEffect || (celebrationIsComing && SlotMachine.Current.bigWin);

    /// <summary>The win isn't final: the multiplier wheel comes after it.</summary>
    internal bool awaitsWheel { get; private set; }

    /// <summary>Lets the end of the spin wait for one more <see cref="OnBigWinComplete"/>. A <see cref="WinShow"/> does both by itself.</summary>
    public void OnBigWinBegun()
    {
        if (openWinShows++ == 0 && SlotMachine.Current.spinType != SpinType.TOURNAMENT) secret.Keep(SlotMachine.Current.finalCreditPayout);
        celebrationIsComing = false;
    }

    public void OnBigWinComplete()
    {
        openWinShows = Math.Max(0, openWinShows - 1);
        if (openWinShows == 0) secret.End();
    }

    /// <summary>Lets the end of the spin, and whoever counts a big win, wait for <see cref="FinishMultipliedWin"/>.</summary>
    public void AwaitMultiplierWheel()
    {
        awaitsWheel = true;
        OnBigWinBegun();
    }

    public void FinishMultipliedWin(decimal total)
    {
        (awaitsWheel, payoutForMW) = (false, total);
        OnBigWinComplete();
        WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, total, "", "");
    }

    /// <summary>
    /// The win's window joins the queue a moment after those of the spin's end, such as a new level's, and would stand behind
    /// them. The turn is kept only briefly, for a machine may show windows of its own first.
    /// </summary>
    void ReserveTurnForCelebration()
    {
        const float longestReservation = 4;
        if (AbstractWindowsManager.Instance is null || WinValue <= 0) return;

        var ends = Time.Now + longestReservation;
        celebrationIsComing = true;
        if (SlotMachine.Current.spinType != SpinType.TOURNAMENT) secret.Keep(payout);
        winWindows?.Expect(SlotMachine.Current.bigWin ? SlotMachine.Current.GetBigWinNumber(isFreeSpin) : 0, WinValue);
        QueuedWindowProxy.GenerateAndQueueProxy(this, new()
        {
            Priority = WinShow.Priority,
            OfSpin = true,
            BackgroundType = WindowDarkenType.None,
            CheckActiveCondition = () => celebrationIsComing && Time.Now < ends,
        });
    }

    // the player may also leave before the celebration
    protected override void OnDisable() => secret.End();

    /// <summary>A win is still on its way to the player: its reason, its celebration, or the count of his balance. Until then nobody else speaks.</summary>
    public bool IsTellingWin => winIsComing || Time.Now < winToldAt;

    /// <summary>The reels turn, or their win is being told.</summary>
    public bool IsPlayingSpin => spinState != SpinState.Idle || IsTellingWin;

    /// <summary>The last part of a win begins: its coins fly, if there are any, and the balance counts up to it.</summary>
    public void TellBalance()
    {
        const float secondsOfCount = 1.3f;
        var secondsOfCoins = CoinStackManager.Instance?.SecondsOfFlight ?? 0;
        (winIsComing, winToldAt) = (false, Time.Now + secondsOfCoins + secondsOfCount);
    }

    IEnumerator CelebrateWin()
    {
        celebrationIsComing = false;
        if (!currentmachineReelsHandler.PlayOwnWinEffects()) PlayCommonWinEffects();
        while (playingBigWinEffect) yield return null;
        secret.End();
    }

    /// <summary>The win field has the sum of the respins before; from here on their celebration tells it, and the field has it back afterwards.</summary>
    static void HandSumToCelebration() => WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, 0, "", "");

    void PlayCommonWinEffects()
    {
        var machine = SlotMachine.Current;
        var tier = machine.bigWin ? machine.GetBigWinNumber(isFreeSpin) : 0;
        if (tier > 0 && !jackpotWonThisSet) bigWinSteps.Run(this, new BigWin(machine, WinValue, bigWinOverride > 0 ? bigWinOverride : tier));
        else if (HasFiveOfAKindWindow && winWindows is not null)
            // it brings the win's fanfare
            AbstractWindowsManager.Instance?.AddToQueue(winWindows.fiveOfAKind.Object, WinShow.Priority);
        else if (!jackpotWonThisSet) PlaySoundOfWin();
        HoldToasts(true);
    }

    /// <summary>Lets the coins of a win fall, unless a respin goes on with it or a picked prize has had its own show.</summary>
    void PlayAfterBigWinEffects()
    {
        // a last respin that wins nothing adds nothing to the sum of the others, which the balance has
        if (payout <= 0 || !currentmachineReelsHandler.ShowsCoinStacks || currentmachineReelsHandler.HasShownWinItself) return;
        var isShownOtherwise = SlotMachine.Current.NextToken() == SpinType.RESPIN || FreeSpinUI.Instance is { pickedPrizeThisSpin: true };
        if (SlotMachine.Current.bigWin ? winWindows is { bigWinEffect.showCoinStack: true } : !isShownOtherwise) PlayCoinStackAnimation();
    }

    void PlayCoinStackAnimation() => DropCoins(Math.Max(SlotMachine.Current.finalCreditPayout, SlotMachine.Current.totalRespinPayout));

    /// <summary>Lets the coins of any win fall.</summary>
    /// <param name="AutoCashOutStacks">Sends them to the balance a second later, and shows it.</param>
    public void PlayCoinStackAnimation(decimal winAmt, bool AutoCashOutStacks)
    {
        if (!currentmachineReelsHandler.ShowsCoinStacks) return;
        DropCoins(winAmt);
        if (AutoCashOutStacks) CallLater(nameof(CashOutStacks), 1);
    }

    void CashOutStacks()
    {
        NotificationCenter.Post(News.UpdatePlayerStats, this);
        WinCoins.FlyHome();
    }

    void DropCoins(decimal amount)
    {
        const decimal betsOfFullStacks = 6, leastShare = 0.25m;
        if (!Tweaks.playCoinStackAnimation || (!SlotMachine.Current.bigWin && GameControlUI.Instance is not { WaitForCoinsToUpdateStats: true })) return;

        var share = bet > 0 ? Math.Clamp(amount / bet / betsOfFullStacks, leastShare, 1) : 1;
        WinCoins.Fall(amount * share);
    }

    /// <summary>For a win without a window of its own.</summary>
    public void PlaySoundOfWin() => SlotsSoundManager.PlaySound(SoundOfWin(), SoundCaps.Win);

    List<Waveform> SoundOfWin()
    {
        var wins = SlotsSoundManager.wins;
        var machine = SlotMachine.Current;
        // the fanfare of the free spins follows at once
        if (machine.spinType == SpinType.FREESPIN ? machine.freespinsGained > 0 : machine.NextToken() == SpinType.FREESPIN) return wins.tinyWinSound;
        return payout >= 2 * bet ? wins.midWinSound : payout >= bet ? wins.smallWinSound : wins.tinyWinSound;
    }

    /// <summary>Where the count has a sound, the fanfare comes at its end.</summary>
    internal static void PlayBigWinSound(ReelsManager reels, BigWin win)
    {
        if (SlotsSoundManager.wins.bigWinCountUp is null || Tweaks.sparesBigWinPopups) SlotsSoundManager.PlaySound(SlotsSoundManager.wins.bigWinSound, SoundCaps.Win);
    }

    internal static void OpenBigWinWindow(ReelsManager reels, BigWin win)
    {
        BigWinEffect.FinalCreditPayout = win.Amount;
        if (!Tweaks.sparesBigWinPopups) reels.winWindows?.OfTier(win.Tier).ShowFor(reels);
    }

    internal static void KeepBigWinAmount(ReelsManager reels, BigWin win) => reels.payoutForMW = win.Amount;

    /// <summary>Not between a win and its wheel, nor among the windows of a new level: another big win will come.</summary>
    internal static void AskForRating(ReelsManager reels, BigWin win)
    {
        if (!reels.awaitsWheel && PlayerLevelUpController.Instance.PendingRewards.Count == 0) ReviewPromptManager.TryShowForcedReviewPrompt(reels, win);
    }

    internal static void TellSweepstakes(ReelsManager reels, BigWin win)
    {
        if (!reels.awaitsWheel && win.Machine.spinType == SpinType.NORMAL) reels.PostSweepstakesWin(win.Amount);
    }

    /// <summary>Tells of a big win of a paid spin, once its amount is final.</summary>
    public void PostSweepstakesWin(decimal amount) => NotificationCenter.Post("SweepstakesHandleWin", this, new() { ["amount"] = amount });

    /// <summary>Messages wait until a win has been celebrated; respins go on with the celebration.</summary>
    static void HoldToasts(bool hold)
    {
        if (ToastNotificationManager.Instance is { } toasts) toasts.CanShowToasts = !hold;
    }

    /// <summary>Puts the win into the win field. Within a series of spins that is its total, with the spin's own win beside it.</summary>
    void ShowWinAmount()
    {
        if (isFreeSpin) FreeSpinUI.Instance?.ShowSpinWin();
        if (WinValueDisplay.Instance is not { } display) return;
        var machine = SlotMachine.Current;
        var next = machine.NextToken();
        var won = machine.finalCreditPayout;

        if (isFreeSpin && next == SpinType.FREESPIN) ShowTotal(machine.totalFreespinPayout);
        else if (machine.spinType == SpinType.RESPIN || (machine.spinType != SpinType.NORMAL && next == SpinType.RESPIN)) ShowTotal(machine.totalRespinPayout);
        else if (payoutForMW > 0) Show(payoutForMW);
        else if (!currentmachineReelsHandler.HasShownWinItself) Show(won);

        void ShowTotal(decimal total)
        {
            Show(total != payout ? total : won);
            if (total != payout) display.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.SECONDARY, won, "+", "");
        }

        void Show(decimal credits) => display.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, credits, "", "");
    }

    /// <summary>Lets the winning symbols of a ways machine blink, one set after another, until the next spin.</summary>
    void DoWaysPayWinEffecs()
    {
        if (LevelManager.CurrentLevel.IsAnimated || IsFreeSpinToken || SlotMachine.Current.finalCreditPayout <= 0) return;
        StopAllBlinks();
        runningBlink = StartRoutine(BlinkSymbolSets(2));
        WinBoxes.Instance?.Undarken();
    }

    IEnumerator BlinkSymbolSets(float delay)
    {
        for (var next = 0; SlotMachine.Current.waysWinningSymbols.Count > 0; next++)
        {
            var set = SlotMachine.Current.waysWinningSymbols[next % SlotMachine.Current.waysWinningSymbols.Count];
            var cells = CellsOf(set).ToList();
            foreach (var cell in cells) GetSymbolObject(cell.column, cell.row).BlinkSymbol();
            yield return cells.Count > 0 ? Wait.Seconds(delay) : null;
        }
    }

    public void StopAllBlinks()
    {
        if (runningBlink is null) return;
        runningBlink.Stop();
        runningBlink = null;

        for (var reel = 0; reel < reels.Length; reel++)
            for (var row = 0; row < SlotMachine.Current.numberOfRows; row++)
                GetSymbolObject(reel, row).StopBlinkingSymbols();
    }
}
