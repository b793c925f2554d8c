/*
 * Fills the express bonus window from the machine's results each time it is enabled, then closes
 * it without a tap. The coroutine picks the plain reason or the pot's two parts, counts the whole
 * win up from zero, waits, plays the closing clip and disables the object. With the clip that
 * takes about 5.3 seconds, or 6.3 with a pot.
 */
using System.Collections;
using static Brightwin.Machines.ZuveRizudozaroSlotMachine;

namespace Brightwin.Machines;

/// <summary>The express brings a bonus. One that includes a pot is shown in its two parts as well.</summary>
public sealed class UIZuveRizudozaroExpressBonus : WinShow
{
    const float Seconds = 5, JackpotSeconds = 6, ClosingSeconds = 0.3f;

    public CountUpLabel amount;

    /// <summary>One stands in the place of the other.</summary>
    public SceneObject reason, jackpotBonusWindow;
    public Label creditPrizeNum, jackpotNum;
    public CashPrizeTag jackpotName;

    public Animator fading;

    protected override void OnEnable()
    {
        if (SlotMachine.Current is ZuveRizudozaroSlotMachine machine) StartRoutine(Show(machine));
    }

    IEnumerator Show(ZuveRizudozaroSlotMachine machine)
    {
        var hasPot = machine.expressPrizeDisplay != PrizeDisplay.NOTHING;
        reason.SetActive(!hasPot);
        jackpotBonusWindow.SetActive(hasPot);
        // Without a pot this passes NOTHING, which empties the tag.
        jackpotName.Show(machine.expressPrizeDisplay);
        creditPrizeNum.text = machine.creditPrize.InFull();
        jackpotNum.text = machine.jackpotPrize.InFull();
        FreeSpinUI.PlayFanfare(MachineSoundNormalType.customWinSound);
        yield return null;

        amount.SetText(machine.minigameHitCreditValue, countFromValue: 0);
        yield return Wait.Seconds(hasPot ? JackpotSeconds : Seconds);

        fading.Play("close");
        // The object stays active while the clip fades it; disabling it earlier would cut the clip
        // off.
        yield return Wait.Seconds(ClosingSeconds);
        FreeSpinUI.PlayMachineMusic();
        Object.SetActive(false);
    }
}
