namespace Brightwin.Machines;

/// <summary>Tells what the stars of a round have paid, before the results of the round.</summary>
public sealed class AtlantisCityResults : Component
{
    public Label atlantasTotalBonusCount, atlantasTotalBonusValue;
    public Button continueButton;

    SpinHold? hold;

    /// <summary>Stays until the player goes on.</summary>
    public void Show()
    {
        var machine = (AtlantisSlotMachine)SlotMachine.Current;
        SlotsEngine.Instance.HoldSpin(ref hold, "FreeSpinUI.ShowAtlantisResults");
        Object.SetActive(true);
        atlantasTotalBonusCount.text = machine.totalFreespinBonusSymbols.ToString();
        atlantasTotalBonusValue.text = machine.finalFreespinExtraBonus.InFull();
    }

    protected override void OnCreate() => continueButton.OnClick.Add(OnContinueClick);

    void OnContinueClick()
    {
        hold?.Dispose();
        Object.SetActive(false);
    }
}
