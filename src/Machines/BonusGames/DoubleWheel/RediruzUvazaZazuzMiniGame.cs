/*
 * Starts by itself whenever the screen is enabled: Play waits for the wheels, then counts the
 * prize up from 0 and starts the closing clip. The end of that clip, not the end of the routine,
 * hides the screen and invokes onMinigameComplete, so the callback has to be set before then.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>The screen of the double wheel. It shows what the machine has drawn, and pays nothing: the spin does.</summary>
public sealed class RediruzUvazaZazuzMiniGame : Component, MachineMiniGame
{
    const float SecondsToSeePrize = 4;

    public RediruzUvazaZazuzWheelController wheelController;
    public SceneObject celebration;
    public CountUpLabel amount;
    public Label reckoning;

    /// <summary>Its closing clip calls <see cref="OnCloseMiniGameAnimationDown"/>.</summary>
    public Animator fading;

    public Action? onMinigameComplete { get; set; }

    protected override void OnEnable()
    {
        celebration.SetActive(false);
        if (SlotMachine.Current is RediruzUvazaZazuzSlotMachine machine) StartRoutine(Play(machine));
    }

    IEnumerator Play(RediruzUvazaZazuzSlotMachine machine)
    {
        yield return StartRoutine(wheelController.Run(machine));
        celebration.SetActive(true);
        amount.SetText(machine.jackpotCreditValue, countFromValue: 0);
        // An outer prize makes wonPot -1 and gives the key dial_won_outer; the Grand makes it 3
        // and gives dial_won_3.
        reckoning.text = Localization.Localize(machine.wonPot < 0 ? "dial_won_outer" : "dial_won_" + machine.wonPot);
        yield return Wait.Seconds(SecondsToSeePrize);
        fading.Play("RediruzUvazaZazuzMiniGameClose");
    }

    void OnCloseMiniGameAnimationDown()
    {
        Object.SetActive(false);
        onMinigameComplete?.Invoke();
    }
}
