using System.Collections;
using static Brightwin.DoubleUpState;

namespace Brightwin;

/// <summary>The window in which a win is bet on the next card, as often as the player dares. However it goes away, it pays what is left.</summary>
public sealed class DoubleUpManager : Component, HasSample
{
    const float WinSeconds = 1.3f, LostSeconds = 4, RetryBannerDelay = 4, RetryDelay = 8;

    static readonly PerGame<int> offered = new(0), opted = new(0);

    public DoubleUpTable table;
    public CountUpLabel winningLabel;
    public Label twoTimesWinningLabel, fourTimesWinningLabel, takeLabel;
    public SceneObject showLost, showWin, showRetry, secondChanceButton;
    public Button takeButton;

    /// <summary>Dimmed while no choice is taken.</summary>
    public Panel choices;

    public Waveform? lostSound;

    /// <summary>The stake before the last draw.</summary>
    decimal cachedAmount;

    /// <summary>The win that the window opened with.</summary>
    decimal broughtAmount;

    /// <summary>When it was lost, in milliseconds since 1970.</summary>
    long lostAt;

    /// <summary>The stake that the gamble on show began with.</summary>
    decimal startCredits = -1;

    bool isRetryEvent;

    public enum Phase { Choosing, Drawing, Won, Lost, AwaitingRetry }

    /// <summary>Offers since the game was started.</summary>
    public static ref int timesOfferedDoubleUp => ref offered.Value;

    /// <summary>Choices since the window last opened.</summary>
    public static ref int timesOptedForDoubleUp => ref opted.Value;

    public Phase phase { get; private set; }

    public bool isReadyForInput => phase == Phase.Choosing && Stake > 0;

    public bool canTakeOrExit => phase is not (Phase.Drawing or Phase.AwaitingRetry);

    /// <summary>Since the window opened the player has looked at the offer of a second chance, and has had one.</summary>
    public bool shownSaleWindowThisRound { get; private set; }

    public bool retryShown { get; private set; }

    public bool SampleNeedsMachine => true;

    /// <summary>What the player would take now.</summary>
    public static decimal Stake => DoubleUpStake.Current.amount;

    /// <summary>Gets what the cards have added: the win itself has been counted with its spin.</summary>
    internal static readonly StepTable<DoubleUpManager, decimal> stakeTaken = new("the stake of the card gamble is taken");

    /// <summary>The player looks at an offer, or billing hasn't answered yet.</summary>
    static bool IsBuying => InAppPurchasesManager.inPurchaseIntent || StoreViewUI.IsOpen || SaleOffers.AreShown;

    bool HasLost => Running && phase == Phase.Lost;

    static bool HasPerk => Perks.IsOn(SaleType.TimedSale3_DoubleUp);

    public void FillWithSample() => last_awarded_amount = App.Player.credits / 16;

    public void chooseBlack() => Choose(BLACK);

    public void chooseRed() => Choose(RED);

    public void chooseSpade() => Choose(SPADE);

    public void chooseHeart() => Choose(HEART);

    public void chooseClub() => Choose(CLUB);

    public void chooseDiamond() => Choose(DIAMOND);

    public void takeWinnings()
    {
        if (canTakeOrExit) Object.SetActive(false);
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPurchaseCompleted, News.OnPurchaseFailed, News.OnSalesClosed);

    protected override void OnEnable()
    {
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        DoubleUpOffer.Hide();
        DoubleUpStake.Current.PutUp();
        broughtAmount = Stake;
        timesOptedForDoubleUp = 0;
        shownSaleWindowThisRound = retryShown = false;
        reset();
        table.randomCardsOut();
        (startCredits, isRetryEvent) = (Stake, false);
        StartSession();
        World.Current.Closing += OnClosing;
    }

    protected override void OnDisable()
    {
        World.Current.Closing -= OnClosing;
        if (Quitting.HasBegun || Stake <= 0) return;
        var taken = Stake;
        ShowOnWinField();
        stakeTaken.Run(this, taken - broughtAmount);
        DoubleUpStake.Current.PayBack();
        // a house prize that has waited behind this window would cover the count
        WinTelling.Instance?.TellBalance();
        TrackSessionResult(taken);
    }

    /// <summary>The stake stays stored, and the next start pays it.</summary>
    void OnClosing()
    {
        if (Stake > 0) TrackSessionResult(Stake);
    }

    void StartSession()
    {
        winningLabel.mStartValue = Stake;
        setWinnings();
        showRetry.SetActive(false);
        Enter(Phase.Choosing);
    }

    void Choose(int choice)
    {
        if (!isReadyForInput) return;
        cachedAmount = Stake;
        timesOptedForDoubleUp++;
        Enter(Phase.Drawing);
        var card = draw(choice);
        if (Stake <= 0) TrackSessionResult(Stake);
        StartRoutine(Reveal(card));
    }

    IEnumerator Reveal(int card)
    {
        yield return table.Deal(card);
        setWinnings();
        yield return Stake > 0 ? ShowWon() : ShowLostEffect();
    }

    IEnumerator ShowWon()
    {
        Enter(Phase.Won);
        SlotsSoundManager.PlaySound(SlotsSoundManager.wins.doubleUpWinSound, SoundCaps.Win, false);
        yield return Wait.Seconds(WinSeconds);
        yield return table.ClearDeck();
        Enter(Phase.Choosing);
    }

    IEnumerator ShowLostEffect()
    {
        lostAt = new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds();
        Enter(Phase.Lost);
        SlotsSoundManager.PlaySFX(lostSound);
        ShowOnWinField();
        for (var left = LostSeconds; left > 0; left -= Time.Delta)
        {
            while (IsBuying) yield return null;
            yield return null;
        }
        Object.SetActive(false);
    }

    /// <summary>Offers the perk, whose purchase lays the lost stake on the table again.</summary>
    void OfferSecondChance()
    {
        if (!HasLost) return;
        shownSaleWindowThisRound = SaleOffers.Show(SaleMoment.SecondChance, cachedAmount);
        secondChanceButton.SetActive(!shownSaleWindowThisRound);
    }

    void OnSalesClosed() => ShowSecondChance();

    void OnPurchaseFailed() => ShowSecondChance();

    void ShowSecondChance() => secondChanceButton.SetActive(phase == Phase.Lost && Perks.AreSold);

    /// <summary>With the perk, a purchase buys the lost stake back, unless it was begun before that was lost.</summary>
    public bool IsBoughtBackBy(PurchaseModel purchase) => HasLost && HasPerk && purchase.BegunAt >= lostAt;

    /// <summary>The stake is the player's from now on, whatever becomes of the window.</summary>
    void OnPurchaseCompleted(Notification news)
    {
        if (!IsBoughtBackBy(news.Get<PurchaseModel>("purchase")!)) return;
        DoubleUpStake.Current.amount = cachedAmount;
        DoubleUpStake.Current.Save();
        StopAllRoutines();
        StartRoutine(Retry());
    }

    IEnumerator Retry()
    {
        Enter(Phase.AwaitingRetry);
        (startCredits, isRetryEvent) = (Stake, true);
        setWinnings();
        retryShown = true;
        StartRoutine(table.ClearDeck());
        yield return Wait.Seconds(RetryBannerDelay);
        showRetry.SetActive(true);
        yield return Wait.Seconds(RetryDelay - RetryBannerDelay);
        StartSession();
    }

    void Enter(Phase next)
    {
        const float dimmed = 0.45f;
        phase = next;
        showWin.SetActive(next == Phase.Won);
        showLost.SetActive(next == Phase.Lost);
        ShowSecondChance();
        choices.alpha = next == Phase.Choosing ? 1 : dimmed;
        takeButton.interactable = canTakeOrExit;
        takeButton.Get<BackKeyButton>()!.Enabled = next == Phase.Lost;
        takeLabel.text = Localization.Localize(next == Phase.Lost ? "double_up_close" : "DOUBLEUP_TAKE");
    }

    void setWinnings()
    {
        winningLabel.SetText(Stake);
        twoTimesWinningLabel.ShowAmount(Stake * ColourFactor);
        fourTimesWinningLabel.ShowAmount(Stake * SuitFactor);
    }

    static void ShowOnWinField()
    {
        WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, Stake, "", "");
        ReelsManager.Instance?.currentmachineReelsHandler.OnWinNamed(Stake);
    }

    void TrackSessionResult(decimal endCredits)
    {
        var counts = DoubleUpCounts.Current;
        TrackerManager.Instance.track("Double Up Result", new()
        {
            ["Start Credits"] = startCredits,
            ["End Credits"] = endCredits,
            ["2x Bets"] = counts.DoubleUp2XTotal,
            ["2x Bets Lost"] = counts.DoubleUp2XTotal - counts.DoubleUp2XWins,
            ["4x Bets"] = counts.DoubleUp4XTotal,
            ["4x Bets Lost"] = counts.DoubleUp4XTotal - counts.DoubleUp4XWins,
            ["Is 2nd Chance"] = isRetryEvent,
            ["2nd Chance Perk Active"] = HasPerk,
        });
    }
}
