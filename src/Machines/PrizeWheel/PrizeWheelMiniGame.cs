/*
 * Plays out a wedge that the machine drew while it tallied the board, so the player's press sets
 * only the moment and not the result. Enabling the object resets the screen and starts Play, which
 * waits for Spin or auto spin, turns the wheel, celebrates, fades and reports through
 * onMinigameComplete. Machine is looked up at each use, so its WheelIndex and creditWinningsMult
 * must hold until the routine ends.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows the wedge that a <see cref="PrizeWheelSlotMachine"/> has drawn. It pays nothing: the spin does.</summary>
public sealed class PrizeWheelMiniGame : Component, MachineMiniGame
{
    const float AutoSpinDelay = 2, WedgeSeconds = 0.9f, PrizeSeconds = 3.6f, FadeSeconds = 0.4f;

    public PrizeWheelView wheel;

    /// <summary>Shown until the player spins, and once the wheel rests.</summary>
    public SceneObject invitation, celebration;

    public CountUpLabel amount;

    /// <summary>Tells how the amount comes about.</summary>
    public Label reckoning;

    public Animator fading;

    bool isPressed;

    public Action? onMinigameComplete { get; set; }

    static PrizeWheelSlotMachine Machine => (PrizeWheelSlotMachine)SlotMachine.Current;

    public void Spin() => isPressed = true;

    protected override void OnEnable()
    {
        isPressed = false;
        invitation.SetActive(true);
        celebration.SetActive(false);
        wheel.Show([.. Enumerable.Range(0, Machine.WheelPrizes.Count).Select(PrizeOn)]);
        StartRoutine(Play());
    }

    /// <summary>
    /// The label includes the free-spin multiplier, as WheelCredits does. Wedges that tie for the
    /// highest prize are all marked best.
    /// </summary>
    static WheelPrize PrizeOn(int wedge) => new(
        MetricSystem.Abbreviate(Machine.WheelCredits(wedge), maxSigFigs: 4, round: false, useColor: false, maxValueWithoutAbbr: 1000),
        WedgeColors.Of(wedge, Machine.WheelPrizes.Count, LevelManager.CurrentLevel.machineLevelColor),
        IsBest: Machine.WheelPrizes[wedge] == Machine.WheelPrizes.Max());

    IEnumerator Play()
    {
        // The deadline matters only while auto spin is active; if that is switched on after 2
        // seconds of waiting, the wheel starts at once.
        var startsByItself = Time.Now + AutoSpinDelay;
        while (!isPressed && !(ButtonAutoSpin.Instance is { autoSpinActive: true } && Time.Now >= startsByItself)) yield return null;

        invitation.SetActive(false);
        wheel.Spin(Machine.WheelIndex);
        while (wheel.IsSpinning) yield return null;
        yield return Wait.Seconds(WedgeSeconds);

        Celebrate();
        yield return Wait.Seconds(PrizeSeconds);
        fading.SetTrigger("close");
        yield return Wait.Seconds(FadeSeconds);
        // The object is off before the callback runs, so listeners find the mini game already
        // closed.
        Object.SetActive(false);
        onMinigameComplete?.Invoke();
    }

    void Celebrate()
    {
        celebration.SetActive(true);
        amount.SetText(Machine.WheelCredits(Machine.WheelIndex), countFromValue: 0);
        // Both texts get both values; string.Format ignores the multiplier where a text has no
        // place for it.
        var text = Localization.Localize(Machine.creditWinningsMult > 1 ? "prize_wheel_bets_multiplied" : "prize_wheel_bets");
        reckoning.text = string.Format(text, Machine.WheelPrizes[Machine.WheelIndex], Machine.creditWinningsMult);
    }
}
