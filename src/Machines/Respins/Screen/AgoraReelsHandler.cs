using System.Collections;

namespace Brightwin.Machines;

/// <summary>Announces the respins, keeps the bet as it is during them, and tells of free spins that are won again.</summary>
public sealed class AgoraReelsHandler : MachineReelsHandler
{
    const float SecondsToSeeReel = 0.8f;

    readonly AgoraSlotMachine machine = (AgoraSlotMachine)SlotMachine.Current;

    /// <summary>The full reel stays lit until the sign tells of it.</summary>
    public override bool KeepsBoxesAtSpinEnd => machine.respinFeatureSpins == AgoraSlotMachine.Respins;

    /// <summary>The full reel is seen before the sign covers it.</summary>
    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (machine.respinFeatureSpins <= AgoraSlotMachine.Respins) yield break;
        for (var row = 0; row < machine.numberOfRows; row++) WinBoxes.Instance?.AddWinBox(0, row, 0, Color.White, true, -1, true, false);
        yield return Wait.Seconds(SecondsToSeeReel);
    }

    /// <summary>Only the last respin pays, and it may pay nothing.</summary>
    public override IEnumerator OnSpinEndedBeforeWinLine()
    {
        if (machine is not { endsRespins: true, finalCreditPayout: 0 }) yield break;
        yield return Widget<FeatureShout>().Tell(Localization.Localize("respins_won_nothing"), MachineSoundNormalType.betUnlocked);
    }

    public override void RespinsBegan() => SlotsEngine.Instance.LockBetSelection();

    public override void RespinsEnded()
    {
        SlotsEngine.Instance.UnlockBetSelection();
        NotificationCenter.Post(News.BetLockRefresh);
    }

    public override void SpinEnded()
    {
        if (machine.respinFeatureSpins != AgoraSlotMachine.Respins) return;

        Widget<FeatureShout>().Announce(Localization.Localize("streak_respin"), MachineSoundNormalType.respin);
    }
}
