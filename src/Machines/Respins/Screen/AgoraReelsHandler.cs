namespace Brightwin.Machines;

/// <summary>Announces the respins, keeps the bet as it is during them, and tells of free spins that are won again.</summary>
public sealed class AgoraReelsHandler : MachineReelsHandler
{
    readonly AgoraSlotMachine machine = (AgoraSlotMachine)SlotMachine.Current;

    public override void RespinsBegan() => SlotsEngine.Instance.LockBetSelection();

    public override void RespinsEnded()
    {
        SlotsEngine.Instance.UnlockBetSelection();
        NotificationCenter.Post("BetLockRefresh");
    }

    public override void SpinEnded()
    {
        if (machine.respinFeatureSpins != AgoraSlotMachine.Respins) return;

        Widget<FeatureShout>().Show(Localization.Localize("streak_respin"), MachineSoundNormalType.respin);
        reelsManager.AddExtraWaitTimeAfterResults(FeatureShout.Seconds);
    }
}
