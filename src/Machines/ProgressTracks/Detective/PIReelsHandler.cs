using System.Collections;

namespace Brightwin.Machines;

/// <summary>Brings evidence to its suspect, and shows his reveal: before the results, or before the bonus of a closed case.</summary>
public sealed class PIReelsHandler : MachineReelsHandler
{
    const float SecondsOfHeadline = 0.3f;

    readonly PISlotMachine machine = (PISlotMachine)SlotMachine.Current;

    static SuspectLineup Lineup => Find.One<SuspectLineup>()!;

    public override bool OffersReplay => !machine.hasEndedSearch;

    public override string StartText(int spins) => Localization.Localize("case_investigate").Replace("{0}", machine.freespinSuspect?.name);

    public override void RoundStarted() => ShowCase();

    public override void SpinStarted() => ShowCase();

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (machine.newEvidence.Count > 0)
        {
            // the window of a big win has gone, and its headline is going
            if (Find.One<WinEffectMega>() is not null) yield return Wait.Seconds(SecondsOfHeadline);
            yield return reelsManager.StartRoutine(Lineup.BringEvidence());
            yield return reelsManager.StartRoutine(AnnounceExtraSpins());
        }
        if (machine is not { hasRevealed: true, inCaseClosedBonus: true }) yield break;
        yield return Wait.Seconds(1);
        // the last spin of the search may have won, and the window would cover how that joins the total
        while (WinTelling.IsOn) yield return null;
        yield return reelsManager.StartRoutine(ShowReveal());
        Round.UpdateFreeSpinsRemaining();
    }

    public override IEnumerator BeforeResults()
    {
        if (machine.hasRevealed) yield return reelsManager.StartRoutine(ShowReveal());
    }

    public override void CloseRound()
    {
        ShowCase();
        base.CloseRound();
    }

    IEnumerator ShowReveal()
    {
        var window = Widget<SuspectRevealWindow>();
        window.isDue = true;

        // it is asked for again should the queue drop it unseen
        while (window.isDue || window.Object.ActiveSelf)
        {
            if (window.isDue) AbstractWindowsManager.Instance?.AddToQueue(window.Object);
            yield return Wait.Seconds(0.2f);
        }
        ShowCase();
    }

    // the machine is ahead of the screen, so the displays follow it only when they are told
    void ShowCase() => NotificationCenter.Post("ShowCase", reelsManager);
}
