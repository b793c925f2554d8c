namespace Brightwin;

/// <summary>What the round has won.</summary>
public sealed partial class FreeSpinUI
{
    /// <summary>Lets the results have their turn among the windows.</summary>
    /// <param name="amount">0 = the total of the round.</param>
    public void SpinResults(decimal amount = 0)
    {
        if (amount == 0) amount = Machine.totalFreespinPayout;
        SpinHUDSetActive(false);

        var needsNone = Machine.type == MachineType.SailingShip && Machine.totalFreespinPayout <= 0;
        if (!needsNone && freeSpinResults != null)
        {
            QueueResults(freeSpinResults, amount);
            return;
        }

        if (!needsNone) Log.Error($"No Free Spin Results Bar... Add it to the {Machine.type} MachineTypeDefinition.");
        ShowControls();
        HoldBalance(false);
        SetFreeSpinStatus(FreeSpinStatus.Disabled);
    }

    void QueueResults(FreeSpinResults results, decimal amount)
    {
        results.amount.text = amount.ToString(Game.numberFormatInt);
        results.spinsResultsLabel.text = "with Free Spins!";
        QueuedWindowProxy.GenerateAndQueueProxy(this, new()
        {
            Priority = QConsts.FreeSpinResultsProxy,
            BackgroundType = WindowDarkenType.None,
            AllowClickThrough = true,
            ActivatedAction = () => results.Object.SetActive(true),
            CheckActiveCondition = () => results.Running,
            DeactivatedAction = () =>
            {
                if (results != null) results.Object.SetActive(false);
                NotificationCenter.Post("OnCloseFreeSpinResults");
            },
        });
    }

    /// <summary>Shows or hides the results past the queue.</summary>
    public void ResultsUISetActive(bool active)
    {
        if (freeSpinResults == null) return;
        freeSpinResults.Object.SetActive(active);
        freeSpinResults.continueButton.interactable = true;
    }
}
