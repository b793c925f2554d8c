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
        var machine = SlotMachine.Current;
        if (!machines.Contains(machine.type)) return;
        var respinFollows = machine.NextToken() == SpinType.RESPIN;
        if (respinFollows != (machine.spinType == SpinType.RESPIN)) Object.SetActiveChildren(respinFollows == reverseLogic, ignoreChildren);
    }
}
