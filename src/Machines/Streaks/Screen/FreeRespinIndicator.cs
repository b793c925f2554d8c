namespace Brightwin.Machines;

/// <summary>Takes the place of the bars while scatters are held: the respins that are left, the scatters' sum, and the prize of a full board.</summary>
[StartsInactive]
public sealed class FreeRespinIndicator : Component
{
    public Label respinsRemainingLabel, totalJackpotLabel;
    public CountUpLabel spinsTotalWonLabel;

    static RuziredOredaSlotMachine Machine => (RuziredOredaSlotMachine)SlotMachine.Current;

    public void Show()
    {
        Object.SetActive(true);
        spinsTotalWonLabel.SetText(0, 0);
        Refresh();
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSlotsEngine_SpinEnded);

    void OnSpinStarted() => Refresh();

    void OnSlotsEngine_SpinEnded() => Refresh();

    void Refresh()
    {
        if (!Object.Active) return;

        respinsRemainingLabel.text = Machine.GetTokenCount(SpinType.RESPIN).ToString();
        spinsTotalWonLabel.SetText(Machine.currentRespinValue);
        totalJackpotLabel.text = (Machine.PlayPriceForBetLevel(Machine.spinBetLevel) * RuziredOredaSlotMachine.FullBoardBets).InFull();
    }
}
