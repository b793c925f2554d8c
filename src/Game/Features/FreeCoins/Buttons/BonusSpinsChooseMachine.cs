namespace Brightwin;

/// <summary>Asks the player in the lobby to choose a machine, while bonus spins wait for the next one.</summary>
public sealed class BonusSpinsChooseMachine : Component
{
    public Label chooseAMachine;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnLocalize");

    protected override void OnStart()
    {
        OnLocalize();
        Object.SetActive(SlotsEngine.Instance.activateBonusSpinsOnNextMachine);
    }

    protected override void OnEnable() => MachineStateManager_03.Instance?.AllowMachineLaunching(true);

    // those that were left when the game was closed come with this start's
    void OnLocalize() => chooseAMachine.text = Localization.Format("choose_a_machine", Game.numberOfBonusSpins + CarriedSpins.Current.count);
}
