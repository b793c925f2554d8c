/*
 * Plays out the round that stands first in the manager's queue. A click has the manager draw and
 * book a spin before Spin turns the wheel, so the animation only shows what is already decided.
 * UpdateUI redraws everything from the round whenever nothing moves, and starts TurnGolden once
 * the golden spin is available; the same click then serves that spin. Closing means deactivating
 * the window: OnDisable hands the round back to the manager, which takes it off the queue and
 * reports the total.
 */
using System.Collections;
using System.Globalization;

namespace Brightwin;

/// <summary>The multiplier wheel with the prize so far and the way to the golden spin.</summary>
public sealed class MultiplierWheelPopup : Component, DroppableWindow, HasSample
{
    const float goldenAnimationDelay = 1, goldenAnimationInterval = 0.06f, SecondsBeforeCount = 1, SecondsAfterPurchase = 1, SecondsLit = 0.7f, SecondsOnWedge = 1;

    public PrizeWheelView wheel;
    public Label maxMultiplierLabel, pointerLabel, totalPrizeLabel, goldenMultiplierCounterLabel, collectPopupMultiplierLabel;
    public TickUpLabel totalPrizeAmountLabel, collectPopupAmountLabel;
    public SceneObject pointerGroup, goldenMultiplierCounter, goldenMultiplierTick, continueButton, closeButton, infoPopup, collectPopup;
    public Button infoButton;
    public MultiplierWheelPurchasePopup purchasePopup;

    /// <summary>One for each wedge that has been hit.</summary>
    public List<SceneObject> goldenMultiplierWedges = [];

    MultiplierWheelRound round;
    bool golden;

    /// <summary>The wheel turns, or turns golden.</summary>
    public bool IsBusy
    {
        get;
        private set => infoButton.interactable = !(field = value);
    }

    public static string UpToText => Localization.Format("up_to_your_win_upper", Factor(MultiplierWheelRound.HighestMultiplier));

    static MultiplierWheelManager Manager => MultiplierWheelManager.Instance;

    IEnumerable<MultiplierWheelWedge> Wedges => wheel.Wedges.Select(wedge => wedge.Get<MultiplierWheelWedge>()!);

    /// <summary>
    /// Drops needless zeros: 2.50 gives "2.5" and 3 gives "3". The invariant culture keeps the
    /// point in every language.
    /// </summary>
    public static string Factor(decimal multiplier) => multiplier.ToString("#.##", CultureInfo.InvariantCulture);

    public void FillWithSample() => round = new(CreditPacks.First / 4);

    /// <summary>
    /// A window that loses its turn was not closed by the player, yet its round must leave the
    /// queue and be reported all the same.
    /// </summary>
    public void OnDroppedFromQueue() => HandOn();

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnPurchaseCompleted);

    protected override void OnEnable()
    {
        // The round set by FillWithSample serves when the manager has none queued.
        round = Manager.Round ?? round;
        (golden, IsBusy) = (false, false);
        maxMultiplierLabel.text = UpToText;
        // These blank prizes only give the wheel one entry for each multiplier; the wedges then
        // write the numbers and colours themselves, paired by position.
        wheel.Show([.. MultiplierWheelRound.wheelMultiplier.Select(_ => new WheelPrize("", Color.White))]);
        foreach (var (wedge, multiplier) in Wedges.Zip(MultiplierWheelRound.wheelMultiplier)) wedge.SetMultiplier(multiplier);
        foreach (var panel in new[] { infoPopup, collectPopup, purchasePopup.Object }) panel.SetActive(false);
        // Set without counting, so that UpdateUI doesn't tick up from the amount of an earlier
        // prize.
        totalPrizeAmountLabel.ShowAtOnce(round.TotalPrize);
        UpdateUI();
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        CancelCalls();
        wheel.Stop();
        HandOn();
    }

    static void HandOn()
    {
        // While the game quits nobody is told here; the gain is left for the manager to pay at the
        // next start.
        if (!Quitting.HasBegun) Manager.BoundFeatureHandlePopupClose();
    }

    void UpdateUI()
    {
        if (IsBusy) return;
        if (round.GoldenAvailable && !golden) StartRoutine(TurnGolden());

        var isMultiplied = round.TotalMultiplier > 1;
        totalPrizeLabel.text = Localization.Format(isMultiplied ? "total_prize_inc_upper" : "total_prize_upper", Factor(round.TotalMultiplier));
        totalPrizeAmountLabel.TickTo(round.TotalPrize);

        // The marks light up by count, not by wedge: with three wedges hit, the first three are
        // lit, whichever they were.
        for (var i = 0; i < goldenMultiplierWedges.Count; i++) goldenMultiplierWedges[i].SetActive(i < round.WedgesHit);
        goldenMultiplierTick.SetActive(golden);
        goldenMultiplierCounterLabel.text = golden ? "" : $"{round.WedgesHit}/{MultiplierWheelRound.WHEEL_WEDGE_NUM}";

        var prompt = golden ? "golden_spin_upper" : round.SpinsLeft switch { 0 => "tap_to_spin_upper", 1 => "spin_remaining_top", _ => "spins_remaining_top" };
        pointerLabel.text = Localization.Format(prompt, round.SpinsLeft);
        // IsBusy was false on entry; it is asked again because the golden turn may just have begun
        // above.
        pointerGroup.SetActive(!round.IsDone && !IsBusy);
        continueButton.SetActive(round.IsDone);
        goldenMultiplierCounter.SetActive(!round.IsDone);
        // Spins that are left must be used before the plain wheel can be closed, and the golden
        // spin must be done before the golden one can.
        closeButton.SetActive(golden ? round.GoldenSpinDone : round.SpinsLeft == 0);
    }

    IEnumerator Spin(int wedge)
    {
        IsBusy = true;
        pointerGroup.SetActive(false);
        closeButton.SetActive(false);
        // a wedge that was hit before adds nothing
        var wins = golden || round.GetWheelMultiplier(wedge) > 1;
        wheel.Spin(wedge, wins);
        while (wheel.IsSpinning) yield return null;
        // it stands lit before its mark makes it pale and the prize counts
        if (wins) yield return Wait.Seconds(SecondsLit);

        if (!golden) Wedges.ElementAt(wedge).SetComplete();
        // Must come before UpdateUI, which does nothing while the wheel is busy.
        IsBusy = false;
        UpdateUI();

        yield return Wait.Seconds(SecondsOnWedge);
        // The player may have spun again during the wait, and that spin must not be disturbed.
        // After the last spin the win stays lit.
        if (!round.IsDone && !wheel.IsSpinning) wheel.dressing.HideWin();
    }

    IEnumerator TurnGolden()
    {
        (golden, IsBusy) = (true, true);
        yield return Wait.Seconds(goldenAnimationDelay);
        SlotsSoundManager.PlaySFX(SlotsSoundManager.rewards.freeSpinsStartSound);
        foreach (var (wedge, multiplier) in Wedges.Zip(MultiplierWheelRound.goldenWheelMultiplier).ToList())
        {
            wedge.PlayGoldenWedgeAnimation(multiplier);
            yield return Wait.Seconds(goldenAnimationInterval);
        }
        // The wedges start 0.06 seconds apart, so the wait is for the last one to finish its
        // change.
        yield return Wait.Seconds(MultiplierWheelWedge.ANIM_DURATION);
        IsBusy = false;
        UpdateUI();
    }

    void OnWheelClicked()
    {
        if (IsBusy) return;
        // A finished round leads to the collecting; otherwise a spin is tried, and -1, when there
        // is none to spin, brings up the purchase.
        if (round.IsDone) OnContinueButtonClicked();
        else if (Manager.SpinWheel() is var wedge and >= 0) StartRoutine(Spin(wedge));
        else purchasePopup.Show(round);
    }

    void OnPurchaseCompleted(Notification news)
    {
        // Other purchases are announced here too, so only one that carries the wheel's instruction
        // counts. The spins are booked elsewhere; this only schedules the redraw.
        if (Running && news.Get<PurchaseModel>("purchase")!.ContainsInstruction(PurchaseCommands.Process_Multiplier_Wheel))
            CallLater(nameof(ShowBoughtSpins), SecondsAfterPurchase);
    }

    void ShowBoughtSpins()
    {
        purchasePopup.Object.SetActive(false);
        UpdateUI();
    }

    void OnContinueButtonClicked()
    {
        // A second click would start the count from the initial prize again.
        if (collectPopup.ActiveSelf) return;
        collectPopupMultiplierLabel.text = Factor(round.TotalMultiplier) + "X";
        collectPopup.SetActive(true);
        collectPopupAmountLabel.TickTo(round.TotalPrize, round.InitialPrizeAmount, Game.numberFormatInt, SecondsBeforeCount, TickOptions.TickUpOnly);
    }

    void OnCloseButtonClicked()
    {
        // Closing now would end the round while spins for it are still being bought.
        if (InAppPurchasesManager.inPurchaseIntent) return;
        // A multiplied prize is shown for collecting first, and the collect button then closes the
        // window; an unchanged one closes it at once.
        if (round.TotalMultiplier > 1) OnContinueButtonClicked();
        else Object.SetActive(false);
    }

    void OnCollectButtonClicked() => Object.SetActive(false);

    void OnInfoButtonClicked() => infoPopup.SetActive(!IsBusy);

    void OnInfoCloseButtonClicked() => infoPopup.SetActive(false);
}

/// <summary>A wedge of the multiplier wheel, ticked off once it has been hit.</summary>
public sealed class MultiplierWheelWedge : Component
{
    public const float ANIM_DURATION = 2;

    /// <summary>
    /// The shares add up to 1: of two seconds, 0.5 go to shrinking, 0.2 to staying hidden and 1.3
    /// to growing.
    /// </summary>
    const float ShrinkShare = 0.25f, HiddenShare = 0.1f, GrowShare = 0.65f;

    /// <summary>The multipliers of both wheels, and the colour of each.</summary>
    public List<float> multipliers = [];

    /// <summary>
    /// Matched to the multipliers by index, so both lists must keep the same order.
    /// </summary>
    public Color[] colors = [];
    public Label multiplierLabel;
    public Sprite wedgeSprite;
    public SceneObject hitMark, goldenShine;

    public void SetMultiplier(decimal multiplier)
    {
        // A golden change that was cut short may have left the wedge shrunken.
        Object.LocalScale = new(1);
        multiplierLabel.text = MultiplierWheelPopup.Factor(multiplier);
        // The multiplier must stand in the list exactly as its float, such as 2.5; otherwise the
        // index is -1 and the lookup throws.
        wedgeSprite.color = colors[multipliers.IndexOf((float)multiplier)];
        hitMark.SetActive(false);
        goldenShine.SetActive(MultiplierWheelRound.goldenWheelMultiplier.Contains(multiplier));
    }

    public void SetComplete() => hitMark.SetActive(true);

    public void PlayGoldenWedgeAnimation(decimal multiplier) => StartRoutine(ComeBackAs(multiplier));

    protected override void OnDisable()
    {
        StopAllRoutines();
        // The growth at the end of ComeBackAs isn't awaited, so stopping the routines alone would
        // not end it.
        Object.StopTweens();
    }

    IEnumerator ComeBackAs(decimal multiplier)
    {
        yield return Object.ScaleTo(0, ShrinkShare * ANIM_DURATION);
        yield return Wait.Seconds(HiddenShare * ANIM_DURATION);
        SetMultiplier(multiplier);
        // SetMultiplier has just put the scale back to 1, so it must return to 0 before the wedge
        // grows.
        Object.LocalScale = new(0);
        Object.ScaleTo(1, GrowShare * ANIM_DURATION);
    }
}
