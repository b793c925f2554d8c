namespace Brightwin;

/// <summary>Tells what the spin would have paid at the highest bet, to a player who has bet less.</summary>
public sealed class BigWinMaxBetUI : Component
{
    public Label amountLabel;
    public SceneObject plate;

    public void SetLabel(string text) => amountLabel.text = text;

    public void SetLabel(decimal amount) => SetLabel(Localization.Format("at_max_bet_x", amount.InFull()));

    protected override void OnEnable()
    {
        var machine = SlotMachine.Current;
        var highest = Economy.getBet(Economy.getBetCount() - 1);
        plate.SetActive(machine.finalCreditPayout > 0 && machine.spinBetLevel < highest);
        if (plate.ActiveSelf) SetLabel(machine.finalCreditPayout / machine.spinBetLevel * highest);
    }
}
