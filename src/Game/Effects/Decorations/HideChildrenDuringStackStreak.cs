namespace Brightwin;

/// <summary>Hides what lies directly below its object during a series of respins.</summary>
public sealed class HideChildrenDuringStackStreak : BaseMachineAnimationEffects
{
    /// <summary>Shows it only then.</summary>
    public bool reverseLogic;

    public List<SceneObject> ignoreChildren = [];

    /// <summary>The machines whose respins count.</summary>
    public MachineType[] machines = [MachineType.Zeradezuv, MachineType.Agora, MachineType.DodezeDeravi];

    protected override void OnSpinEnded(Notification notification)
    {
        if (!machines.Contains(SlotMachine.Current.type)) return;
        var respinFollows = SlotMachine.Current.NextToken() == SpinType.RESPIN;
        if (respinFollows != (SlotMachine.Current.spinType == SpinType.RESPIN)) Object.SetActiveChildren(respinFollows == reverseLogic, ignoreChildren);
    }
}
