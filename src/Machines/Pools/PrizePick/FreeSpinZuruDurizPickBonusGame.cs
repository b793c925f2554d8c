/*
 * Plays the prize pick on screen while ZuruDurizSlotMachine draws, counts and pays. Open stores
 * the machine and the spin hold and queues the window; then a click on the chart deals the cards,
 * the cover leads to the traps, and each opened trap runs as a routine of its own. The pick that
 * leaves none due starts the closing routine, which reveals the other cards, pays and switches the
 * window off. Closing, being disabled and being dropped from the queue lead to HandBack, which
 * does its work once for each Open.
 */
using System.Collections;
using static Brightwin.Machines.ZuruDurizSlotMachine;

namespace Brightwin.Machines;

/// <summary>
/// The prize pick: a chart with three fishing grounds, then twelve traps to open. The machine draws and pays; however
/// this screen goes, the pick is finished and the controls come back.
/// </summary>
public sealed class FreeSpinZuruDurizPickBonusGame : Component, DroppableWindow
{
    const float SecondsOfCover = 2, SecondsToEntrance = 0.1f, SecondsBetweenEntrances = 0.05f, SecondsToMusic = 0.5f, SecondsAfterWheel = 0.6f;
    const float SecondsOfLastCatch = 0.8f, SecondsOfReveal = 3, SecondsToCount = 0.1f, SecondsOfWin = 6;

    public SceneObject mapPanel, mapCover, pickerPanel, winWindow;
    public Label mapCoverLabel, pickerTopLabel, pickerRemainLabel, reckoning;
    public CountUpLabel totalWinCountUpLabel, winCountUp;
    public ZuruDurizPicker[] pickers = [];
    public ZuruDurizPickGameWheel wheel;
    public Waveform? pickerClickSound, bonusPickGameBGSound;

    /// <summary>The scenery around chart and traps; it steps back while the traps are opened.</summary>
    public Widget frameRenderer;

    /// <summary>From the choice of the prize pick until the controls are back.</summary>
    ZuruDurizSlotMachine? machine;
    SpinHold? hold;

    /// <summary>No trap can be opened while the wheel of another is played.</summary>
    public bool onWheelPlay { get; private set; }

    /// <param name="bonus">What holds the next spin until the pick is over.</param>
    public void Open(SpinHold? bonus)
    {
        (machine, hold) = ((ZuruDurizSlotMachine)SlotMachine.Current, bonus);
        FreeSpinUI.Instance?.HoldBalance(true);
        AbstractWindowsManager.Instance?.AddToQueue(Object, WinShow.Priority);
    }

    /// <summary>
    /// A window dropped before it was shown gets no OnDisable, so the spin hold would stay without
    /// this call.
    /// </summary>
    public void OnDroppedFromQueue() => HandBack();

    protected override void OnEnable()
    {
        onWheelPlay = false;
        frameRenderer.color = Color.White;
        mapPanel.SetActive(true);
        foreach (var later in (SceneObject[])[mapCover, pickerPanel, winWindow, wheel.Object]) later.SetActive(false);
        // Without a machine nobody has called Open, so the screen closes again, by a call that
        // waits until OnEnable is over.
        if (machine is null) CallLater(nameof(Close), 0);
        else CallLater(nameof(PlayMusic), SecondsToMusic);
    }

    void PlayMusic() => SlotsSoundManager.Play(bonusPickGameBGSound, loop: true);

    protected override void OnDisable()
    {
        // Calls that still wait go first: ShowPicker needs the machine that HandBack clears.
        CancelCalls();
        HandBack();
    }

    public void OnAreaClicked()
    {
        // The first click moves the phase on, so a second one finds nothing to do.
        if (machine is not { bonusPhase: BonusPhase.ChoosingNumPicks }) return;
        machine.SubselectPrizeCount();
        mapCoverLabel.text = Localization.Format("x_picks_won", machine.prizePicks);
        mapCover.SetActive(true);
        CallLater(nameof(ShowPicker), SecondsOfCover);
    }

    public void ShowPicker()
    {
        // The cover tells whether this step is still due; a second call finds it gone and doesn't
        // bring the traps in again.
        if (!mapCover.ActiveSelf) return;
        mapCover.SetActive(false);
        mapPanel.SetActive(false);
        pickerPanel.SetActive(true);
        frameRenderer.color = new(0.5f, 0.5f, 0.5f);
        totalWinCountUpLabel.SetText(0, countFromValue: 0);
        SetPickerTopLabel();
        // Traps come up from the middle outwards: of twelve, index 6 waits 0.1 s, index 11 waits
        // 0.35 s and index 0 waits 0.4 s.
        foreach (var (index, picker) in pickers.Index()) picker.Enter(SecondsToEntrance + SecondsBetweenEntrances * Math.Abs(index - pickers.Length / 2));
    }

    public void OnPickerClick(int index)
    {
        if (onWheelPlay || pickers[index].Picked || machine is not { prizePicks: > 0 }) return;
        SlotsSoundManager.PlaySFX(pickerClickSound);
        StartRoutine(Pick(pickers[index], machine));
    }

    IEnumerator Pick(ZuruDurizPicker picker, ZuruDurizSlotMachine cove)
    {
        // The machine books and stores the prize here, before the trap moves; what follows only
        // shows it.
        var prize = cove.PickPrize();
        // others may be picked while this one opens
        var (total, isLast) = (cove.freespinHitCreditValue, cove.prizePicks == 0);
        onWheelPlay = prize == WheelCard;
        SetPickerTopLabel();
        yield return StartRoutine(picker.PickReward(prize));

        if (prize == WheelCard)
        {
            yield return StartRoutine(wheel.Play(cove.wheelValues, cove.wheelResultIndex));
            yield return Wait.Seconds(SecondsAfterWheel);
            onWheelPlay = false;
        }

        // The wheel card itself is worth 0, so its trap shows the value of the wedge.
        picker.ShowAmount(prize == WheelCard ? cove.wheelValues[cove.wheelResultIndex] : prize);
        totalWinCountUpLabel.SetText(total);
        if (isLast) StartRoutine(FinishPickerGame(cove));
    }

    void SetPickerTopLabel()
    {
        pickerPanel.Get<Panel>()!.interactable = machine!.prizePicks > 0;
        pickerRemainLabel.ShowAmount(machine.prizePicks, "0");
        pickerTopLabel.text = Localization.Localize(machine.prizePicks > 0 ? "cove_open_traps" : "cove_your_catch");
    }

    IEnumerator FinishPickerGame(ZuruDurizSlotMachine cove)
    {
        // Counted first, because ShowRemainedReward marks the other traps as picked too.
        var traps = pickers.Count(picker => picker.Picked);
        yield return Wait.Seconds(SecondsOfLastCatch);
        foreach (var picker in pickers.Where(picker => !picker.Picked)) picker.ShowRemainedReward(cove.RemainingPrize());
        yield return Wait.Seconds(SecondsOfReveal);

        winWindow.SetActive(true);
        winCountUp.SetText(0, countFromValue: 0);
        reckoning.text = Localization.Format("catch_of_x_traps", traps);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        yield return Wait.Seconds(SecondsToCount);

        winCountUp.SetText(cove.freespinHitCreditValue);
        // Pays while the win is on show; the call in HandBack then finds nothing unpaid.
        cove.FinishPrizePick();
        yield return Wait.Seconds(SecondsOfWin);
        Close();
    }

    /// <summary>
    /// Switching the object off brings OnDisable, and with it HandBack.
    /// </summary>
    void Close() => Object.SetActive(false);

    void HandBack()
    {
        if (machine is not { } cove) return;
        // Cleared before the rest, so that a second way out returns at the check above.
        machine = null;
        // Comes before the checks below, so the win is paid even when the player has gone to
        // another machine.
        cove.FinishPrizePick();
        var engine = SlotsEngine.Instance;
        if (Quitting.HasBegun || engine.machine != cove) return;

        // The hold goes before auto spin is resumed at the end, which would otherwise meet a spin
        // still held.
        hold?.Dispose();
        FreeTimeBonusManager.Instance?.Resume();
        if (World.Current.Scenes.IsChanging || FreeSpinUI.Instance is not { } round) return;

        round.FinishedUIResult(cove.freespinHitCreditValue);
        FreeSpinUI.PlayMachineMusic();
        WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, cove.freespinHitCreditValue, "", "");
        DoubleUpOffer.OfferFor(cove.freespinHitCreditValue);
        foreach (var news in (string[])[News.CheckStatus, News.OnFreeSpinsEnd, News.OnTournamentEnable]) NotificationCenter.Post(news, this);
        engine.ResumeAutoSpin();
    }
}
