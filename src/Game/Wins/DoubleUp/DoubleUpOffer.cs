using System.Collections;

namespace Brightwin;

/// <summary>Now and then, after a win, shows the button that opens the card gamble; the next spin takes it away.</summary>
public sealed class DoubleUpOffer : MonoSingleton<DoubleUpOffer>
{
    const int OneIn = 5;

    /// <summary>For so long auto-spin leaves the button in sight.</summary>
    const float SecondsToTake = 1.5f;

    public SceneObject button;

    /// <summary>Features that need the player's attention.</summary>
    internal static readonly QuestionTable withheldBy = new("no card gamble is offered");

    /// <summary>Features whose button stands in the same place.</summary>
    internal static readonly QuestionTable placeTakenBy = new("the card gamble's place is taken");

    bool isOffered;

    /// <summary>Whether the place over SPIN has a button, or is about to get one, which nothing may cover.</summary>
    public static bool IsPlaceTaken => Instance is { isOffered: true } || placeTakenBy.IsTrue();

    static bool SpinsFollow => ButtonAutoSpin.Instance is { autoSpinActive: true };

    /// <summary>The results of a round stay for a moment after they have been collected.</summary>
    static bool IsCovered => AbstractWindowsManager.CoversScene || FreeSpinUI.Instance is { freeSpinResults.Running: true };

    static bool IsWithheld =>
        !SlotMachine.Current.allowsSideOffers
        || !FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.DOUBLE_UP, defaultLevel: 1)
        || withheldBy.IsTrue()
        || placeTakenBy.IsTrue()
        || SlotMachine.Current.bigWin;

    /// <summary>Gives a win its chance of being offered: that of a round, of a pick, of a spin.</summary>
    public static void OfferFor(decimal win)
    {
        DoubleUpState.last_awarded_amount = win;
        Instance?.ToggleDoubleUpButton(win > 0);
    }

    public static void Hide() => Instance?.ToggleDoubleUpButton(false);

    internal static void OfferRound(FreeSpinResults results, SlotMachine machine) => OfferFor(machine.totalFreespinPayout);

    internal static void WithdrawOffer(FreeSpinResults results, SlotMachine machine) => OfferFor(0);

    void ToggleDoubleUpButton(bool show)
    {
        StopAllRoutines();
        if (!show) button.SetActive(false);
        isOffered = button.ActiveSelf;
        if (!show || IsWithheld) return;
        if (RandomSet.singleInRange(1, OneIn) != 1 && !SlotsEngine.Instance.debugForceDoubleUp) return;
        isOffered = true;
        StartRoutine(ShowAfterWin());
    }

    IEnumerator ShowAfterWin()
    {
        // under auto-spin the next spin follows while the win is still being told
        while (WinTelling.IsOn && !SpinsFollow) yield return null;
        button.SetActive(true);
        DoubleUpManager.timesOfferedDoubleUp++;
        if (!SpinsFollow) yield break;

        using var hold = SlotsEngine.Instance.HoldSpin(nameof(DoubleUpOffer));
        for (var left = SecondsToTake; left > 0 && SpinsFollow; left -= IsCovered ? 0 : Time.Delta) yield return null;
    }

    protected override void InitMonoSingleton() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSpinEnded);

    void OnSlotsEngine_SpinStarted() => Hide();

    void OnSpinEnded()
    {
        var machine = SlotMachine.Current;
        // a round is offered when its results are collected
        if (!machine.countsWithRound && machine.NextToken() == SpinType.NONE) OfferFor(DoubleUpState.last_awarded_amount);
    }
}
