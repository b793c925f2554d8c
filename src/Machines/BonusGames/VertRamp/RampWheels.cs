/*
 * Plays the wheel feature on the screen after the machine has settled its result. Init gives both
 * wheels their wedges, and VertRampReelsHandler runs Play and waits for it when a spin has
 * triggered them. Play turns the lower wheel, turns the upper one only if a reel has lit an empty
 * wedge, and then shows the sum of both.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>The two wheels above the reels. They show what the machine has drawn; the spin pays it.</summary>
public sealed class RampWheels : BaseMachineAnimationEffects
{
    const float SecondsToSeeTrigger = 1, SecondsToSeeWedges = 1.2f, SecondsToSeePrize = 2.4f;

    public RampWheel lower, upper;

    /// <summary>The light from each reel up to its wedge.</summary>
    public List<SceneObject> beams = [];

    public SceneObject prize;
    public Label bets;
    public CountUpLabel amount;
    public Waveform? triggerSound, upSound;

    public IEnumerator Play(VertRampSlotMachine machine)
    {
        SlotsSoundManager.PlaySFX(triggerSound);
        for (var reel = 0; reel < beams.Count; reel++) beams[reel].SetActive(machine.featureActiveReels[reel]);
        var board = ReelsManager.Instance!;
        yield return board.LetBoardBeSeen(SecondsToSeeTrigger);
        yield return StartRoutine(lower.Turn(machine.wheelStop[0], reel => machine.featureActiveReels[reel]));
        yield return board.LetBoardBeSeen(SecondsToSeeWedges);

        if (machine.reachesSecondWheel)
        {
            SlotsSoundManager.PlaySFX(upSound);
            yield return StartRoutine(upper.Turn(machine.wheelStop[1], machine.GoesUp));
            yield return board.LetBoardBeSeen(SecondsToSeeWedges);
        }

        WinTelling.Instance?.AwaitBalance();
        prize.SetActive(true);
        // Turns credits back into multiples of the play price. With a price of 50, wedges of 3 and
        // 12 give 750 credits, which are shown as 15.
        bets.text = Localization.Format("ramp_times_bet", (int)(machine.freespinHitCreditValue / (machine.spinBetLevel * machine.betBaseMult)));
        amount.SetText(machine.freespinHitCreditValue, countFromValue: 0);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        yield return board.LetSignBeRead(SecondsToSeePrize);
        prize.SetActive(false);
        foreach (var beam in beams) beam.SetActive(false);
    }

    protected override void Init()
    {
        if (SlotMachine.Current is not VertRampSlotMachine machine) return;
        lower.Fill(machine.wheelData[0]);
        upper.Fill(machine.wheelData[1]);
    }

    protected override void OnSpinStarted(Notification notification)
    {
        // Without a rule, Light takes away the frames and the shade that the last feature left on
        // the wedges.
        lower.Light(null);
        upper.Light(null);
    }
}
