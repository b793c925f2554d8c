using System.Collections;

namespace Brightwin;

/// <summary>
/// Tells the player what a spin has won: its celebration, the sum, the coins and the balance. <see cref="ReelsManager"/> says
/// when; until it is done nobody else speaks.
/// </summary>
public sealed class WinTelling : MonoSingleton<WinTelling>
{
    /// <summary>How a big win is celebrated; WinSteps has the list.</summary>
    internal static readonly StepTable<WinTelling, BigWin> bigWinSteps = new("a big win is shown");

    WinSize spinWin = new(0, 0);

    /// <summary>The big win that is on show.</summary>
    decimal payoutForMW;

    /// <summary>Null where the reels stand without the game's windows around them.</summary>
    BigWinWindows? windows;

    readonly UntoldWin untold = new();

    int openWinShows;
    bool celebrationIsComing, isCelebrationDue, coinsHaveFlown;
    float toldAt;

    /// <summary>A win is still on its way to the player: its reason, its celebration, or the count of his balance; or that takes what a window has paid.</summary>
    public static bool IsOn => Instance is not null && (IsSpinWinUntold || CurrencyStatView.CountsInSight);

    /// <summary>The same without what a window has paid.</summary>
    internal static bool IsSpinWinUntold => Instance is { } telling && (telling.isComing || Time.Now < telling.toldAt);

    /// <summary>For staff: every big win of this visit has the window of this tier; 0 = of its own.</summary>
    public int bigWinOverride { get; set; }

    /// <summary>True while windows show a big win; the end of the spin waits for the last of them.</summary>
    public bool playingBigWinEffect => openWinShows > 0;

    /// <summary>The win has a celebration, which runs or is about to begin.</summary>
    public bool IsCelebrating => playingBigWinEffect || (isCelebrationDue && SlotMachine.Current.bigWin);

    /// <summary>A window counts the sum up, or will once the spin is paid out: until then a sign names only the reason.</summary>
    public bool IsSumSecret => IsCelebrating || (SlotsEngine.Instance.HasState(SlotsEngine.State.SPINNING) && SlotMachine.Current.leadsToBigWin && OpensBigWinWindows);

    /// <summary>The win isn't final: the multiplier wheel comes after it.</summary>
    internal bool awaitsWheel { get; private set; }

    /// <summary>The balance doesn't count yet.</summary>
    internal bool isComing { get; private set; }

    /// <summary>The machine has told the spin's sum before the payout.</summary>
    internal bool isTold { get; private set; }

    /// <summary>Coins tell the win, so that its count may go on beside the next bet.</summary>
    internal bool HasCoins => CoinStackManager.Instance is { CoinsShown: > 0 } || (!isComing && coinsHaveFlown);

    /// <summary>The balance has yet to take what a series of respins has won so far.</summary>
    internal bool KeepsSeries => untold.IsOfSeries;

    internal decimal WinValue => SlotMachine.Current.GetBigWinPayoutValue(Reels.isFreeSpin);

    internal bool HasBigWinWindow => SlotMachine.Current.bigWin && OpensBigWinWindows;

    bool OpensBigWinWindows => !Reels.jackpotWonThisSet && !ReelsManager.Tweaks.sparesBigWinPopups && windows is not null;

    internal bool HasFiveOfAKindWindow => SlotMachine.Current is { bigWin: false, fullWinningLines.Count: > 0 } && Handler.ShowsFiveOfAKind;

    static ReelsManager Reels => ReelsManager.Instance!;

    static MachineReelsHandler Handler => Reels.currentmachineReelsHandler;

    internal void FetchWindows()
    {
        if (AbstractWindowsManager.Instance != null) windows = new();
    }

    /// <summary>A spin has been paid out.</summary>
    internal void Begin(SlotMachine spun)
    {
        spinWin = new(spun.finalCreditPayout, spun.currentPlayPrice);
        untold.Add(spinWin.Payout, goesOn: spun.NextToken() == SpinType.RESPIN && !Reels.isFreeSpin && Handler.RespinsAreOneWin);
        // a series is told with its last respin, even if that wins nothing
        isComing = spinWin.Payout > 0 || spun.bigWin || untold is { Before: > 0, GoesOn: false };
        // a picked prize has taken the fields away that name the win and take it in
        if (spinWin.Payout > 0 && FreeSpinUI.Instance is { pickedPrizeThisSpin: true }) FreeSpinUI.ShowControls();
        if (spun.bigWin || HasFiveOfAKindWindow) ReserveTurnForCelebration();
        // its windows come a moment later, and the coins of something else may land until then
        else if (Handler.CountsWinItself) untold.Keep(spinWin.Payout);
    }

    /// <summary>The next spin begins.</summary>
    internal void Forget()
    {
        (payoutForMW, isTold) = (0, false);
        untold.ForgetGifts();
    }

    /// <inheritdoc cref="UntoldWin.GiveAway"/>
    internal void GiveAway(decimal share) => untold.GiveAway(share);

    /// <summary>Lets the end of the spin wait for one more <see cref="OnBigWinComplete"/>. A <see cref="WinShow"/> does both by itself.</summary>
    public void OnBigWinBegun()
    {
        if (openWinShows++ == 0) untold.Keep(SlotMachine.Current.finalCreditPayout);
        celebrationIsComing = false;
    }

    public void OnBigWinComplete()
    {
        openWinShows = Math.Max(0, openWinShows - 1);
        // a window with the reason may come before the one that counts the sum up
        if (openWinShows == 0 && !isCelebrationDue) untold.End();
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
        celebrationIsComing = isCelebrationDue = true;
        untold.Keep(spinWin.Payout);
        windows?.Expect(SlotMachine.Current.bigWin ? SlotMachine.Current.GetBigWinNumber(Reels.isFreeSpin) : 0, WinValue);
        QueuedWindowProxy.GenerateAndQueueProxy(this, new()
        {
            Priority = WinShow.Priority,
            OfSpin = true,
            BackgroundType = WindowDarkenType.None,
            CheckActiveCondition = () => celebrationIsComing && Time.Now < ends,
        });
    }

    protected override void OnDisable() => untold.Leave();

    /// <summary>A sum has been told, and the balance takes it in as soon as it can be seen.</summary>
    public void AwaitBalance() => isComing = isTold = true;

    /// <summary>The last part of a win begins: its coins fly, if there are any, and the balance counts up to it.</summary>
    public void TellBalance()
    {
        // the total of a round counts while its coins still fly
        var secondsOfCount = ReelsManager.Instance is { isFreeSpin: true } ? 0.3f : 1.3f;
        var secondsOfCoins = CoinStackManager.Instance?.SecondsOfFlight ?? 0;
        coinsHaveFlown = secondsOfCoins > 0;
        (isComing, toldAt) = (false, Time.Now + (untold.GoesOn ? 0 : secondsOfCoins + secondsOfCount));
    }

    /// <summary>Shows something now, or once the win has been told that it would give away. What is hidden by then looks for itself when it comes back.</summary>
    internal static Routine? Then(Component shower, Action show) => shower.Running ? shower.StartRoutine(ShowAfterwards(show)) : null;

    static IEnumerator ShowAfterwards(Action show)
    {
        while (IsOn) yield return null;
        show();
    }

    internal IEnumerator Celebrate()
    {
        // a window that the player has opened meanwhile comes first
        while (isCelebrationDue && (AbstractWindowsManager.CoversScene || AbstractWindowsManager.Instance is { IsAwaited: true })) yield return null;
        celebrationIsComing = isCelebrationDue = false;
        if (!Handler.PlayOwnWinEffects()) PlayCommonWinEffects();
        while (playingBigWinEffect) yield return null;
        untold.End();
    }

    /// <summary>All wins have been shown, or failed to be.</summary>
    internal void EndCelebration(SlotMachine spun)
    {
        untold.End();
        // without coins nothing else tells what was kept secret
        if (spinWin.Payout + untold.Before > 0 && !SpinScreen.coinsFly.IsTrue()) Wallet.ShowBalance();
        if (spun.NextToken() != SpinType.RESPIN) HoldToasts(false);
    }

    void PlayCommonWinEffects()
    {
        var machine = SlotMachine.Current;
        var tier = machine.bigWin ? machine.GetBigWinNumber(Reels.isFreeSpin) : 0;
        if (tier > 0 && !Reels.jackpotWonThisSet) bigWinSteps.Run(this, new BigWin(machine, WinValue, bigWinOverride > 0 ? bigWinOverride : tier));
        else if (HasFiveOfAKindWindow && windows is not null)
            // it brings the win's fanfare
            AbstractWindowsManager.Instance?.AddToQueue(windows.fiveOfAKind.Object, WinShow.Priority);
        else if (!machine.jackpotHit) PlaySoundOfWin();
        HoldToasts(true);
    }

    /// <summary>For a win without a window of its own. A respin that wins nothing is silent, whatever its series has won.</summary>
    public void PlaySoundOfWin()
    {
        if (spinWin.Payout > 0) spinWin.PlaySound();
    }

    /// <summary>Lets the coins of a win fall, unless a respin goes on with it or a picked prize has had its own show.</summary>
    internal void DropCoins()
    {
        if (spinWin.Payout + untold.Before <= 0 || !Handler.ShowsCoinStacks || Handler.HasShownWinItself) return;
        var machine = SlotMachine.Current;
        var isShownOtherwise = machine.NextToken() == SpinType.RESPIN || FreeSpinUI.Instance is { pickedPrizeThisSpin: true };
        if (machine.bigWin ? windows is { bigWinEffect.showCoinStack: true } : !isShownOtherwise)
            spinWin.DropCoins(Math.Max(machine.finalCreditPayout, machine.totalRespinPayout));
    }

    /// <summary>Where the count has a sound, the fanfare comes at its end.</summary>
    internal static void PlayBigWinSound(WinTelling telling, BigWin win)
    {
        if (SlotsSoundManager.wins.bigWinCountUp is null || ReelsManager.Tweaks.sparesBigWinPopups) SlotsSoundManager.PlaySound(SlotsSoundManager.wins.bigWinSound, SoundCaps.Win);
    }

    internal static void OpenBigWinWindow(WinTelling telling, BigWin win)
    {
        BigWinEffect.FinalCreditPayout = win.Amount;
        if (!ReelsManager.Tweaks.sparesBigWinPopups) telling.windows?.OfTier(win.Tier).ShowFor(telling);
    }

    internal static void KeepBigWinAmount(WinTelling telling, BigWin win) => telling.payoutForMW = win.Amount;

    /// <summary>Not between a win and its wheel, nor among the windows of a new level: another big win will come.</summary>
    internal static void AskForRating(WinTelling telling, BigWin win)
    {
        if (!telling.awaitsWheel && !PlayerLevelUpController.Instance.IsCelebrating) ReviewPromptManager.TryShowForcedReviewPrompt();
    }

    internal static void TellSweepstakes(WinTelling telling, BigWin win)
    {
        if (!telling.awaitsWheel && win.Machine.isMainSpin) telling.PostSweepstakesWin(win.Amount);
    }

    /// <summary>Tells of a big win of a paid spin, once its amount is final.</summary>
    public void PostSweepstakesWin(decimal amount) => NotificationCenter.Post("SweepstakesHandleWin", Reels, new() { ["amount"] = amount });

    /// <summary>Messages wait until a win has been celebrated; respins go on with the celebration.</summary>
    static void HoldToasts(bool hold)
    {
        if (ToastNotificationManager.Instance is { } toasts) toasts.CanShowToasts = !hold;
    }

    /// <summary>The win field has the sum of the spins before; from here on their celebration tells it, and the field has it back afterwards.</summary>
    public static void HandSumToCelebration() => WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, 0, "", "");

    /// <summary>Puts the win into the win field. Within a series of spins that is its total, with the spin's own win beside it.</summary>
    internal void ShowWinAmount()
    {
        var machine = SlotMachine.Current;
        var next = machine.NextToken();
        var won = machine.finalCreditPayout;
        Handler.OnWinNamed(Reels.isFreeSpin ? won : Math.Max(payoutForMW, won));
        if (Reels.isFreeSpin) FreeSpinUI.Instance?.ShowSpinWin();
        if (WinValueDisplay.Instance is not { } display) return;

        if (Reels.isFreeSpin && next == SpinType.FREESPIN) ShowTotal(machine.totalFreespinPayout);
        // a wheel may have multiplied it, also that of a series of respins
        else if (payoutForMW > WinValue) Show(payoutForMW);
        else if (machine.spinType == SpinType.RESPIN || (machine.spinType != SpinType.NORMAL && next == SpinType.RESPIN)) ShowTotal(machine.totalRespinPayout);
        else if (payoutForMW > 0) Show(payoutForMW);
        else if (!Handler.HasShownWinItself) Show(won);

        void ShowTotal(decimal total)
        {
            // what is added would land too late: the next spin of auto-spin has begun by then, and after an early stop the balance counts at once
            var hurries = Reels.spinCancelled || (next != SpinType.RESPIN && ButtonAutoSpin.Instance is { autoSpinActive: true });
            if (total == spinWin.Payout) Show(won);
            else if (hurries) Show(total);
            else display.Add(won, total);
        }

        void Show(decimal credits) => display.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, credits, "", "");
    }
}
