/*
 * Runs the prize pick from opening to close. Enabling the screen resets the suitcases from the
 * machine's drawn prizes and starts the total at what the respins collected. Picks come through
 * Pick, from the player or from the auto-spin loop in Begin. The tenth pick reveals the remaining
 * suitcases and, after a pause, opens the collect window, which carries onMinigameComplete onward.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>The prize pick of a full board: the player opens ten suitcases, whose prizes the spin has drawn and paid.</summary>
public sealed class ZuveRizudozaroMiniGame : Component, MachineMiniGame
{
    public const int TOTALPICKERS = 10;

    const float SecondsToCount = 1.5f, SecondsToClose = 3.5f, SecondsToFirstAutoPick = 3, SecondsBetweenAutoPicks = 0.7f;

    public ZuveRizudozaroPicker[] pickers = [];
    public CountUpLabel countUpLabel;
    public Label remainClickCount;

    /// <summary>Its clips start the music, and hide the screen at the end of "close".</summary>
    public Animator fading;

    public Action? onMinigameComplete { get; set; }

    /// <summary>What was collected, and the prizes opened so far.</summary>
    public decimal TotalPickerget { get; private set; }

    /// <summary>
    /// Counts down from ten by the suitcases marked as clicked: after three picks it gives 7.
    /// SetDark marks suitcases too, so the number means something only until the last pick has been
    /// handled.
    /// </summary>
    public int RemainClicks => TOTALPICKERS - pickers.Count(static picker => picker.Clicked);

    static ZuveRizudozaroSlotMachine Machine => (ZuveRizudozaroSlotMachine)SlotMachine.Current;

    public void PlayMiniGameBG() => SlotsSoundManager.PlayMachineSound(MachineSoundNormalType.bgMusicMinigame2, true);

    public void Pick(int pickerIndex)
    {
        // A second tap on an open suitcase must not add its prize again. The same test stops every
        // pick after the tenth, since SetDark has marked the rest by then.
        if (pickers[pickerIndex].Clicked) return;
        pickers[pickerIndex].Open();
        TotalPickerget += Machine.prizePickResults[pickerIndex];
        remainClickCount.text = RemainClicks.ToString();

        // The total is passed by value, so each delayed count goes to the sum as it stood at its
        // own pick, even when picks follow faster than the delay.
        StartRoutine(SetTotalPrizeCounter(TotalPickerget));
        if (RemainClicks > 0) return;
        foreach (var left in pickers) left.SetDark();
        CallLater(nameof(PlayCloseAnimation), SecondsToClose);
    }

    public void SetClose()
    {
        WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, TotalPickerget, "", "");
        Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        TotalPickerget = Machine.collectFeatureRunningTotal;
        // The index ties a suitcase to its prize here and in Pick, so both result arrays need an
        // entry for every picker. This must run before the count below is written, as it clears
        // the clicks of the last pick.
        for (var i = 0; i < pickers.Length; i++) pickers[i].ResetData(Machine.prizePickResultDisplays[i], Machine.prizePickResults[i]);
        remainClickCount.text = RemainClicks.ToString();
        SlotsSoundManager.PlaySound(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.trainComing), SoundCaps.Feature, false);
        StartRoutine(Begin());
    }

    IEnumerator Begin()
    {
        yield return null;
        countUpLabel.SetText(TotalPickerget, countFromValue: TotalPickerget);
        yield return Wait.Seconds(SecondsToFirstAutoPick);

        // Auto spin is checked before each pick. Once it is found off, the loop ends and the
        // player has to open the rest. Suitcases already opened by hand are passed over by Pick,
        // though they still cost a wait.
        for (var next = 0; next < pickers.Length && ButtonAutoSpin.Instance is { autoSpinActive: true }; next++)
        {
            Pick(next);
            yield return Wait.Seconds(SecondsBetweenAutoPicks);
        }
    }

    IEnumerator SetTotalPrizeCounter(decimal totalPrize)
    {
        yield return Wait.Seconds(SecondsToCount);
        countUpLabel.SetText(totalPrize);
    }

    void PlayCloseAnimation()
    {
        // The callback goes to the window and not straight to the caller, so the feature goes on
        // only when that window closes or is dropped.
        FreeSpinUI.Instance!.GetFreeSpinWindow<UIZuveRizudozaroWins>()!.OnOpenWinType(UIZuveRizudozaroWins.WinType.COLLECT, TotalPickerget, onMinigameComplete);
        fading.Play("close");
    }
}

/// <summary>One suitcase of the prize pick.</summary>
public sealed class ZuveRizudozaroPicker : Component
{
    const float SecondsToDark = 1;

    public SceneObject shut, opened;
    public CashPrizeTag prize;

    public bool Clicked { get; private set; }

    public void ResetData(ZuveRizudozaroSlotMachine.PrizeDisplay display, decimal credits)
    {
        Clicked = false;
        Show(open: false);
        prize.Show(display, credits);
    }

    public void Open()
    {
        Clicked = true;
        Show(open: true);
        SlotsSoundManager.PlaySound(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.pickerClick), SoundCaps.Feature, false);
    }

    /// <summary>Shows a little later what was missed, if the suitcase is still shut.</summary>
    public void SetDark()
    {
        if (Clicked) return;
        // Marked at once, though it opens a second later, so that a tap in between cannot win its
        // prize.
        Clicked = true;
        CallLater(nameof(PlayDefaultAnima), SecondsToDark);
    }

    void PlayDefaultAnima() => Show(open: true);

    void Show(bool open)
    {
        shut.SetActive(!open);
        opened.SetActive(open);
    }
}
