/*
 * Replays on a wheel the prize that the machine has already drawn. Play turns the wheel's values
 * into amounts, deals the wedges, waits in AwaitPress and spins to the wedge whose amount equals
 * Prize. A press reaches the waiting routine only through the button's active state.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>The wheel that shows its wedges one by one, and spins when the player asks for it, or by itself under auto-spin.</summary>
public sealed class DazizozavOreru2Popup : BonusWheelPopup
{
    const float SecondsToButton = 0.5f, SecondsToAutoSpin = 2, SecondsOnWedge = 2, SecondsOfPrize = 3;

    public PrizeWheelView wheel;

    /// <summary>The button and the words that ask for it.</summary>
    public SceneObject spinBtn;

    /// <summary>Goes round while the button waits.</summary>
    public Waveform? spinButtonSoundClip;

    /// <summary>Of the wedges in turn.</summary>
    public Color[] colors = [];

    Voice? audioSource;

    public void OnSpinBtnClick() => spinBtn.SetActive(false);

    protected override ZadovivavIdedeSlotMachine MakeSampleMachine() => new DazizozavOreru2SlotMachine();

    protected override IEnumerator Play()
    {
        var amounts = Machine.wheelValues.Select(value => value * Machine.wheelValueMult).ToList();
        spinBtn.SetActive(false);
        wheel.Show([.. amounts.Select(PrizeOn)]);
        yield return StartRoutine(wheel.DealWedges(wheel.dressing.tickSound));
        yield return Wait.Seconds(SecondsToButton);
        yield return StartRoutine(AwaitPress());

        // Prize is the same product of value and multiplier, so equality finds it. Wedge 0 is
        // taken when no amount matches.
        wheel.Spin(Math.Max(0, amounts.IndexOf(Prize)));
        while (wheel.IsSpinning) yield return null;
        yield return Wait.Seconds(SecondsOnWedge);

        ShowWinAmount(Prize);
        yield return Wait.Seconds(SecondsOfPrize);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Closing the window early can cut AwaitPress off before it stops its own loop.
        SlotsSoundManager.StopSFXObject(audioSource);
    }

    /// <summary>
    /// Colours repeat when wedges outnumber them, and there must be at least one. The first value
    /// has to be the best, as 100 is.
    /// </summary>
    WheelPrize PrizeOn(decimal amount, int wedge) => new(
        MetricSystem.Abbreviate(amount, maxSigFigs: 3, round: true, useColor: false, maxValueWithoutAbbr: 1000),
        colors[wedge % colors.Length],
        IsBest: wedge == 0);

    IEnumerator AwaitPress()
    {
        spinBtn.SetActive(true);
        audioSource = SlotsSoundManager.PlaySFXLoop(Object, spinButtonSoundClip);

        for (var autoSpinAt = Time.Now + SecondsToAutoSpin; spinBtn.ActiveSelf;)
        {
            // Checked on each frame, so auto-spin switched on after the two seconds presses at
            // once.
            if (Time.Now >= autoSpinAt && ButtonAutoSpin.Instance is { autoSpinActive: true }) OnSpinBtnClick();
            yield return null;
        }

        SlotsSoundManager.StopSFXObject(audioSource);
    }
}
