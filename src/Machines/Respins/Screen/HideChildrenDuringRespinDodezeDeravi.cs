namespace Brightwin.Machines;

/// <summary>Hides what lies directly below its object while the wizard's respins run, be it in the main game or in free spins.</summary>
public sealed class HideChildrenDuringRespinDodezeDeravi : BaseMachineAnimationEffects
{
    /// <summary>Shows it only then.</summary>
    public bool reverseLogic;

    /// <summary>In which games it follows the respins.</summary>
    public bool freeGame = true, mainGame = true;

    public List<SceneObject> ignoreChildren = [];

    /// <summary>On any other machine it leaves all as it is.</summary>
    public MachineType machineType = MachineType.DodezeDeravi;

    protected override void OnEnable() => RefreshUI();

    protected override void OnSpinEnded(Notification notification) => RefreshUI();

    void RefreshUI()
    {
        if (SlotMachine.Current.type != machineType || SlotMachine.Current is not DodezeDeraviSlotMachine machine || !(machine.NextToken() == SpinType.FREESPIN ? freeGame : mainGame)) return;
        Object.SetActiveChildren(machine.respinFeatureSpins > 0 == reverseLogic, ignoreChildren);
    }
}
