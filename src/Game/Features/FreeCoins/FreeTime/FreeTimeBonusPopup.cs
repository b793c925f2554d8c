/*
 * Shows one of three faces, chosen by the manager's current state, and keeps it up to date while
 * the window is open. OnEnable notes the state in shown, switches the groups to match and writes
 * the texts. UpdateLogic rewrites the texts, or runs OnEnable again once the state has moved on.
 * The collect button hands control back to the manager, which leaves COLLECT, and then hides the
 * window.
 */
namespace Brightwin;

/// <summary>Tells of free time, with a face each for a run that waits, one that is to be earned, and the total of one that is over.</summary>
public sealed class FreeTimeBonusPopup : FrameSkipper, HasSample, HasEnd
{
    const int SecondsOfMinute = 60;

    public SceneObject readyGroup, lockedGroup, collectGroup, closeButton;
    public Label descText_ready;
    public Label spinsRemainingText, timeRemainingText, descText_locked;
    public Label prizeAmountText, collectDescriptionText, collectButtonText;

    /// <summary>Shown only when the run has won something.</summary>
    public SceneObject celebration;

    FreeTimeState shown;

    /// <summary>The time to earn a run may be over, and the server or staff may change all of it. A total stays until it is collected.</summary>
    public bool IsOver => FreeTimeBonusManager.GetCurrentState() is var state && state != FreeTimeState.COLLECT
        && (state == FreeTimeState.PAUSED || !FreeTimeBonusManager.IsAvailableCanBeShownAndReady);

    static FreeTimeBonusManager Manager => FreeTimeBonusManager.Instance!;

    static FreeTimeBonusEconomy Rules => FreeTimeBonusEconomy.Current;

    public static void Show(int priority = WindowAttributes.DefaultPriorityIndex) => ConnectionlessPopupManager.EnableWindow<FreeTimeBonusPopup>(priority);

    /// <summary>
    /// The texts are read from the manager, so the sample goes into the mode in play; a total above
    /// 0 brings up the celebration too.
    /// </summary>
    public void FillWithSample() => (Manager.Mode.currentState, Manager.Mode.currentFreeWinnings) = (FreeTimeState.COLLECT, 6_237_500);

    protected override void OnEnable()
    {
        shown = FreeTimeBonusManager.GetCurrentState();
        // PAUSED and UNAVAILABLE light none of the three groups; IsOver is true for both.
        readyGroup.SetActive(shown is FreeTimeState.READY or FreeTimeState.READY_RUNNING);
        lockedGroup.SetActive(shown == FreeTimeState.READY_LOCKED);
        collectGroup.SetActive(shown == FreeTimeState.COLLECT);
        // Closing a total this way would leave the state at COLLECT, and OnSpinEnded would show it
        // again.
        closeButton.SetActive(shown != FreeTimeState.COLLECT);
        WriteTexts();
    }

    protected override void UpdateLogic()
    {
        if (FreeTimeBonusManager.GetCurrentState() != shown) OnEnable();
        else WriteTexts();
    }

    void WriteTexts()
    {
        // With the built-in numbers, two runs earned before make this 250 + 2 * 15 = 280.
        var needed = Manager.currentRetriggerSpinsReq;
        switch (shown)
        {
            case FreeTimeState.READY:
                // A grant's own length goes first, as in StartRun.
                descText_ready.text = Localization.Format("freetime_info_unlocked", Manager.Mode.grant?.Seconds ?? Rules.FreeTimeSeconds);
                break;
            case FreeTimeState.READY_RUNNING:
                descText_ready.text = Localization.Format("freetime_info_running", Manager.Mode.TimeLeft);
                break;
            case FreeTimeState.READY_LOCKED:
                var leastBet = MetricSystem.Abbreviate(Rules.RetriggerMinBet, maxValueWithoutAbbr: 1000);
                spinsRemainingText.text = $"{Manager.Mode.retriggerSpinsCount:#,##0}/{needed:#,##0}";
                timeRemainingText.text = Manager.GetRetriggerTimeRemaining;
                // Whole minutes, rounded: 2400 seconds give 40, and 100 give 2.
                descText_locked.text = Localization.Format("freetime_info_locked", $"{needed:#,##0}", $"{Manager.Mode.retriggerSeconds / SecondsOfMinute:#,##0}", leastBet);
                break;
            case FreeTimeState.COLLECT:
                var won = Manager.Mode.currentFreeWinnings;
                prizeAmountText.ShowAmount(won);
                celebration.SetActive(won > 0);
                collectButtonText.text = Localization.Localize(won > 0 ? "collect_upper" : "continue");
                // An earned run has already raised retriggeredCount, so needed is the price of the
                // run after it.
                collectDescriptionText.text = Manager.IsAdventureMode || !FreeTimeBonusManager.IsAvailable ? "" : Localization.Format("freetime_info_collect", needed);
                break;
        }
    }

    void OnCollectButtonClicked()
    {
        // Does nothing outside COLLECT, so a second tap can't restart the window for paid spins.
        Manager.SetRetriggerExpireTime();
        Object.SetActive(false);
    }
}
