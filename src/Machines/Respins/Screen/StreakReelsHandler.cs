namespace Brightwin.Machines;

/// <summary>
/// For a machine that <see cref="SlotMachine.playsStreaks"/>: makes a round of its respins, which has no start window. The round
/// ends by itself after the payout of the last respin, with one results window; a handler must not end it.
/// </summary>
public abstract class StreakReelsHandler : MachineReelsHandler
{
    /// <summary>The total counts what the respins win; coins come when the results are closed.</summary>
    public override bool ShowsCoinStacks => SlotMachine.Current.spinType != SpinType.RESPIN;

    public override string ResultsText => Localization.Localize("won_in_hot_streak");

    /// <summary>The banner's total has counted before the reels turn again.</summary>
    public override void SpinEnded()
    {
        var machine = SlotMachine.Current;
        if (machine.finalCreditPayout > 0 && machine.NextToken() == SpinType.RESPIN) reelsManager.AddExtraWaitTimeAfterResults(SecondsToTell);
    }

    public override void RespinsBegan()
    {
        Round.BeginStreak();
        ShowStreak();
    }

    /// <summary>Only a replay comes this way.</summary>
    public override void OpenRound()
    {
        Round.StartWithoutWindow();
        ShowStreak();
    }

    /// <summary>Puts up the displays of a streak that begins or is replayed.</summary>
    protected abstract void ShowStreak();
}
