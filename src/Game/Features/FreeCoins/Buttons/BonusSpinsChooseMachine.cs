namespace Brightwin;

/// <summary>Asks the player in the lobby to choose a machine, while bonus spins wait for the next one.</summary>
public sealed class BonusSpinsChooseMachine : Component
{
    public Label chooseAMachine;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnLocalize);

    protected override void OnStart()
    {
        OnLocalize();
        Object.SetActive(SlotsEngine.Instance.BonusSpinsToCome > 0);
    }

    protected override void OnEnable() => MachineStateManager_03.Instance?.AllowMachineLaunching(true);

    void OnLocalize()
    {
        var count = SlotsEngine.Instance.BonusSpinsToCome;
        chooseAMachine.text = Localization.Format(count == 1 ? "choose_a_machine_singular" : "choose_a_machine", count);
    }
}
