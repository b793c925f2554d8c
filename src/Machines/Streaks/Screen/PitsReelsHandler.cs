using System.Collections;

namespace Brightwin.Machines;

/// <summary>Strikes out the rows that a blank cuts, lights the whole ones, and puts up the banner of a hot streak.</summary>
public sealed class PitsReelsHandler : StreakReelsHandler
{
    const float SecondsBeforeLines = 1, SecondsBeforeLinesInStreak = 0.3f;

    readonly PitsSlotMachine machine = (PitsSlotMachine)SlotMachine.Current;
    ExpandingRowHandler expandingRowHandler = null!;

    bool IsInStreak => machine.spinType == SpinType.RESPIN;

    public override void Init() => expandingRowHandler = ReelsEffectsManager.Instance!.SetupEffects<ExpandingRowHandler>();

    public override IEnumerator OnSpinStart()
    {
        expandingRowHandler.HideAll();
        yield return null;
    }

    public override void CheckExpandingRow(int column)
    {
        if (!IsInStreak) expandingRowHandler.ExpandBadSymbol(column, machine.badSymbolReels);
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        // no other screen may open from here on
        if (machine.hotStreak && Round.status == FreeSpinStatus.Disabled) Round.SetFreeSpinStatus(FreeSpinStatus.WaitingForUserToStartFreespins);
        if (!IsInStreak) expandingRowHandler.ExpandDashSymbol(machine.badSymbolReels);
        yield return null;
    }

    /// <summary>The whole rows are seen before the win field knows what they pay.</summary>
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        yield return Wait.Seconds(IsInStreak ? SecondsBeforeLinesInStreak : SecondsBeforeLines);
    }

    public override bool AnnouncesNextSpin => RespinsBegin;

    protected override void ShowStreak()
    {
        var banner = Widget<HotStreakMessage>();
        banner.Show();
        banner.SetTotalWin();
        banner.PlayIntialLockedParticle();
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.freespinsStart);
        Round.PlayFreeSpinMusic();
    }

    public override void DoStandardLineWinEffects() => Widget<PitsRowSums>().Show(machine);
}
