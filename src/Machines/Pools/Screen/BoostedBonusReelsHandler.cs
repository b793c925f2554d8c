/*
 * Stages the bonus of a boosted machine between the stop of the reels and the payout. The handler
 * runs the mini game to its end; the wheels start themselves when they are enabled, turn to the
 * indexes that the machine has already rolled, then hide and report through onMinigameComplete.
 * Nothing is drawn here: wedges, awards and credits are read from the machine. The gauge works
 * apart from them and follows the notifications of ended spins and changed bets.
 */
using System.Collections;
using static Brightwin.Machines.BoostedBonusSlotMachine;

namespace Brightwin.Machines;

/// <summary>Holds the payout back until the wheels of a bonus have been played.</summary>
public sealed class BoostedBonusReelsHandler : OwnJackpotsReelsHandler<BoostedBonusSlotMachine>
{
    const float SecondsToSeeSymbols = 1.2f;

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (!machine.bonusTriggered) yield break;
        yield return MiniGameManager.Instance!.Play(SecondsToSeeSymbols);
        // Lit once the mini game's routine has ended, so that the board doesn't give the jackpot
        // away before its wheel has.
        if (machine.jackpotAwards is [var award]) Board.Highlight(award.Tier);
    }
}

/// <summary>The bonus wheel, and after one of its jackpot wedges the jackpot wheel. It pays nothing: the spin does.</summary>
public sealed class BoostedBonusWheels : Component, MachineMiniGame
{
    const float SecondsOnWedge = 1.1f, SecondsOfPrize = 3.2f, SecondsToFade = 0.4f;

    public DrawnWheel wheel;
    public Animator fading;
    public Label title, reckoning;
    public CountUpLabel amount;

    /// <summary>The plaque with the prize, and the jackpots beside their wheel.</summary>
    public SceneObject celebration, jackpots;
    public Label[] jackpotAmounts = [];

    public Color[] jackpotColors = [];
    public Color spinsColor, otherSpinsColor, creditsColor;

    public Action? onMinigameComplete { get; set; }

    static BoostedBonusSlotMachine Machine => (BoostedBonusSlotMachine)SlotMachine.Current;

    protected override void OnEnable()
    {
        // Play later takes an active plaque as the sign that there is a prize to look at, so one
        // left from an earlier bonus must be hidden first.
        celebration.SetActive(false);
        jackpots.SetActive(false);
        title.text = Localization.Localize("bonus_wheel_title");
        wheel.Show([.. Machine.bonusWheelWedges.Select(PrizeOn)]);
        StartRoutine(Play());
    }

    /// <summary>
    /// The arms are tried from the top: the jackpot marker first, then numbers up to MostFreeSpins
    /// as spins, and whatever is larger as credits. Among the spins, 14 gets otherSpinsColor and 15
    /// gets spinsColor.
    /// </summary>
    WheelPrize PrizeOn(decimal wedge) => wedge switch
    {
        JackpotWedge => new(Localization.Localize("wheel_jackpot"), Color.White, IsBest: true),
        <= MostFreeSpins => new(Localization.Format("wedge_x_spins", wedge), wedge < 15 ? spinsColor : otherSpinsColor),
        _ => new(DrawnWheel.Short(wedge), creditsColor),
    };

    IEnumerator Play()
    {
        yield return StartRoutine(wheel.SpinTo(Machine.bonusWheelRolledIndex));
        yield return Wait.Seconds(SecondsOnWedge);

        // The pattern matches exactly one award. Without it a credit prize is celebrated, and
        // gained free spins leave the plaque hidden, which also skips the pause for the prize.
        if (Machine.jackpotAwards is [var award])
        {
            ShowJackpotWheel();
            yield return StartRoutine(wheel.SpinTo(Machine.jackpotWheelRolledIndex));
            yield return Wait.Seconds(SecondsOnWedge);
            Celebrate(award.Credits, Machine.JackpotName(award.Tier));
        }
        else if (Machine.freespinsGained == 0)
        {
            // Turns credits back into total bets: 5000 credits at level 10 with a base of 50 are
            // 5000 / 500 = 10 bets.
            var bets = Machine.freespinHitCreditValue / (Machine.spinBetLevel * Machine.betBaseMult);
            Celebrate(Machine.freespinHitCreditValue, Localization.Format("prize_wheel_bets", (int)bets));
        }

        // free spins are told by their own window
        if (celebration.ActiveSelf) yield return Wait.Seconds(SecondsOfPrize);
        fading.SetTrigger("close");
        yield return Wait.Seconds(SecondsToFade);
        // No yield stands between hiding and the callback, so both happen in the same step of the
        // routine.
        Object.SetActive(false);
        onMinigameComplete?.Invoke();
    }

    void ShowJackpotWheel()
    {
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        fading.SetTrigger("change");
        title.text = Localization.Localize("jackpot_wheel_title");
        wheel.Show([.. Machine.jackpotWheelWedges.Select(jackpot => new WheelPrize(Localization.Localize($"jackpot_word_{jackpot}"), jackpotColors[(int)jackpot]))]);
        // The place of a label in the array is the tier it asks for, so reordering the labels
        // changes which amounts they show. Likewise jackpotColors needs an entry at the number of
        // each jackpot on the wheel.
        foreach (var (tier, label) in jackpotAmounts.Index()) label.ShowAmount(Machine.GetJackpotWinnings(tier));
        jackpots.SetActive(true);
    }

    void Celebrate(decimal credits, string reason)
    {
        celebration.SetActive(true);
        amount.SetText(credits, countFromValue: 0);
        reckoning.text = reason;
    }
}

/// <summary>Fills with the spins since the last bonus at the selected bet, and names the boost that they have brought.</summary>
public sealed class BonusBoostGauge : Component
{
    const float SecondsToLight = 0.6f;

    public SceneObject[] lamps = [];
    public Label next;
    public Waveform? boostSound;

    int boost;

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSpinEnded), nameof(OnBetSelectionChange));

    protected override void OnStart() => Refresh();

    void OnBetSelectionChange() => Refresh();

    /// <summary>
    /// Refresh overwrites the boost, so the old one is kept for the comparison. Sound and punch
    /// come only when it has grown; a change of bet goes straight to Refresh and stays silent. Past
    /// the return the boost is at least 1, which keeps the lamp's index from being negative.
    /// </summary>
    void OnSpinEnded()
    {
        var before = boost;
        Refresh();
        if (boost <= before) return;
        SlotsSoundManager.PlaySFX(boostSound);
        lamps[boost - 1].PunchScale(new(0.8f), SecondsToLight);
        WinBoxes.Instance?.AwaitArrival(SecondsToLight);
    }

    /// <summary>
    /// Splits the spins into full boosts and a remainder. If a boost took 25 spins, 60 would give
    /// boost 2 and remainder 10: lamps 0 and 1 light, and 15 spins are named as missing.
    /// </summary>
    void Refresh()
    {
        if (SlotMachine.Current is not BoostedBonusSlotMachine machine) return;
        (boost, var spins) = Math.DivRem(machine.SelectedBoostSpins, SpinsPerBoost);
        foreach (var (index, lamp) in lamps.Index()) lamp.SetActive(index < boost);
        next.text = Localization.Format(boost == HighestBoost ? "boost_full" : "boost_next_in_x", SpinsPerBoost - spins);
    }
}
